/*
 * Keeps the scroll and zoom of the editor, converts world places into view pixels, and works out
 * where the mouse is in both. Scrolling, zooming and jumping to a stored part end in ScrollTo,
 * which recomputes the mouse positions, because the same pointer then lies over another place of
 * the world. Those positions divide by the zoom, so a new zoom must be set before ScrollTo is
 * called.
 */
#include "EditorPackage/view/EditorView.h"

#include <algorithm>

#include "core/Numbers.h"
#include "platform/Stage.h"
#include "platform/display/Display.h"

namespace {

// World units per pixel: the limits allow zooms from 10 down to 0.001.
constexpr double closestLinZoom = 0.1, farthestLinZoom = 1000;

// Counts whole steps and multiplies back: 27 with step 10 gives 2, then 20.
int SnapTowardZero(double value, double step) {
    return ToInt(double(ToInt(value / step)) * ToInt(step));
}

}  // namespace

Point EditorView::GetMapPos(double x, double y) {
    return GetMapPosPoint({double(ToInt(x)), double(ToInt(y))});
}

std::vector<Point> EditorView::GetMapPosPoints(std::vector<Point> points) {
    for (Point& point : points) point = GetMapPos(point);
    return points;
}

Rectangle EditorView::GetMapPosRect(const Rectangle& r) {
    // The corner is scrolled and scaled, but the size is a length and is scaled alone.
    const Point corner = GetMapPos(r.x, r.y), size = GetPos(r.width, r.height);
    return {corner.x, corner.y, size.x, size.y};
}

Point EditorView::GetPos(double x, double y) {
    return {ToInt(x) * zoom, ToInt(y) * zoom};
}

void EditorView::ResetView(double x, double y) {
    zoom = linZoom = 1;
    ScrollTo(x, y);
}

void EditorView::ScrollTo(double x, double y) {
    scrollX = x;
    scrollY = y;
    GetMousePositions();
}

void EditorView::CentreOn(Point place) {
    ScrollTo(place.x - Defs::displayarea_w2 / zoom, place.y - Defs::displayarea_h2 / zoom);
}

void EditorView::Show(const ShownPart& part) {
    linZoom = part.linZoom;
    zoom = 1 / linZoom;
    ScrollTo(part.scrollX, part.scrollY);
}

void EditorView::ZoomBy(double step) {
    const Point pointer = GetPointer();
    const double before = zoom;
    linZoom = std::clamp(linZoom + step, closestLinZoom, farthestLinZoom);
    zoom = 1 / linZoom;
    // Keeps scroll + pointer / zoom unchanged. With scroll 0, pointer 400 and zoom going from 1 to
    // 0.5, the scroll becomes 400 - 800 = -400, and -400 + 800 is again 400.
    ScrollTo(scrollX + pointer.x / before - pointer.x / zoom,
             scrollY + pointer.y / before - pointer.y / zoom);
}

double EditorView::GetWindowScale() {
    const double fit = std::min(double(Stage::Width()) / Defs::editor_total_w,
                                double(Stage::Height()) / Defs::displayarea_h);
    // A window without width or height would give 0, by which GetPointer would divide.
    return fit > 0 ? fit : 1;
}

Point EditorView::GetPointer() {
    const Point pointer = Display::GetPointer();
    return {pointer.x / GetWindowScale(), pointer.y / GetWindowScale()};
}

void EditorView::GetMousePositionsXY(double x, double y) {
    mx = ToInt(x);
    my = ToInt(y);
    // Uses the exact scroll, whereas mxs and mys below start from the rounded one.
    mxs_nogrid = ToInt(mx / zoom + scrollX);
    mys_nogrid = ToInt(my / zoom + scrollY);
    sx = RoundHalfUp(scrollX);
    sy = RoundHalfUp(scrollY);
    if (gridMode_active) {
        mxs = SnapTowardZero(RoundHalfUp(x) / zoom + sx, gridsnap);
        mys = SnapTowardZero(RoundHalfUp(y) / zoom + sy, gridsnap);
    } else {
        mxs = ToInt(mx / zoom + sx);
        mys = ToInt(my / zoom + sy);
    }
}

void EditorView::GetMousePositions() {
    const Point pointer = GetPointer();
    GetMousePositionsXY(pointer.x, pointer.y);
}
