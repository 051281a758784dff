/*
 * Creates level objects from their definitions and keeps the table of physics materials. Both
 * public ways to add an object look up the definition, let Spawn build the object from it, and
 * only then call an init function, which thus finds position, look and parameters in place.
 * LoadPhysMaterials must run before materials are asked for by name, and needs the XML to be
 * loaded.
 */
#include "core/ExternalData.h"
#include "core/Utils.h"
#include "level/GameLayers.h"
#include "objects/GameObjects.h"
#include "objects/PhysObjs.h"
#include "physics/PhysObj_Material.h"
#include "render/TexturePackage/GraphicObjects.h"
#include "shell/Game.h"

namespace {

// An object with the look and the settings of its definition, but without a behaviour.
GameObj* Spawn(const PhysObj* definition, double x, double y, double rotation, double scale,
               const std::string& params, const std::string& id, bool xflip) {
    // Both callers rely on this test: a result that isn't null proves that the definition isn't
    // null either, so they may read its function names.
    if (!definition || definition->graphics.empty()) return nullptr;
    // Further graphics of the definition are ignored here.
    const PhysObj_Graphic& graphic = definition->graphics.front();

    GameObj& object = definition->staticGameObj ? GameObjects::AddStaticObj(x, y, Game::zsortoffset)
                                                : GameObjects::AddObj(x, y, Game::zsortoffset);
    // This parses the text into state that GetParam reads by name alone, so nothing that parses
    // other parameters may come between the two.
    Utils::GetParams(params);
    // Replaces the depth given at creation: the layer named by "game_layer" decides, and the
    // offset is added to it.
    object.zpos = GameLayers::GetZPosByName(Utils::GetParam("game_layer")) + Game::zsortoffset;
    object.dobj = GraphicObjects::GetDisplayObjByName(graphic.graphicName);
    object.frame = graphic.frame;
    // The angle comes from the placement, which takes scale and flip into account, so it need not
    // be the plain rotation.
    object.dir = Placement::InLevel({}, rotation, scale, xflip).angle;
    object.scale = scale;
    object.initParams = params;
    object.id = id;
    object.xflip = xflip;
    // These parameters come from the definition, whereas `initParams` belongs to this one object;
    // an init function can tell them apart.
    object.initFunctionVarString = definition->initFunctionParameters;
    return &object;
}

}  // namespace

std::vector<PhysObj_Material> Game::physMaterials;

void Game::LoadPhysMaterials() {
    // Emptied first, so that loading again replaces the materials instead of doubling them.
    physMaterials.clear();
    for (const XmlElement& element : ExternalData::MaterialsXML.Root().Children("material"))
        physMaterials.emplace_back().FromXML(element);
}

PhysObj_Material Game::GetPhysMaterialByName(std::string_view name) {
    // The first of several materials with the same name wins. The caller gets a copy, so changing
    // it leaves the table as it was.
    for (const PhysObj_Material& material : physMaterials)
        if (material.name == name) return material;
    Utils::traceerror("ERROR, missing physics material: ", name);
    return {};
}

GameObj* Game::AddGameObjectAt(std::string_view definitionName, double x, double y, double rotation,
                               double scale, const std::string& params, const std::string& id, bool xflip) {
    const PhysObj* definition = PhysObjs::objectDefs.FindByName(definitionName);
    GameObj* object = Spawn(definition, x, y, rotation, scale, params, id, xflip);
    if (object) object->CallInitFunction(definition->initFunctionName);
    return object;
}

GameObj* Game::AddSecondaryGameObjectAt(std::string_view definitionName, double x, double y, double rotation,
                                        double scale, const std::string& params, const std::string& id,
                                        bool xflip) {
    const PhysObj* definition = PhysObjs::objectDefs.FindByName(definitionName);
    GameObj* object = Spawn(definition, x, y, rotation, scale, params, id, xflip);
    if (!object) return nullptr;
    const std::string& functionName = definition->secondaryInitFunctionName;
    // A missing function isn't fatal: the object stays in the level without that call. An empty
    // name counts as none wanted and prints nothing; any other unknown name is reported.
    if (GameObj::HasInitFunction(functionName))
        object->CallInitFunction(functionName);
    else if (!functionName.empty())
        Utils::print("secondary init function doesn't exist: ", functionName);
    return object;
}
