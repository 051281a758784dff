/*
 * Draws a line's object by filling its polygon through a VectorSurface. Shapes that follow a body
 * or drift are filled anew at each draw into one shared surface, which is cleared first; a traced
 * background keeps a surface of its own in SurfaceShapes. For wind, the update moves an offset in
 * the object and the drawing places the fill by it.
 */
#include "physics/terrain/LineDrawing.h"

#include <cmath>

#include "core/Numbers.h"
#include "core/PointMath.h"
#include "core/Utils.h"
#include "level/EdLine.h"
#include "modes2d/mechanisms/InvisibleTimer.h"
#include "objects/Camera.h"
#include "objects/GameObj.h"
#include "physics/terrain/SurfaceShapes.h"
#include "physics/terrain/TerrainLines.h"
#include "physics/terrain/TerrainView.h"
#include "render/TexturePackage/GraphicObjects.h"
#include "shell/Game.h"

namespace {

constexpr ColorTransform shadowCT{0, 0, 0, 0.5};

VectorSurface sharedSurface;

std::vector<Point> GetScreenPoints(const GameObj& go) {
    const EdLine& line = *go.linkedPhysLine;
    const Point place = Point{go.xpos, go.ypos} - Game::camera.GetCorner();
    std::vector<Point> points;
    for (Point point : line.GetEarth())
        points.push_back((Rotated(point - Point{line.centrex, line.centrey}, go.dir) + place) *
                         Game::camera.scale);
    return points;
}

void RenderSpikes(const std::vector<Point>& outline) {
    constexpr int seed = -2045822408;  // any would do: every picture must have the same spikes
    constexpr double spacing = 7;
    DisplayObj* spikes = GraphicObjects::GetDisplayObjByName("terrainSpikes");
    if (!spikes) return;
    Utils::RandSetSeed(seed);
    for (size_t i = 0; i < outline.size(); ++i) {
        // The remainder leads from the last point back to the first, which closes the outline.
        const Point edge = outline[(i + 1) % outline.size()] - outline[i];
        const int count = ToInt(Length(edge) / spacing);
        // Starts at 1 because the corner at 0 already belongs to the edge before. An edge of 70
        // gets 10 spikes, the last on its end corner. With a count of 0 the loop is skipped, and
        // nothing is divided by it.
        for (int step = 1; step <= count; ++step) {
            const Point at = outline[i] + edge * (double(step) / count);
            const double x = at.x + Utils::RandBetweenFloat_Seeded(-1, 1);
            const double y = at.y + Utils::RandBetweenFloat_Seeded(-1, 1);
            const int frame = Utils::RandBetweenInt_Seeded(0, spikes->GetNumFrames() - 1);
            spikes->RenderAtRotScaled(frame, x, y, 1, std::atan2(edge.y, edge.x));
        }
    }
}

}  // namespace

void RenderPhysicsLineObject(GameObj& go) {
    // While the timer runs the shape is hidden, but the bar is still drawn.
    if (GetInvisibleTimer(go) == 0) RenderPhysicsLineObjectInner(go);
    RenderInvisibleBar(go, 0, 0);
}

void RenderPhysicsLineObjectInner(GameObj& go) {
    // Cleared even when nothing is drawn in the UI, so that a shadow drawn next can't show the
    // shape of an earlier object.
    sharedSurface.Clear();
    if (Game::gameState == Game::gameState_UI) return;
    const std::vector<Point> points = GetScreenPoints(go);
    sharedSurface.Fill({go.dobj, go.frame, TerrainView::GetShift()}, points);
    if (go.name == "line_for_show") sharedSurface.Stroke(VectorSurface::Paint::White(), points, 2);
    sharedSurface.Draw();
    if (go.name == "death") RenderSpikes(points);
}

void RenderPhysicsLineObjectShadow(GameObj& go) {
    RenderPhysicsLineObjectInner(go);
    // Uses the shape that the call above has just left in the shared surface.
    sharedSurface.Draw({}, &shadowCT);
}

void PreRenderPhysicsLineObject_Background(GameObj& go) {
    go.kind.Add<SurfaceShapes>().fillScreenClip.Fill({go.dobj, go.frame}, go.linkedPhysLine->GetOutline());
}

void RenderPhysicsLineObject_Surface(GameObj& go) {
    if (const SurfaceShapes* shapes = go.kind.Find<SurfaceShapes>())
        shapes->fillScreenClip.Draw({.tx = go.xpos - Game::camera.x, .ty = go.ypos - Game::camera.y});
}

void PreRenderPhysicsLineObject_Movable(GameObj& go) {
    go.linkedPhysLine->DoTriangulation();
}

void RenderPhysicsLineObject_Movable1(GameObj& go) {
    RenderPhysicsLineObject_Movable_Gpu(go);
}

double GetWindAngle(const GameObj& go) {
    return Utils::DegToRad(go.linkedPhysLine->objParameters.GetValueNumber("poly_tex_rotation"));
}

void UpdateGameObjLine_Wind(GameObj& go) {
    constexpr double speed = 10, period = 256;
    const Point drift = Rotated({speed, 0}, GetWindAngle(go));
    // The remainder keeps its sign, so the offset stays between -256 and 256 in either direction:
    // 250 + 10 becomes 4.
    go.xpos1 = std::fmod(go.xpos1 + drift.x, period);
    go.ypos1 = std::fmod(go.ypos1 + drift.y, period);
}

void RenderPhysicsLineObject_Wind(GameObj& go) {
    const StaticLine* line = go.kind.Find<StaticLine>();
    if (!line || !TerrainView::IsOnScreen(line->staticLineRectangle)) return;
    Matrix fillMatrix;
    fillMatrix.Rotate(GetWindAngle(go));
    // The drift already points along the wind, so it is added after the turn; before it, the drift
    // would be turned twice.
    fillMatrix.Translate(go.xpos1 + go.xpos, go.ypos1 + go.ypos);
    sharedSurface.Clear();
    sharedSurface.Fill({go.dobj, go.frame, fillMatrix}, line->staticLinePoints);
    sharedSurface.Draw(TerrainView::GetShift());
}
