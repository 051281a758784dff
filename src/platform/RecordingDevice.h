// A GPU that draws nothing and keeps a record of what it was told to draw: to count draw calls, and for
// programs without a window. It throws when it is given a texture, program or mesh that isn't alive.
#pragma once
#include <map>
#include <set>
#include <vector>

#include "platform/GpuDevice.h"

class RecordingDevice : public GpuDevice {
public:
    struct DrawCall {
        std::string fragmentStage;  // of its program
        unsigned texture;
        bool alphaBlending;
        std::vector<GpuVertex> corners;  // three for each triangle, before the constants act on them
    };

    std::vector<DrawCall> draws;  // since the last Clear
    int presents = 0;
    Rectangle part;               // the last one that was set
    std::set<unsigned> textures;  // alive now
    bool pictureIsDue = true;

    bool PictureIsDue() override { return pictureIsDue; }
    void Present() override { ++presents; }
    Bitmap ReadBack() override { return {}; }

    bool IsLost() override { return lost; }
    bool Renew() override;
    void Lose() override { lost = true; }

    unsigned MakeTexture(int width, int height, TextureFormat format,
                         std::span<const uint8_t> texels) override;
    unsigned MakeRenderTarget(int width, int height) override {
        return MakeTexture(width, height, TextureFormat::Bgra, {});
    }
    void DropTexture(unsigned texture) override;
    unsigned MakeProgram(const std::string& vertexStage, const std::string& fragmentStage,
                         Filter filter) override;
    unsigned MakeMesh(int vertices, int indices) override;
    void FillMesh(unsigned mesh, std::span<const GpuVertex> vertices,
                  std::span<const uint16_t> indices) override;
    void SetVertexFormat(unsigned, VertexFormat) override {}
    void DropMesh(unsigned mesh) override;

    void SetBackBuffer(int, int, int, int) override {}
    void SetRenderTarget(unsigned) override {}
    void SetPart(const Rectangle& wanted) override { nextPart = wanted; }
    void SetProgram(unsigned program) override;
    void SetTexture(unsigned texture) override;
    void SetSecondTexture(unsigned) override {}
    void SetAlphaBlending(bool on) override { alphaBlending = on; }
    void SetConstants(const Constants&) override {}

    void Clear() override {
        draws.clear();
        part = nextPart;
    }
    void Draw(unsigned mesh, int firstIndex, int triangles) override;

private:
    struct Mesh {
        size_t mostVertices, mostIndices;
        std::vector<GpuVertex> vertices;
        std::vector<uint16_t> indices;
    };

    bool lost = false;
    unsigned lastNumber = 0;  // no number is used twice, so that dead ones are found out
    std::map<unsigned, std::string> programs;
    std::map<unsigned, Mesh> meshes;
    unsigned program = 0, texture = 0;
    bool alphaBlending = false;
    Rectangle nextPart = wholePicture;
};
