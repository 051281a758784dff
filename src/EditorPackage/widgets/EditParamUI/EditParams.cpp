#include "EditorPackage/widgets/EditParamUI/EditParams.h"

#include "EditorPackage/shell/PhysEditor.h"
#include "EditorPackage/widgets/EditParamUI/EditParam_EditItem_Base.h"
#include "core/ObjectParameters.h"
#include "core/Utils.h"

namespace {

constexpr double columnBottom = Defs::displayarea_h - 20;
constexpr double columnHeight = columnBottom - 16;  // up to the line of keys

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

// Puts the items from `first` to before `end` into a column that stands on the bottom edge.
void StackColumn(size_t first, size_t end, double x) {
    double y = columnBottom / listBoxContainer->scaleY;
    for (size_t i = end; i-- > first;) {
        y -= items[i]->clip->Height();
        items[i]->clip->x = x;
        items[i]->clip->y = y;
    }
}

// What is too much for one column, as a mixed selection's parameters can be, stands in two smaller ones.
void Arrange() {
    double height = 0, width = 0;
    for (const auto& item : items) {
        height += item->clip->Height();
        width = std::max(width, item->clip->Width());
    }
    if (height <= columnHeight) return StackColumn(0, items.size(), 0);

    const double scale = (Defs::editor_total_w - Defs::editor_x) / (2 * width);
    listBoxContainer->scaleX = listBoxContainer->scaleY = scale;
    size_t split = 0;
    for (double filled = 0; split < items.size(); ++split) {
        filled += items[split]->clip->Height() * scale;
        if (filled > columnHeight) break;
    }
    StackColumn(0, split, 0);
    StackColumn(split, items.size(), width);
}

void SetParameters(const std::shared_ptr<ObjParameters>& parameters) {
    for (size_t i = 0; i < parameters->list.size(); ++i)
        items.emplace_back(MakeItem(parameters->list[i].name))->Create(parameters, i, listBoxContainer);
    Arrange();
}

}  // namespace

void EditParams::AddParameterListBox(std::shared_ptr<ObjParameters> parameters, Callback changed) {
    ClearParameterListBox();
    parameterChangedCallback = std::move(changed);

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
