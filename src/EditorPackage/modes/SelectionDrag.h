// A drag that moves a selection step by step, or turns it about the place where the drag began. Places are in
// the world.
#pragma once
#include "core/Point.h"

class SelectionDrag {
public:
    static constexpr double turnPerUnit = 0.01;  // radians for a world unit to the right

    void StartAt(Point place);
    Point StepTo(Point place);  // gives the way from the last step
    void End() { running = false; }
    bool IsRunning() const { return running; }

    Point GetPivot() const { return {dragRot_WorldCentreX, dragRot_WorldCentreY}; }
    void RenderPivot() const;  // while it runs

private:
    bool running = false;
    double drag_mouseX = 0, drag_mouseY = 0;  // at the last step
    double dragRot_WorldCentreX = 0, dragRot_WorldCentreY = 0;
};
