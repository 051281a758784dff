// The GPU as the renderer sees it: textures, programs, buffers, a few constants, and a call that draws.
//
// Everything that a device makes is named by a number; 0 is none. When the context is lost, all of these
// numbers are dead, and the caller makes everything anew after Renew.
#pragma once
#include <cstdint>
#include <span>
#include <string>

#include "platform/Bitmap.h"

enum class TextureFormat {
    Bgra,  // 32 bits a texel: blue, green, red, alpha
    Dxt1,  // blocks without alpha
    Dxt5,  // blocks with alpha
};

class GpuDevice {
public:
    enum class Filter { Linear, Nearest };
    enum class Layout {
        Flat,   // x, y, u, v as floats, then red, green, blue, alpha as bytes
        Depth,  // x, y, z, u, v as floats
    };
    static constexpr int vertexBytes = 20;  // in either layout

    virtual ~GpuDevice() = default;

    // False in a display frame whose picture is left out.
    virtual bool PictureIsDue() = 0;
    // Shows the picture at the end of this display frame.
    virtual void Present() = 0;
    // The whole window as it is drawn so far.
    virtual Bitmap ReadBack() = 0;

    // True from the moment in which the context is gone with everything made on it.
    virtual bool IsLost() = 0;
    // Opens a new, empty context. False while there is none to be had.
    virtual bool Renew() = 0;
    // Gives the context up, as a driver may do at any time.
    virtual void Lose() = 0;

    // Where in the window the picture lies, in pixels from its top left. Nothing is drawn outside.
    virtual void SetBackBuffer(int x, int y, int width, int height) = 0;
    // Makes the whole window black.
    virtual void Clear() = 0;

    virtual unsigned MakeTexture(int width, int height, TextureFormat format) = 0;
    virtual void FillTexture(unsigned texture, std::span<const uint8_t> texels) = 0;
    virtual void DropTexture(unsigned texture) = 0;

    // Both stages are GLSL without its version line. Attributes are position, uv and colour, constants the
    // arrays vc (16) and fc (1). The filter holds for every texture that the program reads.
    virtual unsigned MakeProgram(const std::string& vertexStage, const std::string& fragmentStage,
                                 Filter filter) = 0;

    virtual unsigned MakeVertexBuffer(int vertices) = 0;
    virtual void FillVertexBuffer(unsigned buffer, std::span<const uint8_t> vertices) = 0;
    virtual unsigned MakeIndexBuffer(int indices) = 0;
    virtual void FillIndexBuffer(unsigned buffer, std::span<const uint16_t> indices) = 0;
    virtual void DropBuffer(unsigned buffer) = 0;

    // The state holds until it is set again.
    virtual void SetProgram(unsigned program) = 0;
    virtual void SetTexture(unsigned texture) = 0;
    virtual void SetBlend(bool byAlpha) = 0;
    virtual void SetVertexConstants(int first, std::span<const float> fourEach) = 0;
    virtual void SetFragmentConstant(std::span<const float, 4> value) = 0;
    virtual void SetVertexInputs(unsigned vertexBuffer, Layout layout) = 0;

    virtual void DrawTriangles(unsigned indexBuffer, int firstIndex, int triangles) = 0;
};
