/*
 * Pairs each live entity with a duplicate made at the press, and copies position and shape back
 * from it before every step but the first. Take comes first, then BeginStep before each change;
 * IsLost compares the undo history's length with the one last recorded.
 */
#include "EditorPackage/modes/Grip.h"

#include "EditorPackage/shell/EditorUndo.h"

namespace {

// What a drag can change of it.
void PutBack(EditableObjectBase& entity, const EditableObjectBase& atPress) {
    if (auto* obj = dynamic_cast<EdObj*>(&entity)) {
        const auto& before = static_cast<const EdObj&>(atPress);
        // Assigns only the Stance part, so the object's other members keep their present values; x
        // and y are copied separately.
        static_cast<Stance&>(*obj) = before;
        obj->x = before.x;
        obj->y = before.y;
    } else if (auto* line = dynamic_cast<EdLine*>(&entity)) {
        line->points = static_cast<const EdLine&>(atPress).points;
    } else if (auto* joint = dynamic_cast<EdJoint*>(&entity)) {
        joint->StandLike(static_cast<const EdJoint&>(atPress));
    }
}

}  // namespace

void Grip::Take(EntityList entities) {
    const EdJointList& joints = EditorLevel::GetCurrentLevelJoints();
    entities.insert(entities.end(), joints.begin(), joints.end());
    held.clear();
    for (const EntityPtr& entity : entities) held.push_back({entity, entity->Duplicate()});
    undoSteps = EditorUndo::undoList.size();
    begun = false;
}

void Grip::BeginStep() {
    if (begun) {
        for (const Held& each : held) PutBack(*each.entity, *each.atPress);
        return;
    }
    begun = true;
    EditorUndo::UndoTakeSnapshot();
    // Recorded again after the snapshot, or the drag's own undo step would make IsLost true.
    undoSteps = EditorUndo::undoList.size();
}

bool Grip::IsLost() const {
    return held.empty() || EditorUndo::undoList.size() != undoSteps;
}
