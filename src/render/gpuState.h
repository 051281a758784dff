// What triangles are drawn with.
#pragma once
#include "platform/GpuVertex.h"
#include "render/gpuShader.h"
#include "render/gpuTex.h"

struct gpuState {
    static constexpr int BLENDMODE_NONE = -1;  // leaves what was set last in force
    static constexpr int BLENDMODE_ALPHA = 0;
    static constexpr int BLENDMODE_SOLID = 1;

    gpuTex* tx = nullptr;
    const gpuShader* shader = nullptr;
    int blendMode = BLENDMODE_ALPHA;
    VertexFormat currentVertexFormat = VertexFormat::Coloured;

    // For a new frame. The blend mode stays, as it does on the GPU.
    void Reset() { *this = {.blendMode = blendMode}; }

    // True when triangles of both can share a draw call.
    bool Joins(const gpuState& other) const {
        const bool shader_updated = shader != other.shader, blendMode_updated = blendMode != other.blendMode;
        return tx && other.tx && tx->id == other.tx->id && !shader_updated && !blendMode_updated &&
               currentVertexFormat == other.currentVertexFormat;
    }
};
