/*
 * Holds the flags and timers of the two ways to begin a race. A level starts in the rolling start
 * with a timer that is too long to matter; the final phase then cuts it to two seconds, and
 * clearing ends both phases at once.
 */
#include "game/state/RaceStart.h"

#include "core/Config.h"
#include "core/Defs.h"
#include "shell/KeyReader.h"

namespace {

// More than a day, so in practice something other than the timer ends this phase.
constexpr int endlessTicks = int(Defs::fps) * 99999;
constexpr int finalPhaseTicks = int(Defs::fps) * 2;

}  // namespace

void RaceStart::InitStartForLevel() {
    raceStartFlag = true;
    // In debug mode the race is released at once, without the countdown.
    canStart = Config::usedebug;
    InitRollingStart();
}

void RaceStart::InitRollingStart() {
    doingRollingStart = true;
    doingRollingStartFinal = false;
    rollingStartTimer = endlessTicks;
}

void RaceStart::InitRollingStartFinal() {
    doingRollingStartFinal = true;
    rollingStartTimer = finalPhaseTicks;
}

void RaceStart::ClearRollingStart() {
    doingRollingStart = doingRollingStartFinal = false;
    rollingStartTimer = 0;
}

void RaceStart::UpdateRollingStart() {
    --rollingStartTimer;
    const bool skipped = Config::usedebug && KeyReader::Down(KeyReader::KEY_H);
    // The timer has to fall below 0, so the phase lasts one update longer than its ticks.
    if (rollingStartTimer < 0 || skipped) ClearRollingStart();
}

void RaceStart::InitNormalStart() {
    doingNormalStart = true;
    normalStartTimer = 0;
    doingRollingStart = doingRollingStartFinal = false;
}

void RaceStart::UpdateNormalStart() {
    if (!doingNormalStart) return;
    ++normalStartTimer;
    doingNormalStart = false;
}
