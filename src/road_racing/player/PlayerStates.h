// What the player's bike can be doing: the values of its `state`.
#pragma once

constexpr int playerState_Ride = 0;
constexpr int playerState_Spin = 70;
constexpr int playerState_Explode = 80;
constexpr int playerState_Respawn = 81;
constexpr int playerState_CrossedLine = 90;
