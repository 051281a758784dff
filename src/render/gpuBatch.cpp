/*
 * Collects triangles on the processor and hands them to the device in as few draw calls as their
 * states allow. A draw first asks TestDumpCurrentList or ContinueCurrentList for room and then
 * appends to the shared vertex and index lists; DumpCurrentList copies these into the next mesh of
 * a ring and draws them with the pending state. That state is kept apart from the selected one, so
 * that a new selection can't alter triangles already collected. Prebuilt lists skip the
 * collecting, but flush it first to keep the order of painting. All of this happens between Start
 * and Finish.
 */
#include "render/gpuBatch.h"

#include <algorithm>
#include <array>

#include "core/Defs.h"
#include "render/QuadCutting.h"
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

// Binds program, texture and blend factors. An opaque page hides what lies below it, so it needs no blending.
void UpdateState(const gpuState& state) {
    const bool coversAll =
        state.shader->showsTexelsOnly && state.tx && state.tx->format == TextureFormat::Dxt1;
    gpu::gpuContext->SetProgram(state.shader->program);
    SetCurrentTexture(state.tx);
    gpu::gpuContext->SetAlphaBlending(state.blendMode == gpu::BLENDMODE_ALPHA && !coversAll);
}

// An exact fit still counts: 16380 vertices and 4 more make 16384. The highest index is then
// 16383, which 16 bits hold with ease.
bool HasRoom(size_t vertices, size_t indices) {
    return gpuBatch::verticesBA.size() + vertices <= gpuBatch::vertexBufferSize &&
           gpuBatch::indicesBA.size() + indices <= gpuBatch::indexBufferSize;
}

void Empty() {
    gpuBatch::verticesBA.clear();
    gpuBatch::indicesBA.clear();
    pendingState.tx = nullptr;  // it may be gone by the next frame
}

// The meshes of the ring are taken to have the first format.
void ApplyCurrentVertexBufferFormat(unsigned mesh) {
    if (pendingState.currentVertexFormat != VertexFormat::Coloured)
        gpu::gpuContext->SetVertexFormat(mesh, pendingState.currentVertexFormat);
}

void RestoreVertexBufferFormat(unsigned mesh) {
    if (pendingState.currentVertexFormat != VertexFormat::Coloured)
        gpu::gpuContext->SetVertexFormat(mesh, VertexFormat::Coloured);
}

// The matrix goes to the GPU in one block with the other constants.
void UploadRotScaleMatrix(const GpuDevice::Constants& constants) {
    gpu::gpuContext->SetConstants(constants);
}

// Not an identity matrix in the strict sense: it is the plain camera, without any placement of a
// list.
void UploadIdentityRotScaleMatrix() {
    UploadRotScaleMatrix(gpuBatch::baseConstants);
}

void Draw(unsigned mesh, int firstIndex, int triangles) {
    gpu::gpuContext->Draw(mesh, firstIndex, triangles);
    ++gpuBatch::drawCalls;
    gpuBatch::drawnTriangles += triangles;
}

// All corners of a triangle have the same tint.
bool IsTinted(size_t index) {
    const uint32_t colour = gpuBatch::verticesBA[gpuBatch::indicesBA[index]].colour;
    return colour != gpuBatch::neutralColour && colour != gpuBatch::wholeColour;
}

// Where the processor paints, each run of triangles without a tint has a call of its own, with a program that
// knows none: that takes half the time.
void DrawPending(unsigned mesh) {
    const size_t count = gpuBatch::indicesBA.size();
    const bool splits = pendingState.shader->tints && gpu::gpuContext->PaintsInSoftware();
    // Without splitting, the one pass covers everything. With it, four triangles of which only the
    // third is tinted give the index runs 0 to 6, 6 to 9 and 9 to 12, in their old order.
    for (size_t first = 0, end = count; first < count; first = end, end = count) {
        gpuState state = pendingState;
        if (splits) {
            const bool isTinted = IsTinted(first);
            for (end = first + 3; end < count && IsTinted(end) == isTinted;) end += 3;
            if (!isTinted) state.shader = gpuShader::Find("normal");
        }
        UpdateState(state);
        Draw(mesh, int(first), int((end - first) / 3));
    }
}

}  // namespace

