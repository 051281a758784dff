// The constants that the whole game shares: the design area, the rates and the sizes of the pools.
//
// Everything is laid out and drawn in one area of 800 x 512 units, whatever the size of the screen. Time is
// counted in logic ticks: a duration is its seconds times `fps`.
#pragma once
#include "core/Point.h"
#include "core/Rectangle.h"

class Defs {
public:
    static constexpr int displayarea_w = 800, displayarea_h = 512;
    static constexpr int displayarea_w2 = displayarea_w / 2, displayarea_h2 = displayarea_h / 2;
    static constexpr Rectangle screenRect{0, 0, displayarea_w, displayarea_h};
    static constexpr Point pointZero{0, 0};

    static constexpr double fps = 60;      // logic ticks a second
    static constexpr double ui_fps = 60;   // display frames a second in the menus
    inline static double update_fps = 60;  // display frames a second in a race; start-up halves it

    static constexpr int maxParticles = 100;
    static constexpr int maxGameObjects = 100;  // the pool grows when it is full
    static constexpr int maxStaticGameObjects = 200;

    // The editor's window: the design area with a panel to its right.
    static constexpr int editor_area_w = 1300, editor_total_w = 1300;
    static constexpr int editor_x = displayarea_w, editor_text_x = 0;
    static constexpr Rectangle editorScreenRect{0, 0, editor_total_w, displayarea_h};
};
