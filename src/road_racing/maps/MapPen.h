// Draws a road from above: follows its bends, beginning up the screen. Places are in pixels.
#pragma once
#include <cmath>
#include <numbers>
#include "EditorPackage/RoadEditor/Road.h"
#include "core/Point.h"
#include "road_racing/maps/RoadMaps.h"

struct MapPen {
    // Along the segment of that number.
    void Step(int z) {
        at.x += std::cos(heading) * RoadMaps::mm_scale;
        at.y += std::sin(heading) * RoadMaps::mm_scale;
        heading += road.GetRoadChangeX(z) * RoadMaps::mm_turnScale;
    }

    Road& road;
    Point at = {};
    double heading = -std::numbers::pi / 2;

    // Dormant: nothing in the game calls these.

    // Positive to its right.
    Point Beside(double distance) const {
        return {at.x - std::sin(heading) * distance, at.y + std::cos(heading) * distance};
    }
};
