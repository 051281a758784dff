/*
 * Renders a band from notes counted in beats and masters the mix as a loop. Tempo turns beats into
 * seconds and sets one common track length, with room after the last bar. Bass and lead are single
 * voices run by OneVoice; the guitars, pluck, piano and pad add one sound after another into a
 * track. MasterLoop then closes the loop and applies the level of each section.
 */
#include "music/Instruments.h"

#include <algorithm>
#include <array>

Samples Kick() {
    // The seed is fixed, so each call gives the same stroke. PlayDrum passes a seed to its maker,
    // so this function needs a wrapper there.
    Noise noise(1);
    Sine body;
    Filter beater(3200, 0.9);
    return Make(0.42, [&](double t) {
        const double tone =
            body.Next(47 + 190 * std::exp(-t * 42) + 40 * std::exp(-t * 12)) * Strike(t, 0.0008, 0.4);
        return std::tanh(2.2 * tone + 0.9 * beater.Band(noise.Next()) * Decay(t, 0.018));
    });
}

Samples SoftKick() {
    Sine body;
    return Make(0.35, [&](double t) {
        return std::tanh(1.3 * body.Next(50 + 110 * std::exp(-t * 38)) * Strike(t, 0.002, 0.33));
    });
}

Samples Snare(uint32_t seed) {
    Noise noise(seed);
    Sine low, high;
    Filter wires(2100, 0.6), air(5200, 0.7);
    return Make(0.45, [&](double t) {
        // The skin starts 35% sharp, near 254 Hz for the low sine, and drops to 188 Hz within a
        // few hundredths of a second.
        const double drop = 1 + 0.35 * std::exp(-t * 55);
        const double skin =
            low.Next(188 * drop) * Decay(t, 0.17) + 0.55 * high.Next(331 * drop) * Decay(t, 0.1);
        const double hiss = noise.Next();
        const double rattle = 1.5 * wires.Band(hiss) * Decay(t, 0.28) + 0.35 * air.High(hiss) * Decay(t, 0.2);
        // The rattle fades in over 0.6 ms, so that the noise doesn't start with a jump.
        return std::tanh(1.5 * skin + 1.7 * rattle * std::min(1.0, t / 0.0006));
    });
}

Samples Clap(uint32_t seed) {
    Noise noise(seed);
    Filter hands(1250, 1.3);
    return Make(0.35, [&](double t) {
        // Three hands land at 0, 11 and 21 ms, and a longer tail follows from 30 ms.
        double force = 0.8 * Decay(t - 0.03, 0.26);
        for (double hand : {0.0, 0.011, 0.021}) force += Decay(t - hand, 0.014);
        return hands.Band(noise.Next()) * force;
    });
}

namespace {

// Six square waves that share no common pitch sound like thin metal.
class Metal {
public:
    // Moves all six waves on by one sample, so call it once per sample and keep one Metal for each
    // sound.
    double Next(double hz) {
        constexpr std::array<double, 6> ratios = {1, 1.342, 1.231, 1.617, 1.953, 2.683};
        double sum = 0;
        for (size_t i = 0; i < 6; ++i) sum += waves[i].Pulse(hz * ratios[i], 0.5);
        return sum / 6;
    }

private:
    std::array<Wave, 6> waves;
};

Samples Hat(uint32_t seed, double seconds) {
    Noise noise(seed);
    Metal metal;
    const double hz = 540 * noise.Between(0.98, 1.02);
    Filter thin(7600, 0.9), thinner(6800, 0.7);
    return Make(seconds, [&](double t) {
        const double sizzle = 0.8 * noise.Next() + 1.2 * metal.Next(hz);
        return thinner.High(thin.High(sizzle)) * Strike(t, 0.0005, seconds);
    });
}

}  // namespace

Samples ClosedHat(uint32_t seed) {
    return Hat(seed, 0.07);
}
Samples OpenHat(uint32_t seed) {
    return Hat(seed, 0.4);
}

Samples Shaker(uint32_t seed) {
    Noise noise(seed);
    Filter beads(6200, 1.1);
    // The slow attack of 18 ms makes a swish rather than a hit.
    return Make(0.09, [&](double t) { return beads.Band(noise.Next()) * Strike(t, 0.018, 0.07); });
}

