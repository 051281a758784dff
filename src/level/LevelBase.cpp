/*
 * Builds the entities of a level or template from XML and finds them again by id, index or type.
 * EntitiesFromXML empties the lists before they are filled, so a second read replaces the first.
 * Objects in groups are looked up in PhysObjs::objectDefs, which has to be filled beforehand. The
 * lookups return raw pointers to entities that the lists keep alive, and null when nothing
 * matches.
 */
#include "level/LevelBase.h"

#include <algorithm>

#include "core/Utils.h"
#include "core/XmlHelper.h"
#include "level/Levels.h"
#include "objects/PhysObjs.h"
#include "platform/Xml.h"

namespace {

constexpr int idDigits = 20;

// The file's parameters are laid over the defaults, a parameter text.
std::shared_ptr<EdObj> ReadObject(const XmlElement& element, const std::string& defaults) {
    const std::string parameters = XmlHelper::GetAttrString(element.Attribute("params"));
    // In the joined text the later value wins: defaults "a=1,b=2" and parameters "b=3" give a=1
    // and b=3, in the order of the defaults.
    auto obj = Levels::CreateLevelObjInstanceAt(
        XmlHelper::GetAttrString(element.Attribute("type")), XmlHelper::GetAttrNumber(element.Attribute("x")),
        XmlHelper::GetAttrNumber(element.Attribute("y")), XmlHelper::GetAttrNumber(element.Attribute("rot")),
        XmlHelper::GetAttrNumber(element.Attribute("scale"), 1), "",
        defaults.empty() ? parameters : defaults + "," + parameters, element.Attribute("xflip") == "true");
    obj->id = XmlHelper::GetAttrString(element.Attribute("id"));
    return obj;
}

void ReadObjects(const XmlElement& parent, LevelBase& level) {
    level.instances.clear();
    level.undefinedInstances.clear();
    for (const XmlElement& group : parent.Children("objgroup")) {
        for (const XmlElement& element : group.Children("obj")) {
            // A known type gets its definition's parameters beneath its own. An unknown one is
            // kept apart with its own alone.
            if (const PhysObj* definition =
                    PhysObjs::objectDefs.FindByName(element.Attribute("type").value_or("")))
                level.instances.push_back(ReadObject(element, definition->GetInstanceParamsAsString()));
            else
                level.undefinedInstances.push_back(ReadObject(element, ""));
        }
    }
    // Objects outside a group skip the lookup: they count as instances whatever their type, and
    // get no defaults from a definition.
    for (const XmlElement& element : parent.Children("obj"))
        level.instances.push_back(ReadObject(element, ""));
}

std::shared_ptr<EdLine> ReadLine(const XmlElement& element) {
    auto line = std::make_shared<EdLine>();
    line->id = XmlHelper::GetAttrString(element.Attribute("id"));
    line->type = XmlHelper::GetAttrInt(element.Attribute("type"));
    // Points of several runs form one line, in document order.
    for (const XmlElement& run : element.Children("points"))
        for (const Point& point : Utils::PointArrayFromString(run.Attribute("a").value_or("")))
            line->points.push_back(point);
    // Changes only settings that a new EdLine already has; other names in the text are ignored.
    line->objParameters.ValuesFromString(XmlHelper::GetAttrString(element.Attribute("params")));
    return line;
}

}  // namespace

void LevelBase::FromXML(const XmlElement& element) {
    IdFromXML(element);
    EntitiesFromXML(element);
}

void LevelBase::IdFromXML(const XmlElement& element) {
    id = XmlHelper::GetAttrString(element.Attribute("id"), "1");
}

void LevelBase::EntitiesFromXML(const XmlElement& element) {
    lines.clear();
    for (const XmlElement& line : element.Children("line")) lines.push_back(ReadLine(line));
    ReadObjects(element, *this);
    joints.clear();
    for (const XmlElement& group : element.Children("joints"))
        for (const XmlElement& joint : group.Children("joint"))
            joints.emplace_back(std::make_shared<EdJoint>())->FromXML(joint);
}

EdLine* LevelBase::GetLineByName(std::string_view lineId) const {
    const auto found = std::ranges::find(lines, lineId, &EdLine::id);
    return found == lines.end() ? nullptr : found->get();
}

EdLine* LevelBase::GetLineByIndex(int index) const {
    // The sign is tested before the cast, since -1 as size_t would be a huge index.
    return index >= 0 && index < int(lines.size()) ? lines[size_t(index)].get() : nullptr;
}

EdObj* LevelBase::GetObjectByType(std::string_view typeName) const {
    const auto found = std::ranges::find(instances, typeName, &EdObj::typeName);
    return found == instances.end() ? nullptr : found->get();
}

// A clash is also printed, so CreateNewUniqueID leaves a message for each draw that it has to
// repeat.
bool LevelBase::CheckIDForUniqueness(std::string_view entityId) const {
    if (!GetLineByName(entityId) && std::ranges::find(instances, entityId, &EdObj::id) == instances.end())
        return true;
    Utils::print("ERRRRROOORR: CheckIDForUniqueness");
    return false;
}

std::string LevelBase::CreateNewUniqueID() const {
    std::string newId;
    // The digits are drawn one at a time because a number of 20 digits can exceed 64 bits. A clash
    // starts over with the prefix and draws all of them anew.
    do {
        newId = "uid_";
        for (int i = 0; i < idDigits; ++i) newId += char('0' + Utils::RandBetweenInt(0, 9));
    } while (!CheckIDForUniqueness(newId));
    return newId;
}
