/*
 * Turns lists of notes into stereo tracks by adding up oscillators, filters and envelopes sample
 * by sample. LeadSynth keeps one running voice per side through PlayVoice, so its pitch, force and
 * filter carry over from note to note. The pluck, piano, pad and riser render each note by itself
 * and Add it to a track that EmptyTrack has made long enough beforehand. Choir filters a finished
 * StringPad. Random values come from Noise objects with fixed seeds, and where the two sides get
 * different seeds, that difference makes the sound wide.
 */
#include "music/Synths.h"

#include <array>

#include "music/Voice.h"
#include "synth/Filters.h"
#include "synth/Glide.h"
#include "synth/Oscillators.h"

namespace {

// Looks for the latest end among the notes, because a long early note can outlast the last one in
// the list. Add drops what lies past the end of the track, so `tail` must cover whatever a caller
// lets sound after a note's length.
Stereo EmptyTrack(const Notes& notes, double tail) {
    double end = 0;
    for (const Note& note : notes) end = std::max(end, note.start + note.length);
    return Stereo(ToFrames(end + tail));
}

// Five saws a few hundredths of a tone apart.
class SawChoir {
public:
    explicit SawChoir(Noise& noise) {
        for (size_t i = 0; i < waves.size(); ++i) {
            waves[i] = Wave(noise.Between(0, 1));
            // In semitones the saws lie at -0.14, -0.07, 0, 0.07 and 0.14, each moved by up to
            // 0.02 more. The outermost factors are therefore near 0.992 and 1.008.
            detune[i] = std::pow(2, (0.07 * (double(i) - 2) + noise.Between(-0.02, 0.02)) / 12);
        }
    }

    double Next(double hz) {
        double sum = 0;
        for (size_t i = 0; i < waves.size(); ++i) sum += waves[i].Saw(hz * detune[i]);
        // Divided by half their number: saws out of step partly cancel, but when they line up the
        // sum is twice as high as one saw.
        return sum / 2.5;
    }

private:
    std::array<Wave, 5> waves;
    std::array<double, 5> detune{};
};

}  // namespace

// Each side is a whole pass with its own oscillators, filter and glides. Just the seed differs, so
// the width comes from the saws, while both pulses and the vibrato are the same left and right.
Stereo LeadSynth(const Notes& notes, double brightness) {
    Stereo track;
    for (Samples* side : {&track.left, &track.right}) {
        Noise noise(side == &track.left ? 31 : 32);
        SawChoir saws(noise);
        Wave hollow(0.7), below(0.2);
        Sine vibrato;
        Filter filter;
        // These live outside the note function, so a new note slides from the pitch and force of
        // the one before instead of jumping.
        Glide pitch, force;
        *side = PlayVoice(notes, [&](const Note& note, double t, bool held) {
            // The vibrato sets in after 0.22 s and is full at 0.47 s; at 0.345 s it has half its
            // depth. Short notes stay straight. The sine runs on even while its share is 0.
            const double sway = 0.16 * std::clamp((t - 0.22) * 4, 0.0, 1.0) * vibrato.Next(5.6);
            const double hz = NoteHz(pitch.Next(note.pitch, 0.014) + sway);
            // PlayVoice reports the key as up 12 ms before the note's length is over, so the force
            // dips briefly even between notes that touch, and a repeated pitch is heard as a new
            // note.
            const double gain = force.Next(held ? 0.75 + 0.25 * Decay(t, 0.3) : 0, held ? 0.004 : 0.05);
            // With a brightness of 0.9 the cutoff falls from 6460 Hz towards 3040 Hz during a
            // note.
            filter.Tune(700 + brightness * (2600 + 3800 * Decay(t, 0.5)), 1.1);
            const double tone = saws.Next(hz) + 0.7 * hollow.Pulse(hz, 0.3) + 0.5 * below.Pulse(hz / 2, 0.5);
            // The gain stands outside tanh, so quiet and loud moments get the same roughness.
            return gain * std::tanh(0.8 * filter.Low(tone));
        });
    }
    return track;
}

// A note rings for `ringSeconds` whatever its own length, which matters just for the length of the
// track.
Stereo PluckSynth(const Notes& notes, double brightness, double ringSeconds) {
    Stereo track = EmptyTrack(notes, ringSeconds);
    bool onLeft = true;
    for (const Note& note : notes) {
        Wave a, b(0.3);
        Filter filter;
        const double hz = NoteHz(note.pitch);
        const Samples sound = Make(ringSeconds, [&](double t) {
            filter.Tune(hz + brightness * 5200 * Decay(t, ringSeconds * 0.7), 1.4);
            // The saw is slightly sharp, so the two waves beat: at 440 Hz it runs at 441.76 Hz,
            // nearly two beats a second.
            return filter.Low(a.Pulse(hz, 0.3) + b.Saw(hz * 1.004)) * Strike(t, 0.002, ringSeconds);
        });
        Add(track, sound, note.start, 1, onLeft ? -0.45 : 0.45);
        // Sides change by order in the list, not by time, so the notes of a chord are spread too.
        onLeft = !onLeft;
    }
    return track;
}

