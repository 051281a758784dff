// How the 800 x 512 design area lies on the screen: one scale for both axes, centred, with what it doesn't
// cover split equally between both sides.
#pragma once
#include "core/Defs.h"

class DisplayClip;

class ScreenSize {
public:
    // Fits the design area to a screen of this size in pixels. Called once, before anything reads the rest.
    static void Calculate(int width, int height);

    // Lays a clip that is drawn in design units over the design area.
    static void ScaleClip(DisplayClip& clip);

    // The design place under a pixel, held inside the design area.
    static double GetScaledMousePosX(double stageX);
    static double GetScaledMousePosY(double stageY);

    inline static double gameStageWidth = 0, gameStageHeight = 0;                 // the screen, held sideways
    inline static double fullScreenScale = 1;                                     // pixels a design unit
    inline static double fullScreenScaleXOffset = 0, fullScreenScaleYOffset = 0;  // of the area's top left
    inline static double visibleW = 0, visibleH = 0;                              // of the area in pixels

    // Dormant: nothing in the game calls these.
    //
    // Maps a value from one range onto another, and goes on beyond the ends.
    static double ScaleTo(double outMin, double outMax, double inMin, double inMax, double value);
    // A place on the screen as a share of its width or height.
    static double XtoUnit(double stageX) { return ScaleTo(0, 1, 0, gameStageWidth, stageX); }
    static double YtoUnit(double stageY) { return ScaleTo(0, 1, 0, gameStageHeight, stageY); }

    // How a HUD would keep clear of a screen's edges.
    static double GetHudXScale() { return 0.9; }
    static double GetHudYScale() { return 1; }
    static double GetHudXOffset() { return 0; }
    static double GetHudYOffset() { return 15; }
};
