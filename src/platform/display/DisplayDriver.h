// The stage's side of the display tree: it hands every input over first, and lets time pass.
#pragma once
#include <string>

#include "core/Point.h"

class DisplayDriver {
public:
    // Each is true when no clip has stopped the event, so that it goes on to the stage.
    static bool MovePointer(Point place);
    static bool PressButton(bool down);
    static bool PressRightButton(bool down);
    static bool TurnWheel(int steps);
    static bool PressKey(int key, bool down);
    static void Type(const std::string& text);

    // Before the stage's frame listeners: moves the playheads.
    static void StartFrame();
    // After them: the clips' frame listeners, and what has come under a pointer that stands still.
    static void EndFrame();

private:
    static void FollowPointer();
};
