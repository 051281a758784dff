// The mouse and the keys of the layout editor.
#include <utility>

#include "EditorPackage/modes/layout/EditMode_UI.h"
#include "EditorPackage/shell/HeldKeys.h"
#include "EditorPackage/shell/PhysEditor.h"
#include "core/PointMath.h"
#include "core/Utils.h"

namespace {

// With Control held, a nudge covers this many layout units instead of one.
constexpr double longNudge = 10;

constexpr std::pair<std::string_view, std::string_view> hints[] = {{"drag", "Drag Selected Objects"},
                                                                   {"dragbox", "Drag Selection Box"},
                                                                   {"dragrot", "Drag Rotation"},
                                                                   {"dragscale", "Drag Scale"},
                                                                   {"place", "Place"}};
// In the order in which AddDpadLink gathers its targets; SetDpadControls later takes them in the
// same order, so a change here must be made there too.
constexpr std::string_view linkHints[] = {"Select link UP", "Select link RIGHT", "Select link DOWN",
                                          "Select link LEFT"};

// The stage is the number of links already picked and must stay below four, as nothing checks it
// here. A sub-mode without a row, such as null, gets a blank hint.
std::string_view GetHint(std::string_view subMode, size_t dpadLinkStage) {
    if (subMode == "dpadlink") return linkHints[dpadLinkStage];
    for (const auto& [name, hint] : hints)
        if (name == subMode) return hint;
    return "";
}

}  // namespace

// Called on every update with the name that the held keys give. Only a real change ends the drag,
// so a key that stays down lets it go on. The hint is set even for the same name, because in
// dpadlink it moves on with the number of links picked.
void EditMode_UI::SetSubMode(const std::string& name) {
    if (name != subMode) EndDrag();
    subMode = name;
    PhysEditor::CursorText_Set(GetHint(subMode, dpadLinkObjs.size()));
}

bool EditMode_UI::IsDragMode() const {
    return subMode == "drag" || subMode == "dragrot" || subMode == "dragscale";
}

// A new box begins at the mouse, off the grid, and drops the present selection.
void EditMode_UI::StartBox() {
    dragBox.StartAt(GetPlaceUnderMouse());
    ClearSelected();
}

// The clones in atPress match selectedObjects index by index, so the selection must not change
// while the drag runs. Select sees to this by ending the drag first.
void EditMode_UI::StartDrag() {
    drag.StartAt(GetPlaceOnGrid());
    atPress = CloneAll(selectedObjects);
}

// By the whole way from the press, so that a drag which comes back leaves all as it was.
void EditMode_UI::DragSelected() {
    // A pivot at 100,100 and the mouse at 130,90 give a way of 30,-10.
    const Point pivot = drag.GetPivot(), way = GetPlaceOnGrid() - pivot;
    // No way means nothing to do only until the first change. After that a zero way must still be
    // applied, or the nodes would stay at their last offset when the mouse comes back.
    if (selectedObjects.empty() || (way == Point{} && !step.HasChanged())) return;
    step.BeforeChange();
    for (size_t i = 0; i < atPress.size(); ++i) {
        UIX_Instance& node = *selectedObjects[i];
        // Back to the state at the press before each change; otherwise every mouse move would add
        // its turn or scale to the one before.
        node.StandLike(*atPress[i]);
        if (subMode == "drag") node.MoveBy(way.x, way.y);
        if (subMode == "dragrot") node.RotateBy(pivot.x, pivot.y, way.x * SelectionDrag::turnPerUnit);
        if (subMode == "dragscale") node.ScaleBy(way.x, HeldKeys::Shift() ? way.x : way.y);
    }
    SetSelectedParameters();
}

// Does nothing when no drag runs, so callers need not ask. EndStep then drops the undo step if the
// layout came out the same.
void EditMode_UI::EndDrag() {
    if (!drag.IsRunning()) return;
    drag.End();
    EndStep();
}

