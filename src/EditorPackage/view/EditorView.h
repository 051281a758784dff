// What the editor shows of the world, and where the mouse is in it: view = (world - scroll) x zoom.
//
// The view is 1300 x 512 of its own pixels, however large the window is; the world takes its left 800.
#pragma once
#include <vector>

#include "core/Defs.h"
#include "core/Point.h"
#include "core/Rectangle.h"

// Where the mouse was at the last look. All but the last pair snap to the grid while it is on.
struct MousePositions {
    int mx = 0, my = 0;    // in the view
    int mxs = 0, mys = 0;  // in the world
    int mxs_nogrid = 0, mys_nogrid = 0;
    double sx = 0, sy = 0;  // the scroll, rounded
};

class EditorView {
public:
    // From the world to the view. All but GetMapPosPoint cut the place to whole units first.
    static Point GetMapPos(double x, double y);
    static Point GetMapPos(Point p) { return GetMapPos(p.x, p.y); }
    static Point GetMapPosPoint(Point p) { return {(p.x - scrollX) * zoom, (p.y - scrollY) * zoom}; }
    static std::vector<Point> GetMapPosPoints(std::vector<Point> points);
    static Rectangle GetMapPosRect(const Rectangle& r);
    static Point GetPos(double x, double y);  // a length

    // Puts a place of the world into the top left corner, at zoom 1.
    static void ResetView(double x = 0, double y = 0);
    // The place of the world in the middle of the view, and the way to put one there. The zoom stays.
    static Point GetMiddle() {
        return {scrollX + Defs::displayarea_w2 / zoom, scrollY + Defs::displayarea_h2 / zoom};
    }
    static void CentreOn(Point place);
    // Changes linZoom. What is under the mouse stays there.
    static void ZoomBy(double step);

    // The mouse as it stands now, in the view's pixels. MouseControl has it in those of the window.
    static Point GetPointer();
    static double GetWindowScale();  // pixels of the window for one of the view

    // Work out `mouse` for a place in the view, or for the pointer.
    static void GetMousePositionsXY(double x, double y);
    static void GetMousePositions();
    inline static MousePositions mouse;

    inline static double scrollX = 0, scrollY = 0;
    inline static double zoom = 1, linZoom = 1;  // each is 1 over the other

    static constexpr int gridsnap = 10;  // world units
    inline static bool gridMode_active = false;
};
