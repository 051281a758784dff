#include "render/gpuPostProcess.h"

#include <array>

#include "core/Defs.h"
#include "render/gpu.h"
#include "render/gpuBatch.h"

namespace {

// The whole picture, with the whole texture on it.
gpuTriList& Quad() {
    static gpuTriList quad;
    if (quad.GetNumIndices() == 0) {
        constexpr double w = Defs::displayarea_w, h = Defs::displayarea_h;
        constexpr std::array<Point, 6> corners{{{0, 0}, {w, 0}, {0, h}, {w, 0}, {w, h}, {0, h}}};
        constexpr std::array<Point, 6> uvs{{{0, 0}, {1, 0}, {0, 1}, {1, 0}, {1, 1}, {0, 1}}};
        quad.Append(corners, uvs);
    }
    return quad;
}

void Cover(const char* shader, gpuTex* texture, double r, double g, double b, double a) {
    GpuDevice::Constants constants = gpuBatch::designArea;
    constants.overlay = {float(r), float(g), float(b), float(a)};
    gpu::SetCurrentShader(shader);
    gpuBatch::DrawList(Quad(), texture, 0, 2, constants);
}

}  // namespace

void gpuPostProcess::InitOnce() {
    gpu::AddShader({"pp_color_texture", "result = texture(page, texel) * overlay;"});
    gpu::AddShader({"pp_color", "result = overlay;"});
}

void gpuPostProcess::ApplyEffect_ColorMult(double r, double g, double b, double a) {
    Cover("pp_color", nullptr, r, g, b, a);
}

void gpuPostProcess::ApplyEffect_Texture_ColorMult(gpuTex* texture, double r, double g, double b, double a) {
    if (texture) Cover("pp_color_texture", texture, r, g, b, a);
}

void gpuPostProcess::Render(gpuTex& sceneTexture) {
    gpu::DumpCurrentList();
    gpu::gpuContext->SetRenderTarget(0);
    gpu::gpuContext->Clear();

    Matrix3D upsideDown;  // as a texture that was drawn into lies
    upsideDown.Scale(1, -1);
    upsideDown.Translate(0, Defs::displayarea_h);
    const int blendMode = gpu::currentState.blendMode;
    gpu::SetCurrentBlendMode(gpu::BLENDMODE_SOLID);
    gpu::SetCurrentShader("normal");
    gpu::RenderPreUploadedTriangleList1(upsideDown, &sceneTexture, &Quad());
    gpu::SetCurrentBlendMode(blendMode);
}

void gpuPostProcess::SetShader(std::string_view name) {
    if (const gpuShader* shader = gpuShader::Find(name)) gpu::gpuContext->SetProgram(shader->program);
}
