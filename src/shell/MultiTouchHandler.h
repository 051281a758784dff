// Up to ten fingers at once, for the touch areas of a race: is a finger in this area, and did one come down
// in it? Places are in the design area; areas hold their left and top edges, not their right and bottom ones.
#pragma once
#include <array>

#include "core/Rectangle.h"

// One finger, or a free place for one.
class MultiTouchItem {
public:
    bool IsActive() const { return touchID != -1; }
    void MakeInactive() { touchID = -1, justPressed = false; }

    int touchID = -1;
    double x = 0, y = 0;
    bool justPressed = false;  // came down in this display frame, and no TestAreaPressed has seen it yet
};

class MultiTouchHandler {
public:
    // Forgets all fingers and listens to the screen until Exit. Call when a page or a level starts.
    static void Init();
    static void InitForLevel();  // only forgets
    static void Exit();

    // A finger is in the area; the first of several is remembered below.
    static bool TestAreaDown(const Rectangle& area);
    // A finger came down in the area since the last display frame. Each press is examined once, by whichever
    // area asks first.
    static bool TestAreaPressed(const Rectangle& area);

    // The last finger that TestAreaDown found: from -1 to 1 across the area, from the area's centre, and in
    // the design area.
    inline static double lastTouchPointNormalisedX = 0, lastTouchPointNormalisedY = 0;
    inline static double lastTouchPointX = 0, lastTouchPointY = 0;
    inline static double lastTouchPointScreenX = 0, lastTouchPointScreenY = 0;

    static constexpr int maxItems = 10;
    inline static std::array<MultiTouchItem, maxItems> items;
};
