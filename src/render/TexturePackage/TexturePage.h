// One texture with many sprite frames side by side. The game gets its pages ready made; the art build puts
// them together.
#pragma once
#include <cstdint>
#include <memory>
#include <span>
#include <vector>

#include "platform/Bitmap.h"
#include "platform/GpuDevice.h"
#include "render/TexturePackage/baking/TexturePageNode.h"

class DisplayObjFrame;
class gpuTex;

class TexturePage {
public:
    TexturePage(int pageIndex, int pageWidth, int pageHeight)
        : index(pageIndex),
          width(pageWidth),
          height(pageHeight),
          firstNode({0, 0, double(pageWidth), double(pageHeight)}) {}

    // Takes size and format from a baked page. Its texture is filled when it is first drawn with.
    void CreateFromInclude(std::span<const uint8_t> container);

    // Finds room for a frame; false when there is none.
    bool AddDOF(DisplayObjFrame& frame);

    // Tells the frames their places. Under a forced rectangle a frame spans the whole page.
    void Create(bool forcedRectangle = false);

    // A number that changes when the page's picture does.
    uint64_t GetFingerprint() const;

    // All frames at their places.
    Bitmap Compose() const;

    // The share of the page that is taken.
    double GetFill() const;

    // True when a rule of one of its frames forbids compression.
    bool IsUncompressed() const;

    int index, width, height;
    TextureFormat formatName = TextureFormat::Bgra;
    std::shared_ptr<gpuTex> gpuTexture;
    std::vector<DisplayObjFrame*> items;  // in the order in which they were placed

private:
    TexturePageNode firstNode;
};
