/*
 * Plays bass, rhythm and lead guitar from notes timed in seconds. Bass and lead are formulas that
 * PlayVoice runs over the notes, with oscillators, filters and glides that live on from note to
 * note. The rhythm guitars instead add freshly plucked strings into a track, chord by chord, and
 * send the finished track through an amplifier.
 */
#include "music/Guitars.h"

#include "music/Voice.h"
#include "synth/Glide.h"
#include "synth/Oscillators.h"
#include "synth/Overdrive.h"
#include "synth/PluckedString.h"

namespace {

using Bands = std::vector<Equaliser>;

// Takes the bands by reference because each one remembers earlier samples; a copy would lose that
// memory.
double Through(Bands& bands, double x) {
    for (Equaliser& band : bands) x = band.Next(x);
    return x;
}

// Two valves and a loudspeaker, with filters before each.
struct Amplifier {
    Overdrive firstValve, secondValve;
    Bands before, between, cabinet;

    // The cabinet filters come last, to tame the overtones that the valves add.
    double Next(double x) {
        x = firstValve.Next(Through(before, x));
        return Through(cabinet, secondValve.Next(Through(between, x)));
    }
};

Amplifier HeavyAmplifier() {
    return {Overdrive(5),
            Overdrive(3.2),
            {Equaliser::HighPass(130), Equaliser::Peak(750, 0.8, 5), Equaliser::LowPass(6500)},
            {Equaliser::HighPass(90), Equaliser::LowPass(7000)},
            {Equaliser::HighPass(80, 0.9), Equaliser::Peak(125, 1.1, 4), Equaliser::Peak(420, 1, -4),
             Equaliser::Peak(2300, 1.2, 4), Equaliser::LowPass(4700, 0.55), Equaliser::LowPass(5200, 1.2)}};
}

Amplifier SingingAmplifier() {
    return {Overdrive(4),
            Overdrive(1.6),
            {Equaliser::HighPass(200), Equaliser::Peak(900, 0.7, 5), Equaliser::LowPass(5000)},
            {Equaliser::HighPass(150), Equaliser::LowPass(6000)},
            {Equaliser::HighPass(170, 0.8), Equaliser::Peak(500, 1, -2), Equaliser::Peak(1700, 0.9, 4),
             Equaliser::LowPass(5200, 0.6), Equaliser::LowPass(6000, 1.1)}};
}

struct RingingString {
    PluckedString string;
    double force;
};

// The three strings of a power chord, each a little out of tune with the other player's.
std::vector<RingingString> PickChord(const Note& note, Noise& hand) {
    const double detune = hand.Between(-0.05, 0.05);
    std::vector<RingingString> strings;
    // Root, fifth and octave: a root of 40 gives 40, 47 and 52. The shared detune moves the chord
    // by up to 0.05 semitones, and each string strays up to 0.02 more.
    for (int above : {0, 7, 12}) {
        const double hz = NoteHz(note.pitch + above + detune + hand.Between(-0.02, 0.02));
        const double ring = note.muted ? 0.16 : 5, brightness = note.muted ? 0.35 : 0.75;
        strings.push_back({PluckedString(hz, ring, brightness, hand), above == 12 ? 0.5 : 1});
    }
    return strings;
}

// What one player's pickup hears.
Samples PowerChords(const Notes& notes, uint32_t seed) {
    Noise hand(seed);
    // The length comes from the last note, so notes must be in order of time. The extra half
    // second leaves room for a late start. Without notes the track is empty, as back() needs an
    // element.
    Samples track(notes.empty() ? 0 : ToFrames(notes.back().start + notes.back().length + 0.5));
    for (const Note& note : notes) {
        std::vector<RingingString> strings = PickChord(note, hand);
        const size_t start = ToFrames(note.start + hand.Between(0.001, 0.009));
        const size_t length = ToFrames(note.length);
        const double force = hand.Between(0.85, 1) * (note.muted ? 0.9 : 1);
        for (size_t i = 0; i < length && start + i < track.size(); ++i) {
            // Fades in over 40 frames and out over the last 300, against clicks: frame 20 of a
            // long note plays at half level. A note shorter than 300 frames never reaches full
            // level.
            const double hold = std::min({1.0, double(i) / 40, double(length - i) / 300});
            for (RingingString& s : strings)
                track[start + i] += float(s.string.Next() * s.force * force * hold);
        }
    }
    return track;
}

}  // namespace

