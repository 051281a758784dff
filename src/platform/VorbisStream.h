// Decodes an OGG file piece by piece. The file's bytes must stay where they are.
#pragma once
#include <memory>
#include <span>

#include "platform/MusicStream.h"

struct stb_vorbis;

class VorbisStream : public MusicStream {
public:
    explicit VorbisStream(std::span<const unsigned char> file);

    bool IsOpen() const { return vorbis != nullptr; }
    size_t Frames() const;

    size_t Read(std::span<float> stereo) override;
    size_t Read(std::span<int16_t> stereo);
    void Rewind() override;

private:
    struct Close {
        void operator()(stb_vorbis* open) const;
    };
    std::unique_ptr<stb_vorbis, Close> vorbis;
};
