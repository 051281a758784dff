#include "platform/CairoPictures.h"

#include <algorithm>
#include <cmath>
#include <optional>

#include "core/Rectangle.h"

namespace {

constexpr double farthestPixel = 16384;  // Cairo counts a picture's pixels in 16 bits

cairo_filter_t Filter(bool smooth) {
    return smooth ? CAIRO_FILTER_BILINEAR : CAIRO_FILTER_NEAREST;
}

// The way back into the picture. None when it is too small to be seen.
std::optional<cairo_matrix_t> Invert(cairo_t* context, cairo_matrix_t placing) {
    if (cairo_matrix_invert(&placing) != CAIRO_STATUS_SUCCESS) return std::nullopt;
    for (Point step : {Point{1, 0}, Point{0, 1}}) {
        cairo_device_to_user_distance(context, &step.x, &step.y);
        cairo_matrix_transform_distance(&placing, &step.x, &step.y);
        if (!(std::hypot(step.x, step.y) < farthestPixel)) return std::nullopt;
    }
    return placing;
}

void SetSource(cairo_t* context, cairo_surface_t* picture, const cairo_matrix_t& toPicture,
               cairo_extend_t extend, cairo_filter_t filter) {
    const Cairo::Pattern pattern(cairo_pattern_create_for_surface(picture));
    cairo_pattern_set_matrix(pattern.get(), &toPicture);
    cairo_pattern_set_extend(pattern.get(), extend);
    cairo_pattern_set_filter(pattern.get(), filter);
    cairo_set_source(context, pattern.get());
}

// Leaves out whole repeats, which can't be seen, so that the place lies near the picture's corner.
void BringNear(cairo_surface_t* picture, Point place, cairo_matrix_t& toPicture) {
    cairo_matrix_transform_point(&toPicture, &place.x, &place.y);
    const auto getRepeats = [](double at, int size) { return size > 0 ? at - std::remainder(at, size) : 0; };
    toPicture.x0 -= getRepeats(place.x, cairo_image_surface_get_width(picture));
    toPicture.y0 -= getRepeats(place.y, cairo_image_surface_get_height(picture));
}

// What of the path is to be seen, in whole pixels.
Rectangle GetShownPart(cairo_t* context) {
    double left, top, right, bottom, clipLeft, clipTop, clipRight, clipBottom;
    cairo_fill_extents(context, &left, &top, &right, &bottom);
    cairo_clip_extents(context, &clipLeft, &clipTop, &clipRight, &clipBottom);
    left = std::floor(std::max(left, clipLeft)), top = std::floor(std::max(top, clipTop));
    right = std::ceil(std::min(right, clipRight)), bottom = std::ceil(std::min(bottom, clipBottom));
    return {left, top, right - left, bottom - top};
}

// A picture that leans, as on a steep slope, can be placed only near its own corner, and not always then. So
// it gets a drawing of its own that begins at the path, and what goes wrong ends with it.
void FillLeaning(cairo_t* context, cairo_pattern_t* source, cairo_matrix_t toPicture) {
    const Rectangle part = GetShownPart(context);
    if (part.width <= 0 || part.height <= 0) return;
    cairo_surface_t* picture = nullptr;
    cairo_pattern_get_surface(source, &picture);
    BringNear(picture, {part.x, part.y}, toPicture);

    const Cairo::Surface layer(
        cairo_image_surface_create(CAIRO_FORMAT_ARGB32, int(part.width), int(part.height)));
    const Cairo::Context own(cairo_create(layer.get()));
    cairo_translate(own.get(), -part.x, -part.y);
    const Cairo::Path path(cairo_copy_path(context));
    cairo_append_path(own.get(), path.get());
    SetSource(own.get(), picture, toPicture, CAIRO_EXTEND_REPEAT, cairo_pattern_get_filter(source));
    cairo_fill(own.get());
    if (cairo_surface_status(layer.get()) != CAIRO_STATUS_SUCCESS) return;  // it would spoil the rest, too
    cairo_set_source_surface(context, layer.get(), part.x, part.y);
    cairo_paint(context);
}

}  // namespace

void CairoPictures::Paint(cairo_t* context, cairo_surface_t* picture, const cairo_matrix_t& placing,
                          bool smooth, double alpha) {
    const auto toPicture = picture ? Invert(context, placing) : std::nullopt;
    if (!toPicture) return;
    cairo_save(context);
    SetSource(context, picture, *toPicture, CAIRO_EXTEND_NONE, Filter(smooth));
    cairo_paint_with_alpha(context, alpha);
    cairo_restore(context);
}

// The source is kept by the drawing's own pixels, so that FillPath finds it whatever the context's matrix is
// then.
void CairoPictures::SetRepeated(cairo_t* context, cairo_surface_t* picture, const cairo_matrix_t& placing,
                                bool smooth) {
    auto toPicture = picture ? Invert(context, placing) : std::nullopt;
    if (!toPicture) return cairo_set_source_rgba(context, 0, 0, 0, 0);
    cairo_matrix_t before;
    cairo_get_matrix(context, &before);
    cairo_matrix_t fromPixels = before;
    cairo_matrix_invert(&fromPixels);
    cairo_matrix_multiply(&*toPicture, &fromPixels, &*toPicture);
    BringNear(picture, {}, *toPicture);
    cairo_identity_matrix(context);
    SetSource(context, picture, *toPicture, CAIRO_EXTEND_REPEAT, Filter(smooth));
    cairo_set_matrix(context, &before);
}

void CairoPictures::FillPath(cairo_t* context) {
    if (cairo_status(context) != CAIRO_STATUS_SUCCESS) return;  // it would make up a source that nobody ends
    cairo_pattern_t* source = cairo_get_source(context);
    cairo_matrix_t toPicture;
    cairo_pattern_get_matrix(source, &toPicture);
    const bool leans = toPicture.xy != 0 || toPicture.yx != 0;
    if (!leans || cairo_pattern_get_extend(source) != CAIRO_EXTEND_REPEAT)
        return cairo_fill_preserve(context);
    cairo_save(context);
    cairo_identity_matrix(context);
    FillLeaning(context, source, toPicture);
    cairo_restore(context);
}
