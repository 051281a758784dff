// What the wheels run on: the road and the verge seen from above, 512 x 512 units that repeat along the road.
//
// Speed is drawn lengthwise, since short patterns across the road flicker at full throttle. A unit along the
// road is half a metre, one across it two centimetres: what looks like a needle here is a patch there.
#pragma once
#include "art/places/Place.h"

namespace Surfaces {

constexpr double size = 512;

// Asphalt between two kerbs, with edge lines, lanes and tyre marks.
void DrawRoad(Canvas& canvas, const Place& place);
// With sand or leaves of the verge blown over its edges.
void DrawDustyRoad(Canvas& canvas, const Place& place);
// After rain: long puddles that hold the sky.
void DrawWetRoad(Canvas& canvas, const Place& place);
// With snow on its edges and sheets of ice.
void DrawIcyRoad(Canvas& canvas, const Place& place);
// With the lights of the town on the asphalt.
void DrawCityRoad(Canvas& canvas, const Place& place);

// Verges. They repeat sideways too, as the same picture lies on both sides of the road.
void DrawGrass(Canvas& canvas, const Place& place);
void DrawSand(Canvas& canvas, const Place& place);
void DrawLeaves(Canvas& canvas, const Place& place);
void DrawSnow(Canvas& canvas, const Place& place);
void DrawPavement(Canvas& canvas, const Place& place);

}  // namespace Surfaces
