// Sprites pass each draw on to the frame in question.
#include "core/Utils.h"
#include "platform/Canvas.h"
#include "render/TexturePackage/DisplayObj.h"

void DisplayObj::RenderAt(int frame, double x, double y) {
    // GetFrame gives null for a number outside the list, and the draw is then dropped without a
    // sign to the caller. currentFrame plays no part here: whoever keeps a frame there must pass
    // it in.
    if (DisplayObjFrame* f = GetFrame(frame)) f->RenderAt(x, y);
}

void DisplayObj::RenderAtXFlip(int frame, double x, double y) {
    if (DisplayObjFrame* f = GetFrame(frame)) f->RenderAtXFlip(x, y);
}

void DisplayObj::RenderAtRot(int frame, double x, double y, double angle, const ColorTransform* tint) {
    // The angle stands where RenderAtRotScaled takes the scale. Both are doubles, so a mix-up
    // compiles: 1.57 is a quarter turn here, but a size of 157 per cent there.
    if (DisplayObjFrame* f = GetFrame(frame)) f->RenderAtRot(x, y, angle, tint);
}

void DisplayObj::RenderAtRot_Xflip(int frame, double x, double y, double angle, const ColorTransform* tint) {
    if (DisplayObjFrame* f = GetFrame(frame)) f->RenderAtRot_Xflip(x, y, angle, tint);
}

void DisplayObj::RenderAtRotScaled(int frame, double x, double y, double scale, double angle,
                                   const ColorTransform* tint) {
    if (DisplayObjFrame* f = GetFrame(frame)) f->RenderAtRotScaled(x, y, scale, angle, tint);
}

void DisplayObj::RenderAtRotScaled_Xflip(int frame, double x, double y, double scale, double angle,
                                         const ColorTransform* tint) {
    if (DisplayObjFrame* f = GetFrame(frame)) f->RenderAtRotScaled_Xflip(x, y, scale, angle, tint);
}

void DisplayObj::RenderAtRotScaled_Offset(int frame, double x, double y, double dx, double dy, double scale,
                                          double angle, const ColorTransform* tint) {
    // The pivot lies at -dx, -dy: with dx 10 and dy 0 the sprite turns about a point 10 to the
    // left of its registration point.
    if (DisplayObjFrame* f = GetFrame(frame)) f->RenderAtRotScaled_Offset(x, y, dx, dy, scale, angle, tint);
}

void DisplayObj::AppendToVertexBufferRotScaled(int frame, double x, double y, double scale, double angle,
                                               const ColorTransform* tint) {
    // Needs a list begun with gpu::StartCreateDobjVertexBuffer. Since a list holds frames of one
    // page, two frames of the same sprite may share it only if their gpuTexPageIndex is the same.
    if (DisplayObjFrame* f = GetFrame(frame)) f->AppendToVertexBufferRotScaled(x, y, scale, angle, tint);
}

void DisplayObj::RenderAtMatrix3D(int frame, const Matrix3D& matrix, const ColorTransform* tint) {
    // Works in design units, unlike RenderAtMatrix3D_Vector, which takes texels. At a
    // modifierScale of 2, a picture 100 texels wide covers 50 units here and 100 there.
    if (DisplayObjFrame* f = GetFrame(frame)) f->RenderAtMatrix3D(matrix, tint);
}

void DisplayObj::RenderFunctionAtMatrix3D(int frame, const Matrix3D& matrix,
                                          const DisplayObjFrame::PartDrawer& draw) {
    // For a missing frame the callback isn't called at all, so it mustn't hold work that has to
    // happen in any case.
    if (DisplayObjFrame* f = GetFrame(frame)) f->RenderFunctionAtMatrix3D(matrix, draw);
}

void DisplayObj::RenderAtRotScaledQuality(int frame, double x, double y, double scale, double angle,
                                          const ColorTransform* tint) {
    if (DisplayObjFrame* f = GetFrame(frame)) f->RenderAtRotScaledQuality(x, y, scale, angle, tint);
}

void DisplayObj::RenderAtMatrix3D_Vector(int frame, const Matrix3D& matrix, const ColorTransform* tint) {
    if (DisplayObjFrame* f = GetFrame(frame)) f->RenderAtMatrix3D_Vector(matrix, tint);
}

void DisplayObj::RenderAtRotScaled_Graphics(int frame, Canvas& canvas, double x, double y, double scale) {
    if (DisplayObjFrame* f = GetFrame(frame)) f->RenderAtRotScaled_Graphics(canvas, x, y, scale);
}

void DisplayObj::RenderAtRotScaledAdditive(int frame, Image& target, double x, double y, double scale,
                                           double angle) {
    // This and the next three draw into the given bitmap and not to the renderer, so they depend
    // on the frame having a picture from GetBitmapData and not just a place on a page.
    if (DisplayObjFrame* f = GetFrame(frame)) f->RenderAtRotScaledAdditive(target, x, y, scale, angle);
}

void DisplayObj::RenderAtRotScaledLayer(int frame, Image& target, double x, double y, double scale,
                                        double angle) {
    if (DisplayObjFrame* f = GetFrame(frame)) f->RenderAtRotScaledLayer(target, x, y, scale, angle);
}

void DisplayObj::RenderAtRotScaledOverlay(int frame, Image& target, double x, double y, double scale,
                                          double angle) {
    if (DisplayObjFrame* f = GetFrame(frame)) f->RenderAtRotScaledOverlay(target, x, y, scale, angle);
}

void DisplayObj::RenderAtRotScaledWithOffset(int frame, Image& target, double x, double y, double scale,
                                             double angle, const ColorTransform* tint, double px, double py) {
    if (DisplayObjFrame* f = GetFrame(frame))
        f->RenderAtRotScaledWithOffset(target, x, y, scale, angle, tint, px, py);
}

bool DisplayObj::HitTestRotScaled(int frame, const Image& target, double x, double y) {
    // The check must stand first: && stops there for a missing frame, which counts as no hit, and
    // the list is never indexed out of range.
    return DoesFrameExist(frame) && frames[frame].HitTestRotScaled(target, x, y);
}

void DisplayObj::RenderAtRotScaled_Vector(int frame, Image& target, double x, double y, double scale,
                                          double angle, const ColorTransform* tint, bool mirror) const {
    // The number is checked against the drawing's own frames and not the sprite's list, because
    // the picture comes straight from the drawing and the two counts may differ.
    if (!origClip || frame < 0 || frame >= origClip->frames) return;
    Matrix place;
    // Mirroring comes before the turn, so that it flips the drawing about its own upright axis.
    // Take the point 10, 0 with a quarter turn, scale 2 and a target of 100, 50: it goes to -10,
    // 0, then 0, -10, then 0, -20 and lands on 100, 30. Mirrored after the turn, it would land on
    // 100, 70.
    if (mirror) place.Scale(-1, 1);
    place.Rotate(angle);
    place.Scale(scale, scale);
    place.Translate(x, y);
    Utils::DrawBD(target, origClip->Draw(frame), place, tint);
}
