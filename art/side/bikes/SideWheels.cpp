/*
 * Paints a wheel around the origin from back to front: spokes, lugs, tyre, rim and hub, each layer
 * hiding the rough ends of those below.
 */
#include "art/side/bikes/SideWheels.h"

#include <numbers>

#include "art/Figures.h"
#include "art/bikes/Dyes.h"

namespace {

constexpr double fullTurn = 2 * std::numbers::pi;

void Band(Canvas& canvas, double radius, double width, uint32_t colour, double angle = fullTurn) {
    canvas.SetColour(colour);
    canvas.Arc(0, 0, radius, 0, angle);
    canvas.Stroke(width);
}

// Draws a bar from one distance from the hub to another, so many times around it.
void Around(Canvas& canvas, int count, double from, double to, double width, uint32_t colour) {
    canvas.Save();
    for (int i = 0; i < count; ++i) {
        Figures::Box(canvas, from, -width / 2, to - from, width, colour);
        canvas.Rotate(fullTurn / count);
    }
    canvas.Restore();
}

}  // namespace

void SideWheel::Draw(Canvas& canvas) const {
    constexpr double rimRadius = 10;
    // The ink bars are 1.2 wider than the spokes laid over them, which leaves an edge of 0.6 on
    // either side.
    Around(canvas, spokes, 0, rimRadius, spokeWidth + 1.2, Palette::ink);
    Around(canvas, spokes, 0, rimRadius, spokeWidth, rim);
    // Must come before the tyre, whose ink covers the lugs' inner ends.
    if (lugs) Around(canvas, 14, 13, radius + 1.6, 3.6, Palette::ink);
    // This ink reaches from 8.4 to 16.4 and the rubber from 11.6 to 15, so a dark edge stays on
    // both sides; the rim later covers 9.15 to 10.85.
    Band(canvas, 12.4, 8, Palette::ink);
    Band(canvas, 13.3, 3.4, Dyes::rubber.colour);
    if (whitewall)
        Band(canvas, 12.4, 2, Palette::paper, fullTurn * 0.86);
    else
        Band(canvas, 13.3, 1.4, Palette::paper, fullTurn * 0.16);
    Band(canvas, rimRadius, 1.7, rim);
    Brushes::Disc(canvas, 0, 0, 2.6, Dyes::metal.colour, 1);
}
