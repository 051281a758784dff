// Decodes a long sound piece by piece: stereo, 44,100 frames a second.
#pragma once
#include <span>

class MusicStream {
public:
    virtual ~MusicStream() = default;

    // Fills stereo frames, left and right in turn, and returns how many: 0 at the end.
    virtual size_t Read(std::span<float> stereo) = 0;
    virtual void Rewind() = 0;
};
