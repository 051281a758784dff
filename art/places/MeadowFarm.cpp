#include "art/places/MeadowFarm.h"

#include <numbers>

#include "art/Dice.h"
#include "art/places/Buildings.h"
#include "art/places/MeadowNature.h"
#include "art/places/Place.h"

using Brushes::Shape;
using MeadowNature::stone;
using Nature::Tones;
using Palette::paper;

namespace {

constexpr Tones straw{0xf2c14e, 0xb9772f}, plank{0xb87a4a, 0x74434a};
constexpr uint32_t leaf = 0x4fa84e;

}  // namespace

void MeadowFarm::DrawWindmill(Canvas& canvas, int step) {
    Strokes::Contact(canvas, 112);
    const Strokes::Points tower{{-92, 2}, {-60, -300}, {60, -300}, {92, 2}};
    Strokes::TwoTone(canvas, tower, {{30, 2}, {18, -300}, {120, -300}, {120, 2}}, paper, 0xcbb6c6);
    Strokes::Inside(canvas, tower, [&] {
        Shape(canvas, {{-100, 2}, {-100, -42}, {100, -42}, {100, 2}}, stone.dark);
    });
    Shape(canvas, {{-22, 0}, {-22, -62}, {0, -78}, {22, -62}, {22, 0}}, 0x2f6f7a, 4);
    Buildings::Window(canvas, -15, -130, 30, 40, 0x2f6f7a, Palette::gold);
    Shape(canvas, {{-112, -146}, {112, -146}, {104, -160}, {-104, -160}}, plank.lit, 4);
    for (double x = -96; x <= 96; x += 32)
        Shape(canvas, {{x - 3, -160}, {x - 3, -184}, {x + 3, -184}, {x + 3, -160}}, plank.lit, 3);
    Shape(canvas, {{-110, -184}, {110, -184}, {110, -192}, {-110, -192}}, plank.lit, 3);
    Strokes::TwoTone(canvas, {{-74, -292}, {-62, -336}, {-24, -366}, {24, -366}, {62, -336}, {74, -292}},
                     {{-80, -290}, {-80, -312}, {80, -312}, {80, -290}}, 0x3f8f9a, 0x24566e);
    canvas.Save();
    canvas.Translate(0, -328);
    canvas.Rotate(0.32 + step * std::numbers::pi / 2 / steps);  // four sails: a quarter turn is a round
    for (int i = 0; i < 4; ++i) {
        Shape(canvas, {{-5, 0}, {5, 0}, {4, -192}, {-4, -192}}, plank.lit, 4);
        Shape(canvas, {{6, -46}, {52, -46}, {52, -186}, {6, -186}}, paper, 4);
        Shape(canvas, {{6, -80}, {52, -80}, {52, -116}, {6, -116}}, 0x3f8f9a);
        Shape(canvas, {{6, -150}, {52, -150}, {52, -186}, {6, -186}}, Palette::gold);
        canvas.Rotate(std::numbers::pi / 2);
    }
    Brushes::Disc(canvas, 0, 0, 15, plank.dark, 4);
    canvas.Restore();
}

void MeadowFarm::DrawChalet(Canvas& canvas) {
    const Buildings::House house{.front = 230,
                                 .side = 150,
                                 .wall = 150,
                                 .roof = 92,
                                 .plaster = plank.lit,
                                 .plasterDark = plank.dark,
                                 .tiles = 0x6f6a8c,
                                 .tilesDark = 0x453f63,
                                 .eaves = 34};
    const double left = house.Left(), right = house.Right();
    Buildings::DrawHouse(canvas, house, [&] {
        Strokes::Inside(canvas, house.Gable(), [&] {
            Buildings::Boards(canvas, {left, -240, 230, 172}, 20, 0x9a5f44);
        });
        Shape(canvas, {{left, 0}, {right, 0}, {right, -70}, {left, -70}}, paper);
        Shape(canvas, {{right, 0}, {right + 150, -15}, {right + 150, -85}, {right, -70}}, 0xc3aebf);
        Shape(canvas, {{left + 24, 0}, {left + 24, -54}, {left + 62, -54}, {left + 62, 0}}, 0x2f6f7a, 3);
        for (const double x : {94.0, 158.0})
            Buildings::Window(canvas, left + x, -16, 42, 38, 0x2f6f7a, Palette::gold);
        for (const double x : {28.0, 94.0, 160.0})
            Buildings::Window(canvas, left + x, -112, 42, 44, paper, 0x3a3358);
        Buildings::Window(canvas, left + 98, -182, 34, 30, paper, 0x3a3358);
        // The balcony and its flowers.
        Shape(canvas, {{left - 14, -72}, {right + 10, -72}, {right + 10, -108}, {left - 14, -108}},
              plank.dark, 4);
        Buildings::Boards(canvas, {left - 14, -102, 252, 24}, 15, plank.lit, true);
        Dice dice(2);
        for (double x = left - 6; x < right + 8; x += 15)
            Brushes::Disc(canvas, x, -110 + dice.Between(-4, 3), 9, dice.Chance(0.5) ? 0xff8fb0 : leaf);
    });
    Shape(canvas, {{58, -246}, {58, -290}, {88, -290}, {88, -240}}, paper, 4);
    Shape(canvas, {{52, -288}, {52, -300}, {94, -300}, {94, -288}}, stone.dark, 4);
}

