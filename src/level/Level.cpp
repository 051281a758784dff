#include "level/Level.h"

#include "EditorPackage/RoadEditor/RoadLayout.h"
#include "core/ByteArray.h"
#include "core/XmlHelper.h"
#include "platform/Xml.h"

Level::Level() = default;
Level::~Level() = default;

void Level::FromXML(const XmlElement& element) {
    id = XmlHelper::GetAttrString(element.Attribute("id"), "1");
    name = XmlHelper::GetAttrString(element.Attribute("name"), "undefined");
    displayName = XmlHelper::GetAttrString(element.Attribute("displayname"), "undefined");
    category = XmlHelper::GetAttrInt(element.Attribute("category"));
    bgFrame = XmlHelper::GetAttrInt(element.Attribute("bg"), 1);
    creator = XmlHelper::GetAttrString(element.Attribute("creator"));
    roadLayout.reset();
    if (const XmlElement road = element.FirstChild("road")) {
        roadLayout = std::make_unique<RoadLayout>();
        roadLayout->FromXML(road);
    }
}

void Level::ClearProgress() {
    locked = true;
    complete = available = newlyAvailable = gotBonus = beenPlayed = false;
    bestScore = completionLevel = 0;
    rating = 99999999;
    bestPlace = bestTime = 999999999;
    bestShots = 99999;
}

void Level::ToByteArray(ByteArray& record) const {
    record.WriteInt(bestScore);
    record.WriteBoolean(available);
    record.WriteBoolean(complete);
    record.WriteBoolean(locked);
    record.WriteInt(bestPlace);
    record.WriteInt(bestTime);
    record.WriteBoolean(newlyAvailable);
    record.WriteBoolean(beenPlayed);
    record.WriteInt(rating);
    record.WriteInt(bestShots);
    record.WriteInt(completionLevel);
    record.WriteBoolean(gotBonus);
}

void Level::FromByteArray(ByteArray& record) {
    bestScore = record.ReadInt();
    available = record.ReadBoolean();
    complete = record.ReadBoolean();
    locked = record.ReadBoolean();
    bestPlace = record.ReadInt();
    bestTime = record.ReadInt();
    newlyAvailable = record.ReadBoolean();
    beenPlayed = record.ReadBoolean();
    rating = record.ReadInt();
    bestShots = record.ReadInt();
    completionLevel = record.ReadInt();
    gotBonus = record.ReadBoolean();
}
