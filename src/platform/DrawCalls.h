// What a picture is drawn of: a list in the order of drawing. Where two pictures differ is known from their
// lists before either is painted.
#pragma once
#include <memory>
#include <span>
#include <vector>

#include "core/Rectangle.h"
#include "platform/GpuDevice.h"

// What a mesh was filled with.
struct MeshFilling {
    std::vector<GpuVertex> vertices;
    std::vector<uint16_t> indices;
};

struct DrawCall {
    unsigned program = 0, texture = 0, secondTexture = 0;
    bool alphaBlending = false;
    GpuDevice::Constants constants;

    unsigned mesh = 0;
    std::shared_ptr<const MeshFilling> filling;
    VertexFormat format = VertexFormat::Coloured;
    int firstIndex = 0, triangles = 0;
};

// A box around all that isn't the same in both, in shares of the picture: empty when they are equal.
Rectangle DifferenceOf(std::span<const DrawCall> now, std::span<const DrawCall> before);
