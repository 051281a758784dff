// A palm for the beach or the boulevard.
#pragma once
#include "art/places/Nature.h"

// `bow` is how far the crown hangs over to the right of the foot. Serrated leaves droop around it.
void DrawPalm(Canvas& canvas, double height, double bow, Nature::Tones leaf, Nature::Tones wood, int seed);
