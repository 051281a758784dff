// The ground that bikes ride on: open lines and polygons, dressed as the level's backdrop says.
#include "level/PolyMaterials.h"
#include "objects/InitFunctions.h"
#include "physics/terrain/GameObjPolyRenderer.h"
#include "render/TexturePackage/GraphicObjects.h"

namespace {

// Has to run before the triangles are made, because they take their range of the picture from
// `dobj3`. The line's material must be set by then, as its frames are read without a check.
void InitGround(GameObj& go) {
    go.NeverClip();
    go.name = "surface";
    go.frame = go.polyMaterial->fillFrame;
    go.frame1 = go.polyMaterial->fillFrame1;
    go.frame2 = go.polyMaterial->fillFrame2;
    go.dobj3 = GraphicObjects::GetDisplayObjByName("SurfaceTextures");
}

void RenderGameObjLine_Surface(GameObj& go) {
    GameObjPolyRenderer::RenderPhysicsLineObject_Surface_Gpu(go);
}

void InitGameObjLine_Surface(GameObj& go) {
    InitGround(go);
    GameObjPolyRenderer::PreRenderPhysicsLineObject_Surface_Gpu(go);
    // The function keeps a reference to the object, so the object must stay at its address while
    // it can be drawn.
    go.renderFunction = [&go] { RenderGameObjLine_Surface(go); };
}

void RenderGameObjLine_SurfacePoly(GameObj& go) {
    GameObjPolyRenderer::RenderPhysicsLineObject_SurfacePoly_Gpu(go);
}

void InitGameObjLine_SurfacePoly(GameObj& go) {
    InitGround(go);
    // Building happens once, here; later draws only use the lists that this leaves on the GPU.
    GameObjPolyRenderer::PreRenderPhysicsLineObject_SurfacePoly_Gpu(go);
    go.renderFunction = [&go] { RenderGameObjLine_SurfacePoly(go); };
}

}  // namespace

const LineInitFunctions groundLineFunctions{
    {"InitGameObjLine_Surface", InitGameObjLine_Surface},
    {"InitGameObjLine_SurfacePoly", InitGameObjLine_SurfacePoly},
};
