#include "render/TexturePackage/DisplayObj.h"

#include <cmath>

#include "core/Utils.h"
#include "core/XmlHelper.h"
#include "platform/Xml.h"

void DisplayObj::Load(const XmlElement& element) {
    name = XmlHelper::GetAttrString(element.Attribute("name"));
    origName = XmlHelper::GetAttrString(element.Attribute("origName"));
    frames.clear();
    for (const XmlElement& frame : element.Children("frame")) frames.emplace_back().Load(frame);
}

std::string DisplayObj::Save() const {
    std::string text = "<object " + XmlHelper::Attr("flags", 0) + XmlHelper::Attr("name", name) +
                       XmlHelper::Attr("origName", origName) + ">\n";
    for (const DisplayObjFrame& frame : frames) text += frame.Save();
    return text + "</object>\n";
}

DisplayObjFrame* DisplayObj::GetFrame(int frame) {
    return DoesFrameExist(frame) ? &frames[size_t(frame)] : nullptr;
}

int DisplayObj::GetRandomFrame() const {
    return frames.size() < 2 ? 0 : Utils::RandBetweenInt(0, GetNumFrames() - 1);
}

int DisplayObj::GetWidth(int frame) const {
    return DoesFrameExist(frame) ? int(frames[size_t(frame)].sourceRect.width) : 0;
}

int DisplayObj::GetHeight(int frame) const {
    return DoesFrameExist(frame) ? int(frames[size_t(frame)].sourceRect.height) : 0;
}

double DisplayObj::GetXOffset(int frame) const {
    return DoesFrameExist(frame) ? frames[size_t(frame)].xoffset : 0;
}

double DisplayObj::GetXOffsetXF(int frame) const {
    if (!DoesFrameExist(frame)) return 0;
    const double mirrored = frames[size_t(frame)].xoffsetxf;
    return std::isnan(mirrored) ? GetXOffset(frame) : mirrored;
}

double DisplayObj::GetYOffset(int frame) const {
    return DoesFrameExist(frame) ? frames[size_t(frame)].yoffset : 0;
}

gpuTex* DisplayObj::GetTexture(int frame) const {
    return DoesFrameExist(frame) ? frames[size_t(frame)].gpuTexture : nullptr;
}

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
