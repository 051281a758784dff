/*
 * Looks up, removes and shifts the entities of the level at currentLevel. The lookups search the
 * level's lists of shared pointers and give null when nothing fits. Removals hand a test to
 * Remove, which goes on to take out the joints that have lost an end; only RemoveAllJoints empties
 * its list directly. KeepInWorld and UpdateJoints_ObjectMoved change coordinates in place.
 */
#include "EditorPackage/shell/EditorLevel.h"

#include <algorithm>
#include <array>
#include <set>

#include "EditorPackage/shell/SharedModeState.h"
#include "core/rules/Ranges.h"
#include "level/Levels.h"

namespace {

template <class List, class Field>
typename List::value_type FindBy(const List& list, Field field, std::string_view value) {
    const auto found = std::ranges::find(list, value, field);
    return found == list.end() ? nullptr : *found;
}

// True for a joint with an end at one of these ids. An empty one stands for the world.
bool LinksAny(const EditableObjectBase& entity, const std::set<std::string>& ids) {
    const auto* joint = dynamic_cast<const EdJoint*>(&entity);
    if (!joint) return false;
    // The check for an empty end matters because Remove also collects the ids of entities that
    // have none; without it, such a removal would take every joint that is tied to the world.
    return std::ranges::any_of(std::array{joint->obj0Name, joint->obj1Name},
                               [&](const std::string& end) { return !end.empty() && ids.contains(end); });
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

// Works in rounds: each takes out what the test picks and collects the ids, and the next picks the
// joints that link those ids. Removing object A that is held by joint J takes A, then J, then
// finds nothing, and that ends the recursion. Joints that link a removed joint would go in the
// same way.
bool EditorLevel::Remove(LevelBase& group, const EntityTest& isPicked) {
    std::set<std::string> ids;
    const auto takeOut = [&](const auto& entity) {
        const bool goes = isPicked(*entity);
        // An empty id is collected too, so that taking out an entity without one still counts as a
        // removal.
        if (goes) ids.insert(entity->id);
        return goes;
    };
    std::erase_if(group.instances, takeOut);
    std::erase_if(group.lines, takeOut);
    std::erase_if(group.joints, takeOut);
    if (ids.empty()) return false;
    Remove(group, [&](const EditableObjectBase& entity) { return LinksAny(entity, ids); });
    return true;
}

// Compares addresses and never follows the pointer, so null or an entity of another level removes
// nothing.
void EditorLevel::DeleteObject(const EditableObjectBase* entity) {
    Remove(*GetCurrentLevel(), [entity](const EditableObjectBase& other) { return &other == entity; });
}

void EditorLevel::RemoveByTypeNameFromLevelInstances(const std::string& name) {
    Remove(*GetCurrentLevel(), [&name](const EditableObjectBase& entity) {
        const auto* obj = dynamic_cast<const EdObj*>(&entity);
        return obj && obj->typeName == name;
    });
}

void EditorLevel::RemoveAllInstances() {
    Remove(*GetCurrentLevel(), [](const EditableObjectBase& entity) { return entity.classType == "obj"; });
}

void EditorLevel::RemoveAllLines() {
    Remove(*GetCurrentLevel(), [](const EditableObjectBase& entity) { return entity.classType == "line"; });
}

void EditorLevel::RemoveEverything() {
    // The joints go first, which leaves the rounds of Remove none to look for.
    RemoveAllJoints();
    RemoveAllInstances();
    RemoveAllLines();
    LineSelection::ClearLineSelection();
}

void EditorLevel::KeepInWorld() {
    // Looked up once. The range of an object's x serves for y as well, and for the points of lines
    // and joints.
    static const Range& world = *Ranges::Find(Ranges::OfAttributes().at("obj"), "x");
    const auto keep = [](Point& place) { place = {world.Limit(place.x), world.Limit(place.y)}; };
    for (const EdObjPtr& obj : GetCurrentLevelInstances()) {
        obj->x = world.Limit(obj->x);
        obj->y = world.Limit(obj->y);
    }
    for (const EdLinePtr& line : GetCurrentLevelLines()) std::ranges::for_each(line->points, keep);
    // All five anchors are limited whatever the type of the joint, including those its type has no
    // use for.
    for (const EdJointPtr& joint : GetCurrentLevelJoints())
        for (const auto anchor : {&EdJoint::rev_pos, &EdJoint::dist_pos0, &EdJoint::dist_pos1,
                                  &EdJoint::prism_pos, &EdJoint::prism_pos1})
            keep((*joint).*anchor);
}

void EditorLevel::UpdateJoints_ObjectMoved(const std::string& id, double dx, double dy) {
    // An empty name at a joint's end stands for the world, which doesn't move, so an empty id must
    // not match it.
    if (id.empty()) return;
    const auto move = [=](Point& anchor) { anchor = {anchor.x + dx, anchor.y + dy}; };
    for (const EdJointPtr& joint : GetCurrentLevelJoints()) {
        if (joint->type != EdJoint::Type_Distance) continue;
        // Two separate tests, since both ends may name the same object and then both anchors move:
        // with dx 5 and dy 0, one at (10, 20) goes to (15, 20).
        if (joint->obj0Name == id) move(joint->dist_pos0);
        if (joint->obj1Name == id) move(joint->dist_pos1);
    }
}

void EditorLevel::UpdateJoints_ObjectDeleted(const std::string& id) {
    // Takes only the joints that link the id and leaves the object itself to the caller.
    Remove(*GetCurrentLevel(), [&](const EditableObjectBase& entity) { return LinksAny(entity, {id}); });
}