// Runs on mouse up and on each update in which no key claims the mode, so letting go of Control,
// Shift, R or S ends its gesture. The sub-modes place and dpadlink are not held by a key and live
// on.
void EditMode_UI::EndGesture() {
    if (subMode == "dragbox") SelectInDragBox();
    if (subMode != "place" && subMode != "dpadlink") SetSubMode("null");
}

// Drawing a collision shape goes before any sub-mode. A click with no tool active toggles the node
// under the mouse.
void EditMode_UI::OnMouseDown(const EdMouseEvent&) {
    if (dragCollisionMode) return DragCollision_Start();
    if (subMode == "dpadlink") return AddDpadLink();
    if (subMode == "dragbox") return StartBox();
    if (subMode == "place") return Place();
    if (IsDragMode()) return StartDrag();
    ToggleSelected(GetInstanceAtMouse());
}

void EditMode_UI::OnMouseMove(const EdMouseEvent& event) {
    if (!event.buttonDown) {
        if (subMode != "place") return;
        const Point place = GetPlaceOnGrid();
        // Sub-mode place needs a placementInstance; ForgetLostComponents leaves the sub-mode when
        // it drops the instance.
        placementInstance->x = place.x;
        placementInstance->y = place.y;
        return;
    }
    if (dragCollisionMode) return DragCollision_Move();
    if (subMode == "dragbox") {
        dragBox.DragTo(GetPlaceUnderMouse());
        // Selects on each move, so the selection follows the box while it is drawn.
        return SelectInDragBox();
    }
    if (!IsDragMode()) return;
    if (!drag.IsRunning()) return StartDrag();  // the key came after the button
    DragSelected();
}

void EditMode_UI::OnMouseUp(const EdMouseEvent&) {
    if (dragCollisionMode) return DragCollision_End();
    if (subMode == "dragbox")
        KeyReader::ClearKey(KeyReader::KEY_SHIFT);  // or the next box would begin at once
    EndGesture();
}

// Takes a direction, not a length: -1 across moves by 1 to the left, or by 10 with Control. Each
// press is one undo step through Edit.
void EditMode_UI::NudgeSelected(double dx, double dy) {
    const double length = HeldKeys::Control() ? longNudge : 1;
    Edit([&] {
        for (const Node& node : selectedObjects) node->MoveBy(dx * length, dy * length);
    });
}

void EditMode_UI::TurnPage(int places) {
    // Both bounds are page indices: with five pages they are 0 and 4.
    ShowPage(Utils::AddIntAndLoop(0, UIX::GetNumPageDefs() - 1, currentPageIndex, places));
}

void EditMode_UI::OpenSelectedComponent() {
    const Node only = GetOnlySelected();
    // The page index goes along unchanged, so that CloseComponent can return to the same page.
    if (only && only->component) Show(currentPageIndex, only);
}

void EditMode_UI::CloseComponent() {
    if (currentEditInstance) ShowPage(currentPageIndex);
    PhysEditor::ScrollTo(0, 0);
}

void EditMode_UI::Update() {
    // First, so that the keys below act only on nodes whose layer is visible.
    UnselectHidden();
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

// The first match wins and ends the call. Modifiers come before letters, so C with Control held
// sets up a drag and copies nothing. R and S are read as held keys, which keeps their sub-mode
// alive from one update to the next.
void EditMode_UI::UpdateModifiersAndLetters() {
    if (HeldKeys::Control()) return SetSubMode("drag");
    if (HeldKeys::Shift()) {
        // Only on entering, before the sub-mode is set; a start on each update would keep moving
        // the first corner to the mouse.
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
    if (KeyReader::Pressed(KeyReader::KEY_D)) return Edit([this] { Select(AddCopies(selectedObjects)); });
    if (KeyReader::Pressed(KeyReader::KEY_DELETE)) return Edit([this] { DeleteSelectedObjects(); });
    // Reached when none of these keys is in use.
    EndGesture();
}
