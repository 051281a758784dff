/*
 * Plays the menu's written song and mixes it into one looping track. MenuMusic writes the song
 * once, and the players draw their parts from it, with a lowest pitch where a part is written in
 * chords or steps. Record gathers the players, the whole band then gets one equaliser, and
 * MasterLoop comes last.
 */
#include "Recipes.h"
#include "music/Band.h"
#include "music/Guitars.h"
#include "music/Songs.h"
#include "music/Synths.h"
#include "synth/Filters.h"

namespace {

// Where each player's chords begin.
constexpr int e2 = 40, e3 = 52, a3 = 57, e4 = 64;

Stereo PlayLeads(const Song& song) {
    Stereo track(ToFrames(song.GetSeconds() + 1));
    Add(track, LeadSynth(song.GetNotes(Part::lead), 0.55), 0, 1);
    Add(track, LeadSynth(song.GetNotes(Part::secondLead), 0.3), 0, 0.45);
    Add(track, LeadSynth(song.GetNotes(Part::softLead), 0.2), 0, 1);
    return WithEcho(song, track, 0.4, 3000);
}

Stereo PlayBass(const Song& song) {
    Stereo track = InMiddle(BassGuitar(song.GetNotes(Part::bass, e2)));
    ApplyBoth(track, Equaliser::LowPass(900));
    return track;
}

Stereo PlayArpeggios(const Song& song) {
    return WithEcho(song, PluckSynth(song.GetNotes(Part::arpeggio, e4), 0.7, 0.3), 0.5, 4000);
}

Stereo PlayPads(const Song& song) {
    return DuckedBy(song, StringPad(song.GetNotes(Part::pad, a3), 0.7), 0.4, 0.3);
}

}  // namespace

Stereo MenuMusic() {
    const Song song = WriteMenuSong();
    // Listed from loudest to quietest, the arpeggios 10.5 LU below the leads. Each play captures
    // song by reference, so the list must not outlive it.
    const std::vector<Player> players = {
        {.lufs = -17.5, .room = 0.3, .play = [&] { return PlayLeads(song); }},
        {.lufs = -20.5, .play = [&] { return PlaySoftDrums(song); }},
        {.lufs = -22, .room = 0.15, .play = [&] { return ElectricPiano(song.GetNotes(Part::keys, e3)); }},
        {.lufs = -23.5, .play = [&] { return PlayBass(song); }},
        {.lufs = -24, .play = [&] { return PlayPads(song); }},
        {.lufs = -26, .room = 0.5, .play = [&] { return Choir(song.GetNotes(Part::choir, a3)); }},
        {.lufs = -28, .room = 0.3, .play = [&] { return PlayArpeggios(song); }},
    };
    Stereo band = Record(players, song.GetSeconds(), 2.8);
    ApplyBoth(band, Equaliser::HighShelf(2800, 3));
    return MasterLoop(song, band);
}
