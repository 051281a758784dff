#include "platform/TextureContainer.h"

#include <stb/stb_dxt.h>
#include <zlib.h>

#include <algorithm>
#include <array>
#include <bit>
#include <utility>

#include "platform/TextureBlocks.h"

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
    const auto [format, width, height] = *ReadHeader(container);
    if (format != TextureFormat::Bgra) texels = UnpackBlocks(texels, format, width, height);
    Bitmap picture(width, height);
    picture.pixels = SwapRedAndBlue(std::move(texels));
    return picture;
}
