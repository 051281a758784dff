// What the kinds of clip buttons share.
#pragma once
#include <utility>

#include "AudioPackage/Audio.h"
#include "UIPackage/clips/ClipButtons.h"
#include "core/Utils.h"
#include "platform/display/TextField.h"

namespace ClipListeners {

constexpr int restFrame = 1, hoverFrame = 2, pressedFrame = 3;

inline ClipButtons::ButtonState& StateOf(DisplayClip& clip) {
    return clip.State<ClipButtons::ButtonState>();
}

// A listener that StopListening takes away again.
inline void Listen(DisplayClip& clip, EventType type, ClipButtons::Callback listener) {
    StateOf(clip).listeners.push_back(clip.On(type, std::move(listener)));
}

inline void StopListening(const ClipPtr& clip) {
    if (!clip) return;
    for (int listener : std::exchange(StateOf(*clip).listeners, {})) clip->Off(listener);
}

// In place of whatever button it was before.
inline void BeginButton(const ClipPtr& clip) {
    StopListening(clip);
    clip->useHandCursor = true;
}

// By value: the call may give the button another.
inline void Call(ClipButtons::Callback callback, DisplayEvent& event) {
    if (callback) callback(event);
}

inline bool IsThere(const ClipPtr& clip) {
    if (!clip) Utils::traceerror("a button has no clip");
    return clip != nullptr;
}

inline void ShowChild(const DisplayClip& clip, std::string_view name, bool shown) {
    if (const ClipPtr child = clip.Child(name)) child->visible = shown;
}

inline void SetCaption(const DisplayClip& clip, std::string_view text) {
    if (const FieldPtr caption = clip.Field("buttonName")) caption->SetText(text);
}

inline void Animate(const DisplayClip& clip, std::string_view label) {
    if (const ClipPtr animation = clip.Child("buttonAnimation")) animation->GotoAndPlay(label);
}

inline void PlayClick() {
    constexpr double volume = 0.2;
    Audio::OneShot("sfx_click", 0, volume);
}

}  // namespace ClipListeners
