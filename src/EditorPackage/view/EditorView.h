// What the editor shows of the world, and where the mouse is in it: view = (world - scroll) x zoom.
//
// The view is 1300 x 512 of its own pixels, however large the window is; the world takes its left 800.
#pragma once
#include <vector>

#include "core/Defs.h"
#include "core/Point.h"
#include "core/Rectangle.h"

// Where the mouse is: the one answer for the shell and all modes. It follows the mouse and the view.
struct MousePositions {
    inline static int mx = 0, my = 0;                  // in the view
    inline static int mxs_nogrid = 0, mys_nogrid = 0;  // in the world
    inline static int mxs = 0, mys = 0;                // there too, on the grid while that is on
    inline static double sx = 0, sy = 0;               // the scroll, rounded

    // What is picked, cut or deleted lies under the mouse; what is put or dragged somewhere goes to the grid.
    static Point GetPlaceUnderMouse() { return {double(mxs_nogrid), double(mys_nogrid)}; }
    static Point GetPlaceOnGrid() { return {double(mxs), double(mys)}; }
};

// The part of the world that is shown.
struct ShownPart {
    bool operator==(const ShownPart&) const = default;

    double scrollX = 0, scrollY = 0, linZoom = 1;
};

class EditorView : public MousePositions {
public:
    // From the world to the view. All but GetMapPosPoint cut the place to whole units first.
    static Point GetMapPos(double x, double y);
    static Point GetMapPos(Point p) { return GetMapPos(p.x, p.y); }
    static Point GetMapPosPoint(Point p) { return {(p.x - scrollX) * zoom, (p.y - scrollY) * zoom}; }
    static std::vector<Point> GetMapPosPoints(std::vector<Point> points);
    static Rectangle GetMapPosRect(const Rectangle& r);
    static Point GetPos(double x, double y);  // a length

    // Put a place of the world into the top left corner: at zoom 1, and at the zoom that is.
    static void ResetView(double x = 0, double y = 0);
    static void ScrollTo(double x, double y);
    // The place of the world in the middle of the view, and the way to put one there. The zoom stays.
    static Point GetMiddle() {
        return {scrollX + Defs::displayarea_w2 / zoom, scrollY + Defs::displayarea_h2 / zoom};
    }
    static void CentreOn(Point place);
    static ShownPart GetShownPart() { return {scrollX, scrollY, linZoom}; }
    static void Show(const ShownPart& part);
    // Changes linZoom. What is under the mouse stays there.
    static void ZoomBy(double step);

    // The mouse as it stands now, in the view's pixels. MouseControl has it in those of the window.
    static Point GetPointer();
    static double GetWindowScale();  // pixels of the window for one of the view

    // Work out the positions for a place in the view, or for the pointer.
    static void GetMousePositionsXY(double x, double y);
    static void GetMousePositions();

    inline static double scrollX = 0, scrollY = 0;
    inline static double zoom = 1, linZoom = 1;  // each is 1 over the other

    static constexpr int gridsnap = 10;  // world units
    inline static bool gridMode_active = false;
};
