// Puts sprites on the road: billboards and game objects, the farthest first.
#include <algorithm>
#include <cmath>

#include "EditorPackage/RoadEditor/Road.h"
#include "EditorPackage/RoadEditor/RoadData.h"
#include "EditorPackage/RoadEditor/RoadRender.h"
#include "core/Numbers.h"
#include "core/Utils.h"
#include "game/GameVars.h"
#include "objects/GameObjects.h"
#include "render/TexturePackage/DisplayObj.h"
#include "render/gpu.h"

namespace {

// Animated billboards change their picture every second tick.
int GetFrame(const BillboardDef& billboard) {
    if (billboard.frameMin < 1 || billboard.frameMax < billboard.frameMin) return billboard.frame;
    return billboard.frameMin - 1 +
           GameVars::generalTimer / 2 % (billboard.frameMax - billboard.frameMin + 1);
}

double GetFade(const RoadRender::SpriteStyle& style, double distance) {
    if (distance < style.fadeStart || style.fadeStart >= style.fadeEnd) return 1;
    return 1 - (distance - style.fadeStart) / (style.fadeEnd - style.fadeStart);
}

}  // namespace

void RoadRender::AddGameObjects(int first) {
    for (const auto& go : GameObjects::objs) {
        if (!go->active || !go->is3DObject || go->zpos < first || go->zpos >= first + RoadData::objectMaxZ)
            continue;
        const int index = ToInt(go->zpos) - first;
        if (index >= numDrawSegs || roadDrawSegments[size_t(index)].depth <= 0) continue;
        go->roadObj.gameObject = go.get();
        roadDrawSegments[size_t(index)].objs.push_back(&go->roadObj);
    }
}

void RoadRender::SortAndRenderObjects(int count) {
    gpu::SetCurrentBlendMode(gpu::BLENDMODE_ALPHA);
    gpu::SetCurrentShader("colormul");
    sorted.clear();
    for (int i = std::min(count, numDrawSegs) - 1; i >= 1; --i) {
        for (RoadObj* obj : roadDrawSegments[size_t(i)].objs) {
            if (obj->gameObject) obj->zpos = obj->gameObject->zpos;
            obj->rds = &roadDrawSegments[size_t(i)];
            sorted.push_back(obj);
        }
    }
    // Records follow each other by distance, so only neighbours can be out of order.
    for (size_t i = 1; i < sorted.size(); ++i)
        for (size_t at = i; at > 0 && sorted[at - 1]->zpos < sorted[at]->zpos; --at)
            std::swap(sorted[at - 1], sorted[at]);
    for (RoadObj* obj : sorted) RenderRO(*obj);
}

void RoadRender::RenderRO(RoadObj& obj) {
    if (obj.editorObject) return RenderEditorObject(obj);
    if (obj.gameObject && !obj.gameObject->visible) return;
    if (obj.billboard)
        RenderBillboard(obj);
    else
        RenderGameObject(obj);
    if (RoadData::renderCollision) RenderBlockCollision(obj);
}

void RoadRender::RenderBillboard(const RoadObj& obj) {
    const BillboardDef& billboard = *obj.billboard;
    const double shown = obj.zmaxmod * 0.01;
    SpriteStyle style{.letsBikeThrough = followsBike};
    style.scale = billboard.origScale * obj.scale;
    style.fadeEnd = RoadData::billboardMaxZ * shown * RoadData::realZStep;
    style.fadeStart = style.fadeEnd - RoadData::billboardFadeRangeZ * RoadData::realZStep;
    if (billboard.parts.empty()) {
        style.xflip = obj.xflip;
        RenderBlockColorTransformNew(*obj.rds, billboard.dobj, GetFrame(billboard), obj.xpos, obj.ypos,
                                     obj.zpos, style);
    }
    for (const BillboardPart& part : billboard.parts) {
        style.xoff = part.xoff * style.scale, style.yoff = part.yoff * style.scale;
        RenderBlockColorTransformNew(*obj.rds, part.dobj, part.frame, obj.xpos, obj.ypos, obj.zpos, style);
    }
}

