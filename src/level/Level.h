// One level: what it is, what stands in it, its road, and how far the player has come in it.
#pragma once
#include <cstdint>
#include <memory>
#include <string>
#include <vector>

#include "level/LevelBase.h"

class ByteArray;
class RoadLayout;
class XmlElement;

class Level : public LevelBase {
public:
    Level();
    ~Level();

    // Reads all but the progress: the head, which tells what the level is, and the body, which is played.
    void HeadFromXML(const XmlElement& element);
    void BodyFromXML(const XmlElement& element);
    bool fullyLoaded = false;  // it has its body

    // Forgets all progress: the level is locked and has no results.
    void ClearProgress();

    // The progress as the save record keeps it.
    static constexpr int progressLength = 30;  // bytes
    void ToByteArray(ByteArray& record) const;
    void FromByteArray(ByteArray& record);  // a result that can't be is none

    std::string name, displayName, description, creator;
    int category = 0, bgFrame = 0;
    std::vector<int> helpscreenFrames;
    int goldKicks = 0, failKicks = 0;
    int totalCoins = 0;
    bool hasTrophy = false;
    int trophyIndex = 0;                     // its frame
    std::unique_ptr<RoadLayout> roadLayout;  // none for a level without a road

    // The tile map: cells from 0 to 9, row by row from the top left. The bounds are in cells and inclusive.
    std::vector<int> map;
    int mapCellW = 16, mapCellH = 16;
    int mapMinX = 0, mapMinY = 0, mapMaxX = 0, mapMaxY = 0;

    bool available = false;       // can be chosen
    bool newlyAvailable = false;  // and hasn't been started since
    bool locked = false, beenPlayed = false, gotBonus = false;
    bool complete = false;  // finished at least once

    // Places count from 0, the winner. The large numbers stand for "not yet".
    int32_t bestPlace = 99999;
    int32_t lastPlace = 9999999;  // in the last race here; not saved
    int32_t rating = 0;           // the best place that was good enough to go on
    int32_t bestScore = 0, bestTime = 99999999, bestShots = 99999, completionLevel = 0;

    // Dormant: nothing in the game calls these.
    void FromXML(const XmlElement& element);  // head and body
};
