// The road race: the road that everybody rides on.
#pragma once
#include "EditorPackage/RoadEditor/Road.h"

class GameRoad {
public:
    // Makes the road and its renderer.
    static void InitOnce();

    // Builds the current level's road, and chooses the mode of its race.
    static void InitForLevel();

    // Draws the road as the game's camera sees it.
    static void Render();

    inline static Road road;
};
