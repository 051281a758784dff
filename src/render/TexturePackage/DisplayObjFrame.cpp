/*
 * Turns a frame's place on its texture page into XML and back, and builds the quad that it is
 * drawn with. Load fills the fields, looks up the page by its index and makes the quad last, since
 * that is computed from the rectangle and the texture coordinates.
 */
#include "render/TexturePackage/DisplayObjFrame.h"

#include <cmath>

#include "core/Defs.h"
#include "core/XmlHelper.h"
#include "platform/Xml.h"
#include "render/TexturePackage/TexturePages.h"
#include "render/gpuTex.h"

void DisplayObjFrame::Load(const XmlElement& element) {
    const auto number = [&](const char* name, double missing = 0) {
        return XmlHelper::GetAttrNumber(element.Attribute(name), missing);
    };
    xoffset = number("xoffset");
    xoffsetxf = number("xoffsetxf");
    yoffset = number("yoffset");
    sourceRect = {number("sourceRectX"), number("sourceRectY"), number("sourceRectW"), number("sourceRectH")};
    // Falls back to 1 and not 0, as the next line divides by it. The inverse is always derived
    // here, so Save doesn't write it.
    modifierScale = number("modifierScale", 1);
    modifierOneOverScale = 1 / modifierScale;
    gpuTexPageIndex = XmlHelper::GetAttrInt(element.Attribute("gpuTexPageIndex"));
    u0 = number("u0");
    v0 = number("v0");
    u1 = number("u1");
    v1 = number("v1");
    gpuTexture = TexturePages::GetTexture(gpuTexPageIndex);
    // A picture that covers the display area both ways marks its whole page as background. The
    // area is in design units, hence the factor: at scale 2 the picture needs twice as many texels
    // each way.
    if (gpuTexture && sourceRect.width >= Defs::displayarea_w * modifierScale &&
        sourceRect.height >= Defs::displayarea_h * modifierScale)
        gpuTexture->isBackground = true;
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
    // Corners run top left, top right, bottom left, bottom right, the order that indices and the
    // texture coordinates below rely on. The quad starts at 0, 0, so the frame's offsets aren't in
    // it and have to come from the matrix.
    vertices = {0, 0, 1, w, 0, 1, 0, h, 1, w, h, 1};
    vertices_extra = {u0, v0, 1, 1, 1, u1, v0, 1, 1, 1, u0, v1, 1, 1, 1, u1, v1, 1, 1, 1};
}
