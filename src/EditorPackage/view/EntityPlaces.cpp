/*
 * Finds the point at which an object, line or joint stands. Objects and lines answer for
 * themselves, while a joint is placed by its anchors or, if its type has none, by the things it
 * links. Those may be joints again, so GetPlace, GetJointEnds and GetLinked call each other in
 * turn, with a count that falls at each link and ends the search.
 */
#include "EditorPackage/view/EntityPlaces.h"

#include <algorithm>

#include "EditorPackage/shell/EditorLevel.h"
#include "core/PointMath.h"

namespace {

using Points = std::vector<Point>;

constexpr int longestChain = 4;  // of joints that link joints, which may run in a circle

// Gives the first entry with this id, or null. The entry still belongs to the list.
template <class List>
const EditableObjectBase* FindIn(const List& list, const std::string& id) {
    const auto found = std::ranges::find(list, id, &EditableObjectBase::id);
    return found == list.end() ? nullptr : found->get();
}

// If an id occurs in several lists, objects win over lines and lines over joints.
const EditableObjectBase* Find(const LevelBase& group, const std::string& id) {
    if (const EditableObjectBase* obj = FindIn(group.instances, id)) return obj;
    if (const EditableObjectBase* line = FindIn(group.lines, id)) return line;
    return FindIn(group.joints, id);
}

std::optional<Point> GetPlace(const EditableObjectBase& entity, const LevelBase& group, int chain);

// Holds none, one or two places, that of obj0Name first. An empty name, an unknown id, a linked
// thing without a place or a used-up chain adds nothing, so a caller can't tell from a single
// place which side it belongs to.
Points GetLinked(const EdJoint& joint, const LevelBase& group, int chain) {
    Points places;
    for (const std::string* id : {&joint.obj0Name, &joint.obj1Name}) {
        // At 0 nothing more is looked up, which stops two joints that link each other.
        const EditableObjectBase* linked = id->empty() || chain == 0 ? nullptr : Find(group, *id);
        const auto place = linked ? GetPlace(*linked, group, chain - 1) : std::nullopt;
        if (place) places.push_back(*place);
    }
    return places;
}

Points GetJointEnds(const EdJoint& joint, const LevelBase& group, int chain) {
    if (joint.type == EdJoint::Type_Rev) return {joint.rev_pos};
    if (joint.type == EdJoint::Type_Distance) return {joint.dist_pos0, joint.dist_pos1};
    if (joint.type == EdJoint::Type_Prismatic) return {joint.prism_pos, joint.prism_pos1};
    return GetLinked(joint, group, chain);
}

std::optional<Point> GetPlace(const EditableObjectBase& entity, const LevelBase& group, int chain) {
    const auto* joint = dynamic_cast<const EdJoint*>(&entity);
    if (!joint) return entity.GetCentreHandle();
    const Points ends = GetJointEnds(*joint, group, chain);
    if (ends.empty()) return std::nullopt;
    // With ends (10, 0) and (30, 20) this is (20, 10). A single end is both front and back, and so
    // is the place itself.
    return (ends.front() + ends.back()) / 2;
}

// A level must be open, as the pointer is followed without a test.
const LevelBase& GetEditedLevel() {
    return *EditorLevel::GetCurrentLevel();
}

}  // namespace

std::optional<Point> EntityPlaces::Get(const EditableObjectBase& entity) {
    return Get(entity, GetEditedLevel());
}

std::optional<Point> EntityPlaces::Get(const EditableObjectBase& entity, const LevelBase& group) {
    return GetPlace(entity, group, longestChain);
}

std::vector<Point> EntityPlaces::GetEnds(const EdJoint& joint) {
    return GetJointEnds(joint, GetEditedLevel(), longestChain);
}

std::vector<Point> EntityPlaces::GetLinkedPlaces(const EdJoint& joint) {
    return GetLinked(joint, GetEditedLevel(), longestChain);
}
