// The road race: the road that everybody rides on, and who and what comes onto it.
//
// x runs across the road, 0 in the middle and its half width at the edges; y is the height, downward; z
// counts segments from the start.
#pragma once
#include <string_view>

#include "EditorPackage/RoadEditor/Road.h"

class EdObj;
class GameObj;

class GameRoad {
public:
    // Makes the road and its renderer.
    static void InitOnce();

    // When a level starts: its road, and then, on cleared pools, its lines and the start grid.
    static void InitForLevel();
    static void InitObjects();

    // Brings the placed objects to life that stand before this segment. Call once a tick.
    static void UpdateGenerators(int limit);

    // Draws the road as the player sees it.
    static void Render();

    // Shakes the picture for half a second.
    static void StartShake();

    // Makes an object of a definition, x from -1000 to 1000. None when the definition has no picture.
    static GameObj* AddRoadGameObjectAt(const EdObj& placed);

    inline static Road road;
};
