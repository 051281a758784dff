/*
 * Draws the signs for a rider's place in the race and the plate behind the clock. DrawPlate and
 * DrawPlace are separate, so the number can change over the same plate. DrawPlace and DrawMarker
 * read the same table of ordinals and turn gold for the leader.
 */
#include "art/hud/PlaceSigns.h"

#include "art/Brushes.h"
#include "art/hud/Plates.h"

using Brushes::Align;
using Brushes::Shape;
using Palette::gold;
using Palette::ink;
using Palette::paper;
using Palette::signal;

namespace {

struct Ordinal {
    const char *number, *ending;
};
// Indexed by a place that counts from 0, so the first is 0 and the eighth 7.
constexpr Ordinal ordinals[PlaceSigns::places]{{"1", "ST"}, {"2", "ND"}, {"3", "RD"}, {"4", "TH"},
                                               {"5", "TH"}, {"6", "TH"}, {"7", "TH"}, {"8", "TH"}};

}  // namespace

void PlaceSigns::DrawPlate(Canvas& canvas, int) {
    Plates::Draw(canvas, 0, 0, 150, 72, signal);
}

void PlaceSigns::DrawPlace(Canvas& canvas, int place) {
    const auto& [number, ending] = ordinals[place];
    const bool leads = place == 0;
    Brushes::Write(canvas, Brushes::DisplayFont(), number, 50, 62,
                   {.size = 80,
                    .colour = leads ? gold : paper,
                    .align = Align::Centre,
                    .drop = 4,
                    .dropColour = signal});
    Brushes::Write(canvas, Brushes::DisplayFont(), ending, 92, 38,
                   {.size = 36, .colour = leads ? gold : paper});
    const auto underline = Brushes::Slab(88, 47, 52, 6);
    Shape(canvas, underline, leads ? gold : signal);
}

void PlaceSigns::DrawClock(Canvas& canvas, int) {
    // An edge of 0 leaves out the coloured strip at the left.
    Plates::Draw(canvas, 0, 0, 140, 28, 0, Palette::Mix(ink, Palette::skyBlue, 0.16));
    // A colon and a point
    for (const Point mark : {Point{57.5, 10}, Point{55.5, 19}, Point{89.5, 20}})
        Brushes::Disc(canvas, mark.x, mark.y, 2.2, paper);
}

void PlaceSigns::DrawMarker(Canvas& canvas, int place) {
    const auto& [number, ending] = ordinals[place];
    canvas.Save();
    // From here the origin is the tip of the marker, 132 above the foot of the bike. The scale
    // comes after, so it shrinks the sign but not this distance.
    canvas.Translate(0, -132);
    canvas.Scale(0.5, 0.5);  // larger, and a rival alongside would hide the road with it
    Shape(canvas, {{-45, -70}, {57, -70}, {45, -18}, {13, -18}, {0, 0}, {-13, -18}, {-57, -18}},
          place == 0 ? gold : paper, 6);
    const double width = Brushes::DisplayFont().Width(number, 52);
    // Number and ending are centred as one, with 36 kept for the gap and the ending. A number 30
    // wide starts at -35, and its ending at -1.
    const double left = -(width + 36) / 2 - 2;
    Brushes::Write(canvas, Brushes::DisplayFont(), number, left, -25, {.size = 52, .colour = ink});
    Brushes::Write(canvas, Brushes::DisplayFont(), ending, left + width + 4, -38,
                   {.size = 26, .colour = ink});
    canvas.Restore();
}
