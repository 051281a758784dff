#include "platform/Compression.h"

#include <zlib.h>

std::vector<uint8_t> Compression::Compress(std::span<const uint8_t> bytes) {
    uLongf length = compressBound(bytes.size());
    std::vector<uint8_t> packed(length);
    compress(packed.data(), &length, bytes.data(), bytes.size());
    packed.resize(length);
    return packed;
}

std::optional<std::vector<uint8_t>> Compression::Uncompress(std::span<const uint8_t> packed, size_t most) {
    std::vector<uint8_t> bytes(most);
    uLongf unpacked = most;
    if (uncompress(bytes.data(), &unpacked, packed.data(), packed.size()) != Z_OK) return {};
    bytes.resize(unpacked);
    return bytes;
}
