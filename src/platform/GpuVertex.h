// A vertex as the GPU reads it.
#pragma once
#include <cstdint>

struct GpuVertex {
    float x, y;       // in the design area
    float u, v;       // on the texture, 0 to 1
    uint32_t colour;  // bytes red, green, blue, alpha; the programs double them, so that 0x7F changes nothing

    bool operator==(const GpuVertex&) const = default;
};

// The other form, in the same five words.
struct GpuDepthVertex {
    float x, y, z;
    float u, v;
};

enum class VertexFormat { Coloured, WithDepth };
