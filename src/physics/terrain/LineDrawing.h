// Ways to draw a line's object as a filled shape. Each takes the object, whose `dobj` and `frame` are the
// fill.
#pragma once
#include <vector>

#include "core/Rectangle.h"

class GameObj;

// What a line has unless its init function gives it something else: its polygon, turned and moved with its
// body. One named "death" has spikes along its edges.
void RenderPhysicsLineObject(GameObj& go);
void RenderPhysicsLineObjectInner(GameObj& go);

// A shape that is traced once, and the drawing of that or of a banded surface (see LineSurfaces.h).
void PreRenderPhysicsLineObject_Background(GameObj& go);
void RenderPhysicsLineObject_Surface(GameObj& go);

// The direction that the line's "poly_tex_rotation" gives, in radians.
double GetWindAngle(const GameObj& go);

// Dormant: nothing in the game calls these.
//
// For the shadow slot.
void RenderPhysicsLineObjectShadow(GameObj& go);

// A loose line in two steps: its outline is cut into triangles, and it is drawn at its body.
void PreRenderPhysicsLineObject_Movable(GameObj& go);
void RenderPhysicsLineObject_Movable1(GameObj& go);

// An area whose fill drifts in the wind's direction. It takes its outline from the object's `kind` state.
struct StaticLine {
    std::vector<Point> staticLinePoints;
    Rectangle staticLineRectangle;
};
void UpdateGameObjLine_Wind(GameObj& go);
void RenderPhysicsLineObject_Wind(GameObj& go);
