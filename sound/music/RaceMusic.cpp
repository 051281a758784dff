// "music_ingame1": electronic rock in E minor, 150 beats a minute, 48 bars that loop.
//   riff 8 | theme 8 | chorus 8 | breakdown 8 | theme in two voices 8 | chorus 8
#include "Recipes.h"
#include "music/Instruments.h"

namespace {

const Tempo tempo{150, 48};

enum Section {
    riff = 0,
    theme = 32,
    chorus = 64,
    breakdown = 96,
    secondTheme = 128,
    secondChorus = 160,
    end = 192
};

using Names = std::vector<std::string>;

const Names themeRoots = {"e2", "e2", "c3", "d3", "e2", "e2", "c3", "b2"};
const Names chorusRoots = {"c3", "d3", "e3", "g2", "c3", "d3", "e3", "b2"};
const Names themeChords = {"Em", "Em", "C", "D", "Em", "Em", "C", "B"};
const Names chorusChords = {"C", "D", "Em", "G", "C", "D", "Em", "B"};
const Names breakChords = {"Em", "Em", "C", "G", "Am", "Em", "C", "B"};

const std::string riffText =
    "e2 - e2x e2x e2x - e2x e2x  g2 - - - f#2 - - - | e2 - e2x e2x e2x - e2x e2x  a2 - - - b2 - d3 - |"
    "e2 - e2x e2x e2x - e2x e2x  g2 - - - f#2 - - - | e2 - e2x e2x c3 - - - d3 - - - b2 - - - |";
const std::string drivingBar = "R - - - Rx - R - - - R - Rx - Rx -";
const std::string ringingBar = "R - - - - - R - - - - - R - - -";
const std::string eighthsBar = "R - R - R - R - R - R - R - R -";

const std::string themeMelody =
    "b4 - - e5 - - g5 - | f#5 - - e5 - - d5 - | e5 - - - c5 - e5 - | d5 - - f#5 - - a5 - |"
    "b5 - - g5 - - e5 - | g5 - f#5 - e5 - d5 - | c5 - - e5 - - g5 - | f#5 - - - d#5 - f#5 . |";
const std::string chorusMelody =
    "g5 - - - - - e5 g5 | a5 - - - f#5 - a5 - | b5 - - - - - - a5 | g5 - d5 - g5 - b5 - |"
    "c6 - - - b5 - g5 - | a5 - - - d6 - - - | b5 - - - - - g5 a5 | b5 - - - a5 - f#5 . |";
const std::string themeSecondVoice =
    "g4 - - b4 - - e5 - | d5 - - b4 - - b4 - | c5 - - - g4 - c5 - | a4 - - d5 - - f#5 - |"
    "g5 - - e5 - - b4 - | e5 - d5 - b4 - b4 - | g4 - - c5 - - e5 - | d#5 - - - b4 - d#5 . |";
const std::string chorusSecondVoice =
    "e5 - - - - - c5 e5 | f#5 - - - d5 - f#5 - | g5 - - - - - - f#5 | d5 - b4 - d5 - g5 - |"
    "g5 - - - - - e5 - | f#5 - - - a5 - - - | g5 - - - - - e5 f#5 | f#5 - - - d#5 - d#5 . |";
const std::string breakMelody =
    ". . . . . . . . | . . b4 - e5 - f#5 - | g5 - - - - - - - | d5 - - - . . . . |"
    ". . c5 - e5 - a5 - | g5 - - - - - f#5 e5 | e5 - - - - - g5 - | f#5 - - - - - - - |";

Notes GuitarNotes() {
    Notes notes = ReadNotes(Repeat(riffText, 2), 0.25, riff);
    Append(notes, ReadNotes(OverRoots(drivingBar, themeRoots), 0.25, theme));
    Append(notes, ReadNotes(OverRoots(ringingBar, chorusRoots), 0.25, chorus));
    Append(notes, ReadNotes(OverRoots("Rx - Rx - Rx - Rx - Rx - Rx - Rx - Rx -", {"c3", "b2"}), 0.25,
                            breakdown + 24));
    Append(notes, ReadNotes(OverRoots(drivingBar, themeRoots), 0.25, secondTheme));
    Append(notes, ReadNotes(OverRoots(ringingBar, chorusRoots), 0.25, secondChorus));
    return notes;
}

Notes BassNotes() {
    Notes notes = ReadNotes(Repeat(riffText, 2), 0.25, riff);
    Append(notes, ReadNotes(OverRoots(eighthsBar, themeRoots), 0.25, theme));
    Append(notes, ReadNotes(OverRoots(eighthsBar, chorusRoots), 0.25, chorus));
    Append(notes,
           ReadNotes(OverRoots("R - - - - - - - - - R - R - - -", {"e2", "e2", "c3", "g2", "a2", "e2"}), 0.25,
                     breakdown));
    Append(notes, ReadNotes(OverRoots(eighthsBar, {"c3", "b2"}), 0.25, breakdown + 24));
    Append(notes, ReadNotes(OverRoots(eighthsBar, themeRoots), 0.25, secondTheme));
    Append(notes, ReadNotes(OverRoots(eighthsBar, chorusRoots), 0.25, secondChorus));
    return Transposed(notes, -12);
}

Notes LeadNotes() {
    Notes notes = ReadNotes(themeMelody, 0.5, theme);
    Append(notes, ReadNotes(chorusMelody, 0.5, chorus));
    Append(notes, ReadNotes(breakMelody, 0.5, breakdown));
    Append(notes, ReadNotes(themeMelody, 0.5, secondTheme));
    Append(notes, ReadNotes(chorusMelody, 0.5, secondChorus));
    return notes;
}

Notes SecondVoice() {
    Notes notes = ReadNotes(themeSecondVoice, 0.5, secondTheme);
    Append(notes, ReadNotes(chorusSecondVoice, 0.5, secondChorus));
    return notes;
}

Notes ArpeggioNotes() {
    Notes notes = Arpeggio({"Em", "Em", "Em", "Em", "Em", "Em", "Em", "Em"}, "4546", 0.25, riff);
    Append(notes, Arpeggio(chorusChords, "45674765", 0.25, chorus));
    Append(notes, Arpeggio(breakChords, "0246457642", 0.25, breakdown));
    Append(notes, Arpeggio(chorusChords, "45674765", 0.25, secondChorus));
    return notes;
}

struct Beat {
    std::string kick, snare, closedHat, openHat;
};

const Beat rock = {"X.....x.X.x.....", "....X.......X...", "x.o.x.o.x.o.x.o.", "................"};
const Beat drive = {"X...X...X...X...", "....X.......X...", "x.ooo.oox.ooo.oo", "..x...x...x...x."};
const Beat broad = {"X.....x...x.X...", "....X.......X..o", "................", "x...x...x...x..."};
const Beat half = {"X.........x.....", "........X.......", "x...o...x...o.o.", "................"};

// A section of eight bars; the last one ends with a run over the toms.
struct DrumLines {
    std::vector<Stroke> kick, snare, closedHat, openHat, highTom, lowTom, crash;

