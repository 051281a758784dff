// The files that are built into the program: one file to copy, nothing to find at run time.
#pragma once
#include <algorithm>
#include <span>
#include <string_view>

#include "core/Config.h"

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
std::span<const EmbeddedFile> EmbeddedPlainFont();
std::span<const EmbeddedFile> EmbeddedIcons();

// Each game's texture pages, sprite layout and font measures, and the data sets that the side-view game has
// its own of. They are empty in a program that doesn't carry that game.
std::span<const EmbeddedFile> EmbeddedRoadArt();
std::span<const EmbeddedFile> EmbeddedSideArt();
std::span<const EmbeddedFile> EmbeddedSideData();

// The art of the game that is being played.
inline std::span<const EmbeddedFile> EmbeddedArt() {
    return Config::isRoadGame ? EmbeddedRoadArt() : EmbeddedSideArt();
}
