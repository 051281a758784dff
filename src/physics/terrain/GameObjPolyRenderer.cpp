// The shapes of the ground, and their lists on the GPU.
#include "physics/terrain/GameObjPolyRenderer.h"

#include <algorithm>
#include <cmath>

#include "core/PointMath.h"
#include "level/EdLine.h"
#include "objects/Camera.h"
#include "objects/GameObj.h"
#include "physics/terrain/PolygonStrip.h"
#include "physics/terrain/SurfaceShapes.h"
#include "physics/terrain/TerrainView.h"
#include "render/TexturePackage/DisplayObj.h"
#include "render/gpu.h"
#include "shell/Game.h"

namespace {

using Renderer = GameObjPolyRenderer;
using Points = std::vector<Point>;

constexpr double stripAboveLine = Renderer::surface_height - Renderer::stripBelowLine;
constexpr double repeat = 512;                     // units after which strip and fill start again
constexpr double topCut = 0.05, bottomCut = 0.02;  // of the strip's picture, so that its ends don't meet

Points Lowered(std::span<const Point> points, double depth) {
    Points lowered(points.begin(), points.end());
    for (Point& point : lowered) point.y += depth;
    return lowered;
}

// Clockwise from the top left.
void AddQuad(Points& vertices, SurfaceShapes::Indices& indices, const std::array<Point, 4>& corners) {
    // The two triangles share the diagonal from the top right to the bottom left. The numbers
    // count on from the vertices already there, so the indices must go in before the corners do.
    for (size_t corner : {0, 1, 3, 1, 2, 3}) indices.push_back(vertices.size() + corner);
    vertices.insert(vertices.end(), corners.begin(), corners.end());
}

// Joins lists 0 and 1 into the strip's quads, and lists 2 and 3 into those of the fill. Point i of
// one list is paired with point i of the other, so the lists of a pair must be equally long. A
// polygon leaves 2 and 3 empty and gets no fill here.
void Surface_MakeDrawTrianglesLists(GameObj& go, SurfaceShapes& shapes) {
    go.gpuTriListIndex = -1;
    const DisplayObjFrame* picture = go.dobj3 ? go.dobj3->GetFrame(0) : nullptr;
    const double top = (picture ? picture->v0 : 0) + topCut, bottom = (picture ? picture->v1 : 1) - bottomCut;
    const auto inPictures = [&shapes](Point point) {
        // Counted from the origin and not from the line's first point, so the picture stays fixed
        // to the level. With an origin at 100 and a zoom of 2, x = 1124 gives 1024 / 1024 = 1, one
        // whole picture.
        return (point - shapes.origin) / (repeat * shapes.zoom);
    };
    const Points &upper = shapes.surfacePointsList0, &lower = shapes.surfacePointsList1;
    // Where a polygon is thinner than the strip, the picture is cut off.
    const auto cut = [&](size_t i) {
        // At the strip's full height this is `bottom`. Without a picture the range is 0.05 to
        // 0.98, so lines only 32 units apart at zoom 1 stop halfway, at 0.515.
        return std::lerp(top, bottom, (lower[i].y - upper[i].y) / (Renderer::surface_height * shapes.zoom));
    };
    for (size_t i = 0; i + 1 < upper.size(); ++i) {
        // A piece that stands upright or runs to the left gets no quad, which leaves a gap in the
        // strip.
        if (upper[i + 1].x <= upper[i].x) continue;
        const double left = inPictures(upper[i]).x, right = inPictures(upper[i + 1]).x;
        AddQuad(shapes.vertices, shapes.indices, {upper[i], upper[i + 1], lower[i + 1], lower[i]});
        shapes.uvtData.insert(shapes.uvtData.end(),
                              {{left, top}, {right, top}, {right, cut(i + 1)}, {left, cut(i)}});
    }

    const Points &near = shapes.surfacePointsList2, &deep = shapes.surfacePointsList3;
    for (size_t i = 0; i + 1 < near.size(); ++i)
        AddQuad(shapes.vertices1, shapes.indices1, {near[i], near[i + 1], deep[i + 1], deep[i]});
    for (Point corner : shapes.vertices1) shapes.uvtData1.push_back(inPictures(corner));
}

void MakeOpenLine(GameObj& go, std::span<const Point> points, double above, double below, double depth,
                  Point origin = {}, double zoom = 1) {
    SurfaceShapes& shapes = go.kind.Add<SurfaceShapes>();
    shapes.origin = origin;
    shapes.zoom = zoom;
    // As y grows downward, a negative depth is up. At zoom 1 the strip reaches from 34 units above
    // the line to 30 below it. The fill begins on that same lower edge, so no gap can open between
    // them.
    shapes.surfacePointsList0 = Lowered(points, -above);
    shapes.surfacePointsList1 = shapes.surfacePointsList2 = Lowered(points, below);
    shapes.surfacePointsList3 = Lowered(points, depth);
    Surface_MakeDrawTrianglesLists(go, shapes);
}

// -1 for no triangles.
int Upload(const Points& vertices, const SurfaceShapes::Indices& indices, const Points& uvs,
           std::vector<int>& lists) {
    // The list is both returned and added to `lists`. Drawing goes through `lists`, so the caller
    // may ignore the result, as the polygon's strip does.
    if (indices.empty()) return -1;
    const Points corners = SurfaceShapes::Unroll(vertices, indices);
    return lists.emplace_back(gpu::MakeIndieTriangleList(corners, SurfaceShapes::Unroll(uvs, indices)));
}

// A temporary EdLine cuts the outline into triangles and is dropped once they are on the GPU. The
// result is -1 if the cutting gives none.
int TriangulatePointList(const Points& outline) {
    EdLine polygon;
    polygon.SetPointArray(outline);
    polygon.DoTriangulation();
    return polygon.triangleList.empty() ? -1
                                        : gpu::MakeIndieTriangleList(polygon.triangleList, polygon.uvList);
}

void RenderPhysicsLineObject_Surface_Gpu_Inner(GameObj& go, const Matrix3D& matrix) {
    const SurfaceShapes* shapes = go.kind.Find<SurfaceShapes>();
    if (!shapes) return;
    // Set anew at each draw, so the ground follows the current backdrop whatever frame its init
    // function chose.
    go.frame = Game::currentBackground;
    gpu::SetCurrentBlendMode(gpu::BLENDMODE_ALPHA);
    for (int list : shapes->surfaceSegmentList0) TerrainView::DrawList(matrix, list, go.dobj3, go.frame);
    for (int list : shapes->surfaceSegmentList1) TerrainView::DrawList(matrix, list, go.dobj, go.frame);
}

}  // namespace

