// The files that are built into the program: one file to copy, nothing to find at run time.
#pragma once
#include <algorithm>
#include <span>
#include <string_view>

struct EmbeddedFile {
    std::string_view name;  // the file's name without its folder, such as "sfx_click.ogg"
    std::span<const unsigned char> bytes;

    std::string_view Text() const { return {reinterpret_cast<const char*>(bytes.data()), bytes.size()}; }
};

// The file of that name. One that the table lacks has no bytes.
inline EmbeddedFile FindFile(std::span<const EmbeddedFile> table, std::string_view name) {
    const auto found = std::ranges::find(table, name, &EmbeddedFile::name);
    return found == table.end() ? EmbeddedFile() : *found;
}

// Each table is made by the build from the folder that its name tells.
std::span<const EmbeddedFile> EmbeddedData();
std::span<const EmbeddedFile> EmbeddedSounds();
std::span<const EmbeddedFile> EmbeddedFonts();
std::span<const EmbeddedFile> EmbeddedArt();  // the texture pages, the sprite layout and the font's measures
