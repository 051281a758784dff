// Sprites that are made from drawings for one level only, and dropped when the next one starts.
#pragma once
#include <memory>
#include <string_view>
#include <vector>

#include "render/TexturePackage/DisplayObj.h"
#include "render/TexturePackage/PreparingModifier.h"

class LevelDobjCache {
public:
    static void InitOnce() { InitForLevel(); }
    static void InitForLevel();

    inline static std::vector<std::unique_ptr<DisplayObj>> list;

    // Dormant: nothing in the game calls these.
    //
    // None, with a debug message, when the program has no drawing of that name.
    static DisplayObj* Add(std::string_view clipName, const PreparingModifier& rule, double scale,
                           const DisplayObj::FrameCallback& callback = {});
};
