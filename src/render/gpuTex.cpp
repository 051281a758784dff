#include "render/gpuTex.h"

#include <utility>

#include "platform/TextureContainer.h"
#include "render/gpu.h"

namespace {

int lastOwnId = -1;

}  // namespace

gpuTex::gpuTex(int w, int h, TextureFormat texelFormat, int pageIndex)
    : width(w), height(h), format(texelFormat), id(pageIndex >= 0 ? pageIndex : --lastOwnId) {}

gpuTex::~gpuTex() {
    Drop();
}

void gpuTex::Drop() {
    if (texture && gpu::gpuContext) gpu::gpuContext->DropTexture(texture);
    texture = 0;
}

void gpuTex::SetPicture(const Bitmap& picture) {
    if (picture.width != width || picture.height != height) return;
    Drop();
    ownTexels = picture.pixels;
    for (size_t i = 0; i < ownTexels.size(); i += 4) std::swap(ownTexels[i], ownTexels[i + 2]);
}

unsigned gpuTex::GetTexture() {
    if (texture) return texture;
    if (!ownTexels.empty())
        return texture = gpu::gpuContext->MakeTexture(width, height, TextureFormat::Bgra, ownTexels);
    if (byteArray.empty()) return 0;
    const std::vector<uint8_t> texels = TextureContainer::Unpack(byteArray);
    if (texels.empty())
        byteArray = {};  // damaged: don't try it again in every frame
    else
        texture = gpu::gpuContext->MakeTexture(width, height, format, texels);
    return texture;
}
