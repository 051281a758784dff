// The editor's side of the hills. The box shows their profile, high ground to the left, and the points that
// shape it. The first and the last point are anchors, which the mouse can't take.
#include <algorithm>
#include <cmath>

#include "EditorPackage/RoadEditor/RoadBlock_SplineHeight.h"
#include "EditorPackage/modes/road/blocks/BlockHooks.h"
#include "EditorPackage/modes/road/blocks/BlockTools.h"
#include "EditorPackage/shell/HeldKeys.h"
#include "EditorPackage/view/EditorDrawing.h"
#include "EditorPackage/widgets/EdConsole.h"
#include "core/Utils.h"
#include "core/Vars.h"
#include "core/rules/DataRules.h"
#include "platform/Desktop.h"
#include "road_racing/GameRoad.h"

namespace {

using Heights = RoadBlock_SplineHeight;
using ControlPoint = Heights::ControlPoint;

// Mouse presses, drags, stretching and randomising all edit block.points, and PointsChanged then
// carries the result into the stored spline data and the live road. A point's x is its share of
// the block, from 0 at the start to 1 at the end, and its y is a height. A press leaves the picked
// point and the kind of drag in the block, where the moves that follow read them. PreDragSpace has
// to run before PostDragSpace, which needs the old end. The profile is drawn from the road itself,
// the markers from the points.
constexpr size_t fewestPoints = 4;
constexpr double defaultSmoothValue = 50, maxSmoothValue = 100;
constexpr double pickRange = 3;  // pixels

// The height at either edge of the box.
double GetScale(const Heights& block) {
    return block.objParameters.GetValueNumber("splineheight_scale");
}

// Height 0 falls on the middle of the box, minus the scale on its left edge and plus the scale on
// its right. With a scale of 100 and a box 80 wide, a height of 50 lies 60 pixels in. Share 0 is
// the bottom edge, because the road runs up the screen.
Point ToScreen(const Heights& block, const Rectangle& box, double share, double height) {
    return {box.x + (height / GetScale(block) + 1) * box.width / 2, box.Bottom() - share * box.height};
}

// Across the box: a height.
double ScreenToWorldX(const Heights& block, double x) {
    const std::optional<Rectangle>& box = block.currentDisplayRectangle;
    // Undoes ToScreen: 60 pixels into a box 80 wide is 1.5 - 1, half the scale.
    return box ? ((x - box->x) * 2 / box->width - 1) * GetScale(block) : x;
}

// Along it: a share of the block.
double ScreenToWorldY(const Heights& block, double y) {
    const std::optional<Rectangle>& box = block.currentDisplayRectangle;
    return box ? (box->Bottom() - y) / box->height : y;
}

void SetPointScreenPos(Heights& block, int index, Point mouse) {
    block.points[size_t(index)].x = ScreenToWorldY(block, mouse.y);
    block.points[size_t(index)].y = ScreenToWorldX(block, mouse.x);
}

// They stay as high as a level file can hold them.
void PointsChanged(Heights& block) {
    // The limits are applied to the points themselves before anything is derived from them, so the
    // markers, the stored data and the road agree.
    for (ControlPoint& point : block.points)
        for (double* number : {&point.x, &point.y, &point.smoothing})
            *number = DataRules::LimitSetting("splineheight_data", *number);
    block.SplineDataFromPoints();
    block.CreateRoadSegment(GameRoad::road);
}

void SortPoints(Heights& block) {
    // Stable, because CutAtEnd can leave several points at the same share, and these must keep
    // their order. Sorting may give a point another index; a drag calls PointsChanged alone, so
    // selectedPointIndex goes on naming the held point.
    std::ranges::stable_sort(block.points, {}, &ControlPoint::x);
    PointsChanged(block);
}

// Turns down -1 as well, which stands for no point.
bool IsInnerPoint(const Heights& block, int index) {
    return index > 0 && index < int(block.points.size()) - 1;
}

int GetPointIndexAtScreenPosition(const Heights& block, Point mouse) {
    if (!block.currentDisplayRectangle || block.points.size() < fewestPoints) return -1;
    for (int i = 1; IsInnerPoint(block, i); ++i) {
        const ControlPoint& point = block.points[size_t(i)];
        const Point at = ToScreen(block, *block.currentDisplayRectangle, point.x, point.y);
        // The reach is a square around the point, less than 3 pixels each way. Where two points
        // overlap, the one nearer the block's start wins.
        if (std::abs(mouse.x - at.x) < pickRange && std::abs(mouse.y - at.y) < pickRange) return i;
    }
    return -1;
}

void AddPointScreenPos(Heights& block, Point mouse) {
    // At the back of the list it would count as the last anchor until SortPoints puts it where its
    // share belongs.
    block.points.push_back(
        {ScreenToWorldY(block, mouse.y), ScreenToWorldX(block, mouse.x), defaultSmoothValue});
    SortPoints(block);
}

void RemovePoint(Heights& block, int index) {
    // A block with four points keeps them all, as with fewer they could be neither picked nor
    // drawn.
    if (!IsInnerPoint(block, index) || block.points.size() <= fewestPoints) return;
    block.points.erase(block.points.begin() + index);
    SortPoints(block);
}

void ScaleSpline(Heights& block, double factor) {
    // The anchors are scaled too, so the whole profile keeps its shape. Up and down do not cancel
    // out exactly: 100 becomes 110 and then 99.
    for (ControlPoint& point : block.points) point.y *= factor;
    PointsChanged(block);
}

void CopyFirstHeights() {
    std::string text;
    for (int z = 0; z < 100; ++z) text += NumberToText(GameRoad::road.GetRoadAbsHeight(z)) + ",";
    Desktop::SetClipboard(text);
}

void OnMouseDown(RoadBlockBase& base, Point mouse) {
    auto& block = static_cast<Heights&>(base);
    block.selectedPointIndex = GetPointIndexAtScreenPosition(block, mouse);
    block.oldx = mouse.x;
    // The keys come before the points: each of these ends the press, so no point is added, removed
    // or given a new drag mode.
    if (KeyReader::Down(KeyReader::KEY_P)) return CopyFirstHeights();
    if (KeyReader::Down(KeyReader::KEY_NUM_MINUS)) return ScaleSpline(block, 0.9);
    if (KeyReader::Down(KeyReader::KEY_NUM_PLUS)) return ScaleSpline(block, 1.1);
    if (KeyReader::Down(KeyReader::KEY_NUM_0)) return;

    if (block.selectedPointIndex < 0) {
        // selectedPointIndex stays -1 after this, so the drag that follows leaves the new point
        // where it was put.
        if (HeldKeys::Control()) AddPointScreenPos(block, mouse);
    } else if (KeyReader::Down(KeyReader::KEY_O)) {
        RemovePoint(block, block.selectedPointIndex);
    } else {
        block.dragMode = HeldKeys::Shift() ? Heights::DragMode::Smoothing : Heights::DragMode::Place;
    }
}

void OnMouseMove(RoadBlockBase& base, Point mouse) {
    auto& block = static_cast<Heights&>(base);
    if (!IsInnerPoint(block, block.selectedPointIndex)) return;
    if (block.dragMode == Heights::DragMode::Place) {
        SetPointScreenPos(block, block.selectedPointIndex, mouse);
    } else {
        ControlPoint& point = block.points[size_t(block.selectedPointIndex)];
        // Each move finds the block as the press left it, so the distance from oldx is the whole
        // drag and is added once: 50 pulled 20 pixels to the right gives 70.
        point.smoothing = std::clamp(point.smoothing + mouse.x - block.oldx, 0.0, maxSmoothValue);
    }
    PointsChanged(block);
}

void PreDragSpace(RoadBlockBase& block) {
    // The shares are relative to the length, so the old end is needed to work out where the hills
    // stood.
    static_cast<Heights&>(block).preDragSpaceZ1 = block.z1;
}

// What lies beyond the block's end stands there, as high as the road then is: it would be a cliff.
void CutAtEnd(std::vector<ControlPoint>& points) {
    const auto beyond = std::ranges::find_if(points, [](const ControlPoint& point) { return point.x > 1; });
    // With no point before the end there is nothing to interpolate from, and with none beyond it
    // nothing to cut.
    if (beyond == points.begin() || beyond == points.end()) return;
    const ControlPoint &last = *(beyond - 1), next = *beyond;
    // The points must be in order here. The last one is then at most at 1 and the next one past
    // it, so the divisor is above 0. Between 10 at 0.8 and 30 at 1.2 the road is 20 high at the
    // end.
    const double height = std::lerp(last.y, next.y, (1 - last.x) / (next.x - last.x));
    for (ControlPoint& point : points)
        if (point.x > 1) point.x = 1, point.y = height;
}

// The hills stay where they are on the road.
void PostDragSpace(RoadBlockBase& base) {
    auto& block = static_cast<Heights&>(base);
    if (block.z1 <= block.z0) return;
    // A block stretched from 100 to 200 segments gets 0.5, so a point at 0.8 moves to 0.4, still
    // segment 80. Shrunk to 50 it gets 2, and the point goes to 1.6, which CutAtEnd brings back to
    // 1.
    const double factor = double(block.preDragSpaceZ1 - block.z0) / (block.z1 - block.z0);
    for (ControlPoint& point : block.points) point.x *= factor;
    CutAtEnd(block.points);
    PointsChanged(block);
}

void SetRandomSettings(RoadBlockBase& base) {
    constexpr int levelPoints = 4;  // around the start
    auto& block = static_cast<Heights&>(base);
    const double steepness = Utils::DegToRad(Vars::GetVarAsNumber("roadgen_test_splineheight_steepness"));
    const int count = ToInt(Vars::GetVarAsNumber("roadgen_test_splineheight_density"));
    const double hilliness = Vars::GetVarAsNumber("roadgen_test_splineheight_hilliness");
    // The climb over the whole road at the given angle, which the points then follow on average.
    const double length = double(GameRoad::road.roadSegs.size()), endHeight = length * std::tan(steepness);
    EdConsole::AddText("splineheight roadlen " + NumberToText(length));
    EdConsole::AddText("splineheight endy " + NumberToText(endHeight));

    block.points.clear();
    for (int i = 0; i < count; ++i) {
        const double jitter = i < levelPoints ? 0 : Utils::RandBetweenFloat(-hilliness, hilliness);
        // Point 10 of 20 stands at 0.5 with half the end height, plus its jitter.
        block.points.push_back({double(i) / count, endHeight * i / count + jitter, 10});
    }
    EdConsole::AddText("added random splineheight");
    SortPoints(block);
}

// The part that is on the screen, with no more corners than it has rows.
void RenderProfile(const Heights& block, const Rectangle& box, const ShownStretch& shown) {
    // The bottom of the screen shows the lowest road position and the top the highest, hence the
    // swapped order of the two ends.
    const int first = std::max(block.z0, shown.ScreenPosToRoadPos(Defs::displayarea_h));
    const int end = std::min(block.z1, shown.ScreenPosToRoadPos(0));
    // Zoomed out, one pixel covers several segments and the rest are skipped. Zoomed in it covers
    // less than one, and a step of 0 would never end the loop.
    const int step = std::max(shown.ScreenDYToRoadDY(-1), 1);
    std::vector<Point> line;
    for (int z = first; z < end; z += step) {
        const Point at = ToScreen(block, box, double(z - block.z0) / (block.z1 - block.z0),
                                  GameRoad::road.roadSegs[size_t(z)].ypos);
        // Heights far outside are held one pixel off the screen. A scale of 0 makes the position
        // infinite or not a number, and such corners are left out.
        if (std::isfinite(at.x)) line.push_back({std::clamp(at.x, -1.0, Defs::editor_total_w + 1.0), at.y});
    }
    if (line.size() < 2) return;
    EditorDrawing::linesScreen.Polyline(line);
    EditorDrawing::linesScreen.SetColour(0xffffff);
    EditorDrawing::linesScreen.Stroke(1);
}

bool IsOnRoad(const Heights& block) {
    // RenderProfile indexes the road's segments by z and divides by the block's length; this check
    // covers both.
    return block.z0 >= 0 && block.z1 > block.z0 && block.z1 <= int(GameRoad::road.roadSegs.size());
}

void RenderHeights(const RoadBlockBase& base, const Rectangle& box, const ShownStretch& shown) {
    const auto& block = static_cast<const Heights&>(base);
    if (IsOnRoad(block)) RenderProfile(block, box, shown);
}

// A point's bar is as many pixels long as it smoothes.
void RenderPoints(const RoadBlockBase& base, const Rectangle& box) {
    const auto& block = static_cast<const Heights&>(base);
    if (!IsOnRoad(block) || block.points.size() < fewestPoints) return;
    for (int i = 0; const ControlPoint& point : block.points) {
        const Point at = ToScreen(block, box, point.x, point.y);
        EditorDrawing::RenderRectangle({at.x - 2, at.y - 2, 5, 5},
                                       i++ == block.selectedPointIndex ? 0x00ffff : 0xff0000);
        EditorDrawing::RenderLine(at.x, at.y, at.x + point.smoothing, at.y, 0xffff00);
    }
}

const BlockHookRows heightHooks{{"splineheight",
                                 {.SetRandomSettings = SetRandomSettings,
                                  .RenderBlockExtra = RenderHeights,
                                  .RenderAboveColumns = RenderPoints,
                                  .OnMouseDown = OnMouseDown,
                                  .OnMouseMove = OnMouseMove,
                                  .PreDragSpace = PreDragSpace,
                                  .PostDragSpace = PostDragSpace}}};

}  // namespace

