// The cameras of the side view, and the pointer as they see it. A part of Game.
#pragma once

class Scrolling {
public:
    static void InitScroll() { scrollFirstTime = true; }
    inline static bool scrollFirstTime = false;

    // Keeps the player in the middle, as far as the backdrop reaches. Where the level's end flag stands
    // beyond that, it goes on to the right until that is well behind.
    static void UpdateScroll();
    // Drifts toward the pointer, within Game::boundingRectangle.
    static void UpdateScroll_Walkthrough();

    // From a level's start on, the stage tells these. The first does nothing in a level without a football.
    static void AttachPointerHandlers();
    static void MouseMoveHandler(double stageX, double stageY);
    static void MouseClickHandler() { mouseDown = true; }
    static void MouseUpHandler();

    // In the design area: now, before its last move, and that move.
    inline static double mouse_x = 0, mouse_y = 0;
    inline static double mouse_ox = 0, mouse_oy = 0;
    inline static double mouse_dx = 0, mouse_dy = 0;
    inline static bool mouseDown = false, mouseReleased = false;

    // Dormant: nothing in the game calls these.

    // Without bounds: the player low in the picture, and far left in it. With `scrollMode` 1 the second
    // follows GameVars::manGO.
    static void UpdateScroll_Garage();
    static void UpdateScrollOld();
    inline static int scrollMode = 0;
};