    void Play(const Beat& beat, double firstBeat, bool fill = true) {
        for (int bar = 0; bar < 8; ++bar) {
            const double start = firstBeat + 4 * bar;
            const bool last = fill && bar == 7;
            AddTo(kick, beat.kick, start);
            AddTo(snare, last ? "....X...X.xx...." : beat.snare, start);
            AddTo(closedHat, last ? beat.closedHat.substr(0, 8) : beat.closedHat, start);
            AddTo(openHat, last ? beat.openHat.substr(0, 8) : beat.openHat, start);
            if (last) {
                AddTo(highTom, "............xx..", start);
                AddTo(lowTom, "..............Xx", start);
            }
        }
        crash.push_back({firstBeat, 1});
    }

    static void AddTo(std::vector<Stroke>& line, const std::string& text, double firstBeat) {
        for (const Stroke& stroke : ReadStrokes(text, firstBeat)) line.push_back(stroke);
    }
};

DrumLines WriteDrums() {
    DrumLines lines;
    lines.Play(rock, riff);
    lines.Play(drive, theme);
    lines.Play(broad, chorus);
    lines.Play(half, breakdown, false);
    for (int step = 0; step < 16; ++step)
        lines.snare.push_back({breakdown + 28 + step * 0.25, 0.25 + 0.04 * step});
    lines.Play(drive, secondTheme);
    lines.Play(broad, secondChorus);
    lines.crash.push_back({chorus + 16, 0.8});
    lines.crash.push_back({secondChorus + 16, 0.8});
    return lines;
}

Stereo Drums(const DrumLines& lines) {
    Stereo dry = tempo.EmptyTrack(), snares = dry;
    PlayDrum(
        dry, tempo, lines.kick, [](uint32_t) { return Kick(); }, 1);
    PlayDrum(snares, tempo, lines.snare, Snare, 1.35);
    PlayDrum(
        snares, tempo, lines.highTom, [](uint32_t seed) { return Tom(150, seed); }, 0.9, -0.4);
    PlayDrum(
        snares, tempo, lines.lowTom, [](uint32_t seed) { return Tom(96, seed); }, 1, 0.4);
    PlayDrum(dry, tempo, lines.closedHat, ClosedHat, 0.6, 0.25);
    PlayDrum(dry, tempo, lines.openHat, OpenHat, 0.42, 0.25);
    for (const Stroke& stroke : lines.crash)
        Add(dry, CrashCymbal(uint32_t(stroke.beat) + 1), tempo.Seconds(stroke.beat), 0.4 * stroke.force);
    Add(dry, snares, 0, 1);
    Add(dry, Reverb(snares, 0.9, 6000), 0, 0.3);
    Saturate(dry, 1.6);
    ApplyBoth(dry, Equaliser::HighShelf(9500, -4));
    Compress(dry, {-14, 3, 0.012, 0.09});
    return dry;
}

}  // namespace

