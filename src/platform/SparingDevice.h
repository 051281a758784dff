// A GPU that paints only what looks different from the picture before.
//
// It keeps a list of what a frame draws into the window. At Present it hands on to the device that paints
// what lies where this list differs from the last one: nothing of a picture that is the same. So a page on
// which nothing moves costs no painting, and no screen has to say that nothing has changed.
#pragma once
#include <memory>
#include <unordered_map>
#include <utility>
#include <vector>

#include "platform/DrawCalls.h"
#include "platform/GpuDevice.h"

class SparingDevice : public GpuDevice {
public:
    explicit SparingDevice(std::unique_ptr<GpuDevice> thatPaints) : painter(std::move(thatPaints)) {}

    bool PictureIsDue() override { return painter->PictureIsDue(); }
    void Present() override;
    Bitmap ReadBack() override { return painter->ReadBack(); }

    bool IsLost() override { return painter->IsLost(); }
    bool Renew() override;
    void Lose() override { painter->Lose(); }
    bool PaintsInSoftware() override { return painter->PaintsInSoftware(); }

    unsigned MakeTexture(int width, int height, TextureFormat format,
                         std::span<const uint8_t> texels) override;
    unsigned MakeRenderTarget(int width, int height) override {
        return painter->MakeRenderTarget(width, height);
    }
    void DropTexture(unsigned texture) override;
    unsigned MakeProgram(const std::string& vertexStage, const std::string& fragmentStage,
                         Filter filter) override {
        return painter->MakeProgram(vertexStage, fragmentStage, filter);
    }
    void ReleaseCompiler() override { painter->ReleaseCompiler(); }
    unsigned MakeMesh(int vertices, int indices) override { return painter->MakeMesh(vertices, indices); }
    void FillMesh(unsigned mesh, std::span<const GpuVertex> vertices,
                  std::span<const uint16_t> indices) override;
    void SetVertexFormat(unsigned mesh, VertexFormat format) override { meshes[mesh].format = format; }
    void DropMesh(unsigned mesh) override;

    void SetBackBuffer(int x, int y, int width, int height) override;
    void SetRenderTarget(unsigned texture) override;
    void SetPart(const Rectangle& part) override { painter->SetPart(part); }
    void SetProgram(unsigned program) override { next.program = program; }
    void SetTexture(unsigned texture) override { next.texture = texture; }
    void SetSecondTexture(unsigned texture) override { next.secondTexture = texture; }
    void SetAlphaBlending(bool on) override { next.alphaBlending = on; }
    void SetConstants(const Constants& constants) override { next.constants = constants; }

    void Clear() override;
    void Draw(unsigned mesh, int firstIndex, int triangles) override;

private:
    // As it was last filled. That reaches the painter's mesh when it is to draw it.
    struct Mesh {
        std::shared_ptr<const MeshFilling> filling, painted;
        VertexFormat format = VertexFormat::Coloured, paintedFormat = VertexFormat::Coloured;
    };

    void Paint(const DrawCall& call);
    void PaintPart(const Rectangle& part);
    void StartList();

    std::unique_ptr<GpuDevice> painter;
    DrawCall next;  // as far as it has been set
    bool drawsIntoTexture = false;
    std::unordered_map<unsigned, Mesh> meshes;

    std::vector<DrawCall> calls, callsBefore;
    bool allIsNew = true;
    std::vector<unsigned> droppedMeshes, droppedTextures;  // this frame still draws them
};
