// A sound of the game: stereo, 44,100 frames a second.
//
// Short ones are held as samples, so that they can be played at any rate; long ones, the music, are decoded
// while they play.
#pragma once
#include <cstdint>
#include <memory>
#include <span>
#include <vector>

struct SoundClip {
    std::vector<int16_t> samples;          // left and right in turn
    std::span<const unsigned char> music;  // an OGG file that stays where it is; for long sounds only

    size_t Frames() const { return samples.size() / 2; }

    // None when the bytes are no OGG file.
    static std::shared_ptr<const SoundClip> FromOgg(std::span<const unsigned char> file);
};
