#include "platform/RecordingDevice.h"

#include <stdexcept>

bool RecordingDevice::Renew() {
    textures.clear();
    programs.clear();
    meshes.clear();
    lost = false;
    return true;
}

unsigned RecordingDevice::MakeTexture(int, int, TextureFormat, std::span<const uint8_t>) {
    return *textures.insert(++lastNumber).first;
}

void RecordingDevice::DropTexture(unsigned dropped) {
    if (textures.erase(dropped) == 0) throw std::out_of_range("no such texture");
}

unsigned RecordingDevice::MakeProgram(const std::string&, const std::string& fragmentStage, Filter) {
    programs[++lastNumber] = fragmentStage;
    return lastNumber;
}

unsigned RecordingDevice::MakeMesh(int vertices, int indices) {
    meshes[++lastNumber] = {size_t(vertices), size_t(indices), {}, {}};
    return lastNumber;
}

void RecordingDevice::FillMesh(unsigned number, std::span<const GpuVertex> vertices,
                               std::span<const uint16_t> indices) {
    Mesh& mesh = meshes.at(number);
    if (vertices.size() > mesh.mostVertices || indices.size() > mesh.mostIndices)
        throw std::length_error("more than the mesh can hold");
    mesh.vertices.assign(vertices.begin(), vertices.end());
    mesh.indices.assign(indices.begin(), indices.end());
}

void RecordingDevice::DropMesh(unsigned mesh) {
    if (meshes.erase(mesh) == 0) throw std::out_of_range("no such mesh");
}

void RecordingDevice::SetProgram(unsigned number) {
    if (!programs.contains(number)) throw std::out_of_range("no such program");
    program = number;
}

void RecordingDevice::SetTexture(unsigned number) {
    if (number != 0 && !textures.contains(number)) throw std::out_of_range("no such texture");
    texture = number;
}

void RecordingDevice::Draw(unsigned number, int firstIndex, int triangles) {
    const Mesh& mesh = meshes.at(number);
    DrawCall call{programs.at(program), texture, alphaBlending, {}};
    for (size_t i = size_t(firstIndex); i < size_t(firstIndex + triangles * 3); ++i)
        call.corners.push_back(mesh.vertices.at(mesh.indices.at(i)));
    draws.push_back(std::move(call));
}
