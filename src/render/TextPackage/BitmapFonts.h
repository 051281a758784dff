// The game's bitmap fonts. A font's number is its place in the list; the game has one, number 0.
#pragma once
#include <memory>
#include <optional>
#include <string>
#include <vector>

#include "render/TextPackage/BitmapFont.h"

class BitmapFonts {
public:
    static void InitOnce();

    static BitmapFont& Add(const XmlElement& metrics, std::optional<LibraryClip> sheet,
                           const std::string& name);

    // None when there is no such font.
    static const BitmapFont* GetFont(int id);

    inline static std::vector<std::unique_ptr<BitmapFont>> fontList;
};
