// Marks that point something out in a level.
#include "art/Brushes.h"
#include "art/Clip.h"
#include "art/Palette.h"
#include "platform/Canvas.h"

namespace {

// A tag under a help text, 50 wide from its top left corner, whose tip points at what is meant.
void DrawWalkthroughMarker(Canvas& canvas, int) {
    canvas.Translate(0, 22);  // clear of the letters
    Brushes::Shape(canvas, {{5, 22}, {47, 22}, {45, 28}, {32, 28}, {25, 39}, {18, 28}, {3, 28}},
                   Palette::gold, 2);
}

constexpr Clip clips[] = {{"walkthroughMarker", 1, DrawWalkthroughMarker}};

}  // namespace

std::span<const Clip> MarkClips() {
    return clips;
}