void Renderer::PreRenderPhysicsLineObject_Surface_PointsList(GameObj& go) {
    MakeOpenLine(go, go.linkedPhysLine->GetGround(), stripAboveLine, stripBelowLine, fillDepth);
}

bool Renderer::PreRenderPhysicsLineObject_Surface_PointsList_FromEditor(GameObj& go,
                                                                        std::span<const Point> points,
                                                                        double zoom, Point origin) {
    // Points with equal x pass, as only a step to the left breaks the order. On refusal the object
    // is left as it was.
    if (!std::ranges::is_sorted(points, {}, &Point::x)) return false;
    MakeOpenLine(go, points, stripAboveLine * zoom, stripBelowLine * zoom, fillDepth * zoom, origin, zoom);
    return true;
}

void Renderer::PreRenderPhysicsLineObject_SurfacePoly_PointsList(GameObj& go) {
    SurfaceShapes& shapes = go.kind.Add<SurfaceShapes>();
    shapes.surfacePointsList4 = go.linkedPhysLine->GetOutline();
    PolygonStrip strip(shapes.surfacePointsList4, stripAboveLine, stripBelowLine);
    shapes.surfacePointsList0 = std::move(strip.upper);
    shapes.surfacePointsList1 = std::move(strip.lower);
    // Only the strip comes from this step; the fill is cut from surfacePointsList4 by the GPU
    // variant.
    Surface_MakeDrawTrianglesLists(go, shapes);
}

void Renderer::PreRenderPhysicsLineObject_Surface_Gpu(GameObj& go) {
    PreRenderPhysicsLineObject_Surface_PointsList(go);
    SurfaceShapes& shapes = *go.kind.Find<SurfaceShapes>();
    go.gpuTriListIndex = Upload(shapes.vertices, shapes.indices, shapes.uvtData, shapes.surfaceSegmentList0);
    go.gpuTriListIndex1 =
        Upload(shapes.vertices1, shapes.indices1, shapes.uvtData1, shapes.surfaceSegmentList1);
}

void Renderer::PreRenderPhysicsLineObject_SurfacePoly_Gpu(GameObj& go) {
    PreRenderPhysicsLineObject_SurfacePoly_PointsList(go);
    SurfaceShapes& shapes = *go.kind.Find<SurfaceShapes>();
    Upload(shapes.vertices, shapes.indices, shapes.uvtData, shapes.surfaceSegmentList0);
    // Must come after the shapes are made, as that step resets the index to -1. The index stands
    // for the fill alone; the strip is found through surfaceSegmentList0.
    go.gpuTriListIndex = TriangulatePointList(shapes.surfacePointsList4);
}

void Renderer::RenderPhysicsLineObject_Surface_Gpu(GameObj& go) {
    const double scale = Game::camera.PerspectiveTransformGetScale(go.camZ - Game::camera.z);
    Matrix3D matrix = TerrainView::GetShift3D();
    // Scales about the middle of the screen: the middle is moved to (0, 0) and back again
    // afterwards. At a scale of 0.5, a point 100 to the right of the middle ends up 50 to the
    // right of it.
    matrix.Translate(-Defs::displayarea_w2, -Defs::displayarea_h2);
    matrix.Scale(scale, scale);
    matrix.Translate(Defs::displayarea_w2, Defs::displayarea_h2);
    RenderPhysicsLineObject_Surface_Gpu_Inner(go, matrix);
}

void Renderer::RenderPhysicsLineObject_SurfacePoly_Gpu(GameObj& go) {
    go.frame = Game::currentBackground;
    gpu::SetCurrentBlendMode(gpu::BLENDMODE_ALPHA);
    // The fill covers the whole polygon, so it has to be drawn before the strip, which lies on top
    // of it.
    TerrainView::DrawList(TerrainView::GetShift3D(), go.gpuTriListIndex, go.dobj, go.frame);
    RenderPhysicsLineObject_Surface_Gpu_Inner(go, TerrainView::GetShift3D());
}
