/*
 * Keeps one clip looping in a mixer voice of its own. Rate and volume are stored as well as passed
 * on, so that StartAgain can give them to a voice obtained later.
 */
#include "AudioPackage/PitchControl.h"

#include <algorithm>
#include <limits>
#include <utility>

#include "platform/SoundDevice.h"

PitchControl::PitchControl(std::shared_ptr<const SoundClip> sound) : clip(std::move(sound)) {
    StartAgain();
}

PitchControl::~PitchControl() {
    Stop();
}

void PitchControl::StartAgain() {
    // Stop leaves the number in place, so a loop that had a voice isn't started again.
    if (channel != 0) return;
    Mixer& mixer = SoundDevice::GetMixer();
    channel = mixer.Play(clip, std::numeric_limits<int>::max(), volume, 0);
    // Play takes no rate, so the stored one must follow separately.
    mixer.SetRate(channel, _rate);
}

void PitchControl::Stop() {
    SoundDevice::GetMixer().Stop(channel);
    clip = nullptr;
}

void PitchControl::SetRate(double newRate) {
    _rate = std::max(newRate, 0.0);
    SoundDevice::GetMixer().SetRate(channel, _rate);
}

void PitchControl::SetVolume(double newVolume) {
    volume = newVolume;
    SoundDevice::GetMixer().SetVolume(channel, volume);
}
