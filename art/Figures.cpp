/*
 * Composes simple figures from the common brushes, with coordinates in which y grows downward.
 * Box, Star and Glider only work out corners and leave the painting to Shape. Oval and Beam make
 * their own outline by painting a larger ink figure under the coloured one. Smooth paints nothing
 * but returns a denser list of points, which can go to Beam or any other figure made from points.
 * AboveGround limits whatever its callback draws.
 */
#include "art/Figures.h"

#include <algorithm>
#include <cmath>
#include <numbers>

void Figures::Box(Canvas& canvas, double x, double y, double width, double height, uint32_t fill, double ink,
                  double alpha) {
    Brushes::Shape(canvas, {{x, y}, {x + width, y}, {x + width, y + height}, {x, y + height}}, fill, ink,
                   alpha);
}

void Figures::Oval(Canvas& canvas, Point centre, double width, double height, uint32_t fill, double ink,
                   double alpha) {
    // The circle of radius 1 is stretched to the oval. A stroke would be stretched with it and
    // come out uneven, so the ink is a second, larger oval beneath: 40 by 20 with ink 3 gives half
    // axes of 23 and 13.
    const auto fillOval = [&](double grow, uint32_t colour, double opaque) {
        canvas.Save();
        canvas.Translate(centre.x, centre.y);
        canvas.Scale(width / 2 + grow, height / 2 + grow);
        Brushes::Disc(canvas, 0, 0, 1, colour, 0, opaque);
        canvas.Restore();
    };
    if (ink > 0) fillOval(ink, Palette::ink, 1);
    fillOval(0, fill, alpha);
}

void Figures::Star(Canvas& canvas, Point centre, double radius, uint32_t fill, double ink) {
    Strokes::Points corners;
    for (int i = 0; i < 10; ++i) {
        // Ten corners, 36 degrees apart, begin straight up at -90 degrees. Even ones are the tips,
        // odd ones the notches at 0.42 of the radius.
        const double angle = std::numbers::pi * (i * 0.2 - 0.5), reach = radius * (i % 2 ? 0.42 : 1);
        corners.push_back({centre.x + std::cos(angle) * reach, centre.y + std::sin(angle) * reach});
    }
    Brushes::Shape(canvas, corners, fill, ink);
}

void Figures::Glider(Canvas& canvas, Point at, double span, uint32_t colour) {
    const double w = span / 2;
    // All offsets are shares of half the span. The right wing tip is higher than the left, 0.3
    // against 0.12, so the bird banks.
    Brushes::Shape(canvas,
                   {{at.x - w, at.y - w * 0.12},
                    {at.x - w * 0.5, at.y - w * 0.36},
                    {at.x, at.y - w * 0.08},
                    {at.x + w * 0.5, at.y - w * 0.44},
                    {at.x + w, at.y - w * 0.3},
                    {at.x + w * 0.5, at.y - w * 0.16},
                    {at.x + w * 0.06, at.y + w * 0.2},
                    {at.x - w * 0.5, at.y - w * 0.1}},
                   colour);
}

void Figures::Beam(Canvas& canvas, const Strokes::Points& points, double width, uint32_t colour, double ink) {
    canvas.Save();
    canvas.SetCap(Canvas::Cap::Round);
    canvas.Polyline(points);
    if (ink > 0) {
        canvas.SetColour(Palette::ink);
        canvas.StrokeKeep(width + ink * 2);
    }
    canvas.SetColour(colour);
    canvas.Stroke(width);
    canvas.Restore();
}

// Needs at least one point, since the last is read at the end. Each stretch yields six points, so
// 3 points become 13.
Strokes::Points Figures::Smooth(const Strokes::Points& points) {
    constexpr int steps = 6;
    Strokes::Points smooth;
    const auto at = [&](size_t i) { return points[std::min(i, points.size() - 1)]; };
    for (size_t i = 0; i + 1 < points.size(); ++i) {
        // At the ends the missing neighbour is replaced by the end point itself. The test of i
        // keeps the unsigned index from wrapping below 0.
        const Point before = at(i ? i - 1 : 0), from = at(i), to = at(i + 1), after = at(i + 2);
        for (int step = 0; step < steps; ++step) {
            const double t = double(step) / steps;
            const auto between = [t](double a, double b, double c, double d) {
                // A Catmull-Rom curve: it gives b at t = 0 and would give c at t = 1, so the given
                // points stay on the line.
                return b + t * (c - a + t * (2 * a - 5 * b + 4 * c - d + t * (3 * (b - c) + d - a))) / 2;
            };
            smooth.push_back(
                {between(before.x, from.x, to.x, after.x), between(before.y, from.y, to.y, after.y)});
        }
    }
    // The steps stop short of t = 1, so the very last point has to be added.
    smooth.push_back(points.back());
    return smooth;
}

void Figures::AboveGround(Canvas& canvas, const std::function<void()>& draw) {
    canvas.Save();
    // The clip ends at y = 3, which leaves a strip of 3 units below the origin visible. It also
    // cuts whatever lies more than 1000 to the side or above.
    canvas.Rect(-1000, -1000, 2000, 1003);
    canvas.Clip();
    draw();
    canvas.Restore();
}
