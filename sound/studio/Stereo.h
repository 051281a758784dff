// A recording with two sides, and how recordings are put together.
#pragma once
#include <functional>

#include "synth/Samples.h"

struct Stereo {
    Samples left, right;

    explicit Stereo(size_t frames = 0) : left(frames), right(frames) {}
    size_t Frames() const { return left.size(); }
    double Seconds() const { return double(left.size()) / sampleRate; }
};

// Adds a sound at a time, from left (-1) to right (1). What lies past the end is dropped.
void Add(Stereo& track, const Samples& sound, double seconds, double gain, double pan = 0);
void Add(Stereo& track, const Stereo& sound, double seconds, double gain);

// The same sound on both sides.
Stereo InMiddle(const Samples& sound);

void Scale(Stereo& track, double gain);
void FadeEnds(Stereo& track, double in, double out);

// Moves the sides apart (above 1) or together (below 1).
void Widen(Stereo& track, double width);

// Cuts the silence after a sound that has died away.
void TrimEnd(Stereo& track);

// Makes an endless loop: what sounds on after `frames` is laid over the beginning, so the end runs into the
// start.
void WrapEnd(Stereo& track, size_t frames);

// Adds to one side of an endless loop: what passes the end goes on at the start.
void AddRound(Samples& loop, const Samples& sound, double seconds, double gain);

// Applies a step that remembers what came before (a compressor, a filter) to an endless loop.
void ApplyToLoop(Stereo& loop, const std::function<void(Stereo&)>& step);

// Runs one copy of a filter or the like over each side.
template <typename Effect>
void ApplyBoth(Stereo& track, Effect effect) {
    Effect other = effect;
    for (float& x : track.left) x = float(effect.Next(x));
    for (float& x : track.right) x = float(other.Next(x));
}
