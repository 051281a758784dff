// One level: what it is, its road, and how far the player has come in it.
#pragma once
#include <cstdint>
#include <memory>
#include <string>

class ByteArray;
class RoadLayout;
class XmlElement;

class Level {
public:
    Level();
    ~Level();

    // Reads all but the progress.
    void FromXML(const XmlElement& element);

    // Forgets all progress: the level is locked and has no results.
    void ClearProgress();

    // The progress as the save record keeps it.
    static constexpr int progressLength = 30;  // bytes
    void ToByteArray(ByteArray& record) const;
    void FromByteArray(ByteArray& record);

    std::string id = "1", name = "undefined", displayName = "undefined", creator;
    int category = 0, bgFrame = 1;
    std::unique_ptr<RoadLayout> roadLayout;  // none for a level without a road

    bool available = false;       // can be chosen
    bool newlyAvailable = false;  // and hasn't been started since
    bool locked = false, beenPlayed = false, gotBonus = false;
    bool complete = false;  // finished at least once

    // Places count from 0, the winner. The large numbers stand for "not yet".
    int32_t bestPlace = 99999;
    int32_t lastPlace = 9999999;  // in the last race here; not saved
    int32_t rating = 0;           // the best place that was good enough to go on
    int32_t bestScore = 0, bestTime = 99999999, bestShots = 99999, completionLevel = 0;
};
