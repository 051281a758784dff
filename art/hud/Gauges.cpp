/*
 * Draws the nitro and damage bars, the fire around the nitro plate and the rail with its marker.
 * Plate and bars share one routine for the cells, so the empty cells on the plate lie exactly
 * under the filled ones. All of them count from the bar's upper left corner.
 */
#include "art/hud/Gauges.h"

#include "art/Dice.h"
#include "art/Strokes.h"
#include "art/hud/Plates.h"

using Brushes::Shape;
using Brushes::Slab;
using Palette::gold;
using Palette::ink;
using Palette::Mix;
using Palette::paper;
using Palette::signal;
using Palette::skyBlue;

namespace {

// Five cells, as many as a full tank has.
void DrawCells(Canvas& canvas, uint32_t colour, uint32_t dark, bool bright) {
    const double cell = Gauges::barWidth / 5;
    for (int i = 0; i < 5; ++i) {
        // A cell takes 29.2 units, of which the last 3 stay free as a gap.
        const auto box = Slab(i * cell, 0, cell - 3, Gauges::barHeight);
        Shape(canvas, box, colour);
        Strokes::Inside(canvas, {box.begin(), box.end()}, [&] {
            // The strips are wider than the cell, so that they also fill its slanted ends; the
            // clipping cuts off the rest.
            canvas.Rect(i * cell - 4, Gauges::barHeight * 0.6, cell + 12, Gauges::barHeight);
            canvas.SetColour(dark);
            canvas.Fill();
            canvas.Rect(i * cell - 4, 0, cell + 12, 3);
            canvas.SetColour(paper, bright ? 0.9 : 0.5);
            canvas.Fill();
        });
    }
}

}  // namespace

void Gauges::DrawNitroPlate(Canvas& canvas, int) {
    // Leaves 34 units on the left for the bolt, but only 6 on the right and 5 above and below.
    Plates::Draw(canvas, -34, -5, barWidth + 40, barHeight + 10);
    DrawCells(canvas, Mix(ink, skyBlue, 0.25), Mix(ink, skyBlue, 0.18), false);
    Shape(canvas, {{-11, -3}, {-27, 12}, {-18, 12}, {-23, 22}, {-6, 8}, {-15, 8}}, gold, 2);
}

void Gauges::DrawNitroBar(Canvas& canvas, int frame) {
    if (frame == 0)
        DrawCells(canvas, skyBlue, 0x0f9cb8, false);
    else
        DrawCells(canvas, gold, 0xff9a2e, true);
}

void Gauges::DrawCharging(Canvas& canvas, int frame) {
    // Tongues of fire that lean back in the wind, each with a lighter one inside.
    constexpr int tongues = 11;
    for (const auto& [size, colour] : {std::pair{1.0, uint32_t(0xff5a1c)}, std::pair{0.6, gold}}) {
        // Starting again from the same seed in both passes puts each lighter tongue inside its
        // darker one.
        Dice dice(frame * 7 + 3);
        for (int i = 0; i < tongues; ++i) {
            const double x = -22 + i * 16.5 + dice.Between(-3, 3), half = 9 * size;
            const double height = dice.Between(11, 24) * size;
            Strokes::Curve(canvas,
                           {{x - half, -3},
                            {x - half * 0.7, -3 - height * 0.4},
                            {x + height * 0.45, -3 - height},
                            {x + half * 0.6, -3 - height * 0.45},
                            {x + half, -3}},
                           colour);
        }
    }
}

void Gauges::DrawDamageBar(Canvas& canvas, int) {
    DrawCells(canvas, 0x7ed348, 0x4fae3c, false);
}

void Gauges::DrawProgressRail(Canvas& canvas, int) {
    Shape(canvas, {{-5, 4}, {5, 4}, {5, 276}, {-5, 276}}, ink, 0, 0.85);
    for (int i = 0; i < 10; ++i) {
        // Ten stripes of 26 fill the rail from the finish at 10 to the start at 270.
        const double top = 10 + i * 26;
        Shape(canvas, {{-2, top}, {2, top}, {2, top + 26}, {-2, top + 26}},
              i % 2 ? paper : Mix(ink, paper, 0.45));
    }
    Shape(canvas, {{-14, -14}, {14, -14}, {14, 7}, {-14, 7}}, paper, 3);
    for (int row = 0; row < 3; ++row)
        for (int column = row % 2; column < 4; column += 2)
            canvas.Rect(-14 + column * 7, -14 + row * 7, 7, 7);
    // The squares were gathered into one path, so a single fill paints all six.
    canvas.SetColour(ink);
    canvas.Fill();
}

void Gauges::DrawProgressMarker(Canvas& canvas, int) {
    // The tip at height 0 marks the exact place, so the marker can be moved by its origin.
    Shape(canvas, {{3, 0}, {19, -11}, {32, -11}, {32, 11}, {19, 11}}, signal, 3);
    Shape(canvas, {{3, 0}, {32, 0}, {32, 11}, {19, 11}}, 0xc4253c);
}
