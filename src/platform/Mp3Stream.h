// Decodes an MP3 file piece by piece, whatever its rate and channels. The file's bytes must stay where they
// are.
#pragma once
#include <memory>
#include <string_view>

#include "platform/MusicStream.h"

struct mpg123_handle_struct;

class Mp3Stream : public MusicStream {
public:
    explicit Mp3Stream(std::string_view bytes);

    size_t Read(std::span<float> stereo) override;
    void Rewind() override;

private:
    struct Close {
        void operator()(mpg123_handle_struct* open) const;
    };

    std::unique_ptr<mpg123_handle_struct, Close> decoder;
    std::string_view file, unread;
};
