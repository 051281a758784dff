// What a bike can be doing: the values of its `state`.
#pragma once

constexpr int playerState_Ride = 0;
constexpr int playerState_FallingOff = 50;
constexpr int playerState_Spin = 70;
constexpr int playerState_Explode = 80;
constexpr int playerState_Respawn = 81;  // the player only
constexpr int playerState_CrossedLine = 90;
constexpr int playerState_OutOfTime = 95;
constexpr int playerState_StartCountdown = 98;
constexpr int playerState_StartSwoop = 99;
constexpr int playerState_CrossedLineCrashed = 100;
