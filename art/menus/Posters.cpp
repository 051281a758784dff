#include "art/menus/Posters.h"

#include <array>
#include <cmath>
#include <numbers>

#include "art/Brushes.h"
#include "art/bikes/BikePicture.h"
#include "art/menus/Vista.h"
#include "art/places/CanyonBuildings.h"
#include "art/places/CanyonHorizon.h"
#include "art/places/CanyonNature.h"
#include "art/places/Dice.h"

using std::numbers::pi;

namespace {

constexpr Point vanishing{556, 300};

[[maybe_unused]] void Rays(Canvas& canvas, Point centre, uint32_t colour, int count, double alpha = 1) {
    for (int i = 0; i < count; ++i) {
        const double from = 2 * pi * i / count, to = from + pi / count;
        const auto at = [&](double angle) {
            return Point{centre.x + std::cos(angle) * 1000, centre.y + std::sin(angle) * 1000};
        };
        Brushes::Shape(canvas, {centre, at(from), at(to)}, colour, 0, alpha);
    }
}

// Bands of the place's sky from `top` to `bottom`, their edges dissolving into print dots.
void Sky(Canvas& canvas, const Place& place, std::array<double, 3> edges) {
    canvas.SetColour(place.sky[0]);
    canvas.Rect(0, 0, Posters::width, Posters::height);
    canvas.Fill();
    for (size_t i = 0; i < edges.size(); ++i) {
        canvas.SetColour(place.sky[i + 1]);
        canvas.Rect(0, edges[i], Posters::width, Posters::height);
        canvas.Fill();
        Brushes::Halftone(canvas, {0, edges[i] - 42, Posters::width, 42}, place.sky[i + 1],
                          {.pitch = 13, .start = 0.1, .end = 0.94});
    }
}

// The road comes straight out of the setting sun.
void DrawTitle(Canvas& canvas) {
    const Stage& stage = stages[7];
    constexpr Point sun{vanishing.x + 20, 200};
    Sky(canvas, stage.place, {70, 158, 250});
    Rays(canvas, sun, stage.place.sun, 24, 0.16);
    Brushes::Disc(canvas, sun.x, sun.y, 222, stage.place.sun, 0, 0.28);
    Brushes::Disc(canvas, sun.x, sun.y, 182, stage.place.sun);
    canvas.Save();
    canvas.Translate(vanishing.x, vanishing.y);
    canvas.Save();
    canvas.Scale(1.5, 1.5);
    canvas.Translate(-475, 0);
    CanyonHorizon::DrawSkyline(canvas, stage.place);
    canvas.Restore();
    Vista::DrawRoad(
        canvas, stage.place,
        {.foot = 40, .end = 0, .swing = -60, .width = 760, .bottom = Posters::height - vanishing.y});
    Vista::DrawProps(canvas, std::array<Vista::Prop, 4>{{{CanyonNature::DrawSaguaro, -176, 22, 0.2},
                                                         {CanyonNature::DrawSaguaro, 150, 20, 0.16},
                                                         {CanyonNature::DrawJoshuaTree, -276, 64, 0.46},
                                                         {CanyonNature::DrawAgave, 222, 62, 0.56}}});
    canvas.Restore();
}

// Rays and print dots in two tones of one colour, with the page's name on a red plate.
void DrawList(Canvas& canvas, std::string_view title) {
    canvas.SetColour(0x2a1a4e);
    canvas.Rect(0, 0, Posters::width, Posters::height);
    canvas.Fill();
    Rays(canvas, {120, -60}, 0x33215c, 26);
    Brushes::Halftone(canvas, {0, 330, Posters::width, 190}, Palette::signal,
                      {.pitch = 15, .start = 0, .end = 0.85, .alpha = 0.55});
    Brushes::Shape(canvas, {{0, 0}, {452, 0}, {436, 74}, {0, 74}}, Palette::signal);
    Brushes::Shape(canvas, {{0, 0}, {452, 0}, {438, 65}, {0, 65}}, Palette::ink);
    Brushes::Write(canvas, Brushes::DisplayFont(), title, 28, 49, {.size = 44, .drop = 3});
}

void DrawSelect(Canvas& canvas) {
    DrawList(canvas, "SELECT STAGE");
}

struct Poster {
    void (*draw)(Canvas&);
};

constexpr Poster posters[]{{DrawTitle}, {DrawSelect}};

}  // namespace

int Posters::Count() {
    return int(std::size(posters));
}

void Posters::Draw(Canvas& canvas, int frame) {
    canvas.Rect(0, 0, width * detail, height * detail);
    canvas.Clip();
    canvas.Scale(detail, detail);
    posters[frame].draw(canvas);
}

void Posters::DrawTitleBike(Canvas& canvas, int) {
    canvas.Scale(detail, detail);
    canvas.Translate(-vanishing.x, -vanishing.y);
    canvas.Translate(646, 400);
    canvas.Save();
    canvas.Translate(-20, 44);
    canvas.Rotate(0.10);
    Strokes::Contact(canvas, 190);
    canvas.Restore();
    // Where his elbow meets the road.
    Dice dice(4);
    for (int i = 0; i < 44; ++i) {
        const double angle = dice.Between(-0.3, 0.6), from = dice.Between(6, 90),
                     length = dice.Between(10, 44);
        const double x = -172 - std::cos(angle) * from, y = 20 - std::sin(angle) * from;
        Brushes::Shape(
            canvas,
            {{x, y - 2.2}, {x - std::cos(angle) * length, y - std::sin(angle) * length}, {x, y + 2.2}},
            i % 3 ? Palette::gold : Palette::paper);
    }
    DrawBike(canvas, {.lean = 1, .turn = 152, .pivot = 0.7, .scale = 226});
}
