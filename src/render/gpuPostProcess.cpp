/*
 * Draws a screen-filling quad through a fragment program picked by name. The effects and Render
 * all end in Cover, which puts four numbers into the shared overlay constant, selects the program
 * and draws. InitOnce must have added the two colour programs before an effect asks for them,
 * while Render adds its own on first use. Render also moves drawing from the scene texture to the
 * screen, so it comes after everything that belongs in the scene.
 */
#include "render/gpuPostProcess.h"

#include <array>
#include <cmath>

#include "core/Defs.h"
#include "render/TexturePackage/GraphicObjects.h"
#include "render/gpu.h"
#include "render/gpuBatch.h"

namespace {

constexpr const char* displacementMap = "DisplacementMap";  // a sprite that a game may do without

// Half a texel inside the edges, where the texture would repeat.
constexpr const char* displacement =
    "vec2 edge = 0.5 / vec2(textureSize(page, 0));"
    "vec2 from = texel - (texture(secondPage, texel).rg - 0.5) * overlay.z;"
    "result = texture(page, clamp(from, edge, 1.0 - edge));";

// The whole picture, with the whole texture on it.
gpuTriList& ScreenQuad() {
    static gpuTriList quad;
    // The index count is 0 only on the first call, so the static quad is filled once and then
    // reused.
    if (quad.GetNumIndices() == 0) {
        constexpr double w = Defs::displayarea_w, h = Defs::displayarea_h;
        constexpr std::array<Point, 6> corners{{{0, 0}, {w, 0}, {0, h}, {w, 0}, {w, h}, {0, h}}};
        constexpr std::array<Point, 6> uvs{{{0, 0}, {1, 0}, {0, 1}, {1, 0}, {1, 1}, {0, 1}}};
        quad.Append(corners, uvs);
    }
    return quad;
}

void Cover(const char* shader, gpuTex* texture, double r, double g, double b, double a) {
    // This changes the shared constants themselves, so the values stay there until the next Cover.
    gpuBatch::baseConstants.overlay = {float(r), float(g), float(b), float(a)};
    gpu::SetCurrentShader(shader);
    gpuBatch::DrawList(ScreenQuad(), texture, 0, 2, gpuBatch::baseConstants);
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
    // Must come before the change of target: triangles still being collected belong in the scene
    // texture.
    gpu::DumpCurrentList();
    gpu::gpuContext->SetRenderTarget(0);
    gpu::gpuContext->Clear();

    const DisplayObj* sprite = GraphicObjects::GetDisplayObjByName(displacementMap);
    gpuTex* map = sprite ? sprite->GetTexture(0) : nullptr;
    // The sine keeps this between 0.1 and 0.3, with one swell in about 314 ticks. At 0.2, a red of
    // 1.0 shifts the lookup by (1.0 - 0.5) * 0.2, a tenth of the width. Without a map it is 0, and
    // the picture is copied unmoved.
    const double strength = map ? 0.2 + 0.1 * std::sin(0.02 * (levelTimer ? *levelTimer : 0)) : 0;
    gpu::gpuContext->SetSecondTexture(map ? map->GetTexture() : 0);

    // Made only when it is needed: no player's start waits for it.
    if (!gpuShader::Find("pp_displace")) gpu::AddShader({"pp_displace", displacement});
    const int blendMode = gpu::currentState.blendMode;
    gpu::SetCurrentBlendMode(gpu::BLENDMODE_SOLID);
    // The strength goes in the third place because the program reads it as overlay.z.
    Cover("pp_displace", &sceneTexture, 0, 0, strength, 0);
    gpu::SetCurrentBlendMode(blendMode);
}

void gpuPostProcess::SetShader(std::string_view name) {
    if (const gpuShader* shader = gpuShader::Find(name)) gpu::gpuContext->SetProgram(shader->program);
}