void RoadRender::RenderGameObject(RoadObj& obj) {
    GameObj& go = *obj.gameObject;
    if (go.roadRenderFunction) {
        go.roadRenderFunction(obj, *obj.rds, *this);
        return;
    }
    SpriteStyle style{.scale = go.scale, .xflip = go.xflip};
    style.fadeEnd = RoadData::objectMaxZ * RoadData::realZStep;
    style.fadeStart = style.fadeEnd - RoadData::objectFadeRangeZ * RoadData::realZStep;
    RenderBlockColorTransformNew(*obj.rds, go.dobj, ToInt(go.frame), go.xpos, go.ypos, go.zpos, style);
}

// Where it is touched: billboards in magenta, game objects in red.
void RoadRender::RenderBlockCollision(const RoadObj& obj) const {
    constexpr uint32_t magenta = 0x7FFF00FF, red = 0x7FFF0000;
    const GameObj* go = obj.gameObject;
    Projected place;
    if (!ProjectOntoRoad(*obj.rds, go ? go->xpos : obj.xpos, go ? go->ypos : obj.ypos,
                         go ? go->zpos : obj.zpos, place))
        return;
    const double scale =
        place.scale * RoadData::globalScale * (go ? go->scale : obj.billboard->origScale * obj.scale);
    for (const SimpleCollision& collision : go ? go->collisionData : obj.billboard->collisions) {
        const Rectangle box = collision.GetScaledRect(scale, obj.xflip);
        Utils::FillRectangle({place.x + box.x, place.y + box.y, box.width, box.height}, go ? red : magenta);
    }
}

bool RoadRender::ProjectOntoRoad(const RoadDrawSegNew& record, double x, double y, double z,
                                 Projected& out) const {
    Vector3 world;
    if (record.rs->width == 0 || !GetWorldPos({x, y, z}, world)) return false;
    const Projected middle = Project(ToCameraSpace(world));
    if (middle.depth < 0) return false;
    out = middle;
    out.x += x / record.rs->width * record.rs->GetRenderHalfWidth() * middle.scale;
    return true;
}

bool RoadRender::GetScreenPosition(const RoadDrawSegNew& record, double x, double y, double z,
                                   Point& out) const {
    Projected place;
    if (!ProjectOntoRoad(record, x, y, z, place)) return false;
    out = {place.x, place.y};
    return true;
}

void RoadRender::RenderBlockColorTransformNew(const RoadDrawSegNew& record, DisplayObj* sprite, int frame,
                                              double x, double y, double z, const SpriteStyle& style) {
    Projected place;
    if (!sprite || !ProjectOntoRoad(record, x, y, z, place)) return;
    const double unit = place.scale * RoadData::globalScale;
    SpriteStyle scaled = style;
    scaled.scale *= unit;
    RenderBlockColorTransformNewAbsolute(record, sprite, frame, place.x + style.xoff * unit,
                                         place.y + style.yoff * unit, scaled,
                                         (z - camera.z) * RoadData::realZStep);
}

void RoadRender::RenderBlockColorTransformNewAbsolute(const RoadDrawSegNew& record, DisplayObj* sprite,
                                                      int frame, double screenX, double screenY,
                                                      const SpriteStyle& style, double distance) {
    const DisplayObjFrame* picture = sprite ? sprite->GetFrame(frame) : nullptr;
    if (!picture || distance < 0 || distance > style.fadeEnd) return;
    const double scale = style.scale * picture->modifierOneOverScale;
    const double left = screenX + (style.xflip ? picture->xoffsetxf : picture->xoffset) * scale;
    const double top = screenY + picture->yoffset * scale;
    const double width = picture->sourceRect.width * scale, fullHeight = picture->sourceRect.height * scale;
    const double height = std::min(fullHeight, record.highestY - top);
    if (height <= 0) return;

    ColorTransform tint = style.colour ? *style.colour : ColorTransform();
    tint.alphaMultiplier *= GetFade(style, distance);
    const double toBike = (target.z - camera.z) * RoadData::realZStep;
    if (style.letsBikeThrough && distance < toBike) tint.alphaMultiplier *= std::pow(distance / toBike, 2);
    const double bottomV = picture->v0 + height / fullHeight * (picture->v1 - picture->v0);
    gpu::RenderRectangle_Color(picture->gpuTexture, left, top, width, height,
                               style.xflip ? picture->u1 : picture->u0, picture->v0,
                               style.xflip ? picture->u0 : picture->u1, bottomV, &tint);
}
