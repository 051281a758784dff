// The steps of undo. Each shows again where it was made.
#include <algorithm>
#include <map>

#include "EditorPackage/modes/layout/EditMode_UI.h"
#include "EditorPackage/shell/PhysEditor.h"
#include "EditorPackage/widgets/EdConsole.h"

// All that one edit can change: what is shown, the links of the page, and the shapes of any component. New
// components stand behind those that were there.
struct EditMode_UI::Snapshot {
    std::string ToText() const;

    int pageIndex;
    Node editInstance;
    UIX_Instance::List instances;
    UIX_DpadLinks links;
    std::vector<UIX_Component::Shapes> shapes;  // of each component
};

std::string EditMode_UI::Snapshot::ToText() const {
    std::string text;
    for (const Node& node : instances) text += node->ToXML() + std::to_string(node->editorLayer) + "\n";
    for (const UIX_DpadControl& link : links) text += link.ToXML() + "\n";
    for (const UIX_Component::Shapes& list : shapes) {
        for (const UIX_ComponentCollisionItem& shape : list) text += shape.ToXML();
        text += "\n";
    }
    return text;
}

namespace {

std::map<std::string, int> CountNames(const UIX_Instance::List& nodes) {
    std::map<std::string, int> counts;
    for (const auto& node : nodes) ++counts[node->GetInstanceName()];
    counts.erase("");
    return counts;
}

// Screens find one node of a name, the last that is drawn.
void TellOfRepeatedNames(const UIX_Instance::List& before, const UIX_Instance::List& now) {
    std::map<std::string, int> counts = CountNames(before);
    for (const auto& [name, count] : CountNames(now))
        if (count > std::max(counts[name], 1))
            EdConsole::AddError(std::to_string(count) + " nodes are named " + name +
                                ": the game finds only the one in front");
}

}  // namespace

EditMode_UI::Snapshot EditMode_UI::TakeSnapshot() const {
    Snapshot now{currentPageIndex, currentEditInstance, CloneAll(GetInstances()), GetPage().dPadControls, {}};
    for (const auto& component : UIX::GetComponents()) now.shapes.push_back(component->CloneCollisions());
    return now;
}

// Only this mode changes the layout.
void EditMode_UI::ToUndo(UndoRecord& record) {
    if (PhysEditor::editMode == PhysEditor::editMode_UI) record.ui = TakeSnapshot();
}

void EditMode_UI::FromUndo(const UndoRecord& record) {
    step.End();  // U may come in the midst of a drag
    const auto* before = std::any_cast<Snapshot>(&record.ui);
    if (!before) return;
    Show(before->pageIndex, before->editInstance);
    GetInstances() = before->instances;
    GetPage().dPadControls = before->links;
    UIX::GetComponents().resize(before->shapes.size());
    for (size_t i = 0; i < before->shapes.size(); ++i)
        UIX::GetComponents()[i]->CopyInCollisions(before->shapes[i]);
    ForgetLostComponents();
}

// They may wait to be pasted or placed.
void EditMode_UI::ForgetLostComponents() {
    const auto isLost = [](const Node& node) {
        return node->component && !UIX::GetComponentByName(node->componentName);
    };
    if (copiedObjects) std::erase_if(*copiedObjects, isLost);
    if (!placementInstance || !isLost(placementInstance)) return;
    placementInstance = nullptr;
    if (subMode == "place") SetSubMode("null");
}

void EditMode_UI::Edit(const std::function<void()>& change) {
    EndDrag();  // the mouse goes on with a new one
    step.BeforeChange();
    change();
    EndStep();
    SetSelectedParameters();
}

void EditMode_UI::EndStep() {
    if (!step.HasChanged()) return;
    step.End();
    const auto& before = std::any_cast<const Snapshot&>(PhysEditor::undoList.back().ui);
    const Snapshot now = TakeSnapshot();
    if (now.ToText() == before.ToText()) return PhysEditor::undoList.pop_back();
    TellOfRepeatedNames(before.instances, now.instances);
}
