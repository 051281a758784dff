#include "EditorPackage/shell/EditorLevel.h"

#include <algorithm>

#include "EditorPackage/shell/SharedModeState.h"
#include "level/Levels.h"

namespace {

template <class List, class Field>
typename List::value_type FindBy(const List& list, Field field, std::string_view value) {
    const auto found = std::ranges::find(list, value, field);
    return found == list.end() ? nullptr : *found;
}

}  // namespace

Level* EditorLevel::GetCurrentLevel() {
    return Levels::GetLevel(currentLevel);
}

EntityList EditorLevel::GetAllObjectsList() {
    const Level& level = *GetCurrentLevel();
    EntityList all(level.joints.begin(), level.joints.end());
    all.insert(all.end(), level.lines.begin(), level.lines.end());
    all.insert(all.end(), level.instances.begin(), level.instances.end());
    return all;
}

EdObjPtr EditorLevel::GetInstanceById(std::string_view id) {
    return FindBy(GetCurrentLevelInstances(), &EdObj::id, id);
}

EntityPtr EditorLevel::GetAnyObjectById(std::string_view id) {
    if (EntityPtr joint = FindBy(GetCurrentLevelJoints(), &EdJoint::id, id)) return joint;
    if (EntityPtr line = FindBy(GetCurrentLevelLines(), &EdLine::id, id)) return line;
    return GetInstanceById(id);
}

EntityPtr EditorLevel::GetAnyObjectByPreviousId(std::string_view id) {
    return FindBy(GetAllObjectsList(), &EditableObjectBase::prev_id, id);
}

void EditorLevel::ClearAllPreviousIDs() {
    for (const EntityPtr& entity : GetAllObjectsList()) entity->prev_id.clear();
}

std::string EditorLevel::GetOrCreateUniqueID(EditableObjectBase& entity) {
    if (entity.id.empty()) entity.id = CreateNewUniqueID();
    return entity.id;
}

void EditorLevel::DeleteObject(const EditableObjectBase* entity) {
    const auto isIt = [entity](const auto& other) { return other.get() == entity; };
    std::erase_if(GetCurrentLevelInstances(), isIt);
    std::erase_if(GetCurrentLevelLines(), isIt);
    std::erase_if(GetCurrentLevelJoints(), isIt);
}

void EditorLevel::RemoveByTypeNameFromLevelInstances(const std::string& name) {
    std::erase_if(GetCurrentLevelInstances(), [name](const EdObjPtr& obj) { return obj->typeName == name; });
}

void EditorLevel::RemoveEverything() {
    RemoveAllJoints();
    GetCurrentLevelInstances().clear();
    GetCurrentLevelLines().clear();
    LineSelection::ClearLineSelection();
}

void EditorLevel::UpdateJoints_ObjectMoved(const std::string& id, double dx, double dy) {
    if (id.empty()) return;
    const auto move = [=](Point& anchor) { anchor = {anchor.x + dx, anchor.y + dy}; };
    for (const EdJointPtr& joint : GetCurrentLevelJoints()) {
        if (joint->type != EdJoint::Type_Distance) continue;
        if (joint->obj0Name == id) move(joint->dist_pos0);
        if (joint->obj1Name == id) move(joint->dist_pos1);
    }
}

void EditorLevel::UpdateJoints_ObjectDeleted(std::string id) {
    if (id.empty()) return;
    std::erase_if(GetCurrentLevelJoints(),
                  [&](const EdJointPtr& joint) { return joint->obj0Name == id || joint->obj1Name == id; });
}
