#include "AudioPackage/PitchControl.h"

#include <algorithm>
#include <limits>
#include <utility>

#include "platform/SoundDevice.h"

PitchControl::PitchControl(std::shared_ptr<const SoundClip> sound)
    : channel(SoundDevice::GetMixer().Play(std::move(sound), std::numeric_limits<int>::max(), 0, 0)) {}

PitchControl::~PitchControl() {
    SoundDevice::GetMixer().Stop(channel);
}

void PitchControl::SetRate(double newRate) {
    rate = std::max(newRate, 0.0);
    SoundDevice::GetMixer().SetRate(channel, rate);
}

void PitchControl::SetVolume(double volume) {
    SoundDevice::GetMixer().SetVolume(channel, volume);
}
