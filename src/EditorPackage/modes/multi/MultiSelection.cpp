// What is selected, and the parameters of all of it as one set in the panel.
#include <algorithm>

#include "EditorPackage/modes/multi/EditMode_Multi.h"
#include "EditorPackage/shell/GameLayerDefaults.h"
#include "EditorPackage/shell/PhysEditor.h"
#include "EditorPackage/widgets/EdConsole.h"
#include "objects/PhysObj.h"

namespace {

// Item is worked out from the list alone, so the second argument may be anything that converts to
// it.
template <class Item>
bool Holds(const std::vector<Item>& list, const std::type_identity_t<Item>& item) {
    return std::ranges::find(list, item) != list.end();
}

}  // namespace

void EditMode_Multi::Select(EntityList entities, bool refresh) {
    selectedObjects = std::move(entities);
    // The steps belong to the selection that is being replaced. Adding or removing a single entity
    // leaves them, so J can go on from where it was.
    steps.clear();
    if (refresh) SetSelectedParameters();
}

void EditMode_Multi::ForgetEntities() {
    ClearSelected();
    hoveredObj = nullptr;
}

// A null, as from a click that hit nothing, is ignored, and an entity already held isn't added
// twice. Its place in the list counts, since LineUp measures from the first ones.
void EditMode_Multi::AddToSelected(const EntityPtr& entity, bool refresh) {
    if (!entity) return;
    if (!Holds(selectedObjects, entity)) selectedObjects.push_back(entity);
    if (refresh) SetSelectedParameters();
}

void EditMode_Multi::RemoveFromSelected(const EntityPtr& entity) {
    // Erasing keeps the order of the rest, so if the first one goes, the second takes over as the
    // one to align with.
    std::erase(selectedObjects, entity);
    SetSelectedParameters();
}

void EditMode_Multi::ToggleSelected(const EntityPtr& entity) {
    if (Holds(selectedObjects, entity))
        RemoveFromSelected(entity);
    else
        AddToSelected(entity);
}

void EditMode_Multi::SelectAll() {
    Select(PhysEditor::GetAllObjectsList());
    EdConsole::AddText(std::to_string(selectedObjects.size()) + " objects selected.");
}

// With refresh false the panel keeps its old contents, so a caller that passes it has to refresh
// once the box is done.
void EditMode_Multi::SelectInDragBox(bool refresh) {
    Select(PhysEditor::DragBoxAnyObject(dragBox.GetDragRectangle()), refresh);
}

// Leaves out lines and joints, and keeps the order of selection.
EdObjList EditMode_Multi::GetSelectedEdObjs() const {
    EdObjList objects;
    for (const EntityPtr& entity : selectedObjects)
        if (const EdObjPtr obj = std::dynamic_pointer_cast<EdObj>(entity)) objects.push_back(obj);
    return objects;
}

std::vector<std::string> EditMode_Multi::GetSelectedLibClasses() const {
    std::vector<std::string> classes;
    for (const EdObjPtr& obj : GetSelectedEdObjs()) {
        const PhysObj* definition = obj->GetDefinition();
        // An object without a definition has no class to give and is passed over.
        if (definition && !Holds(classes, definition->libraryClass))
            classes.push_back(definition->libraryClass);
    }
    return classes;
}

void EditMode_Multi::SelectAllWithSameLibClass() {
    // Collected before the loop, which itself adds to the selection. With no classes found,
    // nothing is added.
    const std::vector<std::string> classes = GetSelectedLibClasses();
    for (const EdObjPtr& obj : GetCurrentLevelInstances()) {
        const PhysObj* definition = obj->GetDefinition();
        // No refresh for each one: the panel is built once after the loop, not again for every
        // object found.
        if (definition && Holds(classes, definition->libraryClass)) AddToSelected(obj, false);
    }
    SetSelectedParameters();

    std::string text = "Selected " + std::to_string(selectedObjects.size()) + " objects with lib class(s): ";
    for (const std::string& name : classes) text += name + "/";
    EdConsole::AddText(text);
}

void EditMode_Multi::SetSelectedParameters() {
    // An empty selection must clear the panel, or it would go on showing parameters of entities no
    // longer selected.
    if (selectedObjects.empty()) return EditParams::ClearParameterListBox();
    const auto selectedParameters = std::make_shared<ObjParameters>();
    for (const EntityPtr& entity : selectedObjects) {
        selectedParameters->AddMultiParameters(&entity->objParameters);
        // The optional lives only for this turn of the loop, so AddMultiParameters must not hold
        // on to its address.
        if (const auto standard = entity->GetStandardParameters())
            selectedParameters->AddMultiParameters(&*standard);
    }
    EditParams::AddParameterListBox(selectedParameters,
                                    [this](ObjParameter& edited) { ParameterChanged(edited); });
}

// Passes one edit in the panel on to each selected entity, both as one of its own parameters and
// as a standard one.
void EditMode_Multi::ParameterChanged(const ObjParameter& parameter) {
    for (const EntityPtr& entity : selectedObjects) {
        entity->objParameters.SetParam(parameter.name, parameter.value.value_or(""));
        entity->SetStandardParameter(parameter);
        // After SetParam, so that the material looked up is the new one; the layers are then set
        // for this entity alone.
        if (parameter.name == "line_material" && entity->GetCurrentPolyMaterial())
            GameLayerDefaults::SetDefaultGameLayers({entity});
    }
    // Builds the set again, as the edit may have changed more than the one parameter, such as the
    // layers.
    SetSelectedParameters();
}
