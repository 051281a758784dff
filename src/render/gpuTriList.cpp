/*
 * Collects triangles in main memory and uploads them as one mesh when GetMesh is first called.
 * Append writes them twice, as separate number lists and as packed vertices, while AppendPiece
 * writes only the packed form. Adding triangles drops the mesh, so the next GetMesh uploads the
 * whole list again; it pays to finish building before drawing.
 */
#include "render/gpuTriList.h"

#include <algorithm>

#include "core/Numbers.h"
#include "render/gpu.h"

namespace {

constexpr size_t mostVertices = 65536;  // an index has 16 bits
constexpr double depth = 0.9;

// Here a tint counts by its offsets, which darken.
uint32_t OffsetWord(const ColorTransform* tint) {
    // An offset of -55 gives 200, and -300 stops at 0. Positive offsets stay at 255, so they have
    // no effect.
    const auto byte = [](double offset) { return uint32_t(std::clamp(255 + ToInt(offset), 0, 255)); };
    if (!tint) return 0xFFFFFFFF;
    // Alpha takes the highest byte and red the lowest.
    return byte(tint->alphaOffset) << 24 | byte(tint->blueOffset) << 16 | byte(tint->greenOffset) << 8 |
           byte(tint->redOffset);
}

}  // namespace

gpuTriList::~gpuTriList() {
    Drop();
}

void gpuTriList::Drop() {
    if (hasBeenUploaded() && gpu::gpuContext) gpu::gpuContext->DropMesh(mesh);
    mesh = 0;
}

bool gpuTriList::HasRoom(size_t count) const {
    return vBA.size() + count <= mostVertices;
}

void gpuTriList::Init(size_t triangles) {
    Drop();
    const auto empty = [corners = triangles * 3](auto& list, size_t numbersPerCorner) {
        list.clear();
        list.reserve(corners * numbersPerCorner);
    };
    empty(indices, 1);
    empty(vertices, 3);
    empty(vertices_extra, 5);
    empty(vBA, 1);
    empty(iBA, 1);
}

void gpuTriList::Append(std::span<const Point> points, std::span<const Point> uvs) {
    Drop();
    // Cuts down to whole triangles: 8 points with 7 texture coordinates give 6 corners.
    const size_t corners = std::min(points.size(), uvs.size()) / 3 * 3;
    for (size_t i = 0; i < corners && HasRoom(1); ++i) {
        const Point p = points[i], uv = uvs[i];
        // The public lists count their own vertices. Their numbers differ from those in iBA once
        // AppendPiece has added to the packed form alone.
        indices.push_back(unsigned(vertices.size() / 3));
        vertices.insert(vertices.end(), {p.x, p.y, depth});
        vertices_extra.insert(vertices_extra.end(), {uv.x, uv.y, 1, 1, 1});
        iBA.push_back(uint16_t(vBA.size()));
        vBA.push_back({float(p.x), float(p.y), float(uv.x), float(uv.y), 0xFFFFFFFF});
    }
}

void gpuTriList::AppendPiece(const Matrix3D& matrix, std::span<const unsigned> pieceIndices,
                             std::span<const double> positions, std::span<const double> extras,
                             const ColorTransform* tint) {
    const size_t first = vBA.size(), count = positions.size() / 3;
    // A piece goes in whole or not at all. The test stands before Drop, so a refused piece leaves
    // the uploaded mesh in place.
    if (!HasRoom(count)) return;
    Drop();
    const uint32_t colour = OffsetWord(tint);
    for (size_t i = 0; i < count; ++i) {
        const Point p = matrix.Apply(positions[i * 3], positions[i * 3 + 1], positions[i * 3 + 2]);
        // Each vertex has five extras, of which the first two are u and v; the other three aren't
        // used here.
        vBA.push_back({float(p.x), float(p.y), float(extras[i * 5]), float(extras[i * 5 + 1]), colour});
    }
    // A piece counts from its own first vertex. With 4 vertices already in the list, its index 2
    // becomes 6.
    for (unsigned index : pieceIndices) iBA.push_back(uint16_t(first + index));
}

unsigned gpuTriList::GetMesh() {
    TestCreateGpuBuffers();
    return mesh;
}

void gpuTriList::CreateAndUploadByteArrays() {
    Drop();
    mesh = gpu::gpuContext->MakeMesh(int(vBA.size()), int(iBA.size()));
    gpu::gpuContext->FillMesh(mesh, vBA, iBA);
}

void gpuTriList::TestCreateGpuBuffers() {
    if (!hasBeenUploaded()) CreateAndUploadByteArrays();
}