// Column by column, with the shift in the last one: x * 2 / 800 - 1 and 1 - y * 2 / 512. So 0, 0
// becomes -1, 1 and 800, 512 becomes 1, -1.
GpuDevice::Constants gpuBatch::baseConstants{.orthoCameraMatrix = {2.0f / Defs::displayarea_w, 0, 0, 0, 0,
                                                                   -2.0f / Defs::displayarea_h, 0, 0, 0, 0, 1,
                                                                   0, -1, 1, 0, 1}};

void gpuBatch::CreateRingOfBuffers() {
    verticesBA.reserve(vertexBufferSize);
    indicesBA.reserve(indexBufferSize);
    std::ranges::generate(ring, [] { return gpu::gpuContext->MakeMesh(vertexBufferSize, indexBufferSize); });
}

void gpuBatch::InitState() {
    currentState = pendingState = {};
}

void gpuBatch::ResetState() {
    currentState.Reset();
}

void gpuBatch::Start() {
    frameIsOpen = true;
    drawCalls = drawnTriangles = 0;
    Empty();
    StartRecordTextureUsage();
    ResetState();
    UploadIdentityRotScaleMatrix();
}

bool gpuBatch::Finish() {
    // A call without an open frame returns before it touches the device, so gpu::UseDevice may
    // call this while there is none.
    if (!frameIsOpen) return false;
    DumpCurrentList();
    frameIsOpen = false;
    return true;
}

bool gpuBatch::IsFrameOpen() {
    return frameIsOpen;
}

bool gpuBatch::TestDumpCurrentList(gpuTex* texture, size_t vertices, size_t indices) {
    if (!frameIsOpen || !texture || !currentState.shader) return false;
    currentState.tx = texture;
    // The flush must come before the new state is stored, since it draws with the old one. Room
    // isn't checked again afterwards, so a caller may not ask for more than an empty buffer holds.
    if (!HasRoom(vertices, indices) || !pendingState.Joins(currentState)) DumpCurrentList();
    pendingState = currentState;
    return true;
}

bool gpuBatch::ContinueCurrentList(size_t vertices, size_t indices) {
    if (!frameIsOpen || !pendingState.tx) return false;
    // A copy, because the flush clears the pending texture; storing it afterwards brings the
    // texture back.
    gpuState state = pendingState;
    state.currentVertexFormat = currentState.currentVertexFormat;
    if (!HasRoom(vertices, indices) || !pendingState.Joins(state)) DumpCurrentList();
    pendingState = state;
    return true;
}

void gpuBatch::SetVertexFormat(int format) {
    currentState.currentVertexFormat = format == 1 ? VertexFormat::WithDepth : VertexFormat::Coloured;
}

void gpuBatch::DumpCurrentList() {
    // While paused, the triangles are dropped, not kept for later: the lists are emptied either
    // way.
    if (!indicesBA.empty() && !gpu::pauseRender) {
        if (gpu::gpuContext->PaintsInSoftware() && pendingState.currentVertexFormat == VertexFormat::Coloured)
            CutQuadsToPicture(verticesBA, indicesBA);
        const unsigned mesh = ring[ringCurrentBuffer];
        ringCurrentBuffer = (ringCurrentBuffer + 1) % ringNumBuffers;
        gpu::gpuContext->FillMesh(mesh, verticesBA, indicesBA);
        ApplyCurrentVertexBufferFormat(mesh);
        DrawPending(mesh);
        // The mesh comes round again after 16 flushes and must then have the format that
        // ApplyCurrentVertexBufferFormat expects.
        RestoreVertexBufferFormat(mesh);
    }
    Empty();
}

void gpuBatch::DrawList(gpuTriList& list, gpuTex* texture, int firstIndex, int triangles,
                        const GpuDevice::Constants& constants) {
    if (!frameIsOpen || gpu::pauseRender || !currentState.shader) return;
    DumpCurrentList();
    currentState.tx = texture;
    UpdateState(currentState);
    UploadRotScaleMatrix(constants);
    Draw(list.GetMesh(), firstIndex, triangles);
    // DumpCurrentList uploads no constants of its own, so the next batch would otherwise be drawn
    // with this list's matrix.
    UploadIdentityRotScaleMatrix();
}

void gpuBatch::StartRecordTextureUsage() {
    if (recordTextureUsage) perFrameTextureUsage.emplace_back();
}

void gpuBatch::RecordTextureUsage(const gpuTex* texture) {
    // Notes each binding, so a texture that is bound twice in a frame appears twice.
    if (recordTextureUsage && texture && !perFrameTextureUsage.empty())
        perFrameTextureUsage.back().push_back(texture->id);
}
