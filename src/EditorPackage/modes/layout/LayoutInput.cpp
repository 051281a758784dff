// The mouse and the keys of the layout editor.
#include <utility>

#include "EditorPackage/modes/layout/EditMode_UI.h"
#include "EditorPackage/shell/HeldKeys.h"
#include "EditorPackage/shell/PhysEditor.h"
#include "core/PointMath.h"
#include "core/Utils.h"

namespace {

constexpr double longNudge = 10;

constexpr std::pair<std::string_view, std::string_view> hints[] = {{"drag", "Drag Selected Objects"},
                                                                   {"dragbox", "Drag Selection Box"},
                                                                   {"dragrot", "Drag Rotation"},
                                                                   {"dragscale", "Drag Scale"},
                                                                   {"place", "Place"}};
constexpr std::string_view linkHints[] = {"Select link UP", "Select link RIGHT", "Select link DOWN",
                                          "Select link LEFT"};

std::string_view GetHint(std::string_view subMode, size_t dpadLinkStage) {
    if (subMode == "dpadlink") return linkHints[dpadLinkStage];
    for (const auto& [name, hint] : hints)
        if (name == subMode) return hint;
    return "";
}

}  // namespace

void EditMode_UI::SetSubMode(const std::string& name) {
    if (name != subMode) drag.End();
    subMode = name;
    PhysEditor::CursorText_Set(GetHint(subMode, dpadLinkObjs.size()));
}

bool EditMode_UI::IsDragMode() const {
    return subMode == "drag" || subMode == "dragrot" || subMode == "dragscale";
}

void EditMode_UI::StartBox() {
    dragBox.StartAt(GetPlaceUnderMouse());
    ClearSelected();
}

void EditMode_UI::StartDrag() {
    PhysEditor::UndoTakeSnapshot();
    drag.StartAt(GetPlaceOnGrid());
    dragScale_mouseX = mxs;
    dragScale_mouseY = mys;
}

void EditMode_UI::DragBy(Point step) {
    const Point pivot = drag.GetPivot();
    for (const Node& node : selectedObjects) {
        if (subMode == "drag") node->MoveBy(step.x, step.y);
        if (subMode == "dragrot") node->RotateBy(pivot.x, pivot.y, step.x * SelectionDrag::turnPerUnit);
    }
}

void EditMode_UI::DragScale() {
    const int dx = mxs - std::exchange(dragScale_mouseX, mxs);
    const int dy = mys - std::exchange(dragScale_mouseY, mys);
    for (const Node& node : selectedObjects) node->ScaleBy(dx, HeldKeys::Shift() ? dx : dy);
}

void EditMode_UI::EndGesture() {
    if (subMode == "dragbox") SelectInDragBox();
    if (subMode != "place" && subMode != "dpadlink") SetSubMode("null");
}

void EditMode_UI::OnMouseDown(const EdMouseEvent&) {
    if (dragCollisionMode) return DragCollision_Start();
    if (subMode == "dpadlink") return AddDpadLink();
    if (subMode == "dragbox") return StartBox();
    if (subMode == "place") return Place();
    if (IsDragMode()) return StartDrag();
    ToggleSelected(GetInstanceAtMouse());
}

void EditMode_UI::OnMouseMove(const EdMouseEvent& event) {
    const Point place = GetPlaceOnGrid();
    if (!event.buttonDown) {
        if (subMode != "place") return;
        placementInstance->x = place.x;
        placementInstance->y = place.y;
        return;
    }
    if (dragCollisionMode) return DragCollision_Move();
    if (subMode == "dragbox") {
        dragBox.DragTo(GetPlaceUnderMouse());
        return SelectInDragBox();
    }
    if (!IsDragMode()) return;
    if (!drag.IsRunning()) return StartDrag();  // the key came after the button
    if (subMode == "dragscale")
        DragScale();
    else
        DragBy(drag.StepTo(place));
    SetSelectedParameters();
}

void EditMode_UI::OnMouseUp(const EdMouseEvent&) {
    if (dragCollisionMode) return DragCollision_End();
    if (subMode == "dragbox")
        KeyReader::ClearKey(KeyReader::KEY_SHIFT);  // or the next box would begin at once
    EndGesture();
}

void EditMode_UI::NudgeSelected(double dx, double dy) {
    const double step = HeldKeys::Control() ? longNudge : 1;
    for (const Node& node : selectedObjects) node->MoveBy(dx * step, dy * step);
}

void EditMode_UI::TurnPage(int step) {
    currentPageIndex = Utils::AddIntAndLoop(0, UIX::GetNumPageDefs() - 1, currentPageIndex, step);
}

// With its origin in the middle of the view.
void EditMode_UI::OpenSelectedComponent() {
    const Node only = GetOnlySelected();
    if (!only || !only->component) return;
    currentEditInstance = only;
    PhysEditor::CentreOn({});
}

void EditMode_UI::CloseComponent() {
    currentEditInstance = nullptr;
    PhysEditor::ScrollTo(0, 0);
}

void EditMode_UI::Update() {
    if (KeyReader::Pressed(KeyReader::KEY_A)) SelectAll();
    if (KeyReader::Pressed(KeyReader::KEY_8)) TurnPage(-1);
    if (KeyReader::Pressed(KeyReader::KEY_9)) TurnPage(1);
    if (KeyReader::Pressed(KeyReader::KEY_NUM_8)) NudgeSelected(0, -1);
    if (KeyReader::Pressed(KeyReader::KEY_NUM_4)) NudgeSelected(-1, 0);
    if (KeyReader::Pressed(KeyReader::KEY_NUM_6)) NudgeSelected(1, 0);
    if (KeyReader::Pressed(KeyReader::KEY_NUM_2)) NudgeSelected(0, 1);
    if (KeyReader::Pressed(KeyReader::KEY_L)) StartDpadLinkage();
    UpdateModifiersAndLetters();
}

void EditMode_UI::UpdateModifiersAndLetters() {
    if (HeldKeys::Control()) return SetSubMode("drag");
    if (HeldKeys::Shift()) {
        if (subMode != "dragbox") StartBox();
        return SetSubMode("dragbox");
    }
    if (KeyReader::Pressed(KeyReader::KEY_C)) return CopySelection();
    if (KeyReader::Pressed(KeyReader::KEY_V)) return PasteSelection();
    if (KeyReader::Pressed(KeyReader::KEY_O)) return MakeComponentFromSelected();
    if (KeyReader::Pressed(KeyReader::KEY_X)) return PhysEditor::SaveLayout();
    if (KeyReader::Down(KeyReader::KEY_E)) return OpenSelectedComponent();
    if (KeyReader::Down(KeyReader::KEY_W)) return CloseComponent();
    if (KeyReader::Down(KeyReader::KEY_R)) return SetSubMode("dragrot");
    if (KeyReader::Down(KeyReader::KEY_S)) return SetSubMode("dragscale");
    if (KeyReader::Pressed(KeyReader::KEY_D)) {
        PhysEditor::UndoTakeSnapshot();
        return Select(AddCopies(selectedObjects));
    }
    if (KeyReader::Pressed(KeyReader::KEY_DELETE)) {
        PhysEditor::UndoTakeSnapshot();
        return DeleteSelectedObjects();
    }
    EndGesture();
}
