// Strokes that landscapes need beside the common brushes: curves, hard shadows within a silhouette, contact
// shadows.
#pragma once
#include <functional>
#include <vector>

#include "art/Brushes.h"

namespace Strokes {

using Points = std::vector<Point>;

// A closed curve through the points; `ink` is the width of the outline around it.
void Curve(Canvas& canvas, const Points& points, uint32_t fill, double ink = 0, double alpha = 1);

// Draws only within a polygon, or within a closed curve through the points.
void Inside(Canvas& canvas, const Points& outline, const std::function<void()>& draw);
void InsideCurve(Canvas& canvas, const Points& outline, const std::function<void()>& draw);

// A silhouette with one hard shadow in it.
void TwoTone(Canvas& canvas, const Points& outline, const Points& shadow, uint32_t lit, uint32_t dark,
             double ink = 5);

// The flat shadow under whatever stands on the ground, reaching `reach` to either side of x.
void Contact(Canvas& canvas, double reach, double x = 0);

}  // namespace Strokes
