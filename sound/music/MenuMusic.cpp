#include "Recipes.h"
#include "music/Band.h"
#include "music/Guitars.h"
#include "music/Songs.h"
#include "music/Synths.h"
#include "synth/Filters.h"

namespace {

Stereo PlayLeads(const Song& song) {
    Stereo track(ToFrames(song.GetSeconds() + 1));
    Add(track, LeadSynth(song.GetNotes(Part::lead), 0.55), 0, 1);
    Add(track, LeadSynth(song.GetNotes(Part::secondLead), 0.3), 0, 0.6);
    Add(track, LeadSynth(song.GetNotes(Part::softLead), 0.2), 0, 1);
    return WithEcho(song, track, 0.4, 3000);
}

Stereo PlayBass(const Song& song) {
    Stereo track = InMiddle(BassGuitar(song.GetNotes(Part::bass, 40)));
    ApplyBoth(track, Equaliser::LowPass(900));
    return track;
}

}  // namespace

Stereo MenuMusic() {
    const Song song = WriteMenuSong();
    constexpr int e3 = 52, a3 = 57, e4 = 64;
    const std::vector<Player> players = {
        {-20.5, 0, [&] { return PlaySoftDrums(song); }},
        {-23.5, 0, [&] { return PlayBass(song); }},
        {-22, 0.15, [&] { return ElectricPiano(song.GetNotes(Part::keys, e3)); }},
        {-24, 0, [&] { return DuckedBy(song, StringPad(song.GetNotes(Part::pad, a3), 0.7), 0.4, 0.3); }},
        {-26, 0.5, [&] { return Choir(song.GetNotes(Part::choir, a3)); }},
        {-26.5, 0.3,
         [&] { return WithEcho(song, PluckSynth(song.GetNotes(Part::arpeggio, e4), 0.7, 0.3), 0.5, 4000); }},
        {-17.5, 0.3, [&] { return PlayLeads(song); }},
    };
    Stereo band = Record(players, song.GetSeconds(), 2.8);
    ApplyBoth(band, Equaliser::HighShelf(2800, 3));
    return MasterLoop(song, band);
}