// A round low end, and a driven copy above it that small speakers can play.
Samples BassGuitar(const Notes& notes) {
    Wave saw, square;
    Sine sub;
    Noise noise(77);
    Filter finger(1900, 1.2), filter;
    Glide pitch, force;
    Overdrive valve(3);
    Bands growl = {Equaliser::HighPass(220), Equaliser::Peak(800, 0.8, 4), Equaliser::LowPass(3200)};
    return PlayVoice(notes, [&](const Note& note, double t, bool held) {
        const double hz = NoteHz(pitch.Next(note.pitch - 12, 0.004));
        // A muted note closes after 70 ms even while held; the glide makes that a short fade
        // instead of a click.
        const double gain = force.Next(held && !(note.muted && t > 0.07) ? 1 : 0, 0.004);
        filter.Tune(180 + 2500 * Decay(t, 0.34), 1.1);
        const double pick = 0.5 * finger.Band(noise.Next()) * Decay(t, 0.02);
        const double tone = filter.Low(saw.Saw(hz) + 0.5 * square.Pulse(hz * 1.002, 0.42)) + pick;
        // The sine carries the low end, and growl filters the driven copy above it. Gain goes in
        // before the valve, so a fading note is also driven less.
        return gain * (0.8 * std::tanh(1.3 * tone) + 0.7 * sub.Next(hz)) +
               0.5 * Through(growl, valve.Next(gain * tone));
    });
}

Stereo RhythmGuitars(const Notes& notes) {
    Stereo track;
    // Both sides play the same notes and so have the same length, but the seeds give them
    // different timing and tuning.
    track.left = PowerChords(notes, 101);
    track.right = PowerChords(notes, 202);
    ApplyBoth(track, HeavyAmplifier());
    Widen(track, 0.85);
    return track;
}

Samples LeadGuitar(const Notes& notes) {
    Wave string, brightString(0.3), feedback;
    Sine vibrato;
    Noise noise(88);
    Filter pick(2600, 1), tone;
    Glide pitch, force;
    Amplifier amplifier = SingingAmplifier();
    return PlayVoice(notes, [&](const Note& note, double t, bool held) {
        // The vibrato starts at 0.2 s and reaches its full 0.28 semitones at about 0.49 s, so
        // short notes stay straight.
        const double tremble = 0.28 * std::clamp((t - 0.2) * 3.5, 0.0, 1.0) * vibrato.Next(5.4);
        // Starts 0.9 semitones flat; after 35 ms about 0.33 remain. Short notes skip the slide, as
        // it would take up too much of them.
        const double slide = note.length > 0.3 ? -0.9 * std::exp(-t / 0.035) : 0;
        const double now = pitch.Next(note.pitch, 0.006) + slide + tremble;
        const double hz = NoteHz(now);
        tone.Tune(1100 + 3800 * Decay(t, 0.5), 0.8);
        const double rising = 0.35 * std::clamp((t - 0.5) * 1.5, 0.0, 1.0);
        const double wave =
            string.Saw(hz) + 0.4 * brightString.Pulse(hz, 0.15) + rising * feedback.Saw(2 * hz);
        const double picked = tone.Low(wave) + 1.2 * pick.Band(noise.Next()) * Decay(t, 0.015);
        const double gain = force.Next(held ? 0.7 + 0.3 * Decay(t, 0.6) : 0, held ? 0.003 : 0.02);
        // Gain drives the amplifier, whose distortion would hold up a fading note. The second
        // factor therefore fades the output too once gain falls below a third: 0.1 gives 0.3.
        return amplifier.Next(0.6 * gain * picked) * std::min(1.0, 3 * gain);
    });
}
