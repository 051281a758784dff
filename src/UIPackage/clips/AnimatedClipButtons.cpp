// Buttons that play an animation when they are pressed.
#include "UIPackage/clips/ClipListeners.h"
#include "core/Config.h"
#include "platform/display/TextField.h"
#include "render/TextPackage/TextStrings.h"

using namespace ClipListeners;

namespace {

// Leaves the caption alone when the index is outside the list. A negative index becomes a huge
// size_t and fails the same test.
void ShowChoice(DisplayClip& clip) {
    const auto& state = StateOf(clip);
    if (size_t(state.cycleIndex) < state.cycleTextList.size())
        SetCaption(clip, state.cycleTextList[size_t(state.cycleIndex)]);
}

void OnPress(DisplayEvent& event) {
    event.StopPropagation();  // or its release would click what lies behind a button that has closed
    auto& state = StateOf(*event.currentTarget);
    // The choice moves on before the click is handled, so the callback already reads the new
    // index.
    if (state.useCycle && state.canClick) {
        // With three captions, 2 is followed by 0. An empty list gives 0 each time and changes no
        // caption.
        if (++state.cycleIndex >= std::ssize(state.cycleTextList)) state.cycleIndex = 0;
        ShowChoice(*event.currentTarget);
    }
    ClipButtons::AnimatedClipButton_Click(event);
}

}  // namespace

void ClipButtons::AddAnimatedClipButton(const ClipPtr& clip, Callback clicked, std::string_view label,
                                        Callback hovered) {
    AddAnimatedClipButton_Mobile(clip, std::move(clicked), label, std::move(hovered));
}

// May be called again for the same clip: the old listeners go first, so a press isn't handled
// twice. The tick and cycle fields are not reset here; the functions for those buttons set them
// afterwards.
void ClipButtons::AddAnimatedClipButton_Mobile(const ClipPtr& clip, Callback clicked, std::string_view label,
                                               Callback hovered) {
    if (!IsThere(clip)) return;
    StopListening(clip);
    ButtonState& state = StateOf(*clip);
    state.reorderWhenOver = false;
    state.canClick = true;
    state.clickCallback = std::move(clicked);
    state.hoverCallback = std::move(hovered);
    if (!label.empty()) SetCaption(*clip, label);
    if (const ClipPtr animation = clip->Child("buttonAnimation")) animation->GotoAndStop(1);
    if (const ClipPtr caption = clip->Child("buttonName")) caption->mouseEnabled = false;
    Listen(*clip, EventType::MouseDown, OnPress);
    if (Config::use_localisation) TextStrings::SetAnimatedButtonText(*clip);
    // Recorded with its own way of removal, so that RemoveAllButtons needn't know the kind of
    // button.
    AddToButtonList(clip, RemoveAnimatedClipButton);
}

void ClipButtons::AddAnimatedClipTickButton(const ClipPtr& clip, Callback clicked, std::string_view label,
                                            bool ticked, Callback hovered) {
    // Adds the plain button first and the tick after it. A missing clip is allowed there, hence
    // the test that follows before the state is touched.
    AddAnimatedClipButton(clip, std::move(clicked), label, std::move(hovered));
    if (!clip) return;
    StateOf(*clip).useTick = true;
    StateOf(*clip).tickState = ticked;
    ShowChild(*clip, "tick", ticked);
}

// The label is passed empty because ShowChoice sets the caption at the end, once index and list
// are stored. An index beyond the list shows nothing new, and the next press goes to caption 0.
void ClipButtons::AddAnimatedClipCycleButton(const ClipPtr& clip, Callback clicked,
                                             std::vector<std::string> captions, int index, Callback hovered) {
    AddAnimatedClipButton(clip, std::move(clicked), "", std::move(hovered));
    if (!clip) return;
    ButtonState& state = StateOf(*clip);
    // Otherwise a clip that had been a tick button would go on toggling its tick.
    state.useTick = false;
    state.useCycle = true;
    state.cycleIndex = index;
    state.cycleTextList = std::move(captions);
    ShowChild(*clip, "tick", false);
    ShowChoice(*clip);
}

bool ClipButtons::GetAnimatedClipTickState(DisplayClip& clip) {
    return StateOf(clip).tickState;
}

int ClipButtons::GetAnimatedClipCycleIndex(DisplayClip& clip) {
    return StateOf(clip).cycleIndex;
}

// Lasts until the button is added again, which sets canClick back to true.
void ClipButtons::AnimatedClipTickButtonSetCanPress(DisplayClip& clip, bool canPress) {
    StateOf(clip).canClick = canPress;
}

void ClipButtons::RemoveAnimatedClipButton(const ClipPtr& clip) {
    StopListening(clip);
}

// The tick flips before the callback runs, so GetAnimatedClipTickState gives the new value there.
// The cycle index was moved on earlier, in OnPress.
void ClipButtons::AnimatedClipButton_Click(DisplayEvent& event) {
    DisplayClip& clip = *event.currentTarget;
    ButtonState& state = StateOf(clip);
    if (state.useTick && state.canClick) {
        state.tickState = !state.tickState;
        ShowChild(clip, "tick", state.tickState);
    }
    Animate(clip, "clicked");
    PlayClick();
    Call(state.clickCallback, event);
}

void ClipButtons::AnimatedClipButton_Over(DisplayEvent& event) {
    DisplayClip& clip = *event.currentTarget;
    // Adding the button clears reorderWhenOver, so set it afterwards. It has an effect only while
    // a button list is open.
    if (StateOf(clip).reorderWhenOver) ReorderButtonList(clip);
    Call(StateOf(clip).hoverCallback, event);
    Animate(clip, "over");
}

void ClipButtons::AnimatedClipButton_Out(DisplayEvent& event) {
    Animate(*event.currentTarget, "out");
    Call(StateOf(*event.currentTarget).outCallback, event);
}
