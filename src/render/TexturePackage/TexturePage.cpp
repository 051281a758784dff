#include "render/TexturePackage/TexturePage.h"

#include "platform/TextureContainer.h"
#include "render/gpuTex.h"

TexturePage::TexturePage(int pageIndex, int pageWidth, int pageHeight)
    : index(pageIndex),
      width(pageWidth),
      height(pageHeight),
      firstNode({0, 0, double(pageWidth), double(pageHeight)}) {}

TexturePage::~TexturePage() = default;

void TexturePage::CreateFromInclude(std::span<const uint8_t> container) {
    const auto header = TextureContainer::ReadHeader(container);
    if (!header) return;
    width = header->width;
    height = header->height;
    formatName = header->format;
    gpuTexture = std::make_unique<gpuTex>(width, height, formatName, index);
    gpuTexture->byteArray = container;
}
