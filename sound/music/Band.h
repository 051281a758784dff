// How a song becomes a recording.
#pragma once
#include <functional>

#include "music/Song.h"

struct Player {
    double lufs;      // how loud in the band
    double room = 0;  // how much of it the room gives back
    std::function<Stereo()> play = {};
};

// Plays all players at the same time, in one room.
Stereo Record(const std::vector<Player>& players, double seconds, double roomSeconds);

// The whole drum kit, one for a race and one for a calm evening.
Stereo PlayRockDrums(const Song& song);
Stereo PlaySoftDrums(const Song& song);

// A sound that makes room for each kick, so that both are heard.
Stereo DuckedBy(const Song& song, Stereo track, double depth, double release);

// With echoes that keep the song's time.
Stereo WithEcho(const Song& song, Stereo track, double gain, double brightnessHz);

// Closes the loop, gives the whole band one sound and sets the level of each section.
Stereo MasterLoop(const Song& song, Stereo band);