Samples Tom(double hz, uint32_t seed) {
    Noise noise(seed);
    Sine skin;
    Filter slap(1400, 0.8);
    return Make(0.5, [&](double t) {
        // The pitch starts at 1.7 times hz and falls back: 100 Hz begins at 170 Hz.
        const double tone = skin.Next(hz * (1 + 0.7 * std::exp(-t * 24))) * Decay(t, 0.45);
        return std::tanh(1.7 * tone + 0.5 * slap.Band(noise.Next()) * Decay(t, 0.05));
    });
}

Stereo CrashCymbal(uint32_t seed) {
    Stereo cymbal(ToFrames(2.4));
    for (Samples* side : {&cymbal.left, &cymbal.right}) {
        // Gives each side its own noise: seed + 1 on the left, seed on the right. Cymbals with
        // neighbouring seeds would share one of them.
        Noise noise(seed + (side == &cymbal.left));
        Metal metal;
        Filter thin(3600, 0.6);
        Filter soft;
        *side = Make(2.4, [&](double t) {
            soft.Tune(4500 + 11000 * Decay(t, 1.2), 0.6);
            return soft.Low(thin.High(noise.Next() + 0.8 * metal.Next(418))) * Strike(t, 0.002, 2.3);
        });
    }
    return cymbal;
}

namespace {

// Calls play(note, t, held) for every sample at which the newest note sounds; t counts from its start.
template <typename Play>
Samples OneVoice(const Tempo& tempo, const Notes& notes, Play play) {
    Samples track(tempo.EmptyTrack().Frames());
    // Counts the notes that have started, so the newest is at next - 1. Notes must be sorted by
    // beat; if two share a beat, only the later one in the list sounds.
    size_t next = 0;
    for (size_t i = 0; i < track.size(); ++i) {
        // Taken from the index rather than summed up, so rounding errors don't pile up over a long
        // track.
        const double now = double(i) / sampleRate;
        while (next < notes.size() && tempo.Seconds(notes[next].beat) <= now) ++next;
        // Before the first note the track stays silent and the voice's state doesn't move.
        if (next == 0) continue;
        const Note& note = notes[next - 1];
        const double t = now - tempo.Seconds(note.beat);
        // held ends 12 ms before the written end, so that repeated notes are struck apart: a
        // half-second note is held for 0.488 s. play is still called after that, until the next
        // note starts, so the voice must fade itself out when held is false.
        track[i] = float(play(note, t, t < tempo.Seconds(note.beats) - 0.012));
    }
    return track;
}

// Follows a target smoothly: no clicks between notes.
class Glide {
public:
    // Call once per sample: each call closes a small part of the gap, about 63% of it after the
    // given seconds. The first call jumps straight to the target, so a voice doesn't slide up from
    // zero.
    double Next(double target, double seconds) {
        now = started ? Mix(target, now, std::exp(-1 / (seconds * sampleRate))) : target;
        started = true;
        return now;
    }

private:
    double now = 0;
    bool started = false;
};

}  // namespace

Stereo SynthBass(const Tempo& tempo, const Notes& notes, double brightness) {
    Wave saw, square;
    Sine sub;
    Filter filter;
    Glide pitch, force;
    const Samples line = OneVoice(tempo, notes, [&](const Note& note, double t, bool held) {
        const double hz = NoteHz(pitch.Next(note.pitch, 0.004));
        const double gain = force.Next(held && !(note.muted && t > 0.07) ? 1 : 0, 0.004);
        // At brightness 1 the filter falls from 2870 Hz towards 470 Hz during the note; lower
        // values shrink the whole sweep towards 120 Hz.
        filter.Tune(120 + brightness * (350 + 2400 * Decay(t, 0.32)), 1.5);
        const double tone = filter.Low(saw.Saw(hz) + 0.6 * square.Pulse(hz * 1.003, 0.42));
        // Gain comes after the tanh, so the tone keeps its colour while it fades. The sine goes
        // round the filter and stays equally deep at any brightness.
        return gain * (std::tanh(1.6 * tone) + 0.75 * sub.Next(hz));
    });
    Stereo track(line.size());
    // The same line on both sides puts the bass in the middle.
    track.left = track.right = line;
    return track;
}

