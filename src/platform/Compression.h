// Packs bytes in the zlib format and unpacks them.
#pragma once
#include <cstddef>
#include <cstdint>
#include <optional>
#include <span>
#include <vector>

class Compression {
public:
    static std::vector<uint8_t> Compress(std::span<const uint8_t> bytes);

    // None when the bytes are damaged, or when more than `most` come out.
    static std::optional<std::vector<uint8_t>> Uncompress(std::span<const uint8_t> packed, size_t most);
};
