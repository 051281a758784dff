#include "art/menus/Panels.h"

#include "art/Figures.h"
#include "art/Strokes.h"
#include "art/bikes/BikePicture.h"
#include "art/menus/Badges.h"
#include "art/menus/Icons.h"
#include "art/menus/PosterBrushes.h"

using Brushes::Shape;
using Brushes::Slab;

namespace {

constexpr double lean = 0.12;
constexpr uint32_t darkGold = 0xf08a1c;

struct Upgrade {
    std::string_view name;
    uint32_t colour, rays;
    void (*draw)(Canvas&);
};

void DrawSpeed(Canvas& canvas) {
    for (const auto& [y, left, long_] :
         {std::tuple{-34.0, -66.0, 46.0}, {-20.0, -78.0, 30.0}, {-6.0, -70.0, 34.0}})
        Shape(canvas, {{left, y}, {left + long_, y - 2}, {left + long_, y + 2}}, Palette::paper);
    canvas.Translate(3, 36);
    DrawBike(canvas, {.tuck = 1, .turn = 82, .pivot = 0.7, .scale = 50, .line = 1.1});
}

void DrawTurbo(Canvas& canvas) {
    canvas.Translate(-6, 8);
    canvas.Rotate(-0.5);
    Strokes::Curve(canvas, {{26, -12}, {50, -20}, {44, -8}, {74, -2}, {46, 4}, {56, 16}, {26, 12}}, 0xff7a1c,
                   3);
    Strokes::Curve(canvas, {{26, -7}, {40, -8}, {54, -2}, {40, 4}, {26, 7}}, Palette::gold);
    Shape(canvas, {{-46, -7}, {-34, -7}, {-34, 7}, {-46, 7}}, Palette::steel, 3);
    Shape(canvas, {{-36, -10}, {-28, -17}, {22, -17}, {29, -11}, {29, 11}, {22, 17}, {-28, 17}, {-36, 10}},
          Palette::skyBlue, 3);
    Shape(canvas, {{-36, 4}, {29, 4}, {29, 11}, {22, 17}, {-28, 17}, {-36, 10}}, 0x1590a8);
    Brushes::Write(canvas, Brushes::LabelFont(), "N2O", -3, 9,
                   {.size = 25, .align = Brushes::Align::Centre, .ink = 2, .lean = 0.1});
}

void DrawTurning(Canvas& canvas) {
    canvas.Save();
    canvas.SetColour(Palette::paper);
    canvas.Arc(-14, 96, 74, -2.1, -0.75);
    canvas.Stroke(5);
    canvas.Restore();
    canvas.Translate(-18, 40);
    DrawBike(canvas, {.lean = 0.9, .turn = 12, .scale = 56, .line = 1.1});
}

constexpr Upgrade upgrades[]{{"TOP SPEED", Palette::gold, 0xffdc6e, DrawSpeed},
                             {"TURBO", 0x7a4ad0, 0x8d5fe0, DrawTurbo},
                             {"HANDLING", 0x35b08a, 0x4cc39d, DrawTurning}};

}  // namespace

void Panels::DrawResult(Canvas& canvas, int) {
    DrawResultDownTo(canvas, 111);
}

void Panels::DrawResultDownTo(Canvas& canvas, double bottom) {
    constexpr double width = 346, upperEdge = -111;
    const double height = bottom - upperEdge, left = -width / 2 - bottom * lean;
    PosterBrushes::Card(canvas, {left, upperEdge, width, height}, lean);
    canvas.Polygon(Slab(left + 5.6, upperEdge + 5, width - 10, height - 10, lean));
    canvas.Clip();
    constexpr double square = 29;
    for (int row = 0; row < 4; ++row)
        for (int column = row % 2; column < 14; column += 2)
            Shape(
                canvas,
                Slab(-190 + column * square - row * square * lean, -106 + row * square, square, square, lean),
                Palette::Mix(Palette::ink, Palette::paper, 0.06));
    // Hollows where the stars come to lie: a rider without any sees what there is to win.
    for (const auto& [centre, radius] :
         {std::pair{Point{-88, -46}, 32.0}, {{4, -54}, 38.0}, {{96, -46}, 32.0}})
        Figures::Star(canvas, centre, radius, Palette::Mix(Palette::ink, Palette::paper, 0.13));
    for (const auto& [top, high, colour] : {std::tuple{10.0, 44.0, Palette::signal},
                                            {59.0, 38.0, Palette::Mix(Palette::ink, Palette::paper, 0.16)}}) {
        canvas.Rect(-width, top, width * 2, high);
        canvas.SetColour(colour);
        canvas.Fill();
    }
}

