// What of the level lies under the mouse, or in a box.
#include <algorithm>
#include <cmath>

#include "EditorPackage/modes/PointList.h"
#include "EditorPackage/shell/EditorLevel.h"
#include "EditorPackage/shell/EditorMouse.h"
#include "EditorPackage/shell/SharedModeState.h"
#include "EditorPackage/view/EdEntity.h"
#include "EditorPackage/view/EdObjView.h"
#include "EditorPackage/view/EditorView.h"
#include "EditorPackage/view/RaceOrder.h"
#include "EditorPackage/widgets/EditorLayers.h"
#include "core/Utils.h"
#include "level/PolyMaterials.h"
#include "level/Polyline.h"
#include "objects/PhysObj.h"
#include "physics/terrain/GameObjPolyRenderer.h"

namespace {

constexpr double hoverDistance = 3;  // world units

// The list comes by value, so the level's own list stays whole and the result keeps its order.
template <class List>
List FindInRectangle(List list, const Rectangle& r) {
    std::erase_if(list, [&](const auto& entity) { return !EdEntity::HitTestRectangle(*entity, r); });
    return list;
}

bool IsGround(const EdLine& line) {
    const PolyMaterial* material = line.GetCurrentPolyMaterial();
    return material && material->initType == "surface";
}

// Within two units of an edge, and within two pixels however small it is shown.
bool IsOnPath(EdLine& line, Point place) {
    // At a zoom of 0.5 the reach is 2 / 0.5 = 4 units, which is two pixels. At a zoom of 2 it
    // stays at two units, which is four pixels.
    return line.IsPath() && line.PointOnLine(place.x, place.y, 2 / std::min(EditorView::zoom, 1.0));
}

// On an edge, or in the earth that is drawn below.
bool IsInGround(const EdLine::Points& ground, Point place) {
    if (PointList::FindEdge(ground, place, false) != -1) return true;
    for (size_t i = 0; i + 1 < ground.size(); ++i) {
        const Point from = ground[i], to = ground[i + 1];
        // The left end belongs to the edge and the right end does not, so a shared corner is
        // tested once. Edges that are vertical or run to the left are skipped, which also keeps
        // the division below from dividing by zero.
        if (place.x < from.x || place.x >= to.x) continue;
        // y grows downwards, so a positive depth is below the surface. On an edge from (0, 100) to
        // (200, 200) the surface at x 50 is at y 125, and a place at y 140 is 15 deep.
        const double depth = place.y - std::lerp(from.y, to.y, (place.x - from.x) / (to.x - from.x));
        if (depth >= 0 && depth < GameObjPolyRenderer::fillDepth) return true;
    }
    return false;
}

// What counts as a hit depends on the material: the earth below the edge for ground, the earth
// shape for a ceiling, only the edge for an outline, and the inside for the rest, lines without a
// material included. Paths are left to IsOnPath.
bool HoldsPlace(EdLine& line, Point place) {
    if (line.IsPath()) return false;
    if (IsGround(line)) return IsInGround(line.GetGround(), place);
    const PolyMaterial* material = line.GetCurrentPolyMaterial();
    if (material && material->initType == "ceiling") return Polyline::Contains(line.GetEarth(), place);
    const bool isOutline = material && material->edType == "outline";
    return isOutline ? line.PointOnLine(place.x, place.y) : line.PointInPoly(place.x, place.y);
}

// The one in front.
int FindVisibleLine(bool (*test)(EdLine& line, Point place), Point place) {
    if (EditorMouse::IsOverPanel()) return -1;
    const EdLineList& lines = EditorLevel::GetCurrentLevelLines();
    for (const EntityPtr& entity : RaceOrder::Sort({}, lines)) {
        const auto line = std::static_pointer_cast<EdLine>(entity);
        // The search runs in drawing order, but callers index the level's own list, so the line's
        // place is looked up there.
        if (EditorLayers::IsVisible(line->GetCurrentLayer()) && test(*line, place))
            return int(std::ranges::find(lines, line) - lines.begin());
    }
    return -1;
}

}  // namespace

void LineSelection::Lines_SelectLineByArea(double x, double y) {
    currentLineIndex = FindVisibleLine(IsOnPath, {x, y});  // a path is hard to hit
    if (currentLineIndex == -1) currentLineIndex = FindVisibleLine(HoldsPlace, {x, y});
    // A point index only has meaning within its line, so a newly hit line starts without a chosen
    // point.
    if (currentLineIndex != -1) currentPointIndex = -1;
}

// Joints come before objects and objects before lines. Joints and lines are tested in world units,
// objects by the pixel on the screen, so both pairs must describe the same place.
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
    if (EditorMouse::IsOverPanel()) return nullptr;
    for (const EdJointPtr& joint : GetCurrentLevelJoints())
        if (EdEntity::HitTest(*joint, wx, wy)) return joint;
    return nullptr;
}

EdLinePtr EditorLevel::HitTestLineArea(double wx, double wy) {
    // Asking also selects: the current line becomes the one that was hit, or -1 when there is
    // none.
    LineSelection::Lines_SelectLineByArea(wx, wy);
    const int index = LineSelection::currentLineIndex;
    return index < 0 ? nullptr : GetCurrentLevelLines()[size_t(index)];
}

EdObjPtr EditorLevel::HitTestPhysObjGraphics(double sx, double sy, bool physicsOnly) {
    if (EditorMouse::IsOverPanel()) return nullptr;
    for (const EntityPtr& entity : RaceOrder::Sort(GetCurrentLevelInstances())) {
        const auto obj = std::static_pointer_cast<EdObj>(entity);
        const PhysObj* definition = obj->GetDefinition();
        // An object whose type has no definition cannot be hit. With physicsOnly, those without
        // physics let the mouse through to what lies behind them.
        if (!definition || (physicsOnly && !definition->hasPhysics)) continue;
        if (EditorLayers::CanSelect(obj->GetCurrentLayer()) && EdObjView::CoversPixel(*obj, sx, sy))
            return obj;
    }
    return nullptr;
}

EntityList EditorLevel::DragBoxAnyObject(const Rectangle& r) {
    return FindInRectangle(GetAllObjectsList(), r);
}

EdObjList EditorLevel::ObjectsHitTestRectangle(const Rectangle& r) {
    return FindInRectangle(GetCurrentLevelInstances(), r);
}

// Takes the first line in the level's order that has a point within reach, not the one in front.
// If no line has one, both indices end at -1, as the last search has then left the point index
// there.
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
