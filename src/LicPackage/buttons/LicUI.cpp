/*
 * Turns clips into buttons by attaching listeners, whose ids go into the ButtonState kept on the
 * clip. Both kinds of button start with BeginButton, which clears away an earlier setup, and then
 * register through Listen. The order of registration matters, because a listener that stops an
 * event also keeps it from those added later. Removal works from the stored ids, so listeners that
 * other code put on the clip stay.
 */
#include "LicPackage/buttons/LicUI.h"

#include <utility>

#include "UIPackage/clips/ClipListeners.h"
#include "platform/display/TextField.h"

namespace {

using ClipListeners::Animate, ClipListeners::restFrame, ClipListeners::hoverFrame,
    ClipListeners::pressedFrame;

// First the clip changes its look, then the callback runs, if there is one.
void Listen(DisplayClip& clip, EventType type, void (*change)(DisplayClip&), LicUI::Callback callback = {}) {
    // Both functions are captured by value, since the listener outlives this call.
    clip.State<LicUI::ButtonState>().listeners.push_back(clip.On(type, [=](DisplayEvent& event) {
        if (change) change(*event.currentTarget);
        if (callback) callback(event);
    }));
}

void StopListening(const ClipPtr& clip) {
    if (!clip) return;
    // The list is emptied before the ids are used, so a second removal finds nothing left to take
    // off.
    for (int listener : std::exchange(clip->State<LicUI::ButtonState>().listeners, {})) clip->Off(listener);
}

// In place of whatever button it was before.
void BeginButton(const ClipPtr& clip) {
    StopListening(clip);
    // StopListening leaves the guards alone, so they go here. Otherwise they would pile up with
    // each new setup, and would silence the MouseDown and MouseUp listeners that AddClipButton
    // adds after them.
    for (int guard : std::exchange(clip->State<LicUI::ButtonState>().guards, {})) clip->Off(guard);
    clip->useHandCursor = true;
}

void ShowClick(DisplayClip& clip) {
    auto& state = clip.State<LicUI::ButtonState>();
    // The tick turns before the caller's callback runs, so the callback already sees the new
    // tickState: true after the first click, false after the second.
    if (state.useTick && state.canClick) {
        state.tickState = !state.tickState;
        ClipListeners::ShowChild(clip, "tick", state.tickState);
    }
    Animate(clip, "clicked");
}

// So that the caption moves with the animation.
void MoveCaptionInside(const DisplayClip& clip, TextField& outer) {
    const FieldPtr inner = clip.Field("buttonAnimation.buttonText.buttonName");
    // Without an inner field the outer one stays visible and carries the caption itself.
    if (!inner) return;
    inner->SetText(outer.GetText());
    inner->format = outer.format;
    inner->Parent()->visible = true;
    inner->Parent()->mouseEnabled = false;
    outer.visible = false;
}

}  // namespace

void LicUI::AddAnimatedClipButton(const ClipPtr& clip, Callback clicked, std::string_view caption,
                                  Callback hovered, Callback out) {
    if (!clip) return;
    BeginButton(clip);
    // These guards can come first because the button listens only to RollOver, RollOut and Click,
    // which they don't stop.
    SetNonPropagateMouse(clip);
    clip->mouseChildren = false;
    clip->State<ButtonState>().canClick = true;
    if (const ClipPtr animation = clip->Child("buttonAnimation")) animation->GotoAndStop(restFrame);
    if (const FieldPtr label = clip->Field("buttonName")) {
        if (!caption.empty()) label->SetText(caption);
        label->mouseEnabled = false;
        MoveCaptionInside(*clip, *label);
    }
    Listen(*clip, EventType::RollOver, nullptr, std::move(hovered));
    Listen(*clip, EventType::RollOver, [](DisplayClip& button) { Animate(button, "over"); });
    Listen(
        *clip, EventType::RollOut, [](DisplayClip& button) { Animate(button, "out"); }, std::move(out));
    Listen(*clip, EventType::Click, ShowClick, std::move(clicked));
}

void LicUI::RemoveAnimatedClipButton(const ClipPtr& clip) {
    StopListening(clip);
}

void LicUI::AddClipButton(const ClipPtr& clip, Callback clicked, Callback hovered, Callback out) {
    if (!clip) return;
    BeginButton(clip);
    clip->GotoAndStop(restFrame);
    const auto rest = [](DisplayClip& button) { button.GotoAndStop(restFrame); };
    Listen(*clip, EventType::RollOver, nullptr, std::move(hovered));
    Listen(*clip, EventType::RollOver, [](DisplayClip& button) {
        if (button.CurrentFrame() != pressedFrame) button.GotoAndStop(hoverFrame);
    });
    Listen(*clip, EventType::RollOut, nullptr, std::move(out));
    Listen(*clip, EventType::RollOut, rest);
    Listen(*clip, EventType::MouseDown, [](DisplayClip& button) { button.GotoAndStop(pressedFrame); });
    // The clip is back at frame 1 by the time `clicked` runs.
    Listen(*clip, EventType::MouseUp, rest, std::move(clicked));
}

void LicUI::RemoveClipButton(const ClipPtr& clip) {
    StopListening(clip);
}

void LicUI::SetNonPropagateMouse(const ClipPtr& clip) {
    // The ids go into `guards`, not `listeners`, so that StopListening passes them over.
    for (EventType type : {EventType::MouseDown, EventType::MouseUp, EventType::MouseMove})
        clip->State<ButtonState>().guards.push_back(clip->On(type, StopPropagation));
}
