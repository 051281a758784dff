/*
 * Draws one lap of the road from above as dots. A pen walks the lap and notes a point for each
 * segment; the dots are then set twice, first flat and then lifted by the road's height, so the
 * distance between the two courses shows how high it runs. The chosen block's dots get a colour of
 * their own, and a small cross marks the camera.
 */
#include "EditorPackage/modes/road/RoadMiniMap.h"

#include <cmath>

#include "EditorPackage/RoadEditor/Road.h"
#include "EditorPackage/RoadEditor/RoadBlockBase.h"
#include "EditorPackage/RoadEditor/RoadData.h"
#include "EditorPackage/view/EditorDrawing.h"
#include "core/Utils.h"
#include "road_racing/maps/MapPen.h"

namespace {

constexpr Point start{320, 240};
constexpr int dotSpacing = 30;  // segments

std::vector<Point> WalkLap(Road& road) {
    std::vector<Point> course;
    MapPen pen{road, start};
    // The point is noted before the step, so the one at index z is where segment z begins.
    for (int z = 0; z < road.GetLapLength(); pen.Step(z++)) course.push_back(pen.at);
    return course;
}

void SetPixel(double x, double y, uint32_t colour) {
    if (Defs::editorScreenRect.Contains({x, y}))
        EditorDrawing::FillView(colour, {std::trunc(x), std::trunc(y), 1, 1});
}

}  // namespace

void RoadMiniMap::RenderIsoDownMiniMap(Road& road, double cameraZ, const RoadBlockBase* chosen) {
    const std::vector<Point> course = WalkLap(road);
    const int length = int(course.size());
    const auto isChosen = [chosen](int z) { return chosen && z >= chosen->z0 && z <= chosen->z1; };

    int z = 0;
    for (; z < length; z += dotSpacing)
        SetPixel(course[size_t(z)].x, course[size_t(z)].y, isChosen(z) ? 0xff0000 : 0x000000);

    // Goes on from the overshoot: with 100 segments the first pass ends at 120, so this one sets
    // 20, 50 and 80. The start is from 0 to 29, and an empty course draws nothing.
    for (z -= length; z < length; z += dotSpacing) {
        const double lift = Utils::LimitNumber(RoadData::editor_minAbsHeight, RoadData::editor_maxAbsHeight,
                                               -road.GetRoadAbsHeight(z));
        const double x = course[size_t(z)].x, y = course[size_t(z)].y - lift;
        SetPixel(x, y, isChosen(z) ? 0xff4040 : 0x4080c0);
        if (cameraZ < z || cameraZ > z + dotSpacing) continue;
        for (Point arm : {Point{0, 0}, Point{-1, 0}, Point{1, 0}, Point{0, -1}, Point{0, 1}})
            SetPixel(x + arm.x, y + arm.y, 0xffffff);
    }
}
