// Who has the mouse: the side panel, or the world beside it with the mode that edits it.
//
// A mode hears of no press and no turn of the wheel over the panel. A button that went down in the world is
// the mode's until it is up, wherever that is; one that went down on a panel never reaches the mode.
#pragma once
#include "platform/display/DisplayClip.h"

class EditorMouse {
public:
    // Hands what the mouse does over the editor's clip to the current mode, and the wheel.
    static void ListenTo(DisplayClip& editorClip);

    // A mouse that rests moves through the world while the view does: tells the mode. Call once a tick.
    static void FollowView();

    // The button that is held went down there.
    static bool IsDraggingInWorld();

    // What the panel hides can't be hit. The road editor has its columns there.
    static bool IsOverPanel();
};
