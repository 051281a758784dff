// One texture with many sprite frames side by side. The game gets its pages ready made; the art build puts
// them together.
#pragma once
#include <cstdint>
#include <memory>
#include <span>
#include <string>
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

    // A part of a baked page as it is drawn, by its texture coordinates. From the first call on the whole
    // page stays in memory.
    Bitmap ReadBack(double u0, double v0, double u1, double v1);

    // Finds room for a frame; false when there is none.
    bool AddDOF(DisplayObjFrame& frame);

    // Tells the frames their places, and fills a texture with them where there is a GPU. Under a forced
    // rectangle a frame spans the whole page.
    void Create(bool forcedRectangle = false);

    // A number that changes when the page's picture does.
    uint64_t GetFingerprint() const;

    // All frames at their places.
    Bitmap Compose() const;

    // Writes the page as PATH.png, to look at, and as PATH.ctf, for the game. False when that fails.
    bool Save(const std::string& path) const;

    // The share of the page that is taken.
    double GetFill() const;

    // True for the page of a single frame whose rule forbids compression. Shared pages are too many for that.
    bool IsUncompressed() const;

    int index, width, height;
    TextureFormat formatName = TextureFormat::Bgra;
    std::shared_ptr<gpuTex> gpuTexture;
    std::vector<DisplayObjFrame*> items;  // in the order in which they were placed

private:
    TexturePageNode firstNode;
    Bitmap texels;  // for ReadBack
};
