// All sprites of the game by name, as the sprite layout lists them.
#pragma once
#include <cstdint>
#include <functional>
#include <memory>
#include <optional>
#include <string>
#include <string_view>
#include <vector>

#include "render/TexturePackage/DisplayObj.h"
#include "render/TexturePackage/PreparingModifier.h"

class BakedFolder;

class GraphicObjects {
public:
    static void InitOnce();

    // With Config::loadTextureFiles: replaces everything by the sprites that are built into the game. The
    // texture pages must be there before.
    static void Load();
    // The same from the texts of a sprite layout and of its frames' labels, for which it has no place.
    static void Load(std::string_view layout, std::string_view labels = "<data/>");

    // Writes both texts. What Load reads is written back byte for byte.
    static void Save(BakedFolder& folder);
    static std::string GetLayoutText();
    static std::string GetLabelsText();

    // None when no sprite has that name. It stays valid until the next Load.
    static DisplayObj* GetDisplayObjByName(std::string_view name);

    // Art build: makes a sprite of a drawing or of a font and hands its frames to the texture pages. Without
    // an instance name it goes by the drawing's. None when there is no such drawing.
    static DisplayObj* Add(const std::string& clipName, const PreparingModifier& rule = mod_default,
                           const std::string& instanceName = "");
    static DisplayObj& AddBitmapFont(const BitmapFont& font, const std::string& name,
                                     const PreparingModifier& rule);

    // Finds the drawings by name. Only the art build has them.
    inline static std::function<std::optional<LibraryClip>(std::string_view name)> findClip =
        [](std::string_view) { return std::nullopt; };

    inline static const PreparingModifier mod_default{"page", "1", true, std::nullopt, {}, 1, {}};

    // In the order of the layout. An Add that failed leaves an empty place.
    inline static std::vector<std::unique_ptr<DisplayObj>> displayObjs;

private:
    static DisplayObj& Register(std::unique_ptr<DisplayObj> object);

public:
    // Dormant: nothing in the game calls these.
    //
    // None when there is no such place in the list.
    static DisplayObj* GetDisplayObjByIndex(int index);
    // The name finds nothing any more; the sprite stays in the list.
    static void RemoveDisplayObjByName(std::string_view name);

    // Of the sprite at that place in the list; 0 for whatever isn't there. A pixel is 0xAARRGGBB.
    static int GetFrameIndexLabel(int index, std::string_view label);
    static uint32_t GetPixelAt(int index, int frame, int x, int y);

    // Sprites that only their place in the list finds: of a drawing, which the callback sees first, and of
    // one black or clear picture.
    static void Create(const std::string& clipName, const std::function<void(LibraryClip&)>& callback = {});
    static void AddDobjEmptyBitmap(int width, int height, bool transparent);
};
