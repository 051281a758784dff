/*
 * Collects samples of a car's ride in carLogData and draws them as up to four curves above a grid.
 * InitForLevel empties the log, LogCarData appends to it, and DrawCarLogClip reads it without
 * changing it. In the drawing y grows downwards, so speed, turbo and lateral values are subtracted
 * from a base line to make larger ones stand higher.
 */
#include "PlayerRecordPackage/CarLog.h"

#include <algorithm>
#include <functional>

#include "core/Numbers.h"
#include "game/Game_Tollander.h"
#include "platform/display/DisplayClip.h"

namespace {

constexpr uint32_t white = 0xffffff, positionColour = 0x65ffff, turboColour = 0xff0000,
                   lateralColour = 0x339966;

// The log mustn't be empty: the upper bound would be -1, and std::clamp needs it to be no less
// than the lower. DrawCarLogClip returns early in that case.
int LimitToLog(double index) {
    return std::clamp(ToInt(index), 0, int(CarLog::carLogData.size()) - 1);
}

void DrawGrid(Canvas& canvas, const CarLogGraph& graph) {
    constexpr double hairline = 1;
    // A height of 180 gives a pitch of 36, with lines at 5, 41, 77, 113 and 149. The minimum of 1
    // keeps the loop moving when the height is below 5.
    const int pitch = std::max(ToInt(graph.height / 5), 1);
    for (int y = 5; y < graph.height; y += pitch) {
        canvas.MoveTo(0, y);
        canvas.LineTo(graph.width, y);
    }
    canvas.SetColour(white, 0.3);
    canvas.Stroke(hairline);
}

void DrawCurve(Canvas& canvas, const CarLogGraph& graph, uint32_t colour,
               const std::function<double(const CarLogData&)>& getY) {
    const int first = LimitToLog(graph.firstSample), end = LimitToLog(first + graph.width);
    std::vector<Point> points;
    // One point for each pixel. An index behind the last sample repeats that sample: with 100
    // samples, an xStep of 2 and a start at 0, the curve is level from pixel 50 on.
    for (int i = first; i < end; ++i)
        points.push_back({double(i - first), getY(CarLog::carLogData[size_t(LimitToLog(i * graph.xStep))])});
    if (points.empty()) return;
    canvas.Polyline(points);
    canvas.SetColour(colour);
    canvas.Stroke(graph.lineWidth);
}

}  // namespace

void CarLog::InitForLevel() {
    carLogData.clear();
    logSkipCount = 0;
}

void CarLog::LogCarData(double speed, double turboSpeed, double lateralG, int position) {
    // After a sample the count is 3, so the next two calls bring it to 2 and 1 and return, and the
    // third reaches 0 and is kept. Starting from 0, the first call of a level is kept.
    if (--logSkipCount > 0) return;
    logSkipCount = 3;
    carLogData.push_back({speed, turboSpeed, lateralG, position});
}

void CarLog::DrawCarLogClip(DisplayClip& clip, const CarLogGraph& graph) {
    constexpr size_t fewestSamples = 5;
    Canvas& canvas = clip.graphics;
    canvas.Clear();
    if (carLogData.size() < fewestSamples) return;
    DrawGrid(canvas, graph);

    // Leaves a margin of 10 above and below: at a height of 180, bottom is 170 and room 160, so a
    // total speed of 5 is drawn at 90 and one of 10 at 10.
    const double h = graph.height, bottom = h - 10, room = h - 20;
    // Curves drawn later cover earlier ones. Here a better place stands higher: with 7 rivals and
    // a height of 180, place 8 lies at 8 * 180 / 10 = 144, still clear of the lower edge.
    if (graph.position)
        DrawCurve(canvas, graph, positionColour,
                  [=](const CarLogData& at) { return at.position * h / (Game_Tollander::numAIRacers + 3); });
    if (graph.speed)
        DrawCurve(canvas, graph, white,
                  [=](const CarLogData& at) { return bottom - (at.speed + at.turboSpeed) * room / 10; });
    if (graph.turbo)
        DrawCurve(canvas, graph, turboColour,
                  [=](const CarLogData& at) { return bottom - at.turboSpeed * room * 0.3; });
    // Zero lies at half the height, so the two directions swing to opposite sides: at a height of
    // 180, a value of 100 is drawn at 90 - 63 = 27 and -100 at 153.
    if (graph.lateralG)
        DrawCurve(canvas, graph, lateralColour,
                  [=](const CarLogData& at) { return h / 2 - at.lateralG * h / 2 * 0.007; });
}
