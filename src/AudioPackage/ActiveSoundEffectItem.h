// A slot in which one loop, one track of music or one pitch-controlled sound plays.
#pragma once
#include <memory>
#include <string>
#include <string_view>

#include "AudioPackage/PitchControl.h"
#include "platform/SoundClip.h"

struct ActiveSoundEffectItem {
    bool active = false;
    std::string name;
    double volume = 0;  // as asked for, before fading and muting
    bool isMusic = false;
    bool isMuted = false;
    double fadeLevel = 1;
    double fadeVel = 0;                          // added to the level at each update
    std::unique_ptr<PitchControl> pitchControl;  // none for a sound that keeps its pitch
    int channel = 0;  // the sound's voice in the mixer; a pitch control has its own

    // Each takes the slot. It stays free when the machine can't play any more sounds.
    using Sound = std::shared_ptr<const SoundClip>;
    void StartSFX(std::string_view newName, const Sound& sound, int repeats, double newVolume, double pan);
    void StartMusic(std::string_view newName, const Sound& sound, int repeats, double newVolume);
    void StartPitchControlSound(std::string_view newName, const Sound& sound, double newVolume);

    bool isPitchControl() const { return pitchControl != nullptr; }

    void ResetData() { *this = {}; }
    void Stop();
    void Mute();
    void UnMute();
    void StartFadeIn();
    void StartFadeOut();
    void UpdateOncePerFrame();

    // Makes the sound as loud as its volume, its fade and the player's mute buttons want it.
    void UpdateVolume() const;

    void SetVolume(double newVolume);

    // Dormant: nothing in the game calls these.
    void SetPan(double pan) const;
};
