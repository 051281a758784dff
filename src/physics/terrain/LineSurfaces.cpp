/*
 * Builds ground and ceilings as vector shapes, in two ways. One traces the whole line once, in a
 * single surface or in parts, and later draws only place it. The other keeps the points and fills
 * a surface again at each draw with just the stretch in view. That way reads surfacePointsList0,
 * so the list must be filled before the first draw.
 */
#include "physics/terrain/LineSurfaces.h"

#include <algorithm>
#include <cmath>

#include "core/Numbers.h"
#include "core/PointMath.h"
#include "core/Utils.h"
#include "level/EdLine.h"
#include "objects/Camera.h"
#include "objects/GameObj.h"
#include "physics/terrain/SurfaceShapes.h"
#include "physics/terrain/TerrainView.h"
#include "shell/Game.h"

namespace {

using Points = std::vector<Point>;
using Stretch = std::span<const Point>;
using Paint = VectorSurface::Paint;

// Each point moved down by a whole number of its own.
Points Roughened(Stretch points, int least, int most) {
    Points moved;
    for (Point point : points) moved.push_back({point.x, point.y + Utils::RandBetweenInt(least, most)});
    return moved;
}

Points ThereAndBack(Stretch there, Stretch back) {
    // The second line is taken backwards so that the outline doesn't cross itself: a b c and d e f
    // become a b c f e d. The two may differ in length.
    Points outline(there.begin(), there.end());
    outline.insert(outline.end(), back.rbegin(), back.rend());
    return outline;
}

Points MakeBand(Stretch points) {
    return Roughened(points, 20, 60);
}

void TraceSurface(const GameObj& go, Stretch points, Stretch band, Stretch deep, VectorSurface& surface,
                  VectorSurface& miniMap) {
    surface.Fill({go.dobj, go.frame}, ThereAndBack(points, band));
    surface.Fill({go.dobj, go.frame + 1}, ThereAndBack(band, deep));
    // Comes after both fills, so the line's edge lies on top of them.
    surface.Stroke({go.dobj1, go.frame}, points, 4);
    miniMap.Stroke(Paint::White(), points, 7);
}

// From the last point left of the view to the first one right of it.
Stretch GetVisible(const GameObj& go, double viewWidth) {
    const SurfaceShapes* shapes = go.kind.Find<SurfaceShapes>();
    if (!shapes) return {};
    const Points& points = shapes->surfacePointsList0;
    const auto firstBeyond = [&](double x) {
        return std::ranges::find_if(points, [x](Point point) { return point.x > x; });
    };
    const double left = std::trunc(Game::camera.x);
    auto first = firstBeyond(left), end = firstBeyond(left + viewWidth);
    // One step outward on each side keeps the segments that cross the edges. With points every 100
    // units and a view from 250 to 550, the stretch runs from 200 to 600.
    if (first != points.begin()) --first;
    if (end != points.end()) ++end;
    // A line wholly to one side of the view leaves a single point, which counts as nothing. The
    // result points into the object's own list and must not outlive it.
    return end - first < 2 ? Stretch() : Stretch(first, end);
}

// Call it only after GetVisible has returned points, which proves that the object has its shapes;
// they aren't checked for here.
VectorSurface& GetClearSurface(GameObj& go) {
    VectorSurface& surface = go.kind.Find<SurfaceShapes>()->fillScreenClip;
    surface.Clear();
    return surface;
}

// The outline goes at least as far as the line itself, or it would cross itself.
void FillToEdge(const GameObj& go, VectorSurface& surface, Stretch points, bool upward) {
    const auto [highest, lowest] = std::ranges::minmax(points, {}, &Point::y);
    const double top = Game::camera.GetCorner().y;
    // With the view's top at 100 and the highest point at 40, an upward fill ends at 39.
    const double edge =
        upward ? std::min(top, highest.y - 1) : std::max(top + Defs::displayarea_h, lowest.y + 1);
    const Point corners[] = {{points.front().x, edge}, {points.back().x, edge}};
    surface.Fill({go.dobj, go.frame}, ThereAndBack(points, corners));
}

}  // namespace

