// The game in a window, from opening it to closing it: what the programs for players and for developers
// share.
#pragma once
#include <string>

class GameWindow {
public:
    static constexpr double anyZoom = 100;  // as large as the desktop has room for

    // By these a task bar's user tells the programs apart: set them before Run.
    inline static std::string title = "Ridgeburn";
    inline static std::string icon = "road.png";  // or side.png, or editor.png

    // Returns the program's exit status. The size is in design units; see Stage::Open. What keeps the game
    // from going on is told on standard error and on the desktop.
    static int Run(int width, int height, double largestZoom = anyZoom);
};
