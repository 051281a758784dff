// The game in a window, from opening it to closing it: what the programs for players and for developers
// share.
#pragma once

class GameWindow {
public:
    static constexpr double anyZoom = 100;  // as large as the desktop has room for

    // Returns the program's exit status. The size is in design units; see Stage::Open.
    static int Run(int width, int height, double largestZoom = anyZoom);
};
