// The renderer through which menus, road, sprites, text and HUD are drawn, in the 800 x 512 design area.
//
// A frame lies between StartRender and EndRender; outside of one, draws do nothing. Draws collect triangles,
// which reach the GPU in one call as soon as another page, program or blend mode is needed:
//
//     gpu::StartRender();
//     gpu::SetCurrentBlendMode(gpu::BLENDMODE_ALPHA);
//     gpu::SetCurrentShader("colormul");
//     gpu::RenderRectangle(page, 100, 100, 64, 64);
//     gpu::EndRender();
//
// Base programs: "normal" (the texel), "alphamul" (its alpha times the tint's), "colormul" (all its channels
// times the tint's), "normal_nearest" (not smoothed), "uvwrap" (a part of a page that repeats), "3droad" (the
// texel, for vertices with depth).
#pragma once
#include <cstdint>
#include <functional>
#include <memory>
#include <span>
#include <string_view>
#include <vector>

#include "core/ColorTransform.h"
#include "core/Matrix3D.h"
#include "core/Point.h"
#include "core/Rectangle.h"
#include "platform/GpuDevice.h"
#include "render/gpuBatch.h"
#include "render/gpuTex.h"
#include "render/gpuTriList.h"

class DisplayObjFrame;

class gpu : public gpuBatch {
public:
    static constexpr int BLENDMODE_NONE = gpuState::BLENDMODE_NONE;
    static constexpr int BLENDMODE_ALPHA = gpuState::BLENDMODE_ALPHA;
    static constexpr int BLENDMODE_SOLID = gpuState::BLENDMODE_SOLID;

    // Gets ready to draw and then calls back. Draws to the window, where ScreenSize has put the design area,
    // unless a device was given before.
    static void InitOnce(const std::function<void()>& callback);
    // Draws with this device from now on; everything on the GPU is made anew there. None ends all drawing.
    static void UseDevice(std::unique_ptr<GpuDevice> device);
    // Call when ScreenSize has put the design area elsewhere.
    static void FollowScreenSize();

    // Shows or hides all that the renderer draws, from the end of this display frame on.
    static void SetVisible(bool visible);

    static void StartRender();
    static void EndRender();

    // One more program for this context; it hides an earlier one of its name.
    static void AddShader(gpuShader shader);

    // A page reaches the GPU when it is first drawn with. These bring it there now, or unpack it in the
    // background meanwhile.
    static void TestUploadTexture(gpuTex* texture);
    static void StartAsyncTextureUpload(gpuTex* texture);

    // Both hold from the next draw on.
    static void SetCurrentShader(std::string_view baseName);
    static void SetCurrentBlendMode(int mode);

    // Triangles placed by the matrix: x, y, z for each vertex in `positions`, u, v and three unused numbers
    // in `extras`. Of a tint only the multipliers count, from 0 to just under 2.
    static void RenderTriangleList(const Matrix3D& matrix, gpuTex* texture, std::span<const unsigned> indices,
                                   std::span<const double> positions, std::span<const double> extras,
                                   const ColorTransform* tint = nullptr);

    // The part u0, v0 to u1, v1 of a texture, on an upright rectangle. Swap u0 and u1 to mirror it.
    static void RenderRectangle_Color(gpuTex* texture, double x, double y, double width, double height,
                                      double u0 = 0, double v0 = 0, double u1 = 1, double v1 = 1,
                                      const ColorTransform* tint = nullptr);
    static void RenderRectangle(gpuTex* texture, double x, double y, double width, double height,
                                double u0 = 0, double v0 = 0, double u1 = 1, double v1 = 1);
    // The same on any four corners: top left, top right, bottom left, bottom right.
    static void RenderQuad_Color(gpuTex* texture, Point topLeft, Point topRight, Point bottomLeft,
                                 Point bottomRight, double u0 = 0, double v0 = 0, double u1 = 1,
                                 double v1 = 1, const ColorTransform* tint = nullptr);

