#include "platform/TextureContainer.h"

#include <stb/stb_dxt.h>
#include <zlib.h>

#include <algorithm>
#include <array>
#include <bit>
#include <cstring>
#include <utility>

namespace {

constexpr std::array<uint8_t, 4> signature{'R', 'B', 'T', '1'};
constexpr size_t formatByte = 12, widthByte = 13, heightByte = 14, headerBytes = 16;
constexpr int largestSide = 13;  // 8192 texels, as a power of two

// The numbers of the formats in the file: each has two.
constexpr std::array formats{TextureFormat::Bgra, TextureFormat::Bgra, TextureFormat::Dxt1,
                             TextureFormat::Dxt1, TextureFormat::Dxt5, TextureFormat::Dxt5};

size_t TexelBytes(TextureFormat format, int width, int height) {
    if (format == TextureFormat::Bgra) return size_t(width) * size_t(height) * 4;
    const size_t blocks = size_t((width + 3) / 4) * size_t((height + 3) / 4);
    return blocks * (format == TextureFormat::Dxt1 ? 8 : 16);
}

std::vector<uint8_t> SwapRedAndBlue(std::vector<uint8_t> texels) {
    for (size_t i = 0; i < texels.size(); i += 4) std::swap(texels[i], texels[i + 2]);
    return texels;
}

// Blocks of 4 x 4 texels. A picture smaller than that repeats its last row and column.
std::vector<uint8_t> ToBlocks(const Bitmap& picture, TextureFormat format) {
    const bool withAlpha = format == TextureFormat::Dxt5;
    std::vector<uint8_t> blocks(TexelBytes(format, picture.width, picture.height));
    uint8_t* out = blocks.data();
    for (int y = 0; y < picture.height; y += 4)
        for (int x = 0; x < picture.width; x += 4) {
            std::array<uint8_t, 64> texels;
            for (int i = 0; i < 16; ++i)
                std::copy_n(picture.At(std::min(x + i % 4, picture.width - 1),
                                       std::min(y + i / 4, picture.height - 1)),
                            4, &texels[size_t(i) * 4]);
            stb_compress_dxt_block(out, texels.data(), withAlpha, STB_DXT_HIGHQUAL);
            out += withAlpha ? 16 : 8;
        }
    return blocks;
}

// `bytes` bytes as one number, the lowest first.
uint64_t ReadBits(const uint8_t* from, int bytes) {
    uint64_t bits = 0;
    for (int i = 0; i < bytes; ++i) bits |= uint64_t(from[i]) << 8 * i;
    return bits;
}

using Colour = std::array<uint8_t, 4>;

// A block starts with two colours of 5, 6 and 5 bits. Its texels choose among them and two mixes.
std::array<Colour, 4> ReadColours(const uint8_t* block, bool mayHaveBlack) {
    const auto first = int(ReadBits(block, 2)), second = int(ReadBits(block + 2, 2));
    std::array<Colour, 4> colours{};
    size_t channel = 0;
    for (const auto& [shift, largest] : {std::pair{11, 31}, {5, 63}, {0, 31}}) {
        const int a = (first >> shift & largest) * 255 / largest,
                  b = (second >> shift & largest) * 255 / largest;
        const auto mixes = mayHaveBlack && first <= second
                               ? std::array{a, b, (a + b) / 2, 0}
                               : std::array{a, b, (2 * a + b) / 3, (a + 2 * b) / 3};
        for (size_t i = 0; i < colours.size(); ++i) colours[i][channel] = uint8_t(mixes[i]);
        ++channel;
    }
    return colours;
}

// The same for alpha, with eight mixes, or with six beside clear and opaque.
uint8_t MixAlpha(int a, int b, int choice) {
    if (choice < 2) return uint8_t(choice == 0 ? a : b);
    if (a > b) return uint8_t(((8 - choice) * a + (choice - 1) * b) / 7);
    if (choice >= 6) return choice == 6 ? 0 : 255;
    return uint8_t(((6 - choice) * a + (choice - 1) * b) / 5);
}

void ReadBlock(const uint8_t* block, bool withAlpha, Bitmap& picture, int left, int top) {
    const uint8_t* colourBlock = withAlpha ? block + 8 : block;
    const std::array<Colour, 4> colours = ReadColours(colourBlock, !withAlpha);
    const uint64_t colourChoices = ReadBits(colourBlock + 4, 4), alphaChoices = ReadBits(block + 2, 6);
    const int columns = std::min(4, picture.width), rows = std::min(4, picture.height);
    for (int row = 0; row < rows; ++row) {
        uint8_t* to = picture.At(left, top + row);
        for (int texel = row * 4; texel < row * 4 + columns; ++texel, to += 4) {
            std::memcpy(to, &colours[colourChoices >> 2 * texel & 3], sizeof(Colour));
            to[3] = withAlpha ? MixAlpha(block[0], block[1], int(alphaChoices >> 3 * texel & 7)) : 255;
        }
    }
}

void FromBlocks(const std::vector<uint8_t>& blocks, TextureFormat format, Bitmap& picture) {
    const bool withAlpha = format == TextureFormat::Dxt5;
    const uint8_t* block = blocks.data();
    for (int y = 0; y < picture.height; y += 4)
        for (int x = 0; x < picture.width; x += 4, block += withAlpha ? 16 : 8)
            ReadBlock(block, withAlpha, picture, x, y);
}

bool IsSide(int length) {
    return length > 0 && length <= 1 << largestSide && std::has_single_bit(unsigned(length));
}

}  // namespace

