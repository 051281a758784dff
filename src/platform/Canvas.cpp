#include "platform/Canvas.h"

#include <cairo/cairo.h>

#include <algorithm>
#include <cstring>
#include <memory>
#include <numbers>
#include <utility>

#include "core/Fingerprint.h"

enum class Canvas::Step : uint8_t {
    Save,
    Restore,
    Transform,
    MoveTo,
    LineTo,
    CurveTo,
    Arc,
    ClosePath,
    Colour,
    Glow,
    Blend,
    Cap,
    Fill,
    FillKeep,
    Stroke,
    StrokeKeep,
    Clip,
    PushGroup,
    PopGroup,
};

namespace {

struct SurfaceEnd {
    void operator()(cairo_surface_t* surface) const { cairo_surface_destroy(surface); }
};
struct ContextEnd {
    void operator()(cairo_t* context) const { cairo_destroy(context); }
};
using Surface = std::unique_ptr<cairo_surface_t, SurfaceEnd>;
using Context = std::unique_ptr<cairo_t, ContextEnd>;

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
        default:
            return CAIRO_OPERATOR_OVER;
    }
}

// Cairo's colours are multiplied by alpha; ours are plain.
void CopyPlain(const unsigned char* row, uint8_t* to, int count) {
    for (int i = 0; i < count; ++i, row += 4, to += 4) {
        uint32_t pixel;
        std::memcpy(&pixel, row, 4);
        const uint32_t alpha = pixel >> 24;
        for (int channel = 0; channel < 3; ++channel) {
            const uint32_t value = pixel >> (16 - 8 * channel) & 255;
            to[channel] = uint8_t(alpha ? std::min(255u, (value * 255 + alpha / 2) / alpha) : 0);
        }
        to[3] = uint8_t(alpha);
    }
}

}  // namespace

void Canvas::Add(Step step, std::initializer_list<double> more) {
    steps.push_back(step);
    values.insert(values.end(), more);
}

void Canvas::Save() {
    Add(Step::Save);
}
void Canvas::Restore() {
    Add(Step::Restore);
}
void Canvas::Translate(double x, double y) {
    Transform({1, 0, 0, 1, x, y});
}
void Canvas::Scale(double x, double y) {
    Transform({x, 0, 0, y, 0, 0});
}

void Canvas::Rotate(double radians) {
    Matrix turn;
    turn.Rotate(radians);
    Transform(turn);
}

void Canvas::Transform(const Matrix& m) {
    Add(Step::Transform, {m.a, m.b, m.c, m.d, m.tx, m.ty});
}
void Canvas::MoveTo(double x, double y) {
    Add(Step::MoveTo, {x, y});
}
void Canvas::LineTo(double x, double y) {
    Add(Step::LineTo, {x, y});
}

void Canvas::CurveTo(double x1, double y1, double x2, double y2, double x, double y) {
    Add(Step::CurveTo, {x1, y1, x2, y2, x, y});
}

void Canvas::Arc(double x, double y, double radius, double from, double to) {
    Add(Step::Arc, {x, y, radius, from, to});
}

void Canvas::ClosePath() {
    Add(Step::ClosePath);
}

void Canvas::Polygon(std::span<const Point> points) {
    Polyline(points);
    if (!points.empty()) ClosePath();
}

void Canvas::Polyline(std::span<const Point> points) {
    for (size_t i = 0; i < points.size(); ++i)
        Add(i ? Step::LineTo : Step::MoveTo, {points[i].x, points[i].y});
}

void Canvas::Circle(double x, double y, double radius) {
    MoveTo(x + radius, y);
    Arc(x, y, radius, 0, 2 * std::numbers::pi);
    ClosePath();
}

void Canvas::Rect(double x, double y, double width, double height) {
    Polygon(std::initializer_list<Point>{{x, y}, {x + width, y}, {x + width, y + height}, {x, y + height}});
}

void Canvas::SetColour(uint32_t colour, double alpha) {
    Add(Step::Colour, {double(colour), alpha});
}

void Canvas::SetGlow(Point centre, double radius, uint32_t colour, double alpha) {
    Add(Step::Glow, {centre.x, centre.y, radius, double(colour), alpha});
}

void Canvas::SetBlend(Blend blend) {
    Add(Step::Blend, {double(blend)});
}
void Canvas::SetCap(Cap cap) {
    Add(Step::Cap, {double(cap)});
}
void Canvas::Fill() {
    Add(Step::Fill);
}
void Canvas::FillKeep() {
    Add(Step::FillKeep);
}
void Canvas::Stroke(double width) {
    Add(Step::Stroke, {width});
}
void Canvas::StrokeKeep(double width) {
    Add(Step::StrokeKeep, {width});
}
void Canvas::Clip() {
    Add(Step::Clip);
}
void Canvas::PushGroup() {
    Add(Step::PushGroup);
}
void Canvas::PopGroup(double alpha) {
    Add(Step::PopGroup, {alpha});
}

void Canvas::Play(void* cairo) const {
    cairo_t* context = static_cast<cairo_t*>(cairo);
    cairo_set_line_join(context, CAIRO_LINE_JOIN_ROUND);
    const double* v = values.data();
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
                const double* m = take(6);
                const cairo_matrix_t matrix{m[0], m[1], m[2], m[3], m[4], m[5]};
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
                cairo_fill(context);
                break;
            case Step::FillKeep:
                cairo_fill_preserve(context);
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
        }
    }
}

Rectangle Canvas::Bounds() const {
    const Surface surface(cairo_recording_surface_create(CAIRO_CONTENT_COLOR_ALPHA, nullptr));
    const Context context(cairo_create(surface.get()));
    Play(context.get());
    Rectangle box;
    cairo_recording_surface_ink_extents(surface.get(), &box.x, &box.y, &box.width, &box.height);
    return box;
}

Bitmap Canvas::Rasterise(int width, int height, const Matrix& matrix) const {
    Bitmap bitmap(width, height);
    const Surface surface(cairo_image_surface_create(CAIRO_FORMAT_ARGB32, width, height));
    const Context context(cairo_create(surface.get()));
    const cairo_matrix_t place{matrix.a, matrix.b, matrix.c, matrix.d, matrix.tx, matrix.ty};
    cairo_transform(context.get(), &place);
    Play(context.get());
    cairo_surface_flush(surface.get());
    const unsigned char* data = cairo_image_surface_get_data(surface.get());
    const int stride = cairo_image_surface_get_stride(surface.get());
    for (int y = 0; data && y < height; ++y) CopyPlain(data + ptrdiff_t(y) * stride, bitmap.At(0, y), width);
    return bitmap;
}

uint64_t Canvas::Fingerprint() const {
    ::Fingerprint record;
    for (Step step : steps) record.Add(step);
    for (double value : values) record.Add(value);
    return record.value;
}
