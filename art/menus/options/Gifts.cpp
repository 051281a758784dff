#include "art/menus/options/Gifts.h"

#include <algorithm>

#include "art/Figures.h"
#include "art/menus/Badges.h"
#include "art/menus/PosterBrushes.h"
#include "art/places/Animals.h"
#include "art/places/CanyonNature.h"
#include "art/places/CityMachines.h"
#include "art/places/CityStreet.h"
#include "art/places/CoastBuildings.h"
#include "art/places/SnowVillage.h"

using Brushes::Shape;
using Palette::ink;
using Palette::paper;

namespace {

constexpr double width = 160, height = 146, caption = 30;
constexpr Point tickBox{58, -50};

void Haddock(Canvas& canvas) {
    constexpr uint32_t back = 0x5f86b8, fin = 0x476596;
    canvas.Rotate(-0.22);
    Shape(canvas, {{-36, 0}, {-64, -22}, {-57, 0}, {-64, 22}}, fin, 2.5);
    for (const double x : {-22, -2, 18})
        Shape(canvas, {{x - 10, -10}, {x - 6, -30 - x * 0.2}, {x + 12, -16}}, fin, 2.5);
    Shape(canvas, {{-16, 10}, {-20, 29}, {4, 16}}, fin, 2.5);
    const Strokes::Points body{{-46, -4}, {-16, -17}, {22, -21}, {50, -11}, {61, 3},
                               {46, 15},  {14, 21},   {-18, 15}, {-46, 4}};
    Strokes::Curve(canvas, body, back, 2.5);
    Strokes::InsideCurve(canvas, body, [&] { Figures::Oval(canvas, {10, 17}, 62, 15, paper); });
    Figures::Beam(canvas, Figures::Smooth({{-40, -1}, {-6, -4}, {26, -10}}), 1.6, ink);
    Figures::Beam(canvas, Figures::Smooth({{33, -12}, {28, 1}, {33, 13}}), 2, ink);
    Figures::Beam(canvas, {{59, 5}, {49, 7}}, 2, ink);
    Brushes::Disc(canvas, 15, -2, 3.6, ink);
    Brushes::Disc(canvas, 44, -5, 5, paper, 1.5);
    Brushes::Disc(canvas, 45, -5, 2.4, ink);
}

// A sight from one of the stages, as a figurine on a plinth.
template <void (*sight)(Canvas&)>
void Souvenir(Canvas& canvas) {
    constexpr double room = 92, plinthTop = 44;
    Canvas figure;
    sight(figure);
    const Rectangle bounds = figure.Bounds();
    const double scale = std::min(room / bounds.width, room / bounds.height);
    Shape(canvas, {{-44, plinthTop - 3}, {44, plinthTop - 3}, {50, 56}, {-50, 56}}, Palette::gold, 2.5);
    canvas.Translate(-(bounds.x + bounds.width / 2) * scale, plinthTop);
    canvas.Scale(scale, scale);
    canvas.Append(figure);
}

void Stars(Canvas& canvas) {
    for (const auto& [x, y, radius] :
         {std::tuple{-42.0, 24.0, 19.0}, {40.0, 24.0, 19.0}, {-2.0, 6.0, 38.0}}) {
        canvas.Save();
        canvas.Translate(x, y);
        Badges::Star(canvas, radius, true);
        canvas.Restore();
    }
}

constexpr struct {
    std::string_view name;
    uint32_t ground;
    void (*draw)(Canvas&);
} gifts[] = {
    {"HADDOCK", 0x1590a8,
     [](Canvas& canvas) {
         canvas.Translate(-2, 14);
         Haddock(canvas);
     }},
    {"TOY COW", 0x7a4ad0, Souvenir<Animals::Cow>},
    {"CACTUS", 0xf08a1c, Souvenir<CanyonNature::DrawPricklyPear>},
    {"WINDMILL", 0x35b08a, Souvenir<CoastBuildings::DrawWindmill>},
    {"ALL SKILLS", 0x3f66d8, Stars},
    {"TIN ROBOT", 0xd8508f, Souvenir<CityMachines::DrawRobot>},
    {"SCOOTER", 0x1590a8, Souvenir<CityStreet::DrawScooter>},
    {"SNOWMAN", 0x7a4ad0, Souvenir<SnowVillage::DrawSnowman>},
};

}  // namespace

void Gifts::DrawCard(Canvas& canvas, int feature) {
    const auto& gift = gifts[feature];
    PosterBrushes::Window(canvas, width, height, [&] {
        PosterBrushes::Spotlight(canvas, gift.ground, {-4, -4});
        canvas.Save();
        canvas.Translate(-4, -16);
        gift.draw(canvas);
        canvas.Restore();
        PosterBrushes::Caption(canvas, gift.name, height / 2 - 5 - caption, caption);
    });
    Shape(canvas, Brushes::Slab(tickBox.x - 13, tickBox.y - 12, 24, 24, 0.12), paper, 2.5);
}

void Gifts::DrawTick(Canvas& canvas, int) {
    canvas.Translate(tickBox.x, tickBox.y);
    Figures::Beam(canvas, {{-9, -2}, {-2, 7}, {15, -16}}, 7, 0x7ed348, 2.5);
}

void Gifts::DrawLock(Canvas& canvas, int) {
    PosterBrushes::Veil(canvas, width, height);
    canvas.Translate(tickBox.x, tickBox.y + 2);
    Badges::Padlock(canvas, 13);
}
