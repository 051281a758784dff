// How the last level ended: what it has paid and opened, for the screens that show it. Practice changes
// nothing here.
#pragma once

class LevelResults {
public:
    static void Clear();

    inline static bool wasSuccessful = false;   // the finish was reached
    inline static double distanceComplete = 0;  // where it wasn't, the share of the way: 0 to 0.99

    inline static int lastPosition = 0;  // 0 is the winner's
    inline static int lastTime = 0;      // of the race clock
    inline static int lastScore = 0, lastLevelCash = 0;

    inline static bool unlockedNewLevel = false;
    inline static bool nextLevelIsAvailale = false;
    inline static bool failedToQualify = true;  // the way on is closed
};
