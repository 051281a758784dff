#include "platform/Mixer.h"

#include <algorithm>
#include <array>
#include <cmath>
#include <utility>

namespace {

// What begins closer to each other than this, the ear takes for one sound.
constexpr double together = 0.03 * Mixer::rate;  // frames

struct Gain {
    float left = 0, right = 0;
};

// Also for numbers that aren't any: one bad volume would silence the whole game.
double Within(double min, double max, double value) {
    return value > min ? std::min(value, max) : min;
}

}  // namespace

struct Mixer::Voice {
    int id = 0;
    std::shared_ptr<const SoundClip> clip;
    std::unique_ptr<MusicStream> music;
    int repeats;
    double volume, pan;
    Gain gain = {};  // reached at the end of the last block
    double position = 0, rate = 1;
    bool isOneShot = false, isMuted = false, stopping = false;

    Gain WantedGain() const {
        if (stopping || isMuted) return {};
        return {float(volume * (1 - std::max(pan, 0.0))), float(volume * (1 + std::min(pan, 0.0)))};
    }

    bool IsHeardAsOneWith(const Voice& next) const {
        const bool isEqual = clip == next.clip && isOneShot && next.isOneShot && !music;
        return isEqual && !stopping && position < together;
    }

    // Each side becomes as loud as the louder of the two.
    void Join(const Voice& other) {
        const Gain mine = WantedGain(), its = other.WantedGain();
        const double left = std::max(mine.left, its.left), right = std::max(mine.right, its.right);
        volume = std::max(left, right);
        pan = volume > 0 ? (right - left) / volume : 0;
    }

    // Both add the voice to the signal and return false when it is over. The gain moves by `step` a frame.
    bool MixClip(std::span<float> stereo, Gain step);
    bool MixMusic(std::span<float> stereo, Gain step);
};

bool Mixer::Voice::MixClip(std::span<float> stereo, Gain step) {
    const std::vector<int16_t>& samples = clip->samples;
    const size_t length = clip->Frames();
    for (size_t i = 0; i < stereo.size(); i += 2) {
        const size_t frame = size_t(position);
        const size_t next = frame + 1 < length ? frame + 1 : repeats > 1 ? 0 : frame;
        const float between = float(position - double(frame));
        for (size_t side = 0; side < 2; ++side) {
            const float here = samples[frame * 2 + side], there = samples[next * 2 + side];
            stereo[i + side] += (here + (there - here) * between) / 32768 * (side ? gain.right : gain.left);
        }
        gain = {gain.left + step.left, gain.right + step.right};
        position += rate;
        if (position < double(length)) continue;
        if (--repeats <= 0) return false;
        position = std::fmod(position, double(length));  // the overshoot counts, or a loop would click
    }
    return true;
}

bool Mixer::Voice::MixMusic(std::span<float> stereo, Gain step) {
    std::array<float, 512> block;
    while (!stereo.empty()) {
        const size_t frames = music->Read(std::span(block).first(std::min(block.size(), stereo.size())));
        if (frames == 0) {
            if (--repeats <= 0) return false;
            music->Rewind();
            continue;
        }
        for (size_t i = 0; i < frames * 2; i += 2) {
            stereo[i] += block[i] * gain.left;
            stereo[i + 1] += block[i + 1] * gain.right;
            gain = {gain.left + step.left, gain.right + step.right};
        }
        stereo = stereo.subspan(frames * 2);
    }
    return true;
}

Mixer::Mixer() = default;
Mixer::~Mixer() = default;

int Mixer::Play(std::shared_ptr<const SoundClip> clip, int repeats, double volume, double pan) {
    return Start(std::move(clip), repeats, volume, pan, false);
}

void Mixer::PlayOnce(std::shared_ptr<const SoundClip> clip, double volume, double pan) {
    Start(std::move(clip), 1, volume, pan, true);
}

void Mixer::MutePlayedOnce(bool muted) {
    const std::lock_guard lock(mutex);
    for (Voice& voice : voices)
        if (voice.isOneShot) voice.isMuted = muted;
}

int Mixer::Start(std::shared_ptr<const SoundClip> clip, int repeats, double volume, double pan,
                 bool isOneShot) {
    if (!clip) return 0;
    std::unique_ptr<MusicStream> music = clip->OpenStream();
    if (!music && clip->samples.empty()) return 0;
    Voice voice{.clip = std::move(clip),
                .music = std::move(music),
                .repeats = repeats,
                .volume = Within(0, 1, volume),
                .pan = Within(-1, 1, pan),
                .isOneShot = isOneShot};
    voice.gain = voice.WantedGain();

    const std::lock_guard lock(mutex);
    const auto equal =
        std::ranges::find_if(voices, [&](const Voice& other) { return other.IsHeardAsOneWith(voice); });
    if (equal != voices.end()) {
        equal->Join(voice);
        return 0;
    }
    if (voices.size() >= mostVoices) return 0;
    voice.id = ++lastId;
    return voices.emplace_back(std::move(voice)).id;
}

Mixer::Voice* Mixer::Find(int id) {
    const auto voice = std::ranges::find(voices, id, &Voice::id);
    return voice == voices.end() ? nullptr : &*voice;
}

void Mixer::SetVolume(int voice, double volume) {
    const std::lock_guard lock(mutex);
    if (Voice* found = Find(voice)) found->volume = Within(0, 1, volume);
}

void Mixer::SetPan(int voice, double pan) {
    const std::lock_guard lock(mutex);
    if (Voice* found = Find(voice)) found->pan = Within(-1, 1, pan);
}

void Mixer::SetRate(int voice, double newRate) {
    const std::lock_guard lock(mutex);
    if (Voice* found = Find(voice)) found->rate = Within(0, 1000, newRate);
}

void Mixer::Stop(int voice) {
    const std::lock_guard lock(mutex);
    if (Voice* found = Find(voice)) found->stopping = true;
}

void Mixer::StopAll() {
    const std::lock_guard lock(mutex);
    for (Voice& voice : voices) voice.stopping = true;
}

std::vector<int> Mixer::TakeFinished() {
    const std::lock_guard lock(mutex);
    return std::exchange(finished, {});
}

void Mixer::Mix(std::span<float> stereo) {
    std::ranges::fill(stereo, 0.f);
    if (stereo.empty()) return;
    const std::lock_guard lock(mutex);
    std::erase_if(voices, [&](Voice& voice) {
        // Volumes move in small steps over the block, since a jump would click.
        const Gain target = voice.WantedGain();
        const float frames = float(stereo.size() / 2);
        const Gain step{(target.left - voice.gain.left) / frames, (target.right - voice.gain.right) / frames};
        const bool goesOn = voice.music ? voice.MixMusic(stereo, step) : voice.MixClip(stereo, step);
        voice.gain = target;
        if (!goesOn && !voice.stopping && !voice.isOneShot) finished.push_back(voice.id);
        return !goesOn || voice.stopping;
    });
    limiter.Apply(stereo);
}
