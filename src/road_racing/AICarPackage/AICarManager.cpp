#include "road_racing/AICarPackage/AICarManager.h"

#include <algorithm>

#include "EditorPackage/RoadEditor/RoadData.h"
#include "core/Config.h"
#include "core/DataFiles.h"
#include "core/Numbers.h"
#include "core/Utils.h"
#include "core/XmlHelper.h"
#include "road_racing/AICarPackage/AiCarSportBikeRacer.h"
#include "road_racing/AICarPackage/AiCarTraffic.h"

namespace {

void ReadType(const XmlElement& element) {
    AICarType& type = AICarManager::AddCar(XmlHelper::GetAttrString(element.Attribute("name")),
                                           XmlHelper::GetAttrString(element.Attribute("clip")),
                                           XmlHelper::GetAttrNumber(element.Attribute("scale"), 1));
    type.aiCarClassName = XmlHelper::GetAttrString(element.Attribute("aiclass"));
    const auto speed = XmlHelper::GetAttrNumbers<2>(element.Attribute("speed"));
    type.SetSpeedRange(speed[0] * AICarManager::aiBaseSpeed, speed[1] * AICarManager::aiBaseSpeed);
    const auto lanes = XmlHelper::GetAttrNumbers<4>(element.Attribute("lanechange"), {1, 2, 10, 1});
    type.laneChangeMinTimeSeconds = lanes[0];
    type.laneChangeMaxTimeSeconds = lanes[1];
    type.laneChangeVelocity = lanes[2];
    type.laneChangeMaxLanesToChange = ToInt(lanes[3]);
    for (const XmlElement& colour : element.Children("color"))
        type.AddColorIndex(XmlHelper::GetAttrInt(colour.Attribute("col")));
}

void ReadGroup(const XmlElement& element) {
    AICarGroup& group = AICarManager::groups.emplace_back();
    group.name = XmlHelper::GetAttrString(element.Attribute("name"));
    for (const XmlElement& car : element.Children("car"))
        group.carList.push_back(XmlHelper::GetAttrString(car.Attribute("type")));
}

void XMLLoaded(const XmlDocument& document, const std::function<void()>& onReloadCB) {
    AICarManager::DecodeXML(document.Root());
    if (onReloadCB) onReloadCB();
}

template <class Entry>
const Entry* Find(const std::vector<Entry>& entries, std::string_view name) {
    const auto found = std::ranges::find(entries, name, &Entry::name);
    if (found != entries.end()) return &*found;
    Utils::print("no vehicles are called ", name);
    return nullptr;
}

}  // namespace

void AICarManager::InitOnce(const std::function<void()>& callback) {
    DecodeXML(RoadData::GetXML());
    if (callback) callback();
}

void AICarManager::DecodeXML(const XmlElement& root) {
    aiBaseSpeed = XmlHelper::GetAttrNumber(root.FirstChild("aicarbase").Attribute("speed"), 1);
    list.clear();
    groups.clear();
    for (const XmlElement& element : root.Children("aicar")) ReadType(element);
    for (const XmlElement& element : root.Children("aicargroup")) ReadGroup(element);
}

void AICarManager::ReloadXML(const std::function<void()>& callback) {
    if (!Config::load_vars_data) return;
    if (const auto document = DataFiles::ReadAgain("Road_Data.xml")) XMLLoaded(*document, callback);
}

const AICarType* AICarManager::GetCarTypeByName(std::string_view name) {
    return Find(list, name);
}

const AICarGroup* AICarManager::GetGroupByName(std::string_view name) {
    return Find(groups, name);
}

std::unique_ptr<AICarBase> AICarManager::GetInstanceFromString(std::string_view className) {
    if (className == "AiCarSportBikeRacer") return std::make_unique<AiCarSportBikeRacer>();
    if (className == "AiCarTraffic") return std::make_unique<AiCarTraffic>();
    if (className == "AiCarRallyCar") return std::make_unique<AiCarRallyCar>();
    Utils::print("nobody drives an ", className);
    return nullptr;
}

std::string AICarManager::GetGroupListString() {
    return Utils::JoinNames(groups);
}

const AICarType* AICarManager::GetRandomType() {
    return list.empty() ? nullptr : &Utils::RandElement(list);
}

AICarType& AICarManager::AddCar(const std::string& name, const std::string& clipBaseName, double scale) {
    AICarType& type = list.emplace_back();
    type.name = name;
    type.clipBaseName = clipBaseName;
    type.scale = scale;
    return type;
}
