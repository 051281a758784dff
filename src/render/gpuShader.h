// One program of the GPU, found by the name under which drawers select it.
#pragma once
#include <string_view>

struct gpuShader {
    std::string_view name;
    unsigned program = 0;  // on the GPU

    // Makes all programs on a new context.
    static void InitShaders();

    // None for a name that no program has.
    static const gpuShader* Find(std::string_view name);
};
