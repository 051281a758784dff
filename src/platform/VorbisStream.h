// Decodes an OGG file piece by piece. The file's bytes must stay where they are.
#pragma once
#include <memory>
#include <span>

struct stb_vorbis;

class VorbisStream {
public:
    explicit VorbisStream(std::span<const unsigned char> file);

    bool IsOpen() const { return vorbis != nullptr; }
    size_t Frames() const;

    // Fills stereo frames, left and right in turn, and returns how many: 0 at the end.
    size_t Read(std::span<float> stereo);
    size_t Read(std::span<int16_t> stereo);
    void Rewind();

private:
    struct Close {
        void operator()(stb_vorbis* open) const;
    };
    std::unique_ptr<stb_vorbis, Close> vorbis;
};
