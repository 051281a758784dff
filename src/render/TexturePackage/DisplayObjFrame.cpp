#include "render/TexturePackage/DisplayObjFrame.h"

#include <cmath>

#include "core/XmlHelper.h"
#include "platform/Xml.h"
#include "render/TexturePackage/TexturePages.h"
#include "render/gpu.h"

namespace {

// A sprite that has shrunk to nothing is still drawn, as a speck.
double NotZero(double scale) {
    return scale == 0 ? 0.001 : scale;
}

}  // namespace

void DisplayObjFrame::Load(const XmlElement& element) {
    const auto number = [&](const char* name, double missing = 0) {
        return XmlHelper::GetAttrNumber(element.Attribute(name), missing);
    };
    xoffset = number("xoffset");
    xoffsetxf = number("xoffsetxf");
    yoffset = number("yoffset");
    sourceRect = {number("sourceRectX"), number("sourceRectY"), number("sourceRectW"), number("sourceRectH")};
    modifierScale = number("modifierScale", 1);
    modifierOneOverScale = 1 / modifierScale;
    gpuTexPageIndex = XmlHelper::GetAttrInt(element.Attribute("gpuTexPageIndex"));
    u0 = number("u0");
    v0 = number("v0");
    u1 = number("u1");
    v1 = number("v1");
    gpuTexture = TexturePages::GetTexture(gpuTexPageIndex);
    MakeVertexBuffer();
}

std::string DisplayObjFrame::Save() const {
    const std::pair<const char*, double> attributes[] = {
        {"xoffset", xoffset},
        {"xoffsetxf", xoffsetxf},
        {"yoffset", yoffset},
        {"sourceRectX", sourceRect.x},
        {"sourceRectY", sourceRect.y},
        {"sourceRectW", sourceRect.width},
        {"sourceRectH", sourceRect.height},
        {"modifierScale", modifierScale},
        {"gpuTexPageIndex", gpuTexPageIndex},
        {"u0", u0},
        {"v0", v0},
        {"u1", u1},
        {"v1", v1},
    };
    std::string line = "<frame ";
    for (const auto& [name, value] : attributes) line += XmlHelper::Attr(name, value);
    return line + "/>\n";
}

void DisplayObjFrame::MakeVertexBuffer() {
    const double w = sourceRect.width, h = sourceRect.height;
    vertices = {0, 0, 1, w, 0, 1, 0, h, 1, w, h, 1};
    vertices_extra = {u0, v0, 1, 1, 1, u1, v0, 1, 1, 1, u0, v1, 1, 1, 1, u1, v1, 1, 1, 1};
}

bool DisplayObjFrame::HasPicture() const {
    return gpuTexture && !std::isnan(u0) && !std::isnan(xoffset);
}

void DisplayObjFrame::Draw(const Matrix3D& matrix, const ColorTransform* tint) {
    if (HasPicture()) gpu::RenderTriangleList(matrix, gpuTexture, indices, vertices, vertices_extra, tint);
}

void DisplayObjFrame::RenderAt(double x, double y) {
    Matrix3D place;
    place.Translate(x + xoffset, y + yoffset);
    Draw(place, nullptr);
}

void DisplayObjFrame::RenderAtXFlip(double x, double y) {
    Matrix3D place;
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

void DisplayObjFrame::RenderAtRotScaled_Xflip(double x, double y, double scale, double angle,
                                              const ColorTransform* tint) {
    Matrix3D place = PlaceRotScaled(0, 0, scale, angle);
    place.Scale(-1, 1);
    place.Translate(x, y);
    Draw(place, tint);
}

void DisplayObjFrame::RenderAtRotScaled_Offset(double x, double y, double dx, double dy, double scale,
                                               double angle, const ColorTransform* tint) {
    Matrix3D place;
    place.Translate(dx, dy);
    Draw(place.Then(PlaceRotScaled(x, y, NotZero(scale), angle)), tint);
}

void DisplayObjFrame::AppendToVertexBufferRotScaled(double x, double y, double scale, double angle,
                                                    const ColorTransform* tint) {
    if (!HasPicture()) return;
    gpu::AppendTriangleListToDobjVertexBuffer(PlaceRotScaled(x, y, NotZero(scale), angle), indices, vertices,
                                              vertices_extra, tint);
}

void DisplayObjFrame::RenderAtMatrix3D(const Matrix3D& matrix, const ColorTransform* tint) {
    Matrix3D place;
    place.Translate(xoffset, yoffset);
    place.Scale(modifierOneOverScale, modifierOneOverScale);
    Draw(place.Then(matrix), tint);
}

void DisplayObjFrame::RenderFunctionAtMatrix3D(const Matrix3D& matrix, const PartDrawer& draw) {
    if (!draw || !HasPicture()) return;
    Matrix3D corner;
    corner.Translate(xoffset, yoffset);
    draw(corner.Then(matrix), *this);
}
