// What the art build has made and the build has put into the game: pages, sprite layout and other texts.
#pragma once
#include <cstdint>
#include <span>
#include <string_view>

class TexturePageIncludes {
public:
    static int GetNumPages();

    // The container of a page; empty when there is no such page.
    static std::span<const uint8_t> GetCTF_ByteArray(int pageIndex);

    // A file by its name; empty when there is none.
    static std::string_view GetText(std::string_view fileName);
};
