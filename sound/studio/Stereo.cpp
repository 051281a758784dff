/*
 * Puts recordings together and shapes them in place. Tracks with an end are built with Add and
 * finished with fades or trimming; endless loops use a remainder instead, so that what passes the
 * end lands at the start. Both sides must have the same length, since most loops here take the
 * left side's length for both.
 */
#include "studio/Stereo.h"

void Add(Stereo& track, const Samples& sound, double seconds, double gain, double pan) {
    const size_t start = ToFrames(seconds);
    // Turns the pan into a quarter circle, so the power stays equal on the way across. In the
    // middle each side gets about 0.707 of the gain, less than the full copy that InMiddle gives.
    const double angle = (pan + 1) * pi / 4;
    const auto left = float(gain * std::cos(angle));
    const auto right = float(gain * std::sin(angle));
    for (size_t i = 0; i < sound.size() && start + i < track.Frames(); ++i) {
        track.left[start + i] += sound[i] * left;
        track.right[start + i] += sound[i] * right;
    }
}

void Add(Stereo& track, const Stereo& sound, double seconds, double gain) {
    const size_t start = ToFrames(seconds);
    const auto factor = float(gain);
    for (size_t i = 0; i < sound.Frames() && start + i < track.Frames(); ++i) {
        track.left[start + i] += sound.left[i] * factor;
        track.right[start + i] += sound.right[i] * factor;
    }
}

Stereo InMiddle(const Samples& sound) {
    Stereo track;
    track.left = track.right = sound;
    return track;
}

void Scale(Stereo& track, double gain) {
    const auto factor = float(gain);
    for (float& x : track.left) x *= factor;
    for (float& x : track.right) x *= factor;
}

void FadeEnds(Stereo& track, double in, double out) {
    const double length = track.Seconds();
    for (size_t i = 0; i < track.Frames(); ++i) {
        const auto gain = float(Plateau(double(i) / sampleRate, in, out, length));
        track.left[i] *= gain;
        track.right[i] *= gain;
    }
}

void Widen(Stereo& track, double width) {
    const auto factor = float(width);
    for (size_t i = 0; i < track.Frames(); ++i) {
        const float middle = (track.left[i] + track.right[i]) / 2;
        // Just the difference is scaled, so the sum of the sides stays. With a width of 2, 1 and 0
        // become 1.5 and -0.5.
        const float side = (track.left[i] - track.right[i]) / 2 * factor;
        track.left[i] = middle + side;
        track.right[i] = middle - side;
    }
}

void TrimEnd(Stereo& track) {
    const auto silence = float(FromDb(-66));
    size_t frames = track.Frames();
    // Stops at one frame, so a track of pure silence doesn't become empty.
    while (frames > 1 &&
           std::max(std::fabs(track.left[frames - 1]), std::fabs(track.right[frames - 1])) < silence)
        --frames;
    track.left.resize(frames);
    track.right.resize(frames);
    // What is left may end just above the threshold, so 10 ms of fade take it to zero.
    FadeEnds(track, 1e-9, 0.01);
}

void WrapEnd(Stereo& track, size_t frames) {
    for (Samples* side : {&track.left, &track.right}) {
        // A tail longer than the loop goes round several times: with 100 frames, frame 250 lands
        // on 50. Sums go below `frames` and reads start there, so nothing is added twice. `frames`
        // must not be 0.
        for (size_t i = frames; i < side->size(); ++i) (*side)[i % frames] += (*side)[i];
        side->resize(frames);
    }
}

void AddRound(Samples& loop, const Samples& sound, double seconds, double gain) {
    const size_t start = ToFrames(seconds);
    // The loop must already have its full length, as it doesn't grow here.
    for (size_t i = 0; i < sound.size(); ++i) loop[(start + i) % loop.size()] += float(sound[i] * gain);
}

void ApplyToLoop(Stereo& loop, const std::function<void(Stereo&)>& step) {
    // So much of the loop's end is played before its start; nothing here remembers longer.
    const size_t before = ToFrames(5), frames = loop.Frames();
    Stereo track(before + frames);
    for (size_t i = 0; i < track.Frames(); ++i) {
        // Lines the lead-in up so that index `before` falls on the loop's first frame. A loop of 3
        // s starts 1 s in, and 5 s later is at its start again. Adding `frames` first keeps the
        // unsigned difference from going below zero.
        const size_t from = (i + frames - before % frames) % frames;
        track.left[i] = loop.left[from];
        track.right[i] = loop.right[from];
    }
    // The step must keep the track's length and timing. By the end of the lead-in its memory is
    // filled with the loop's own end, and only what follows is copied back, so the seam fits.
    step(track);
    std::copy(track.left.begin() + std::ptrdiff_t(before), track.left.end(), loop.left.begin());
    std::copy(track.right.begin() + std::ptrdiff_t(before), track.right.end(), loop.right.begin());
}
