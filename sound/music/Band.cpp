/*
 * Turns a list of players into one stereo band and masters it as a loop. Record renders the
 * players on threads of their own, then levels and sums them with one shared reverb. Its result
 * runs past the song's end so that the last notes can ring; MasterLoop closes such an overlong
 * band at the song's length before it shapes tone and level.
 */
#include "music/Band.h"

#include <future>

#include "studio/Dynamics.h"
#include "studio/Loudness.h"
#include "studio/Rooms.h"
#include "synth/Filters.h"

namespace {

constexpr double ringingOut = 4;  // room for what still sounds after the last bar

}  // namespace

Stereo Record(const std::vector<Player>& players, double seconds, double roomSeconds) {
    std::vector<std::future<Stereo>> recordings;
    for (const Player& player : players) recordings.push_back(std::async(std::launch::async, player.play));

    Stereo band(ToFrames(seconds + ringingOut)), room = band;
    for (size_t i = 0; i < players.size(); ++i) {
        // Waiting in list order keeps the sum the same whichever player finishes first. An
        // exception from play is thrown again here.
        Stereo track = recordings[i].get();
        SetLoudness(track, players[i].lufs);
        Add(band, track, 0, 1);
        if (players[i].room > 0) Add(room, track, 0, players[i].room);
    }
    Add(band, Reverb(room, roomSeconds, 5000, 0.03), 0, 1);
    return band;
}

Stereo DuckedBy(const Song& song, Stereo track, double depth, double release) {
    Duck(track, song.GetStrokeTimes(Drum::kick), depth, release);
    return track;
}

Stereo WithEcho(const Song& song, Stereo track, double gain, double brightnessHz) {
    // Lengthens the track first, so that echoes of the last notes have frames to land in.
    track.left.resize(track.Frames() + ToFrames(ringingOut));
    track.right.resize(track.left.size());
    Add(track, PingPong(track, 0.75 * song.GetBeatSeconds(), 0.4, brightnessHz), 0, gain);
    return track;
}

Stereo MasterLoop(const Song& song, Stereo band) {
    WrapEnd(band, ToFrames(song.GetSeconds()));
    SetLoudness(band, -14);
    ApplyToLoop(band, [](Stereo& track) {
        for (const Equaliser& tone : {Equaliser::HighPass(30), Equaliser::Peak(280, 0.8, -1.5),
                                      Equaliser::Peak(3200, 0.7, 2), Equaliser::HighShelf(7500, 4)})
            ApplyBoth(track, tone);
        Compress(track, {-22, 2.5, 0.015, 0.15});
        // Rounds the highest drum peaks, so that the track can be loud without clipping.
        Saturate(track, 1.8);
    });
    // Comes after the compressor, which would otherwise even out the differences between sections.
    song.RideLevels(band);
    return band;
}
