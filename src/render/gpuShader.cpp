#include "render/gpuShader.h"

#include <ranges>
#include <utility>

#include "render/gpu.h"

namespace {

// The colour is doubled, so that a tint can also brighten.
constexpr const char* vertexStage =
    "texel = uv; tint = colour * 2.0;"
    "gl_Position = camera * rotScale * vec4(position.xy + offset.xy, position.z, 1.0);";

constexpr const char* plainTexel = "result = texture(page, texel);";

}  // namespace

std::deque<gpuShader> gpuShader::shaders;

gpuShader::gpuShader(std::string shaderName, const std::string& fragmentStage, GpuDevice::Filter filter)
    : name(std::move(shaderName)),
      program(gpu::gpuContext->MakeProgram(vertexStage, fragmentStage, filter)) {}

void gpuShader::InitShaders() {
    constexpr auto nearest = GpuDevice::Filter::Nearest;
    shaders.clear();
    gpu::AddShader({"colormul", "result = texture(page, texel) * tint;"});
    gpu::AddShader({"alphamul", "result = texture(page, texel) * vec4(1.0, 1.0, 1.0, tint.a);"});
    gpu::AddShader({"normal", plainTexel});
    gpu::AddShader({"3droad", plainTexel});
    gpu::AddShader({"normal_nearest", plainTexel, nearest});
    gpu::AddShader({"uvwrap",
                    "result = texture(page, texClamp.xy + fract(texel / texClamp.zw) * texClamp.zw);",
                    nearest});
}

const gpuShader* gpuShader::Find(std::string_view name) {
    for (const gpuShader& shader : shaders | std::views::reverse)
        if (shader.name == name) return &shader;
    return nullptr;
}
