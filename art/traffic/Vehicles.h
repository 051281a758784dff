// Who shares the road with the race. Each has an outline of its own, so that a few pixels tell it from the
// others.
//
// The rear end stands above the origin, the nose points forward. All are about as narrow as the car, whatever
// their height: the race lets every vehicle touch at the same distance.
#pragma once
#include "art/bikes/Part.h"

namespace Vehicles {

Model Car();       // small and old, on its way to a holiday
Model EmptyCar();  // the same without its luggage
Model Van();       // a box of parcels
Model Camper();    // round, with surf boards
Model Bus();       // two decks
Model Tractor();   // a farmer between two big wheels
Model Tanker();
Model Logger();  // a lorry with trunks
Model Plough();  // a lorry with grit, its blade in front
Model Rally();   // low, under a big wing; it needs no paint

// What a fire has left of a vehicle: soot and rust, down on one wheel.
Model BurntOut(Model vehicle);

}  // namespace Vehicles