void MeadowFarm::DrawHayCart(Canvas& canvas) {
    Strokes::Contact(canvas, 150);
    const Strokes::Points hay{{-128, -96}, {-138, -140}, {-96, -186}, {-20, -210},
                              {66, -202},  {122, -166},  {136, -112}, {120, -90}};
    Strokes::Curve(canvas, hay, straw.lit, 5);
    Strokes::InsideCurve(canvas, hay, [&] {
        Strokes::Curve(canvas, {{-150, -120}, {-60, -136}, {20, -120}, {150, -140}, {150, -70}, {-150, -70}},
                       straw.dark);
        Strokes::Curve(canvas, {{-100, -180}, {-20, -216}, {70, -208}, {50, -186}, {-30, -186}}, 0xffe08a);
        Dice dice(7);
        for (int i = 0; i < 16; ++i) {
            const double x = dice.Between(-120, 110), y = dice.Between(-190, -100);
            Shape(canvas, {{x, y}, {x + 26, y - 9}, {x + 3, y + 5}}, i % 2 ? straw.dark : 0xffe08a);
        }
    });
    Strokes::TwoTone(canvas, {{-146, -60}, {-156, -104}, {152, -104}, {142, -60}},
                     {{-160, -56}, {-160, -78}, {160, -78}, {160, -56}}, 0x3f8f9a, 0x24566e);
    for (const double x : {-88.0, 86.0}) {
        Brushes::Disc(canvas, x, -42, 42, plank.lit, 5);
        Brushes::Disc(canvas, x, -42, 29, Palette::ink);
        canvas.Save();
        canvas.Translate(x, -42);
        for (int i = 0; i < 4; ++i) {
            Shape(canvas, {{-4, -32}, {4, -32}, {4, 32}, {-4, 32}}, plank.lit);
            canvas.Rotate(std::numbers::pi / 4);
        }
        Brushes::Disc(canvas, 0, 0, 9, Palette::gold, 3);
        canvas.Restore();
    }
}

void MeadowFarm::DrawRoundBale(Canvas& canvas) {
    Strokes::Contact(canvas, 96);
    Strokes::Curve(canvas, {{-30, -4}, {60, -2}, {88, -30}, {92, -84}, {70, -128}, {-20, -132}}, straw.dark,
                   5);
    Strokes::Curve(canvas, {{-20, -132}, {66, -130}, {82, -104}, {0, -100}}, 0xffe08a);
    Brushes::Disc(canvas, -26, -67, 65, straw.lit, 5);
    for (const double radius : {47.0, 29.0, 11.0}) {
        canvas.Circle(-26, -67, radius);
        canvas.SetColour(straw.dark);
        canvas.Stroke(6);
    }
}

void MeadowFarm::DrawFence(Canvas& canvas) {
    Strokes::Contact(canvas, 150);
    for (const auto& [left, right] : {std::pair{-46.0, -58.0}, std::pair{-82.0, -90.0}}) {
        Shape(canvas, {{-162, left}, {162, right}, {162, right + 17}, {-162, left + 17}}, plank.lit, 5);
        Shape(canvas, {{-162, left + 10}, {162, right + 10}, {162, right + 17}, {-162, left + 17}},
              plank.dark);
    }
    for (const double x : {-112.0, 2.0, 116.0})
        Strokes::TwoTone(canvas, {{x - 11, 2}, {x - 12, -104}, {x - 2, -116}, {x + 11, -106}, {x + 12, 2}},
                         {{x + 3, 2}, {x + 3, -120}, {x + 20, -120}, {x + 20, 2}}, 0xd19a62, plank.dark);
}

void MeadowFarm::DrawSignpost(Canvas& canvas) {
    Strokes::Contact(canvas, 40);
    Strokes::TwoTone(canvas, {{-9, 2}, {-9, -244}, {9, -244}, {9, 2}},
                     {{2, 2}, {2, -250}, {20, -250}, {20, 2}}, plank.lit, plank.dark);
    for (const auto& [y, way, colour] :
         {std::tuple{-230.0, -1.0, Palette::gold}, {-184.0, 1.0, Palette::gold}, {-138.0, -1.0, paper}}) {
        Shape(canvas,
              {{-way * 34, y}, {way * 62, y}, {way * 86, y + 17}, {way * 62, y + 34}, {-way * 34, y + 34}},
              colour, 5);
        Shape(canvas, {{-way * 22, y + 13}, {way * 50, y + 13}, {way * 50, y + 21}, {-way * 22, y + 21}},
              Palette::ink);
    }
}

void MeadowFarm::DrawWell(Canvas& canvas) {
    Strokes::Contact(canvas, 100);
    for (const double x : {-62.0, 62.0})
        Shape(canvas, {{x - 8, -50}, {x - 8, -190}, {x + 8, -190}, {x + 8, -50}}, plank.lit, 5);
    Shape(canvas, {{-70, -150}, {70, -150}, {70, -138}, {-70, -138}}, plank.dark, 4);
    Shape(canvas, {{-3, -140}, {3, -140}, {3, -100}, {-3, -100}}, paper, 3);
    Shape(canvas, {{-18, -112}, {18, -112}, {13, -80}, {-13, -80}}, 0x3f8f9a, 4);
    const Strokes::Points ring{{-82, 2}, {-86, -78}, {86, -78}, {82, 2}};
    Strokes::TwoTone(canvas, ring, {{-90, 2}, {-90, -22}, {90, -22}, {90, 2}}, stone.lit, stone.dark);
    Strokes::Inside(canvas, ring, [&] {
        for (const auto& [x, y] : {Point{-70, -66}, {-14, -68}, {40, -64}, {-46, -42}, {12, -42}, {62, -40}})
            Shape(canvas, {{x, y}, {x + 34, y}, {x + 34, y + 14}, {x, y + 14}},
                  Palette::Mix(stone.lit, paper, 0.45));
    });
    Strokes::TwoTone(canvas, {{-104, -176}, {0, -250}, {104, -176}, {96, -164}, {-96, -164}},
                     {{-110, -160}, {-110, -184}, {110, -184}, {110, -160}}, 0x8a84a8, 0x4c466c);
}
