/*
 * Adds closed curves and clipping to the common brushes. CurvePath only lays down a path, which
 * Curve fills and InsideCurve turns into a clip. The clip holds while the callback draws and is
 * lifted by Restore, and TwoTone uses this to keep its shadow within the silhouette.
 */
#include "art/Strokes.h"

namespace {

// Curves that pass through every point, with the slope of the line between its neighbours.
void CurvePath(Canvas& canvas, const Strokes::Points& points) {
    const size_t count = points.size();
    // Indices wrap round, which closes the curve; adding count first keeps i - 1 from falling
    // below 0. There must be at least one point.
    const auto at = [&](size_t i) { return points[i % count]; };
    canvas.MoveTo(points[0].x, points[0].y);
    for (size_t i = 0; i < count; ++i) {
        const Point before = at(i + count - 1), from = at(i), to = at(i + 1), after = at(i + 2);
        // The slope is half the way between the neighbours, and a control point stands a third of
        // it away: hence the 6.
        canvas.CurveTo(from.x + (to.x - before.x) / 6, from.y + (to.y - before.y) / 6,
                       to.x - (after.x - from.x) / 6, to.y - (after.y - from.y) / 6, to.x, to.y);
    }
    canvas.ClosePath();
}

}  // namespace

void Strokes::Curve(Canvas& canvas, const Points& points, uint32_t fill, double ink, double alpha) {
    CurvePath(canvas, points);
    Brushes::Fill(canvas, fill, ink, alpha);
}

void Strokes::Inside(Canvas& canvas, const Points& outline, const std::function<void()>& draw) {
    canvas.Save();
    canvas.Polygon(outline);
    canvas.Clip();
    draw();
    canvas.Restore();
}

void Strokes::InsideCurve(Canvas& canvas, const Points& outline, const std::function<void()>& draw) {
    canvas.Save();
    CurvePath(canvas, outline);
    canvas.Clip();
    draw();
    canvas.Restore();
}

void Strokes::TwoTone(Canvas& canvas, const Points& outline, const Points& shadow, uint32_t lit,
                      uint32_t dark, double ink) {
    Brushes::Shape(canvas, outline, lit, ink);
    // The shadow's points may overrun the silhouette: the clip cuts them at the polygon, so the
    // ink outside it stays whole.
    Inside(canvas, outline, [&] { Brushes::Shape(canvas, shadow, dark); });
}

void Strokes::Contact(Canvas& canvas, double reach, double x) {
    canvas.Save();
    canvas.Translate(x, 0);
    // The disc becomes a flat oval: reach 100 gives 13 up and down.
    canvas.Scale(1, 0.13);
    Brushes::Disc(canvas, 0, 0, reach, Palette::ink, 0, 0.45);
    canvas.Restore();
}
