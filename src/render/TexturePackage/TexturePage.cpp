/*
 * Fills a page from its baked container and hands out parts of it as pictures. ReadBack unpacks
 * the container on its first call and cuts later parts from the same copy.
 */
#include "render/TexturePackage/TexturePage.h"

#include <algorithm>

#include "core/Numbers.h"
#include "platform/TextureContainer.h"
#include "render/gpuTex.h"

namespace {

// The GPU's colour that changes nothing is 254 parts of 255.
Bitmap AsDrawnWithoutTint(Bitmap picture) {
    // Every fourth byte is alpha and stays. For the others this equals value * 254 / 255, rounded:
    // 128 gives 127.498 and so 127, while 127 gives 126.502 and stays.
    for (size_t i = 0; i < picture.pixels.size(); ++i)
        if (i % 4 != 3 && picture.pixels[i] > 127) --picture.pixels[i];
    return picture;
}

}  // namespace

void TexturePage::CreateFromInclude(std::span<const uint8_t> container) {
    const auto header = TextureContainer::ReadHeader(container);
    if (!header) return;
    width = header->width;
    height = header->height;
    formatName = header->format;
    gpuTexture = std::make_unique<gpuTex>(width, height, formatName, index);
    gpuTexture->byteArray = container;
}

Bitmap TexturePage::ReadBack(double u0, double v0, double u1, double v1) {
    if (texels.pixels.empty() && gpuTexture)
        texels = AsDrawnWithoutTint(TextureContainer::ToBitmap(gpuTexture->byteArray));
    const auto at = [](double share, int size) { return std::clamp(ToInt(share * size + 0.5), 0, size); };
    const int left = at(u0, texels.width), top = at(v0, texels.height);
    // Equal or swapped coordinates give a side of 0, and nothing is copied.
    Bitmap part(std::max(at(u1, texels.width) - left, 0), std::max(at(v1, texels.height) - top, 0));
    for (int row = 0; row < part.height && part.width > 0; ++row)
        std::copy_n(texels.At(left, top + row), part.width * 4, part.At(0, row));
    return part;
}
