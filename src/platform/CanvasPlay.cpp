// How the record of a canvas becomes pixels.
#include <utility>

#include "platform/CairoPictures.h"
#include "platform/Canvas.h"
#include "platform/CanvasStep.h"
#include "platform/Font.h"
#include "platform/Image.h"

namespace {

double Channel(uint32_t colour, int shift) {
    return (colour >> shift & 255) / 255.0;
}

void UseColour(cairo_t* context, const double* v) {
    const auto colour = uint32_t(v[0]);
    cairo_set_source_rgba(context, Channel(colour, 16), Channel(colour, 8), Channel(colour, 0), v[1]);
}

void UseGlow(cairo_t* context, const double* v) {
    const auto colour = uint32_t(v[3]);
    const double red = Channel(colour, 16), green = Channel(colour, 8), blue = Channel(colour, 0);
    cairo_pattern_t* glow = cairo_pattern_create_radial(v[0], v[1], 0, v[0], v[1], v[2]);
    // A falling curve rather than a straight line: the eye sees no rim where it ends.
    for (double t : {0.0, 0.25, 0.5, 0.75, 1.0})
        cairo_pattern_add_color_stop_rgba(glow, t, red, green, blue, v[4] * (1 - t) * (1 - t) * (1 + 2 * t));
    cairo_set_source(context, glow);
    cairo_pattern_destroy(glow);
}

cairo_operator_t Operator(double blend) {
    switch (Canvas::Blend(int(blend))) {
        case Canvas::Blend::Cut:
            return CAIRO_OPERATOR_DEST_OUT;
        case Canvas::Blend::Atop:
            return CAIRO_OPERATOR_ATOP;
        case Canvas::Blend::Add:
            return CAIRO_OPERATOR_ADD;
        case Canvas::Blend::Overlay:
            return CAIRO_OPERATOR_OVERLAY;
        default:
            return CAIRO_OPERATOR_OVER;
    }
}

cairo_matrix_t MatrixAt(const double* m) {
    return {m[0], m[1], m[2], m[3], m[4], m[5]};
}

void StartAfresh(cairo_t* context) {
    cairo_new_path(context);
    cairo_set_source_rgb(context, 0, 0, 0);
    cairo_set_operator(context, CAIRO_OPERATOR_OVER);
    cairo_set_line_cap(context, CAIRO_LINE_CAP_BUTT);
}

}  // namespace

void Canvas::Play(void* cairo) const {
    cairo_t* context = static_cast<cairo_t*>(cairo);
    cairo_set_line_join(context, CAIRO_LINE_JOIN_ROUND);
    const double* v = values.data();
    auto image = images.begin();
    auto writing = texts.begin();
    const auto nextSurface = [&image] {
        const Image* next = (image++)->get();
        return static_cast<cairo_surface_t*>(next ? next->CairoSurface() : nullptr);
    };
    const auto take = [&v](int count) { return std::exchange(v, v + count); };
    for (Step step : steps) {
        switch (step) {
            case Step::Save:
                cairo_save(context);
                break;
            case Step::Restore:
                cairo_restore(context);
                break;
            case Step::Transform: {
                const cairo_matrix_t matrix = MatrixAt(take(6));
                cairo_transform(context, &matrix);
                break;
            }
            case Step::MoveTo: {
                const double* p = take(2);
                cairo_move_to(context, p[0], p[1]);
                break;
            }
            case Step::LineTo: {
                const double* p = take(2);
                cairo_line_to(context, p[0], p[1]);
                break;
            }
            case Step::CurveTo: {
                const double* p = take(6);
                cairo_curve_to(context, p[0], p[1], p[2], p[3], p[4], p[5]);
                break;
            }
            case Step::Arc: {
                const double* p = take(5);
                cairo_arc(context, p[0], p[1], p[2], p[3], p[4]);
                break;
            }
            case Step::ClosePath:
                cairo_close_path(context);
                break;
            case Step::Colour:
                UseColour(context, take(2));
                break;
            case Step::Glow:
                UseGlow(context, take(5));
                break;
            case Step::Blend:
                cairo_set_operator(context, Operator(*take(1)));
                break;
            case Step::Cap:
                cairo_set_line_cap(context, *take(1) == 0 ? CAIRO_LINE_CAP_BUTT : CAIRO_LINE_CAP_ROUND);
                break;
            case Step::Fill:
                CairoPictures::FillPath(context);
                cairo_new_path(context);
                break;
            case Step::FillKeep:
                CairoPictures::FillPath(context);
                break;
            case Step::Stroke:
                cairo_set_line_width(context, *take(1));
                cairo_stroke(context);
                break;
            case Step::StrokeKeep:
                cairo_set_line_width(context, *take(1));
                cairo_stroke_preserve(context);
                break;
            case Step::Clip:
                cairo_clip(context);
                break;
            case Step::PushGroup:
                cairo_push_group(context);
                cairo_set_operator(context, CAIRO_OPERATOR_OVER);
                break;
            case Step::PopGroup:
                cairo_pop_group_to_source(context);
                cairo_paint_with_alpha(context, *take(1));
                break;
            case Step::ImageFill: {
                const double* p = take(7);
                CairoPictures::SetRepeated(context, nextSurface(), MatrixAt(p), p[6] != 0);
                break;
            }
            case Step::Image: {
                const double* p = take(8);
                CairoPictures::Paint(context, nextSurface(), MatrixAt(p), p[6] != 0, p[7]);
                break;
            }
            case Step::Text: {
                const double* p = take(3);
                writing->font->Show(context, writing->text, p[0], p[1], p[2]);
                ++writing;
                break;
            }
            case Step::Fresh:
                StartAfresh(context);
                break;
        }
    }
}

Rectangle Canvas::Bounds() const {
    const Cairo::Surface surface(cairo_recording_surface_create(CAIRO_CONTENT_COLOR_ALPHA, nullptr));
    const Cairo::Context context(cairo_create(surface.get()));
    Play(context.get());
    Rectangle box;
    cairo_recording_surface_ink_extents(surface.get(), &box.x, &box.y, &box.width, &box.height);
    return box;
}
