// Shows where a ball will fly, and where the last one flew. A part of Game.
#pragma once
#include <array>

#include "core/Point.h"

class BallPath {
public:
    // Forget the last kick, and the way of the next one.
    static void InitBallPathForLevel() { prevBallPath_doIt = false; }
    static void RenderBallPath_calcPositions_Init() { positions = {}; }

    static constexpr int numPositions = 50;
    inline static std::array<Point, numPositions> positions;
    inline static bool prevBallPath_doIt = false;

    // Dormant: nothing in the game calls these.

    // Fills `positions` with the ball's place in each of the next ticks, when it starts here.
    static void RenderBallPath_calcPositions(double x, double y);
    // Twelve dots that march along that way. The others draw them only while `ballpath_doit`.
    static void RenderBallPath_Gpu(double x, double y);
    static void RenderBallPath(double x, double y);
    static void RenderBallPathOld(double x, double y) { RenderBallPath(x, y); }

    // A line that fades, while `prevBallPath_doIt`.
    static void RenderPreviousBallPath();

    // The kick that is being aimed: an impulse on a ball of this mass.
    inline static bool ballpath_doit = false;
    inline static double ballpath_dx = 0, ballpath_dy = 0;
    inline static double ballpath_mass = 1, ballpath_scaler = 1;

    // The last one: its place in the level, and its impulse.
    inline static double prevBallPath_x = 0, prevBallPath_y = 0;
    inline static double prevBallPath_dx = 0, prevBallPath_dy = 0;
};
