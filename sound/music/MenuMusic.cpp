// "music_menus": calm synth music in G major, 108 beats a minute, 32 bars that loop.
//   opening 8 | melody 8 | middle 8 | melody in two voices 8
// Its melody is the race theme at ease: the same three steps up.
#include "Recipes.h"
#include "music/Instruments.h"

namespace {

const Tempo tempo{108, 32};

enum Section { opening = 0, melody = 32, middle = 64, secondMelody = 96 };

using Names = std::vector<std::string>;

const Names mainChords = {"Cmaj7", "D", "Em7", "G", "Cmaj7", "D", "Em7", "D"};
const Names mainRoots = {"c3", "d3", "e3", "g2", "c3", "d3", "e3", "d3"};
const Names middleChords = {"Am7", "Em7", "Cmaj7", "D", "Am7", "Em7", "Cmaj7", "Dsus4"};
const Names middleRoots = {"a2", "e3", "c3", "d3", "a2", "e3", "c3", "d3"};

const std::string melodyText =
    "e5 - - g5 - - b5 - | a5 - - - f#5 - - - | g5 - - b5 - - d6 - | b5 - - - - - a5 g5 |"
    "e5 - - g5 - - b5 - | a5 - - - d6 - a5 - | b5 - - - g5 - - - | a5 - f#5 - d5 - - . |";
const std::string secondVoice =
    "c5 - - e5 - - g5 - | f#5 - - - d5 - - - | e5 - - g5 - - b5 - | g5 - - - - - d5 d5 |"
    "c5 - - e5 - - g5 - | f#5 - - - a5 - f#5 - | g5 - - - e5 - - - | f#5 - d5 - a4 - - . |";
const std::string middleText =
    "c6 - - b5 - a5 g5 - | b5 - - - g5 - - - | e5 - g5 - b5 - c6 - | a5 - - - - - . . |"
    "c6 - - b5 - a5 c6 - | d6 - - b5 - - g5 - | g5 - - - e5 - g5 - | a5 - - - g5 - - . |";

const std::string bassBar = "R - - - - - R - - - R - R - - -";

Notes OverSections(Notes (*part)(const Names& chords, double firstBeat)) {
    Notes notes = part(mainChords, opening);
    Append(notes, part(mainChords, melody));
    Append(notes, part(middleChords, middle));
    Append(notes, part(mainChords, secondMelody));
    return notes;
}

Notes BassNotes() {
    Notes notes = ReadNotes(OverRoots(bassBar, mainRoots), 0.25, opening);
    Append(notes, ReadNotes(OverRoots(bassBar, mainRoots), 0.25, melody));
    Append(notes, ReadNotes(OverRoots(bassBar, middleRoots), 0.25, middle));
    Append(notes, ReadNotes(OverRoots(bassBar, mainRoots), 0.25, secondMelody));
    return Transposed(notes, -12);
}

Stereo Drums() {
    Stereo track = tempo.EmptyTrack(), claps = track;
    PlayDrum(
        track, tempo, ReadStrokes(Repeat("X.......x.......", 8)), [](uint32_t) { return SoftKick(); }, 0.9);
    PlayDrum(
        track, tempo, ReadStrokes(Repeat("X...x...X...x.x.", 24), melody),
        [](uint32_t) { return SoftKick(); }, 1);
    PlayDrum(track, tempo, ReadStrokes(Repeat("o.x.o.x.o.x.o.xo", 32)), Shaker, 0.5, -0.35);
    PlayDrum(track, tempo, ReadStrokes(Repeat("..x...x...x...x.", 24), melody), ClosedHat, 0.45, 0.3);
    PlayDrum(claps, tempo, ReadStrokes(Repeat("....x.......x...", 24), melody), Clap, 0.8);
    Add(track, claps, 0, 1);
    Add(track, Reverb(claps, 1.2, 5000), 0, 0.2);
    for (double beat : {double(melody), double(middle), double(secondMelody)})
        Add(track, CrashCymbal(uint32_t(beat)), tempo.Seconds(beat), 0.16);
    return track;
}

}  // namespace

Stereo MenuMusic() {
    const std::vector<double> kicks = StrokeTimes(tempo, ReadStrokes(Repeat("X...X...X...X...", 24), melody));

    Stereo band = Drums();
    SetLoudness(band, -20.5);

    Stereo bass = SynthBass(tempo, BassNotes(), 0.5);
    SetLoudness(bass, -23.5);
    Add(band, bass, 0, 1);

    Stereo piano = ElectricPiano(tempo, OverSections([](const Names& chords, double firstBeat) {
                                     return ChordStrokes(chords, "x..x..x.", firstBeat);
                                 }));
    SetLoudness(piano, -21);
    Add(band, piano, 0, 1);

    Stereo pads = StringPad(tempo, mainChords, opening, 0.5);
    Add(pads, StringPad(tempo, mainChords, melody, 0.6), 0, 1);
    Add(pads, StringPad(tempo, middleChords, middle, 0.9), 0, 1);
    Add(pads, StringPad(tempo, mainChords, secondMelody, 0.7), 0, 1);
    Duck(pads, kicks, 0.4, 0.3);
    SetLoudness(pads, -24);
    Add(band, pads, 0, 1);

    Stereo plucks = SynthPluck(tempo, OverSections([](const Names& chords, double firstBeat) {
                                   return Arpeggio(chords, "4657465746574765", 0.25, firstBeat);
                               }),
                               0.7, 0.3);
    Add(plucks, PingPong(plucks, tempo.Seconds(0.75), 0.45, 4000), 0, 0.5);
    SetLoudness(plucks, -24);
    Add(band, plucks, 0, 1);

    Notes tune = ReadNotes(melodyText, 0.5, melody);
    Append(tune, ReadNotes(middleText, 0.5, middle));
    Append(tune, ReadNotes(melodyText, 0.5, secondMelody));
    Stereo lead = LeadSynth(tempo, tune, 0.55);
    Add(lead, LeadSynth(tempo, ReadNotes(secondVoice, 0.5, secondMelody), 0.3), 0, 0.6);
    Add(lead, PingPong(lead, tempo.Seconds(0.75), 0.45, 3000), 0, 0.4);
    SetLoudness(lead, -20);
    Add(band, lead, 0, 1);

    Stereo room = lead;
    Add(room, piano, 0, 0.7);
    Add(room, plucks, 0, 1);
    room = Reverb(room, 2.8, 4500, 0.035);
    SetLoudness(room, -27);
    Add(band, room, 0, 1);
    ApplyBoth(band, Equaliser::HighShelf(2800, 3));
    return MasterLoop(tempo, band,
                      {{opening, -4}, {opening + 16, -3}, {melody, -1}, {middle, -2}, {secondMelody, 0}});
}
