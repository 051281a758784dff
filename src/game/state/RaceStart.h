// How a race begins. A part of GameVars.
//
// Every level begins with the rolling start: everybody rolls forward at one speed until the countdown lets
// the race go. In a standing start nobody moves.
#pragma once

class RaceStart {
public:
    static void InitRollingStart();
    static void InitRollingStartFinal();  // shortly before the start line
    static void ClearRollingStart();
    static bool IsDoingRollingStart() { return doingRollingStart; }
    static bool IsDoingRollingStartFinal() { return doingRollingStartFinal; }
    static bool IsDoingNormalStart() { return doingNormalStart; }

    inline static bool canStart = false;  // the countdown is over
    inline static bool raceStartFlag = true;
    static constexpr double rollingStartZvel = 0.6;
    static constexpr int start_swoop_time = 90, start_countdown_time = 50;  // ticks

protected:
    static void InitStartForLevel();

private:
    inline static bool doingRollingStart = false, doingRollingStartFinal = false, doingNormalStart = false;
    inline static int rollingStartTimer = 0;  // ticks that are left
    inline static int normalStartTimer = 0;

public:
    // Dormant: nothing in the game calls these.

    // For a start without a countdown: ends it two seconds after its final phase began.
    static void UpdateRollingStart();

    // The standing start takes the place of the rolling one, and lasts until its first update.
    static void InitNormalStart();
    static void UpdateNormalStart();
};
