/*
 * Turns clips into buttons by putting listeners on them and keeping the callbacks in state on the
 * clip, where the listeners look them up at each event. Buttons of the barebones and three-frame
 * kinds are also entered in a list, if one is open, together with the function that removes them.
 * RemoveAllButtons walks that list and closes it. What AddButton, AddInfoButton and
 * SetNonPropagateMouse attach is not entered, so it stays.
 */
#include "UIPackage/clips/ClipButtons.h"

#include <optional>

#include "UIPackage/clips/ClipListeners.h"
#include "platform/display/TextField.h"
#include "render/TextPackage/TextStrings.h"

using namespace ClipListeners;

namespace {

// Held weakly, so that the list doesn't keep a clip alive; one that has ended is skipped on
// removal.
struct ListedButton {
    WeakClip clip;
    void (*remove)(const ClipPtr&);
};
// Without a value nothing is being collected, which differs from an empty list that waits for its
// first button.
std::optional<std::vector<ListedButton>> buttonList;

struct BarebonesCalls {
    ClipButtons::Callback _clickCB, _overCB, _outCB;
};

}  // namespace

void ClipButtons::AddBarebonesClipButton(const ClipPtr& clip, Callback clicked, Callback over, Callback out) {
    if (!clip) return;
    BeginButton(clip);
    DisplayClip& button = *clip;
    button.State<BarebonesCalls>() = {std::move(clicked), std::move(over), std::move(out)};
    ShowChild(button, "highlight", false);
    // The listeners catch a plain reference. They live on this very clip, and an owning pointer in
    // them would keep it alive through itself.
    Listen(button, EventType::Click, [&button](DisplayEvent& event) {
        PlayClick();
        Call(button.State<BarebonesCalls>()._clickCB, event);
    });
    Listen(button, EventType::RollOver, [&button](DisplayEvent& event) {
        ShowChild(button, "highlight", true);
        Call(button.State<BarebonesCalls>()._overCB, event);
    });
    Listen(button, EventType::RollOut, [&button](DisplayEvent& event) {
        ShowChild(button, "highlight", false);
        Call(button.State<BarebonesCalls>()._outCB, event);
    });
    AddToButtonList(clip, RemoveBarebonesClipButton);
}

void ClipButtons::RemoveBarebonesClipButton(const ClipPtr& clip) {
    StopListening(clip);
}

void ClipButtons::AddClipButton(const ClipPtr& clip, Callback clicked, Callback hovered, Callback out) {
    if (!IsThere(clip)) return;
    BeginButton(clip);
    DisplayClip& button = *clip;
    ButtonState& state = StateOf(button);
    state.clickCallback = std::move(clicked);
    state.hoverCallback = std::move(hovered);
    state.outCallback = std::move(out);
    button.GotoAndStop(restFrame);
    Listen(button, EventType::RollOver, [&button](DisplayEvent& event) {
        Call(StateOf(button).hoverCallback, event);
        // A pressed button keeps its pressed look when the pointer comes over it.
        if (button.CurrentFrame() != pressedFrame) button.GotoAndStop(hoverFrame);
    });
    Listen(button, EventType::RollOut, [&button](DisplayEvent& event) {
        Call(StateOf(button).outCallback, event);
        button.GotoAndStop(restFrame);
    });
    Listen(button, EventType::MouseDown, [&button](DisplayEvent&) { button.GotoAndStop(pressedFrame); });
    // Acts on the release alone, so a press that began elsewhere counts too when it ends here. If
    // the pointer leaves first, the button is back at rest and a release outside does nothing.
    Listen(button, EventType::MouseUp, [&button](DisplayEvent& event) {
        PlayClick();
        button.GotoAndStop(restFrame);
        Call(StateOf(button).clickCallback, event);
    });
    AddToButtonList(clip, RemoveClipButton);
}

void ClipButtons::RemoveClipButton(const ClipPtr& clip) {
    StopListening(clip);
}

void ClipButtons::AddButton(const ClipPtr& button, Callback clicked) {
    if (!IsThere(button)) return;
    // Earlier listeners are not taken off, so call this once for a button or a click will make two
    // calls.
    if (clicked)
        button->On(EventType::Click, std::move(clicked));
    else
        Utils::traceerror("the button ", button->name, " has nothing to call");
}

void ClipButtons::EnableClipButton(DisplayClip& clip) {
    clip.filter = ClipFilter::None;
    clip.mouseEnabled = true;
}

// Listeners and callbacks stay in place, so EnableClipButton needs only to restore the look and
// the mouse.
void ClipButtons::DisableClipButton(DisplayClip& clip) {
    clip.filter = greyFilter;
    clip.mouseEnabled = false;
}

void ClipButtons::AddInfoButton(const ClipPtr& clip, std::string_view textName) {
    if (!clip) return;
    ShowChild(*clip, "popup", false);
    if (const FieldPtr info = clip->Field("popup.infoText"))
        info->SetText(TextStrings::GetLocalisedText(textName));
    clip->On(EventType::RollOver,
             [](DisplayEvent& event) { ShowChild(*event.currentTarget, "popup", true); });
    clip->On(EventType::RollOut,
             [](DisplayEvent& event) { ShowChild(*event.currentTarget, "popup", false); });
}

void ClipButtons::SetNonPropagateMouse(const ClipPtr& clip) {
    if (!clip) return;
    for (EventType type : {EventType::MouseDown, EventType::MouseUp, EventType::MouseMove})
        clip->On(type, StopPropagation);
}

void ClipButtons::StartAddButtons() {
    // Starting anew while a list is open forgets its entries; those buttons then keep their
    // listeners.
    buttonList.emplace();
}

void ClipButtons::AddToButtonList(const ClipPtr& clip, void (*remove)(const ClipPtr&)) {
    if (buttonList) buttonList->push_back({clip, remove});
}

void ClipButtons::RemoveAllButtons() {
    if (!buttonList) return;
    // A remove function must not add buttons: growing the list would invalidate this loop.
    for (const auto& [listed, remove] : *buttonList)
        if (const ClipPtr clip = listed.lock()) remove(clip);
    buttonList.reset();
}

void ClipButtons::ReorderButtonList(DisplayClip& clip) {
    if (buttonList) clip.BringToFront();
}
