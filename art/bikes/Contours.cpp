/*
 * Trace walks along the edges of the grains, rounds off the steps by averaging and then drops the
 * points that a straight line can replace. RemoveSpecks changes the grid itself, so it must run
 * before Trace to have any effect on the outlines. Both treat grains that touch only at a corner
 * as separate. Trace relies on the empty outermost rows, because it looks at neighbours without
 * testing the range.
 */
#include "art/bikes/Contours.h"

#include <cmath>

namespace {

using Outline = std::vector<Point>;

// Takes the stairs out of an outline.
void Smooth(Outline& outline) {
    const Outline old = outline;
    const size_t count = old.size();
    for (size_t i = 0; i < count; ++i) {
        const Point &before = old[(i + count - 1) % count], &after = old[(i + 1) % count];
        outline[i] = {(before.x + 2 * old[i].x + after.x) / 4, (before.y + 2 * old[i].y + after.y) / 4};
    }
}

// Measures to the endless line through a and b, or to a itself when the two coincide and give no
// direction.
double Distance(Point p, Point a, Point b) {
    const double x = b.x - a.x, y = b.y - a.y, length = std::hypot(x, y);
    if (length < 1e-9) return std::hypot(p.x - a.x, p.y - a.y);
    return std::abs((p.x - a.x) * y - (p.y - a.y) * x) / length;
}

// Keeps only the points that the line from first to last needs.
void Thin(const Outline& points, size_t first, size_t last, Outline& kept) {
    constexpr double tolerance = 0.22;
    size_t farthest = first;
    double most = tolerance;
    for (size_t i = first + 1; i < last; ++i) {
        const double distance = Distance(points[i], points[first], points[last]);
        if (distance > most) most = distance, farthest = i;
    }
    if (farthest != first) {
        Thin(points, first, farthest, kept);
        Thin(points, farthest, last, kept);
    } else {
        // Stores the end but not the start, so that calls following one another along an outline
        // don't repeat the point they share.
        kept.push_back(points[last]);
    }
}

// Walks around an area along the edges between the grains, the area on the right hand, starting upward at the
// left side of a grain. `walked` marks the grains that were passed upward on their left.
template <class Inside>
Outline WalkAround(const Inside& inside, int startX, int startY, int width, std::vector<bool>& walked) {
    Outline outline;
    int x = startX, y = startY + 1, dx = 0, dy = -1;
    while (true) {
        if (dy == -1) {
            const size_t grain = size_t(y - 1) * size_t(width) + size_t(x);
            if (walked[grain]) return outline;
            walked[grain] = true;
        }
        // Takes the middle of each edge, so a lone grain gives a diamond of four points.
        outline.push_back({x + dx * 0.5, y + dy * 0.5});
        x += dx, y += dy;
        const int rightX = -dy, rightY = dx;
        const auto ahead = [&](int side) {  // the grain ahead to the right (1) or left (-1)
            return inside(x + (dx + side * rightX - 1) / 2, y + (dy + side * rightY - 1) / 2);
        };
        // The right is tested first: where only the grain ahead to the left belongs to the area,
        // the walk turns away from it, and areas touching at a corner stay apart.
        if (!ahead(1)) {
            dx = rightX, dy = rightY;
        } else if (ahead(-1)) {
            dx = -rightX, dy = -rightY;
        }
    }
}

}  // namespace

std::vector<std::vector<Point>> Contours::Trace(const Stencil& stencil, uint8_t number) {
    const auto inside = [&](int x, int y) {
        const uint8_t grain = stencil.At(x, y);
        return number ? grain == number : grain != 0;
    };
    std::vector<bool> walked(stencil.grains.size());
    std::vector<Outline> outlines;
    for (int y = 1; y < stencil.height; ++y) {
        for (int x = 1; x < stencil.width; ++x) {
            // Looks for a left side not walked yet. The grains to the right of a hole have one
            // too, so this scan also finds the holes.
            if (!inside(x, y) || inside(x - 1, y) || walked[size_t(y) * size_t(stencil.width) + size_t(x)])
                continue;
            Outline outline = WalkAround(inside, x, y, stencil.width, walked);
            Smooth(outline);
            Smooth(outline);
            Outline kept;
            // The ends of a closed outline are neighbours and make a poor base line, so each half
            // is thinned by itself.
            Thin(outline, 0, outline.size() / 2, kept);
            Thin(outline, outline.size() / 2, outline.size() - 1, kept);
            if (kept.size() > 2) outlines.push_back(std::move(kept));
        }
    }
    return outlines;
}

void Contours::RemoveSpecks(Stencil& stencil, int least) {
    std::vector<bool> seen(stencil.grains.size());
    std::vector<size_t> area;
    const size_t width = size_t(stencil.width);
    for (size_t start = width; start + width < stencil.grains.size(); ++start) {
        if (seen[start]) continue;
        const uint8_t number = stencil.grains[start];
        area.assign(1, start);
        seen[start] = true;
        for (size_t i = 0; i < area.size(); ++i) {
            // Above the top row the subtraction wraps around to a huge index, which the size test
            // drops.
            for (size_t next : {area[i] - 1, area[i] + 1, area[i] - width, area[i] + width}) {
                if (next >= seen.size() || seen[next] || stencil.grains[next] != number) continue;
                seen[next] = true;
                area.push_back(next);
            }
        }
        // Inside the border, `start` is the area's first grain in reading order, so the grain
        // before it belongs to a neighbour that is already settled. Small empty holes are filled
        // in the same way.
        if (int(area.size()) < least)
            for (size_t grain : area) stencil.grains[grain] = stencil.grains[start - 1];
    }
}
