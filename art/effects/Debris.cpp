#include "art/effects/Debris.h"

#include "art/Dice.h"
#include "art/Figures.h"
#include "art/effects/Weather.h"

using Brushes::Disc;
using Brushes::Shape;

void Debris::DrawPuff(Canvas& canvas, int picture) {
    for (const auto& [colour, lift] :
         {std::pair{Weather::dustShade, 0.0}, std::pair{Weather::dustLight, 4.0}}) {
        Dice dice(picture + 21);
        for (int i = -2; i <= 2; ++i) {
            const double radius = dice.Between(15, 20) - 4 * std::abs(i);
            Disc(canvas, i * 13 - lift / 2, -radius - dice.Between(0, 9) - lift, radius - lift / 2, colour);
        }
    }
}

void Debris::DrawPiece(Canvas& canvas, int picture) {
    constexpr uint32_t steel = 0xd9d3ea;
    switch (picture) {
        case 0:
            return Shape(canvas, {{-18, 8}, {-4, -16}, {2, -4}, {19, -9}, {8, 14}}, Palette::signal, 3);
        case 1:
            return Shape(canvas, {{-16, -10}, {18, -4}, {-4, 15}}, Palette::paper, 3);
        case 2:
            Shape(canvas, {{-12, 0}, {-6, -10}, {6, -10}, {12, 0}, {6, 10}, {-6, 10}}, steel, 3);
            return Disc(canvas, 0, 0, 5, Palette::ink);
        default:
            return Figures::Beam(canvas, {{-18, 6}, {-11, -8}, {-5, 8}, {2, -8}, {8, 8}, {16, -6}}, 4, steel,
                                 3);
    }
}
