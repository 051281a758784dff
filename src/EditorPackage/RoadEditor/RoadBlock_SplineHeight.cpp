/*
 * Steers the height of the road through a list of control points. The points are kept twice, as
 * text in splineheight_data and as numbers in a vector: loading and resetting rebuild the numbers
 * from the text, and after a change to the numbers SplineDataFromPoints has to write the text.
 * CreateRoadSegment checks that the points can be used, and MakeSlope then walks from segment to
 * segment with a running height and angle.
 */
#include "EditorPackage/RoadEditor/RoadBlock_SplineHeight.h"

#include <algorithm>
#include <cmath>

#include "EditorPackage/RoadEditor/Road.h"
#include "core/Numbers.h"
#include "core/Utils.h"

namespace {

// On a steeper climb the camera would look over the top of the sky, and a crest throw the bike far.
const double steepest = Utils::DegToRad(78);
// Four points at 0, 0.5, 0.7 and 1, all at height 0 with smoothing 10. Four is also the fewest
// that CreateRoadSegment accepts.
constexpr const char* levelRoad = "0+0+10+0.5+0+10+0.7+0+10+1+0+10";

// How far the slope may turn from one segment to the next, in radians: 0.4 degrees without smoothing, 40 with
// all of it.
double GetTurnRate(double smoothing) {
    // The divisor falls evenly, not the rate, so most of the effect comes near full smoothing: 10
    // gives 40 / 90.1, about 0.44 degrees, and 50 still only 40 / 50.5, about 0.79.
    constexpr double changeA = 40, minChange = 100, maxChange = 1, maxSmoothValue = 100;
    const double share = std::clamp(smoothing, 0.0, maxSmoothValue) / maxSmoothValue;
    return Utils::DegToRad(changeA / (minChange + (maxChange - minChange) * share));
}

// A road that has arrived at its point is level. Left to a rounding error, it would turn up or down there.
double GetClimb(double from, double to) {
    constexpr double arrived = 1e-6;
    return std::abs(to - from) < arrived ? 0 : to - from;
}

}  // namespace

RoadBlock_SplineHeight::RoadBlock_SplineHeight() : RoadBlockBase("splineheight") {
    objParameters.Add("splineheight_type");
    objParameters.Add("splineheight_scale");
    objParameters.Add("splineheight_data", levelRoad);
    PointsFromSplineData();
}

void RoadBlock_SplineHeight::CopyFrom(const RoadBlockBase& other) {
    RoadBlockBase::CopyFrom(other);
    // The base has already rebuilt the points from the copied text. Taking them over directly also
    // keeps changes that the other block hasn't written to its text yet.
    if (const auto* hills = dynamic_cast<const RoadBlock_SplineHeight*>(&other)) points = hills->points;
}

void RoadBlock_SplineHeight::Reset() {
    RoadBlockBase::Reset();
    // Set after the defaults, which would otherwise leave this text without any points.
    objParameters.SetParam("splineheight_data", levelRoad);
    PointsFromSplineData();
}

void RoadBlock_SplineHeight::PointsFromSplineData() {
    points.clear();
    const std::vector<std::string> numbers =
        Utils::Split(objParameters.GetValueString("splineheight_data"), '+');
    // An incomplete group of numbers at the end is ignored.
    for (size_t i = 0; i + 2 < numbers.size(); i += 3)
        points.push_back(
            {TextToNumber(numbers[i]), TextToNumber(numbers[i + 1]), TextToNumber(numbers[i + 2])});
}

void RoadBlock_SplineHeight::SplineDataFromPoints() {
    std::string text;
    for (const ControlPoint& point : points)
        for (double number : {point.x, point.y, point.smoothing})
            text += (text.empty() ? "" : "+") + NumberToText(number);
    objParameters.SetParam("splineheight_data", text);
}

void RoadBlock_SplineHeight::CreateRoadSegment(Road& road) {
    const bool readable = std::ranges::all_of(points, [](const ControlPoint& point) {
        return std::isfinite(point.x) && std::isfinite(point.y) && std::isfinite(point.smoothing);
    });
    // The walk begins at z0 even if that lies before the road, so the bound on z0 limits how many
    // steps it can take.
    if (points.size() >= 4 && readable && z0 >= -Road::longestLap) MakeSlope(road);
}

void RoadBlock_SplineHeight::MakeSlope(Road& road) const {
    // With z0 = 0 and z1 = 1000, a point at x = 0.5 lies at segment 500.
    const auto place = [this](const ControlPoint& point) { return ToInt(z0 + (z1 - z0) * point.x); };
    double height = 0, angle = 0;
    size_t from = 0, to = 1;
    for (int z = z0; z < int(road.roadSegs.size());) {
        // Segments before the road aren't stored, but height and angle still run through them, so
        // that segment 0 gets the values it has in mid-course.
        if (z >= 0) {
            road.roadSegs[size_t(z)].absAngDegrees = Utils::RadToDeg(angle);
            road.roadSegs[size_t(z)].ypos = height;
        }
        ++z;
        height += std::tan(angle);
        // The aim is the straight line to the next point, taken afresh at every segment: 20 up
        // over 100 segments is about 11.3 degrees. The angle nears it only by the turn rate of the
        // point last passed, which rounds the crests and dips.
        const double target = std::atan2(GetClimb(height, points[to].y), double(place(points[to])) - z);
        angle = Utils::MoveNumberAtoB(angle, std::clamp(target, -steepest, steepest),
                                      GetTurnRate(points[from].smoothing));
        // At most one point is passed in a segment. Both indices stop at the last point, so they
        // stay valid up to the end of the road.
        if (z >= place(points[to])) {
            to = std::min(to + 1, points.size() - 1);
            from = std::min(from + 1, points.size() - 1);
        }
    }
}
