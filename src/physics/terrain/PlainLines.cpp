// Kinds of line that none of the game's materials names: a level's own material can.
#include <algorithm>

#include "core/Utils.h"
#include "game/GameVars.h"
#include "level/EdLine.h"
#include "objects/InitFunctions.h"
#include "physics/LineObject.h"
#include "physics/terrain/LineDrawing.h"
#include "physics/terrain/TerrainLines.h"
#include "render/TexturePackage/GraphicObjects.h"

namespace {

void DoNoRender() {}

void InitGameObjLine_Background(GameObj& go) {
    go.name = "background";
    go.zpos = 1000;
    PreRenderPhysicsLineObject_Background(go);
    go.renderFunction = [&go] { RenderPhysicsLineObject_Surface(go); };
}

void InitGameObjLine_Null(GameObj& go) {
    go.frame = 0;
}

void InitGameObjLine_Sticky(GameObj& go) {
    Utils::print("InitGameObjLine_Sticky");
    go.name = "sticky";
    go.frame = 3;
}

void InitPhysObj_Death(GameObj& go) {
    go.health = go.maxHealth = 100;
    go.name = "death";
    go.collisionType = "killzombie_all";
}

void InitGameObjLine_Wood(GameObj& go) {
    Utils::print("InitGameObjLine_Wood");
    go.name = "grass";
    SetPolysMaterial_Engine("average");
    const int number = go.linkedPhysLine->objParameters.GetValueInt("line_background_frame");
    const int frames = go.dobj ? go.dobj->GetNumFrames() : 0;
    go.frame = std::max(std::min(number, frames), 1) - 1;
}

auto WithMaterial(const char* message, int frame, const char* material) {
    return [=](GameObj& go) {
        Utils::print(message);
        go.frame = frame;
        SetPolysMaterial_Engine(material);
    };
}

void InitGameObjLine_NonCollision(GameObj& go) {
    go.SetBodyCollisionMask(0, 0);
}

void PreRenderPhysicsLineObject_Static(GameObj& go) {
    go.linkedPhysLine->DoTriangulation();
}

void InitGameObjLine_Decor(GameObj& go) {
    go.collisionType = "normal";
    PreRenderPhysicsLineObject_Static(go);
    go.renderFunction = DoNoRender;
    go.frame = GameVars::dirtFrame;
}

void InitGameObjLine_Mud(GameObj& go) {
    InitGameObjLine_Decor(go);
    go.dobj2 = GraphicObjects::GetDisplayObjByName("FillSoilEdge");
}

void InitGameObjLine_Standard_Old(GameObj& go) {
    InitGameObjLine_Decor(go);
    go.name = "border";
    go.frame = GameVars::grassFrame;
    go.dobj1 = GraphicObjects::GetDisplayObjByName("grass_rough");
    go.dobj2 = GraphicObjects::GetDisplayObjByName("FillEdge");
    go.kind.Add<GrassyLine>({"grass_rough"});
    go.preRenderFunction1 = [&go] { PreRenderPhysicsLineObject_Movable_GrassSurface(go); };
}

void InitGameObjLine_UpperSurface(GameObj& go) {
    go.name = "grass";
    go.renderFunction = DoNoRender;
}

}  // namespace

const LineInitFunctions plainLineFunctions{
    {"InitGameObjLine_Background", InitGameObjLine_Background},
    {"InitGameObjLine_Null", InitGameObjLine_Null},
    {"InitGameObjLine_Sticky", InitGameObjLine_Sticky},
    {"InitGameObjLine_Wood", InitGameObjLine_Wood},
    {"InitGameObjLine_Grassy", InitGameObjLine_Wood},
    {"InitGameObjLine_Smooth", WithMaterial("InitGameObjLine_Smooth", 2, "smooth")},
    {"InitGameObjLine_Bouncy", WithMaterial("InitGameObjLine_Bouncy", 2, "bouncy")},
    {"InitGameObjLine_Icy", WithMaterial("InitGameObjLine_Icy", 3, "smooth")},
    {"InitGameObjLine_NonCollision", InitGameObjLine_NonCollision},
    {"InitGameObjLine_Standard_Old", InitGameObjLine_Standard_Old},
    {"InitGameObjLine_Mud", InitGameObjLine_Mud},
    {"InitGameObjLine_Decor", InitGameObjLine_Decor},
    {"InitGameObjLine_UpperSurface", InitGameObjLine_UpperSurface},
};
const InitFunctions deathFunctions{{"InitPhysObj_Death", InitPhysObj_Death}};
