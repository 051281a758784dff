#include "physics/terrain/TerrainLines.h"

#include <algorithm>

#include "core/PointMath.h"
#include "level/EdLine.h"
#include "level/PolyMaterials.h"
#include "modes2d/bike/SidePlayer.h"
#include "objects/InitFunctions.h"
#include "physics/Wind.h"
#include "physics/terrain/Grass.h"
#include "physics/terrain/LineDrawing.h"
#include "physics/terrain/TerrainView.h"
#include "render/TexturePackage/DisplayObj.h"
#include "render/gpu.h"
#include "shell/Game.h"

namespace {

void PreRenderPhysicsLineObject_Movable_Gpu_OwnBuffer(GameObj& go) {
    constexpr double bandWidth = 3;
    EdLine& line = *go.linkedPhysLine;
    line.DoTriangulation();
    line.CalcBoundingRectangle();
    line.MakeLineTriangleList(bandWidth);
    go.gpuTriListIndex = gpu::MakeIndieTriangleList(line.triangleList, line.uvList);
    go.gpuTriListIndex1 = gpu::MakeIndieTriangleList(line.lineTriangleList, line.lineUvList);
}

struct MovableLine {
    Point pivotPoint;  // where its body's origin lay as it was drawn
};

// It keeps the fill of a standard line, and draws no band.
void PreRenderPhysicsLineObject_Movable_Gpu(GameObj& go) {
    go.kind.Add(MovableLine{{go.linkedPhysLine->centrex, go.linkedPhysLine->centrey}});
}

void RenderFillAndBand(const GameObj& go, int blendMode) {
    const std::optional<Rectangle>& bounds = go.linkedPhysLine->boundingRectangle;
    if (!bounds || !TerrainView::IsOnScreen(*bounds)) return;
    gpu::SetCurrentBlendMode(blendMode);
    TerrainView::DrawList(TerrainView::GetShift3D(), go.gpuTriListIndex, go.dobj, go.frame);
    TerrainView::DrawList(TerrainView::GetShift3D(), go.gpuTriListIndex1, go.dobj, go.frame1);
    gpu::SetCurrentBlendMode(gpu::BLENDMODE_ALPHA);
}

// Nothing grows on mud, ice and water.
void InitBareLine(GameObj& go) {
    InitGameObjLine_Standard(go);
    go.preRenderFunction1 = {};
}

void OnHitWater(GameObj* other) {
    if (!other || other->name != "player") return;
    if (SidePlayer* player = SidePlayer::Of(other)) player->PlayerInWater();
}

void InitGameObjLine_Standard_Water(GameObj& go) {
    InitBareLine(go);
    go.collisionType = "water";
    go.onHitFunction = OnHitWater;
    go.onHitPersistFunction = OnHitWater;
    WaterLine& water = go.kind.Add<WaterLine>();
    for (Point point : go.linkedPhysLine->GetOutline())
        water.waterHighestPoint = std::min(water.waterHighestPoint, point.y);
}

void InitGameObjLine_Wind(GameObj& go) {
    InitGameObjLine_Standard(go);
    go.name = go.collisionType = "wind";
    Wind& wind = go.kind.Add<Wind>();
    const auto OnHit_WindLine = [&go, &wind](GameObj* other) { wind.Push(other, GetWindAngle(go)); };
    go.updateFunction = [&wind] { wind.EndTick(); };
    go.onHitFunction = OnHit_WindLine;
    go.onHitPersistFunction = OnHit_WindLine;
}

void InitGameObjLine_Standard_KeepActive(GameObj& go) {
    InitGameObjLine_Standard(go);
    go.keepAwakeFunction = [&go] { go.KeepAwake_Constant(); };
}

void InitGameObjLine_Invisible(GameObj& go) {
    InitGameObjLine_Standard(go);
    go.visible = false;
}

void InitGameObjLine_Death(GameObj& go) {
    InitGameObjLine_Invisible(go);
    go.collisionType = "death";
}

void InitGameObjLine_Movable(GameObj& go) {
    InitGameObjLine_Standard(go);
    go.name = "movable";
    PreRenderPhysicsLineObject_Movable_Gpu(go);
    go.renderFunction = [&go] { RenderPhysicsLineObject_Movable_Gpu(go); };
}

void InitGameObjLine_ScrollArea(GameObj& go) {
    go.visible = false;
    go.linkedPhysLine->CalcBoundingRectangle();
    Game::boundingRectangle = go.linkedPhysLine->boundingRectangle.value_or(Game::boundingRectangle);
}

void InitGameObjLine_Path(GameObj& go) {
    go.RemoveObject();
}

}  // namespace