namespace {

struct RingingString {
    PluckedString string;
    double force;
};

// The strings alone, as the pickup hears them.
Samples PowerChords(const Tempo& tempo, const Notes& notes, uint32_t seed) {
    // One source supplies all the random draws for the track, so adding a note or a draw changes
    // every later chord as well.
    Noise hand(seed);
    Samples track(tempo.EmptyTrack().Frames());
    for (size_t n = 0; n < notes.size(); ++n) {
        const Note& note = notes[n];
        const double late = hand.Between(0.001, 0.011);
        const double detune = hand.Between(-0.05, 0.05);
        std::vector<RingingString> strings;
        // Each root becomes a power chord of root, fifth and octave. A muted chord rings briefly
        // and darkly, an open one for long.
        for (int above : {0, 7, 12}) {
            const double hz = NoteHz(note.pitch + above + detune + hand.Between(-0.02, 0.02));
            const double ring = note.muted ? 0.16 : 5;
            strings.push_back(
                {PluckedString(hz, ring, note.muted ? 0.35 : 0.75, hand), above == 12 ? 0.5 : 1});
        }
        const size_t start = ToFrames(tempo.Seconds(note.beat) + late);
        const size_t length = ToFrames(tempo.Seconds(note.beats));
        const double force = hand.Between(0.85, 1) * (note.muted ? 0.9 : 1);
        for (size_t i = 0; i < length && start + i < track.size(); ++i) {
            // Short ramps at both ends prevent clicks. The loop keeps i below length, so the
            // unsigned subtraction can't wrap round.
            const double hold = std::min({1.0, double(i) / 40, double(length - i) / 300});
            for (RingingString& s : strings)
                track[start + i] += float(s.string.Next() * s.force * force * hold);
        }
    }
    return track;
}

// Changes the track in place, one sample after another, through filters and valves that remember
// the past. They are made anew in each call, so the two guitars don't disturb each other's
// distortion.
void ThroughAmplifier(Samples& strings) {
    Overdrive firstValve(5), secondValve(3.2);
    std::vector<Equaliser> before = {Equaliser::HighPass(130), Equaliser::Peak(750, 0.8, 5),
                                     Equaliser::LowPass(6500)};
    std::vector<Equaliser> between = {Equaliser::HighPass(90), Equaliser::LowPass(7000)};
    std::vector<Equaliser> cabinet = {Equaliser::HighPass(80, 0.9),   Equaliser::Peak(125, 1.1, 4),
                                      Equaliser::Peak(420, 1, -4),    Equaliser::Peak(2300, 1.2, 5),
                                      Equaliser::LowPass(4700, 0.55), Equaliser::LowPass(5200, 1.2)};
    for (float& sample : strings) {
        double x = sample;
        for (Equaliser& band : before) x = band.Next(x);
        x = firstValve.Next(x);
        for (Equaliser& band : between) x = band.Next(x);
        x = secondValve.Next(x);
        for (Equaliser& band : cabinet) x = band.Next(x);
        sample = float(x);
    }
}

}  // namespace

Stereo Guitars(const Tempo& tempo, const Notes& notes) {
    Stereo track;
    // Different seeds make two players out of the same notes: each has its own delays, tuning and
    // force.
    track.left = PowerChords(tempo, notes, 101);
    track.right = PowerChords(tempo, notes, 202);
    ThroughAmplifier(track.left);
    ThroughAmplifier(track.right);
    Widen(track, 0.85);
    return track;
}

