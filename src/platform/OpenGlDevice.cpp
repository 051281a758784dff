#include "platform/OpenGlDevice.h"

#include <SDL.h>

#include <algorithm>
#include <cassert>
#include <cmath>
#include <cstddef>
#include <stdexcept>
#include <utility>

#include "core/Numbers.h"
#include "core/Utils.h"
#include "platform/Stage.h"

namespace {

enum Attribute { positionAttribute, uvAttribute, colourAttribute };
constexpr GLuint constantsBinding = 0;
constexpr GLint secondUnit = 1;  // of textures; all else happens on the first

// Mesa's software driver sets up an upright quad in a third of the time of its two triangles. But it cuts a
// longer list after 1023 indices, in the middle of a quad, and then sees only triangles.
constexpr int indicesInCall = 170 * 6;

// Without a size, so that the driver keeps the texels as they come. From these, Mesa paints in software up to
// three times as fast.
constexpr GLint asTheyCome = GL_RGBA;

const std::string commonSource = R"(#version 330 core
layout(std140) uniform Constants {
    mat4 orthoCameraMatrix; mat4 RotScaleMatrix; vec4 positionVector; vec4 texClampVector;
};
)";
const std::string vertexSource = commonSource + R"(
in vec3 position; in vec2 uv; in vec4 colour;
out vec2 texel; out vec4 tint;
void main() { )";
// The overlay stands alone: Mesa's software driver has a short cut for colours that come like this, which
// takes a quarter of the time.
const std::string fragmentSource = commonSource + R"(
uniform vec4 overlay;
in vec2 texel; in vec4 tint;
uniform sampler2D page, secondPage;
out vec4 result;
void main() { )";

// A driver that paints in software does it in tiles of this size, and begins its sums anew in each. So a tile
// that is painted whole looks to the last bit as it does in a whole picture.
constexpr int tileSide = 64;

// Where the tiles begin that the shares from `begin` to `end` of a length touch, and how long they are
// together.
std::pair<int, int> WholeTiles(int start, int length, double begin, double end) {
    const auto tileAt = [&](double share) { return ToInt(std::floor((start + share * length) / tileSide)); };
    const int first = std::max(tileAt(begin), 0);
    return {first * tileSide, (std::max(tileAt(end), first) + 1 - first) * tileSide};
}

const void* BufferOffset(size_t bytes) {
    return reinterpret_cast<const void*>(bytes);
}

// At the end of a program textures and meshes may outlive the window.
bool HasContext() {
    return SDL_GL_GetCurrentContext() != nullptr;
}

}  // namespace

OpenGlDevice::OpenGlDevice() {
    StartContext();
}

void OpenGlDevice::StartContext() {
    gl.Load();
    const std::string_view driver = reinterpret_cast<const char*>(gl.GetString(GL_RENDERER));
    paintsInSoftware = driver.starts_with("llvmpipe") || driver.starts_with("softpipe");
    programs.clear();
    linkedPrograms.clear();
    meshes.clear();
    targets.clear();
    lastConstants.reset();
    for (auto [sampler, filter] : {std::pair{&linear, GL_LINEAR}, {&nearest, GL_NEAREST}}) {
        gl.GenSamplers(1, sampler);
        gl.SamplerParameteri(*sampler, GL_TEXTURE_MIN_FILTER, filter);
        gl.SamplerParameteri(*sampler, GL_TEXTURE_MAG_FILTER, filter);
        gl.SamplerParameteri(*sampler, GL_TEXTURE_WRAP_S, GL_REPEAT);
        gl.SamplerParameteri(*sampler, GL_TEXTURE_WRAP_T, GL_REPEAT);
    }
    gl.BindSampler(secondUnit, linear);
    gl.GenBuffers(1, &constantsBuffer);
    gl.BindBuffer(GL_UNIFORM_BUFFER, constantsBuffer);
    gl.BufferData(GL_UNIFORM_BUFFER, sizeof(Constants), nullptr, GL_DYNAMIC_DRAW);
    gl.BindBufferBase(GL_UNIFORM_BUFFER, constantsBinding, constantsBuffer);
    gl.ClearColor(0, 0, 0, 1);
}

bool OpenGlDevice::PictureIsDue() {
    return Stage::PictureIsDue();
}

void OpenGlDevice::Present() {
    const GLenum error = reportsErrors ? gl.GetError() : GL_NO_ERROR;
    if (error != GL_NO_ERROR) Utils::traceerror("OpenGL error ", double(error));
    assert(error == GL_NO_ERROR);
    Stage::Present(std::exchange(hasPainted, false));
}

Bitmap OpenGlDevice::ReadBack() {
    const StageFit fit = Stage::GetFit();
    Bitmap picture(fit.width, fit.height);
    SetRenderTarget(0);
    gl.ReadPixels(0, 0, picture.width, picture.height, GL_RGBA, GL_UNSIGNED_BYTE, picture.pixels.data());
    for (size_t i = 3; i < picture.pixels.size(); i += 4) picture.pixels[i] = 255;
    return picture;
}

