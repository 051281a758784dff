#include "art/effects/Airstream.h"

#include <cmath>
#include <numbers>

#include "art/places/Dice.h"
#include "art/places/Strokes.h"

using Brushes::Shape;
using Palette::gold;
using Palette::paper;
using Palette::skyBlue;

namespace {

constexpr double turn = 2 * std::numbers::pi;
constexpr double width = 1024, height = 512, squeeze = 1.28;
constexpr Point vanishing{400, 236};  // on the screen, where the road goes

void OnTheScreen(Canvas& canvas) {
    canvas.Rect(0, 0, width, height);
    canvas.Clip();
    canvas.Scale(squeeze, 1);
    canvas.Translate(vanishing.x, vanishing.y);
}

// A long wedge that points to where the road goes. Its tip stands at `reach`: 0 is there, 1 the middle of the
// screen's edges.
void Wedge(Canvas& canvas, double angle, double reach, double half, uint32_t colour) {
    const auto at = [](double a, double far) {
        return Point{std::cos(a) * far * 400, std::sin(a) * far * 250};
    };
    Shape(canvas, {at(angle, reach), at(angle - half, 2.2), at(angle + half, 2.2)}, colour);
}

}  // namespace

void Airstream::DrawNitro(Canvas& canvas, int) {
    canvas.Save();
    OnTheScreen(canvas);
    Dice dice(8);
    constexpr int count = 76;
    constexpr uint32_t colours[]{paper, gold, paper, 0xff7a1c};
    constexpr double reaches[]{0.78, 0.86, 0.95, 1.04, 1.12};
    for (int i = 0; i < count; ++i) {
        const double angle = turn * (i + dice.Between(-0.3, 0.3)) / count;
        const double reach = reaches[dice.Below(5)] + dice.Next() * 0.06, half = dice.Between(0.008, 0.026);
        const bool overTheBike = std::abs(angle - turn / 4) < 0.36;
        if (!overTheBike) Wedge(canvas, angle, reach, half, colours[i % 4]);
    }
    canvas.Restore();
}

void Airstream::DrawSlipstream(Canvas& canvas, int) {
    canvas.Save();
    OnTheScreen(canvas);
    Dice dice(21);
    constexpr int count = 44;
    for (int i = 0; i < count; ++i)
        Wedge(canvas, turn * (i + dice.Between(-0.3, 0.3)) / count, dice.Between(0.9, 1.15),
              dice.Between(0.004, 0.012), i % 2 ? skyBlue : paper);
    canvas.Restore();
}
