#include "physics/terrain/PolygonStrip.h"

#include <algorithm>
#include <cmath>
#include <numeric>

namespace {

using Points = std::vector<Point>;

// An edge that isn't upright.
struct Slope {
    Point left, right;
    bool runsRight;

    double GetY(double x) const { return std::lerp(left.y, right.y, (x - left.x) / (right.x - left.x)); }
};

std::vector<Slope> GetSlopes(const Points& outline) {
    std::vector<Slope> slopes;
    for (size_t i = 0; i < outline.size(); ++i) {
        const Point from = outline[i], to = outline[(i + 1) % outline.size()];
        if (from.x < to.x) slopes.push_back({from, to, true});
        if (from.x > to.x) slopes.push_back({to, from, false});
    }
    return slopes;
}

// The places along the ground between which the strip is cut off by one edge, or by none.
std::vector<double> GetBreaks(const Slope& ground, const std::vector<Slope>& slopes, double depth) {
    std::vector<double> breaks{ground.left.x, ground.right.x};
    for (const Slope& slope : slopes) {
        const double left = std::max(ground.left.x, slope.left.x);
        const double right = std::min(ground.right.x, slope.right.x);
        if (left >= right) continue;
        const double roomLeft = slope.GetY(left) - ground.GetY(left) - depth;
        const double roomRight = slope.GetY(right) - ground.GetY(right) - depth;
        if (roomLeft >= 0 && roomRight >= 0) continue;
        breaks.insert(breaks.end(), {left, right});
        if (roomLeft * roomRight < 0)
            breaks.push_back(std::lerp(left, right, roomLeft / (roomLeft - roomRight)));
    }
    std::ranges::sort(breaks);
    return breaks;
}

// The edge that cuts the strip off at a place on the ground.
const Slope* FindUnderside(const Slope& ground, const std::vector<Slope>& slopes, double depth, double x) {
    const Slope* underside = nullptr;
    double nearest = depth;
    for (const Slope& slope : slopes) {
        if (slope.left.x >= x || slope.right.x <= x) continue;
        const double room = slope.GetY(x) - ground.GetY(x);
        if (room <= 0 || room >= nearest) continue;
        nearest = room;
        underside = &slope;
    }
    return underside;
}

}  // namespace

PolygonStrip::PolygonStrip(const Points& outline, double above, double below) {
    const std::vector<Slope> slopes = GetSlopes(outline);
    for (const Slope& ground : slopes) {
        if (!ground.runsRight) continue;
        const std::vector<double> breaks = GetBreaks(ground, slopes, below);
        for (size_t i = 0; i + 1 < breaks.size(); ++i) {
            if (breaks[i] == breaks[i + 1]) continue;
            const double middle = std::midpoint(breaks[i], breaks[i + 1]);
            const Slope* underside = FindUnderside(ground, slopes, below, middle);
            for (double x : {breaks[i], breaks[i + 1]}) {
                const double y = ground.GetY(x), room = underside ? underside->GetY(x) - y : below;
                upper.push_back({x, y - above});
                lower.push_back({x, y + std::clamp(room, 0.0, below)});
            }
        }
    }
}
