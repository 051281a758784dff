// The picture of a side-view level, and other ways to draw parts of it.
#include <algorithm>
#include <numbers>

#include "core/PointMath.h"
#include "core/Utils.h"
#include "level/EdLine.h"
#include "level/GameLayers.h"
#include "objects/Camera.h"
#include "objects/GameObjects.h"
#include "objects/particles/Particles.h"
#include "platform/Canvas.h"
#include "render/TexturePackage/GraphicObjects.h"
#include "render/gpu.h"
#include "shell/EngineDebug.h"
#include "shell/Game.h"

namespace {

// Splits the objects between two passes: those at this depth or farther go to RenderFarGOs, the
// rest to RenderNearGOs, so other things can be drawn between them.
constexpr double nearDepth = -1000;
// Filled and sorted by RenderFarGOs and used again by RenderNearGOs, which therefore has to come
// second in a frame. The pointers don't own the objects, so none of these may be destroyed between
// the two passes.
std::vector<GameObj*> zorder;

void RenderSpikes(DisplayObj& spikes, Point from, Point to) {
    constexpr double spacing = 7;
    const double length = Length(to - from), angle = GameObj::GetDirBetween(from.x, from.y, to.x, to.y);
    // A length of 20 gets spikes at 0, 7 and 14. The end point gets none of its own when the
    // length is a multiple of 7, as the next edge begins there. Two equal points give a length of
    // 0 and skip the loop, so nothing is divided by 0.
    for (double way = 0; way < length; way += spacing) {
        const Point at = from + (to - from) * (way / length);
        spikes.RenderAtRotScaled(spikes.GetRandomFrame(), at.x, at.y, 1, angle);
    }
}

}  // namespace

void SideView::RenderSideView() {
    gpu::SetCurrentBlendMode(gpu::BLENDMODE_ALPHA);
    gpu::SetCurrentShader("colormul");
    GameObjects::Render(Particles::Render, GameLayers::GetZPosByName("Hud"));  // texts stay readable
    EngineDebug::RenderPhysicsBodies();
}

void SideView::RenderFarGOs() {
    zorder = GameObjects::GetGameObjListByFlag("visible");
    // The greatest zpos comes first, so nearer objects are painted over farther ones. The sort is
    // stable: objects of equal depth keep the order of the list.
    std::ranges::stable_sort(zorder, std::greater(), &GameObj::zpos);
    for (GameObj* go : zorder)
        if (go->zpos >= nearDepth) go->Render();
}

void SideView::RenderNearGOs() {
    for (GameObj* go : zorder)
        if (go->zpos < nearDepth) go->Render();
}

void SideView::PreRenderPolys() {
    // The functions below draw with the camera at the origin and unscaled. It isn't put back
    // afterwards, so the level's view has to be set again before the level is drawn.
    Game::camera.x = Game::camera.y = 0;
    Game::camera.scale = 1;
    GameObjects::ForEachActive([](GameObj& go) {
        if (go.preRenderFunction) go.preRenderFunction();
    });
}

void SideView::RenderFloorGrass() {
    constexpr int grassType = 3;
    DisplayObj* spikes = GraphicObjects::GetDisplayObjByName("spikes");
    if (!spikes) return;
    for (const EdLine* line : GetLineListByType(grassType)) {
        const std::vector<Point>& points = line->points;
        // The remainder joins the last point to the first, which closes the outline.
        for (size_t i = 0; i < points.size(); ++i)
            RenderSpikes(*spikes, points[i], points[(i + 1) % points.size()]);
    }
}

void SideView::RenderCircle(Canvas& canvas, double x, double y, double radius, uint32_t color) {
    constexpr int sides = 50;
    std::vector<Point> rim;
    // Each step turns by 7.2 degrees, from the point straight along x. The last one stops a step
    // short of the first, as the polygon closes itself.
    for (int i = 0; i < sides; ++i)
        rim.push_back(Point{x, y} + Rotated({radius, 0}, 2 * std::numbers::pi * i / sides));
    canvas.SetColour(color);
    canvas.Polygon(rim);
    canvas.Fill();
}
