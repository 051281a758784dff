// The state of the whole game and of the race that is on.
#pragma once

class GameVars {
public:
    // What the current level's road says of itself.
    inline static int currentBackgroundFrame = 1;  // of the backdrops, counted from 1
    inline static double bendMultiplier = 1;
    inline static double aiRacerModifier = 0;
    inline static int raceTimerMin = 0, raceTimerMax = 0;  // ticks: easiest and hardest

    // Where the camera looks: the yaw in degrees, the pitch in pixels of the backdrop.
    inline static double playerRot = 0, playeryBackgroundYpos = 0;
};
