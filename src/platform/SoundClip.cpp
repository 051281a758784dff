#include "platform/SoundClip.h"

#include <array>
#include <utility>

#include "platform/Mp3Stream.h"
#include "platform/VorbisStream.h"

namespace {

constexpr size_t longestInMemory = 10 * 44100;  // frames

}  // namespace

std::shared_ptr<const SoundClip> SoundClip::FromOgg(std::span<const unsigned char> file) {
    VorbisStream stream(file);
    if (!stream.IsOpen()) return nullptr;
    auto clip = std::make_shared<SoundClip>();
    if (stream.Frames() > longestInMemory) {
        clip->music = file;
        return clip;
    }
    clip->samples.resize(stream.Frames() * 2);
    std::span<int16_t> rest = clip->samples;
    while (const size_t frames = rest.empty() ? 0 : stream.Read(rest)) rest = rest.subspan(frames * 2);
    return clip;
}

std::shared_ptr<const SoundClip> SoundClip::FromMp3(std::string file) {
    std::array<float, 2> firstFrame;
    if (Mp3Stream(file).Read(firstFrame) == 0) return nullptr;
    auto clip = std::make_shared<SoundClip>();
    clip->mp3 = std::move(file);
    return clip;
}

std::unique_ptr<MusicStream> SoundClip::OpenStream() const {
    if (!mp3.empty()) return std::make_unique<Mp3Stream>(mp3);
    return music.empty() ? nullptr : std::make_unique<VorbisStream>(music);
}
