// Puts one sprite on the screen at a place of the road: scaled by its depth, faded by its distance, and cut
// off by the crest before it.
#include <algorithm>
#include <cmath>

#include "EditorPackage/RoadEditor/RoadData.h"
#include "EditorPackage/RoadEditor/RoadRender.h"
#include "EditorPackage/RoadEditor/RoadSeg.h"
#include "core/Utils.h"
#include "render/TexturePackage/DisplayObj.h"
#include "render/gpu.h"

// Sideways it is moved on the screen, at the depth of the road's middle.
bool RoadRender::ProjectOntoRoad(const RoadDrawSegNew& record, double x, double y, double z,
                                 Projected& out) const {
    RoadVector world;
    if (record.rs->width == 0 || !TransformLinearToWorldPos(y, z, world)) return false;
    PerspectiveTransformInPlaceNumbersInput(ToCameraSpace(world), out);
    out.pos.x += x / record.rs->width * record.rs->GetRenderHalfWidth() * out.scale;
    return out.pos.z >= 0;
}

bool RoadRender::GetScreenPosition(const RoadDrawSegNew& record, double x, double y, double z,
                                   Point& out) const {
    Projected place;
    if (!ProjectOntoRoad(record, x, y, z, place)) return false;
    out = {place.pos.x, place.pos.y};
    return true;
}

void RoadRender::RenderBlockColorTransformNew(const RoadDrawSegNew& record, DisplayObj* sprite, int frame,
                                              double x, double y, double z, const SpriteStyle& style) {
    Projected place;
    if (!sprite || !ProjectOntoRoad(record, x, y, z, place)) return;
    const double unit = place.scale * RoadData::globalScale;
    SpriteStyle scaled = style;
    scaled.scale *= unit;
    RenderBlockColorTransformNewAbsolute(record, sprite, frame, place.pos.x + style.xoff * unit,
                                         place.pos.y + style.yoff * unit, scaled,
                                         (z - renderZPos) * RoadData::realZStep);
}

void RoadRender::RenderBlockColorTransformNewAbsolute(const RoadDrawSegNew& record, DisplayObj* sprite,
                                                      int frame, double screenX, double screenY,
                                                      const SpriteStyle& style, double distance) {
    if (const DisplayObjFrame* picture = sprite ? sprite->GetFrame(frame) : nullptr)
        RenderBlockColorTransformNewAbsolute_Gpu(record, *picture, {screenX, screenY}, style, distance);
}

void RoadRender::RenderBlockColorTransformNewAbsolute_Gpu(const RoadDrawSegNew& record,
                                                          const DisplayObjFrame& picture, Point at,
                                                          const SpriteStyle& style, double distance) const {
    if (distance < 0 || distance > style.fadeEnd || !picture.HasPicture()) return;
    const double scale = style.scale * picture.modifierOneOverScale;
    const double left = at.x + (style.xflip ? picture.GetXOffsetXF() : picture.xoffset) * scale;
    const double top = at.y + picture.yoffset * scale;
    const double width = picture.sourceRect.width * scale, fullHeight = picture.sourceRect.height * scale;
    const double height = useHeightClip ? std::min(fullHeight, record.highestY - top) : fullHeight;
    if (height <= 0) return;

    ColorTransform tint = style.colour ? *style.colour : ColorTransform();
    tint.alphaMultiplier *= GetOpacity(style, distance);
    const double bottomV = picture.v0 + height / fullHeight * (picture.v1 - picture.v0);
    gpu::RenderRectangle_Color(picture.gpuTexture, left, top, width, height,
                               style.xflip ? picture.u1 : picture.u0, picture.v0,
                               style.xflip ? picture.u0 : picture.u1, bottomV, &tint);
}

double RoadRender::GetOpacity(const SpriteStyle& style, double distance) const {
    double opacity = 1;
    if (distance >= style.fadeStart && style.fadeStart < style.fadeEnd)
        opacity -= (distance - style.fadeStart) / (style.fadeEnd - style.fadeStart);
    const double toBike = (targetZPos - renderZPos) * RoadData::realZStep;
    if (followsBike && style.letsBikeThrough && distance < toBike) opacity *= std::pow(distance / toBike, 2);
    return opacity;
}

void RoadRender::FillBlockRectangleAbsolute(Point at, double scale, const Rectangle& box, uint32_t colour) {
    Utils::FillRectangle({at.x + box.x * scale, at.y + box.y * scale, box.width * scale, box.height * scale},
                         colour);
}
