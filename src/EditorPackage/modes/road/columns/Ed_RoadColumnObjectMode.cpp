#include "EditorPackage/modes/road/columns/Ed_RoadColumnObjectMode.h"

#include "EditorPackage/RoadEditor/RoadRender.h"
#include "EditorPackage/shell/EditorUndo.h"
#include "EditorPackage/view/EditorDrawing.h"
#include "objects/PhysObj.h"
#include "render/TexturePackage/GraphicObjects.h"

namespace {

constexpr double crossArm = 3, previewScale = 0.05;

void RenderPreview(const EdObj& obj, Point at) {
    const PhysObj* definition = obj.GetDefinition();
    if (!definition || definition->graphics.empty() || !Defs::editorScreenRect.Contains(at)) return;
    const PhysObj_Graphic& graphic = definition->graphics.front();
    if (DisplayObj* sprite = GraphicObjects::GetDisplayObjByName(graphic.graphicName))
        sprite->RenderAtRotScaled_Graphics(graphic.frame, EditorDrawing::linesScreen, at.x, at.y,
                                           previewScale);
}

}  // namespace

Ed_RoadColumnObjectMode::Ed_RoadColumnObjectMode(int columnID, uint32_t fill, int width, double alpha)
    : Ed_RoadColumn("objects", columnID, fill, width, alpha) {
    isObjectColumn = true;
}

std::shared_ptr<Ed_RoadColumn> Ed_RoadColumnObjectMode::MakeEmpty() const {
    return std::make_shared<Ed_RoadColumnObjectMode>(id, color, 0, columnAlpha);
}

void Ed_RoadColumnObjectMode::CopyFrom(const Ed_RoadColumn& other) {
    Ed_RoadColumn::CopyFrom(other);
    objects = CloneAll(static_cast<const Ed_RoadColumnObjectMode&>(other).objects);
}

void Ed_RoadColumnObjectMode::ScaleAll(double factor) {
    Ed_RoadColumn::ScaleAll(factor);
    for (const auto& obj : objects) obj->z *= factor;
}

Point Ed_RoadColumnObjectMode::GetScreenPoint(const EdObj& obj, const ShownStretch& shown) const {
    return {double(GetScreenXpos(obj.x)), double(shown.GetScreenYpos(obj.z))};
}

void Ed_RoadColumnObjectMode::Render(const ShownStretch& shown) const {
    const RoadBlockBase fakeRB;  // as long as a new road, whatever this one's length
    EditorDrawing::FillRectangle(GetBlockRect(fakeRB, shown), color, columnAlpha);
    for (const auto& obj : objects) {
        const Point at = GetScreenPoint(*obj, shown);
        EditorDrawing::RenderCross(at, crossArm, 0xffffff);
        RenderPreview(*obj, at);
        for (const auto& companion : RoadRender::GetEditorPreviews(*obj))
            RenderPreview(*companion, GetScreenPoint(*companion, shown));
    }
}
