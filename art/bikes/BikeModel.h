// The sports bike without its rider: upright, the rear tyre's foot at the origin, the nose forward.
#pragma once
#include "art/bikes/Part.h"

namespace BikeModel {

constexpr double tyreRound = 0.112;  // of the rear tyre's cross section: the bike rolls over it to lean
constexpr Vector3 rearAxle{0, 0.325, 0}, frontAxle{0, 0.31, 1.42};
constexpr Vector3 tailLamp{0, 1.01, -0.34}, exhaustMouth{0.235, 0.56, -0.12};
constexpr Vector3 grip{0.335, 0.93, 0.92}, peg{0.20, 0.42, 0.16};  // on the right

// `spin` turns the wheels, as a share of the way from one groove of the tread to the next.
Model Build(double spin);

// For the side view, where the wheels move by themselves.
Model BuildWithoutWheels();

}  // namespace BikeModel
