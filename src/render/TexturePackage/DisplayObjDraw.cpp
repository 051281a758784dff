// Sprites pass each draw on to the frame in question.
#include "render/TexturePackage/DisplayObj.h"

void DisplayObj::RenderAt(int frame, double x, double y) {
    if (DisplayObjFrame* f = GetFrame(frame)) f->RenderAt(x, y);
}

void DisplayObj::RenderAtXFlip(int frame, double x, double y) {
    if (DisplayObjFrame* f = GetFrame(frame)) f->RenderAtXFlip(x, y);
}

void DisplayObj::RenderAtRot(int frame, double x, double y, double angle, const ColorTransform* tint) {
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
    if (DisplayObjFrame* f = GetFrame(frame)) f->RenderAtRotScaled_Offset(x, y, dx, dy, scale, angle, tint);
}

void DisplayObj::AppendToVertexBufferRotScaled(int frame, double x, double y, double scale, double angle,
                                               const ColorTransform* tint) {
    if (DisplayObjFrame* f = GetFrame(frame)) f->AppendToVertexBufferRotScaled(x, y, scale, angle, tint);
}

void DisplayObj::RenderAtMatrix3D(int frame, const Matrix3D& matrix, const ColorTransform* tint) {
    if (DisplayObjFrame* f = GetFrame(frame)) f->RenderAtMatrix3D(matrix, tint);
}

void DisplayObj::RenderFunctionAtMatrix3D(int frame, const Matrix3D& matrix,
                                          const DisplayObjFrame::PartDrawer& draw) {
    if (DisplayObjFrame* f = GetFrame(frame)) f->RenderFunctionAtMatrix3D(matrix, draw);
}
