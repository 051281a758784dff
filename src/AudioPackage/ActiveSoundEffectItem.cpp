/*
 * Runs one slot from the start of a sound to its end. The start methods fill the slot, and
 * UpdateOncePerFrame then moves the fade and passes the resulting loudness on, either to the
 * slot's mixer voice or to its pitch control. Stop silences the voice and puts the fields back to
 * their defaults, which makes the slot free again.
 */
#include "AudioPackage/ActiveSoundEffectItem.h"

#include "AudioPackage/Audio.h"
#include "platform/SoundDevice.h"

namespace {

constexpr double fadeStep = 0.05;  // 20 updates from silence to full volume

}  // namespace

void ActiveSoundEffectItem::StartSFX(std::string_view newName, const Sound& sound, int repeats,
                                     double newVolume, double pan) {
    const int voice = SoundDevice::GetMixer().Play(sound, repeats, newVolume, pan);
    // Voice 0 means that the mixer had none to give. Leaving before the reset keeps a free slot
    // free.
    if (voice == 0) return;
    ResetData();
    active = true;
    name = newName;
    volume = newVolume;
    channel = voice;
}

void ActiveSoundEffectItem::StartMusic(std::string_view newName, const Sound& sound, int repeats,
                                       double newVolume) {
    // Starts at volume 0 so that nothing is heard before the fade begins. The music fields must
    // follow this call, because it resets the slot.
    StartSFX(newName, sound, repeats, 0, 0);
    if (!active) return;
    isMusic = true;
    volume = newVolume;
    fadeLevel = 0;
    StartFadeIn();
}

void ActiveSoundEffectItem::StartPitchControlSound(std::string_view newName, const Sound& sound,
                                                   double newVolume) {
    ResetData();
    active = true;
    name = newName;
    pitchControl = std::make_unique<PitchControl>(sound);
    // Needed because a new pitch control is silent. It also applies the mute buttons at once.
    SetVolume(newVolume);
}

void ActiveSoundEffectItem::Stop() {
    // The voice must be stopped before the reset clears its number. A pitch control stops its own
    // voice when the reset destroys it.
    SoundDevice::GetMixer().Stop(channel);
    ResetData();
}

void ActiveSoundEffectItem::Mute() {
    isMuted = true;
    UpdateVolume();
}

void ActiveSoundEffectItem::UnMute() {
    isMuted = false;
    UpdateVolume();
}

void ActiveSoundEffectItem::StartFadeIn() {
    fadeVel = fadeStep;
}

void ActiveSoundEffectItem::StartFadeOut() {
    fadeVel = -fadeStep;
}

void ActiveSoundEffectItem::UpdateOncePerFrame() {
    if (!active) return;
    // A track with volume 0.3 is set to 0.05 * 0.3 = 0.015 at its first update. A fade-out starts
    // from the level reached so far, so from 0.5 it takes about 10 updates.
    fadeLevel += fadeVel;
    UpdateVolume();
    if (fadeVel < 0 && fadeLevel <= 0) return Stop();
    if (fadeVel > 0 && fadeLevel >= 1) fadeLevel = 1, fadeVel = 0;
}

void ActiveSoundEffectItem::UpdateVolume() const {
    const bool muted = isMuted || (isMusic ? Audio::IsMuteMusic() : Audio::IsMuteSFX());
    const double heard = muted ? 0 : volume * fadeLevel;
    if (isPitchControl())
        pitchControl->SetVolume(heard);
    else
        SoundDevice::GetMixer().SetVolume(channel, heard);
}

void ActiveSoundEffectItem::SetVolume(double newVolume) {
    volume = newVolume;
    UpdateVolume();
}

void ActiveSoundEffectItem::SetPan(double pan) const {
    SoundDevice::GetMixer().SetPan(channel, pan);
}
