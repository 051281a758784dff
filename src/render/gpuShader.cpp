#include "render/gpuShader.h"

#include <algorithm>
#include <array>

#include "render/gpu.h"

namespace {

using Filter = GpuDevice::Filter;

// The colour is doubled, so that a tint can also brighten.
constexpr const char* vertexStage =
    "texel = uv; tint = colour * 2.0;"
    "gl_Position = camera * rotScale * vec4(position + offset.xy, 0.0, 1.0);";

constexpr const char* plainTexel = "result = texture(page, texel);";

struct Recipe {
    const char* name;
    const char* fragmentStage;
    Filter filter;
};

constexpr std::array recipes{
    Recipe{"colormul", "result = texture(page, texel) * tint;", Filter::Linear},
    Recipe{"alphamul", "result = texture(page, texel) * vec4(1.0, 1.0, 1.0, tint.a);", Filter::Linear},
    Recipe{"normal", plainTexel, Filter::Linear},
    Recipe{"normal_nearest", plainTexel, Filter::Nearest},
    Recipe{"uvwrap", "result = texture(page, texClamp.xy + fract(texel / texClamp.zw) * texClamp.zw);",
           Filter::Nearest},
    Recipe{"pp_color", "result = overlay;", Filter::Linear},
    Recipe{"pp_color_texture", "result = texture(page, texel) * overlay;", Filter::Linear},
};

std::array<gpuShader, recipes.size()> shaders;

}  // namespace

void gpuShader::InitShaders() {
    std::ranges::transform(recipes, shaders.begin(), [](const Recipe& recipe) {
        return gpuShader{recipe.name,
                         gpu::gpuContext->MakeProgram(vertexStage, recipe.fragmentStage, recipe.filter)};
    });
}

const gpuShader* gpuShader::Find(std::string_view name) {
    const auto found = std::ranges::find(shaders, name, &gpuShader::name);
    return found == shaders.end() ? nullptr : &*found;
}
