// What triangles are drawn with.
#pragma once
#include "render/gpu.h"
#include "render/gpuShader.h"

struct gpuState {
    gpuTex* tx = nullptr;
    const gpuShader* shader = nullptr;
    int blendMode = gpu::BLENDMODE_ALPHA;

    // True when triangles of both can share a draw call.
    bool Joins(const gpuState& other) const {
        return tx && other.tx && tx->id == other.tx->id && shader == other.shader &&
               blendMode == other.blendMode;
    }
};
