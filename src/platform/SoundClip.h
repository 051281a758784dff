// A sound of the game: stereo, 44,100 frames a second.
//
// Short ones are held as samples, so that they can be played at any rate; long ones, the music, are decoded
// while they play.
#pragma once
#include <cstdint>
#include <memory>
#include <span>
#include <string>
#include <vector>

#include "platform/MusicStream.h"

struct SoundClip {
    std::vector<int16_t> samples;          // left and right in turn
    std::span<const unsigned char> music;  // an OGG file that stays where it is; for long sounds only
    std::string mp3;                       // or a file of the player's own

    size_t Frames() const { return samples.size() / 2; }

    // None for a sound that is held as samples. The clip must outlive it.
    std::unique_ptr<MusicStream> OpenStream() const;

    // None when the bytes are no such file.
    static std::shared_ptr<const SoundClip> FromOgg(std::span<const unsigned char> file);

    // Dormant: nothing in the game calls these.
    static std::shared_ptr<const SoundClip> FromMp3(std::string file);
};
