// The band: each instrument turns notes into a track of its own.
#pragma once

#include "music/Score.h"
#include "studio/Dynamics.h"
#include "studio/Loudness.h"
#include "studio/Rooms.h"
#include "synth/Delay.h"
#include "synth/Filters.h"
#include "synth/Oscillators.h"
#include "synth/Overdrive.h"
#include "synth/PluckedString.h"

struct Tempo {
    double beatsPerMinute;
    int bars;

    double Seconds(double beat) const { return beat * 60 / beatsPerMinute; }
    size_t Frames() const { return ToFrames(Seconds(4.0 * bars)); }
    // Room for what still sounds after the last bar.
    Stereo EmptyTrack() const { return Stereo(Frames() + ToFrames(4)); }
};

// Drums, one stroke each. The seed makes strokes of the same drum differ a little.
Samples Kick();
Samples SoftKick();
Samples Snare(uint32_t seed);
Samples Clap(uint32_t seed);
Samples ClosedHat(uint32_t seed);
Samples OpenHat(uint32_t seed);
Samples Shaker(uint32_t seed);
Samples Tom(double hz, uint32_t seed);
Stereo CrashCymbal(uint32_t seed);

Stereo SynthBass(const Tempo& tempo, const Notes& notes, double brightness);
// Two players, one on each side, through distorted amplifiers. Notes are the roots of power chords.
Stereo Guitars(const Tempo& tempo, const Notes& notes);
Stereo LeadSynth(const Tempo& tempo, const Notes& notes, double brightness);
Stereo SynthPluck(const Tempo& tempo, const Notes& notes, double brightness, double ringSeconds);
Stereo ElectricPiano(const Tempo& tempo, const Notes& notes);
// Slow chords, one a bar.
Stereo StringPad(const Tempo& tempo, const std::vector<std::string>& chords, double firstBeat,
                 double brightness);
// Noise that rises for the given beats and ends in the next bar's first stroke.
Stereo Riser(const Tempo& tempo, double firstBeat, double beats);

// Plays a drum at each stroke; the maker gets a new seed each time.
template <typename Drum>
void PlayDrum(Stereo& track, const Tempo& tempo, const std::vector<Stroke>& strokes, Drum drum, double gain,
              double pan = 0) {
    uint32_t seed = 500;
    for (const Stroke& stroke : strokes)
        Add(track, drum(++seed), tempo.Seconds(stroke.beat), gain * stroke.force, pan);
}

std::vector<double> StrokeTimes(const Tempo& tempo, const std::vector<Stroke>& strokes);

// How loud a section is: without quieter parts the loud ones don't feel loud.
struct Level {
    double firstBeat, db;
};

// Closes the loop, gives the whole band one sound and sets the level of each section.
Stereo MasterLoop(const Tempo& tempo, Stereo band, const std::vector<Level>& levels);
