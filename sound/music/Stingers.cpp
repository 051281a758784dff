// The short pieces at the end of a race: same key and band as the race music.
#include "Recipes.h"
#include "music/Instruments.h"

namespace {

const Tempo tempo{150, 2};

Stereo Finish(Stereo band) {
    Add(band, Reverb(band, 1.8, 5000, 0.02), 0, 0.08);
    Compress(band, {-16, 2.5, 0.015, 0.12});
    FadeEnds(band, 0.0005, 1.2);
    return band;
}

}  // namespace

// C, D and a bright E major.
Stereo WinStinger() {
    Stereo band = Guitars(tempo, ReadNotes("c3 - - c3x d3 - - d3x e3 - - - - - - - - - - - - -", 0.25));
    SetLoudness(band, -19);
    Stereo lead =
        LeadSynth(tempo, ReadNotes("g5 - e5 g5 a5 - f#5 a5 b5 - g#5 - b5 - e6 - - - - - - -", 0.25), 0.9);
    SetLoudness(lead, -18);
    Add(band, lead, 0, 1);
    Stereo bass = SynthBass(tempo, ReadNotes("c2 - - - d2 - - - e2 - - - - - - - - - - - - -", 0.25), 0.8);
    SetLoudness(bass, -20);
    Add(band, bass, 0, 1);
    Stereo drums = tempo.EmptyTrack();
    PlayDrum(
        drums, tempo, ReadStrokes("X..xX..xX......."), [](uint32_t) { return Kick(); }, 1);
    PlayDrum(drums, tempo, ReadStrokes("..x...xxX..."), Snare, 1);
    Add(drums, CrashCymbal(3), tempo.Seconds(2), 0.6);
    SetLoudness(drums, -18);
    Add(band, drums, 0, 1);
    return Finish(band);
}

// Slides down and stops on a low E: over, but with a shrug.
Stereo FailStinger() {
    Stereo band = Guitars(tempo, ReadNotes("g2 - - - f#2 - - - f2 - - - e2 - - - - - - - - -", 0.25));
    SetLoudness(band, -20);
    Stereo lead = LeadSynth(tempo, ReadNotes("b4 - - - a#4 - - - a4 - - - g4 - - - - - - - - -", 0.25), 0.5);
    SetLoudness(lead, -20);
    Add(band, lead, 0, 1);
    Stereo drums = tempo.EmptyTrack();
    PlayDrum(
        drums, tempo, ReadStrokes("X...X...X...X..."), [](uint32_t) { return Kick(); }, 1);
    PlayDrum(drums, tempo, ReadStrokes("............X..."), Snare, 1);
    SetLoudness(drums, -20);
    Add(band, drums, 0, 1);
    return Finish(band);
}
