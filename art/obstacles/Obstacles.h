// What stands on the road, as models in metres with the middle of their foot at the origin.
//
// A bike covers 100 metres in a second, so each is taller and brighter than it would be in life: it must be
// known while it is still a few pixels high.
#pragma once
#include "art/bikes/Part.h"

namespace Obstacles {

Model Cone();
Model RoadWorks();  // a trailer with a board of lamps
Model Boulder();

// What throws a bike into the air. Gold and blue, so that nobody takes them for a danger.
Model Hump();
Model Ramp();
Model BigRamp();
Model ApexJump();  // a low lip for the top of a hill

// What breaks: every part of these flies its own way.
Model FruitStall();
Model Trestle();
Model HayBales();
Model Snowman();

// The same model when the share `age` of its burst has passed.
Model Burst(Model whole, double age);

}  // namespace Obstacles