void HeightTools::MakeRandomRoadFromEditor(Heights& block, double a, double b, Hills hills) {
    SortPoints(block);
    // Backwards, so that erasing doesn't shift the indices still to be visited. The first and the
    // last point stay even if they lie between a and b.
    for (int i = int(block.points.size()) - 2; i > 0; --i)
        if (const double x = block.points[size_t(i)].x; x >= a && x <= b)
            block.points.erase(block.points.begin() + i);

    const double range = std::clamp(hills.heightRange, 0.0, 1.0);
    const double smoothing = 10 + 80 * (1 - std::clamp(hills.smoothness, 0.0, 1.0));
    // From 3 to 70 points, so the division by count - 1 below is never by 0. A frequency of 0.2
    // gives 16.
    const int count = ToInt(3 + 67 * std::clamp(hills.frequency, 0.0, 1.0));
    for (int i = 0; i < count; ++i) {
        const double height = Utils::RandBetweenFloat(-range, range) + i * hills.slope;
        // The first new point lies exactly on a and the last on b. Height and slope are shares of
        // the scale: a range of 0.5 at a scale of 100 strays up to 50 from the slope.
        block.points.push_back({std::lerp(a, b, double(i) / (count - 1)), height * GetScale(block),
                                smoothing + Utils::RandBetweenFloat(-5, 5)});
    }
    SortPoints(block);
}
