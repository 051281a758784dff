/*
 * Plays the race song with a rock band and masters it as a loop. RaceMusic holds the song while
 * Record is given a list of players, whose functions read their parts from it. Guitars, bass,
 * pads, choir and arpeggios pass a lowest pitch, because their parts use chords or steps; solos,
 * leads, keys and riser play written notes and need none.
 */
#include "Recipes.h"
#include "music/Band.h"
#include "music/Guitars.h"
#include "music/Songs.h"
#include "music/Synths.h"

namespace {

// Where each player's chords begin.
constexpr int e2 = 40, a3 = 57, e4 = 64;

// Two guitars that sing together, a little apart.
Stereo PlaySolos(const Song& song) {
    Stereo track(ToFrames(song.GetSeconds() + 1));
    Add(track, LeadGuitar(song.GetNotes(Part::solo)), 0, 1, -0.12);
    Add(track, LeadGuitar(song.GetNotes(Part::secondSolo)), 0, 0.75, 0.35);
    return WithEcho(song, track, 0.25, 3000);
}

Stereo PlayLeads(const Song& song) {
    Stereo track(ToFrames(song.GetSeconds() + 1));
    Add(track, LeadSynth(song.GetNotes(Part::lead), 0.8), 0, 1);
    Add(track, LeadSynth(song.GetNotes(Part::secondLead), 0.6), 0, 0.5);
    Add(track, LeadSynth(song.GetNotes(Part::softLead), 0.4), 0, 1.3);
    return WithEcho(song, track, 0.35, 3500);
}

Stereo PlayBass(const Song& song) {
    return DuckedBy(song, InMiddle(BassGuitar(song.GetNotes(Part::bass, e2))), 0.5, 0.12);
}

Stereo PlayArpeggios(const Song& song) {
    const Stereo plucks = PluckSynth(song.GetNotes(Part::arpeggio, e4), 0.7, 0.22);
    // The echo is laid on before the ducking, so the repeats duck along with the plucks.
    return DuckedBy(song, WithEcho(song, plucks, 0.35, 5000), 0.3, 0.15);
}

Stereo PlayPads(const Song& song) {
    return DuckedBy(song, StringPad(song.GetNotes(Part::pad, a3), 0.6), 0.5, 0.2);
}

Stereo PlayKeys(const Song& song) {
    return WithEcho(song, ElectricPiano(song.GetNotes(Part::keys)), 0.4, 3000);
}

}  // namespace

Stereo RaceMusic() {
    const Song song = WriteRaceSong();
    // From loudest to quietest: the drums come first and the leads follow half a unit below. The
    // functions refer to the local song, so they may be called only while RaceMusic runs.
    const std::vector<Player> players = {
        {.lufs = -16, .play = [&] { return PlayRockDrums(song); }},
        {.lufs = -16.5, .room = 0.2, .play = [&] { return PlayLeads(song); }},
        {.lufs = -18, .room = 0.15, .play = [&] { return PlaySolos(song); }},
        {.lufs = -19, .play = [&] { return RhythmGuitars(song.GetNotes(Part::guitar, e2)); }},
        {.lufs = -19, .room = 0.3, .play = [&] { return PlayKeys(song); }},
        {.lufs = -20.5, .play = [&] { return PlayBass(song); }},
        {.lufs = -24, .play = [&] { return Riser(song.GetNotes(Part::sweep)); }},
        {.lufs = -26, .play = [&] { return PlayPads(song); }},
        {.lufs = -26, .room = 0.5, .play = [&] { return Choir(song.GetNotes(Part::choir, a3)); }},
        {.lufs = -27.5, .room = 0.2, .play = [&] { return PlayArpeggios(song); }},
    };
    return MasterLoop(song, Record(players, song.GetSeconds(), 2));
}
