// Where the things of a level stand: the one answer for all that is drawn, hit, copied or centred. Some
// joints have no place of their own: a switch, a weld and a logic link stand between what they link.
#pragma once
#include <optional>
#include <vector>

#include "level/LevelBase.h"

class EntityPlaces {
public:
    // An object's place; the middle of a line's points, and of a joint's ends. None for a joint that has
    // none. What it links is looked up in the group, which without one is the level that is being edited.
    static std::optional<Point> Get(const EditableObjectBase& entity);
    static std::optional<Point> Get(const EditableObjectBase& entity, const LevelBase& group);

    // The anchors of a joint, or else the places of what it links.
    static std::vector<Point> GetEnds(const EdJoint& joint);
    // As far as it is found: an object, else a line, else another joint.
    static std::vector<Point> GetLinkedPlaces(const EdJoint& joint);
};
