// Draws the level that is being edited, and the grids behind it. A mode's frame typically is: FillView,
// RenderBackground, Editor_RenderGrid, RenderSortedEdObjs, Editor_RenderJoints, and then its own marks.
#pragma once
#include "core/Defs.h"

class EdLine;

class EditorScene {
public:
    // Marks the screen that lies at the world's origin.
    static void RenderBackground();

    // The edges of whole screens; the first adds the snap grid while that is on.
    static void Editor_RenderGrid();
    static void Editor_RenderScreenGrid();

    // Objects and lines, from far to near as a race draws them.
    static void RenderSortedEdObjs();
    static void Editor_RenderJoints();

    // From the last point of the line that is being drawn to the mouse.
    static void Editor_RenderLineToCursor();

    static void HighlightLinePoly(const EdLine* line);
    static void Editor_RenderPickedObjectsHilight();

    inline static bool renderObjects = true;        // the picked pieces, and Editor_RenderObjects
    inline static bool gridMode_renderGrid = true;  // else the mouse snaps to a grid that isn't seen
    inline static bool screenGridMode_active = true;
    inline static int screenGridMode_w = Defs::displayarea_w, screenGridMode_h = Defs::displayarea_h;

    // Dormant: nothing in the game calls these.
    //
    // Each kind in the order of its list.
    static void Editor_RenderObjects();
    static void Editor_RenderLines1();
    inline static bool objectZSortMode = false;  // objects from far to near
};
