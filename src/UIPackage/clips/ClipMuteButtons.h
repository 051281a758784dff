// Clips that mute the effects or the music; their child "toggleIcon" tells how things stand. A part of UI.
//
// Dormant: nothing in the game calls this.
#pragma once
#include "platform/display/DisplayClip.h"

class ClipMuteButtons {
public:
    // Animated ones: a click toggles. The Setup functions bring the icon up to date.
    static void AddAnimatedSFXMuteButton(const ClipPtr& clip);
    static void AddAnimatedMusicMuteButton(const ClipPtr& clip);
    static void SetupAnimatedSFXMuteButton(DisplayClip& clip);
    static void SetupAnimatedMusicMuteButton(DisplayClip& clip);
    static void RemoveAnimatedSFXMuteButton(const ClipPtr& clip);
    static void RemoveAnimatedMusicMuteButton(const ClipPtr& clip);
    static constexpr bool muteButtonReverse = true;  // their icon shows while muted, not while sound is on

    // Those of three frames: a press toggles, and goes no further. The Keypress functions do as a press does.
    static void InitSFXMuteButton(const ClipPtr& clip);
    static void InitMusicMuteButton(const ClipPtr& clip);
    static void SetupSFXMuteButton(DisplayClip& clip);
    static void SetupMusicMuteButton(DisplayClip& clip);
    static void KeypressSFXMuteButton(DisplayClip& clip);
    static void KeypressMusicMuteButton(DisplayClip& clip);
};