bool OpenGlDevice::IsLost() {
    return lost || (gl.GetGraphicsResetStatus && gl.GetGraphicsResetStatus() != GL_NO_ERROR);
}

bool OpenGlDevice::Renew() {
    if (!Stage::RenewContext()) return false;
    lost = false;
    StartContext();
    return true;
}

void OpenGlDevice::Lose() {
    lost = true;
}

unsigned OpenGlDevice::MakeTexture(int width, int height, TextureFormat format,
                                   std::span<const uint8_t> texels) {
    unsigned texture = 0;
    gl.GenTextures(1, &texture);
    gl.BindTexture(GL_TEXTURE_2D, texture);
    if (format == TextureFormat::Bgra)
        gl.TexImage2D(GL_TEXTURE_2D, 0, asTheyCome, width, height, 0, GL_BGRA, GL_UNSIGNED_BYTE,
                      texels.data());
    else
        gl.CompressedTexImage2D(GL_TEXTURE_2D, 0,
                                format == TextureFormat::Dxt1 ? GL_COMPRESSED_RGB_S3TC_DXT1_EXT
                                                              : GL_COMPRESSED_RGBA_S3TC_DXT5_EXT,
                                width, height, 0, GLsizei(texels.size()), texels.data());
    return texture;
}

unsigned OpenGlDevice::MakeRenderTarget(int width, int height) {
    const unsigned texture = MakeTexture(width, height, TextureFormat::Bgra, {});
    RenderTarget& target = targets[texture] = {0, 0, 0, width, height};
    gl.GenFramebuffers(1, &target.framebuffer);
    gl.BindFramebuffer(GL_FRAMEBUFFER, target.framebuffer);
    gl.FramebufferTexture(GL_FRAMEBUFFER, GL_COLOR_ATTACHMENT0, texture, 0);
    gl.BindFramebuffer(GL_FRAMEBUFFER, 0);
    return texture;
}

void OpenGlDevice::DropTexture(unsigned texture) {
    if (!HasContext()) return;
    gl.DeleteTextures(1, &texture);
    if (const auto target = targets.extract(texture)) gl.DeleteFramebuffers(1, &target.mapped().framebuffer);
}

unsigned OpenGlDevice::MakeProgram(const std::string& vertexStage, const std::string& fragmentStage,
                                   Filter filter) {
    unsigned& linked = linkedPrograms[vertexStage + fragmentStage];
    if (!linked) linked = Link(vertexStage, fragmentStage);
    programs.push_back(
        {linked, filter == Filter::Linear ? linear : nearest, gl.GetUniformLocation(linked, "overlay")});
    return unsigned(programs.size()) - 1;
}

unsigned OpenGlDevice::Link(const std::string& vertexStage, const std::string& fragmentStage) {
    const unsigned program = gl.CreateProgram();
    gl.BindAttribLocation(program, positionAttribute, "position");
    gl.BindAttribLocation(program, uvAttribute, "uv");
    gl.BindAttribLocation(program, colourAttribute, "colour");
    const char* turn =
        gl.ClipControl ? "" : "gl_Position.y = -gl_Position.y;";  // the first row is the uppermost
    gl.Link(program, (vertexSource + vertexStage + turn + "}").c_str(),
            (fragmentSource + fragmentStage + "}").c_str());
    GLint linked = 0;
    gl.GetProgramiv(program, GL_LINK_STATUS, &linked);
    if (!linked) {
        char log[1000] = "";
        gl.GetProgramInfoLog(program, sizeof log, nullptr, log);
        throw std::runtime_error("The graphics driver refused \"" + fragmentStage + "\": " + log);
    }
    const unsigned block = gl.GetUniformBlockIndex(program, "Constants");
    if (block != GL_INVALID_INDEX) gl.UniformBlockBinding(program, block, constantsBinding);
    gl.UseProgram(program);
    gl.Uniform1i(gl.GetUniformLocation(program, "secondPage"), secondUnit);
    return program;
}

void OpenGlDevice::ReleaseCompiler() {
    if (gl.ReleaseShaderCompiler) gl.ReleaseShaderCompiler();
}

// Its buffers get their room when they are filled: most frames need a fraction of what they may take.
unsigned OpenGlDevice::MakeMesh(int, int) {
    unsigned mesh = 0;
    gl.GenVertexArrays(1, &mesh);
    Mesh& buffers = meshes[mesh];
    gl.GenBuffers(1, &buffers.vertexBuffer);
    gl.GenBuffers(1, &buffers.indexBuffer);
    gl.BindVertexArray(mesh);
    gl.BindBuffer(GL_ELEMENT_ARRAY_BUFFER, buffers.indexBuffer);
    SetVertexFormat(mesh, VertexFormat::Coloured);
    return mesh;
}

