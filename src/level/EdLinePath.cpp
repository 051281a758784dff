// A line as a way to travel along: its length, and the points on it, straight or smooth.
#include <algorithm>
#include <cmath>

#include "core/CatmullRom.h"
#include "core/Utils.h"
#include "level/EdLine.h"

namespace {

constexpr int fewestSplinePoints = 4;
constexpr double rounding = 1e-9;  // by which the shares of the segments may fall short of 1

}  // namespace

Point EdLine::GetPointOnCatmullRom(double t, bool closed) const {
    if (GetNumPoints() < fewestSplinePoints) return GetInterpolatedPoint_EqualSpacing(t, closed);
    return GetPointOnCatmullRom_Points(points, t, closed);
}

Point EdLine::GetPointOnCatmullRom_Points(const Points& list, double t, bool closed) {
    const int count = int(list.size());
    if (count < fewestSplinePoints) return {};
    const int segment = std::clamp(ToInt(count * t), 0, count - 1);
    const auto at = [&](int offset) {
        return list[size_t(closed ? Utils::AddIntAndLoop(0, count - 1, segment, offset)
                                  : std::clamp(segment + offset, 0, count - 1))];
    };
    return CatmullRom::PointOnCurve(count * t - segment, at(-1), at(0), at(1), at(2));
}

EdLine::Points EdLine::GetCatmullRomPointsList(const Points& list) {
    if (int(list.size()) < fewestSplinePoints) return {};
    const double step = 1.0 / double(list.size() * samplesPerPoint);
    Points samples;
    for (double t = 0; t < 1; t += step) samples.push_back(GetPointOnCatmullRom_Points(list, t, true));
    return samples;
}

EdLine::Points EdLine::GetCurve(bool closed) const {
    if (!IsSpline() || GetNumPoints() < fewestSplinePoints) return points;
    const size_t segments = closed ? points.size() : points.size() - 1;
    Points samples;
    for (size_t i = 0; i < segments * samplesPerPoint; ++i)
        samples.push_back(GetPointOnCatmullRom(double(i) / double(points.size() * samplesPerPoint), closed));
    if (!closed) samples.push_back(points.back());
    return samples;
}

EdLine::Points EdLine::GetGround() const {
    Points ground = GetCurve(false);
    for (size_t i = 1; i < ground.size(); ++i) ground[i].x = std::max(ground[i].x, ground[i - 1].x);
    return ground;
}

double EdLine::CalculateLength(bool closed) {
    segmentLengths.clear();
    segmentRatios.clear();
    const int count = GetNumPoints();
    if (count < 2) return 0;

    double total = 0;
    for (int i = 0; i < (closed ? count : count - 1); ++i)
        total += segmentLengths.emplace_back(DistBetweenPoints(i, (i + 1) % count));
    for (double length : segmentLengths) segmentRatios.push_back(total > 0 ? 1 / total * length : 0);
    return total;
}

Point EdLine::GetInterpolatedPoint_SegmentRatio(double t, bool closed, bool spline) {
    if (spline) return GetPointOnCatmullRom(t, closed);
    CalculateLength(closed);
    if (points.size() < 2 || !(t >= 0 && t <= 1 + rounding)) return {};

    double start = 0;
    for (size_t i = 0; i < segmentRatios.size(); ++i) {
        const double end = start + segmentRatios[i];
        if (t <= end && end > start)
            return PointBetween(points[i], points[(i + 1) % points.size()], (t - start) / (end - start));
        start = end;
    }
    return closed ? points.front() : points.back();
}

Point EdLine::GetInterpolatedPoint_EqualSpacing(double t, bool closed, bool spline) const {
    if (spline) return GetPointOnCatmullRom(t, closed);
    const int count = GetNumPoints();
    if (count == 0) return {};
    const double along = t * (closed ? count : count - 1);
    const int segment = std::clamp(ToInt(along), 0, count - 1);
    return PointBetween(GetPoint(segment), GetPoint((segment + 1) % count), along - segment);
}
