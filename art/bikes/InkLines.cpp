#include "art/bikes/InkLines.h"

#include <algorithm>
#include <utility>

namespace {

constexpr double leastStep = 0.05;  // metres between two places of one figure that make a line

// A round dot, which may be larger on the empty ground than on the model.
void Dot(Stencil& stencil, const Exposure& seen, int x, int y, double inside, double outside,
         uint8_t number) {
    const int reach = int(outside);
    for (int dy = -reach; dy <= reach; ++dy) {
        for (int dx = -reach; dx <= reach; ++dx) {
            const double radius = seen.At(x + dx, y + dy).part < 0 ? outside : inside;
            if (dx * dx + dy * dy <= radius * radius) stencil.At(x + dx, y + dy) = number;
        }
    }
}

// How far apart two neighbours lie, in metres, beyond what the slope of the skin explains.
double StepBetween(const Exposure& seen, int x, int y, int dx, int dy) {
    const auto depth = [&](int steps) { return 1 / seen.At(x + steps * dx, y + steps * dy).nearness; };
    const auto filled = [&](int steps) { return seen.At(x + steps * dx, y + steps * dy).part >= 0; };
    const double here = depth(0), there = depth(1);
    double step = std::abs(there - here);
    if (filled(-1)) step = std::min(step, std::abs(there - 2 * here + depth(-1)));
    if (filled(2)) step = std::min(step, std::abs(here - 2 * there + depth(2)));
    return step;
}

}  // namespace

void InkLines::Draw(Stencil& stencil, const Exposure& seen, double metre, uint8_t number) {
    for (int y = 2; y + 2 < seen.height; ++y) {
        for (int x = 2; x + 2 < seen.width; ++x) {
            for (auto [dx, dy] : {std::pair{1, 0}, std::pair{0, 1}}) {
                const int a = seen.At(x, y).part, b = seen.At(x + dx, y + dy).part;
                if (a < 0 && b < 0) continue;
                if (a < 0 || b < 0) {
                    Dot(stencil, seen, x, y, seamWidth * metre, outlineWidth * metre, number);
                    continue;
                }
                const double step = StepBetween(seen, x, y, dx, dy);
                if (step < leastStep && seen.FigureOf(a) == seen.FigureOf(b)) continue;
                const double width = std::clamp(seamWidth + step * 0.04, seamWidth, contourWidth) * metre;
                Dot(stencil, seen, x, y, width, width, number);
            }
        }
    }
}
