/*
 * Draws what a player can press or read during a race. The large buttons share DrawTouchPlate and
 * put a symbol in its middle and a key from Keys at its lower edge; the small ones choose an icon
 * by its number. Several functions leave the canvas moved and scaled when they return, so a caller
 * that goes on drawing has to save it before.
 */
#include "art/hud/RaceButtons.h"

#include <cmath>
#include <numbers>

#include "art/Brushes.h"
#include "art/hud/Keys.h"
#include "art/hud/Plates.h"

using Brushes::Shape;
using Palette::gold;
using Palette::ink;
using Palette::paper;

namespace {

constexpr double faint = 0.55;

// Two chevrons, upward for 1 and downward for -1.
void DrawChevrons(Canvas& canvas, double way) {
    // `way` only multiplies the heights, so -1 mirrors the pair top to bottom: the first tip goes
    // from -22 to 22 and points down.
    for (const double top : {-22.0, 2.0})
        Shape(canvas,
              {{0, way * top},
               {24, way * (top + 19)},
               {24, way * (top + 31)},
               {0, way * (top + 12)},
               {-24, way * (top + 31)},
               {-24, way * (top + 19)}},
              paper, 0, faint);
}

void DrawBolt(Canvas& canvas) {
    Shape(canvas, {{12, -30}, {-20, 5}, {-2, 5}, {-12, 30}, {21, -7}, {3, -7}}, gold, 0, 0.75);
}

void DrawPause(Canvas& canvas) {
    for (const double x : {-8.0, 3.0}) Shape(canvas, Brushes::Slab(x, -8, 6, 16), paper);
}

// With its key, by whose name the signs in the levels call it.
void DrawRestart(Canvas& canvas) {
    constexpr double pi = std::numbers::pi;
    canvas.Arc(2, 0, 7.5, -0.25 * pi, 1.35 * pi);
    canvas.SetColour(paper);
    canvas.Stroke(3.6);
    Shape(canvas, {{-6, -12}, {4, -8}, {-4, -1}}, paper);
    // The key comes last because this move and scale are not undone.
    canvas.Translate(-18.5, 11);
    canvas.Scale(0.75, 0.75);
    Keys::DrawLettered(canvas, "R");
}

void DrawSpeaker(Canvas& canvas) {
    Shape(canvas, {{-9, -4}, {-4, -4}, {3, -10}, {3, 10}, {-4, 4}, {-9, 4}}, paper);
    canvas.Arc(3, 0, 8, -0.9, 0.9);
    canvas.SetColour(paper);
    canvas.Stroke(2.6);
}

void DrawSilence(Canvas& canvas) {
    Shape(canvas, {{9, -14}, {14, -10}, {-7, 14}, {-12, 10}}, Palette::signal, 2.5);
}

}  // namespace

void RaceButtons::DrawTouchPlate(Canvas& canvas, double reach) {
    // `cut` is how far the slanted corners reach inwards along the top and bottom, about 19 units.
    // Only the upper left and lower right corners are cut. A larger `reach` lengthens the plate
    // between them and keeps their shape.
    constexpr double r = touchRadius, cut = 0.44 * r;
    const Point plate[]{{cut - reach, -r}, {reach, -r}, {reach, r * 0.42},
                        {reach - cut, r},  {-reach, r}, {-reach, -r * 0.42}};
    Shape(canvas, plate, ink, 0, 0.26);
    // The fill is fainter than the outline, so the outline is a stroke of its own with its own
    // opacity.
    canvas.Polygon(plate);
    canvas.SetColour(paper, faint);
    canvas.Stroke(2.5);
}

void RaceButtons::DrawTiltMarker(Canvas& canvas, int) {
    Shape(canvas, Brushes::Slab(-8, -12, 11, 24), gold, 2.5);
}

