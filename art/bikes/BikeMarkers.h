// Points on the bikes' pictures where smoke and dust may rise.
#pragma once
#include <string_view>
#include <vector>

#include "core/Point.h"

// In units from the registration point, for the frames of the clip `shadow`. The names are "markers_lights",
// "markers_rightexhaust" and "markers_leftexhaust"; the bikes have their exhaust on the right only.
std::vector<Point> FindMarkers(std::string_view name, int frame);
