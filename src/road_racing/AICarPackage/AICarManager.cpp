#include "road_racing/AICarPackage/AICarManager.h"

#include <algorithm>
#include <map>

#include "EditorPackage/RoadEditor/RoadData.h"
#include "core/Numbers.h"
#include "core/Utils.h"
#include "core/XmlHelper.h"
#include "road_racing/AICarPackage/AiCarSportBikeRacer.h"

namespace {

AICarType ReadType(const XmlElement& element, double baseSpeed) {
    AICarType type;
    type.name = XmlHelper::GetAttrString(element.Attribute("name"));
    type.clipBaseName = XmlHelper::GetAttrString(element.Attribute("clip"));
    type.scale = XmlHelper::GetAttrNumber(element.Attribute("scale"), 1);
    type.aiCarClassName = XmlHelper::GetAttrString(element.Attribute("aiclass"));
    const auto speed = XmlHelper::GetAttrNumbers<2>(element.Attribute("speed"));
    type.speedMin = speed[0] * baseSpeed;
    type.speedMax = speed[1] * baseSpeed;
    const auto lanes = XmlHelper::GetAttrNumbers<4>(element.Attribute("lanechange"), {1, 2, 10, 1});
    type.laneChangeMinTimeSeconds = lanes[0];
    type.laneChangeMaxTimeSeconds = lanes[1];
    type.laneChangeVelocity = lanes[2];
    type.laneChangeMaxLanesToChange = ToInt(lanes[3]);
    return type;
}

template <class Entry>
const Entry* Find(const std::vector<Entry>& entries, std::string_view name) {
    const auto found = std::ranges::find(entries, name, &Entry::name);
    if (found != entries.end()) return &*found;
    Utils::print("no vehicles are called ", name);
    return nullptr;
}

}  // namespace

void AICarManager::InitOnce() {
    const XmlElement root = RoadData::GetXML();
    const double baseSpeed = XmlHelper::GetAttrNumber(root.FirstChild("aicarbase").Attribute("speed"), 1);
    list.clear();
    for (const XmlElement& element : root.Children("aicar")) list.push_back(ReadType(element, baseSpeed));
    groups.clear();
    for (const XmlElement& element : root.Children("aicargroup")) {
        AICarGroup& group = groups.emplace_back();
        group.name = XmlHelper::GetAttrString(element.Attribute("name"));
        for (const XmlElement& car : element.Children("car"))
            group.carList.push_back(XmlHelper::GetAttrString(car.Attribute("type")));
    }
}

const AICarType* AICarManager::GetCarTypeByName(std::string_view name) {
    return Find(list, name);
}

const AICarGroup* AICarManager::GetGroupByName(std::string_view name) {
    return Find(groups, name);
}

std::unique_ptr<AICarBase> AICarManager::GetInstanceFromString(std::string_view className) {
    using Make = std::unique_ptr<AICarBase> (*)();
    static const std::map<std::string_view, Make> classes{
        {"AiCarSportBikeRacer",
         []() -> std::unique_ptr<AICarBase> { return std::make_unique<AiCarSportBikeRacer>(); }},
    };
    const auto found = classes.find(className);
    if (found != classes.end()) return found->second();
    Utils::print("nobody drives an ", className);
    return nullptr;
}

std::string AICarManager::GetGroupListString() {
    return Utils::JoinNames(groups);
}
