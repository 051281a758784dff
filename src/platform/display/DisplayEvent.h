// What happens to a clip of the display tree.
#pragma once
#include "core/Point.h"

class DisplayClip;

enum class EventType {
    // These go to the topmost clip under the pointer, then up through its parents, and last to the signals of
    // Stage, which the pages and the game read.
    MouseDown,
    MouseUp,
    MouseMove,
    Click,  // after MouseUp, from the innermost clip that also held the press
    RightMouseDown,
    RightMouseUp,
    MouseWheel,

    // These take the same way from the text field that has the focus, or from the root. Held keys repeat.
    KeyDown,
    KeyUp,
    FocusIn,
    FocusOut,
    Change,  // the user has edited the text

    // These go to one clip only.
    RollOver,    // the pointer has come over the clip or any of its children
    RollOut,     // and has left them all
    EnterFrame,  // each display frame while it is on the stage, after the listeners of Stage::frame
};

struct DisplayEvent {
    EventType type;
    DisplayClip* target = nullptr;         // where the event began
    DisplayClip* currentTarget = nullptr;  // whose listener runs; both live until the event is over

    Point stage{};  // the pointer in pixels of the window; see DisplayClip::GlobalToLocal
    bool buttonDown = false;
    int delta = 0;    // steps of the wheel, positive away from the user
    int keyCode = 0;  // one of KeyReader's constants

    // The event goes no further up, and not to the stage.
    void StopPropagation() { stopped = true; }
    // Nor to the remaining listeners of this clip.
    void StopImmediatePropagation() { stopped = stoppedHere = true; }

    bool stopped = false, stoppedHere = false;
};
