/*
 * Makes a field's drawing anew at each request: background, border, then the lines in view, each
 * with its selection beneath the letters, and the caret last. Places come from PointOf, which
 * builds on the same CornerOf as PlaceAt, so a click lands on the letter seen there.
 */
#include <algorithm>
#include <cmath>

#include "platform/Font.h"
#include "platform/Stage.h"
#include "platform/display/Display.h"
#include "platform/display/TextField.h"

namespace {

constexpr uint32_t selectionColour = 0x3f7bff;
constexpr double selectionAlpha = 0.45;
constexpr double blinkMs = 530;

}  // namespace

const Canvas& TextField::OwnDrawing() {
    const Rectangle box = *OwnArea();
    const bool focused = Display::GetFocus().get() == this;
    // A field without the focus shows its lines from their beginning again.
    if (!focused) scrollX = 0;

    drawing.Clear();
    if (background) {
        drawing.Rect(box.x, box.y, box.width, box.height);
        drawing.SetColour(*background);
        drawing.Fill();
    }
    if (border) {
        // The half pixel keeps a stroke of width 1 inside the box and on whole pixels.
        drawing.Rect(box.x + 0.5, box.y + 0.5, box.width - 1, box.height - 1);
        drawing.SetColour(*border);
        drawing.Stroke(1);
    }
    const int first = GetScrollV() - 1;
    for (int line = first; line < std::min(first + LinesInView(), NumLines()); ++line) {
        if (focused) DrawSelection(line);
        DrawLine(line);
    }
    // Counted from the last move, so the caret shows at once after a key. After 1200 ms the
    // remainder is 140, below 530, and it is visible again.
    if (focused && editable && std::fmod(Stage::Milliseconds() - caretMovedMs, 2 * blinkMs) < blinkMs) {
        const Point top = PointOf(caret);
        drawing.Rect(std::round(top.x), top.y, 1, LineHeight());
        drawing.SetColour(format.colour);
        drawing.Fill();
    }
    return drawing;
}

void TextField::DrawSelection(int line) {
    // The part of the selection within this line; an empty line has none to paint.
    const int begin = std::max(std::min(anchor, caret), Lines()[line].begin);
    const int end = std::min(std::max(anchor, caret), Lines()[line].end);
    if (begin >= end) return;
    const Point top = PointOf(begin);
    drawing.Rect(top.x, top.y, WidthOf(begin, end), LineHeight());
    drawing.SetColour(selectionColour, selectionAlpha);
    drawing.Fill();
}

// In runs of one colour.
void TextField::DrawLine(int line) {
    if (!format.font) return;
    const auto colourAt = [this](int place) {
        uint32_t colour = format.colour;
        // No early exit, as a later span overrides an earlier one.
        for (const Span& span : spans)
            if (place >= span.begin && place < span.end) colour = span.colour;
        return colour;
    };
    const int lineEnd = Lines()[line].end;
    for (int begin = Lines()[line].begin, end = begin; begin < lineEnd; begin = end) {
        while (end < lineEnd && colourAt(end) == colourAt(begin)) ++end;
        const Point top = PointOf(begin);
        drawing.SetColour(colourAt(begin));
        drawing.Text(*format.font, Slice(begin, end), top.x, top.y + format.font->Ascent(format.size),
                     format.size);
    }
}
