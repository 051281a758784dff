// One texture. It reaches the GPU when it is first drawn with, and again after a lost context. It must
// outlive the frame in which it is drawn.
#pragma once
#include <cstdint>
#include <future>
#include <span>
#include <vector>

#include "platform/Bitmap.h"
#include "platform/GpuDevice.h"
#include "render/gpuResource.h"

class gpuTex : public gpuResource {
public:
    // The id of a page's texture is the index of the page; others get one of their own. Textures with the
    // same id count as one when triangles are collected.
    gpuTex(int width, int height, TextureFormat format = TextureFormat::Bgra, int pageIndex = -1);
    ~gpuTex() override;

    // One that the renderer can draw into.
    static gpuTex RenderTarget(int width, int height) { return {width, height, DrawnInto()}; }

    // Gives it a picture of its own in place of a container. One of another size is ignored.
    void SetPicture(const Bitmap& picture);

    // The texture on the GPU, made now if it isn't there. 0 when there is nothing to fill it with.
    unsigned GetTexture();
    // Makes it anew.
    void CreateTexture();
    bool beenUploaded() const { return texture != 0; }
    // Takes it off the GPU.
    void Drop();

    // A device that paints in software gets some textures without compression, which takes four to eight
    // times the memory: small ones, backgrounds, and those of which it is said that they cover much of the
    // pictures.
    void SetCoversMuch(bool does);
    TextureFormat GetGpuFormat() const;
    bool isBackground = false;  // one picture, as large as the screen
    // Takes it off the GPU if it has that much memory there.
    void DropUnpacked();

    // Unpacks the container on another thread, so that the first draw has less to wait for.
    void StartUnpacking();

    // The TextureContainer that fills it. It must live as long as the texture.
    std::span<const uint8_t> byteArray;
    bool isEmbedded = false;  // the container is part of the program's file, and needn't stay in memory

    const int width, height;
    const TextureFormat format;
    const int id;

private:
    struct DrawnInto {};
    gpuTex(int w, int h, DrawnInto) : gpuTex(w, h) { isRenderTarget = true; }

    void Forget() override { texture = 0; }

    std::vector<uint8_t> Unpack() const;

    unsigned texture = 0;
    bool coversMuch = false;
    std::vector<uint8_t> ownTexels;
    std::future<std::vector<uint8_t>> unpacking;
    bool isRenderTarget = false;
};
