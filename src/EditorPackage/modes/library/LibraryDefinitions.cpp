// Selecting definitions in the library, and changing, duplicating and deleting them.
#include <algorithm>

#include "EditorPackage/modes/library/DefinitionUses.h"
#include "EditorPackage/modes/library/EditMode_Library.h"
#include "EditorPackage/shell/PhysEditor.h"
#include "EditorPackage/widgets/EdConsole.h"
#include "EditorPackage/widgets/EdModalDialog.h"
#include "objects/PhysObjs.h"
#include "platform/Xml.h"

namespace {

// Says so when it isn't.
bool IsNameFree(const std::string& name) {
    if (name.empty()) {
        EdConsole::AddRefusal("A definition needs a name");
        return false;
    }
    if (!PhysObjs::objectDefs.FindByName(name)) return true;
    EdConsole::AddRefusal("Can't change name, object already exists: " + name);
    return false;
}

// A new name holds whatever the answer to the question.
bool VerifyParameterChange(const std::string& currentName, const std::string& parameter,
                           const std::string& value) {
    if (parameter != "po_name") return true;
    if (!IsNameFree(value)) return false;
    DefinitionUses::FollowRename(currentName, value);
    EdModalDialog::Start(
        "Rename instances in ALL levels?", currentName + "->" + value,
        [verify_origname = currentName, verify_value = value](const EdModalDialogResult& result) {
            if (result.yes) DefinitionUses::RenameInstances(verify_origname, verify_value);
        });
    return true;
}

}  // namespace

bool EditMode_Library::IsInSelectedList(const Definition& definition) const {
    return std::ranges::find(selectedObjects, definition) != selectedObjects.end();
}

void EditMode_Library::ToggleSelected(const Definition& definition) {
    if (!definition) return;
    if (std::erase(selectedObjects, definition) == 0) selectedObjects.push_back(definition);
    SetSelectedParameters();
}

void EditMode_Library::ClearSelected() {
    selectedObjects.clear();
    SetSelectedParameters();
}

void EditMode_Library::SetSelectedParameters() {
    if (selectedObjects.empty() || isTemplateMode) return EditParams::ClearParameterListBox();
    const auto selectedParameters = std::make_shared<ObjParameters>();
    for (const Definition& definition : selectedObjects) {
        definition->SetObjParameters();
        selectedParameters->AddMultiParameters(&definition->objParameters);
    }
    EditParams::AddParameterListBox(
        selectedParameters, [this](ObjParameter& edited) { ParameterChanged(edited); },
        PhysEditor::UndoTakeSnapshotOfLibrary);
}

void EditMode_Library::ParameterChanged(const ObjParameter& parameter) {
    const std::string value = parameter.value.value_or("");
    for (const Definition& definition : selectedObjects) {
        ObjParameters& own = definition->objParameters;
        if (own.Exists(parameter.name) && VerifyParameterChange(definition->name, parameter.name, value))
            own.SetParam(parameter.name, value);
        definition->SetFromObjParameters();
    }
    SetSelectedParameters();
}

void EditMode_Library::AddMenu() {
    PhysEditor::menuBar->StartAdd();
    ButtonMenu& menu = PhysEditor::menuBar->AddMenu("LIBRARY");
    menu.AddButton("Edit Defaults", [this] {
        if (selectedObjects.size() == 1) defaultsPopup.StartPopup(PhysEditor::editorClip);
    });
    menu.AddButton("Duplicate Selected", [this] { DuplicateSelected(); });
    menu.AddButton("Delete Selected", [this] { DeleteSelected(); });
}

void EditMode_Library::DuplicateSelected() {
    if (selectedObjects.size() != 1) return;
    EdModalDialog::Start("Enter Duplicate Name", selectedObjects[0]->name + "_clone",
                         [this](const EdModalDialogResult& result) {
                             if (result.yes) AddDuplicate(result.resultString);
                         });
}

void EditMode_Library::AddDuplicate(const std::string& name) {
    if (selectedObjects.size() != 1 || !IsNameFree(name)) return;
    PhysEditor::UndoTakeSnapshotOfLibrary();
    const Definition copy = std::make_shared<PhysObj>();
    copy->FromXml(XmlDocument(selectedObjects[0]->ToXML()).Root());
    copy->name = name;

    std::vector<Definition>& list = PhysObjs::objectDefs.list;
    const auto source = std::ranges::find(list, selectedObjects[0]);
    list.insert(source == list.end() ? source : source + 1, copy);
    InitLibraryFilter();
    selectedObjects = {copy};
    SetSelectedParameters();
}

void EditMode_Library::DeleteSelected() {
    if (!selectedObjects.empty()) PhysEditor::UndoTakeSnapshotOfLibrary();
    std::vector<std::string> deleted;
    for (const Definition& definition : selectedObjects) {
        deleted.push_back(definition->name);
        EdConsole::AddText("deleted " +
                           std::to_string(PhysObjs::objectDefs.FindIndexByName(definition->name)));
        PhysObjs::objectDefs.Remove(definition.get());
    }
    if (!deleted.empty()) DefinitionUses::FollowRemoval(deleted);
    ClearSelected();
    UpdateLibraryPieces();
    EdModalDialog::Start("Remove instances in ALL levels?", "",
                         [this, deleted](const EdModalDialogResult& result) {
                             if (!result.yes) return;
                             if (!deleted.empty()) DefinitionUses::RemoveInstances(deleted);
                             InitLibraryFilter();
                         });
}