void Panels::DrawUpgrade(Canvas& canvas, int frame) {
    constexpr double width = 486, height = 104, left = -(width + height * lean) / 2, tile = 124;
    const Upgrade& upgrade = upgrades[frame];
    PosterBrushes::Card(canvas, {left, -height / 2, width, height}, lean);
    canvas.Save();
    canvas.Polygon(Slab(left + 5.6, -height / 2 + 5, tile, height - 10, lean));
    canvas.Clip();
    canvas.SetColour(upgrade.colour);
    canvas.Rect(left, -height / 2, tile + 40, height);
    canvas.Fill();
    canvas.Translate(left + 6 + tile / 2 + 6, 0);
    PosterBrushes::Rays(canvas, {0, 0}, upgrade.rays, 14);
    upgrade.draw(canvas);
    canvas.Restore();
    Brushes::Write(canvas, Brushes::DisplayFont(), upgrade.name, left + tile + 24, -12, {.size = 27});
}

void Panels::DrawUpgradeMark(Canvas& canvas, int frame) {
    const bool filled = frame == 1;
    Shape(canvas, Slab(-8, -13, 12, 26),
          filled ? Palette::gold : Palette::Mix(Palette::ink, Palette::paper, 0.2));
    Shape(canvas, Slab(-8, 6, 12, 7), filled ? darkGold : Palette::Mix(Palette::ink, Palette::paper, 0.14));
}

void Panels::DrawBuy(Canvas& canvas, int) {
    constexpr double width = 78, height = 34, left = -(width + height * Brushes::slant) / 2;
    Shape(canvas, Slab(left + 3, -height / 2 + 4, width, height), Palette::ink, 2.5);
    Shape(canvas, Slab(left, -height / 2, width, height), Palette::gold, 2.5);
    Shape(canvas, Slab(left, height * 0.26, width, height * 0.24), darkGold);
    Brushes::Write(canvas, Brushes::LabelFont(), "BUY", -1, 9.6,
                   {.size = 28, .colour = Palette::ink, .align = Brushes::Align::Centre, .spacing = 1.5});
}

void Panels::DrawAward(Canvas& canvas, int) {
    constexpr double width = 556, height = 35;
    const double top = -height / 2;
    Shape(canvas, {{6, top}, {width, top}, {width - 6, -top}, {0, -top}}, Palette::ink);
    Shape(canvas, {{6, top}, {230, top}, {224, -top}, {0, -top}},
          Palette::Mix(Palette::ink, Palette::paper, 0.13));
}

void Panels::DrawAwardMark(Canvas& canvas, int frame) {
    canvas.Translate(0, -20);
    const bool done = frame == 0;
    Brushes::Disc(canvas, 0, 0, 11, done ? Palette::gold : Palette::Mix(Palette::ink, Palette::paper, 0.3),
                  2);
    canvas.SetColour(Palette::ink);
    if (done) {
        canvas.Polyline(std::array<Point, 3>{{{-5.5, 0.5}, {-1.5, 4.5}, {5.5, -4.5}}});
        canvas.Stroke(3.6);
    } else {
        canvas.Scale(5.6, 5.6);
        Icons::Cross(canvas, Palette::ink);
    }
}

void Panels::DrawBestScore(Canvas& canvas, int) {
    Shape(canvas, Slab(-98, -13, 186, 34), Palette::ink, 0, 0.5);
    Shape(canvas, Slab(-101, -17, 186, 34), Palette::ink);
    canvas.Translate(-76, 0);
    canvas.Scale(10, 10);
    Icons::Cup(canvas, Palette::gold);
}

void Panels::DrawTrophy(Canvas& canvas, int) {
    DrawCup(canvas, Palette::gold, darkGold);
}

void Panels::DrawCup(Canvas& canvas, uint32_t metal, uint32_t shade) {
    for (const double side : {-1, 1}) {
        for (const auto& [colour, thick] : {std::pair{Palette::ink, 21.0}, {metal, 12.0}}) {
            canvas.Circle(side * 54, -46, 24);
            canvas.SetColour(colour);
            canvas.Stroke(thick);
        }
    }
    const Strokes::Points bowl{{-58, -88}, {58, -88}, {54, -40}, {34, -4},  {12, 8},
                               {12, 40},   {-12, 40}, {-12, 8},  {-34, -4}, {-54, -40}};
    Strokes::TwoTone(canvas, bowl, {{14, -100}, {80, -100}, {80, 50}, {4, 50}, {4, 6}, {16, -20}}, metal,
                     shade, 4.5);
    Shape(canvas, {{-64, -96}, {64, -96}, {64, -82}, {-64, -82}}, Palette::Mix(metal, Palette::paper, 0.45),
          4.5);
    Shape(canvas, {{-34, 40}, {34, 40}, {40, 54}, {-40, 54}}, metal, 4.5);
    Shape(canvas, {{-46, 54}, {46, 54}, {50, 84}, {-50, 84}}, Palette::signal, 4.5);
    Shape(canvas, {{-50, 74}, {50, 74}, {50, 84}, {-50, 84}}, 0xb8213a);
    canvas.Translate(0, -42);
    Badges::Star(canvas, 25, true);
}
