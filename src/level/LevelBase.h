// What a level and a layout template have in common: an id, and the objects, lines and joints placed in it.
#pragma once
#include <memory>
#include <string>
#include <string_view>
#include <vector>

#include "level/EdJoint.h"
#include "level/EdLine.h"
#include "level/EdObj.h"

class XmlElement;

using EdObjList = std::vector<std::shared_ptr<EdObj>>;
using EdLineList = std::vector<std::shared_ptr<EdLine>>;
using EdJointList = std::vector<std::shared_ptr<EdJoint>>;

class LevelBase {
public:
    // Reads the id and the entities. The object definitions and PolyDefs must be there.
    void FromXML(const XmlElement& element);

    // None when there isn't one.
    EdLine* GetLineByName(std::string_view lineId) const;
    EdLine* GetLineByIndex(int index) const;

    // False when a line or a placed object has the id already.
    bool CheckIDForUniqueness(std::string_view entityId) const;
    // "uid_" and 20 random digits, free in this level.
    std::string CreateNewUniqueID() const;

    std::string id;
    EdObjList instances;
    EdLineList lines;
    EdJointList joints;

    // Objects of the file whose definition is gone. They take no part in anything, but a save keeps them.
    EdObjList undefinedInstances;

protected:
    void IdFromXML(const XmlElement& element);
    void EntitiesFromXML(const XmlElement& element);

public:
    // Dormant: nothing in the game calls these.
    //
    // The first of that definition; none when there isn't one.
    EdObj* GetObjectByType(std::string_view typeName) const;
};

// A group of entities that the editor places in one go.
class LayoutTemplate : public LevelBase {};