    // A strip of the road from x0 to x1.
    static void RenderHorizLine(gpuTex* texture, double x0, double y, double x1, double u0, double v0,
                                double u1, double v1, int height);

    // A line 4 units wide, with u0 to u1 along it and v0 to v1 across.
    static void RenderLineA(gpuTex* texture, double x0, double y0, double x1, double y1, double u0, double v0,
                            double u1, double v1);

    // Pre-built lists. Each stands for an integer that its builder returns and that game objects keep; it
    // holds until the level ends.
    //
    // Triangles from three points and three texture coordinates each.
    static int MakeIndieTriangleList(std::span<const Point> points, std::span<const Point> uvs);
    // Many sprites of one page: start, append each (arguments as for RenderTriangleList, but of a tint only
    // the offsets count), finish.
    static void StartCreateDobjVertexBuffer();
    static void AppendTriangleListToDobjVertexBuffer(const Matrix3D& matrix,
                                                     std::span<const unsigned> indices,
                                                     std::span<const double> positions,
                                                     std::span<const double> extras,
                                                     const ColorTransform* tint = nullptr);
    static int FinishCreateDobjVertexBuffer();
    // By their numbers; a released one leaves its place empty.
    static std::vector<std::unique_ptr<gpuTriList>> triangleLists;
    // None for a number that no list has.
    static gpuTriList* GetTriangleList(int index);
    // Call when a level is left: its lists end with it.
    static void ReleaseTriangleLists();

    // Draws a whole list under the matrix.
    static void RenderPreUploadedTriangleList1(const Matrix3D& matrix, gpuTex* texture, gpuTriList* list);

    // While true nothing reaches the screen. Set while the application is inactive.
    inline static bool pauseRender = false;

    // While true a frame is drawn into a small texture, which gpuPostProcess::Render lays over the screen.
    // The game leaves it off.
    inline static bool usePostProcess = false;
    // For each new context: the driver's errors become debug messages.
    inline static bool enableErrorChecking = true;

    // The device on which everything is made; none before InitOnce.
    inline static GpuDevice* gpuContext = nullptr;

    // Dormant: nothing in the game calls these.
    //
    // As StartAsyncTextureUpload, for a page.
    static void StartAsyncTextureUploadByPageIndex(int pageIndex);

    // The smallest power of two that is at least n; 0 for 0, and where 32 bits don't hold it.
    static uint32_t nextPowerOfTwo(uint32_t n);

    // A strip of the road with the texture, program and blend mode of the draw before.
    static void RenderHorizLine_NoTxTest(double x0, double y, double x1, double u0, double v0, double u1,
                                         double v1, int height);

    // Two level edges and what lies between them. The second is for the program "3droad".
    static void RenderTrapezium(gpuTex* texture, double xTopLeft, double xBottomLeft, double xTopRight,
                                double xBottomRight, double yTop, double yBottom, double uTopLeft,
                                double uTopRight, double uBottomLeft, double uBottomRight, double vTop,
                                double vBottom);
    static void RenderTrapeziumWithZ(gpuTex* texture, double xTopLeft, double xBottomLeft, double xTopRight,
                                     double xBottomRight, double yTop, double yBottom, double zTop,
                                     double zBottom, double uTopLeft, double uTopRight, double uBottomLeft,
                                     double uBottomRight, double vTop, double vBottom);

    // As RenderLineA, between a line and its copy 2 units lower.
    static void RenderLine(gpuTex* texture, double x0, double y0, double x1, double y1, double u0, double v0,
                           double u1, double v1);

    // How many indices the list of sprites has that is being built.
    static int CreateDobjVertexBuffer_GetCurrentIndex();

    // Draws some triangles of a list, moved by x, y.
    static void RenderPreUploadedTriangleList1_WithRange(double x, double y, gpuTex* texture,
                                                         gpuTriList* list, int firstIndex, int triangles);
    // Draws a whole list, moved by x, y, for "uvwrap": the frame's picture repeats.
    static void RenderPreUploadedTriangleList(double x, double y, gpuTex* texture, gpuTriList* list,
                                              const DisplayObjFrame& frame);
};
