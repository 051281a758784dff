// The road as a plan and as a profile, and the garage.
#include <algorithm>

#include "core/Defs.h"
#include "core/Numbers.h"
#include "core/Utils.h"
#include "game/GameVars.h"
#include "level/EdLine.h"
#include "objects/GameObjects.h"
#include "platform/Canvas.h"
#include "road_racing/GameRoad.h"
#include "shell/EngineDebug.h"
#include "shell/KeyReader.h"

namespace {

// For 1000 segments in a box 200 high this gives 5. A height below 1 counts as 1, so nothing is
// divided by zero, and the result is at least 1, or the loop in WalkPlan would never advance.
int GetSegmentsAPixel(const Rectangle& box, int length) {
    return std::max(length / std::max(ToInt(box.height), 1), 1);
}

// From the middle of the box's lower edge, a pixel up at each step and sideways as the road bends.
std::vector<Point> WalkPlan(const Rectangle& box, int length) {
    constexpr double pixelsADegree = 10;
    std::vector<Point> points{{box.x + box.width / 2, box.Bottom()}};
    // With 5 segments a pixel and a length of 1000 this takes 200 steps, which makes 201 points
    // with the first. A length of 0 leaves the starting point alone.
    for (int z = 0; z < length; z += GetSegmentsAPixel(box, length)) {
        const Point last = points.back();
        // The shift builds on the last point, so bends add up along the way. Only the bend at z
        // itself counts, not those of the segments stepped over.
        points.push_back({last.x + GameRoad::road.GetRoadChangeX(z) * pixelsADegree, last.y - 1});
    }
    return points;
}

// Doesn't clear the canvas, so the pieces that UpdateRoadPlan strokes one by one stay and join
// into a line.
void StrokePlan(Canvas& canvas, std::span<const Point> points, uint32_t colour) {
    canvas.SetCap(Canvas::Cap::Round);
    canvas.SetColour(colour);
    canvas.Polyline(points);
    canvas.Stroke(5);
}

// With a red dot at the player's share of the way.
void RenderProfile(const EdLine& line, bool isCurve, double lower, double playerShare) {
    constexpr int pieces = 1000;
    constexpr uint32_t lineColour = 0xFFFFFFFF, dotColour = 0xFFFF0000;
    // Both drawings use the same line; `lower` only moves the result down the screen.
    const auto at = [&](double share) {
        const Point point = line.GetInterpolatedPoint_EqualSpacing(share, false, isCurve);
        return Point{point.x, point.y + lower};
    };
    for (int i = 0; i < pieces; ++i) {
        const Point from = at(double(i) / pieces), to = at(double(i + 1) / pieces);
        Utils::RenderDotLine(from.x, from.y, to.x, to.y, 1, lineColour);
    }
    const Point player = at(playerShare);
    Utils::FillRectangle({player.x, player.y, 1, 1}, dotColour);
}

}  // namespace

// Starts the trace over, so that UpdateRoadPlan begins again at the lower edge. Both need the same
// box and length, or the white trace won't lie on the red plan.
void RoadMaps::DrawRoadPlan(Canvas& canvas, const Rectangle& box, int length) {
    roadPlanCurrentPos = 0;
    StrokePlan(canvas, WalkPlan(box, length), 0xFF0000);
}

void RoadMaps::UpdateRoadPlan(Canvas& canvas, const Rectangle& box, int length) {
    const std::vector<Point> points = WalkPlan(box, length);
    // A piece needs two points, so the trace ends at the last pair.
    if (roadPlanCurrentPos + 1 >= int(points.size())) return;
    StrokePlan(canvas, std::span(points).subspan(size_t(roadPlanCurrentPos), 2), 0xFFFFFF);
    // The pixel is turned back into segments for the comparison. With 5 segments a pixel and a
    // playerFinalZ of 52, position 10 stands for 50 and still moves on; 11 stands for 55 and
    // stays, and its piece is merely drawn again.
    if (roadPlanCurrentPos * GetSegmentsAPixel(box, length) < GameVars::playerFinalZ) ++roadPlanCurrentPos;
}

void RoadMaps::Render_Garage() {
    // The black covers the whole screen, so it has to come before the objects.
    Utils::FillRectangle(Defs::screenRect, 0xFF000000);
    GameObjects::Render();
    EngineDebug::RenderLines();
}

void RoadMaps::RenderRoadHeightSpline() {
    constexpr int closest = 7;
    constexpr double baseLine = 200, curveBelow = 100;
    // Runs from 1 to 7 and then back to 1, as 7 % 7 + 1 is 1. It never reaches 0, by which `end`
    // would be divided below.
    if (KeyReader::Pressed(KeyReader::KEY_S)) renderScaler = renderScaler % closest + 1;
    const std::vector<RoadHeightHelper>& heights = GameRoad::road.absHeightHelpers;
    if (heights.size() < 4 || !GameVars::playerGO) return;

    // The largest z1 is searched for, so the heights need not be in order. The check above ensures
    // that there is one to find.
    const double end = std::ranges::max(heights, {}, &RoadHeightHelper::z1).z1;
    EdLine line;
    line.SetPointArray({{0, baseLine}, {0, baseLine}});
    // Zoom widens both directions. At 2, half of the road already fills the width and the rest
    // runs off to the right, while a height of -50 rises 60 pixels instead of 30.
    for (const RoadHeightHelper& height : heights)
        line.AddPoint(Utils::ScaleTo(0, Defs::displayarea_w, 0, end / renderScaler, height.z1),
                      Utils::ScaleTo(baseLine, baseLine - 30 * renderScaler, 0, -50, height.z1y));
    const double playerShare = Utils::ScaleToPreLimit(0, 1, 0, end, GameVars::playerGO->zpos);
    RenderProfile(line, false, 0, playerShare);
    RenderProfile(line, true, curveBelow, playerShare);
}
