// Makes buttons of clips of the display tree, for what is no page: dialogs, hints, the editor. A part of UI.
//
// A button's state lives on its clip and ends with it. Nothing happens for a clip that isn't there.
#pragma once
#include <functional>
#include <string>
#include <string_view>
#include <vector>

#include "platform/display/DisplayClip.h"

class ClipButtons {
public:
    using Callback = std::function<void(DisplayEvent& event)>;

    // An animated button acts when it is pressed: its child "buttonAnimation" plays from the label "clicked".
    // Its text field "buttonName" gets the label, unless that is empty. Only AnimatedClipButton_Over calls
    // `hovered`.
    static void AddAnimatedClipButton(const ClipPtr& clip, Callback clicked, std::string_view label = "",
                                      Callback hovered = {});
    // The form for fingers, which knows no hovering. It is the one that all editions get.
    static void AddAnimatedClipButton_Mobile(const ClipPtr& clip, Callback clicked,
                                             std::string_view label = "", Callback hovered = {});
    static void AnimatedClipButton_Click(DisplayEvent& event);  // what a press does
    static void RemoveAnimatedClipButton(const ClipPtr& clip);

    // Acts on a click, and shows its child "highlight", if it has one, while the pointer is over it.
    static void AddBarebonesClipButton(const ClipPtr& clip, Callback clicked, Callback over = {},
                                       Callback out = {});
    static void RemoveBarebonesClipButton(const ClipPtr& clip);

    // Frame 1 at rest, 2 under the pointer, 3 pressed. Acts when the pointer is released over it.
    static void AddClipButton(const ClipPtr& clip, Callback clicked, Callback hovered = {},
                              Callback out = {});
    static void RemoveClipButton(const ClipPtr& clip);

    // For a simple button, which looks after itself: no sound.
    static void AddButton(const ClipPtr& button, Callback clicked);

    // A listener for events that are to reach neither the clip's parents nor the stage.
    static void StopPropagation(DisplayEvent& event) { event.StopPropagation(); }

    // The animated, barebones and three-frame buttons that are added between these two end with the second.
    static void StartAddButtons();
    static void RemoveAllButtons();
    static void AddToButtonList(const ClipPtr& clip, void (*remove)(const ClipPtr&));

    // What the functions above keep on a clip: clip.State<UI::ButtonState>().
    struct ButtonState {
        Callback clickCallback, hoverCallback, outCallback;
        bool canClick = false;
        bool useTick = false, tickState = false;
        bool useCycle = false;
        int cycleIndex = 0;
        std::vector<std::string> cycleTextList;
        bool reorderWhenOver = false;  // comes to the front under the pointer
        std::vector<int> listeners;
    };

    // Dormant: nothing in the game calls these.
    //
    // Animated buttons with a child "tick" that comes and goes, or with captions that follow each other.
    static void AddAnimatedClipTickButton(const ClipPtr& clip, Callback clicked, std::string_view label = "",
                                          bool ticked = false, Callback hovered = {});
    static void AddAnimatedClipCycleButton(const ClipPtr& clip, Callback clicked,
                                           std::vector<std::string> captions, int index = 0,
                                           Callback hovered = {});
    static bool GetAnimatedClipTickState(DisplayClip& clip);
    static int GetAnimatedClipCycleIndex(DisplayClip& clip);
    // While it can't, a press changes neither tick nor caption, but still makes its call.
    static void AnimatedClipTickButtonSetCanPress(DisplayClip& clip, bool canPress);

    // Listeners that let an animated button follow the pointer, with the labels "over" and "out".
    static void AnimatedClipButton_Over(DisplayEvent& event);
    static void AnimatedClipButton_Out(DisplayEvent& event);

    // A disabled button is grey and lets the pointer through.
    static void EnableClipButton(DisplayClip& clip);
    static void DisableClipButton(DisplayClip& clip);
    static constexpr ClipFilter greyFilter = ClipFilter::Grey, blackFilter = ClipFilter::Black;

    // Shows its child "popup" while the pointer is over it, with that text of the table in "popup.infoText".
    static void AddInfoButton(const ClipPtr& clip, std::string_view textName);

    // Presses, releases and moves on the clip go no further.
    static void SetNonPropagateMouse(const ClipPtr& clip);

private:
    static void ReorderButtonList(DisplayClip& clip);
};
