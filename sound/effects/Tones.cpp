/*
 * Turns a line of written notes into a short stereo tune, and supplies the metal click and the
 * room that other recipes share. Chimes and Fanfare differ only in the instrument they hand to
 * Play, which reads the notes and renders each one twice, once for each side. AddRoom works on a
 * finished mix, so it belongs after the last part.
 */
#include "effects/Tones.h"

#include <array>

#include "effects/Materials.h"
#include "music/Score.h"
#include "studio/Rooms.h"
#include "synth/Filters.h"

namespace {

Samples Bell(double hz, double seconds) {
    constexpr std::array<double, 4> partials = {1, 2.003, 3.01, 5.43};
    constexpr std::array<double, 4> forces = {1, 0.45, 0.2, 0.16};
    return Make(seconds, [&](double t) {
        double sum = 0;
        // Higher partials die sooner: with a ring of 1.2 s the four are given about 1.2, 0.63,
        // 0.43 and 0.32 s.
        for (size_t i = 0; i < partials.size(); ++i)
            sum += forces[i] * std::sin(2 * pi * hz * partials[i] * t) *
                   Decay(t, seconds / (1 + 0.9 * double(i)));
        // The first 1.5 ms rise from zero, which softens the edge of the blow.
        return sum * std::min(1.0, t / 0.0015);
    });
}

// A few detuned saws struck together: the band's lead sound in short.
Samples Horn(double hz, double seconds) {
    Wave a, b(0.3), c(0.6), below(0.5);
    Filter filter;
    return Make(seconds, [&](double t) {
        filter.Tune(600 + 4200 * Strike(t, 0.03, seconds), 0.9);
        const double saws = a.Saw(hz) + b.Saw(hz * 1.006) + c.Saw(hz * 0.994) + below.Saw(hz / 2);
        return filter.Low(saws) * Strike(t, 0.006, seconds * 1.2) * 0.4;
    });
}

Stereo Play(const std::string& text, double barSeconds, double ringSeconds, Samples (*play)(double, double)) {
    constexpr int e4 = 64;
    // In semitones: the sides lie 0.03 apart, about 0.8 Hz at 440 Hz.
    constexpr double apart = 0.015;  // the two sides shimmer against each other
    const Notes notes = ReadNotes(text, {Chord("Em")}, e4, barSeconds);
    // Even a note that starts at the very end of the bar has room to ring out.
    Stereo sound(ToFrames(barSeconds + ringSeconds));
    for (const Note& note : notes)
        for (double side : {-1.0, 1.0})
            Add(sound, play(NoteHz(note.pitch + side * apart), ringSeconds), note.start, 1, 0.5 * side);
    return sound;
}

}  // namespace

Stereo Chimes(const std::string& notes, double barSeconds, double ringSeconds) {
    return Play(notes, barSeconds, ringSeconds, Bell);
}

Stereo Fanfare(const std::string& notes, double barSeconds, double ringSeconds) {
    return Play(notes, barSeconds, ringSeconds, Horn);
}

Samples MetalClick(double hz, uint32_t seed) {
    Noise noise(seed);
    return Struck({hz, hz * 5, 9, 0.06}, noise);
}

void AddRoom(Stereo& sound, double seconds, double share) {
    Add(sound, Reverb(sound, seconds, 6000), 0, share);
    FadeEnds(sound, 0.0002, 0.1);
}
