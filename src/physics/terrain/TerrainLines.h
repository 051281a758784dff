// The objects of a level's lines: polygons, water and wind; the ground stands in GroundLines.cpp. A line's
// material names the init function.
#pragma once
#include <string>
#include <string_view>

class GameObj;

// States that they keep in `kind`.
struct WaterLine {
    double waterHighestPoint = 9999999;  // the smallest y: splashes rise from there
};
struct GrassyLine {
    std::string grassName;  // the sprite that would grow on it
};

// A filled polygon with a band along its edges.
void InitGameObjLine_Standard(GameObj& go);

// Its drawing.
void RenderPhysicsLineObject_Movable_Gpu_OwnBuffer_Alpha(GameObj& go);
// That of a loose one, at its body.
void RenderPhysicsLineObject_Movable_Gpu(GameObj& go);

// Dormant: nothing in the game calls these.
//
// Has the line's grass grow, for `preRenderFunction1`, which no pass runs.
void PreRenderPhysicsLineObject_Movable_GrassSurface(GameObj& go);

// The drawing of a polygon whose fill has no holes.
void RenderPhysicsLineObject_Movable_Gpu_OwnBuffer(GameObj& go);

// The place of the first line with this id in the current level's list; -1 when there is none.
int GetLineIndexByName(std::string_view name);
