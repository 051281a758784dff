// Plain figures for buildings and machines: boxes, ovals, beams.
#pragma once
#include <functional>

#include "art/Strokes.h"

namespace Figures {

void Box(Canvas& canvas, double x, double y, double width, double height, uint32_t fill, double ink = 0,
         double alpha = 1);
void Oval(Canvas& canvas, Point centre, double width, double height, uint32_t fill, double ink = 0,
          double alpha = 1);
void Star(Canvas& canvas, Point centre, double radius, uint32_t fill, double ink = 0);

// A bird far away that glides on spread wings.
void Glider(Canvas& canvas, Point at, double span, uint32_t colour);

// A stroke with round ends; with `ink` it has an outline.
void Beam(Canvas& canvas, const Strokes::Points& points, double width, uint32_t colour, double ink = 0);

// More points along the same way, so that it bends where it had corners.
Strokes::Points Smooth(const Strokes::Points& points);

// Cuts off what reaches below the ground, so that a thing stands on a flat foot.
void AboveGround(Canvas& canvas, const std::function<void()>& draw);

}  // namespace Figures
