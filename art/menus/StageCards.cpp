/*
 * Builds a stage's card from a shadow, a white plate, a postcard cut to the plate's inside, a dark
 * strip and the number. The plate is one leaning shape, drawn with different insets for the frame
 * and the clip.
 */
#include "art/menus/StageCards.h"

#include <string>

#include "art/Brushes.h"
#include "art/menus/Badges.h"
#include "art/menus/Postcards.h"

namespace {

constexpr double border = 4, strip = 22;

// The card without a border of that width.
std::array<Point, 4> Plate(double inset) {
    using namespace StageCards;
    const double high = height - inset * 2;
    return Brushes::Slab(-(width - inset * 2 + high * lean) / 2, -high / 2, width - inset * 2, high, lean);
}

}  // namespace

void StageCards::DrawCard(Canvas& canvas, int stage) {
    DrawCardOf(canvas, stage, Postcards::Draw);
}

void StageCards::DrawCardOf(Canvas& canvas, int stage, void (*drawPostcard)(Canvas&, int)) {
    canvas.Save();
    canvas.Translate(4, 5);
    Brushes::Shape(canvas, Plate(0), Palette::ink, 2.5);
    canvas.Restore();
    Brushes::Shape(canvas, Plate(0), Palette::paper, 2.5);

    canvas.Save();
    canvas.Polygon(Plate(border));
    canvas.Clip();
    canvas.Save();
    // The postcard must cover the plate's breadth with its lean: 178.72 / 400 is about 0.447. Its
    // 220 units of height then become 98.3, just enough for the 98 between the borders.
    const double scale = (width + height * lean) / Postcards::width;
    canvas.Translate(0, -height / 2 + border + Postcards::above * scale);
    canvas.Scale(scale, scale);
    drawPostcard(canvas, stage);
    canvas.Restore();
    canvas.Rect(-width, height / 2 - border - strip, width * 2, strip);
    canvas.SetColour(Palette::ink, 0.74);  // without a word on it, it is still a part of the picture
    canvas.Fill();
    canvas.Restore();

    // Stages count from 0, the numbers on the cards from 1. Written after Restore, so the clip
    // can't cut it.
    Brushes::Write(canvas, Brushes::DisplayFont(), std::to_string(stage + 1), -width / 2 + 11, -20,
                   {.size = 32, .ink = 3});
}

void StageCards::DrawLock(Canvas& canvas, int) {
    Brushes::Shape(canvas, Plate(0), Palette::ink, 0, 0.5);
    canvas.Translate(0, -10);
    Badges::Padlock(canvas, 15);
}
