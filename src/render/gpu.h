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
// times the tint's), "normal_nearest" (not smoothed), "uvwrap" (a part of a page that repeats).
#pragma once
#include <functional>
#include <memory>
#include <span>
#include <string_view>

#include "core/ColorTransform.h"
#include "core/Matrix3D.h"
#include "core/Point.h"
#include "core/Rectangle.h"
#include "platform/GpuDevice.h"
#include "render/gpuTex.h"
#include "render/gpuTriList.h"

class gpu {
public:
    static constexpr int BLENDMODE_NONE = -1;  // leaves what was set last in force
    static constexpr int BLENDMODE_ALPHA = 0;
    static constexpr int BLENDMODE_SOLID = 1;

    // Gets ready to draw and then calls back. Draws to the window, where ScreenSize has put the design area,
    // unless a device was given before.
    static void InitOnce(const std::function<void()>& callback);
    // Draws with this device from now on; everything on the GPU is made anew there. None ends all drawing.
    static void UseDevice(std::unique_ptr<GpuDevice> device);
    // Call when ScreenSize has put the design area elsewhere.
    static void FollowScreenSize();

    // Shows or hides all that the renderer draws.
    static void SetVisible(bool visible);

    static void StartRender();
    static void EndRender();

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
    // None for a number that no list has.
    static gpuTriList* GetTriangleList(int index);
    // Call when a level is left: its lists end with it.
    static void ReleaseTriangleLists();

    // Draws a whole list under the matrix.
    static void RenderPreUploadedTriangleList1(const Matrix3D& matrix, gpuTex* texture, gpuTriList* list);
    // Draws some triangles of a list, moved by x, y.
    static void RenderPreUploadedTriangleList1_WithRange(double x, double y, gpuTex* texture,
                                                         gpuTriList* list, int firstIndex, int triangles);
    // Draws a whole list, moved by x, y, for "uvwrap": the part of the page that `frame` tells repeats.
    static void RenderPreUploadedTriangleList(double x, double y, gpuTex* texture, gpuTriList* list,
                                              const Rectangle& frame);

    // While true nothing reaches the screen. Set while the application is inactive.
    inline static bool pauseRender = false;

    // The device on which everything is made; none before InitOnce.
    inline static GpuDevice* gpuContext = nullptr;
};
