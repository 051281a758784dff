#include "EditorPackage/widgets/EditParamUI/EditParams.h"

#include "EditorPackage/shell/PhysEditor.h"
#include "EditorPackage/widgets/EditParamUI/EditParam_ListBox.h"

namespace {

std::unique_ptr<EditParam_ListBox> listBoxContainer;
EditParams::Callback parameterChangedCallback;

void ListBoxClosed() {
    EditParams::ClearParameterListBox();
}

}  // namespace

void EditParams::AddParameterListBox(std::shared_ptr<ObjParameters> parameters, Callback changed) {
    ClearParameterListBox();
    parameterChangedCallback = std::move(changed);
    listBoxContainer = std::make_unique<EditParam_ListBox>(*PhysEditor::editorClip, ListBoxClosed);
    listBoxContainer->SetPos(PhysEditor::GetListBoxXpos(), 0);
    listBoxContainer->SetParameters(parameters);
}

void EditParams::ClearParameterListBox() {
    if (!listBoxContainer) return;
    listBoxContainer.reset();
    PhysEditor::isEntering = false;
}

bool EditParams::IsOpen() {
    return listBoxContainer != nullptr;
}

void EditParams::DoChangedCallback(ObjParameter edited) {
    if (const Callback callback = parameterChangedCallback) callback(edited);
}
