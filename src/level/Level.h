// One level: what it is, its road, and how far the player has come in it.
#pragma once
#include <cstdint>
#include <memory>
#include <string>

#include "EditorPackage/RoadEditor/RoadLayout.h"

class Level {
public:
    std::string id, name = "undefined", displayName = "undefined", creator;
    int category = 0, bgFrame = 1;
    std::unique_ptr<RoadLayout> roadLayout;

    // Progress, kept in the save record. Places and ratings count from 0, the first.
    bool available = false, locked = false, newlyAvailable = false, beenPlayed = false, complete = false;
    int32_t bestScore = 0, bestPlace = 99999, bestTime = 99999999, rating = 0, bestShots = 99999;
    int32_t completionLevel = 0;
    bool gotBonus = false;
    int32_t lastPlace = 9999999;  // in the last race here
};
