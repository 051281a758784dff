// The canyon from afar: tables, towers and needles of rock in three depths, and a window that the wind has
// cut.
#pragma once
#include "art/places/Horizon.h"

namespace CanyonHorizon {

constexpr double windowX = 210;  // a low sun looks best in it

// All rocks and the plain before them.
void DrawSkyline(Canvas& canvas, const Place& place);

// Light that fans out from a low sun, each beam ending in a point.
void DrawBeams(Canvas& canvas, Point sun, uint32_t colour);

// It sits on a mesa and sings.
void DrawCoyote(Canvas& canvas, Point foot, uint32_t colour);

}  // namespace CanyonHorizon
