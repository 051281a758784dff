// The ground without lists on the GPU.
#include <algorithm>

#include "core/Numbers.h"
#include "objects/Camera.h"
#include "objects/GameObj.h"
#include "physics/terrain/GameObjPolyRenderer.h"
#include "physics/terrain/SurfaceShapes.h"
#include "physics/terrain/TerrainView.h"
#include "render/TexturePackage/SpritesOnCanvas.h"
#include "shell/Game.h"

namespace {

using Points = std::vector<Point>;

// The quads that reach in between two x of the level.
void AddStrip(GameObj& go, SurfaceShapes& shapes, const Matrix& toScreen, double left, double right) {
    // Relies on how the quads were built: six indices each, the first two being the top left and
    // top right corners. These two give the quad's reach in x.
    constexpr size_t indicesOfQuad = 6;
    Points corners, uvs;
    for (size_t first = 0; first < shapes.indices.size(); first += indicesOfQuad) {
        const auto quad = std::span(shapes.indices).subspan(first, indicesOfQuad);
        // A quad that only touches the edge of the stretch is left out.
        if (shapes.vertices[quad[1]].x <= left || shapes.vertices[quad[0]].x >= right) continue;
        for (size_t index : quad) {
            corners.push_back(toScreen.Apply(shapes.vertices[index]));
            uvs.push_back(shapes.uvtData[index]);
        }
    }
    shapes.fillScreenClip.FillTriangles({go.dobj3, go.frame}, std::move(corners), std::move(uvs));
}

// Take an outline on to a point of the level, and to the place of the screen that is straight below it.
void MoveTo(Points& outline, Point point, const Matrix& toScreen) {
    outline.push_back(toScreen.Apply({RoundHalfUp(point.x), RoundHalfUp(point.y)}));
}

void MoveToFixedY(Points& outline, Point point, const Matrix& toScreen, double screenY) {
    MoveTo(outline, point, toScreen);
    // Only the height is replaced, and only after the transform, so x keeps the scale of the
    // perspective while the point's own y no longer counts.
    outline.back().y = screenY;
}

void RenderPhysicsLineObject_Surface_PointsList_Inner_3D(GameObj& go, double gPerspScale) {
    SurfaceShapes* shapes = go.kind.Find<SurfaceShapes>();
    if (!shapes || shapes->surfacePointsList2.empty()) return;
    go.frame = Game::currentBackground;
    Matrix toScreen = TerrainView::GetShift();
    // The scale works about the middle of the screen, so a scale of 1 leaves the plain shift.
    toScreen.Translate(-Defs::displayarea_w2, -Defs::displayarea_h2);
    toScreen.Scale(gPerspScale, gPerspScale);
    toScreen.Translate(Defs::displayarea_w2, Defs::displayarea_h2);

    const Points& points = shapes->surfacePointsList2;
    // Gives the number of points when none lies beyond, which is why the end of the range below is
    // held to the last point.
    const auto firstBeyond = [&](double screenX) {
        const auto isBeyond = [&](Point point) { return toScreen.Apply(point).x > screenX; };
        return int(std::ranges::find_if(points, isBeyond) - points.begin());
    };
    const int count = int(points.size());
    // The point before the first visible one is needed for the segment that crosses the left edge;
    // one more is kept as a margin. With points at -50, -10 and 30 on the screen, the first beyond
    // 0 is number 2, so drawing starts at number 0.
    const int first = std::max(firstBeyond(0) - 2, 0);
    const double viewWidth = SpritesOnCanvas::GetCanvas() ? Defs::editor_area_w : Defs::displayarea_w;
    const int last = std::min(firstBeyond(viewWidth), count - 1);
    // A line wholly to the right of the view ends here, as both numbers are 0. So does a line of
    // one point.
    if (first >= last) return;

    Points outline;
    for (int i = first; i <= last; ++i) MoveTo(outline, points[i], toScreen);
    const double lowest = std::ranges::max(outline, {}, &Point::y).y;
    const double bottom = std::max<double>(Defs::displayarea_h, lowest + 1);  // it must not cross itself
    // The last point comes before the first, as the outline has run to the right along the top and
    // must now return to the left.
    MoveToFixedY(outline, shapes->surfacePointsList3[last], toScreen, bottom);
    MoveToFixedY(outline, shapes->surfacePointsList3[first], toScreen, bottom);

    shapes->fillScreenClip.Clear();
    // The strip gets the same stretch as the fill, so both end at the same points.
    AddStrip(go, *shapes, toScreen, points[first].x, points[last].x);
    // Ties the fill's picture to the level's origin and zoom, so in the editor it moves and grows
    // together with the line.
    const Matrix fromLevel{shapes->zoom, 0, 0, shapes->zoom, shapes->origin.x, shapes->origin.y};
    shapes->fillScreenClip.Fill({go.dobj, go.frame, fromLevel.Then(toScreen)}, outline);
    shapes->fillScreenClip.Draw();
}

void RenderPhysicsLineObject_SurfacePoly_PointsList_Inner(const GameObj& go, SurfaceShapes& shapes) {
    VectorSurface& surface = shapes.fillScreenClip;
    surface.Clear();
    // The outline is filled in the level's own coordinates, and the camera's shift is applied only
    // at the draw. The strip goes in second, to lie over the fill.
    surface.Fill({go.dobj, go.frame}, shapes.surfacePointsList4);
    surface.FillTriangles({go.dobj3, go.frame}, SurfaceShapes::Unroll(shapes.vertices, shapes.indices),
                          SurfaceShapes::Unroll(shapes.uvtData, shapes.indices));
    surface.Draw(TerrainView::GetShift());
}

}  // namespace

void GameObjPolyRenderer::RenderPhysicsLineObject_Surface_PointsList(GameObj& go) {
    const double scale = Game::camera.PerspectiveTransformGetScale(go.camZ - Game::camera.z);
    RenderPhysicsLineObject_Surface_PointsList_Inner_3D(go, scale);
}

void GameObjPolyRenderer::RenderPhysicsLineObject_Surface_PointsList_Inner(GameObj& go) {
    RenderPhysicsLineObject_Surface_PointsList_Inner_3D(go, 1);
}

void GameObjPolyRenderer::RenderPhysicsLineObject_SurfacePoly_PointsList(GameObj& go) {
    SurfaceShapes* shapes = go.kind.Find<SurfaceShapes>();
    if (!shapes) return;
    go.frame = Game::currentBackground;
    RenderPhysicsLineObject_SurfacePoly_PointsList_Inner(go, *shapes);
}
