// An open line as earth: ground lies below its line, and a ceiling above.
#include <algorithm>
#include <cmath>

#include "level/EdLine.h"
#include "level/PolyMaterials.h"

namespace {

// How far down the earth reaches; up if it is less than 0. A polygon has none: it is solid all through.
double GetDepth(const EdLine& line) {
    constexpr double thickness = 20;
    const PolyMaterial* material = line.GetCurrentPolyMaterial();
    if (material && material->initType == "surface") return thickness;
    if (material && material->initType == "ceiling") return -thickness;
    return 0;
}

}  // namespace

EdLine::Points EdLine::GetGround() const {
    Points ground = GetCurve(false);
    for (size_t i = 1; i < ground.size(); ++i) ground[i].x = std::max(ground[i].x, ground[i - 1].x);
    return ground;
}

// What is as good as upright has no width of its own, so the earth reaches all along a cliff to behind its
// foot.
EdLine::Points EdLine::GetFarSide() const {
    constexpr double steepest = 300;
    const Points ground = GetGround();
    const double depth = GetDepth(*this);
    Points farSide = ground;
    for (Point& point : farSide) point.y += depth;
    const auto share = [&](size_t i, size_t j) {
        if (std::abs(ground[i].y - ground[j].y) < steepest * std::abs(ground[i].x - ground[j].x)) return;
        farSide[i].y = farSide[j].y =
            depth > 0 ? std::max(farSide[i].y, farSide[j].y) : std::min(farSide[i].y, farSide[j].y);
    };
    for (size_t i = 1; i < ground.size(); ++i) share(i - 1, i);
    for (size_t i = ground.size(); i > 1; --i) share(i - 2, i - 1);
    return farSide;
}

EdLine::Points EdLine::GetEarth() const {
    if (GetDepth(*this) == 0) return GetOutline();
    Points earth = GetGround();
    const Points farSide = GetFarSide();
    earth.insert(earth.end(), farSide.rbegin(), farSide.rend());
    return earth;
}