void RaceButtons::DrawTouchButton(Canvas& canvas, int kind) {
    constexpr double r = touchRadius;
    DrawTouchPlate(canvas);
    // Saved so that the symbol's scale doesn't carry over to the key, which is placed from the
    // plate's middle.
    canvas.Save();
    canvas.Translate(0, -9);
    canvas.Scale(0.8, 0.8);
    if (kind == 0) DrawChevrons(canvas, 1);
    if (kind == 1) DrawChevrons(canvas, -1);
    if (kind == 2) DrawBolt(canvas);
    canvas.Restore();

    // The key's middle lies at 35 and it is 23.4 high after scaling, so it hangs a little over the
    // plate's lower edge at 44.
    canvas.Translate(-6, r - 9);
    canvas.Scale(0.9, 0.9);
    if (kind == 0) Keys::DrawArrow(canvas, Keys::Arrow::Up);
    if (kind == 1) Keys::DrawArrow(canvas, Keys::Arrow::Down);
    if (kind == 2) Keys::DrawLettered(canvas, "SPACE");
}

void RaceButtons::DrawCarButton(Canvas& canvas, int kind) {
    // Reverse is the same picture as the touch button for slower, with the chevrons and the arrow
    // key pointing down.
    if (kind == 0) return DrawTouchButton(canvas, 1);
    const bool left = kind == 1;
    DrawTouchPlate(canvas);
    canvas.Save();
    canvas.Translate(left ? 4 : -4, -9);
    canvas.Scale(0.8, 0.8);
    // A quarter turn clockwise makes the upward chevrons point right, and the downward ones, asked
    // for with -1, point left.
    canvas.Rotate(std::numbers::pi / 2);
    DrawChevrons(canvas, left ? -1 : 1);
    canvas.Restore();
    canvas.Translate(-6, touchRadius - 9);
    canvas.Scale(0.9, 0.9);
    Keys::DrawArrow(canvas, left ? Keys::Arrow::Left : Keys::Arrow::Right);
}

void RaceButtons::DrawSmallButton(Canvas& canvas, int kind) {
    // The order is that of the kinds in the header, and `kind` must be below smallButtons.
    constexpr void (*icons[smallButtons])(Canvas&) = {DrawPause, DrawRestart, DrawSpeaker, DrawSilence};
    // The bar that crosses out the sound gets no plate, which would hide the speaker when it is
    // laid over it.
    if (icons[kind] != DrawSilence) Plates::Draw(canvas, -20, -15, 34, 30);
    icons[kind](canvas);
}

void RaceButtons::DrawSteeringHint(Canvas& canvas, int) {
    // One half of the handlebars with its key, mirrored by the sign of `side`. The discs follow
    // the loop because they cover the joint where both halves begin.
    for (const double side : {-1.0, 1.0}) {
        const Point bar[]{{0, -4}, {side * 22, -10}, {side * 46, 2}}, grip[]{{side * 48, 3}, {side * 70, 14}};
        Brushes::Pipe(canvas, bar, 7, 0xd9d3ea, 0x8a80a6, 4);
        Brushes::Pipe(canvas, grip, 11, Palette::signal, 0xc4253c, 4);
        canvas.Save();
        canvas.Translate(side * 100, 6);
        canvas.Scale(1.3, 1.3);
        Keys::DrawArrow(canvas, side < 0 ? Keys::Arrow::Left : Keys::Arrow::Right);
        canvas.Restore();
    }
    Brushes::Disc(canvas, 0, -2, 12, 0x5a4580, 4);
    Brushes::Disc(canvas, 0, -2, 5, paper);
}

void RaceButtons::DrawInstruction(Canvas& canvas, int) {
    Plates::Draw(canvas, -152, -16, 298, 32, gold);
    // Write gives back how far the text has advanced, so the gold word follows on directly,
    // whatever the width of the first part.
    const double next =
        Brushes::Write(canvas, Brushes::LabelFont(), "LEAN HARD INTO BENDS: ", -132, 9, {.size = 26});
    Brushes::Write(canvas, Brushes::LabelFont(), "NITRO!", -132 + next, 9, {.size = 26, .colour = gold});
}
