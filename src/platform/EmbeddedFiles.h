// The files that are built into the program: one file to copy, nothing to find at run time.
#pragma once
#include <span>
#include <string_view>

struct EmbeddedFile {
    std::string_view name;  // the file's name without its folder, such as "sfx_click.ogg"
    std::span<const unsigned char> bytes;
};

// Each table is made by the build from the folder that its name tells.
std::span<const EmbeddedFile> EmbeddedData();
std::span<const EmbeddedFile> EmbeddedSounds();
std::span<const EmbeddedFile> EmbeddedFonts();
std::span<const EmbeddedFile> EmbeddedArt();  // the texture pages, the sprite layout and the font's measures
