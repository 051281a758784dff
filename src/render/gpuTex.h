// One texture. It is made on the GPU and filled when it is first drawn with, and again after a lost context.
#pragma once
#include <cstdint>
#include <span>
#include <vector>

#include "platform/Bitmap.h"
#include "platform/GpuDevice.h"
#include "render/gpuResource.h"

class gpuTex : public gpuResource {
public:
    // The id of a page's texture is the index of the page; others get one of their own. Textures with the same
    // id count as one when triangles are collected.
    gpuTex(int width, int height, TextureFormat format = TextureFormat::Bgra, int pageIndex = -1);
    ~gpuTex() override;

    // Gives it a picture of its own, of the texture's size and without blocks, in place of a container.
    void SetPicture(const Bitmap& picture);

    // Makes the empty texture on the GPU in place of an earlier one.
    void CreateTexture();
    // Makes and fills what isn't there yet.
    void TestUpload();

    // The TextureContainer that fills it. It must live as long as the texture.
    std::span<const uint8_t> byteArray;

    unsigned texture = 0;  // on the GPU; 0 while it isn't made
    int width, height;
    TextureFormat format;
    int id;
    bool beenUploaded = false;

private:
    void Forget() override;

    std::vector<uint8_t> ownContainer;
};
