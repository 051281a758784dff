/*
 * Carries a new or deleted definition name through the editor's data. The Follow methods switch
 * the road editor's next piece at once, and a rename also reaches the defaults of spawners.
 * RenameInstances and RemoveInstances work on objects already placed in levels, roads and
 * templates, and on those copied in the multi mode. The old state is stored first, mostly as
 * callbacks on the last undo record, so that record must exist before the call and the storing
 * must come before the change.
 */
#include "EditorPackage/modes/library/DefinitionUses.h"

#include <algorithm>

#include "EditorPackage/RoadEditor/RoadLayout.h"
#include "EditorPackage/modes/multi/EditMode_Multi.h"
#include "EditorPackage/shell/PhysEditor.h"
#include "EditorPackage/widgets/EdConsole.h"
#include "core/ObjectParameters.h"
#include "core/Utils.h"
#include "level/Levels.h"
#include "objects/PhysObjs.h"

namespace {

// The parameter that names definitions: one, or several joined by +.
constexpr const char* spawned = "spawner_spawnobject";

// True when the text names it.
bool RenameIn(std::string& text, const std::string& oldName, const std::string& newName) {
    // Whole names are compared, so car does not touch cart. Renaming b to c turns a+b+a into
    // a+c+a.
    std::vector<std::string> names = Utils::Split(text, '+');
    if (std::ranges::count(names, oldName) == 0) return false;
    std::ranges::replace(names, oldName, newName);
    text = names[0];
    for (size_t i = 1; i < names.size(); ++i) text += "+" + names[i];
    return true;
}

// The spawner parameter is rewritten before the type name is looked at, so an object that matches
// in both ways gets both changes. True if either changed.
bool RenameIn(EdObj& obj, const std::string& oldName, const std::string& newName) {
    ObjParameter* made = obj.objParameters.GetParamInstance(spawned);
    const bool makesIt = made && made->value && RenameIn(*made->value, oldName, newName);
    if (obj.typeName != oldName) return makesIt;
    obj.typeName = newName;
    return true;
}

void OnUndo(std::function<void()> restore) {
    // Goes to the newest record; the list must not be empty.
    EditorUndo::undoList.back().alsoRestore.push_back(std::move(restore));
}

// Gives U back what no level holds.
template <class Value>
void RestoreOnUndo(Value& field) {
    // Keeps a reference to the field and a copy of its value, so the field must stay at its
    // address for as long as the undo record lives.
    OnUndo([&field, before = field] { field = before; });
}

EntityList& GetCopied() {
    return PhysEditor::editModeObj_Multi->copiedObjects;
}

// Must run before the first change. The snapshot takes in the levels; templates and copied objects
// are stored here one by one.
void RememberWhatIsPlaced() {
    EditorUndo::ExtendSnapshotToAllLevels();
    for (const auto& layout : Levels::templates)
        OnUndo([layout, objects = CloneAll(layout->instances), joints = layout->joints] {
            // The objects were cloned when this was recorded, so changes made to the originals
            // since then do not come back.
            layout->instances = objects;
            layout->joints = joints;
        });
    // This brings back only the list of pointers. The objects behind them are changed in place, so
    // the loop below keeps each one's type name and parameters.
    RestoreOnUndo(GetCopied());
    for (const EntityPtr& entity : GetCopied())
        if (const auto obj = std::dynamic_pointer_cast<EdObj>(entity))
            OnUndo([obj, typeName = obj->typeName, parameters = obj->objParameters] {
                obj->typeName = typeName;
                obj->objParameters = parameters;
            });
}

// Calls back with each list of objects and a word for where it is.
template <class Change>
void ForAllPlacedObjects(Change change) {
    for (size_t i = 0; i < Levels::list.size(); ++i) {
        Level& level = *Levels::list[i];
        change(level.instances, "level: " + std::to_string(i));
        // The objects of a road stand in a list of their own, and not every level has a road.
        if (level.roadLayout) change(level.roadLayout->GetObjects(), "level: " + std::to_string(i));
    }
    for (const auto& layout : Levels::templates) change(layout->instances, "template: " + layout->id);
}

}  // namespace

void DefinitionUses::FollowRename(const std::string& oldName, const std::string& newName) {
    RestoreOnUndo(RoadPlacement::currentPlacementObject);
    // Other pieces stay picked; only one that bore the old name is picked again under the new.
    if (RoadPlacement::currentPlacementObject == oldName) RoadPlacement::PickSinglePlacementObject(newName);

    for (const auto& definition : PhysObjs::objectDefs.list)
        for (size_t i = 0; i < definition->instanceParams.size(); ++i)
            if (definition->instanceParams[i] == spawned)
                RenameIn(definition->instanceParamsDefaults[i], oldName, newName);
    if (ObjParam* offered = ObjectParameters::GetObjectParamByName(spawned)) {
        RestoreOnUndo(*offered);
        RenameIn(offered->defaultValue, oldName, newName);
        // Here an entry is replaced only if it is the old name as a whole; the default above may
        // join several with +.
        std::ranges::replace(offered->valueList, oldName, newName);
    }
}

void DefinitionUses::FollowRemoval(const std::vector<std::string>& names) {
    // Stored before the test, so undo puts the piece back in either case.
    RestoreOnUndo(RoadPlacement::currentPlacementObject);
    if (std::ranges::count(names, RoadPlacement::currentPlacementObject) > 0)
        RoadPlacement::PickSinglePlacementObject("");
}

void DefinitionUses::RenameInstances(const std::string& oldName, const std::string& newName) {
    RememberWhatIsPlaced();
    int count = 0;
    ForAllPlacedObjects([&](auto& objects, const std::string& place) {
        for (const auto& obj : objects) {
            // An object counts once, even if both its type and its spawner parameter changed.
            if (!RenameIn(*obj, oldName, newName)) continue;
            EdConsole::AddText("renamed " + newName + " in " + place);
            ++count;
        }
    });
    // Copied objects are renamed too, but are left out of the count and the report.
    for (const EntityPtr& entity : GetCopied())
        if (auto* obj = dynamic_cast<EdObj*>(entity.get())) RenameIn(*obj, oldName, newName);
    EdConsole::AddText("renamed " + std::to_string(count) + " objects");
}

void DefinitionUses::RemoveInstances(const std::vector<std::string>& names) {
    // Goes by the object's own type name. Entities that are not an EdObj never match.
    const auto isGone = [&](const EditableObjectBase& entity) {
        const auto* obj = dynamic_cast<const EdObj*>(&entity);
        return obj && std::ranges::count(names, obj->typeName) > 0;
    };
    // Road and copied lists hold pointers, so the test is wrapped for them; EditorLevel::Remove
    // takes the plain one.
    const auto pointsToGone = [&](const auto& entity) { return isGone(*entity); };
    RememberWhatIsPlaced();
    for (const auto& level : Levels::list) {
        EditorLevel::Remove(*level, isGone);
        if (level->roadLayout) std::erase_if(level->roadLayout->GetObjects(), pointsToGone);
    }
    for (const auto& layout : Levels::templates) EditorLevel::Remove(*layout, isGone);
    std::erase_if(GetCopied(), pointsToGone);
}
