// Which nodes the mouse meets, which are selected, and their parameters as one set in the panel.
#include <algorithm>

#include "EditorPackage/modes/layout/EditMode_UI.h"
#include "EditorPackage/widgets/EditParamUI/EditParams.h"
#include "EditorPackage/widgets/EditorLayers.h"

namespace {

// Layers of nodes count from 1, those of EditorLayers from 0: layer 1 asks for index 0.
bool CanSelect(const UIX_Instance& node) {
    return EditorLayers::CanSelect(node.editorLayer - 1);
}

}  // namespace

// The nodes come in the order in which they are drawn. The z of a part counts only within its component.
EditMode_UI::Node EditMode_UI::HitTestInstance(Point place) {
    UpdatePageInst();
    std::vector<const UIX_Instance*> releasePressedInstances;
    UIX_Instance* currentTopParent = nullptr;
    pageInst->ForEachNode([&](UIX_Instance& node) {
        // A node right below the page's root is a top parent. The nodes that follow, up to the
        // next one, are taken as its parts.
        node.isTopParent = node.parentInst == pageInst->pageInstance.get();
        if (node.isTopParent) currentTopParent = &node;
        node.topParent = currentTopParent;
        // The layer is that of the top parent, so a part can be hit only if its whole component
        // can be selected.
        if (CanSelect(*node.topParent) && node.HitTestUsingMatrix(place.x, place.y))
            releasePressedInstances.push_back(&node);
    });
    // The last hit is drawn in front of the others. What goes back is the node of the page
    // definition, not the instance that was tested.
    return releasePressedInstances.empty() ? nullptr
                                           : releasePressedInstances.back()->topParent->pageDefInstance;
}

UIX_Instance::List EditMode_UI::HitTestInstancesRect(const Rectangle& area) {
    UpdatePageInst();
    UIX_Instance::List hits;
    for (const Node& node : GetInstances())
        if (CanSelect(*node) && node->HitTestRectUsingMatrix(area)) hits.push_back(node);
    return hits;
}

EditMode_UI::Node EditMode_UI::GetInstanceAtMouse() {
    return HitTestInstance(GetPlaceUnderMouse());
}

// Null both for none and for several, so callers need only one test.
EditMode_UI::Node EditMode_UI::GetOnlySelected() const {
    return selectedObjects.size() == 1 ? selectedObjects.front() : nullptr;
}

// Compares pointers: a clone with the same content is not selected.
bool EditMode_UI::IsSelected(const Node& node) const {
    return std::ranges::find(selectedObjects, node) != selectedObjects.end();
}

void EditMode_UI::Select(UIX_Instance::List nodes) {
    // Drag and drawing end while the old selection still stands, as both work on its nodes. Link
    // picking stops too, because its links start from the selected node.
    EndDrag();
    DragCollision_End();
    if (subMode == "dpadlink") SetSubMode("null");
    selectedObjects = std::move(nodes);
    SetSelectedParameters();
}

void EditMode_UI::ToggleSelected(const Node& node) {
    if (!node) return;
    UIX_Instance::List nodes = selectedObjects;
    // A node not yet selected goes to the end. With A and B selected, two clicks on A give B, then
    // B and A; numbering tools follow this order.
    if (std::erase(nodes, node) == 0) nodes.push_back(node);
    Select(std::move(nodes));
}

void EditMode_UI::SelectAll() {
    UIX_Instance::List nodes = GetInstances();
    std::erase_if(nodes, [](const Node& node) { return !CanSelect(*node); });
    Select(std::move(nodes));
}

void EditMode_UI::UnselectHidden() {
    UIX_Instance::List shown = selectedObjects;
    std::erase_if(shown, [](const Node& node) { return !EditorLayers::IsVisible(node->editorLayer - 1); });
    // Runs on every update, so Select, which would end a drag, is called only if a node has gone.
    if (shown.size() < selectedObjects.size()) Select(std::move(shown));
}

void EditMode_UI::SetSelectedParameters() {
    if (selectedObjects.empty()) return EditParams::ClearParameterListBox();
    const auto selectedParameters = std::make_shared<ObjParameters>();
    for (const Node& node : selectedObjects) {
        const ObjParameters own = node->GetParametersWithFields();
        selectedParameters->AddMultiParameters(&own);
    }
    // The second callback opens the undo step that ParameterChanged closes.
    EditParams::AddParameterListBox(
        selectedParameters, [this](ObjParameter& edited) { ParameterChanged(edited); },
        [this] {
            EndDrag();  // it began on the old value
            step.BeforeChange();
        });
}

// All selected nodes get the same value, and a missing one goes in as empty text. The panel is
// then filled again from the nodes themselves.
void EditMode_UI::ParameterChanged(const ObjParameter& parameter) {
    for (const Node& node : selectedObjects) node->SetParameter(parameter.name, parameter.value.value_or(""));
    EndStep();
    SetSelectedParameters();
}
