// The mouse and the keys of the mode for several things.
#include "EditorPackage/modes/multi/EditMode_Multi.h"
#include "EditorPackage/shell/HeldKeys.h"
#include "EditorPackage/shell/PhysEditor.h"
#include "EditorPackage/widgets/EdConsole.h"
#include "core/PointMath.h"

namespace {

std::string_view GetHint(const std::string& subMode) {
    if (subMode == "drag") return "Drag Selected Objects";
    if (subMode == "dragrot") return "Drag Rotation";
    return subMode == "dragbox" ? "Drag Selection Box" : "";
}

}  // namespace

void EditMode_Multi::SetSubMode(const std::string& name) {
    // Update calls this over and over with what the held keys ask for; without this test, a held
    // Shift would restart the box and clear the selection each time.
    if (name == subMode) return;
    // What is left must be finished while subMode still has its old name. The panel wasn't
    // refreshed during the drag, so it catches up here.
    if (subMode == "dragbox") SelectInDragBox(true);
    if (subMode == "dragrot") SetSelectedParameters();
    subMode = name;
    // A drag doesn't carry over into another sub-mode; the next move with the button down starts a
    // new one.
    drag.End();
    if (subMode == "dragbox") StartBox();
    PhysEditor::CursorText_Set(GetHint(subMode));
}

EntityPtr EditMode_Multi::GetEntityAtMouse() const {
    return PhysEditor::HitTestAnyObject(mxs_nogrid, mys_nogrid, mx, my);
}

// A new box replaces the selection instead of adding to it.
void EditMode_Multi::StartBox() {
    dragBox.StartAt(GetPlaceUnderMouse());
    ClearSelected();
}

void EditMode_Multi::StartDrag() {
    drag.StartAt(GetPlaceOnGrid());
    grip.Take(selectedObjects);
}

void EditMode_Multi::OnMouseDown(const EdMouseEvent&) {
    // A click on empty space passes null, which ToggleSelected ends up ignoring, so the selection
    // stays.
    if (subMode == "null")
        ToggleSelected(GetEntityAtMouse());
    else if (subMode == "dragbox")
        StartBox();
    else
        StartDrag();
}

void EditMode_Multi::OnMouseMove(const EdMouseEvent& event) {
    // Nothing counts as hovered while the button is down.
    hoveredObj = event.buttonDown ? nullptr : GetEntityAtMouse();
    if (!event.buttonDown || subMode == "null") return;

    if (subMode == "dragbox") {
        dragBox.DragTo(GetPlaceUnderMouse());
        // Selects anew on each move, so entities that the box no longer covers drop out. The panel
        // waits until the sub-mode ends.
        return SelectInDragBox(false);
    }
    if (selectedObjects.empty()) return;
    if (!drag.IsRunning() || grip.IsLost()) return StartDrag();  // its key came after the button
    grip.BeginStep();
    const Point pivot = drag.GetPivot(), way = GetPlaceOnGrid() - pivot;
    if (subMode == "drag") return MoveSelected(way.x, way.y);
    // Only the sideways part of the way turns the selection, in proportion to its length, so a
    // purely vertical way turns nothing.
    if (way.x == 0) return;
    for (const EntityPtr& entity : selectedObjects)
        entity->RotateBy(pivot.x, pivot.y, way.x * SelectionDrag::turnPerUnit);
}

void EditMode_Multi::OnMouseUp(const EdMouseEvent&) {
    if (subMode == "dragbox")
        KeyReader::ClearKey(KeyReader::KEY_SHIFT);  // or the next box would begin at once
    // Through SetSubMode, so that a finished box or turn still updates the panel. If Ctrl or R is
    // still held, the next Update brings its sub-mode back.
    SetSubMode("null");
}

void EditMode_Multi::OnRightMouseDown(const EdMouseEvent& event) {
    EditMode_Base::OnRightMouseDown(event);
    // With the selection emptied first, the toggle can only add: an entity that was already
    // selected stays, now alone, and a click on empty space leaves nothing selected.
    ClearSelected();
    ToggleSelected(GetEntityAtMouse());
}

void EditMode_Multi::Update() {
    if (KeyReader::Pressed(KeyReader::KEY_NUM_8)) StepMoveSelected(0, -1);
    if (KeyReader::Pressed(KeyReader::KEY_NUM_4)) StepMoveSelected(-1, 0);
    if (KeyReader::Pressed(KeyReader::KEY_NUM_6)) StepMoveSelected(1, 0);
    if (KeyReader::Pressed(KeyReader::KEY_NUM_2)) StepMoveSelected(0, 1);
    if (KeyReader::Pressed(KeyReader::KEY_HOME)) CentreOnObjectCurrentObject();
    if (KeyReader::Pressed(KeyReader::KEY_T)) MakeTemplateFromSelection();
    // Has to be caught here, because in UpdateModifiersAndLetters a held Shift means the box and
    // returns before the letters are read.
    if (KeyReader::Pressed(KeyReader::KEY_L) && HeldKeys::Shift())
        return SetAllLevelsAllObjectsDefaultGameLayers();
    if (KeyReader::Pressed(KeyReader::KEY_X)) return XFlipSelected();
    if (KeyReader::Pressed(KeyReader::KEY_TAB) && HeldKeys::Control() && HeldKeys::Shift()) ClearLevel();
    if (KeyReader::Pressed(KeyReader::KEY_D)) DuplicateSelectedObjects();

    // While it is held, whatever is clicked goes.
    for (int key : {KeyReader::KEY_DELETE, KeyReader::KEY_SQUIGGLE})
        if (KeyReader::Pressed(key) || (KeyReader::Down(key) && !selectedObjects.empty()))
            DeleteSelectedObjects();
    UpdateModifiersAndLetters();
}

void EditMode_Multi::UpdateModifiersAndLetters() {
    // The order settles which key wins when several are held: Ctrl, then R, then Shift. Each
    // returns, so the letters further down work only with none of the three held; Ctrl with C
    // copies nothing. The keys read in Update itself aren't held back in this way.
    if (HeldKeys::Control()) return SetSubMode("drag");
    if (KeyReader::Down(KeyReader::KEY_R)) return SetSubMode("dragrot");
    if (HeldKeys::Shift()) return SetSubMode("dragbox");
    SetSubMode("null");

    // At most one of these letters acts in one update, the first in this order.
    if (KeyReader::Pressed(KeyReader::KEY_C)) return CopySelection();
    if (KeyReader::Pressed(KeyReader::KEY_V)) return PasteSelection();
    if (KeyReader::Pressed(KeyReader::KEY_Q)) {
        ClearSelected();
        return EdConsole::AddText("selection cleared");
    }
    if (KeyReader::Pressed(KeyReader::KEY_S)) return SelectAllWithSameLibClass();
    if (KeyReader::Pressed(KeyReader::KEY_J)) return RandomiseSelectedObjectsUsingLibClass();
    if (KeyReader::Pressed(KeyReader::KEY_A)) return SelectAll();
    if (KeyReader::Pressed(KeyReader::KEY_L)) SetDefaultGameLayers();
}