// One sine bends the phase of another; the bend fades, so the bell-like start turns mellow.
Stereo ElectricPiano(const Notes& notes) {
    // The tail covers the 0.25 s a note sounds after its key, plus up to 0.008 s of lateness.
    Stereo track = EmptyTrack(notes, 0.3);
    Noise hand(7);
    for (const Note& note : notes) {
        const double hz = NoteHz(note.pitch), held = note.length;
        const Samples sound = Make(std::min(held + 0.25, 4.0), [&](double t) {
            // The bell bends the phase by at most 0.9 * 0.35 = 0.315 radians and fades quickly;
            // the warmth starts at 1.5 radians and fades far more slowly.
            const double bell = 0.9 * std::sin(2 * pi * hz * 14 * t) * Decay(t, 0.12);
            const double warmth = 1.5 * std::sin(2 * pi * hz * t) * Decay(t, 1.3);
            const double damper = t < held ? 1 : Decay(t - held, 0.22);
            return std::sin(2 * pi * hz * t + warmth + 0.35 * bell) * Strike(t, 0.003, 3.2) * damper;
        });
        // Notes of one chord get different delays and forces, like fingers. Both draws come from
        // one generator, so another draw or another order changes every later note.
        const double late = hand.Between(0, 0.008), force = hand.Between(0.8, 1);
        // Low notes sit left and high ones right: pitch 62 is in the middle, and from 80 upwards
        // the pan stays at 0.6.
        Add(track, sound, note.start + late, force, std::clamp((note.pitch - 62) / 30.0, -0.6, 0.6));
    }
    return track;
}

Stereo StringPad(const Notes& notes, double brightness) {
    constexpr double release = 0.5;
    Stereo track = EmptyTrack(notes, release);
    uint32_t seed = 40;
    for (const Note& note : notes) {
        Stereo sound;
        for (Samples* side : {&sound.left, &sound.right}) {
            // The first note takes seeds 41 and 42, the next 43 and 44, so no two notes or sides
            // share their detuning. Inserting a note shifts the seeds of those after it.
            Noise noise(++seed);
            SawChoir saws(noise);
            Filter filter(500 + 3500 * brightness, 0.7);
            // The fade-out is added to the note's length, so a chord still sounds while the next
            // one swells.
            const double length = note.length + release, hz = NoteHz(note.pitch);
            *side = Make(length, [&](double t) {
                return filter.Low(saws.Next(hz)) * Plateau(t, 0.12, release, length);
            });
        }
        Add(track, sound, note.start, 0.5);
    }
    return track;
}

// Throats give the chord, and one mouth that says "ah" shapes them all.
Stereo Choir(const Notes& notes) {
    constexpr std::array<double, 4> mouth = {640, 1120, 2500, 3400};
    constexpr std::array<double, 4> loudness = {1, 0.6, 0.35, 0.25};
    // At full brightness the pad's filter stands at 4000 Hz, above the highest resonance at 3400
    // Hz, which would otherwise have little to shape.
    Stereo track = StringPad(notes, 1);
    for (Samples* side : {&track.left, &track.right}) {
        std::array<Filter, 4> resonances;
        for (size_t i = 0; i < mouth.size(); ++i) resonances[i].Tune(mouth[i], 5 + 2 * double(i));
        for (float& x : *side) {
            double sung = 0;
            for (size_t i = 0; i < mouth.size(); ++i) sung += loudness[i] * resonances[i].Band(x);
            x = float(sung);
        }
    }
    return track;
}

Stereo Riser(const Notes& notes) {
    Stereo track = EmptyTrack(notes, 0);
    for (const Note& note : notes) {
        Stereo sound;
        for (Samples* side : {&sound.left, &sound.right}) {
            Noise noise(side == &sound.left ? 60 : 61);
            Filter filter;
            *side = Make(note.length, [&](double t) {
                const double way = t / note.length;
                // The cutoff climbs by equal ratios: 400 Hz at the start, about 1700 Hz halfway,
                // 7200 Hz at the end.
                filter.Tune(400 * std::pow(18, way), 2);
                // Loudness grows with the square of the way, a quarter at half time. The last 10
                // ms run down to zero, so the sudden stop doesn't click.
                return filter.Band(noise.Next()) * way * way * std::min(1.0, (note.length - t) / 0.01);
            });
        }
        Add(track, sound, note.start, 1);
    }
    return track;
}
