// The road from above and from the side: a part of GameRoad. Those that render do so between
// gpu::StartRender and EndRender.
//
// Dormant: nothing in the game calls this.
#pragma once
#include <vector>

#include "core/Defs.h"
#include "core/Point.h"
#include "core/Rectangle.h"

class Canvas;

class RoadMaps {
public:
    // The lap from above with a dot for each racer, placed by its upper right corner. The first follows
    // the road that is built; the third needs no such help and shows the player alone.
    static void InitTopDownMiniMap();
    static void RenderTopDownMiniMap(Point corner = {Defs::displayarea_w - 10, 60});
    static void RenderTopDownMiniMap1(Point corner = {Defs::displayarea_w - 10, 45});

    // A strip with the racers near the player, those ahead above its middle.
    static void RenderMiniMap(Point corner = {Defs::displayarea_w - 10, Defs::displayarea_h - 200});

    // So many segments of the road as a line that climbs through the box. The first draws all of it; each
    // call of the second traces one more pixel, up to where the player finished.
    static void DrawRoadPlan(Canvas& canvas, const Rectangle& box, int length);
    static void UpdateRoadPlan(Canvas& canvas, const Rectangle& box, int length);

    // For developers: the objects on black, as the side view draws them ...
    static void Render_Garage();
    // ... and the road's points of height, joined by lines and by a curve. The key S zooms.
    static void RenderRoadHeightSpline();

    // The outline, in pixels from where it begins, with one point for every mm_step segments.
    inline static std::vector<Point> miniMapPoints;
    inline static double mm_highest_x = 0, mm_lowest_y = 0;
    inline static Point mm_startline0, mm_startline1;
    static constexpr int mm_step = 20;
    static constexpr double mm_scale = 0.03;           // pixels a segment
    static constexpr double mm_turnScale = 0.0145999;  // radians for a degree of bend

    inline static int roadPlanCurrentPos = 0;  // pixels that are traced
    inline static int renderScaler = 1;        // the zoom of the heights, 1 to 7
};
