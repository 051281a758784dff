// How the last level ended: what it has paid and opened, for the screens that show it. Practice changes
// nothing here.
#pragma once

class LevelResults {
public:
    // As after a failure. What was unlocked last, and where the player was, stay.
    static void Clear();

    inline static bool wasSuccessful = false;    // the finish was reached
    inline static double distanceComplete = 0;   // where it wasn't, the share of the way: 0 to 0.99
    inline static bool crossedLineSide = false;  // true: the player ended on the right half of the road

    inline static int lastPosition = 0;  // 0 is the winner's
    inline static int lastTime = 0;      // of the race clock
    inline static int lastScore = 0, lastLevelCash = 0;
    inline static int lastRating = 0;  // 0 to 2, by the rules of the race's mode

    inline static bool unlockedNewLevel = false, unlockedNewRacer = false;
    inline static bool unlockedNewMission = false, unlockedNewColor = false;
    inline static int unlockedNewLevelIndex = 0, unlockedNewRacerIndex = 0;

    inline static bool nextLevelIsAvailale = false;
    inline static bool failedToQualify = true;  // the way on is closed
};
