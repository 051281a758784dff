#include "EditorPackage/widgets/EditParamUI/EditParams.h"

#include "EditorPackage/shell/PhysEditor.h"
#include "EditorPackage/widgets/EditParamUI/EditParam_EditItem_Base.h"
#include "core/ObjectParameters.h"
#include "core/Utils.h"

namespace {

constexpr double columnBottom = Defs::displayarea_h - 20;

ClipPtr listBoxContainer;
std::vector<std::shared_ptr<EditParam_EditItem_Base>> items;
EditParams::Callback parameterChangedCallback;

std::shared_ptr<EditParam_EditItem_Base> MakeItem(const std::string& parameterName) {
    const ObjParam* definition = ObjectParameters::GetObjectParamByName(parameterName);
    if (!definition)
        Utils::print("undefined edit item type. ERROR");
    else if (const auto* make = EditItemKinds::Find(definition->type))
        return (*make)();
    else
        Utils::print("unhandled edit item type: ", definition->type);
    return (*EditItemKinds::Find("text"))();
}

void SetParameters(const std::shared_ptr<ObjParameters>& parameters) {
    double height = 0;
    for (size_t i = 0; i < parameters->list.size(); ++i) {
        const auto item = items.emplace_back(MakeItem(parameters->list[i].name));
        item->Create(parameters, i, listBoxContainer);
        item->clip->y = height;
        height += item->clip->Height();
    }
    for (const auto& item : items) item->clip->y += columnBottom - height;
}

}  // namespace

void EditParams::AddParameterListBox(std::shared_ptr<ObjParameters> parameters, Callback changed) {
    ClearParameterListBox();
    parameterChangedCallback = std::move(changed);
    if (!parameters) return;

    listBoxContainer = PhysEditor::editorClip->AddClip("listBox", PhysEditor::GetListBoxXpos(), 0);
    Widgets::StopClicks(*listBoxContainer);
    listBoxContainer->On(EventType::KeyDown, [](DisplayEvent& event) {
        event.StopPropagation();  // what is typed is no command
        if (event.keyCode == KeyReader::KEY_ESCAPE) ClearParameterListBox();
    });
    SetParameters(parameters);
}

void EditParams::ClearParameterListBox() {
    if (!listBoxContainer) return;
    std::exchange(listBoxContainer, nullptr)->RemoveFromParent();
    items.clear();
    PhysEditor::isEntering = false;
}

bool EditParams::IsOpen() {
    return listBoxContainer != nullptr;
}

void EditParams::DoChangedCallback(ObjParameter edited) {
    if (const Callback callback = parameterChangedCallback) callback(edited);
}
