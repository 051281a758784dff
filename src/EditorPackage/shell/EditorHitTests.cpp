// What of the level lies under the mouse, or in a box.
#include <algorithm>
#include <ranges>

#include "EditorPackage/modes/PointList.h"
#include "EditorPackage/shell/EditorLevel.h"
#include "EditorPackage/shell/SharedModeState.h"
#include "EditorPackage/view/EdEntity.h"
#include "EditorPackage/view/EdObjView.h"
#include "EditorPackage/widgets/EditorLayers.h"
#include "core/Utils.h"
#include "level/PolyMaterials.h"
#include "objects/PhysObj.h"

namespace {

constexpr double hoverDistance = 3;  // world units

template <class List>
List FindInRectangle(List list, const Rectangle& r) {
    std::erase_if(list, [&](const auto& entity) { return !EdEntity::HitTestRectangle(*entity, r); });
    return list;
}

bool HoldsPlace(EdLine& line, double x, double y) {
    if (!EditorLayers::IsVisible(line.GetCurrentLayer())) return false;
    const PolyMaterial* material = line.GetCurrentPolyMaterial();
    return material && material->edType == "outline" ? line.PointOnLine(x, y) : line.PointInPoly(x, y);
}

}  // namespace

void LineSelection::Lines_SelectLineByArea(double x, double y) {
    const EdLineList& lines = EditorLevel::GetCurrentLevelLines();
    const auto found =
        std::ranges::find_if(lines, [=](const EdLinePtr& line) { return HoldsPlace(*line, x, y); });
    currentLineIndex = found == lines.end() ? -1 : int(found - lines.begin());
    if (currentLineIndex != -1) currentPointIndex = -1;
}

EntityPtr EditorLevel::HitTestAnyObject(double wx, double wy, double sx, double sy) {
    if (EntityPtr joint = HitTestJoint(wx, wy)) return joint;
    return HitTestAnyObjectNoJoints(wx, wy, sx, sy);
}

EntityPtr EditorLevel::HitTestAnyObjectNoJoints(double wx, double wy, double sx, double sy) {
    if (EntityPtr obj = HitTestPhysObjGraphics(sx, sy)) return obj;
    return HitTestLineArea(wx, wy);
}

EdJointPtr EditorLevel::HitTestJoint(double wx, double wy) {
    return GetJointAtPosition(ToInt(wx), ToInt(wy));
}

EdJointPtr EditorLevel::GetJointAtPosition(int wx, int wy) {
    for (const EdJointPtr& joint : GetCurrentLevelJoints())
        if (EdEntity::HitTest(*joint, wx, wy)) return joint;
    return nullptr;
}

EdLinePtr EditorLevel::HitTestLineArea(double wx, double wy) {
    LineSelection::Lines_SelectLineByArea(wx, wy);
    const int index = LineSelection::currentLineIndex;
    return index < 0 ? nullptr : GetCurrentLevelLines()[size_t(index)];
}

EdObjPtr EditorLevel::HitTestPhysObjGraphics(double sx, double sy, bool physicsOnly) {
    for (const EdObjPtr& obj : GetCurrentLevelInstances() | std::views::reverse) {
        const PhysObj* definition = obj->GetDefinition();
        if (!definition || (physicsOnly && !definition->hasPhysics)) continue;
        if (!EditorLayers::IsLocked(obj->GetCurrentLayer()) && EdObjView::CoversPixel(*obj, sx, sy))
            return obj;
    }
    return nullptr;
}

EntityList EditorLevel::DragBoxAnyObject(const Rectangle& r) {
    return FindInRectangle(GetAllObjectsList(), r);
}

EdJointList EditorLevel::JointsHitTestRectangle(const Rectangle& r) {
    return FindInRectangle(GetCurrentLevelJoints(), r);
}

EdLineList EditorLevel::LinesHitTestRectangle(const Rectangle& r) {
    return FindInRectangle(GetCurrentLevelLines(), r);
}

EdObjList EditorLevel::ObjectsHitTestRectangle(const Rectangle& r) {
    return FindInRectangle(GetCurrentLevelInstances(), r);
}

void EditorLevel::Lines_GetCurrentPointUnderCursor(double x, double y) {
    hoverLineIndex = hoverPointIndex = -1;
    const EdLineList& lines = GetCurrentLevelLines();
    for (size_t i = 0; i < lines.size(); ++i) {
        hoverPointIndex = PointList::FindFirstPoint(lines[i]->points, {x, y}, hoverDistance);
        if (hoverPointIndex == -1) continue;
        hoverLineIndex = int(i);
        return;
    }
}
