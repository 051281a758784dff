// Switches that have a press operation. An accepted press fires the objects whose `switchName` is the
// switch's id, and what that does is their business.
//
// The parameter `type` chooses how one acts: "once", "timed" (fires again when its time is up) or "2way".
#pragma once

class GameObj;

// Takes `switchType` and `switch_timer` from the object's parameters.
void ReadSwitchParameters(GameObj& go);

bool Switch_IsDown(const GameObj& go);

// A hit slot: a missile presses the switch.
void HitPhysObj_HitSwitch(GameObj& go, const GameObj* other);

// Dormant: nothing in the game calls these.

// A press for a switch whose update plays its range of frames, the first for up and the last for down. It
// sends it toward the other end, and is refused while it is on its way.
bool SwitchedPhysObj_TwoWaySwitch_Anim(GameObj& go);
