// The marked points of one picture of a vehicle: where its lights, exhausts or wheels are.
#pragma once
#include <vector>

#include "core/Point.h"

class DisplayObj;

class WheelMarker {
public:
    void AddPoint(double x, double y);

    std::vector<Point> points, points_xflip;

    // Dormant: nothing in the game calls these.

    // Both give the origin for a point that isn't there.
    Point GetPoint(int index, bool mirrored = false) const;
    Point GetRandomPoint(bool mirrored = false) const;
};

// One marker for each frame of a sprite; none without a sprite.
std::vector<WheelMarker> GetCarDustMarkers(const DisplayObj* sprite);
std::vector<WheelMarker> GetCarExhaustMarkers(const DisplayObj* sprite);

// Dormant: nothing in the game calls these.
std::vector<WheelMarker> GetCarBrakeMarkers(const DisplayObj* sprite);
std::vector<WheelMarker> GetCarWheelMarkers(const DisplayObj* sprite);
