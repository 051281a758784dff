/*
 * Gives the pointer and the click mark of a playback their animations; the click mark's update
 * then plays it on each tick and removes the object once PlayAnimation returns true.
 */
#include "objects/aids/PlaybackMarks.h"

#include "objects/InitFunctions.h"

namespace {

void UpdatePlaybackClick(GameObj& go) {
    if (go.PlayAnimation()) go.RemoveObject();
}

}  // namespace

void InitPlaybackCursor(GameObj& go) {
    go.SetAnim("Cursor_Walkthrough_Pointer");
}

void InitPlaybackClick(GameObj& go) {
    go.SetAnim("Walkthrough_click");
    go.updateFunction = [&go] { UpdatePlaybackClick(go); };
}

const InitFunctions playbackFunctions{
    {"InitPlaybackCursor", InitPlaybackCursor},
    {"InitPlaybackClick", InitPlaybackClick},
};
