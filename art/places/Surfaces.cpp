#include "art/places/Surfaces.h"

#include "art/places/Dice.h"
#include "art/places/Strokes.h"

using Surfaces::size;

namespace {

constexpr double band = 32;  // rows of a light or a dark band; shorter ones flicker

void Box(Canvas& canvas, double x, double y, double width, double height, uint32_t colour, double alpha = 1) {
    canvas.Rect(x, y, width, height);
    canvas.SetColour(colour, alpha);
    canvas.Fill();
}

// Light and dark bands over a part of the width.
void Bands(Canvas& canvas, double x, double width, uint32_t light, uint32_t dark) {
    for (double y = 0; y < size; y += band * 2) {
        Box(canvas, x, y, width, band, light);
        Box(canvas, x, y + band, width, band, dark);
    }
}

// A long thin mark with pointed ends that runs on over the texture's lower edge.
void Streak(Canvas& canvas, double x, double y, double width, double length, uint32_t colour,
            double alpha = 1) {
    for (const double shift : {0.0, -size})
        Brushes::Shape(canvas,
                       {{x, y + shift},
                        {x + width / 2, y + shift + length * 0.15},
                        {x + width / 2, y + shift + length * 0.85},
                        {x, y + shift + length},
                        {x - width / 2, y + shift + length * 0.85},
                        {x - width / 2, y + shift + length * 0.15}},
                       colour, 0, alpha);
}

void Asphalt(Canvas& canvas, const Place& place) {
    Bands(canvas, 0, size, place.road, place.roadBand);
    Dice dice(4);
    for (int i = 0; i < 26; ++i)
        Streak(canvas, dice.Between(50, size - 50), dice.Between(0, size), dice.Between(3, 8),
               dice.Between(120, 420), place.roadMark);
}

void Lines(Canvas& canvas, const Place& place) {
    for (const double side : {0.0, 1.0}) {
        const auto strip = [&](double from, double width) { return side > 0 ? size - from - width : from; };
        Bands(canvas, strip(0, 18), 18, place.kerb, place.kerbLight);
        Box(canvas, strip(26, 7), 0, 7, size, place.line);
    }
    for (const double x : {size / 3, size * 2 / 3})
        for (double y = 0; y < size; y += 128) Box(canvas, x - 3.5, y, 7, 52, place.line);
}

void Verge(Canvas& canvas, const Place& place, int streaks, int seed) {
    Bands(canvas, 0, size, place.ground, place.groundBand);
    Dice dice(seed);
    for (int i = 0; i < streaks; ++i)
        Streak(canvas, dice.Between(20, size - 20), dice.Between(0, size), dice.Between(5, 14),
               dice.Between(60, 260), place.groundMark);
}

}  // namespace

void Surfaces::DrawRoad(Canvas& canvas, const Place& place) {
    Asphalt(canvas, place);
    Lines(canvas, place);
}

void Surfaces::DrawWetRoad(Canvas& canvas, const Place& place) {
    DrawRoad(canvas, place);
}

void Surfaces::DrawIcyRoad(Canvas& canvas, const Place& place) {
    DrawRoad(canvas, place);
}

void Surfaces::DrawCityRoad(Canvas& canvas, const Place& place) {
    DrawRoad(canvas, place);
}

void Surfaces::DrawGrass(Canvas& canvas, const Place& place) {
    Verge(canvas, place, 40, 1);
}

void Surfaces::DrawSand(Canvas& canvas, const Place& place) {
    Verge(canvas, place, 30, 2);
}

void Surfaces::DrawLeaves(Canvas& canvas, const Place& place) {
    Verge(canvas, place, 50, 3);
}

void Surfaces::DrawSnow(Canvas& canvas, const Place& place) {
    Verge(canvas, place, 24, 5);
}

void Surfaces::DrawPavement(Canvas& canvas, const Place& place) {
    Verge(canvas, place, 20, 6);
}
