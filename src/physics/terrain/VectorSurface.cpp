#include "physics/terrain/VectorSurface.h"

#include <algorithm>
#include <numeric>

#include "core/PointMath.h"
#include "core/Triangulate.h"
#include "level/Polyline.h"
#include "platform/Canvas.h"
#include "platform/Image.h"
#include "render/TexturePackage/GraphicObjects.h"
#include "render/TexturePackage/SpritesOnCanvas.h"
#include "render/gpu.h"

namespace {

using Points = std::vector<Point>;

Matrix Inverse(const Matrix& m) {
    const double determinant = m.a * m.d - m.b * m.c;
    const Matrix turn{m.d / determinant, -m.b / determinant, -m.c / determinant, m.a / determinant};
    return Matrix{.tx = -m.tx, .ty = -m.ty}.Then(turn);
}

// The map that takes (0, 0), (1, 0) and (0, 1) to three points.
Matrix Spanning(const Point* points) {
    const Point across = points[1] - points[0], down = points[2] - points[0];
    return {across.x, across.y, down.x, down.y, points[0].x, points[0].y};
}

void DrawOnGpu(gpuTex* texture, const Points& corners, const Points& uvs, const Matrix& m,
               const ColorTransform* tint) {
    std::vector<unsigned> indices(corners.size());
    std::iota(indices.begin(), indices.end(), 0u);
    std::vector<double> positions, extras;
    for (size_t i = 0; i < corners.size(); ++i) {
        const Point corner = m.Apply(corners[i]);
        positions.insert(positions.end(), {corner.x, corner.y, 1});
        extras.insert(extras.end(), {uvs[i].x, uvs[i].y, 1, 1, 1});
    }
    gpu::RenderTriangleList({}, texture, indices, positions, extras, tint);
}

void DrawTrianglesOnCanvas(Canvas& canvas, const ImagePtr& image, const Points& corners, const Points& uvs) {
    const Matrix toShares{1.0 / image->Width(), 0, 0, 1.0 / image->Height(), 0, 0};
    for (size_t i = 0; i + 2 < corners.size(); i += 3) {
        const Matrix inPicture = Spanning(&uvs[i]), onSurface = Spanning(&corners[i]);
        if (!inPicture.IsInvertible() || !onSurface.IsInvertible()) continue;
        canvas.SetImage(image, toShares.Then(Inverse(inPicture)).Then(onSurface));
        canvas.Polygon({&corners[i], 3});
        canvas.Fill();
    }
}

}  // namespace

VectorSurface::Paint::Paint(DisplayObj* sprite, double frame, const Matrix& fillMatrix)
    : picture(sprite ? sprite->GetFrame(int(frame)) : nullptr), matrix(fillMatrix) {}

VectorSurface::Paint VectorSurface::Paint::White() {
    Paint paint(GraphicObjects::GetDisplayObjByName("whiteRect"), 0);
    paint.isWhite = true;
    return paint;
}

void VectorSurface::Fill(const Paint& paint, std::span<const Point> outline) {
    if (auto triangles = Triangulate::process(Polyline::GetCorners({outline.begin(), outline.end()})))
        AddPainted(paint, std::move(*triangles), outline);
}

void VectorSurface::Stroke(const Paint& paint, std::span<const Point> points, double width) {
    Points corners;
    for (size_t i = 0; i + 1 < points.size(); ++i) {
        const Point from = points[i], to = points[i + 1], way = to - from;
        if (from == to) continue;
        const Point side = Point{-way.y, way.x} * (width / 2 / Length(way));
        corners.insert(corners.end(),
                       {from - side, to - side, from + side, to - side, to + side, from + side});
    }
    AddPainted(paint, std::move(corners));
}

void VectorSurface::FillTriangles(const Paint& paint, Points corners, Points uvs) {
    if (paint.picture && !corners.empty()) pieces.push_back({paint, std::move(corners), std::move(uvs), {}});
}

void VectorSurface::AddPainted(const Paint& paint, Points corners, std::span<const Point> outline) {
    if (!paint.picture || corners.empty() || !paint.matrix.IsInvertible()) return;
    const DisplayObjFrame& picture = *paint.picture;
    Matrix toPage = Inverse(paint.matrix);
    toPage.Scale(1 / picture.sourceRect.width, 1 / picture.sourceRect.height);
    // The white picture shares its page, so only its middle is used.
    if (paint.isWhite) toPage = {0, 0, 0, 0, (picture.u0 + picture.u1) / 2, (picture.v0 + picture.v1) / 2};
    Points uvs;
    for (Point corner : corners) uvs.push_back(toPage.Apply(corner));
    pieces.push_back({paint, std::move(corners), std::move(uvs), {outline.begin(), outline.end()}});
}

std::optional<Rectangle> VectorSurface::GetBounds() const {
    if (pieces.empty()) return std::nullopt;
    Point low = pieces.front().corners.front(), high = low;
    for (const Piece& piece : pieces) {
        for (Point corner : piece.corners) {
            low = {std::min(low.x, corner.x), std::min(low.y, corner.y)};
            high = {std::max(high.x, corner.x), std::max(high.y, corner.y)};
        }
    }
    return Rectangle{low.x, low.y, high.x - low.x, high.y - low.y};
}

void VectorSurface::Draw(const Matrix& matrix, const ColorTransform* tint) const {
    Canvas* canvas = SpritesOnCanvas::GetCanvas();
    if (!canvas) {
        for (const Piece& piece : pieces)
            DrawOnGpu(piece.paint.picture->gpuTexture, piece.corners, piece.uvs, matrix, tint);
        return;
    }
    canvas->Save();
    canvas->Transform(matrix);
    for (const Piece& piece : pieces) {
        const ImagePtr image = piece.paint.picture->GetBitmapData();
        if (!image) continue;
        if (piece.outline.empty()) {
            DrawTrianglesOnCanvas(*canvas, image, piece.corners, piece.uvs);
            continue;
        }
        canvas->SetImage(image, piece.paint.matrix);
        canvas->Polygon(piece.outline);
        canvas->Fill();
    }
    canvas->Restore();
}
