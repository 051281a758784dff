// "music_menus": the race's theme on a calm evening, in G major.
#include "music/Songs.h"

namespace {

using enum Drum;
using enum Part;

// Eight words make eighths: the chord is struck on the first, fourth and seventh and held for 3, 3
// and 2 of them. One bar is enough, since ReadNotes repeats it under each chord of the section.
const std::string strokes = "* - - * - - * -";
// Steps of the chord in sixteenths, 10 being the third an octave up: over Cmaj7 from e4, 1 5 8 10
// become 72, 79, 84 and 88.
const std::string arpeggios = "1 5 8 10 8 5 10 8 1 5 8 10 8 5 10 8";
const std::string calmBass = "1 - - - - - 1 - - - 5 - 8 - - -";
const std::string themeChords = "Cmaj7 Em7 G D Em7 Cadd9 Am7 D";

const std::string themeTune =
    "g5 - - f#5 - - e5 - | e5 - - - - e5 f#5 g5 | b5 - - a5 - - g5 - | a5 - - - - f#5 g5 a5 |"
    "b5 - - - e6 - - d6 | c6 - - b5 - - g5 - | a5 - - g5 - - e5 - | f#5 - - - - d5 e5 f#5 |";
// Keeps the rhythm of themeTune in all eight bars and lies below it on every note, so a change of
// rhythm in one tune has to be made in the other.
const std::string themeSecondTune =
    "e5 - - d5 - - b4 - | b4 - - - - b4 d5 e5 | g5 - - f#5 - - d5 - | f#5 - - - - d5 e5 f#5 |"
    "g5 - - - b5 - - b5 | g5 - - g5 - - e5 - | e5 - - e5 - - c5 - | d5 - - - - a4 b4 d5 |";
// The last time, the theme comes home.
const std::string homecomingTune =
    "g5 - - f#5 - - e5 - | e5 - - - - e5 f#5 g5 | b5 - - a5 - - g5 - | a5 - - - - f#5 g5 a5 |"
    "b5 - - - e6 - - d6 | c6 - - b5 - - a5 - | a5 - - g5 - - f#5 - | g5 - - - - - - - |";
const std::string homecomingSecondTune =
    "e5 - - d5 - - b4 - | b4 - - - - b4 d5 e5 | g5 - - f#5 - - d5 - | f#5 - - - - d5 e5 f#5 |"
    "g5 - - - b5 - - b5 | g5 - - g5 - - e5 - | f#5 - - e5 - - c5 - | d5 - - - - - - - |";
// The dots matter: a "-" at the start of bars 3 and 7 would stretch the long note before them,
// because a hold crosses the bar line.
const std::string firstSteps =
    "g4 - - f#4 - - e4 - | e4 - - - - - - - | . . . . . e4 f#4 g4 | a4 - - - - - - - |"
    "b4 - - a4 - - g4 - | g4 - - - - - - - | . . . . . c5 b4 a4 | f#4 - - - - - - - |";
const std::string middleTune =
    "e5 - - - - - d5 c5 | b4 - - - g4 - - - | e5 - g5 - b5 - a5 g5 | f#5 - - - d5 - - - |"
    "e5 - - - - - d5 c5 | b4 - - - e5 - g5 - | a5 - - g5 - - e5 - | g5 - - - f#5 - - - |";

const Beat light = {{shaker, "o.x. o.x. o.x. o.xo"}, {kick, "X... .... x... ...."}};
const Beat evening = {{kick, "X... x... X... x.x."},
                      {clap, ".... x... .... x..."},
                      {shaker, "o.x. o.x. o.x. o.xo"},
                      {hat, "..x. ..x. ..x. ..x."}};
const Beat dancing = {{kick, "X... X..x X... X.x."},
                      {clap, ".... x... .... x..o"},
                      {shaker, "oxxo oxxo oxxo oxxx"},
                      {openHat, "..x. ..x. ..x. ..x."}};
const Beat turn = {{kick, "X... x... X... ...."},
                   {clap, ".... x... .... x.xx"},
                   {midTom, ".... .... ..x. x..."},
                   {lowTom, ".... .... .... ..x."},
                   {shaker, "o.x. o.x. o.x. o.xo"}};

// Taken by value, so the crash lands on a copy and the plain beat can fill the bars after it.
Beat Opened(Beat beat) {
    beat[crash] = "X... .... .... ....";
    return beat;
}

// The drum counts have to add up to the number of chords, here 1 + 7 = 8, or the Song constructor
// throws.
const Section opening = {
    .chords = themeChords,
    .levelDb = -2.5,
    .drums = {{1, Opened(light)}, {7, light}},
    .parts = {{pad, "*"},
              {keys, strokes},
              {arpeggio, arpeggios},
              {softLead, firstSteps},
              {bass, "1 - - - - - - -"}},
};

const Section firstTheme = {
    .chords = themeChords,
    .levelDb = -1.5,
    .drums = {{1, Opened(evening)}, {6, evening}, {1, turn}},
    .parts = {{pad, "*"}, {keys, strokes}, {arpeggio, arpeggios}, {lead, themeTune}, {bass, calmBass}},
};

const Section middle = {
    .chords = "Am7 Em7 Cmaj7 D Am7 Em7 Cmaj7 Dsus4",
    .levelDb = -2,
    .drums = {{1, Opened(evening)}, {6, evening}, {1, turn}},
    .parts = {{pad, "*"}, {keys, strokes}, {arpeggio, arpeggios}, {lead, middleTune}, {bass, calmBass}},
};

const Section secondTheme = {
    .chords = themeChords,
    .drums = {{1, Opened(dancing)}, {6, dancing}, {1, turn}},
    .parts = {{pad, "*"},
              {keys, strokes},
              {arpeggio, arpeggios},
              {lead, themeTune},
              {secondLead, themeSecondTune},
              {bass, calmBass}},
};

// One shaker beat fills all eight bars, and the arpeggio has eight words instead of sixteen, so it
// moves at half the pace.
const Section night = {
    .chords = "Cadd9 G Am7 Em7 Cadd9 G Am7 Dsus4",
    .levelDb = -5,
    .drums = {{8, {{shaker, "o... o... o... o.o."}}}},
    .parts = {{choir, "*"},
              {pad, "*"},
              {arpeggio, "1 5 8 10 12 10 8 5"},
              {bass, "1 - - - - - - -"},
              {softLead,
               "e5 - - - - - d5 - | b4 - - - - - - - | c5 - - - - - e5 - | d5 - b4 - - - - - |"
               "g5 - - - - - e5 - | d5 - - - b4 - - - | e5 - - - - - g5 - | a5 - - - g5 - - - |"}},
};

// The chords close with D G where the theme has Am7 D, and both homecoming tunes end on notes of
// that G.
const Section homecoming = {
    .chords = "Cmaj7 Em7 G D Em7 Cadd9 D G",
    .drums = {{1, Opened(dancing)}, {6, dancing}, {1, turn}},
    .parts = {{pad, "*"},
              {choir, "*"},
              {keys, strokes},
              {arpeggio, arpeggios},
              {lead, homecomingTune},
              {secondLead, homecomingSecondTune},
              {bass, calmBass}},
};

}  // namespace

Song WriteMenuSong() {
    // Six sections of eight bars at 240 / 108 = 2.22 seconds each come to about 107 seconds.
    return {108, {opening, firstTheme, middle, secondTheme, night, homecoming}};
}