Stereo LeadSynth(const Tempo& tempo, const Notes& notes, double brightness) {
    Stereo track;
    for (Samples* side : {&track.left, &track.right}) {
        // The sides are detuned in opposite directions, which makes the lead wide while its middle
        // pitch stays in tune.
        const double apart = side == &track.left ? 0.06 : -0.06;
        Wave a(0.1), b(0.4), c(0.7), below(0.2);
        Sine vibrato;
        Filter filter;
        Glide pitch, force;
        *side = OneVoice(tempo, notes, [&](const Note& note, double t, bool held) {
            // The vibrato waits 0.22 s and is at full depth by 0.47 s. It is added after the
            // glide, which would otherwise smooth some of it away.
            const double sway = 0.16 * std::clamp((t - 0.22) * 4, 0.0, 1.0) * vibrato.Next(5.6);
            const double now = pitch.Next(note.pitch, 0.016) + sway;
            // The release takes 50 ms, much longer than the 12 ms gap that OneVoice leaves. Gain
            // therefore drops only to about 79% between joined notes, and the line flows.
            const double gain = force.Next(held ? 0.75 + 0.25 * Decay(t, 0.3) : 0, held ? 0.004 : 0.05);
            filter.Tune(700 + brightness * (2600 + 3600 * Decay(t, 0.5)), 1.2);
            const double tone = a.Saw(NoteHz(now + apart)) + b.Saw(NoteHz(now - 0.7 * apart)) +
                                0.7 * c.Pulse(NoteHz(now), 0.3) + 0.6 * below.Pulse(NoteHz(now - 12), 0.5);
            return gain * std::tanh(0.8 * filter.Low(tone));
        });
    }
    return track;
}

Stereo SynthPluck(const Tempo& tempo, const Notes& notes, double brightness, double ringSeconds) {
    Stereo track = tempo.EmptyTrack();
    for (size_t n = 0; n < notes.size(); ++n) {
        // Each note gets its own waves and filter, so a pluck can ring on under the next one.
        Wave a, b(0.3);
        Filter filter;
        const double hz = NoteHz(notes[n].pitch);
        const Samples sound = Make(ringSeconds, [&](double t) {
            // The cutoff ends at the note's own pitch, not at a fixed frequency, so high notes
            // don't vanish as they darken.
            filter.Tune(hz + brightness * 5200 * Decay(t, ringSeconds * 0.7), 1.4);
            return filter.Low(a.Pulse(hz, 0.3) + b.Saw(hz * 1.004)) * Strike(t, 0.002, ringSeconds);
        });
        // The first of every four notes is louder, and notes alternate between the sides. Both
        // patterns count notes, not beats, so a rest doesn't restart them.
        Add(track, sound, tempo.Seconds(notes[n].beat), n % 4 ? 0.75 : 1, n % 2 ? 0.45 : -0.45);
    }
    return track;
}

// One sine bends the phase of another; the bend fades, so the bell-like start turns mellow.
Stereo ElectricPiano(const Tempo& tempo, const Notes& notes) {
    Stereo track = tempo.EmptyTrack();
    Noise hand(7);
    for (const Note& note : notes) {
        const double hz = NoteHz(note.pitch), held = tempo.Seconds(note.beats);
        // Leaves a quarter of a second for the damper but never exceeds four seconds: a note held
        // for 1 s makes 1.25 s of sound.
        const Samples sound = Make(std::min(held + 0.25, 4.0), [&](double t) {
            const double bell = 0.9 * std::sin(2 * pi * hz * 14 * t) * Decay(t, 0.12);
            const double warmth = 1.5 * std::sin(2 * pi * hz * t) * Decay(t, 1.3);
            const double damper = t < held ? 1 : Decay(t - held, 0.22);
            // The phase comes straight from t, which works because the pitch never changes within
            // a note. The bell part fades within a fraction of a second, the warmth much later.
            return std::sin(2 * pi * hz * t + warmth + 0.35 * bell) * Strike(t, 0.003, 3.2) * damper;
        });
        // Pitch 62 sits in the middle; lower and higher notes go to opposite sides, with pan 1
        // reached at 92.
        Add(track, sound, tempo.Seconds(note.beat) + hand.Between(0, 0.008), hand.Between(0.8, 1),
            (note.pitch - 62) / 30);
    }
    return track;
}

