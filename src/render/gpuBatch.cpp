#include "render/gpuBatch.h"

#include <algorithm>
#include <array>

#include "core/Defs.h"
#include "render/gpu.h"

namespace {

constexpr size_t ringNumBuffers = 16;  // the GPU may still read the last ones while the next is filled

std::array<unsigned, ringNumBuffers> ring{};
size_t ringCurrentBuffer = 0;
gpuState pendingState;
bool frameIsOpen = false;

void SetCurrentTexture(gpuTex* texture) {
    gpuBatch::RecordTextureUsage(texture);
    gpu::gpuContext->SetTexture(texture ? texture->GetTexture() : 0);
}

void Apply(const gpuState& state) {
    gpu::gpuContext->SetProgram(state.shader->program);
    SetCurrentTexture(state.tx);
    gpu::gpuContext->SetAlphaBlending(state.blendMode == gpu::BLENDMODE_ALPHA);
}

bool HasRoom(size_t vertices, size_t indices) {
    return gpuBatch::verticesBA.size() + vertices <= gpuBatch::vertexBufferSize &&
           gpuBatch::indicesBA.size() + indices <= gpuBatch::indexBufferSize;
}

void Empty() {
    gpuBatch::verticesBA.clear();
    gpuBatch::indicesBA.clear();
    pendingState.tx = nullptr;  // it may be gone by the next frame
}

void Draw(unsigned mesh, int firstIndex, int triangles) {
    gpu::gpuContext->Draw(mesh, firstIndex, triangles);
    ++gpuBatch::drawCalls;
    gpuBatch::drawnTriangles += triangles;
}

}  // namespace

const GpuDevice::Constants gpuBatch::designArea{.camera = {2.0f / Defs::displayarea_w, 0, 0, 0, 0,
                                                           -2.0f / Defs::displayarea_h, 0, 0, 0, 0, 1, 0, -1,
                                                           1, 0, 1}};

void gpuBatch::CreateRingOfBuffers() {
    verticesBA.reserve(vertexBufferSize);
    indicesBA.reserve(indexBufferSize);
    std::ranges::generate(ring, [] { return gpu::gpuContext->MakeMesh(vertexBufferSize, indexBufferSize); });
}

void gpuBatch::Start() {
    frameIsOpen = true;
    drawCalls = drawnTriangles = 0;
    Empty();
    StartRecordTextureUsage();
    currentState.Reset();
    gpu::gpuContext->SetConstants(designArea);
}

bool gpuBatch::Finish() {
    if (!frameIsOpen) return false;
    DumpCurrentList();
    frameIsOpen = false;
    return true;
}

bool gpuBatch::TestDumpCurrentList(gpuTex* texture, size_t vertices, size_t indices) {
    if (!frameIsOpen || !texture || !currentState.shader) return false;
    currentState.tx = texture;
    if (!HasRoom(vertices, indices) || !pendingState.Joins(currentState)) DumpCurrentList();
    pendingState = currentState;
    return true;
}

bool gpuBatch::ContinueCurrentList(size_t vertices, size_t indices) {
    if (!frameIsOpen || !pendingState.tx) return false;
    gpuState state = pendingState;
    state.vertexFormat = currentState.vertexFormat;
    if (!HasRoom(vertices, indices) || !pendingState.Joins(state)) DumpCurrentList();
    pendingState = state;
    return true;
}

void gpuBatch::SetVertexFormat(int format) {
    currentState.vertexFormat = format == 1 ? VertexFormat::WithDepth : VertexFormat::Coloured;
}

void gpuBatch::DumpCurrentList() {
    if (!indicesBA.empty() && !gpu::pauseRender) {
        Apply(pendingState);
        const unsigned mesh = ring[ringCurrentBuffer];
        ringCurrentBuffer = (ringCurrentBuffer + 1) % ringNumBuffers;
        gpu::gpuContext->FillMesh(mesh, verticesBA, indicesBA);
        const bool unusual = pendingState.vertexFormat != VertexFormat::Coloured;
        if (unusual) gpu::gpuContext->SetVertexFormat(mesh, pendingState.vertexFormat);
        Draw(mesh, 0, int(indicesBA.size() / 3));
        if (unusual) gpu::gpuContext->SetVertexFormat(mesh, VertexFormat::Coloured);
    }
    Empty();
}

void gpuBatch::DrawList(gpuTriList& list, gpuTex* texture, int firstIndex, int triangles,
                        const GpuDevice::Constants& constants) {
    if (!frameIsOpen || gpu::pauseRender || !currentState.shader) return;
    DumpCurrentList();
    currentState.tx = texture;
    Apply(currentState);
    gpu::gpuContext->SetConstants(constants);
    Draw(list.GetMesh(), firstIndex, triangles);
    gpu::gpuContext->SetConstants(designArea);
}

void gpuBatch::StartRecordTextureUsage() {
    if (recordTextureUsage) perFrameTextureUsage.emplace_back();
}

void gpuBatch::RecordTextureUsage(const gpuTex* texture) {
    if (recordTextureUsage && texture && !perFrameTextureUsage.empty())
        perFrameTextureUsage.back().push_back(texture->id);
}
