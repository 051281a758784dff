// "music_ingame1": rock in E minor, three minutes that loop.
//
// The theme's hook is three steps down, a long note, three steps up to the next. The riff hints at it, the
// lift turns it round, the break plays it at half speed in the major, and the last chorus sings it in two
// voices.
#include "music/Songs.h"

namespace {

using enum Drum;
using enum Part;

// Written notes, so the riff stays on E whatever the chords say. It ends with a bar line so that
// another text can follow directly.
const std::string riffCall =
    "e2 - e2x e2x g2 - e2x e2x a2 - e2x e2x g2 - f#2 - | e2 - e2x e2x g2 - e2x e2x b2 - - a2 - - g2 - |";
const std::string riffAnswer =
    "e2 - e2x e2x g2 - e2x e2x a2 - e2x e2x g2 - f#2 - | e2 - e2x e2x g2 - e2x e2x c3 - - d3 - - b2 - |";
const std::string riff = riffCall + riffAnswer;
// No bar line at the end, unlike riffCall: Bars or the caller has to put one before the next bar.
// The x only marks the note as muted; the step before it is read as usual.
const std::string gallopStep = "1 - 1x 1x 1x - 1x 1x 1x - 1x 1x 1 - 1x 1x";
const std::string gallopTurn = "1 - 1x 1x 1 - 1x 1x 1 - 1x 1 - 1x 1 -";
const std::string gallop = Bars(3, gallopStep) + Bars(1, gallopTurn);
// Held for 6, 6, 2 and 2 sixteenths, which at 1.6 seconds a bar is 0.6, 0.6, 0.2 and 0.2 seconds.
// The fourth bar breaks the pattern to lead into the next four.
const std::string ringing =
    Bars(3, "1 - - - - - 1 - - - - - 1 - 1 -") + Bars(1, "1 - - - - - 1 - 1 - 1x 1x 1 - 1 -");
const std::string pushing =
    Bars(3, "1 - - 1 - - 1 - 1 - - 1 - - 1x 1x") + Bars(1, "1 - - 1 - - 1 - 1 - 1 - 1x 1x 1x 1x");

const std::string walkingBass = "1 1 1 1 1 1 5 8 | 1 1 1 1 8 8 5 3";
const std::string pushingBass = "1 - 1 1 - 1 5 8 | 1 - 1 1 - 1 8 5";
const std::string steadyMuted = "1x 1x 1x 1x 1x 1x 1x 1x";
// Goes with the stop beat: the last stroke falls on the third beat, and the rests cut it off after
// an eighth.
const std::string stopped = "1 - - - 1 . . .";
const std::string steadyBass = "1 1 1 1 1 1 1 1";

const std::string quickArpeggio = "1 5 8 5 10 8 5 8 1 5 8 5 12 10 8 5";
const std::string calmArpeggio = "1 5 8 10 12 10 8 5";

const std::string verseTune =
    ". e4 g4 a4 - b4 - - | d5 - b4 - a4 b4 - - | c5 - - b4 - g4 - e4 | f#4 - - a4 - - d5 - |"
    ". e4 g4 a4 - b4 - - | e5 - d5 - b4 d5 - - | e5 - - d5 - c5 - g4 | b4 - - d#5 - - f#5 - |";

// The last three eighths, b4 e5 f#5, climb to the g5 that opens themeTune, a run-up that needs
// theme right after lift.
const std::string liftTune =
    "e5 - - - - - d5 c5 | c5 - - b4 - - a4 - | g5 - - - - - f#5 e5 | e5 - - d5 - - c5 - |"
    "a5 - - - - - g5 f#5 | f#5 - - e5 - - d5 - | b5 - - - - - - - | a5 - f#5 - . b4 e5 f#5 |";

const std::string themeTune =
    "g5 - - f#5 - - e5 - | e5 - - - - e5 f#5 g5 | b5 - - a5 - - g5 - | a5 - - - - f#5 g5 a5 |"
    "b5 - - - e6 - - d6 | c6 - - b5 - - g5 - | a5 - - g5 - - e5 - | f#5 - - - - b4 e5 f#5 |"
    "g5 - - f#5 - - e5 - | e5 - - - - e5 f#5 g5 | b5 - - a5 - - g5 - | d6 - - - - c6 b5 a5 |"
    "g5 - - e5 - - g5 - | a5 - - f#5 - - a5 - | b5 - - g5 - - f#5 - | e5 - - - - - - . |";
// Moves in the same rhythm as themeTune in every bar and never above it; the two meet only on the
// b4 in bar 8. A change of rhythm in one needs the same in the other.
const std::string themeSecondTune =
    "e5 - - d5 - - b4 - | g4 - - - - c5 d5 e5 | g5 - - f#5 - - d5 - | f#5 - - - - d5 e5 f#5 |"
    "g5 - - - b5 - - b5 | g5 - - g5 - - e5 - | e5 - - e5 - - c5 - | d#5 - - - - b4 b4 d#5 |"
    "e5 - - d5 - - b4 - | g4 - - - - c5 d5 e5 | g5 - - f#5 - - d5 - | a5 - - - - a5 g5 f#5 |"
    "e5 - - c5 - - e5 - | f#5 - - d5 - - f#5 - | g5 - - e5 - - d5 - | b4 - - - - - - . |";

// The guitar answers wherever the theme holds a long note.
const std::string answers =
    ". | . . . . e5 g5 c6 b5 g5 - e5 - . . . . | . | . . . . d5 f#5 a5 d6 f#6 - d6 - . . . . |"
    ". | . | . | . . . . b4 d#5 f#5 b5 d#6 - f#6 - . . . . |"
    ". | . . . . g5 c6 e6 c6 g5 - e5 - . . . . | . | . . . . a5 f#5 d5 f#5 a5 - d6 - . . . . |"
    ". | . | . | . . e5 g5 b5 e6 g6 - e6 - b5 - g5 - e5 - |";

const std::string breakTune =
    "g5 - - - - - f#5 - | e5 - - - - - - - | . . d5 - e5 - g5 - | f#5 - - - - - d5 - |"
    "e5 - - - - - d5 - | b4 - - - . . e5 f#5 | g5 - - - a5 - g5 - | f#5 - - - - - - - |";
// The first four bars copy the rhythm of breakTune with every note higher. The last two hold b5,
// the root of the B chords beneath them in build.
const std::string breakAnswer =
    "b5 - - - - - a5 - | g5 - - - - - - - | . . g5 - a5 - b5 - | a5 - - - - - f#5 - |"
    "g5 - - - - - e5 - | a5 - - - - - f#5 - | b5 - - - - - - - | b5 - - - - - - - |";

// Each bar has sixteen words. Bar 10 is split over two literals, and the space that ends the first
// keeps f#5 and e5 apart: joined, they would be read as one f#5 in a bar of fifteen longer notes.
const std::string soloTune =
    "e6 - - - - - d6 - b5 - - - - - a5 - | a5 - - - f#5 - a5 - d6 - - - - - - - |"
    "e6 - - - - - d6 - c6 - - - b5 - - - | b5 - d6 - g5 - b5 - d5 - g5 - b4 - d5 - |"
    "e5 f#5 g5 a5 b5 - g5 - e5 f#5 g5 a5 b5 - e6 - | d5 e5 f#5 g5 a5 - f#5 - d5 e5 f#5 g5 a5 - d6 - |"
    "c5 d5 e5 f#5 g5 - e5 - c5 d5 e5 f#5 g5 - c6 - | b4 d#5 f#5 b5 a5 f#5 d#5 f#5 b5 - - - d#6 - - - |"
    "b5 g5 e5 g5 b5 g5 e5 g5 b5 g5 e5 g5 b5 a5 g5 f#5 | a5 f#5 d5 f#5 a5 f#5 d5 f#5 a5 f#5 d5 f#5 a5 g5 f#5 "
    "e5 |"
    "g5 e5 c5 e5 g5 e5 c5 e5 g5 e5 c5 e5 g5 f#5 e5 d5 | b5 - - - d6 - - - g6 - - - - - - - |"
    "e6 - - - - - d6 - e6 - - - g6 - - - | f#6 - - - - - e6 - d6 - - - a5 - - - |"
    "b5 - - - - - a5 g5 b5 - - - e6 - - - | d#6 - - - - - - - b5 - - - . . . . |";
// Eight bars of rest keep the second guitar silent until the sprint begins; without them the text
// would be eight bars long, start at once and be played twice.
const std::string soloSecondTune =
    ". | . | . | . | . | . | . | . |"
    "g5 e5 b4 e5 g5 e5 b4 e5 g5 e5 b4 e5 g5 f#5 e5 d5 | f#5 d5 a4 d5 f#5 d5 a4 d5 f#5 d5 a4 d5 f#5 e5 d5 c5 |"
    "e5 c5 g4 c5 e5 c5 g4 c5 e5 c5 g4 c5 e5 d5 c5 b4 | g5 - - - b5 - - - d6 - - - - - - - |"
    "c6 - - - - - b5 - c6 - - - e6 - - - | d6 - - - - - c6 - a5 - - - f#5 - - - |"
    "g5 - - - - - f#5 e5 g5 - - - b5 - - - | b5 - - - - - - - f#5 - - - . . . . |";

// Call and answer share the bars: this one sings in 1, 2, 5 and 6, and answerTune fills 3, 4, 7
// and 8. Both need all eight bars, rests included, to stay interlocked.
const std::string callTune =
    ". e4 g4 a4 - b4 - - | d5 - b4 - g4 b4 - - | . | . | . e4 g4 a4 - b4 - - | d5 - e5 - d5 b4 - - | . | . |";
const std::string answerTune =
    ". | . | g5 - - f#5 - - e5 - | f#5 - - - - a5 - - | . | . | c6 - - b5 - - a5 - | b5 - - f#5 - b4 e5 f#5 "
    "|";

const std::string farewellTune =
    "e6 - - d6 - - c6 - | d6 - - c6 - - a5 - | b5 - - - - g5 a5 b5 | d6 - - - - - - - |"
    "e6 - - d6 - - c6 - | d6 - - e6 - - f#6 - | f#6 - - - - - - - | d#6 - - - - - . . |";

const Beat rock = {
    {kick, "X... X.x. x..X ..x."}, {snare, ".... X... .... X..."}, {hat, "x.o. x.o. x.o. x.o."}};
const Beat chase = {
    {kick, "X... ..xx X... ..x."}, {snare, ".... X..o .o.. X..o"}, {hat, "x.oo x.oo x.oo x.oo"}};
const Beat tribal = {{kick, "X... X... X... X..."},
                     {lowTom, "X..x ..x. X..x ...."},
                     {midTom, ".... .... .... ..xx"},
                     {snare, ".... .... .... X..."},
                     {ride, "x... x... x... x..."}};
const Beat broad = {
    {kick, "X... ..X. .... X.x."}, {snare, ".... X... .... X..."}, {openHat, "x... x... x... x..."}};
const Beat broadRide = {
    {kick, "X..x ..X. ..x. X.x."}, {snare, ".... X..o .... X..o"}, {ride, "x.x. x.x. x.x. x.x."}};
// Four strong snares between the beats instead of two on them: the music seems twice as fast
// though the tempo stays.
const Beat sprint = {
    {kick, "X..x X..x X..x X..x"}, {snare, "..X. ..X. ..X. ..X."}, {hat, "x.x. x.x. x.x. x.x."}};
// The same, turning to the next four bars.
const Beat rockTurn = {{kick, "X... X.x. x..X X.X."},
                       {snare, ".... X... .x.. X..x"},
                       {hat, "x.o. x.o. x.o. x..."},
                       {openHat, ".... .... .... ..x."}};
const Beat chaseTurn = {{kick, "X... ..xx X..x ..x."},
                        {snare, ".... X..o .x.. X.xx"},
                        {hat, "x.oo x.oo x.oo x..."},
                        {openHat, ".... .... .... ..x."}};
const Beat broadTurn = {
    {kick, "X... ..X. ..X. X.X."}, {snare, ".... X... ...x X..x"}, {openHat, "x... x... x.x. x.x."}};
const Beat sprintTurn = {
    {kick, "X..X X..X X..X X.X."}, {snare, "..X. ..X. ..X. .XXX"}, {hat, "x.x. x.x. x.x. x..."}};
const Beat floating = {{hat, "o... o... o... o.o."}};
// One snare a bar, on the third beat, makes the same tempo feel half as fast.
const Beat halfTime = {
    {kick, "X... .... ..x. ...."}, {snare, ".... .... X... ...."}, {ride, "x... o... x... o..."}};
// Over this beat and the next two, the snare doubles from 4 to 8 to 16 strokes a bar.
const Beat slowRoll = {{kick, "X... X... X... X..."}, {snare, "x... x... x... x..."}};
const Beat quickRoll = {{kick, "X... X... X... X..."}, {snare, "x.x. x.x. x.x. x.x."}};
const Beat fullRoll = {{kick, "X.X. X.X. X.X. X.X."}, {snare, "oooo xxxx xxxx XXXX"}};

// Each sign is a sixteenth however short the text is, so a hat of eight signs plays half the bar
// and leaves room for the fill. That runs in pairs from snare to high, middle and low tom on steps
// 9 to 16.
const Beat tomFill = {
    {kick, "X... X... X... X..."},    {snare, ".... X... xx.. ...."},  {hat, "x.o. x..."},
    {highTom, ".... .... ..xx ...."}, {midTom, ".... .... .... xx.."}, {lowTom, ".... .... .... ..XX"}};
const Beat snareFill = {{kick, "X... X... X... X..."}, {snare, ".... X..x ..x. XxXX"}, {hat, "x.o. x.o."}};
const Beat longFill = {{kick, "X... X... X... X..."},
                       {snare, "XxxX xxXx .... ...X"},
                       {highTom, ".... .... xxx. ...."},
                       {lowTom, ".... .... ...X xxX."}};
// Everyone stops, and the tune's first steps stand alone.
const Beat stop = {{kick, "X... .... X..."}, {snare, ".... X... X..."}, {crash, ".... .... x..."}};

// The first bar lasts as long as the countdown: a run-up, and the band falls in when the bikes are let go.
const Beat runUp = {{kick, "X... X... X... X..."},
                    {lowTom, "x... x... x.x. xxxx"},
                    {snare, ".... .... x.x. xxXX"},
                    {hat, "x.x. x.x. x.x. x.x."}};

// Eight bars that begin with a crash, turn in the middle and end in a way of their own.
Drums Phrase(const Beat& beat, const Beat& turn, const Beat& ending) {
    Beat first = beat;
    first[crash] = "X... .... .... ....";
    // 1 + 2 + 1 + 3 + 1 = 8 bars, so a section needs eight chords for each phrase or Song throws.
    // Start counts on the second entry being the two plain bars.
    return {{1, first}, {2, beat}, {1, turn}, {3, beat}, {1, ending}};
}

Drums Join(Drums phrase, const Drums& next) {
    phrase.insert(phrase.end(), next.begin(), next.end());
    return phrase;
}

Drums Start() {
    Drums drums = Phrase(rock, rockTurn, tomFill);
    // One plain bar makes way for the run-up, so the count stays 8 and the turn stays in bar 4,
    // while the crash moves to bar 2 at 1.6 seconds. This has to precede the insert, after which
    // index 1 is the crash bar.
    drums[1].first -= 1;
    drums.insert(drums.begin(), {1, runUp});
    return drums;
}

const Section opening = {
    .chords = "Em Em Em Em Em Em Em Em",
    .levelDb = -0.5,
    .drums = Start(),
    .parts = {{guitar, riff}, {bass, riff}, {arpeggio, Bars(4, ".") + Bars(4, quickArpeggio)}},
};

const Section verse = {
    .chords = "Em Em C D Em Em C B",
    .levelDb = -1,
    .drums = Phrase(chase, chaseTurn, snareFill),
    .parts = {{guitar, gallop}, {bass, walkingBass}, {solo, verseTune}},
};

const Section lift = {
    .chords = "Am Am C C D D B B",
    .levelDb = -2,
    .drums = Phrase(tribal, tribal, stop),
    .parts = {{guitar, Bars(6, "1") + Bars(1, steadyMuted) + stopped},
              {bass, Bars(7, steadyBass) + stopped},
              {lead, liftTune},
              {pad, "*"},
              {sweep, Bars(6, ".") + "e4 | - - . ."}},
};

const Section theme = {
    .chords = "Em C G D Em C Am B  Em C G D C D Em Em",
    .drums = Join(Phrase(broad, broadTurn, tomFill), Phrase(broadRide, broadTurn, longFill)),
    .parts = {{guitar, ringing},
              {bass, pushingBass},
              {lead, themeTune},
              {pad, "*"},
              {choir, Bars(8, ".") + Bars(8, "*")},
              {arpeggio, quickArpeggio}},
};

const Section breath = {
    .chords = "Em Em Em Em",
    .levelDb = -1,
    .drums = {{3, rock}, {1, stop}},
    .parts = {{guitar, riff}, {bass, riff}},
};

const Section stillness = {
    .chords = "Cmaj7 Cmaj7 G D Am7 Em C D",
    .levelDb = -7,
    .drums = {{4, floating}, {4, halfTime}},
    .parts = {{bass, "1 - - - - - - -"}, {keys, breakTune}, {choir, "*"}, {arpeggio, calmArpeggio}},
};

const Section build = {
    .chords = "C Em G D C D B B",
    .levelDb = -4,
    .drums = {{4, halfTime}, {2, slowRoll}, {1, quickRoll}, {1, fullRoll}},
    .parts = {{bass, Bars(4, "1 - - 1 - - 5 8") + Bars(4, steadyBass)},
              {softLead, breakAnswer},
              {choir, "*"},
              {pad, "*"},
              {arpeggio, quickArpeggio},
              {guitar, Bars(4, ".") + Bars(2, "1") + Bars(2, steadyMuted)},
              {sweep, Bars(4, ".") + "e4 | - | - | -"}},
};

// gallop ends with a bar line and Bars adds another, but SplitBars drops the empty bar between
// them. So the guitar has 3 * 4 + 3 + 1 = 16 bars, one for each chord.
const Section soloing = {
    .chords = "Em D C G Em D C B  Em D C G C D Em B",
    .levelDb = 0.5,
    .drums = Join(Phrase(chase, chaseTurn, longFill), Phrase(sprint, sprintTurn, stop)),
    .parts = {{guitar, Bars(3, gallop) + Bars(3, gallopStep) + stopped},
              {bass, Bars(15, steadyBass) + stopped},
              {solo, soloTune},
              {secondSolo, soloSecondTune}},
};

// Guitar and bass repeat four bars. riffCall stays on E, which suits the Em of bars 1, 2, 5 and 6;
// the steps follow the chords in 3, 4, 7 and 8, so other chords fit only there.
const Section talk = {
    .chords = "Em Em C D Em Em Am B",
    .levelDb = -1.5,
    .drums = Phrase(chase, chaseTurn, stop),
    .parts = {{guitar, riffCall + gallopStep + " | " + gallopTurn},
              {bass, riffCall + walkingBass},
              {solo, callTune},
              {lead, answerTune}},
};

const Section lastTheme = {
    .chords = "Em C G D Em C Am B  Em C G D C D Em Em",
    .levelDb = 0.5,
    .drums = Join(Phrase(broadRide, broadTurn, tomFill), Phrase(sprint, sprintTurn, longFill)),
    .parts = {{guitar, pushing},
              {bass, pushingBass},
              {lead, themeTune},
              {secondLead, themeSecondTune},
              {solo, answers},
              {choir, "*"},
              {pad, "*"},
              {arpeggio, quickArpeggio}},
};

// Ends on B, which pulls back to the E minor of opening when the track loops.
const Section farewell = {
    .chords = "C D Em G C D B B",
    .drums = Phrase(broad, broadTurn, fullRoll),
    .parts = {{guitar, ringing},
              {bass, pushingBass},
              {lead, farewellTune},
              {choir, "*"},
              {pad, "*"},
              {arpeggio, quickArpeggio}},
};

}  // namespace

// Every race starts the track anew and lasts a good minute, so the way to the finish falls into the solo; the
// still part comes when most races are over.
Song WriteRaceSong() {
    // 108 bars of 240 / 150 = 1.6 seconds give 172.8 seconds. Soloing begins after 40 bars at 64
    // seconds and stillness after 68 bars at 108.8, so a longer or shorter section before them
    // moves both.
    return {150, {opening, verse, lift, theme, soloing, talk, breath, stillness, build, lastTheme, farewell}};
}
