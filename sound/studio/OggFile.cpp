/*
 * Turns a stereo sound into an Ogg Vorbis file in memory and back. On the way out, frames go
 * through the encoder in chunks, become blocks, then packets, then pages, and the pages are
 * appended to the file. On the way in, vorbisfile pulls bytes through ReadMemory and hands back
 * floats. Failures are thrown as std::runtime_error.
 */
#include "studio/OggFile.h"

#include <vorbis/vorbisenc.h>
// Its ready-made tables of file functions are unused here, which the compiler would complain about.
#define OV_EXCLUDE_STATIC_CALLBACKS
#include <vorbis/vorbisfile.h>

#include <cstring>
#include <stdexcept>

namespace {

constexpr float quality = 0.5f;
// Tells apart streams that share a file. There is one stream here, and a fixed number keeps the
// bytes the same from run to run.
constexpr int serialNumber = 1;

// Copies at once, because the page points into memory of the Ogg stream, which the next call may
// reuse.
void Append(std::vector<unsigned char>& file, const ogg_page& page) {
    file.insert(file.end(), page.header, page.header + page.header_len);
    file.insert(file.end(), page.body, page.body + page.body_len);
}

// Owns the encoder's many parts, which must be cleared in this order.
class Encoder {
public:
    Encoder() {
        vorbis_info_init(&info);
        if (vorbis_encode_init_vbr(&info, 2, static_cast<long>(sampleRate), quality) != 0)
            throw std::runtime_error("the Vorbis encoder refuses these settings");
        vorbis_comment_init(&comment);
        vorbis_analysis_init(&analysis, &info);
        vorbis_block_init(&analysis, &block);
        ogg_stream_init(&stream, serialNumber);
    }
    // The block leans on the analysis state, and that on the info, so each goes before what it
    // depends on.
    ~Encoder() {
        ogg_stream_clear(&stream);
        vorbis_block_clear(&block);
        vorbis_dsp_clear(&analysis);
        vorbis_comment_clear(&comment);
        vorbis_info_clear(&info);
    }
    // A copy would clear the same library memory a second time.
    Encoder(const Encoder&) = delete;
    Encoder& operator=(const Encoder&) = delete;

    // Good for one call per Encoder: it marks the end of the stream and leaves the pages in
    // `file`.
    std::vector<unsigned char> Encode(const Stereo& sound) {
        WriteHeaders();
        constexpr size_t chunk = 4096;
        for (size_t start = 0; start < sound.Frames(); start += chunk)
            WriteFrames(sound, start, std::min(chunk, sound.Frames() - start));
        // Zero frames mean the end of the sound. The encoder then gives out what it still holds
        // and marks the last packet, so the blocks must be written once more.
        vorbis_analysis_wrote(&analysis, 0);
        WriteBlocks();
        return file;
    }

private:
    void WriteHeaders() {
        ogg_packet first, comments, codebooks;
        vorbis_analysis_headerout(&analysis, &comment, &first, &comments, &codebooks);
        for (ogg_packet* packet : {&first, &comments, &codebooks}) ogg_stream_packetin(&stream, packet);
        // Flushing closes the page even if it isn't full, since Vorbis wants the sound to begin on
        // a new page after the headers.
        ogg_page page;
        while (ogg_stream_flush(&stream, &page)) Append(file, page);
    }

    void WriteFrames(const Stereo& sound, size_t start, size_t count) {
        // The buffer belongs to the encoder and must be asked for anew for each chunk;
        // vorbis_analysis_wrote then tells how much of it was filled.
        float** sides = vorbis_analysis_buffer(&analysis, int(count));
        std::copy_n(sound.left.data() + start, count, sides[0]);
        std::copy_n(sound.right.data() + start, count, sides[1]);
        vorbis_analysis_wrote(&analysis, int(count));
        WriteBlocks();
    }

    void WriteBlocks() {
        ogg_packet packet;
        ogg_page page;
        // A chunk may complete no block, one or several. What doesn't fill a block waits inside
        // the encoder for the next chunk.
        while (vorbis_analysis_blockout(&analysis, &block) == 1) {
            // No packet is taken here, because the bitrate manager hands them out below.
            vorbis_analysis(&block, nullptr);
            vorbis_bitrate_addblock(&block);
            while (vorbis_bitrate_flushpacket(&analysis, &packet)) {
                ogg_stream_packetin(&stream, &packet);
                while (ogg_stream_pageout(&stream, &page)) Append(file, page);
            }
        }
    }

    vorbis_info info;
    vorbis_comment comment;
    vorbis_dsp_state analysis;
    vorbis_block block;
    ogg_stream_state stream;
    std::vector<unsigned char> file;
};

// Stands in for fread. The source is a span whose front moves past what was read, so it serves as
// the position too; once it is empty the result is 0, which means the end.
size_t ReadMemory(void* to, size_t size, size_t count, void* source) {
    auto& rest = *static_cast<std::span<const unsigned char>*>(source);
    const size_t bytes = std::min(size * count, rest.size());
    std::memcpy(to, rest.data(), bytes);
    rest = rest.subspan(bytes);
    return bytes / size;
}

}  // namespace

std::vector<unsigned char> EncodeOgg(const Stereo& sound) {
    return Encoder().Encode(sound);
}

Stereo DecodeOgg(std::span<const unsigned char> file) {
    OggVorbis_File reader;
    // Without a seek function the file is read once from front to back. `file` is this function's
    // own copy of the span, so ReadMemory may use it up.
    if (ov_open_callbacks(&file, &reader, nullptr, 0, {ReadMemory, nullptr, nullptr, nullptr}) != 0)
        throw std::runtime_error("not an Ogg Vorbis file");
    const vorbis_info& form = *ov_info(&reader, -1);
    const bool usual = form.channels == 2 && form.rate == static_cast<long>(sampleRate);

    Stereo sound;
    float** sides = nullptr;
    int section = 0;
    long frames = 0;
    // The result is a number of frames, 0 at the end or negative on an error. The samples belong
    // to the reader, so they are copied before the next call.
    while (usual && (frames = ov_read_float(&reader, &sides, 4096, &section)) > 0) {
        sound.left.insert(sound.left.end(), sides[0], sides[0] + frames);
        sound.right.insert(sound.right.end(), sides[1], sides[1] + frames);
    }
    // Clears the reader before either throw. `form` points into it, which is why `usual` is worked
    // out earlier.
    ov_clear(&reader);
    if (!usual) throw std::runtime_error("not 44,100 Hz stereo");
    if (frames < 0) throw std::runtime_error("damaged Ogg Vorbis file");
    return sound;
}
