/*
 * Passes on the glyph sheet's clips through a free function.
 */
#include "art/Clip.h"
#include "art/font/GlyphSheet.h"

std::span<const Clip> FontClips() {
    return GlyphSheet::Clips();
}
