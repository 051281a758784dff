/*
 * Passes an entity whose kind the caller doesn't know to the view for its real class, which
 * dynamic_cast finds. An entity that is no object, line or joint is simply not drawn. Moving and
 * copying also touch the links between entities: an object that moves tells the level, so that
 * joints can follow, and a copied joint has its links turned to the copies.
 */
#include "EditorPackage/view/EdEntity.h"

#include <algorithm>

#include "EditorPackage/shell/EditorLevel.h"
#include "EditorPackage/view/EdJointView.h"
#include "EditorPackage/view/EdLineView.h"
#include "EditorPackage/view/EdObjView.h"
#include "EditorPackage/widgets/EditorLayers.h"

void EdEntity::Render(const EditableObjectBase& entity) {
    if (const auto* obj = dynamic_cast<const EdObj*>(&entity)) EdObjView::Render(*obj);
    if (const auto* line = dynamic_cast<const EdLine*>(&entity)) EdLineView::RenderInner(*line);
    if (const auto* joint = dynamic_cast<const EdJoint*>(&entity)) EdJointView::Render(*joint);
}

void EdEntity::RenderHighlighted(const EditableObjectBase& entity, int kind) {
    if (const auto* obj = dynamic_cast<const EdObj*>(&entity)) EdObjView::RenderHighlighted(*obj, kind);
    if (const auto* line = dynamic_cast<const EdLine*>(&entity)) EdLineView::RenderHighlighted(*line, kind);
    if (const auto* joint = dynamic_cast<const EdJoint*>(&entity))
        EdJointView::RenderHighlighted(*joint, kind);
}

bool EdEntity::HitTest(const EditableObjectBase& entity, int x, int y) {
    const auto* joint = dynamic_cast<const EdJoint*>(&entity);
    return joint && EdJointView::HitTest(*joint, x, y);
}

bool EdEntity::HitTestRectangle(const EditableObjectBase& entity, const Rectangle& r) {
    // Joints answer before the layer is looked at, so a hidden layer doesn't keep them from being
    // caught.
    if (const auto* joint = dynamic_cast<const EdJoint*>(&entity))
        return EdJointView::HitTestRectangle(*joint, r);
    if (!EditorLayers::IsVisible(entity.GetCurrentLayer())) return false;
    // One point inside is enough, but an edge that merely crosses the rectangle doesn't count.
    if (const auto* line = dynamic_cast<const EdLine*>(&entity))
        return std::ranges::any_of(line->points, [&](Point point) { return r.Contains(point); });
    return r.Contains(entity.GetCentreHandle());
}

void EdEntity::MoveBy(EditableObjectBase& entity, double dx, double dy) {
    entity.MoveBy(dx, dy);
    if (dynamic_cast<EdObj*>(&entity)) EditorLevel::UpdateJoints_ObjectMoved(entity.id, dx, dy);
}

void EdEntity::UpdateLinkages(EditableObjectBase& entity) {
    auto* joint = dynamic_cast<EdJoint*>(&entity);
    if (!joint) return;
    const EdJoint::Type kind = joint->type;
    // The links of these three types stay as they are.
    if (kind == EdJoint::Type_Mouse || kind == EdJoint::Type_Pulley || kind == EdJoint::Type_Line) return;
    for (std::string* link : {&joint->obj0Name, &joint->obj1Name}) {
        if (link->empty()) continue;
        // Without a copy the old link stays. If a joint links A and B and only A was copied, the
        // new joint holds the copy of A and the original B.
        if (const EntityPtr copy = EditorLevel::GetAnyObjectByPreviousId(*link)) *link = copy->id;
    }
}
