#include "platform/Mp3Stream.h"

#include <mpg123.h>

#include "platform/Mixer.h"

namespace {

constexpr size_t bytesAtOnce = 4096;

}  // namespace

void Mp3Stream::Close::operator()(mpg123_handle* open) const {
    mpg123_delete(open);
}

Mp3Stream::Mp3Stream(std::string_view bytes) : decoder(mpg123_new(nullptr, nullptr)), file(bytes) {
    if (!decoder) return;
    mpg123_param(decoder.get(), MPG123_ADD_FLAGS, MPG123_QUIET | MPG123_FORCE_STEREO, 0);
    mpg123_param(decoder.get(), MPG123_FORCE_RATE, Mixer::rate, 0);
    mpg123_format_none(decoder.get());
    mpg123_format(decoder.get(), Mixer::rate, MPG123_STEREO, MPG123_ENC_FLOAT_32);
    Mp3Stream::Rewind();
}

size_t Mp3Stream::Read(std::span<float> stereo) {
    while (decoder) {
        size_t bytes = 0;
        const int result = mpg123_read(decoder.get(), stereo.data(), stereo.size_bytes(), &bytes);
        if (bytes > 0) return bytes / (2 * sizeof(float));
        if (result == MPG123_NEW_FORMAT) continue;
        if (result != MPG123_NEED_MORE || unread.empty()) break;

        const std::string_view piece = unread.substr(0, bytesAtOnce);
        mpg123_feed(decoder.get(), reinterpret_cast<const unsigned char*>(piece.data()), piece.size());
        unread.remove_prefix(piece.size());
    }
    return 0;
}

void Mp3Stream::Rewind() {
    unread = file;
    if (decoder) mpg123_open_feed(decoder.get());
}