void OpenGlDevice::SetVertexFormat(unsigned mesh, VertexFormat format) {
    constexpr GLsizei stride = sizeof(GpuVertex);
    const bool withDepth = format == VertexFormat::WithDepth;
    gl.BindVertexArray(mesh);
    gl.BindBuffer(GL_ARRAY_BUFFER, meshes[mesh].vertexBuffer);
    gl.VertexAttribPointer(positionAttribute, withDepth ? 3 : 2, GL_FLOAT, GL_FALSE, stride, nullptr);
    gl.VertexAttribPointer(uvAttribute, 2, GL_FLOAT, GL_FALSE, stride,
                           BufferOffset(withDepth ? offsetof(GpuDepthVertex, u) : offsetof(GpuVertex, u)));
    gl.VertexAttribPointer(colourAttribute, 4, GL_UNSIGNED_BYTE, GL_TRUE, stride,
                           BufferOffset(offsetof(GpuVertex, colour)));
    gl.EnableVertexAttribArray(positionAttribute);
    gl.EnableVertexAttribArray(uvAttribute);
    (withDepth ? gl.DisableVertexAttribArray : gl.EnableVertexAttribArray)(colourAttribute);
}

void OpenGlDevice::FillMesh(unsigned mesh, std::span<const GpuVertex> vertices,
                            std::span<const uint16_t> indices) {
    gl.BindVertexArray(mesh);  // its index buffer comes with it
    gl.BindBuffer(GL_ARRAY_BUFFER, meshes[mesh].vertexBuffer);
    gl.BufferData(GL_ARRAY_BUFFER, GLsizeiptr(vertices.size_bytes()), vertices.data(), GL_DYNAMIC_DRAW);
    gl.BufferData(GL_ELEMENT_ARRAY_BUFFER, GLsizeiptr(indices.size_bytes()), indices.data(), GL_DYNAMIC_DRAW);
}

void OpenGlDevice::DropMesh(unsigned mesh) {
    if (!HasContext()) return;
    gl.DeleteVertexArrays(1, &mesh);
    gl.DeleteBuffers(1, &meshes[mesh].vertexBuffer);
    gl.DeleteBuffers(1, &meshes[mesh].indexBuffer);
    meshes.erase(mesh);
}

void OpenGlDevice::SetBackBuffer(int x, int y, int width, int height) {
    const StageFit fit = Stage::GetFit();
    const Point topLeft = fit.ToWindow().Apply({double(x), double(y)});
    targets[0] = {0, ToInt(RoundHalfUp(topLeft.x)), ToInt(RoundHalfUp(topLeft.y)),
                  ToInt(RoundHalfUp(width * fit.scale)), ToInt(RoundHalfUp(height * fit.scale))};
    SetRenderTarget(0);
}

void OpenGlDevice::SetRenderTarget(unsigned texture) {
    const RenderTarget& target = targets.at(texture);
    if (texture)
        gl.BindFramebuffer(GL_FRAMEBUFFER, target.framebuffer);
    else
        Stage::DrawIntoPicture();
    gl.CountRowsFromTop(true);
    gl.Viewport(target.x, target.y, target.width, target.height);
}

void OpenGlDevice::SetPart(const Rectangle& part) {
    if (part == wholePicture) return gl.Disable(GL_SCISSOR_TEST);
    const RenderTarget& picture = targets.at(0);
    const auto [x, width] = WholeTiles(picture.x, picture.width, part.x, part.Right());
    const auto [y, height] = WholeTiles(picture.y, picture.height, part.y, part.Bottom());
    gl.Enable(GL_SCISSOR_TEST);
    gl.Scissor(x, y, width, height);
}

void OpenGlDevice::SetProgram(unsigned program) {
    gl.UseProgram(programs.at(program).linked);
    gl.BindSampler(0, programs[program].sampler);
    overlayLocation = programs[program].overlay;
}

void OpenGlDevice::SetTexture(unsigned texture) {
    gl.BindTexture(GL_TEXTURE_2D, texture);
}

void OpenGlDevice::SetSecondTexture(unsigned texture) {
    gl.ActiveTexture(GL_TEXTURE0 + secondUnit);
    gl.BindTexture(GL_TEXTURE_2D, texture);
    gl.ActiveTexture(GL_TEXTURE0);
}

void OpenGlDevice::SetAlphaBlending(bool on) {
    (on ? gl.Enable : gl.Disable)(GL_BLEND);
    gl.BlendFunc(GL_SRC_ALPHA, GL_ONE_MINUS_SRC_ALPHA);
}

void OpenGlDevice::SetConstants(const Constants& constants) {
    if (std::exchange(lastConstants, constants) == constants) return;
    gl.BufferSubData(GL_UNIFORM_BUFFER, 0, offsetof(Constants, overlay), &constants);
}

void OpenGlDevice::Clear() {
    gl.Clear(GL_COLOR_BUFFER_BIT);
    hasPainted = true;
}

void OpenGlDevice::Draw(unsigned mesh, int firstIndex, int triangles) {
    gl.BindVertexArray(mesh);
    if (overlayLocation >= 0 && lastConstants)
        gl.Uniform4fv(overlayLocation, 1, lastConstants->overlay.data());
    const int end = firstIndex + triangles * 3;
    for (int first = firstIndex; first < end; first += indicesInCall)
        gl.DrawElements(GL_TRIANGLES, std::min(indicesInCall, end - first), GL_UNSIGNED_SHORT,
                        BufferOffset(size_t(first) * sizeof(uint16_t)));
}
