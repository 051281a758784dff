/*
 * Paints one rock from a list of heights with a left and a right edge at each. DrawRock turns the
 * list into a closed outline, runs a broken line up its middle and shades what lies right of it,
 * then adds layers, clefts and sunlit tops, later ones over earlier. At finds the rock's two sides
 * at a chosen height, and edgeAt the broken line there. Heights count upward from the foot and so
 * turn negative as y. The steps must not be empty, and their top must lie above zero because
 * edgeAt divides by it.
 */
#include "art/places/CanyonRock.h"

#include <algorithm>
#include <vector>

#include "art/Dice.h"
#include "art/Strokes.h"

namespace {

// Where the outline stands at a height, between the steps below and above it.
RockStep At(std::span<const RockStep> steps, double high) {
    for (size_t i = 1; i < steps.size(); ++i) {
        const RockStep &a = steps[i - 1], &b = steps[i];
        // A ledge has no height to divide by, so it is passed over. At a ledge's own height the
        // slope beneath answers: with steps at 0, 100, 100 and 200, asking for 100 gives the
        // second step, not the third.
        if (high > b.high || b.high <= a.high) continue;
        const double t = std::clamp((high - a.high) / (b.high - a.high), 0.0, 1.0);
        return {high, a.left + (b.left - a.left) * t, a.right + (b.right - a.right) * t};
    }
    return steps.back();
}

}  // namespace

void DrawRock(Canvas& canvas, double x, std::span<const RockStep> steps, const RockTones& tones, double ink,
              int seed) {
    Dice dice(seed);
    const double top = steps.back().high;
    std::vector<Point> outline, edge;  // edge: the broken line between light and shade
    for (const RockStep& step : steps) outline.push_back({x + step.left, -step.high});
    for (size_t i = steps.size(); i--;) outline.push_back({x + steps[i].right, -steps[i].high});

    constexpr int breaks = 7;
    for (int i = 0; i <= breaks; ++i) {
        const RockStep at = At(steps, top * i / breaks);
        // Even breaks sit near 0.51 of the width and odd ones near 0.62, so the line zigzags
        // whatever chance adds.
        const double share = 0.56 + (i % 2 ? 0.06 : -0.05) + dice.Between(-0.03, 0.03);
        edge.push_back({x + at.left + (at.right - at.left) * share, -at.high});
    }
    const auto edgeAt = [&](double high) {
        // Stopping at 0.999 keeps t below 7, so the second index is at most 7, the last point of
        // the edge.
        const double t = std::clamp(high / top, 0.0, 0.999) * breaks;
        const Point &a = edge[size_t(t)], &b = edge[size_t(t) + 1];
        return a.x + (b.x - a.x) * (t - int(t));
    };
    std::vector<Point> shade = edge;
    shade.push_back({x + 2000, -top - 10});
    shade.push_back({x + 2000, 10});

    Brushes::Shape(canvas, outline, tones.lit, ink);
    Strokes::Inside(canvas, outline, [&] {
        Brushes::Shape(canvas, shade, tones.shade);
        // Pale layers run level through the whole rock, broken here and there.
        for (double high = top * 0.16; high < top * 0.93; high += top * dice.Between(0.13, 0.22)) {
            const RockStep at = At(steps, high);
            const double thick = top * dice.Between(0.018, 0.036), end = edgeAt(high);
            const double start = at.left + x - 5 + (end - at.left - x) * dice.Between(0, 0.35);
            Brushes::Shape(canvas,
                           {{start, -high - thick},
                            {end, -high - thick * 0.8},
                            {end - thick, -high},
                            {start + thick, -high + thick * 0.2}},
                           tones.cap, 0, 0.75);
            Brushes::Shape(canvas,
                           {{end + (at.right + x - end) * dice.Between(0.1, 0.4), -high - thick * 0.7},
                            {x + at.right + 9, -high - thick},
                            {x + at.right + 9, -high}},
                           tones.deep);
        }
        // Clefts hang from the top and from every ledge.
        for (int i = 0; i < 5; ++i) {
            // A cleft starts in the upper half and falls by at most 0.34 of the height, so its tip
            // stays 0.16 or more above the foot.
            const double from = top * dice.Between(0.5, 1), down = top * dice.Between(0.16, 0.34);
            const RockStep at = At(steps, from);
            const double wide = std::min((at.right - at.left) * 0.06, top * 0.05) * dice.Between(0.5, 1);
            const double cleft = x + at.left + (at.right - at.left) * (0.12 + 0.19 * i);
            Brushes::Shape(canvas,
                           {{cleft - wide, -from}, {cleft + wide, -from}, {cleft + wide * 0.4, -from + down}},
                           cleft < edgeAt(from) ? tones.shade : tones.deep);
        }
        // The sun lies on the top and on the ledges.
        for (size_t i = 0; i < steps.size(); ++i) {
            const bool last = i + 1 == steps.size();
            // A step with a higher one after it is part of a slope and gets no sun. With heights
            // 0, 100, 100 and 200 the second and fourth steps are capped.
            if (!last && steps[i + 1].high > steps[i].high) continue;
            const double thick = top * (last ? 0.045 : 0.03), end = edgeAt(steps[i].high);
            Brushes::Shape(canvas,
                           {{x + steps[i].left - 9, -steps[i].high},
                            {end, -steps[i].high},
                            {end - thick * 0.5, -steps[i].high + thick},
                            {x + steps[i].left - 9, -steps[i].high + thick}},
                           tones.cap);
        }
    });
}
