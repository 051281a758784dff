/*
 * Owns the one open panel and passes its edits on to whoever opened it. Each edit runs from
 * BeforeChange, which takes the snapshot, to DoChangedCallback, which reports it and makes ready
 * for the next.
 */
#include "EditorPackage/widgets/EditParamUI/EditParams.h"

#include "EditorPackage/shell/PhysEditor.h"
#include "EditorPackage/widgets/EditParamUI/EditParam_ListBox.h"

namespace {

std::unique_ptr<EditParam_ListBox> listBoxContainer;
EditParams::Callback parameterChangedCallback;
EditParams::Snapshot snapshot;
bool isChanging = false;

void ListBoxClosed() {
    EditParams::ClearParameterListBox();
}

}  // namespace

void EditParams::AddParameterListBox(std::shared_ptr<ObjParameters> parameters, Callback changed,
                                     Snapshot takeSnapshot) {
    ClearParameterListBox();
    parameterChangedCallback = std::move(changed);
    snapshot = std::move(takeSnapshot);
    isChanging = false;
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

void EditParams::BeforeChange() {
    // Only the first call of an edit takes a snapshot, so a control may call this early and
    // SetValue again later.
    if (!std::exchange(isChanging, true) && snapshot) snapshot();
}

void EditParams::DoChangedCallback(ObjParameter edited) {
    isChanging = false;
    // Copied, because the callback may open another panel and so replace the stored one.
    if (const Callback callback = parameterChangedCallback) callback(edited);
}
