/*
 * Moves the player's bike and camera through the start, the finish and the end of the time. Each
 * update does one tick, and `timer` or the speed decides when the phase ends. The swoop sets the
 * timer for the countdown, and the countdown hands the bike over to riding. The race clock counts
 * up, so time is gained by lowering it.
 */
#include "road_racing/player/PlayerPhases.h"

#include <algorithm>

#include "core/Defs.h"
#include "core/Ease.h"
#include "core/Numbers.h"
#include "core/Utils.h"
#include "core/Vars.h"
#include "game/GameVars.h"
#include "objects/GameObj.h"
#include "road_racing/player/PlayerStates.h"
#include "shell/Game.h"

void UpdatePlayer_RaceStart(GameObj& player) {
    constexpr double farthest = 500, firstY = 500, lastY = 200;
    GameVars::raceStartFlag = true;
    // Goes from 0 to 1 as the timer runs down. At 0.5 the camera's height offset is 350, and 250
    // of the extra distance are left; at 1 the sideways offset is gone.
    const double done =
        Ease::Power_InOut(std::clamp(1 - player.timer / GameVars::start_swoop_time, 0.0, 1.0));
    player.playerCamOffsetX = -2 * player.xpos * (1 - done);
    player.playerCamOffsetY = Utils::ScaleBetween(firstY, lastY, done);
    player.playerCamOffsetZ = GameObj::GetNormalCamOffsetZ() + farthest * (1 - done);
    // Counted after the camera is placed, so the first tick still uses the full timer.
    if (--player.timer > 0) return;
    player.state = playerState_StartCountdown;
    player.timer = GameVars::start_countdown_time;
}

void UpdatePlayer_RaceStartB(GameObj& player) {
    // The flag stays up through the countdown and drops in the very tick that lets the player
    // ride.
    GameVars::raceStartFlag = --player.timer > 0;
    if (GameVars::raceStartFlag) return;
    player.state = playerState_Ride;
    player.timer = 0;
}

void InitPlayer_CrossedLine(GameObj& player) {
    player.state = playerState_CrossedLine;
    player.timer = player.timerMax = 2 * Defs::fps;
    player.isGainingTurboFromKnees = false;
}

void UpdatePlayer_CrossedLine(GameObj& player) {
    constexpr double walkingPace = 0.4;
    // The bike moves on with its old speed first; the slowing below takes effect on the next tick.
    UpdatePlayer_CrossedLineB(player);
    // Also lifts a slower bike to this pace, so it can't come to a stop behind the line.
    player.zvel = std::max(player.zvel - 0.01, walkingPace);
    // A tenth of the distance to the middle each tick: from 100 the bike goes to 90 and then to
    // 81.
    player.xvel = -player.xpos * 0.1;
    player.xpos += player.xvel;
}

void UpdatePlayer_CrossedLineB(GameObj& player) {
    player.zpos += player.GetSpeed();
    player.turboVel *= 0.1;
}

void InitRoadPlayer_OutOfTime(GameObj& player) {
    player.state = playerState_OutOfTime;
}

void UpdateRoadPlayer_OutOfTime(GameObj& player) {
    player.zpos += player.zvel;
    // At this rate a speed of 1 takes about 200 ticks to run out.
    player.zvel = std::max(player.zvel - 0.005, 0.0);
    player.LimitCarToEdge(player.zpos, widestRun);
    // The level must still be in play, or a bike at rest would complete it again on later ticks.
    if (player.zvel > 0 || Game::levelState != Game::levelState_Play) return;
    Game::CompleteLevel(false);
}

void PlayerCrossedTimeCheckpoint(GameObj& player) {
    GainTime(ToInt(Defs::fps * Vars::GetVarAsNumber("rallystage_checkpoint_timeadder")));
    // Only a bike that is rolling out goes back to riding; other states, such as a spin, are left
    // to run their course.
    if (player.state == playerState_OutOfTime) player.state = playerState_Ride;
}

void GainTime(int ticks) {
    // A clock at 100 that gains 150 ticks stops at 0.
    GameVars::raceTimer = std::max(GameVars::raceTimer - ticks, 0);
}
