// The race clock, and the time that a stage allows. A part of GameVars; all times are in ticks.
//
// The clock counts each tick of play, and once more from the countdown's end on. The stage's time paces the
// rivals: no race ends because it is over.
#pragma once

class RaceClock {
public:
    static void InitRaceTimer() { raceTimer = -timeRemainingAfterStage; }
    static void UpdateRaceTimer();

    // The time of the current stage at the current difficulty. Leaves the road's own times in the two limits.
    static int GetRaceTimeForMissionLevel();

    // The pitch of an engine at a speed from 0 to 1: it climbs to 4 in each of four gears.
    static double GetGearTime(double speed);

    inline static int raceTimer = 0;
    // The stage's time for the hardest difficulty and for the easiest one. Once the level has begun, the
    // second is the time for the current difficulty.
    inline static int raceTimerMin = 0, raceTimerMax = 0;
    inline static int timeRemainingAfterStage = 0;  // the clock starts this far below 0
    static constexpr int checkpointTimerAdder = 1800;

protected:
    static void InitNightwellForLevel();
    static void UpdateNightwellForLevel();

public:
    // Dormant: nothing in the game calls these.

    // What a clock would show in the current mission's kind of race: counting up, or down to 0.
    static int GetRaceTimerForDisplay();
    static int GetGearTimeMax();  // the highest gear, counted from 0
};