void PreRenderPhysicsLineObject_Surface(GameObj& go) {
    constexpr int depth = 600;
    const Points points = go.linkedPhysLine->GetGround();
    SurfaceShapes& shapes = go.kind.Add<SurfaceShapes>();
    // Equal limits leave no chance, so the bottom follows the line exactly 600 below it.
    TraceSurface(go, points, MakeBand(points), Roughened(points, depth, depth), shapes.fillScreenClip,
                 shapes.fillScreenClipMiniMap);
}

void PreRenderPhysicsLineObject_Surface_MultiPartAAAAA(GameObj& go) {
    constexpr int partWidth = 300;
    constexpr Point depth{0, 1000};
    const Points points = go.linkedPhysLine->GetGround();
    SurfaceShapes& shapes = go.kind.Add<SurfaceShapes>();
    if (points.empty()) return;
    // Made once for the whole line, so that neighbouring parts have the same depth at the point
    // they share.
    const Points band = MakeBand(points);
    const int count = int(points.size()), parts = ToInt(points.back().x - points.front().x) / partWidth;
    for (int part = 0; part < parts; ++part) {
        const int share = count / parts, first = part * share, last = std::min(first + share, count - 1);
        const size_t length = size_t(last - first + 1);
        // Two points are enough for the bottom, which is a straight line between the part's ends.
        const Point deep[] = {points[first] + depth, points[last] + depth};
        TraceSurface(go, Stretch(points).subspan(first, length), Stretch(band).subspan(first, length), deep,
                     shapes.fillScreenClipList.emplace_back(),
                     shapes.fillScreenClipListMiniMap.emplace_back());
    }
}

void RenderPhysicsLineObject_Surface_MultiPart(GameObj& go) {
    const SurfaceShapes* shapes = go.kind.Find<SurfaceShapes>();
    if (!shapes) return;
    const Camera& camera = Game::camera;
    for (const VectorSurface& part : shapes->fillScreenClipList) {
        const std::optional<Rectangle> bounds = part.GetBounds();
        // Parts are tested by x alone; one that is above or below the view is still drawn.
        if (!bounds || bounds->x > camera.x + Defs::displayarea_w || bounds->Right() < camera.x) continue;
        part.Draw({.tx = go.xpos - camera.x, .ty = go.ypos - camera.y});
    }
}

void PreRenderPhysicsLineObject_Ceiling_PointsList(GameObj& go) {
    constexpr int height = 900;
    const EdLine& line = *go.linkedPhysLine;
    const int depth = line.objParameters.GetValueInt("surface_depth");
    const int spread = line.objParameters.GetValueInt("surface_random");
    SurfaceShapes& shapes = go.kind.Add<SurfaceShapes>();
    const Points& points = shapes.surfacePointsList0 = line.GetGround();
    // Upward is negative, so the limits swap sides: a depth of 100 with a spread of 20 gives -120
    // to -80.
    shapes.surfacePointsList1 = Roughened(points, -depth - spread, -depth + spread);
    shapes.surfacePointsList2 = Roughened(points, -height, -height);
    go.gpuTriListIndex = -1;
}

void RenderPhysicsLineObject_Ceiling_PointsList(GameObj& go) {
    const Stretch points = GetVisible(go, Defs::displayarea_w);
    if (points.empty()) return;
    VectorSurface& surface = GetClearSurface(go);
    FillToEdge(go, surface, points, true);
    surface.Draw(TerrainView::GetShift());
}

void RenderPhysicsLineObject_Surface_PointsList(GameObj& go) {
    const Stretch points = GetVisible(go, Defs::displayarea_w);
    if (points.empty()) return;
    VectorSurface& surface = GetClearSurface(go);
    FillToEdge(go, surface, points, false);
    // The edge has its own frame, and is added after the fill so as not to be covered.
    surface.Stroke({go.dobj, go.frame1}, points, 6);
    surface.Draw(TerrainView::GetShift());
}

void RenderPhysicsLineObject_Surface_PointsList_Minimap(GameObj& go) {
    constexpr double scale = 0.1, screensShown = 3;
    const Stretch points = GetVisible(go, screensShown * Defs::displayarea_w);
    if (points.empty()) return;
    // This is the same surface that the full-size drawing uses, so each of them must fill and draw
    // it in one go.
    VectorSurface& surface = GetClearSurface(go);
    surface.Stroke(Paint::White(), points, 1 / scale);
    surface.Draw({scale, 0, 0, scale, -Game::camera.x * scale, -Game::camera.y * scale});
}
