// How a canvas paints with pictures through Cairo, which gives up on a whole drawing when it can't place one.
#pragma once
#include "platform/Cairo.h"

namespace CairoPictures {

// The matrix takes the picture's pixels to their place. One that is missing or shrunk to nothing draws
// nothing.
void Paint(cairo_t* context, cairo_surface_t* picture, const cairo_matrix_t& placing, bool smooth,
           double alpha);

// Sets what the path is filled with from now on: the picture, repeated in both directions.
void SetRepeated(cairo_t* context, cairo_surface_t* picture, const cairo_matrix_t& placing, bool smooth);

// Fills the path with whatever is set, and keeps it.
void FillPath(cairo_t* context);

}  // namespace CairoPictures
