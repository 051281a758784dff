#include "physics/LineObject.h"

#include <algorithm>

#include "core/PointMath.h"
#include "level/EdLine.h"
#include "level/GameLayers.h"
#include "level/PolyMaterials.h"
#include "objects/GameObj.h"
#include "physics/PhysObj_Material.h"
#include "physics/terrain/LineDrawing.h"
#include "render/TexturePackage/GraphicObjects.h"
#include "shell/Game.h"

namespace {

// From its body's origin to the farthest point of what it fills.
double GetReach(const EdLine& line) {
    double reach = 0;
    for (Point point : line.GetEarth())
        reach = std::max(reach, Length(point - Point{line.centrex, line.centrey}));
    return reach;
}

}  // namespace

void InitPhysicsLineObject(GameObj& go, EdLine& line) {
    const PolyMaterial& material = *line.GetCurrentPolyMaterial();
    go.isPolyObject = true;
    go.linkedPhysLine = &line;
    go.polyMaterial = &material;
    go.id = line.id;
    go.zpos = GameLayers::GetZPosByName(line.objParameters.GetValueString("game_layer"));
    go.dobj = GraphicObjects::GetDisplayObjByName(material.graphicName);
    go.frame = material.fillFrame;
    go.clipFunction = [&go, reach = GetReach(line)] { return go.IsOutOfSight(reach); };
    go.renderFunction = [&go] { RenderPhysicsLineObject(go); };
    go.renderShadowFunction = [&go] { RenderPhysicsLineObjectShadow(go); };
    go.CallInitFunction(material.initFunctionName);
}

void InitPhysicsLineObject_Engine(GameObj& go, EdLine& line, const std::shared_ptr<RigidBody>& body) {
    go.phys_bodies.clear();
    if (body) go.phys_bodies.push_back(body);
    InitPhysicsLineObject(go, line);
}

void SetPolysMaterial_Engine(std::string_view materialName) {
    Game::GetPhysMaterialByName(materialName);
}
