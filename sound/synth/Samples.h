// Sounds as numbers, and the curves that shape them.
#pragma once
#include <algorithm>
#include <cmath>
#include <cstddef>
#include <numbers>
#include <vector>

constexpr double sampleRate = 44100;
constexpr double pi = std::numbers::pi;

using Samples = std::vector<float>;

inline size_t ToFrames(double seconds) {
    return size_t(std::llround(seconds * sampleRate));
}
inline double FromDb(double db) {
    return std::pow(10.0, db / 20);
}
inline double ToDb(double gain) {
    return 20 * std::log10(gain + 1e-12);
}

// From a (share 0) to b (share 1).
inline double Mix(double a, double b, double share) {
    return a + (b - a) * share;
}

// Frequency of a note, 69 being the A at 440 Hz.
inline double NoteHz(double note) {
    return 440 * std::pow(2, (note - 69) / 12);
}

// Falls from 1 to a thousandth in the given time.
inline double Decay(double t, double seconds) {
    return t < 0 ? 0 : std::exp(-6.9 * t / seconds);
}

// Rises to 1 in `attack`, then falls like Decay.
inline double Strike(double t, double attack, double seconds) {
    return t < attack ? t / attack : Decay(t - attack, seconds);
}

// Rises, holds and falls in straight lines, `length` being the whole time.
inline double Plateau(double t, double attack, double release, double length) {
    return std::clamp(std::min(t / attack, (length - t) / release), 0.0, 1.0);
}

// A sound from a function of time.
template <typename Function>
Samples Make(double seconds, Function sampleAt) {
    Samples sound(ToFrames(seconds));
    for (size_t i = 0; i < sound.size(); ++i) sound[i] = float(sampleAt(double(i) / sampleRate));
    return sound;
}
