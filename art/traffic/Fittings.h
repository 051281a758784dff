// What all vehicles have: wheels, lamps, bumpers and glass.
#pragma once
#include "art/bikes/Dyes.h"
#include "art/bikes/Solids.h"

namespace Fittings {

// Parts of one figure flow into each other. A vehicle numbers its own from `Load` on.
enum Figure { Body = 1, Cabin, Tyres, Chrome, Lamps, Frame, Load };

// A pair of wheels on the road; `reach` is the distance of their outer sides from the middle.
struct Axle {
    double z, radius = 0.29, reach = 0.80, width = 0.17;
    Dye hub = Dyes::metal;
    bool lugs = false;  // the coarse tread of field and snow
};
void AddAxle(Model& model, const Axle& axle);

// True on the flank's dark cut-out around such a wheel.
bool IsWheelArch(Vector3 place, const Axle& axle);

// Red below amber, on both sides; `at` is the middle of the right one.
void AddTailLamps(Model& model, Vector3 at, double halfWidth, double halfHeight);
void AddNumberPlate(Model& model, Vector3 at);
void AddBumper(Model& model, double halfWidth, double y, Dye dye);
void AddBeacon(Model& model, Vector3 foot);

// A rear window with one streak of sky in it, which crosses the height `middle` left of the middle.
Dye Glass(Vector3 place, double middle);

// Slanted warning stripes that point up to the middle.
Dye Chevrons(Vector3 place, Dye one, Dye other);

}  // namespace Fittings
