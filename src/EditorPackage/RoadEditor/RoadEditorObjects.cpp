// Puts a level's placed objects on the road as pictures, for the road editor's preview.
#include "EditorPackage/RoadEditor/Road.h"
#include "EditorPackage/RoadEditor/RoadRender.h"
#include "core/Numbers.h"
#include "level/EdObj.h"
#include "objects/InitFunctions.h"
#include "objects/PhysObj.h"
#include "render/TexturePackage/GraphicObjects.h"

// Looks for a function named after the object's init function plus "_EDITOR" and makes a new
// object of each item it returns. Without a definition or such a function the result is empty.
std::vector<std::shared_ptr<EdObj>> RoadRender::GetEditorPreviews(const EdObj& placed) {
    const PhysObj* definition = placed.GetDefinition();
    const auto* list =
        definition ? EditorPreviewFunctions::Find(definition->initFunctionName + "_EDITOR") : nullptr;
    if (!list) return {};

    GameObj go;
    go.xpos = placed.x;
    go.initParams = placed.objParameters.ToStringAll();
    std::vector<std::shared_ptr<EdObj>> companions;
    for (const EditorPreviewItem& item : (*list)(go)) {
        EdObj& companion = *companions.emplace_back(std::make_shared<EdObj>());
        companion.typeName = item.name;
        companion.x = item.x;
        // Only z is relative: an item at 5 beside an object at 120 lands at 125, while its x is
        // used as given.
        companion.z = placed.z + item.z;
    }
    return companions;
}

void RoadRender::AddEditorRoadObjects(std::span<const std::shared_ptr<EdObj>> placed) {
    for (const auto& obj : placed) {
        RoadDrawSegNew* record = FindRecord(obj->z);
        // An object that is out of view or not ahead of the camera is left out together with its
        // companions.
        if (!record || record->perspectiveTransformedPos.z <= 0) continue;
        AddEditorObject(*obj, *record);
        // The records hold bare pointers, so previews keeps the companions alive until the next
        // SetupRender clears it.
        for (const auto& companion : GetEditorPreviews(*obj))
            if (RoadDrawSegNew* own = FindRecord(companion->z))
                AddEditorObject(*previews.emplace_back(companion), *own);
    }
}

// None for a distance that is out of view.
RoadDrawSegNew* RoadRender::FindRecord(double z) {
    // Near the road's end fewer records are filled: from segment 100 with 200 of them, z must stay
    // below 300 although render_z1 is 600.
    const bool isInView = z >= render_z0 && z < std::min(render_z1, render_z0 + numDrawSegs);
    return isInView ? &roadDrawSegments[size_t(ToInt(z) - render_z0)] : nullptr;
}

void RoadRender::AddEditorObject(EdObj& placed, RoadDrawSegNew& record) {
    if (!placed.roadObj) placed.roadObj = std::make_shared<RoadObj>();
    // Stored negated; RenderEditorObject turns the sign back.
    placed.y = -road.GetRoadAbsHeight(placed.z);
    placed.roadObj->editorObject = &placed;
    placed.roadObj->zpos = placed.z;
    record.AddObj(*placed.roadObj);
}

// Where the race will put it, and as large.
void RoadRender::RenderEditorObject(const RoadObj& obj) {
    const EdObj& placed = *obj.editorObject;
    const PhysObj* definition = placed.GetDefinition();
    if (!definition || definition->graphics.empty()) return;
    GameObj go;
    go.physobj = definition;
    go.xpos = placed.x;
    go.zpos = placed.z;
    go.scale = placed.scale;
    // InitRoadObject may change go, so x and scale are read from it afterwards, while height and
    // distance stay those of the placed object.
    if (!KeepsPlacement::Find(definition->initFunctionName)) go.InitRoadObject();
    const PhysObj_Graphic& graphic = definition->graphics.front();
    RenderBlockColorTransformNew(*obj.rds, GraphicObjects::GetDisplayObjByName(graphic.graphicName),
                                 graphic.frame, go.xpos, -placed.y, placed.z,
                                 {.scale = go.scale, .xflip = placed.isXFlipped});
}
