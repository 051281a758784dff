// The part of the road that the columns show. It runs up the screen, with the camera in its middle.
#pragma once
#include "core/Defs.h"
#include "core/Numbers.h"

struct ShownStretch {
    static constexpr int cols_y = 20, cols_h = Defs::displayarea_h - 2 * cols_y;  // the strip that shows it

    bool operator==(const ShownStretch&) const = default;

    // All go on beyond the strip.
    double GetY(double z) const { return bottom - (z - GetLow()) * cols_h / GetSpan(); }
    double GetZ(double y) const { return GetLow() + GetSpan() * (bottom - y) / cols_h; }
    int ScreenPosToRoadPos(double y) const { return ToInt(RoundHalfUp(GetZ(y))); }

    int GetScreenYpos(double z) const { return ToInt(GetY(ToInt(z))); }
    int ScreenDYToRoadDY(double dy) const { return ScreenPosToRoadPos(dy) - ScreenPosToRoadPos(0); }

    double cameraZPos = 0;
    double visibleArea = 5000;  // to either side of the camera; at least 1

private:
    static constexpr int bottom = cols_y + cols_h;

    double GetLow() const { return ToInt(cameraZPos - visibleArea); }
    double GetSpan() const { return ToInt(cameraZPos + visibleArea) - GetLow(); }
};
