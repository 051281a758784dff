// The short pieces at the end of a race: the race music's band and key.
//
// They fade in while the race's music fades out, and the results' music comes 2 seconds later. So the drums
// lead in, the tune begins on the second beat, and its last chord has nearly a second.
#include "Recipes.h"
#include "music/Band.h"
#include "music/Guitars.h"
#include "music/Synths.h"
#include "studio/Dynamics.h"

namespace {

using enum Drum;

constexpr double heardFor = 2.4;  // seconds

// The theme's three steps turned upwards, into a bright E major.
const Section victory = {
    .chords = "E E",
    .drums =
        {{1, {{kick, ".... X..x ..X. X..."}, {snare, "oxxX .... ..XX X..."}, {crash, ".... .... .... X..."}}},
         {1, {}}},
    .parts = {{Part::guitar, ". . . . c3 - c3x d3 - d3x d3 - e3 - - - | -"},
              {Part::bass, ". . . . c3 - - d3 - - d3 - e3 - - - | -"},
              {Part::lead, ". . . . g5 - - a5 - - b5 - e6 - - - | -"},
              {Part::secondLead, ". . . . e5 - - f#5 - - g5 - g#5 - - - | -"}},
};

// The same steps downwards, and they stop on a low E: over, but with a shrug.
const Section defeat = {
    .chords = "Em Em",
    .drums =
        {{1, {{kick, ".... X..X ..X. X..."}, {snare, "..ox .... .... ...."}, {crash, ".... .... .... x..."}}},
         {1, {}}},
    .parts = {{Part::guitar, ". . . . g2 - - f#2 - - f2 - e2 - - - | -"},
              {Part::bass, ". . . . g2 - - f#2 - - f2 - e2 - - - | -"},
              {Part::lead, ". . . . b4 - - a#4 - - a4 - g4 - - - | -"}},
};

Stereo Play(const Section& piece, double brightness) {
    const Song song(150, {piece});
    const auto playLeads = [&] {
        Stereo leads = LeadSynth(song.GetNotes(Part::lead), brightness);
        Add(leads, LeadSynth(song.GetNotes(Part::secondLead), brightness), 0, 0.6);
        return leads;
    };
    const std::vector<Player> players = {
        {.lufs = -18, .play = [&] { return PlayRockDrums(song); }},
        {.lufs = -20, .play = [&] { return InMiddle(BassGuitar(song.GetNotes(Part::bass))); }},
        {.lufs = -19, .room = 0.05, .play = [&] { return RhythmGuitars(song.GetNotes(Part::guitar)); }},
        {.lufs = -18, .room = 0.2, .play = playLeads},
    };
    Stereo band(ToFrames(heardFor));
    Add(band, Record(players, song.GetSeconds(), 1.8), 0, 1);
    Compress(band, {-16, 2.5, 0.015, 0.12});
    FadeEnds(band, 0.0005, 0.7);
    return band;
}

}  // namespace

Stereo WinStinger() {
    return Play(victory, 0.9);
}

Stereo FailStinger() {
    return Play(defeat, 0.5);
}
