// The GPU as the renderer sees it: textures, programs, meshes, a few constants, and a call that draws.
//
// Everything that a device makes is named by a number; 0 is none. When the context is lost, all of these
// numbers are dead, and the caller makes everything anew after Renew.
#pragma once
#include <array>
#include <cstdint>
#include <span>
#include <string>

#include "core/Rectangle.h"
#include "platform/Bitmap.h"
#include "platform/GpuVertex.h"

enum class TextureFormat {
    Bgra,  // 32 bits a texel: blue, green, red, alpha
    Dxt1,  // blocks without alpha
    Dxt5,  // blocks with alpha
};

class GpuDevice {
public:
    enum class Filter { Linear, Nearest };

    // What every program can read beside its vertices and its texture, under the same names. Matrices lie
    // column after column.
    struct Constants {
        using Floats16 = std::array<float, 16>;
        static constexpr Floats16 identity{1, 0, 0, 0, 0, 1, 0, 0, 0, 0, 1, 0, 0, 0, 0, 1};

        Floats16 orthoCameraMatrix = identity;
        Floats16 RotScaleMatrix = identity;     // before the camera
        std::array<float, 4> positionVector{};  // x and y are added to a vertex before all else
        std::array<float, 4> texClampVector{};  // a part of the page: left, top, width, height
        std::array<float, 4> overlay{};         // a colour, or whatever else a full-screen pass needs

        bool operator==(const Constants&) const = default;
    };

    virtual ~GpuDevice() = default;

    // False in a display frame whose picture is left out.
    virtual bool PictureIsDue() = 0;
    // Shows the picture at the end of this display frame.
    virtual void Present() = 0;
    // The whole window as it is drawn so far.
    virtual Bitmap ReadBack() = 0;

    // True from the moment in which the context is gone with everything made on it.
    virtual bool IsLost() = 0;
    // Opens a new, empty context in place of a lost one. False while there is none to be had.
    virtual bool Renew() = 0;
    // Gives the context up, as a driver may do at any time.
    virtual void Lose() = 0;

    // True when no graphics card helps. A compressed texel is then unpacked each time that it is read, which
    // takes several times as long as reading a plain one.
    virtual bool PaintsInSoftware() { return false; }

    virtual unsigned MakeTexture(int width, int height, TextureFormat format,
                                 std::span<const uint8_t> texels) = 0;
    // One that can be drawn into.
    virtual unsigned MakeRenderTarget(int width, int height) = 0;
    virtual void DropTexture(unsigned texture) = 0;

    // Both stages are GLSL bodies. The vertex stage reads `position`, `uv` and `colour`, writes `texel` and
    // `tint`; the fragment stage reads these, `page` and `secondPage`, and writes `result`. The filter of
    // `page` belongs to the program.
    virtual unsigned MakeProgram(const std::string& vertexStage, const std::string& fragmentStage,
                                 Filter filter) = 0;
    // No further program is expected soon: the driver may free what it makes them with.
    virtual void ReleaseCompiler() {}

    // A vertex buffer with an index buffer, three indices a triangle. Filling may use less than all of it.
    virtual unsigned MakeMesh(int vertices, int indices) = 0;
    virtual void FillMesh(unsigned mesh, std::span<const GpuVertex> vertices,
                          std::span<const uint16_t> indices) = 0;
    // How its vertices are read; at first as GpuVertex.
    virtual void SetVertexFormat(unsigned mesh, VertexFormat format) = 0;
    virtual void DropMesh(unsigned mesh) = 0;

    // What is set holds until it is set again.
    //
    // Where on the stage the picture lies, in its pixels from the top left. Call it again when the window has
    // changed.
    virtual void SetBackBuffer(int x, int y, int width, int height) = 0;
    // Clears and draws into that texture, all over it; with 0 into the window again.
    virtual void SetRenderTarget(unsigned texture) = 0;
    // Clears and draws only there, and perhaps a little around it: in shares of the picture.
    virtual void SetPart(const Rectangle& part) = 0;
    static constexpr Rectangle wholePicture{0, 0, 1, 1};
    virtual void SetProgram(unsigned program) = 0;
    virtual void SetTexture(unsigned texture) = 0;
    virtual void SetSecondTexture(unsigned texture) = 0;
    virtual void SetAlphaBlending(bool on) = 0;
    virtual void SetConstants(const Constants& constants) = 0;

    // Makes the whole window black.
    virtual void Clear() = 0;
    virtual void Draw(unsigned mesh, int firstIndex, int triangles) = 0;

    // Whether to ask the driver for its errors after each frame.
    bool reportsErrors = false;
};