Stereo StringPad(const Tempo& tempo, const std::vector<std::string>& chords, double firstBeat,
                 double brightness) {
    Stereo track = tempo.EmptyTrack();
    const double held = tempo.Seconds(4);
    // Goes up for every side of every chord note and never starts again, so a repeated chord still
    // sounds a little different.
    uint32_t seed = 40;
    for (size_t bar = 0; bar < chords.size(); ++bar)
        for (int pitch : Chord(chords[bar])) {
            Stereo sound(0);
            for (Samples* side : {&sound.left, &sound.right}) {
                Noise noise(++seed);
                std::vector<Wave> waves;
                std::vector<double> hz;
                // Four saws, slightly apart and an octave above the chord's pitch, sound like a
                // group of players. The sum is divided by four below to match.
                for (double detune : {-0.11, -0.04, 0.05, 0.12}) {
                    waves.emplace_back(noise.Between(0, 1));
                    hz.push_back(NoteHz(pitch + 12 + detune + noise.Between(-0.02, 0.02)));
                }
                Filter filter(500 + 3500 * brightness, 0.7);
                *side = Make(held + 0.5, [&](double t) {
                    double sum = 0;
                    for (size_t i = 0; i < waves.size(); ++i) sum += waves[i].Saw(hz[i]);
                    // The sound lasts half a second longer than its bar and fades out over that
                    // time, while the next chord is already fading in.
                    return filter.Low(sum) / 4 * Plateau(t, 0.12, 0.5, held + 0.5);
                });
            }
            // One chord takes four beats: with firstBeat 16, the chord at index 3 starts at beat
            // 28.
            Add(track, sound, tempo.Seconds(firstBeat + 4 * double(bar)), 0.5);
        }
    return track;
}

Stereo Riser(const Tempo& tempo, double firstBeat, double beats) {
    const double length = tempo.Seconds(beats);
    Stereo track = tempo.EmptyTrack(), sound(0);
    for (Samples* side : {&sound.left, &sound.right}) {
        Noise noise(side == &sound.left ? 60 : 61);
        Filter filter;
        *side = Make(length, [&](double t) {
            const double way = t / length;
            // Rises by equal steps in pitch, not in Hz: 400 Hz at the start, about 1700 Hz halfway
            // and 7200 Hz at the end.
            filter.Tune(400 * std::pow(18, way), 2);
            // The level grows with the square of the way, so it is only a quarter at the middle.
            // The last 10 ms fall to zero, so the noise stops without a click.
            return filter.Band(noise.Next()) * way * way * std::min(1.0, (length - t) / 0.01);
        });
    }
    Add(track, sound, tempo.Seconds(firstBeat), 1);
    return track;
}

std::vector<double> StrokeTimes(const Tempo& tempo, const std::vector<Stroke>& strokes) {
    std::vector<double> times;
    for (const Stroke& stroke : strokes) times.push_back(tempo.Seconds(stroke.beat));
    return times;
}

namespace {

// Levels must not be empty, must be sorted by firstBeat and must start at beat 0; otherwise next -
// 1 has no level to point to at the first frame.
void RideLevels(Stereo& loop, const Tempo& tempo, const std::vector<Level>& levels) {
    Glide db;
    // Starts from the last section's level, because in a loop that is what sounds just before the
    // first frame. The change to the first section then glides across the seam.
    db.Next(levels.back().db, 1);
    size_t next = 0;
    for (size_t i = 0; i < loop.Frames(); ++i) {
        while (next < levels.size() && ToFrames(tempo.Seconds(levels[next].firstBeat)) <= i) ++next;
        // Glides in decibels and converts afterwards, so that the change sounds even; -6 dB gives
        // a gain of about 0.5.
        const float gain = float(FromDb(db.Next(levels[next - 1].db, 0.03)));
        loop.left[i] *= gain;
        loop.right[i] *= gain;
    }
}

}  // namespace

Stereo MasterLoop(const Tempo& tempo, Stereo band, const std::vector<Level>& levels) {
    // Comes first, so that the ringing end is already part of the loop when loudness and
    // compression are worked out.
    WrapEnd(band, tempo.Frames());
    SetLoudness(band, -14);
    ApplyToLoop(band, [](Stereo& track) {
        for (const Equaliser& tone :
             {Equaliser::HighPass(30), Equaliser::Peak(280, 0.8, -1.5), Equaliser::Peak(3200, 0.7, 2)})
            ApplyBoth(track, tone);
        Compress(track, {-22, 2.5, 0.015, 0.15});
        // Rounds the highest drum peaks, so that the track can be loud without clipping.
        Saturate(track, 1.8);
    });
    // Comes last, as the compressor would shrink the differences between sections.
    RideLevels(band, tempo, levels);
    return band;
}
