/*
 * Turns clips into buttons that mute the effects or the music, with one shared builder for each of
 * two styles. The animated builder plays labels of a child clip and toggles on a click; the other
 * moves the button through its own frames and toggles on a mouse press. Both set the icon when
 * they are attached and again after a toggle. The state itself stays in Audio, so the Setup
 * functions can redraw the icon at any time.
 */
#include "UIPackage/clips/ClipMuteButtons.h"

#include "UIPackage/clips/ClipListeners.h"

using namespace ClipListeners;

namespace {

using Action = void (*)(DisplayClip& clip);

void AddAnimated(const ClipPtr& clip, void (*toggle)(), Action showIcon) {
    if (!IsThere(clip)) return;
    // Drops the listeners of an earlier call; with two sets, one click would toggle twice and
    // change nothing.
    BeginButton(clip);
    DisplayClip& button = *clip;
    showIcon(button);
    button.GotoAndStop(restFrame);
    Listen(button, EventType::RollOver, [&button](DisplayEvent&) { Animate(button, "over"); });
    Listen(button, EventType::RollOut, [&button](DisplayEvent&) { Animate(button, "out"); });
    Listen(button, EventType::Click, [&button, toggle, showIcon](DisplayEvent&) {
        Animate(button, "clicked");
        // The toggle comes before the icon, which reads the new state from Audio.
        toggle();
        showIcon(button);
    });
}

// A null clip is passed over without the error that AddAnimated reports.
void AddThreeFrames(const ClipPtr& clip, Action press, Action showIcon) {
    if (!clip) return;
    BeginButton(clip);
    DisplayClip& button = *clip;
    showIcon(button);
    button.GotoAndStop(restFrame);
    Listen(button, EventType::RollOver, [&button](DisplayEvent&) { button.GotoAndStop(hoverFrame); });
    Listen(button, EventType::RollOut, [&button](DisplayEvent&) { button.GotoAndStop(restFrame); });
    // No listener waits for the release, so the pressed frame stays until the pointer leaves or
    // enters again.
    Listen(button, EventType::MouseDown, [&button, press](DisplayEvent&) { press(button); });
    ClipButtons::SetNonPropagateMouse(clip);
}

}  // namespace

void ClipMuteButtons::AddAnimatedSFXMuteButton(const ClipPtr& clip) {
    AddAnimated(clip, Audio::ToggleMuteSFX, SetupAnimatedSFXMuteButton);
}

void ClipMuteButtons::SetupAnimatedSFXMuteButton(DisplayClip& clip) {
    // With muteButtonReverse true, muted gives true and the icon shows; with false it would show
    // while sound is on.
    ShowChild(clip, "toggleIcon", Audio::IsMuteSFX() == muteButtonReverse);
}

void ClipMuteButtons::RemoveAnimatedSFXMuteButton(const ClipPtr& clip) {
    StopListening(clip);
}

void ClipMuteButtons::InitSFXMuteButton(const ClipPtr& clip) {
    AddThreeFrames(clip, KeypressSFXMuteButton, SetupSFXMuteButton);
}

void ClipMuteButtons::SetupSFXMuteButton(DisplayClip& clip) {
    ShowChild(clip, "toggleIcon", Audio::IsMuteSFX());
}

void ClipMuteButtons::KeypressSFXMuteButton(DisplayClip& clip) {
    clip.GotoAndStop(pressedFrame);
    Audio::ToggleMuteSFX();
    SetupSFXMuteButton(clip);
}

void ClipMuteButtons::AddAnimatedMusicMuteButton(const ClipPtr& clip) {
    AddAnimated(clip, Audio::ToggleMuteMusic, SetupAnimatedMusicMuteButton);
}

void ClipMuteButtons::SetupAnimatedMusicMuteButton(DisplayClip& clip) {
    ShowChild(clip, "toggleIcon", Audio::IsMuteMusic() == muteButtonReverse);
}

void ClipMuteButtons::RemoveAnimatedMusicMuteButton(const ClipPtr& clip) {
    StopListening(clip);
}

void ClipMuteButtons::InitMusicMuteButton(const ClipPtr& clip) {
    AddThreeFrames(clip, KeypressMusicMuteButton, SetupMusicMuteButton);
}

void ClipMuteButtons::SetupMusicMuteButton(DisplayClip& clip) {
    ShowChild(clip, "toggleIcon", Audio::IsMuteMusic());
}

void ClipMuteButtons::KeypressMusicMuteButton(DisplayClip& clip) {
    clip.GotoAndStop(pressedFrame);
    Audio::ToggleMuteMusic();
    SetupMusicMuteButton(clip);
}