void InitGameObjLine_Standard(GameObj& go) {
    go.NeverClip();
    go.collisionType = "normal";
    go.renderFunction = [&go] { RenderPhysicsLineObject_Movable_Gpu_OwnBuffer_Alpha(go); };
    PreRenderPhysicsLineObject_Movable_Gpu_OwnBuffer(go);
    go.preRenderFunction1 = [&go] { PreRenderPhysicsLineObject_Movable_GrassSurface(go); };
    go.name = "poly";
    go.frame = go.polyMaterial->fillFrame;
    go.frame1 = go.polyMaterial->fillFrame1;
}

void PreRenderPhysicsLineObject_Movable_GrassSurface(GameObj& go) {
    const GrassyLine* grass = go.kind.Find<GrassyLine>();
    if (!grass) return;
    const std::vector<Point> points = go.linkedPhysLine->GetOutline();
    for (size_t i = 0; i + 1 < points.size(); ++i) Grass::AddLine(points[i], points[i + 1], grass->grassName);
}

void RenderPhysicsLineObject_Movable_Gpu_OwnBuffer_Alpha(GameObj& go) {
    RenderFillAndBand(go, gpu::BLENDMODE_ALPHA);
}

void RenderPhysicsLineObject_Movable_Gpu_OwnBuffer(GameObj& go) {
    RenderFillAndBand(go, gpu::BLENDMODE_SOLID);
}

void RenderPhysicsLineObject_Movable_Gpu(GameObj& go) {
    const EdLine& line = *go.linkedPhysLine;
    const gpuTriList* list = gpu::GetTriangleList(go.gpuTriListIndex);
    const MovableLine* movable = go.kind.Find<MovableLine>();
    if (!list || !movable || !go.dobj || !line.boundingRectangle) return;
    const double reach = Length({line.boundingRectangle->width, line.boundingRectangle->height});
    if (!TerrainView::IsOnScreen({go.xpos - reach, go.ypos - reach, 2 * reach, 2 * reach})) return;

    Matrix3D matrix;
    matrix.Translate(-movable->pivotPoint.x, -movable->pivotPoint.y);
    matrix.Rotate(go.dir);
    matrix.Translate(go.xpos, go.ypos);
    gpu::SetCurrentBlendMode(gpu::BLENDMODE_SOLID);
    gpu::RenderTriangleList(matrix.Then(TerrainView::GetShift3D()), go.dobj->GetTexture(int(go.frame)),
                            list->indices, list->vertices, list->vertices_extra);
    gpu::SetCurrentBlendMode(gpu::BLENDMODE_ALPHA);
}

int GetLineIndexByName(std::string_view name) {
    return Game::GetLineIndexByName(name);
}

const LineInitFunctions terrainLineFunctions{
    {"InitGameObjLine_Standard", InitGameObjLine_Standard},
    {"InitGameObjLine_Standard_Grass", InitGameObjLine_Standard},
    {"InitGameObjLine_Standard_Mud", InitBareLine},
    {"InitGameObjLine_Standard_Ice", InitBareLine},
    {"InitGameObjLine_Standard_Water", InitGameObjLine_Standard_Water},
    {"InitGameObjLine_Standard_KeepActive", InitGameObjLine_Standard_KeepActive},
    {"InitGameObjLine_Invisible", InitGameObjLine_Invisible},
    {"InitGameObjLine_Death", InitGameObjLine_Death},
    {"InitGameObjLine_Movable", InitGameObjLine_Movable},
    {"InitGameObjLine_Wind", InitGameObjLine_Wind},
    {"InitGameObjLine_ScrollArea", InitGameObjLine_ScrollArea},
    {"InitGameObjLine_Path", InitGameObjLine_Path},
};
