#include "render/gpuShader.h"

#include <map>
#include <utility>

#include "render/gpu.h"

namespace {

// The colour is doubled, so that a tint can also brighten.
constexpr const char* vertexShader =
    "texel = uv; tint = colour * 2.0;"
    "vec4 moved = vec4(position.xy + positionVector.xy, position.z, 1.0);"
    "gl_Position = orthoCameraMatrix * RotScaleMatrix * moved;";

constexpr const char* plainTexel = "result = texture(page, texel);";

std::map<std::string, const gpuShader*, std::less<>> shaderDictionary;

}  // namespace

std::deque<gpuShader> gpuShader::shaders;

gpuShader::gpuShader(std::string shaderName, const std::string& fragmentShader, GpuDevice::Filter filter)
    : name(std::move(shaderName)),
      program(gpu::gpuContext->MakeProgram(vertexShader, fragmentShader, filter)),
      showsTexelsOnly(fragmentShader == plainTexel),
      tints(fragmentShader.find("tint") != std::string::npos) {}

void gpuShader::InitShaders() {
    shaderDictionary.clear();
    shaders.clear();
}

void gpuShader::Add(gpuShader shader) {
    const gpuShader& added = shaders.emplace_back(std::move(shader));
    shaderDictionary[added.name] = &added;
}

void gpuShader::InitPrograms() {
    constexpr auto nearest = GpuDevice::Filter::Nearest;
    InitShaders();
    // Without the limit, which the picture has anyway, Mesa's software driver takes these two for programs
    // that it has a short cut for. There it reads tints that it never set.
    Add({"colormul", "result = min(texture(page, texel) * tint, 1.0);"});
    Add({"alphamul", "result = min(texture(page, texel) * vec4(1.0, 1.0, 1.0, tint.a), 1.0);"});
    Add({"normal", plainTexel});
    Add({"3droad", plainTexel});
    Add({"normal_nearest", plainTexel, nearest});
    Add({"uvwrap",
         "vec4 part = texClampVector;"
         "result = texture(page, part.xy + fract(texel / part.zw) * part.zw);",
         nearest});
}

const gpuShader* gpuShader::Find(std::string_view name) {
    const auto found = shaderDictionary.find(name);
    return found == shaderDictionary.end() ? nullptr : found->second;
}
