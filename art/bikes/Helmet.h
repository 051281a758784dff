// The rider's helmet on his head.
#pragma once
#include "art/bikes/Part.h"
#include "art/bikes/RiderPose.h"

namespace Helmet {

void Add(Model& model, const RiderPose& pose);

}  // namespace Helmet
