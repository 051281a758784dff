// Two kinds of clip buttons for the time before the game has screens and sound. They make no click, aren't
// registered, and aren't translated.
#pragma once
#include <functional>
#include <string_view>
#include <vector>

#include "platform/display/DisplayClip.h"

class LicUI {
public:
    using Callback = std::function<void(DisplayEvent& event)>;

    // Its "buttonAnimation" plays from "over", "out" and "clicked". A caption that isn't empty goes into
    // "buttonName", and from there into the animation's "buttonText" if it has one.
    static void AddAnimatedClipButton(const ClipPtr& clip, Callback clicked, std::string_view caption = "",
                                      Callback hovered = {}, Callback out = {});

    // Frame 1 at rest, 2 under the pointer, 3 pressed. Acts when the pointer is released over it.
    static void AddClipButton(const ClipPtr& clip, Callback clicked, Callback hovered = {},
                              Callback out = {});

    // Presses, releases and moves go no further than the clip, nor to its listeners that come later.
    static void SetNonPropagateMouse(const ClipPtr& clip);
    static void StopPropagation(DisplayEvent& event) { event.StopImmediatePropagation(); }

    // What they keep on a clip. Set `useTick` to let clicks turn the child "tick" on and off.
    struct ButtonState {
        bool canClick = true;
        bool useTick = false, tickState = false;
        std::vector<int> listeners;
        std::vector<int> guards;  // of SetNonPropagateMouse; a button that is removed keeps them
    };

    // Dormant: nothing in the game calls these.
    static void RemoveAnimatedClipButton(const ClipPtr& clip);
    static void RemoveClipButton(const ClipPtr& clip);
};
