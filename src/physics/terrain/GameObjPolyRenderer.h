// Dresses a line as ground: a strip of `dobj3` along it, and `dobj` below, both in the frame of the level's
// backdrop. An open line must run from left to right; a polygon has the strip on its edges that do.
//
// In a level the triangles are built once and kept on the GPU. The editor's preview builds them anew each
// time and draws only what is on the screen.
#pragma once
#include <span>

#include "core/Point.h"

class GameObj;

class GameObjPolyRenderer {
public:
    static constexpr double surface_height = 64;  // of the strip
    static constexpr double stripBelowLine = 30, fillDepth = 900;

    static void PreRenderPhysicsLineObject_Surface_Gpu(GameObj& go);
    static void RenderPhysicsLineObject_Surface_Gpu(GameObj& go);

    static void PreRenderPhysicsLineObject_SurfacePoly_Gpu(GameObj& go);
    static void RenderPhysicsLineObject_SurfacePoly_Gpu(GameObj& go);

    // The shapes alone (see SurfaceShapes.h). The second is false for points that turn back to the left. They
    // are places in the editor's view, where the level's origin lies at `origin`.
    static void PreRenderPhysicsLineObject_Surface_PointsList(GameObj& go);
    static bool PreRenderPhysicsLineObject_Surface_PointsList_FromEditor(GameObj& go,
                                                                         std::span<const Point> points,
                                                                         double zoom, Point origin = {});
    static void PreRenderPhysicsLineObject_SurfacePoly_PointsList(GameObj& go);

    // Draws those of an open line through a VectorSurface, at the object's depth.
    static void RenderPhysicsLineObject_Surface_PointsList(GameObj& go);

    // Dormant: nothing in the game calls these.
    //
    // The same in the plane of play, and for a polygon.
    static void RenderPhysicsLineObject_Surface_PointsList_Inner(GameObj& go);
    static void RenderPhysicsLineObject_SurfacePoly_PointsList(GameObj& go);
};
