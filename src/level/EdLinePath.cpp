// A line as a way to travel along: its length, and the points on it, straight or smooth.
#include <algorithm>

#include "level/EdLine.h"
#include "level/Polyline.h"

Point EdLine::GetPointOnCatmullRom(double t, bool closed) const {
    if (points.size() < Polyline::fewestCurvePoints) return Polyline::GetPointByEdge(points, t, closed);
    return Polyline::GetPointOnCurve(points, t, closed);
}

Point EdLine::GetPointOnCatmullRom_Points(const Points& list, double t, bool closed) {
    return Polyline::GetPointOnCurve(list, t, closed);
}

EdLine::Points EdLine::GetCatmullRomPointsList(const Points& list) {
    if (list.size() < Polyline::fewestCurvePoints) return {};
    // Each point gets samplesPerPoint steps, so five points make a step of 1/20.
    const double step = 1.0 / double(list.size() * samplesPerPoint);
    Points samples;
    for (double t = 0; t < 1; t += step) samples.push_back(Polyline::GetPointOnCurve(list, t, true));
    return samples;
}

EdLine::Points EdLine::GetCurve(bool closed) const {
    // A curve would make a loop at a corner that is there twice.
    const Points corners = closed && !IsPath() ? Polyline::WithoutRepeats(points) : points;
    if (!IsSpline() || corners.size() < Polyline::fewestCurvePoints) return corners;
    // An open line has one segment fewer than corners, but t is still divided by the number of
    // corners. Five corners give 16 samples when open, with t from 0 to 15/20, and 20 when closed,
    // up to 19/20.
    const size_t segments = closed ? corners.size() : corners.size() - 1;
    Points samples;
    for (size_t i = 0; i < segments * samplesPerPoint; ++i)
        samples.push_back(
            Polyline::GetPointOnCurve(corners, double(i) / double(corners.size() * samplesPerPoint), closed));
    // The samples of an open line stop short of its end, so the last corner is added as it stands.
    if (!closed) samples.push_back(corners.back());
    return samples;
}

double EdLine::CalculateLength(bool closed) {
    const Polyline::Lengths lengths = Polyline::Measure(points, closed);
    segmentLengths = lengths.segments;
    segmentRatios = lengths.ratios;
    return lengths.total;
}

Point EdLine::GetInterpolatedPoint_SegmentRatio(double t, bool closed, bool spline) {
    if (spline) return GetPointOnCatmullRom(t, closed);
    // Measured anew on every call, because the ratios depend on the points and on whether the line
    // is closed. This overwrites segmentLengths and segmentRatios, so the method can't be const; a
    // spline returns before it and leaves them alone.
    CalculateLength(closed);
    return Polyline::GetPointByLength(points, segmentRatios, t);
}

Point EdLine::GetInterpolatedPoint_EqualSpacing(double t, bool closed, bool spline) const {
    return spline ? GetPointOnCatmullRom(t, closed) : Polyline::GetPointByEdge(points, t, closed);
}
