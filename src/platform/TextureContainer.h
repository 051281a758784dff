// A texture page as a file: 16 bytes that tell its format and size, then its texels, packed with zlib.
#pragma once
#include <cstdint>
#include <optional>
#include <span>
#include <vector>

#include "platform/Bitmap.h"
#include "platform/GpuDevice.h"

class TextureContainer {
public:
    struct Header {
        TextureFormat format;
        int width, height;
    };

    // Packs a picture. Both sides must be powers of two; for others the result is empty.
    static std::vector<uint8_t> Pack(const Bitmap& picture, TextureFormat format);

    // None when these bytes are no container or of a format that nobody knows.
    static std::optional<Header> ReadHeader(std::span<const uint8_t> container);

    // The texels as a GPU takes them. Empty when the container is damaged.
    static std::vector<uint8_t> Unpack(std::span<const uint8_t> container);

    // The same as a picture.
    static Bitmap ToBitmap(std::span<const uint8_t> container);
};
