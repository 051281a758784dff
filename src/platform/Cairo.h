// Owners for cairo's objects. Only the platform's own source files include this.
#pragma once
#include <cairo/cairo.h>

#include <memory>

#include "core/Matrix.h"

namespace Cairo {

struct End {
    void operator()(cairo_surface_t* surface) const { cairo_surface_destroy(surface); }
    void operator()(cairo_t* context) const { cairo_destroy(context); }
    void operator()(cairo_pattern_t* pattern) const { cairo_pattern_destroy(pattern); }
    void operator()(cairo_path_t* path) const { cairo_path_destroy(path); }
};
using Surface = std::unique_ptr<cairo_surface_t, End>;
using Context = std::unique_ptr<cairo_t, End>;
using Pattern = std::unique_ptr<cairo_pattern_t, End>;
using Path = std::unique_ptr<cairo_path_t, End>;

inline cairo_matrix_t ToMatrix(const Matrix& m) {
    return {m.a, m.b, m.c, m.d, m.tx, m.ty};
}

}  // namespace Cairo
