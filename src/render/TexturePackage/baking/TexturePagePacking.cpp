// How the art build fills a page.
#include <algorithm>
#include <fstream>

#include "core/Fingerprint.h"
#include "platform/TextureContainer.h"
#include "render/TexturePackage/DisplayObjFrame.h"
#include "render/TexturePackage/PreparingModifier.h"
#include "render/TexturePackage/TexturePage.h"
#include "render/TexturePackage/baking/ColourBleed.h"
#include "render/gpu.h"

namespace {

// Looks at the alpha byte of each texel and stops at the first that isn't full.
bool IsOpaque(const Bitmap& picture) {
    for (size_t i = 3; i < picture.pixels.size(); i += 4)
        if (picture.pixels[i] != 255) return false;
    return true;
}

}  // namespace

// On failure neither the page nor the frame has changed, so the frame can be tried elsewhere. On
// success the page keeps its address, and the frame must stay where it is in memory.
bool TexturePage::AddDOF(DisplayObjFrame& frame) {
    if (!firstNode.Insert(frame)) return false;
    frame.assignedToTexturePage = true;
    items.push_back(&frame);
    return true;
}

void TexturePage::Create(bool forcedRectangle) {
    // Without a gpuContext nothing is composed, but the frames below still get their coordinates.
    if (gpu::gpuContext && !items.empty()) {
        gpuTexture = std::make_shared<gpuTex>(width, height, TextureFormat::Bgra, index);
        gpuTexture->SetPicture(Compose());
    }
    const double oneTexelX = 1.0 / width, oneTexelY = 1.0 / height;
    for (DisplayObjFrame* frame : items) {
        const Rectangle place = frame->GetTexelRect();
        // On a page 1024 wide a frame at 256 with a width of 128 reaches from 0.25 to 0.375. With
        // a forced rectangle the frame shows the whole page, whatever its own size.
        frame->u0 = forcedRectangle ? 0 : place.x * oneTexelX;
        frame->v0 = forcedRectangle ? 0 : place.y * oneTexelY;
        frame->u1 = forcedRectangle ? 1 : place.Right() * oneTexelX;
        frame->v1 = forcedRectangle ? 1 : place.Bottom() * oneTexelY;
        frame->gpuTexPageIndex = index;
        frame->gpuTexture = gpuTexture.get();
        // Comes after the new corners are set, replacing what was made before the frame had its
        // place.
        frame->MakeVertexBuffer();
    }
}

// Uses only keys and places, so a page can be compared with an earlier one without rasterising
// anything.
uint64_t TexturePage::GetFingerprint() const {
    Fingerprint fingerprint;
    fingerprint.Add(width).Add(height);
    for (const DisplayObjFrame* frame : items) {
        const Rectangle place = frame->GetTexelRect();
        fingerprint.Add(frame->picture ? frame->picture->key : 0);
        fingerprint.Add(place.x).Add(place.y).Add(place.width).Add(place.height);
    }
    return fingerprint.value;
}

Bitmap TexturePage::Compose() const {
    Bitmap page(width, height);
    for (const DisplayObjFrame* frame : items) {
        // Frames of empty drawings have no picture; their place stays as it is in the new bitmap.
        if (!frame->picture) continue;
        const Bitmap picture = frame->picture->rasterise();
        const int x = int(frame->GetTexelRect().x), y = int(frame->GetTexelRect().y);
        // Copies whole rows without a check against the frame's place, so a picture must have the
        // size that GetTexelRect gives, or it would run over its neighbours.
        for (int row = 0; row < picture.height; ++row)
            std::copy_n(picture.At(0, row), picture.width * 4, page.At(x, y + row));
    }
    // Must wait until all pictures stand on the page, since it fills clear texels from their
    // neighbours.
    BleedColours(page);
    return page;
}

bool TexturePage::Save(const std::string& path) const {
    const Bitmap picture = Compose();
    // A single clear or half clear texel rules out Dxt1 for the whole page.
    const TextureFormat format = IsUncompressed()    ? TextureFormat::Bgra
                                 : IsOpaque(picture) ? TextureFormat::Dxt1
                                                     : TextureFormat::Dxt5;
    const std::vector<uint8_t> container = TextureContainer::Pack(picture, format);
    std::ofstream file(path + ".ctf", std::ios::binary);
    file.write(reinterpret_cast<const char*>(container.data()), std::streamsize(container.size()));
    // Closing writes out what is still buffered, so that the test of `file` below also notices a
    // failure there.
    file.close();
    // SavePng stands first and is therefore called even if the container could not be written.
    return picture.SavePng(path + ".png") && file && !container.empty();
}

// The share of the page that frames cover, from 0 for an empty page to 1 for a full one.
double TexturePage::GetFill() const {
    double taken = 0;
    for (const DisplayObjFrame* frame : items)
        taken += frame->GetTexelRect().width * frame->GetTexelRect().height;
    return taken / width / height;
}

// One such frame decides for its whole page. Each frame on it must have a modifier.
bool TexturePage::IsUncompressed() const {
    return std::ranges::any_of(items, [](const DisplayObjFrame* frame) {
        return frame->modifier->IsSeparateTexture() &&
               frame->modifier->compression.android == PreparingCompression::COMPRESSION_NONE;
    });
}
