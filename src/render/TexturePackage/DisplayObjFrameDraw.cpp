// How frames are drawn. The art build does without.
#include <cmath>

#include "core/Utils.h"
#include "render/TexturePackage/DisplayObjFrame.h"
#include "render/TexturePackage/SpritesOnCanvas.h"
#include "render/gpu.h"

namespace {

// A sprite that has shrunk to nothing is still drawn, as a speck.
double NotZero(double scale) {
    // A scale of 0 would also make the matrix impossible to invert, and DrawOnCanvas draws nothing
    // then.
    return scale == 0 ? 0.001 : scale;
}

}  // namespace

bool DisplayObjFrame::HasPicture() const {
    // A texture alone is not enough: NaN in u0 or xoffset also means that there is nothing to
    // draw.
    return gpuTexture && !std::isnan(u0) && !std::isnan(xoffset);
}

void DisplayObjFrame::Draw(const Matrix3D& matrix, const ColorTransform* tint) {
    // A canvas from SpritesOnCanvas goes before the GPU and does not ask HasPicture, since
    // DrawOnCanvas finds its own pixels. With neither canvas nor picture the call draws nothing.
    if (Canvas* canvas = SpritesOnCanvas::GetCanvas())
        DrawOnCanvas(*canvas, Utils::Matrix3DToMatrix(matrix), tint);
    else if (HasPicture())
        gpu::RenderTriangleList(matrix, gpuTexture, indices, vertices, vertices_extra, tint);
}

void DisplayObjFrame::RenderAt(double x, double y) {
    Matrix3D place;
    place.Translate(x + xoffset, y + yoffset);
    Draw(place, nullptr);
}

void DisplayObjFrame::RenderAtXFlip(double x, double y) {
    Matrix3D place;
    // The offset comes before the mirroring, so the sprite flips about its own origin: with an
    // xoffset of -5 its left edge lands at x + 5.
    place.Translate(xoffset, yoffset);
    place.Scale(-1, 1);
    place.Translate(x, y);
    Draw(place, nullptr);
}

void DisplayObjFrame::RenderAtRot(double x, double y, double angle, const ColorTransform* tint) {
    Draw(PlaceRotScaled(x, y, 1, angle), tint);
}

void DisplayObjFrame::RenderAtRot_Xflip(double x, double y, double angle, const ColorTransform* tint) {
    RenderAtRotScaled_Xflip(x, y, 1, angle, tint);
}

Matrix3D DisplayObjFrame::PlaceRotScaled(double x, double y, double scale, double angle) const {
    Matrix3D place;
    // The order makes the sprite's origin the pivot: offset first, then turn and scale, then the
    // move to x, y. With xoffset -10, scale 2, x 100 and no angle the left edge lands at 100 - 20
    // = 80.
    place.Translate(xoffset, yoffset);
    if (angle != 0) place.Rotate(angle);
    place.Scale(scale, scale);
    place.Translate(x, y);
    return place;
}

void DisplayObjFrame::RenderAtRotScaled(double x, double y, double scale, double angle,
                                        const ColorTransform* tint) {
    Draw(PlaceRotScaled(x, y, NotZero(scale), angle), tint);
}

// The GPU knows one quality only.
void DisplayObjFrame::RenderAtRotScaledQuality(double x, double y, double scale, double angle,
                                               const ColorTransform* tint) {
    RenderAtRotScaled(x, y, scale, angle, tint);
}

Matrix3D DisplayObjFrame::PlaceRotScaled_Xflip(double x, double y, double scale, double angle) const {
    // Placed at 0, 0 first so that the mirroring does not flip x as well. It follows the rotation,
    // so the same angle turns the mirrored sprite the other way.
    Matrix3D place = PlaceRotScaled(0, 0, scale, angle);
    place.Scale(-1, 1);
    place.Translate(x, y);
    return place;
}

void DisplayObjFrame::RenderAtRotScaled_Xflip(double x, double y, double scale, double angle,
                                              const ColorTransform* tint) {
    Draw(PlaceRotScaled_Xflip(x, y, scale, angle), tint);
}

void DisplayObjFrame::RenderAtRotScaled_Offset(double x, double y, double dx, double dy, double scale,
                                               double angle, const ColorTransform* tint) {
    Matrix3D place;
    // dx and dy count in the frame's own pixels and are turned and scaled with it: without an
    // angle, a dx of 10 moves it by 20 at scale 2.
    place.Translate(dx, dy);
    Draw(place.Then(PlaceRotScaled(x, y, NotZero(scale), angle)), tint);
}

void DisplayObjFrame::AppendToVertexBufferRotScaled(double x, double y, double scale, double angle,
                                                    const ColorTransform* tint) {
    // This goes past Draw, so it has to check the picture itself and does not reach a canvas from
    // SpritesOnCanvas.
    if (!HasPicture()) return;
    gpu::AppendTriangleListToDobjVertexBuffer(PlaceRotScaled(x, y, NotZero(scale), angle), indices, vertices,
                                              vertices_extra, tint);
}

void DisplayObjFrame::AppendToVertexBufferRotScaled_Xflip(double x, double y, double scale, double angle,
                                                          const ColorTransform* tint) {
    if (!HasPicture()) return;
    gpu::AppendTriangleListToDobjVertexBuffer(PlaceRotScaled_Xflip(x, y, scale, angle), indices, vertices,
                                              vertices_extra, tint);
}

void DisplayObjFrame::RenderAtMatrix3D(const Matrix3D& matrix, const ColorTransform* tint) {
    Matrix3D place;
    place.Translate(xoffset, yoffset);
    // Undoes the scale the frame was made at, offset included: 100 units made at 0.4 are 40
    // texels, and 2.5 brings them back to 100.
    place.Scale(modifierOneOverScale, modifierOneOverScale);
    Draw(place.Then(matrix), tint);
}

void DisplayObjFrame::RenderAtMatrix3D_Vector(const Matrix3D& matrix, const ColorTransform* tint) {
    Draw(PlaceRotScaled(0, 0, 1, 0).Then(matrix), tint);
}

void DisplayObjFrame::RenderFunctionAtMatrix3D(const Matrix3D& matrix, const PartDrawer& draw) {
    if (!draw || !HasPicture()) return;
    Matrix3D corner;
    // The drawer gets a matrix with the offset already in it but, as in RenderAtMatrix3D_Vector,
    // without modifierOneOverScale.
    corner.Translate(xoffset, yoffset);
    draw(corner.Then(matrix), *this);
}
