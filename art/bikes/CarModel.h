// A small old car on its way to a holiday: packed to the roof and always in the way.
#pragma once
#include "art/bikes/Part.h"

namespace CarModel {

// Its rear axle stands above the origin, the nose forward.
Model Build();

}  // namespace CarModel
