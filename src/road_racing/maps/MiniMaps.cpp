// The small maps that lie over a race.
#include <algorithm>

#include "core/Numbers.h"
#include "core/Utils.h"
#include "game/GameVars.h"
#include "game/Game_Tollander.h"
#include "objects/GameObj.h"
#include "platform/Canvas.h"
#include "render/CanvasPicture.h"
#include "road_racing/GameRoad.h"
#include "road_racing/maps/MapPen.h"
#include "shell/Game.h"

namespace {

constexpr uint32_t white = 0xFFFFFF, black = 0, red = 0xFF0000, magenta = 0xFF00FF;
constexpr double opacity = 0.5;

// Prepares the shared Game::fillScreenClip for a map, so whatever it held before is gone.
// StrokeKeep leaves the path in place, and the white line then runs along the same outline: 15
// pixels of black under 10 of white leave a rim of 2.5 on each side. The callers add their dots to
// the returned canvas before they render it.
Canvas& BeginMap(const std::vector<Point>& outline) {
    Canvas& canvas = Game::fillScreenClip;
    canvas.Clear();
    canvas.SetCap(Canvas::Cap::Round);
    canvas.Polyline(outline);
    canvas.SetColour(black);
    canvas.StrokeKeep(15);  // a rim, or it would be lost against a bright sky
    canvas.SetColour(white);
    canvas.Stroke(10);
    return canvas;
}

void DrawDot(Canvas& canvas, Point at, bool isPlayer) {
    canvas.Circle(at.x, at.y, isPlayer ? 3 : 2);
    canvas.SetColour(isPlayer ? red : magenta);
    canvas.FillKeep();
    canvas.SetColour(black);
    canvas.Stroke(isPlayer ? 1 : 0.5);
}

// SetLapZpos comes first because the place on the map is worked out from lapZpos. A negative one
// is dropped before the cast to size_t, which would turn it into a huge index. With a step of 20,
// a racer at 120 gets point 6, the one stored for z = 120.
void DrawRacer(Canvas& canvas, GameObj& racer) {
    racer.SetLapZpos();
    if (racer.lapZpos < 0) return;
    const auto point = size_t(ToInt(racer.lapZpos / RoadMaps::mm_step));
    // Without this test a racer beyond the last stored point would read outside the list. While
    // the list is empty, no racer gets a dot.
    if (point < RoadMaps::miniMapPoints.size())
        DrawDot(canvas, RoadMaps::miniMapPoints[point], racer.colFlag_isPlayer);
}

}  // namespace

// Walks the lap segment by segment but stores a point only at every 20th, so a lap of 1000 gives
// 50 points. It must run before RenderTopDownMiniMap, which draws from these stored points and
// extremes.
void RoadMaps::InitTopDownMiniMap() {
    constexpr double halfLine = 6;
    miniMapPoints.clear();
    mm_highest_x = mm_lowest_y = 0;
    MapPen pen{GameRoad::road};
    for (int z = 0; z < GameRoad::road.GetLapLength(); pen.Step(z++)) {
        // Tested before the skip below, so that the start line is found even where its z is no
        // multiple of mm_step.
        if (z == GameVars::StartCheckpointZ) {
            mm_startline0 = pen.Beside(-halfLine);
            mm_startline1 = pen.Beside(halfLine);
        }
        // The pen still steps after this continue, since the step sits in the head of the loop.
        if (z % mm_step != 0) continue;
        miniMapPoints.push_back(pen.at);
        mm_highest_x = std::max(mm_highest_x, pen.at.x);
        mm_lowest_y = std::min(mm_lowest_y, pen.at.y);
    }
}

void RoadMaps::RenderTopDownMiniMap(Point corner) {
    Canvas& canvas = BeginMap(miniMapPoints);
    // The start line goes over the outline but under the dots, which are drawn after it.
    canvas.MoveTo(mm_startline0.x, mm_startline0.y);
    canvas.LineTo(mm_startline1.x, mm_startline1.y);
    canvas.SetColour(red);
    canvas.Stroke(2);
    for (GameObj* racer : Game_Tollander::racerList) DrawRacer(canvas, *racer);  // the player last

    static CanvasPicture picture;
    // Taking off the extremes brings the outline's upper right to the corner. With a corner at x =
    // 700 and a highest x of 40, the canvas goes to 660, and its point at 40 lands on 700.
    picture.Render(canvas, corner.x - mm_highest_x, corner.y - mm_lowest_y, opacity);
}

// Walks the whole lap anew at each call, so it needs no earlier InitTopDownMiniMap. The outline
// takes a point at every 100th segment, while the extremes are measured at each one.
void RoadMaps::RenderTopDownMiniMap1(Point corner) {
    constexpr int step = 100;
    if (!GameVars::playerGO) return;
    std::vector<Point> outline{{0, 0}};
    Point player, upperRight;
    MapPen pen{GameRoad::road};
    for (int z = 0; z < GameRoad::road.GetLapLength(); ++z) {
        if (z % step == 0) outline.push_back(pen.at);
        upperRight = {std::max(upperRight.x, pen.at.x), std::min(upperRight.y, pen.at.y)};
        pen.Step(z);
        if (z == ToInt(GameVars::playerGO->lapZpos)) player = pen.at;
    }
    // The canvas is begun only after the walk, because BeginMap strokes the complete outline at
    // once.
    Canvas& canvas = BeginMap(outline);
    DrawDot(canvas, player, true);

    static CanvasPicture picture;
    picture.Render(canvas, corner.x - upperRight.x, corner.y - upperRight.y, opacity);
}

void RoadMaps::RenderMiniMap(Point corner) {
    constexpr double width = 50, height = 150;
    const Rectangle strip{corner.x - width, corner.y, width, height};
    constexpr double widest = 800, pixelsASegment = 0.5;
    constexpr uint32_t halfBlack = 0x80000000, opaque = 0xFF000000;
    if (!GameVars::playerGO) return;
    Utils::FillRectangle(strip, halfBlack);
    for (const GameObj* racer : Game_Tollander::racerList) {
        // Half a pixel a segment, upward for those ahead: a racer 100 segments in front stands 50
        // pixels above the middle. At a height of 150, those 150 segments or more away fall
        // outside and are skipped.
        const double y = strip.y + height / 2 + (GameVars::playerGO->zpos - racer->zpos) * pixelsASegment;
        if (y <= strip.y || y >= strip.Bottom()) continue;
        // The road from -800 to 800 is squeezed into 50 pixels, so an xpos of 0 lands in the
        // middle of the strip.
        const double x = Utils::ScaleToPreLimit(strip.x, strip.Right(), -widest, widest, racer->xpos);
        // The square begins one pixel up and left, which centres its 3 pixels on the racer. The
        // colours above carry no alpha, so it is added here.
        Utils::FillRectangle({x - 1, y - 1, 3, 3}, opaque | (racer->colFlag_isPlayer ? white : red));
    }
}
