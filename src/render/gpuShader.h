// One program of the GPU, found by the name under which drawers select it.
#pragma once
#include <deque>
#include <string>
#include <string_view>

#include "platform/GpuDevice.h"

struct gpuShader {
    // Makes it on the current context. All programs place their vertices alike; see GpuDevice::MakeProgram.
    gpuShader(std::string shaderName, const std::string& fragmentShader,
              GpuDevice::Filter filter = GpuDevice::Filter::Linear);

    std::string name;
    unsigned program;      // on the GPU
    bool showsTexelsOnly;  // as they stand on the page
    bool tints;            // by the colour of the corners

    // The first empties the table. The second begins it anew with the programs for sprites and roads.
    static void InitShaders();
    static void InitPrograms();
    static void Add(gpuShader shader);

    // The last of that name; none when no program has it.
    static const gpuShader* Find(std::string_view name);

    static std::deque<gpuShader> shaders;
};
