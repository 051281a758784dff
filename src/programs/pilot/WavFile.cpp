/*
 * Writes samples to disk as they arrive, behind a header whose sizes aren't known yet. The
 * constructor writes that header with a length of zero, and the destructor goes back to fill in
 * the real one.
 */
#include "programs/pilot/WavFile.h"

#include <cstdint>
#include <stdexcept>

#include "platform/Mixer.h"

namespace {

constexpr uint32_t headerBytes = 44, frameBytes = 4;

void WriteNumber(std::ostream& file, uint32_t number, int bytes) {
    // The lowest byte goes first, as WAV wants it: 0x1234 in two bytes becomes 0x34, 0x12.
    for (int i = 0; i < bytes; ++i) file.put(char(number >> (8 * i)));
}

}  // namespace

WavFile::WavFile(const std::string& path) : file(path, std::ios::binary) {
    if (!file) throw std::runtime_error("can't write " + path);
    WriteHeader(0);
}

WavFile::~WavFile() {
    // The end of the file is the header plus the samples, so subtracting the header leaves the
    // length of the sound.
    const uint32_t bytes = uint32_t(file.tellp());
    file.seekp(0);
    WriteHeader(bytes - headerBytes);
}

void WavFile::Add(std::span<const float> stereo) {
    // Full scale is 32767 both ways; -1 becomes -32767, of which the low two bytes are kept.
    for (const float sample : stereo) WriteNumber(file, uint32_t(int(sample * 32767)), 2);
}

void WavFile::WriteHeader(uint32_t soundBytes) {
    file << "RIFF";
    // This size leaves out the first eight bytes, the tag and the size itself: 36 for a recording
    // without sound.
    WriteNumber(file, headerBytes - 8 + soundBytes, 4);
    file << "WAVEfmt ";
    WriteNumber(file, 16, 4);
    WriteNumber(file, 1, 2);  // plain samples
    WriteNumber(file, 2, 2);  // channels
    WriteNumber(file, Mixer::rate, 4);
    WriteNumber(file, Mixer::rate * frameBytes, 4);
    WriteNumber(file, frameBytes, 2);
    WriteNumber(file, 16, 2);
    file << "data";
    WriteNumber(file, soundBytes, 4);
}
