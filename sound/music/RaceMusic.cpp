#include "Recipes.h"
#include "music/Band.h"
#include "music/Guitars.h"
#include "music/Songs.h"
#include "music/Synths.h"

namespace {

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

}  // namespace

Stereo RaceMusic() {
    const Song song = WriteRaceSong();
    constexpr int e2 = 40, a3 = 57, e4 = 64;
    const std::vector<Player> players = {
        {-16, 0, [&] { return PlayRockDrums(song); }},
        {-20.5, 0,
         [&] { return DuckedBy(song, InMiddle(BassGuitar(song.GetNotes(Part::bass, e2))), 0.5, 0.12); }},
        {-19, 0, [&] { return RhythmGuitars(song.GetNotes(Part::guitar, e2)); }},
        {-16.5, 0.2, [&] { return PlayLeads(song); }},
        {-18, 0.15, [&] { return PlaySolos(song); }},
        {-19, 0.3, [&] { return WithEcho(song, ElectricPiano(song.GetNotes(Part::keys)), 0.4, 3000); }},
        {-27.5, 0.2,
         [&] {
             return DuckedBy(
                 song, WithEcho(song, PluckSynth(song.GetNotes(Part::arpeggio, e4), 0.7, 0.22), 0.35, 5000),
                 0.3, 0.15);
         }},
        {-26, 0, [&] { return DuckedBy(song, StringPad(song.GetNotes(Part::pad, a3), 0.6), 0.5, 0.2); }},
        {-26, 0.5, [&] { return Choir(song.GetNotes(Part::choir, a3)); }},
        {-24, 0, [&] { return Riser(song.GetNotes(Part::sweep)); }},
    };
    return MasterLoop(song, Record(players, song.GetSeconds(), 2));
}
