// How fast a rival rides, by its skill from 0 to 1.
#pragma once

namespace RacerPace {

// By how much its speed may change in a tick.
double GetAcceleration(double skill);
// The best rides the stage in its time, the weakest needs some seconds more; and nobody rides evenly: each
// call gives a slightly different speed, which holds for DrawDuration ticks.
double DrawSpeed(double skill, int stageTicks);
int DrawDuration();

// Dormant: nothing in the game calls these.

// The speed of those who know nothing of the stage.
double GetTopSpeed(double skill);

}  // namespace RacerPace
