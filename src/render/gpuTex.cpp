/*
 * Makes a GPU texture on demand from one of three sources, tried in this order: a render target,
 * texels of its own, or a packed container. GetTexture creates it when the handle is 0, and both
 * Drop and Forget bring it back to that state. StartUnpacking may do the container's slow part
 * early on another thread; CreateTexture then collects the result.
 */
#include "render/gpuTex.h"

#include <utility>

#include "platform/Memory.h"
#include "platform/TextureBlocks.h"
#include "platform/TextureContainer.h"
#include "render/gpu.h"

namespace {

constexpr int smallArea = 128 * 256;  // in texels

// Counted down before use, so the first own id is -2. Page indices start at 0, so the two kinds
// can't meet.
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
    // Swaps the first and third byte of each texel, to give the Bgra order that CreateTexture
    // announces.
    for (size_t i = 0; i < ownTexels.size(); i += 4) std::swap(ownTexels[i], ownTexels[i + 2]);
}

unsigned gpuTex::GetTexture() {
    if (!beenUploaded()) CreateTexture();
    return texture;
}

void gpuTex::CreateTexture() {
    Drop();
    if (isRenderTarget) {
        texture = gpu::gpuContext->MakeRenderTarget(width, height);
    } else if (!ownTexels.empty()) {
        texture = gpu::gpuContext->MakeTexture(width, height, TextureFormat::Bgra, ownTexels);
    } else if (!byteArray.empty()) {
        // get() empties the future, so a texture made again later unpacks its container anew, on
        // the calling thread.
        const auto texels = unpacking.valid() ? unpacking.get() : Unpack();
        if (isEmbedded) PutAwayEmbedded(byteArray);
        if (texels.empty())
            byteArray = {};  // damaged: don't try it again in every frame
        else
            texture = gpu::gpuContext->MakeTexture(width, height, GetGpuFormat(), texels);
    }
}

TextureFormat gpuTex::GetGpuFormat() const {
    // The limit is 32768 texels: 256 by 128 still counts as small, 256 by 256 doesn't.
    const bool getsUnpacked = isBackground || coversMuch || width * height <= smallArea;
    return getsUnpacked && gpu::gpuContext && gpu::gpuContext->PaintsInSoftware() ? TextureFormat::Bgra
                                                                                  : format;
}

std::vector<uint8_t> gpuTex::Unpack() const {
    std::vector<uint8_t> texels = TextureContainer::Unpack(byteArray);
    if (texels.empty() || GetGpuFormat() == format) return texels;
    return UnpackBlocks(texels, format, width, height);
}

void gpuTex::SetCoversMuch(bool does) {
    if (coversMuch == does) return;
    if (unpacking.valid()) unpacking.wait();  // it asks for the format
    const TextureFormat before = GetGpuFormat();
    coversMuch = does;
    if (GetGpuFormat() == before) return;
    // A result already unpacked is in the old format and mustn't be uploaded as the new one.
    unpacking = {};
    Drop();
}

void gpuTex::DropUnpacked() {
    if (GetGpuFormat() != format && width * height > smallArea) Drop();
}

void gpuTex::StartUnpacking() {
    if (beenUploaded() || byteArray.empty() || unpacking.valid()) return;
    // The task uses this object through a bare pointer. A future from std::async waits in its
    // destructor, so the task ends before the texture's memory goes.
    unpacking = std::async(std::launch::async, [this] { return Unpack(); });
}
