/*
 * Paints the page shown during a pause, and its buttons. DrawBackground hands its own road view
 * and bike to DrawBackgroundWith, which prepares the canvas, paints the wall, calls the view once
 * for each of two windows and then lays bike and title over them. The buttons are drawn apart from
 * this, through Buttons::Draw.
 */
#include "art/hud/PausePage.h"

#include "art/Brushes.h"
#include "art/bikes/BikePicture.h"
#include "art/menus/Buttons.h"
#include "art/places/Stages.h"

using Brushes::Shape;
using Palette::ink;
using Palette::Mix;
using Palette::paper;
using Palette::signal;

namespace {

constexpr double width = 800, height = 512, horizon = 300;
constexpr double barTop = 34, barHeight = 444, barWidth = 146, gap = 36, left = 358;

// Bar 0 starts at 358 and bar 1 at 540, a width and a gap further. `grow` adds the same margin on
// every side, which makes the frame and its shadow from the window's own measures.
std::array<Point, 4> Bar(int number, double grow = 0) {
    return Brushes::Slab(left + number * (barWidth + gap) - grow, barTop - grow, barWidth + 2 * grow,
                         barHeight + 2 * grow);
}

void DrawRoad(Canvas& canvas, const Place& place) {
    Shape(canvas, {{0, horizon}, {width, horizon}, {width, height}, {0, height}}, place.ground);
    // The bands thicken towards the viewer: at the left edge the first is 4.5 high, the last 24.5.
    for (const double y : {318.0, 346.0, 398.0})
        Shape(canvas,
              {{0, y}, {width, y + 6}, {width, y + 10 + (y - horizon) * 0.3}, {0, y + (y - horizon) * 0.25}},
              place.groundBand);
    // It crosses the picture, a little uphill.
    Shape(canvas, {{0, 424}, {width, 396}, {width, 512}, {0, 512}}, place.line);
    // Covers the shape before it except for a strip at the top, 6 high on the left and 5 on the
    // right, which remains as the road's edge line.
    Shape(canvas, {{0, 430}, {width, 401}, {width, 512}, {0, 512}}, place.road);
    // Twelve steps of 72 reach past the width of 800, and 2.5 up a step keeps to the slope of the
    // edge line, 28 over the whole width.
    for (int i = 0; i < 12; ++i) {
        const double x = i * 72.0, y = 416 - i * 2.5;
        Shape(canvas, {{x, y}, {x + 36, y - 1.3}, {x + 40, y + 7}, {x + 4, y + 8.3}}, place.kerb);
    }
    for (const double y : {452.0, 470.0, 497.0})
        Shape(canvas, {{0, y}, {width, y - 22}, {width, y - 19}, {0, y + 5}}, place.roadMark);
}

void DrawRoadView(Canvas& canvas) {
    const Stage& stage = stages[0];
    canvas.Save();
    // The backdrop gets its origin on the horizon, and its x of 420 falls on the picture's left
    // edge.
    canvas.Translate(-420, horizon);
    stage.backdrop(canvas, stage.place);
    // DrawRoad counts from the picture's corner, so the shift has to be undone first.
    canvas.Restore();
    DrawRoad(canvas, stage.place);
}

void DrawWheelie(Canvas& canvas) {
    // Moves the canvas without saving it; DrawBackgroundWith saves and restores around the call.
    canvas.Translate(564, 458);
    DrawBike(canvas, {.look = 24, .wheelie = 24, .turn = 68, .pivot = 0.7, .scale = 194});
}

}  // namespace

void PausePage::DrawBackground(Canvas& canvas, int) {
    DrawBackgroundWith(canvas, DrawRoadView, DrawWheelie);
}

void PausePage::DrawBackgroundWith(Canvas& canvas, void (*view)(Canvas&), void (*bike)(Canvas&)) {
    // The clip is set before the scale, hence the sizes times `detail`. Both stay on the canvas
    // after the return.
    canvas.Rect(0, 0, width * detail, height * detail);
    canvas.Clip();
    canvas.Scale(detail, detail);

    const uint32_t wall = 0x2a1a4a;
    Shape(canvas, {{0, 0}, {width, 0}, {width, height}, {0, height}}, wall);
    for (int i = 0; i < 9; ++i)  // broad slanted stripes, as on all plates
        Shape(canvas, Brushes::Slab(-120 + i * 120, 0, 60, height), Mix(wall, ink, 0.35));
    Brushes::Halftone(canvas, {0, 330, width, 190}, signal,
                      {.pitch = 16, .start = 0, .end = 0.8, .alpha = 0.55});

    // The order makes the window: shadow, then a paper slab 7 larger, then the view clipped to the
    // bar itself, so that a rim of paper is left. The view isn't moved between the bars, so the
    // two show parts of one continuous picture.
    for (int i = 0; i < 2; ++i) {
        auto shadow = Bar(i, 7);
        for (Point& corner : shadow) corner.x += 12, corner.y += 12;
        Shape(canvas, shadow, ink);
        Shape(canvas, Bar(i, 7), paper, 4);
        canvas.Save();
        canvas.Polygon(Bar(i));
        canvas.Clip();
        view(canvas);
        canvas.Restore();
    }
    // By now the window's clip is undone, so the bike can reach across the frames.
    canvas.Save();
    bike(canvas);
    canvas.Restore();

    Brushes::Write(canvas, Brushes::DisplayFont(), "PAUSE", 34, 152,
                   {.size = 112, .ink = 7, .drop = 9, .dropColour = signal});
}

// `number` indexes the table directly and must be from 0 to 2.
void PausePage::DrawButton(Canvas& canvas, int number) {
    using enum Buttons::Tone;
    constexpr Buttons::Look looks[buttons]{{"CONTINUE", 250, 62, Main, Icons::Forward},
                                           {"RESTART", 196, 44, Plain, Icons::Again},
                                           {"QUIT", 196, 44, Plain, Icons::Back}};
    Buttons::Draw(canvas, looks[number]);
}