std::vector<uint8_t> TextureContainer::Pack(const Bitmap& picture, TextureFormat format) {
    if (!IsSide(picture.width) || !IsSide(picture.height)) return {};
    const std::vector<uint8_t> texels =
        format == TextureFormat::Bgra ? SwapRedAndBlue(picture.pixels) : ToBlocks(picture, format);
    uLongf length = compressBound(texels.size());
    std::vector<uint8_t> container(headerBytes + length);
    std::ranges::copy(signature, container.begin());
    container[formatByte] = uint8_t(std::ranges::find(formats, format) - formats.begin());
    container[widthByte] = uint8_t(std::countr_zero(unsigned(picture.width)));
    container[heightByte] = uint8_t(std::countr_zero(unsigned(picture.height)));
    compress2(&container[headerBytes], &length, texels.data(), texels.size(), Z_DEFAULT_COMPRESSION);
    container.resize(headerBytes + length);
    return container;
}

std::optional<TextureContainer::Header> TextureContainer::ReadHeader(std::span<const uint8_t> container) {
    if (container.size() <= headerBytes || !std::ranges::equal(signature, container.first(signature.size())))
        return {};
    const size_t format = container[formatByte] & 127;  // the top bit tells nothing
    if (format >= formats.size() || container[widthByte] > largestSide || container[heightByte] > largestSide)
        return {};
    return Header{formats[format], 1 << container[widthByte], 1 << container[heightByte]};
}

std::vector<uint8_t> TextureContainer::Unpack(std::span<const uint8_t> container) {
    const std::optional<Header> header = ReadHeader(container);
    if (!header) return {};
    std::vector<uint8_t> texels(TexelBytes(header->format, header->width, header->height));
    uLongf length = texels.size();
    const auto packed = container.subspan(headerBytes);
    if (uncompress(texels.data(), &length, packed.data(), packed.size()) != Z_OK || length != texels.size())
        return {};
    return texels;
}

Bitmap TextureContainer::ToBitmap(std::span<const uint8_t> container) {
    std::vector<uint8_t> texels = Unpack(container);
    if (texels.empty()) return {};
    const Header header = *ReadHeader(container);
    Bitmap picture(header.width, header.height);
    if (header.format == TextureFormat::Bgra)
        picture.pixels = SwapRedAndBlue(std::move(texels));
    else
        FromBlocks(texels, header.format, picture);
    return picture;
}
