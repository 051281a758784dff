// The eight machines of the side view. Each is built around the place of its front axle.
#pragma once
#include "art/side/bikes/Workshop.h"

namespace Machines {

using Axle = Workshop::Place;

// Made for speed.
Machine Racer(Axle front);
Machine Scrambler(Axle front);
Machine CafeRacer(Axle front);
Machine Rocket(Axle front);

// Made for something else.
Machine Scooter(Axle front);
Machine Chopper(Axle front);
Machine Tourer(Axle front);
Machine Courier(Axle front);

}  // namespace Machines
