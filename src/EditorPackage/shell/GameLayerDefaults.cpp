/*
 * Overwrites the game_layer parameter of entities: an object takes the default of its definition,
 * other entities that of their current poly material, and joints are passed over. The run over all
 * levels takes one undo snapshot first, then makes each level current in turn and puts the edited
 * one back at the end.
 */
#include "EditorPackage/shell/GameLayerDefaults.h"

#include "EditorPackage/shell/EditorUndo.h"
#include "EditorPackage/widgets/EdConsole.h"
#include "EditorPackage/widgets/EditParamUI/EditParams.h"
#include "level/GameLayers.h"
#include "level/Levels.h"
#include "level/PolyMaterials.h"
#include "objects/PhysObj.h"

namespace {

void SetDefaultGameLayer(EditableObjectBase& entity) {
    if (entity.classType == "joint") return;  // it lies in none
    if (!entity.objParameters.Exists("game_layer"))
        return EdConsole::AddWarning("game_layer doesn't exist on object " + entity.classType);

    if (const auto* obj = dynamic_cast<const EdObj*>(&entity)) {
        if (!obj->GetDefinition()) return EdConsole::AddWarning("object not found " + obj->typeName);
        const std::string layer = obj->GetDefinition()->GetInstanceParamDefault("game_layer");
        entity.objParameters.SetParam("game_layer", layer);
        // The name has been stored by now even when no such layer is defined; this only warns.
        if (!GameLayers::GetByName(layer))
            EdConsole::AddWarning("Game Layer not defined " + obj->typeName + " layer: " + layer);
    } else if (const PolyMaterial* material = entity.GetCurrentPolyMaterial()) {
        entity.objParameters.SetParam("game_layer", material->defaultGameLayer);
    }
}

}  // namespace

void GameLayerDefaults::SetDefaultGameLayers(const EntityList& entities) {
    for (const EntityPtr& entity : entities) SetDefaultGameLayer(*entity);
}

void GameLayerDefaults::SetAllLevelsAllObjectsDefaultGameLayers() {
    EditorUndo::UndoTakeSnapshotOfAllLevels();
    const int edited = EditorLevel::currentLevel;
    for (int i = 0; i < int(Levels::list.size()); ++i) {
        // GetAllObjectsList takes no index, so the level is switched directly. GoToLevel would
        // also leave and enter the mode each time.
        EditorLevel::currentLevel = i;
        const EntityList all = EditorLevel::GetAllObjectsList();
        EdConsole::AddText(std::to_string(all.size()) + " objects selected.");
        SetDefaultGameLayers(all);
    }
    EditorLevel::currentLevel = edited;
    EditParams::ClearParameterListBox();
    EdConsole::AddText("Set All Levels All Objects Default Game Layers");
}
