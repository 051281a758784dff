// How the picture and a dashboard would move with the rider: their roll with the lean, and their shaking.
// The race keeps these values up, but its picture stays level.
#pragma once
#include "core/ColorTransform.h"

class Dash {
public:
    static void InitOnce();
    static void Update();  // once a tick of a race

    // The bike's acceleration from -1 to 1, smoothed and as it is.
    inline static double playerZacc = 0, playerToZacc = 0;
    inline static double dashBob = 0, wheelsBob = 0;  // -1 to 1, less at a crawl
    inline static ColorTransform dashColorTransform;  // the bike's paint

    // Dormant: nothing in the game calls these.

    // The rolls, up to the tuning of the player's kind of vehicle at full lean; positive to the right.
    static double GetScreenTilt();
    static double GetDashTilt();
};
