// The ink lines of a print: thick around the figure, thinner where one part stands in front of another, thin
// where two panels meet.
#pragma once
#include "art/bikes/Contours.h"
#include "art/bikes/Exposure.h"

namespace InkLines {

// Lines are measured in metres of the model, so that a small picture has the same look as a large one.
constexpr double outlineWidth = 0.021, contourWidth = 0.0115, seamWidth = 0.0065;

// Writes `number` on the stencil along all lines; `metre` is the number of grains of a metre of line width.
void Draw(Stencil& stencil, const Exposure& seen, double metre, uint8_t number);

}  // namespace InkLines
