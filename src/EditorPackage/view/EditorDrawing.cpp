/*
 * Draws the editor's lines, circles and filled shapes, given in places of the view. Each call
 * first drops what is out of view or too far off, then builds a path in linesScreen, sets the
 * colour and strokes or fills it. StampOverlay moves what has gathered there onto screenBD, so the
 * order of the stamps decides what covers what. FillView skips the overlay and paints on screenBD
 * directly, beneath anything that is stamped later.
 */
#include "EditorPackage/view/EditorDrawing.h"

#include <algorithm>
#include <cmath>
#include <numbers>

#include "EditorPackage/view/EditorView.h"
#include "core/Utils.h"

namespace {

constexpr double tickLength = 5, arrowLength = 20, arrowDegrees = 15;
constexpr double viewWidth = Defs::editor_total_w, viewHeight = Defs::displayarea_h;

// The rasteriser's numbers overflow some millions of pixels away.
constexpr double reach = 1e6;

// Also false for a place that is not a number, since every comparison with NaN fails.
bool IsDrawable(Point p) {
    return std::abs(p.x) < reach && std::abs(p.y) < reach;
}

// Compares only the box around the two points, so a slanting line that passes outside a corner of
// the view may still be drawn. One that crosses the view is never dropped.
bool IsBesideView(Point a, Point b) {
    return std::min(a.x, b.x) > viewWidth || std::max(a.x, b.x) < 0 || std::min(a.y, b.y) > viewHeight ||
           std::max(a.y, b.y) < 0;
}

// Needs at least one point, as minmax has no result for an empty range. The callers make sure of
// it with their test for three points or by passing two corners.
bool IsInView(std::span<const Point> points) {
    if (!std::ranges::all_of(points, IsDrawable)) return false;
    const auto [left, right] = std::ranges::minmax(points, {}, &Point::x);
    const auto [top, bottom] = std::ranges::minmax(points, {}, &Point::y);
    return !IsBesideView({left.x, top.y}, {right.x, bottom.y});
}

bool IsInView(double x, double y, double radius) {
    // The margin of 2 leaves room for the stroke, which reaches beyond the radius.
    const Point corners[] = {{x - radius - 2, y - radius - 2}, {x + radius + 2, y + radius + 2}};
    return radius > 0 && IsInView(corners);
}

// Keeps the lower 24 bits of the colour; the strength comes from alpha alone, held between 0 and
// 1.
void SetColour(uint32_t colour, double alpha) {
    EditorDrawing::linesScreen.SetColour(colour & 0xffffff, std::clamp(alpha, 0.0, 1.0));
}

void AddRay(Point from, double angle, double length) {
    EditorDrawing::linesScreen.MoveTo(from.x, from.y);
    EditorDrawing::linesScreen.LineTo(from.x + std::cos(angle) * length, from.y + std::sin(angle) * length);
}

}  // namespace

void EditorDrawing::RenderLine(double x0, double y0, double x1, double y1, uint32_t colour, double thickness,
                               double alpha, bool normal, bool arrow) {
    RenderLine({x0, y0}, {x1, y1}, colour, thickness, alpha, normal, arrow);
}

// The tick stands on the middle of the line and points to the left of its direction: from (0, 0)
// to (10, 0) at thickness 2 it runs from (5, 0) to (5, -5), which is up in the view. The arrow's
// two strokes start at the far end and go back 20 pixels, 15 degrees to either side. All of them
// join the same path, so one stroke paints them together.
void EditorDrawing::RenderLine(Point from, Point to, uint32_t colour, double thickness, double alpha,
                               bool normal, bool arrow) {
    if (!IsDrawable(from) || !IsDrawable(to) || IsBesideView(from, to)) return;

    // A hairline along whole numbers would be smeared over two pixels.
    const double shift = thickness <= 1 ? 0.5 : 0;
    from = {from.x + shift, from.y + shift};
    to = {to.x + shift, to.y + shift};
    linesScreen.MoveTo(from.x, from.y);
    linesScreen.LineTo(to.x, to.y);

    const double direction = std::atan2(to.y - from.y, to.x - from.x);
    if (normal)
        AddRay({(from.x + to.x) / 2, (from.y + to.y) / 2}, direction - std::numbers::pi / 2, tickLength);
    if (arrow)
        for (double side : {-arrowDegrees, arrowDegrees})
            AddRay(to, direction + std::numbers::pi + Utils::DegToRad(side), arrowLength);
    SetColour(colour, alpha);
    linesScreen.Stroke(std::max(thickness, 1.0));
}

