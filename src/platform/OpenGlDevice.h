// The GPU by way of OpenGL 3.3, drawing to the Stage's window.
#pragma once
#include <map>
#include <optional>
#include <string>
#include <unordered_map>
#include <vector>

#include "platform/Gl.h"
#include "platform/GpuDevice.h"

class OpenGlDevice : public GpuDevice {
public:
    // Takes the context that is current. Throws when it lacks something.
    OpenGlDevice();

    bool PictureIsDue() override;
    void Present() override;
    Bitmap ReadBack() override;

    bool IsLost() override;
    bool Renew() override;
    bool PaintsInSoftware() override { return paintsInSoftware; }
    void Lose() override;

    unsigned MakeTexture(int width, int height, TextureFormat format,
                         std::span<const uint8_t> texels) override;
    unsigned MakeRenderTarget(int width, int height) override;
    void DropTexture(unsigned texture) override;
    unsigned MakeProgram(const std::string& vertexStage, const std::string& fragmentStage,
                         Filter filter) override;
    void ReleaseCompiler() override;
    unsigned MakeMesh(int vertices, int indices) override;
    void FillMesh(unsigned mesh, std::span<const GpuVertex> vertices,
                  std::span<const uint16_t> indices) override;
    void SetVertexFormat(unsigned mesh, VertexFormat format) override;
    void DropMesh(unsigned mesh) override;

    void SetBackBuffer(int x, int y, int width, int height) override;
    void SetRenderTarget(unsigned texture) override;
    void SetPart(const Rectangle& part) override;
    void SetProgram(unsigned program) override;
    void SetTexture(unsigned texture) override;
    void SetSecondTexture(unsigned texture) override;
    void SetAlphaBlending(bool on) override;
    void SetConstants(const Constants& constants) override;

    void Clear() override;
    void Draw(unsigned mesh, int firstIndex, int triangles) override;

private:
    struct Mesh {
        unsigned vertexBuffer = 0, indexBuffer = 0;
    };
    struct Program {
        unsigned linked, sampler;
        int overlay;  // where it takes this colour; -1 if it doesn't
    };
    struct RenderTarget {
        unsigned framebuffer;
        int x, y, width, height;
    };

    void StartContext();
    unsigned Link(const std::string& vertexStage, const std::string& fragmentStage);

    Gl gl;
    bool lost = false;
    bool paintsInSoftware = false;
    bool hasPainted = false;  // since the last Present; all painting begins with Clear
    unsigned constantsBuffer = 0;
    std::optional<Constants> lastConstants;
    int overlayLocation = -1;          // of the program that is set
    unsigned linear = 0, nearest = 0;  // samplers
    std::vector<Program> programs;
    std::map<std::string, unsigned> linkedPrograms;      // by their sources: some differ in the sampler only
    std::unordered_map<unsigned, Mesh> meshes;           // by their vertex arrays
    std::unordered_map<unsigned, RenderTarget> targets;  // by their textures; 0 is the window
};
