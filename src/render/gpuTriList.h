// Triangles that don't change from frame to frame: built once, kept in GPU buffers of their own.
#pragma once
#include <cstdint>
#include <span>
#include <vector>

#include "core/ColorTransform.h"
#include "core/Matrix3D.h"
#include "core/Point.h"
#include "platform/GpuVertex.h"
#include "render/gpuResource.h"

class gpuTriList : public gpuResource {
public:
    ~gpuTriList() override;

    // Empties it and makes room for so many triangles.
    void Init(size_t triangles);

    // Adds triangles, three points and three texture coordinates for each. Points left over are ignored.
    void Append(std::span<const Point> points, std::span<const Point> uvs);

    // Adds a sprite or another piece in the form that gpu::RenderTriangleList takes. It leaves nothing in the
    // three lists below.
    void AppendPiece(const Matrix3D& matrix, std::span<const unsigned> pieceIndices,
                     std::span<const double> positions, std::span<const double> extras,
                     const ColorTransform* tint);

    int GetNumIndices() const { return int(iBA.size()); }

    // Its buffers on the GPU, made now if they aren't there.
    unsigned GetMesh();
    // Make them anew, and only if they aren't there.
    void CreateAndUploadByteArrays();
    void TestCreateGpuBuffers();

    // The triangles of Append, as gpu::RenderTriangleList takes them.
    std::vector<unsigned> indices;
    std::vector<double> vertices;        // x, y and a depth
    std::vector<double> vertices_extra;  // u, v and three ones

private:
    void Forget() override { mesh = 0; }
    void Drop();
    bool HasRoom(size_t count) const;
    bool hasBeenUploaded() const { return mesh != 0; }

    // As the GPU takes them; kept, so that the buffers can be made anew.
    std::vector<GpuVertex> vBA;
    std::vector<uint16_t> iBA;
    unsigned mesh = 0;
};
