// Further looks for an open line, which an init function can choose. They keep their shapes in the object's
// SurfaceShapes.
//
// Dormant: nothing in the game calls this.
#pragma once

class GameObj;

// A band of uneven depth under the line, a second fill below that, and `dobj1` along the line itself.
// RenderPhysicsLineObject_Surface draws it.
void PreRenderPhysicsLineObject_Surface(GameObj& go);

// The same in parts of about 300 units, of which only those on the screen are drawn.
void PreRenderPhysicsLineObject_Surface_MultiPartAAAAA(GameObj& go);
void RenderPhysicsLineObject_Surface_MultiPart(GameObj& go);

// Filled from the line to the top of the screen.
void PreRenderPhysicsLineObject_Ceiling_PointsList(GameObj& go);
void RenderPhysicsLineObject_Ceiling_PointsList(GameObj& go);

// From point lists that are there: filled to the bottom of the screen, and as a thin line at a tenth of the
// size.
void RenderPhysicsLineObject_Surface_PointsList(GameObj& go);
void RenderPhysicsLineObject_Surface_PointsList_Minimap(GameObj& go);
