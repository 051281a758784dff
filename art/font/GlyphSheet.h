// The bitmap font in which the game writes all its texts: condensed slanted capitals for every character from
// ! to ~ and from ¡ to ÿ.
#pragma once
#include <span>
#include <string>

#include "art/Clip.h"

class GlyphSheet {
public:
    // The sheet of all characters.
    static std::span<const Clip> Clips();

    // Where each character lies on the sheet and how it is set, as BitmapFont reads it.
    static std::string WriteMetrics();
};
