// The rider: leathers, boots, gloves and helmet around a pose.
#pragma once
#include "art/bikes/Part.h"
#include "art/bikes/RiderPose.h"

namespace RiderModel {

Model Build(const RiderPose& pose);

}
