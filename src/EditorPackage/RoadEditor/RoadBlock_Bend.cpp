/*
 * Spreads a bend evenly over the block's segments as a change of direction for each, then has the
 * road laid out once.
 */
#include "EditorPackage/RoadEditor/RoadBlock_Bend.h"

#include <cmath>

#include "EditorPackage/RoadEditor/Road.h"

RoadBlock_Bend::RoadBlock_Bend() : RoadBlockBase("bend") {
    objParameters.Add("bend_curve");
}

// 90 degrees over 300 segments make 0.3 each. A block without length divides by zero, and
// CreateRoadSegment drops the result because it isn't finite.
double RoadBlock_Bend::GetBlockChangeX() const {
    return objParameters.GetValueNumber("bend_curve") / (z1 - z0);
}

void RoadBlock_Bend::CreateRoadSegment(Road& road) {
    const double change = GetBlockChangeX();
    if (!std::isfinite(change)) return;
    const auto [first, end] = GetRange(road);
    for (int z = first; z < end; ++z) road.roadSegs[size_t(z)].changeX = change;
}

void RoadBlock_Bend::FullColumnPostCreate(Road& road) {
    if (donePostCreate) return;
    donePostCreate = true;
    road.LayOut();
}
