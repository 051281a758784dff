// All sprites of the game by name, as the sprite layout lists them.
#pragma once
#include <functional>
#include <memory>
#include <optional>
#include <string>
#include <string_view>
#include <vector>

#include "render/TexturePackage/DisplayObj.h"

struct LibraryClip;
struct PreparingModifier;
class BitmapFont;

class GraphicObjects {
public:
    static void InitOnce();

    // Replaces everything by what a sprite layout lists. The texture pages must be there before.
    static void Load(std::string_view layout);

    // The sprite layout of everything. What Load reads is written back byte for byte.
    static std::string Save();

    // The frames' labels, for which the sprite layout has no place. Load them after it.
    static void LoadLabels(std::string_view text);
    static std::string SaveLabels();

    // None when no sprite has that name. It stays valid until the next Load.
    static DisplayObj* GetDisplayObjByName(std::string_view name);

    // Art build: makes sprites of a drawing or of a font and hands their frames to the texture pages.
    static DisplayObj& Add(const LibraryClip& clip, const PreparingModifier& rule);
    static DisplayObj& AddBitmapFont(const BitmapFont& font, const std::string& name,
                                     const PreparingModifier& rule);

    // Finds the drawings by name. Only the art build has them.
    inline static std::function<std::optional<LibraryClip>(std::string_view name)> findClip;

    inline static std::vector<std::unique_ptr<DisplayObj>> displayObjs;  // in the order of the layout

private:
    static DisplayObj& Register(std::unique_ptr<DisplayObj> object);
};
