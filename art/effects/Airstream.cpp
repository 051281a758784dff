#include "art/effects/Airstream.h"

#include <cmath>
#include <numbers>
#include <vector>

#include "art/Brushes.h"
#include "art/Dice.h"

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

bool IsOverTheBike(double angle) {
    return std::abs(angle - turn / 4) < 0.40;
}

// A dark frame torn to a star by the speed.
void Frame(Canvas& canvas, uint32_t colour, double alpha) {
    constexpr int tips = 72;
    Dice dice(3);
    std::vector<Point> star;
    for (int i = 0; i < tips * 2; ++i) {
        const double angle = turn * i / (tips * 2),
                     far = i % 2 ? dice.Between(1.25, 1.5) : dice.Between(0.78, 1.08);
        star.push_back({std::cos(angle) * far * 400, std::sin(angle) * far * 250});
    }
    canvas.PushGroup();
    Shape(canvas, {{-500, -300}, {500, -300}, {500, 320}, {-500, 320}}, colour);
    canvas.SetBlend(Canvas::Blend::Cut);
    Shape(canvas, star, Palette::ink);
    canvas.SetBlend(Canvas::Blend::Over);
    canvas.PopGroup(alpha);
}

}  // namespace

// Flames shoot in from all edges, hot at the rim and white at the core; the road ahead stays clear.
void Airstream::DrawNitro(Canvas& canvas, int) {
    struct Heat {
        uint32_t colour;
        double reach, half;  // how near its tips come to the middle, and how broad it is
    };
    constexpr Heat heats[]{
        {Palette::signal, 0.70, 0.046}, {0xff8a1c, 0.80, 0.034}, {gold, 0.90, 0.024}, {paper, 1, 0.013}};
    constexpr int count = 44;
    canvas.Save();
    OnTheScreen(canvas);
    Frame(canvas, 0x4a0d52, 0.5);
    for (const Heat& heat : heats) {
        Dice dice(8);
        for (int i = 0; i < count; ++i) {
            const double angle = turn * (i + dice.Between(-0.32, 0.32)) / count, tip = dice.Between(0, 0.30),
                         broad = dice.Between(0.5, 1.25);
            if (!IsOverTheBike(angle)) Wedge(canvas, angle, heat.reach + tip, heat.half * broad, heat.colour);
        }
    }
    canvas.Restore();
}

// The air parts around the rider: cool streaks with a white core, thinner than nitro's flames.
void Airstream::DrawSlipstream(Canvas& canvas, int) {
    constexpr int count = 40;
    canvas.Save();
    OnTheScreen(canvas);
    Frame(canvas, 0x0f5f86, 0.4);
    Dice dice(21);
    for (int i = 0; i < count; ++i) {
        const double angle = turn * (i + dice.Between(-0.3, 0.3)) / count;
        const double tip = dice.Between(0.5, 0.9), half = dice.Between(0.012, 0.03);
        if (IsOverTheBike(angle)) continue;
        Wedge(canvas, angle, tip, half, skyBlue);
        Wedge(canvas, angle, tip + 0.06, half * 0.5, paper);
    }
    canvas.Restore();
}
