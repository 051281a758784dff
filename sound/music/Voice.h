#pragma once
#include "music/Score.h"
#include "synth/Samples.h"

// Plays a tune of single notes: calls play(note, t, held) for every sample from the first note on. Each note
// sounds until the next one; `t` counts from its start, and `held` tells whether its key is still down.
template <typename Play>
Samples PlayVoice(const Notes& notes, Play play) {
    if (notes.empty()) return {};
    constexpr double tail = 1, gap = 0.012;
    Samples track(ToFrames(notes.back().start + notes.back().length + tail));
    size_t next = 0;
    for (size_t i = ToFrames(notes.front().start); i < track.size(); ++i) {
        const double now = double(i) / sampleRate;
        while (next < notes.size() && ToFrames(notes[next].start) <= i) ++next;
        const Note& note = notes[next - 1];
        const double t = std::max(0.0, now - note.start);
        track[i] = float(play(note, t, t < note.length - gap));
    }
    return track;
}
