// What the pickups, breakables, hazards and scenery of a side-view level have in common.
//
// Without a player nobody is near and nothing is left behind: they all wait.
#pragma once
#include <string_view>

#include "core/Point.h"

class DisplayObj;
class GameObj;

namespace Things {

// The bike's frame or one of its wheels.
bool IsPlayer(const GameObj* other);

// A football or a beach ball.
bool IsBall(const GameObj* other);

// The player has come within this distance from the left, or is past it.
bool IsPlayerWithin(const GameObj& go, double distance);
// The player is further than this to the right of it, and sees it no longer.
bool IsLeftBehind(const GameObj& go, double distance = 300);
Point GetPlayerVelocity();

// Takes its body out of the world until the player is near, and again when he has gone.
void SleepUntilPlayerIsNear(GameObj& go);
void KeepAwake_Pickup(GameObj& go);

// Takes a tick off a timer. True when none is left.
inline bool CountDown(double& timer) {
    return --timer <= 0;
}

// Gives it another sprite, at the first frame or at one by chance.
void SetSprite(GameObj& go, std::string_view sprite);
void SetSpriteAtAnyFrame(GameObj& go, std::string_view sprite);
int GetAnyFrame(const DisplayObj* sprite);

// Draws it up to `reach` away from its place, each way.
void RenderTrembling(const GameObj& go, double reach);

}  // namespace Things
