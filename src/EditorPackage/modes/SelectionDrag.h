// A drag that moves, turns or scales a selection, by the whole way from its press. Places are in the world.
#pragma once
#include "core/Point.h"

class SelectionDrag {
public:
    static constexpr double turnPerUnit = 0.01;  // radians for a world unit to the right

    void StartAt(Point place);
    void End() { running = false; }
    bool IsRunning() const { return running; }

    // Where it began, which is also what it turns the selection about.
    Point GetPivot() const { return {dragRot_WorldCentreX, dragRot_WorldCentreY}; }
    void RenderPivot() const;  // while it runs

private:
    bool running = false;
    double dragRot_WorldCentreX = 0, dragRot_WorldCentreY = 0;
};
