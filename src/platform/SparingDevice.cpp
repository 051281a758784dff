#include "platform/SparingDevice.h"

#include "platform/display/Boxes.h"

bool SparingDevice::Renew() {
    if (!painter->Renew()) return false;
    meshes.clear();
    calls.clear();
    droppedMeshes.clear();
    droppedTextures.clear();
    allIsNew = true;
    return true;
}

// It may have the number of one that is gone, with which the last picture was drawn.
unsigned SparingDevice::MakeTexture(int width, int height, TextureFormat format,
                                    std::span<const uint8_t> texels) {
    allIsNew = true;
    return painter->MakeTexture(width, height, format, texels);
}

void SparingDevice::DropTexture(unsigned texture) {
    droppedTextures.push_back(texture);
    if (calls.empty()) StartList();
}

void SparingDevice::FillMesh(unsigned mesh, std::span<const GpuVertex> vertices,
                             std::span<const uint16_t> indices) {
    meshes[mesh].filling = std::make_shared<MeshFilling>(
        MeshFilling{{vertices.begin(), vertices.end()}, {indices.begin(), indices.end()}});
}

void SparingDevice::DropMesh(unsigned mesh) {
    droppedMeshes.push_back(mesh);
    if (calls.empty()) StartList();
}

void SparingDevice::SetBackBuffer(int x, int y, int width, int height) {
    painter->SetBackBuffer(x, y, width, height);
    allIsNew = true;
}

// What is drawn into a texture is painted at once: only the window's picture is compared.
void SparingDevice::SetRenderTarget(unsigned texture) {
    painter->SetRenderTarget(texture);
    drawsIntoTexture = texture != 0;
    if (drawsIntoTexture) allIsNew = true;
}

void SparingDevice::Clear() {
    drawsIntoTexture ? painter->Clear() : StartList();
}

void SparingDevice::Draw(unsigned mesh, int firstIndex, int triangles) {
    const Mesh& drawn = meshes.at(mesh);
    next.mesh = mesh;
    next.filling = drawn.filling;
    next.format = drawn.format;
    next.firstIndex = firstIndex;
    next.triangles = triangles;
    if (drawsIntoTexture)
        Paint(next);
    else
        calls.push_back(next);
}

void SparingDevice::Present() {
    const Rectangle changed = allIsNew ? wholePicture : DifferenceOf(calls, callsBefore);
    if (!Boxes::IsEmpty(changed)) PaintPart(changed);
    painter->Present();
    allIsNew = false;
    callsBefore.swap(calls);
    StartList();
}

void SparingDevice::PaintPart(const Rectangle& part) {
    painter->reportsErrors = reportsErrors;
    painter->SetRenderTarget(0);
    painter->SetPart(part);
    painter->Clear();
    for (const DrawCall& call : calls) Paint(call);
    painter->SetPart(wholePicture);
}

void SparingDevice::Paint(const DrawCall& call) {
    Mesh& mesh = meshes[call.mesh];
    if (mesh.painted != call.filling) {
        painter->FillMesh(call.mesh, call.filling->vertices, call.filling->indices);
        mesh.painted = call.filling;
    }
    if (std::exchange(mesh.paintedFormat, call.format) != call.format)
        painter->SetVertexFormat(call.mesh, call.format);
    painter->SetProgram(call.program);
    painter->SetSecondTexture(call.secondTexture);
    painter->SetTexture(call.texture);
    painter->SetAlphaBlending(call.alphaBlending);
    painter->SetConstants(call.constants);
    painter->Draw(call.mesh, call.firstIndex, call.triangles);
}

// Now nobody draws any more what was dropped meanwhile.
void SparingDevice::StartList() {
    calls.clear();
    for (const unsigned mesh : std::exchange(droppedMeshes, {})) {
        painter->DropMesh(mesh);
        meshes.erase(mesh);
    }
    for (const unsigned texture : std::exchange(droppedTextures, {})) painter->DropTexture(texture);
}
