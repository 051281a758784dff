// Triangles that don't change from frame to frame: built once, kept in GPU buffers of their own.
#pragma once
#include <cstdint>
#include <span>
#include <vector>

#include "core/Point.h"
#include "platform/GpuVertex.h"
#include "render/gpuResource.h"

class gpuTriList : public gpuResource {
public:
    ~gpuTriList() override;

    // Adds triangles, three points and three texture coordinates for each. Points left over are ignored.
    void Append(std::span<const Point> points, std::span<const Point> uvs);

    // Makes the GPU buffers if they aren't there.
    void TestCreateGpuBuffers();

    // As gpu::RenderTriangleList takes them. A batch of sprites drops them when it is finished.
    std::vector<unsigned> indices;
    std::vector<double> vertices;        // x, y and a depth
    std::vector<double> vertices_extra;  // u, v and three ones

    // As the GPU takes them; kept, so that the buffers can be made anew.
    std::vector<GpuVertex> vBA;
    std::vector<uint16_t> iBA;

    bool hasBeenUploaded = false;
    unsigned mesh = 0;  // on the GPU; 0 while it isn't made

private:
    void Forget() override;
};
