// How a level of a match ends: with a bang, or on the podium.
#include <cmath>
#include <numbers>

#include "art/Dice.h"
#include "art/Figures.h"
#include "art/bikes/BikeModel.h"
#include "art/bikes/RiderModel.h"
#include "art/menus/PosterBrushes.h"
#include "art/menus/Posters.h"
#include "art/menus/Vista.h"
#include "art/places/Crowd.h"

using namespace PosterBrushes;
using std::numbers::pi;

namespace {

Point Around(double angle, double reach) {
    return {std::cos(angle) * reach, std::sin(angle) * reach};
}

void Flash(Canvas& canvas, double radius, uint32_t colour, double ink = 0) {
    constexpr int spikes = 15;
    Dice dice(spikes);
    Strokes::Points outline;
    for (int i = 0; i < spikes * 2; ++i)
        outline.push_back(Around(pi * i / spikes, radius * (i % 2 ? 0.62 : dice.Between(0.85, 1.15))));
    Brushes::Shape(canvas, outline, colour, ink);
}

// All outlines first, so that the puffs make one cloud.
void Smoke(Canvas& canvas) {
    constexpr uint32_t lit = 0x6c5590, shade = 0x4a3772;
    for (const bool outlines : {true, false}) {
        Dice dice(3);
        for (double x = -10; x < 840; x += 44) {
            const double radius = dice.Between(34, 58), y = 430 + dice.Between(-22, 14);
            Brushes::Disc(canvas, x, y, radius, shade, outlines ? 4 : 0);
            Brushes::Disc(canvas, x - radius * 0.1, y - radius * 0.16, radius * 0.8, lit);
        }
    }
}

// A bike or a rider alone in the air, turned about its `middle`, which comes to lie `at`.
void DrawHurled(Canvas& canvas, Model model, Vector3 middle, Point at, double spin, BikePicture picture) {
    picture.height = 0;
    model.Move([&](Vector3 place) { return place - middle; });
    canvas.Save();
    canvas.Translate(at.x, at.y);
    canvas.Rotate(spin);
    PrintModel(canvas, model, picture.Camera(), {picture.paint, picture.layer, picture.grain, 1.2, 0});
    canvas.Restore();
}

}  // namespace

void Posters::DrawBlast(Canvas& canvas) {
    constexpr Point middle{604, 256};
    Ground(canvas, 0x7a1f4e);
    Rays(canvas, middle, 0x962548, 22);
    Brushes::Halftone(canvas, {0, 250, width, 200}, 0xff7a1c,
                      {.pitch = 15, .start = 0, .end = 0.9, .alpha = 0.7});
    canvas.Save();
    canvas.Translate(middle.x, middle.y);
    Flash(canvas, 220, 0xff7a1c, 4);
    Flash(canvas, 168, Palette::gold);
    Flash(canvas, 104, Palette::paper);
    Dice dice(9);
    for (int i = 0; i < 26; ++i) {
        const double angle = dice.Between(0, 2 * pi), reach = dice.Between(200, 300);
        Brushes::Shape(
            canvas,
            {Around(angle, reach), Around(angle - 0.012, reach + 34), Around(angle + 0.012, reach + 34)},
            i % 2 ? Palette::gold : Palette::ink);
    }
    DrawHurled(canvas, BikeModel::Build(0), {0, 0.55, 0.7}, {78, 62}, 0.3, {.turn = 72, .scale = 102});
    DrawHurled(canvas, RiderModel::Build(RiderPose::Flung()), {}, {-70, -52}, -0.62,
               {.turn = 196, .scale = 132, .distance = 2.6});
    canvas.Restore();
    Smoke(canvas);
    Figures::Box(canvas, 0, 446, width, 70, 0x3b2a63, 4);
    Card(canvas, {22, 118, 352, 188});
    Heading(canvas);
}

void Posters::DrawPodium(Canvas& canvas) {
    Ground(canvas, 0x1590a8);
    Rays(canvas, {width / 2, 300}, 0x22a6bc, 22);
    Brushes::Halftone(canvas, {0, 250, width, 200}, Palette::paper,
                      {.pitch = 15, .start = 0, .end = 0.8, .alpha = 0.4});
    for (int i = 0; i < 5; ++i) {
        canvas.Save();
        canvas.Translate(50 + i * 178, 446);
        canvas.Scale(i % 2 ? -0.55 : 0.55, 0.55);
        Crowd::DrawSpectators(canvas, i % 4);
        canvas.Restore();
    }
    Confetti(canvas, {0, 0, width, 420}, 90, 4);
    Figures::Box(canvas, 0, 440, width, 80, 0x3b2a63, 3);
    Card(canvas, {150, 92, 492, 92});
    Brushes::Shape(canvas, Brushes::Slab(26, 456, 220, 42), Palette::ink);
    Brushes::Shape(canvas, Brushes::Slab(26, 456, 8, 42), Palette::gold);
    Heading(canvas);
}
