// One program of the GPU, found by the name under which drawers select it.
#pragma once
#include <deque>
#include <string>
#include <string_view>

#include "platform/GpuDevice.h"

struct gpuShader {
    // Makes it on the current context. All programs place their vertices alike; see GpuDevice::MakeProgram.
    gpuShader(std::string shaderName, const std::string& fragmentStage,
              GpuDevice::Filter filter = GpuDevice::Filter::Linear);

    std::string name;
    unsigned program;  // on the GPU

    // Begins the table anew, with the programs for sprites and roads.
    static void InitShaders();

    // The last of that name; none when no program has it.
    static const gpuShader* Find(std::string_view name);

    static std::deque<gpuShader> shaders;
};
