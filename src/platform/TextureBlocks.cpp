#include "platform/TextureBlocks.h"

#include <algorithm>
#include <array>
#include <cstring>

#include "core/Parallel.h"

namespace {

// `bytes` bytes as one number, the lowest first.
uint64_t ReadBits(const uint8_t* from, int bytes) {
    uint64_t bits = 0;
    for (int i = 0; i < bytes; ++i) bits |= uint64_t(from[i]) << 8 * i;
    return bits;
}

using Channels = std::array<int, 3>;  // blue, green, red

// From 5, 6 and 5 bits, whose highest are repeated below the lowest, as GPUs do it.
Channels Widen(int colour) {
    const int blue = colour & 31, green = colour >> 5 & 63, red = colour >> 11;
    return {blue << 3 | blue >> 2, green << 2 | green >> 4, red << 3 | red >> 2};
}

// Between those that a block names there are mixes. They are rounded as Mesa does it in software, so that a
// texture looks the same whoever has unpacked it.
//
// 0xRRGGBB each. Black may stand in the place of a mix.
std::array<uint32_t, 4> ReadColours(const uint8_t* block, bool mayHaveBlack) {
    const int first = int(ReadBits(block, 2)), second = int(ReadBits(block + 2, 2));
    const Channels a = Widen(first), b = Widen(second);
    const bool hasBlack = mayHaveBlack && first <= second;
    std::array<uint32_t, 4> colours{};
    for (size_t i = 0; i < a.size(); ++i) {
        const int third = (b[i] - a[i]) * 85;  // of 256 steps
        const auto mixes = hasBlack ? std::array{a[i], b[i], (a[i] + b[i] + 1) / 2, 0}
                                    : std::array{a[i], b[i], a[i] + (third >> 8), a[i] + (third >> 7)};
        for (size_t k = 0; k < colours.size(); ++k) colours[k] |= uint32_t(mixes[k]) << 8 * i;
    }
    return colours;
}

// Six mixes, or four beside clear and opaque.
std::array<uint32_t, 8> ReadAlphas(const uint8_t* block) {
    const int a = block[0], b = block[1], parts = a > b ? 7 : 5;
    std::array<uint32_t, 8> alphas{uint32_t(a), uint32_t(b), 0, 0, 0, 0, 0, 255};
    for (int i = 1; i < parts; ++i) {
        const int share = 255 * 64 / parts * i >> 6;  // of 256 steps
        alphas[size_t(i) + 1] = uint32_t(a + ((b - a) * share >> 8));
    }
    return alphas;
}

}  // namespace

std::vector<uint8_t> UnpackBlocks(std::span<const uint8_t> blocks, TextureFormat format, int width,
                                  int height) {
    const bool withAlpha = format == TextureFormat::Dxt5;
    const size_t blockBytes = withAlpha ? 16 : 8, blocksInRow = size_t(width + 3) / 4;
    const int columns = std::min(4, width), rows = std::min(4, height);
    std::vector<uint8_t> plain(size_t(width) * size_t(height) * 4);
    const auto unpackRow = [&](int blockRow) {
        const uint8_t* block = blocks.data() + size_t(blockRow) * blocksInRow * blockBytes;
        for (int left = 0; left < width; left += 4, block += blockBytes) {
            const uint8_t* colourBlock = withAlpha ? block + 8 : block;
            const std::array<uint32_t, 4> colours = ReadColours(colourBlock, !withAlpha);
            const std::array<uint32_t, 8> alphas =
                withAlpha ? ReadAlphas(block) : std::array<uint32_t, 8>{255};
            const uint64_t colourChoices = ReadBits(colourBlock + 4, 4);
            const uint64_t alphaChoices = withAlpha ? ReadBits(block + 2, 6) : 0;
            for (int row = 0; row < rows; ++row)
                for (int column = 0; column < columns; ++column) {
                    const int texel = row * 4 + column;
                    const uint32_t colour =
                        colours[colourChoices >> 2 * texel & 3] | alphas[alphaChoices >> 3 * texel & 7] << 24;
                    const size_t place = size_t(blockRow * 4 + row) * size_t(width) + size_t(left + column);
                    std::memcpy(&plain[place * 4], &colour, 4);
                }
        }
    };
    constexpr int rowsTogether = 64;  // fewer aren't worth a thread
    const int blockRows = (height + 3) / 4;
    ForEachInParallel((blockRows + rowsTogether - 1) / rowsTogether, [&](int part) {
        const int first = part * rowsTogether;
        for (int row = first; row < std::min(first + rowsTogether, blockRows); ++row) unpackRow(row);
    });
    return plain;
}