Stereo RaceMusic() {
    const DrumLines lines = WriteDrums();
    const std::vector<double> kicks = StrokeTimes(tempo, lines.kick);

    Stereo band = Drums(lines);
    SetLoudness(band, -16);

    Stereo bass = SynthBass(tempo, BassNotes(), 0.8);
    Duck(bass, kicks, 0.6, 0.12);
    SetLoudness(bass, -20.5);
    Add(band, bass, 0, 1);

    Stereo guitar = Guitars(tempo, GuitarNotes());
    SetLoudness(guitar, -18.5);
    Add(band, guitar, 0, 1);

    Stereo lead = LeadSynth(tempo, LeadNotes(), 0.8);
    Add(lead, LeadSynth(tempo, SecondVoice(), 0.6), 0, 0.6);
    SetLoudness(lead, -18);
    Add(band, lead, 0, 1);
    Add(band, PingPong(lead, tempo.Seconds(0.75), 0.35, 3500), 0, 0.35);

    Stereo pads = StringPad(tempo, chorusChords, chorus, 0.6);
    Add(pads, StringPad(tempo, breakChords, breakdown, 0.4), 0, 1);
    Add(pads, StringPad(tempo, chorusChords, secondChorus, 0.6), 0, 1);
    Duck(pads, kicks, 0.5, 0.2);
    SetLoudness(pads, -25);
    Add(band, pads, 0, 1);

    Stereo arpeggios = SynthPluck(tempo, ArpeggioNotes(), 0.7, 0.22);
    Add(arpeggios, PingPong(arpeggios, tempo.Seconds(0.75), 0.4, 5000), 0, 0.35);
    Duck(arpeggios, kicks, 0.3, 0.15);
    SetLoudness(arpeggios, -25);
    Add(band, arpeggios, 0, 1);

    Stereo room = lead;
    Add(room, arpeggios, 0, 1);
    room = Reverb(room, 2, 5000, 0.03);
    SetLoudness(room, -30);
    Add(band, room, 0, 1);

    Stereo rising = Riser(tempo, breakdown + 24, 8);
    SetLoudness(rising, -24);
    Add(band, rising, 0, 1);
    return MasterLoop(tempo, band,
                      {{riff, -1.5},
                       {theme, -1},
                       {chorus, 0},
                       {breakdown, -6},
                       {breakdown + 16, -4.5},
                       {breakdown + 24, -2.5},
                       {secondTheme, -0.5},
                       {secondChorus, 0.5}});
}
