// The wheels of the side view, about their hubs. Each has one mark that shows how fast it turns.
#pragma once
#include <cstdint>

class Canvas;

struct SideWheel {
    static constexpr double radius = 16;

    uint32_t rim;
    int spokes;
    double spokeWidth;
    bool lugs = false;       // the coarse tread for dirt
    bool whitewall = false;  // a light ring on the tyre

    void Draw(Canvas& canvas) const;
};
