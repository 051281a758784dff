#include "core/ExternalData.h"
#include "core/Utils.h"
#include "level/GameLayers.h"
#include "objects/GameObjects.h"
#include "objects/PhysObjs.h"
#include "physics/PhysObj_Material.h"
#include "render/TexturePackage/GraphicObjects.h"
#include "shell/Game.h"

std::vector<PhysObj_Material> Game::physMaterials;

void Game::LoadPhysMaterials() {
    physMaterials.clear();
    for (const XmlElement& element : ExternalData::MaterialsXML.Root().Children("material"))
        physMaterials.emplace_back().FromXML(element);
}

PhysObj_Material Game::GetPhysMaterialByName(std::string_view name) {
    for (const PhysObj_Material& material : physMaterials)
        if (material.name == name) return material;
    Utils::traceerror("ERROR, missing physics material: ", name);
    return {};
}

GameObj* Game::AddGameObjectAt(std::string_view definitionName, double x, double y, double rotation,
                               double scale, const std::string& params, const std::string& id, bool xflip) {
    const PhysObj* definition = objectDefs.FindByName(definitionName);
    if (!definition || definition->graphics.empty()) return nullptr;
    const PhysObj_Graphic& graphic = definition->graphics.front();

    GameObj& object = definition->staticGameObj ? GameObjects::AddStaticObj(x, y, zsortoffset)
                                                : GameObjects::AddObj(x, y, zsortoffset);
    Utils::GetParams(params);  // the init function reads them, too
    object.zpos = GameLayers::GetZPosByName(Utils::GetParam("game_layer")) + zsortoffset;
    object.dobj = GraphicObjects::GetDisplayObjByName(graphic.graphicName);
    object.frame = graphic.frame;
    object.dir = Utils::DegToRad(rotation);
    object.scale = scale;
    object.initParams = params;
    object.id = id;
    object.xflip = xflip;
    object.initFunctionVarString = definition->initFunctionParameters;
    object.CallInitFunction(definition->initFunctionName);
    return &object;
}
