/*
 * Reads a level from XML in two steps and moves the player's progress in and out of a byte record.
 * The head gives the descriptive fields; the body adds entities, tile map and road, and sets
 * fullyLoaded, which Levels::LoadLevel checks so as not to read it twice. Progress is separate: no
 * XML read touches it, and clearing, writing and reading it handle the same twelve fields.
 */
#include "level/Level.h"

#include <algorithm>

#include "EditorPackage/RoadEditor/RoadLayout.h"
#include "core/ByteArray.h"
#include "core/Utils.h"
#include "core/XmlHelper.h"
#include "platform/Xml.h"

namespace {

constexpr int noRating = 99999999, noBest = 999999999, noShots = 99999;  // worse than any result

// A size of zero or less becomes 32, so no map is read with cells that have no extent.
int ReadCellSize(const XmlElement& element, const char* name) {
    constexpr int usualSize = 32;
    const int size = XmlHelper::GetAttrInt(element.Attribute(name));
    return size > 0 ? size : usualSize;
}

void ReadMap(const XmlElement& element, Level& level) {
    level.mapMinX = XmlHelper::GetAttrInt(element.Attribute("minx"));
    level.mapMaxX = XmlHelper::GetAttrInt(element.Attribute("maxx"));
    level.mapMinY = XmlHelper::GetAttrInt(element.Attribute("miny"));
    level.mapMaxY = XmlHelper::GetAttrInt(element.Attribute("maxy"));
    level.mapCellW = ReadCellSize(element, "cellw");
    level.mapCellH = ReadCellSize(element, "cellh");
    level.map.clear();
    // The cells may be spread over several runs, which are joined in document order.
    for (const XmlElement& run : element.Children("mapdata"))
        for (int cell : Utils::HexArrayFromString(run.Attribute("a").value_or(""))) level.map.push_back(cell);
}

}  // namespace

// Both are defined here, where RoadLayout is a complete type: the header only declares it, and
// unique_ptr can't delete an incomplete type.
Level::Level() = default;
Level::~Level() = default;

void Level::FromXML(const XmlElement& element) {
    HeadFromXML(element);
    BodyFromXML(element);
}

void Level::HeadFromXML(const XmlElement& element) {
    IdFromXML(element);
    name = XmlHelper::GetAttrString(element.Attribute("name"), "undefined");
    displayName = XmlHelper::GetAttrString(element.Attribute("displayname"), "undefined");
    category = XmlHelper::GetAttrInt(element.Attribute("category"));
    bgFrame = XmlHelper::GetAttrInt(element.Attribute("bg"), 1);
    creator = XmlHelper::GetAttrString(element.Attribute("creator"));
    description = XmlHelper::GetAttrString(element.Attribute("desc"));
    goldKicks = XmlHelper::GetAttrInt(element.FirstChild("quelmire").Attribute("gold"));
    failKicks = XmlHelper::GetAttrInt(element.FirstChild("quelmire").Attribute("fail"));

    helpscreenFrames.clear();
    for (const XmlElement& help : element.Children("helpscreen"))
        helpscreenFrames.push_back(XmlHelper::GetAttrInt(help.Attribute("frame")));
}

void Level::BodyFromXML(const XmlElement& element) {
    fullyLoaded = true;
    EntitiesFromXML(element);
    if (const XmlElement tiles = element.FirstChild("map")) ReadMap(tiles, *this);
    // Dropped first, so that a second read without a road leaves null and not the old layout.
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
    rating = noRating;
    bestPlace = bestTime = noBest;
    bestShots = noShots;
}

// The order is the format and must match FromByteArray. Six integers of 4 bytes and six flags of 1
// byte make the 30 of progressLength, which has to change along with the fields.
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

    // All fields have been read by now, so a correction can't shift the reading position. Zero
    // stays valid, as place 0 is the winner: a bestPlace of -1 becomes 999999999, a 0 is kept.
    bestScore = std::max(bestScore, 0);
    completionLevel = std::max(completionLevel, 0);
    if (rating < 0) rating = noRating;
    if (bestPlace < 0 || bestPlace > noBest) bestPlace = noBest;
    if (bestTime < 0) bestTime = noBest;
    if (bestShots < 0) bestShots = noShots;
}