void EditorDrawing::RenderCircle(double x, double y, double radius, uint32_t colour, double thickness,
                                 double alpha) {
    if (!IsInView(x, y, radius)) return;
    linesScreen.Circle(x, y, radius);
    SetColour(colour, alpha);
    linesScreen.Stroke(std::max(thickness, 1.0));
}

// Four separate lines, each tested for itself, so a side in view is drawn even when the others lie
// far outside.
void EditorDrawing::RenderRectangle(const Rectangle& r, uint32_t colour, double thickness, double alpha) {
    RenderLine(r.x, r.y, r.Right(), r.y, colour, thickness, alpha);
    RenderLine(r.x, r.Bottom(), r.Right(), r.Bottom(), colour, thickness, alpha);
    RenderLine(r.x, r.y, r.x, r.Bottom(), colour, thickness, alpha);
    RenderLine(r.Right(), r.y, r.Right(), r.Bottom(), colour, thickness, alpha);
}

void EditorDrawing::RenderCross(Point centre, double arm, uint32_t colour) {
    RenderLine(centre.x - arm, centre.y, centre.x + arm, centre.y, colour);
    RenderLine(centre.x, centre.y - arm, centre.x, centre.y + arm, colour);
}

void EditorDrawing::FillCircle(double x, double y, double radius, uint32_t colour, double alpha) {
    if (!IsInView(x, y, radius)) return;
    linesScreen.Circle(x, y, radius);
    SetColour(colour, alpha);
    linesScreen.Fill();
}

// Cut to the view before FillPoly sees it, which would drop a rectangle with a corner beyond the
// reach. One from x = -2000000 to 300 is filled from 0 to 300. One that lies wholly beside the
// view, say from -50 to -10, shrinks to no width and is skipped.
void EditorDrawing::FillRectangle(const Rectangle& r, uint32_t colour, double alpha) {
    const double left = std::clamp(r.x, 0.0, viewWidth), right = std::clamp(r.Right(), 0.0, viewWidth);
    const double top = std::clamp(r.y, 0.0, viewHeight), bottom = std::clamp(r.Bottom(), 0.0, viewHeight);
    const Point corners[] = {{left, top}, {right, top}, {right, bottom}, {left, bottom}};
    if (left != right && top != bottom) FillPoly(corners, colour, alpha);
}

void EditorDrawing::FillPoly(std::span<const Point> points, uint32_t colour, double alpha) {
    if (points.size() < 3 || !IsInView(points)) return;
    linesScreen.Polygon(points);
    SetColour(colour, alpha);
    linesScreen.Fill();
}

void EditorDrawing::FillPolyBitmap(std::shared_ptr<const Image> image, std::span<const Point> points,
                                   double pixelSize) {
    if (!image || points.size() < 3 || !IsInView(points)) return;
    // The image is anchored where the world's origin appears in the view, so the pattern moves
    // with the world and doesn't slide inside the shape when the view scrolls. At zoom 2, a pixel
    // size of 0.5 gives a scale of 1.
    const Point origin = EditorView::GetMapPosPoint({0, 0});
    const double scale = EditorView::zoom * pixelSize;
    linesScreen.Polygon(points);
    linesScreen.SetImage(std::move(image), {scale, 0, 0, scale, origin.x, origin.y}, false);
    linesScreen.Fill();
}

void EditorDrawing::StampOverlay() {
    screenBD.Append(linesScreen);
    // Without this the next stamp would put the same shapes on the screen again.
    linesScreen.Clear();
}

void EditorDrawing::FillView(uint32_t colour, const Rectangle& r) {
    screenBD.Rect(r.x, r.y, r.width, r.height);
    screenBD.SetColour(colour & 0xffffff);
    screenBD.Fill();
}

// Cut replaces what is on the canvas where Over would lay the new colour upon it. The blend is a
// lasting state of the canvas, so it goes back to Over at the end, or later shapes would cut holes
// as well.
void EditorDrawing::ShowGpuPicture() {
    screenBD.SetBlend(Canvas::Blend::Cut);
    FillView(0);
    screenBD.SetBlend(Canvas::Blend::Over);
}
