// The road race: the road that everybody rides on.
#pragma once
#include "EditorPackage/RoadEditor/Road.h"

class GameRoad {
public:
    // Makes the road and its renderer.
    static void InitOnce();

    inline static Road road;
};
