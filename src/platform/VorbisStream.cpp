#include "platform/VorbisStream.h"

#define STB_VORBIS_HEADER_ONLY
#include <stb/stb_vorbis.h>

void VorbisStream::Close::operator()(stb_vorbis* open) const {
    stb_vorbis_close(open);
}

VorbisStream::VorbisStream(std::span<const unsigned char> file)
    : vorbis(stb_vorbis_open_memory(file.data(), int(file.size()), nullptr, nullptr)) {}

size_t VorbisStream::Frames() const {
    return vorbis ? stb_vorbis_stream_length_in_samples(vorbis.get()) : 0;
}

size_t VorbisStream::Read(std::span<float> stereo) {
    return size_t(
        stb_vorbis_get_samples_float_interleaved(vorbis.get(), 2, stereo.data(), int(stereo.size())));
}

size_t VorbisStream::Read(std::span<int16_t> stereo) {
    return size_t(
        stb_vorbis_get_samples_short_interleaved(vorbis.get(), 2, stereo.data(), int(stereo.size())));
}

void VorbisStream::Rewind() {
    stb_vorbis_seek_start(vorbis.get());
}
