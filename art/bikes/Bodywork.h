// The painted panels of the bike: nose, side panels, tank and the tail with its lamp.
#pragma once
#include "art/bikes/Part.h"

namespace Bodywork {

void Add(Model& model);

}  // namespace Bodywork
