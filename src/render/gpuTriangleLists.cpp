// The pre-built lists of a level: how they are made, kept and drawn.
#include <algorithm>
#include <memory>
#include <utility>
#include <vector>

#include "render/TexturePackage/DisplayObjFrame.h"
#include "render/gpu.h"

namespace {

// Null while no batch is open; the functions below test for that.
std::unique_ptr<gpuTriList> currentIndieVertexBuffer;  // the batch of sprites that is being collected

// The result is the list's place in triangleLists, the number that GetTriangleList takes.
int Register(std::unique_ptr<gpuTriList> list) {
    gpu::triangleLists.push_back(std::move(list));
    return int(gpu::triangleLists.size()) - 1;
}

void DrawWhole(gpuTex* texture, gpuTriList* list, const GpuDevice::Constants& constants) {
    if (list) gpuBatch::DrawList(*list, texture, 0, list->GetNumIndices() / 3, constants);
}

// Works on a copy, so the shift doesn't reach later draws. The vertex program adds it before it
// applies RotScaleMatrix.
GpuDevice::Constants MovedBy(double x, double y) {
    GpuDevice::Constants constants = gpuBatch::baseConstants;
    constants.positionVector = {float(x), float(y)};
    return constants;
}

}  // namespace

std::vector<std::unique_ptr<gpuTriList>> gpu::triangleLists;

int gpu::MakeIndieTriangleList(std::span<const Point> points, std::span<const Point> uvs) {
    auto list = std::make_unique<gpuTriList>();
    list->Init(points.size() / 3);
    list->Append(points, uvs);
    return Register(std::move(list));
}

void gpu::StartCreateDobjVertexBuffer() {
    // A batch that was begun but not finished is thrown away here.
    currentIndieVertexBuffer = std::make_unique<gpuTriList>();
}

void gpu::AppendTriangleListToDobjVertexBuffer(const Matrix3D& matrix, std::span<const unsigned> indices,
                                               std::span<const double> positions,
                                               std::span<const double> extras, const ColorTransform* tint) {
    if (currentIndieVertexBuffer)
        currentIndieVertexBuffer->AppendPiece(matrix, indices, positions, extras, tint);
}

int gpu::CreateDobjVertexBuffer_GetCurrentIndex() {
    // Read before and after a piece, this gives the range for
    // RenderPreUploadedTriangleList1_WithRange: 12 and then 18 mean first index 12 and 2
    // triangles.
    return currentIndieVertexBuffer ? currentIndieVertexBuffer->GetNumIndices() : 0;
}

int gpu::FinishCreateDobjVertexBuffer() {
    // The move leaves the pointer null, so finishing twice gives -1 the second time.
    return currentIndieVertexBuffer ? Register(std::move(currentIndieVertexBuffer)) : -1;
}

gpuTriList* gpu::GetTriangleList(int index) {
    // Null for -1, for a number past the end and for a released list. The drawing functions below
    // accept null and draw nothing.
    return index >= 0 && size_t(index) < triangleLists.size() ? triangleLists[size_t(index)].get() : nullptr;
}

void gpu::ReleaseTriangleLists() {
    // The empty places stay, so an old number finds null and not a list that was registered later.
    for (auto& list : triangleLists) list.reset();
}

void gpu::RenderPreUploadedTriangleList1(const Matrix3D& matrix, gpuTex* texture, gpuTriList* list) {
    GpuDevice::Constants constants = gpuBatch::baseConstants;
    std::ranges::transform(matrix.m, constants.RotScaleMatrix.begin(),
                           [](double element) { return float(element); });
    DrawWhole(texture, list, constants);
}

void gpu::RenderPreUploadedTriangleList1_WithRange(double x, double y, gpuTex* texture, gpuTriList* list,
                                                   int firstIndex, int triangles) {
    // With 30 indices and a first index of 12, (30 - 12) / 3 = 6 triangles fit. A request for 7 is
    // dropped whole, not shortened.
    if (!list || firstIndex < 0 || triangles > (list->GetNumIndices() - firstIndex) / 3) return;
    gpuBatch::DrawList(*list, texture, firstIndex, triangles, MovedBy(x, y));
}

void gpu::RenderPreUploadedTriangleList(double x, double y, gpuTex* texture, gpuTriList* list,
                                        const DisplayObjFrame& frame) {
    GpuDevice::Constants constants = MovedBy(x, y);
    // The corner and size of the frame on its page, by which the program "uvwrap" repeats it. For
    // u from 0.25 to 0.75, a coordinate of 0.9 becomes 0.25 + fract(1.8) * 0.5 = 0.65.
    constants.texClampVector = {float(frame.u0), float(frame.v0), float(frame.u1 - frame.u0),
                                float(frame.v1 - frame.v0)};
    DrawWhole(texture, list, constants);
}
