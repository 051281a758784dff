#include "render/TexturePackage/TexturePage.h"

#include "platform/TextureContainer.h"
#include "render/gpuTex.h"

void TexturePage::CreateFromInclude(std::span<const uint8_t> container) {
    const auto header = TextureContainer::ReadHeader(container);
    if (!header) return;
    width = header->width;
    height = header->height;
    formatName = header->format;
    gpuTexture = std::make_unique<gpuTex>(width, height, formatName, index);
    gpuTexture->byteArray = container;
}
