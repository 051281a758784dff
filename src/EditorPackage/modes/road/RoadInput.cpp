// The road editor's mouse, and the tools that a held key gives it.
#include <algorithm>
#include <cmath>

#include "EditorPackage/modes/road/EditMode_Road.h"
#include "EditorPackage/modes/road/blocks/BlockHooks.h"
#include "EditorPackage/shell/HeldKeys.h"
#include "EditorPackage/shell/PhysEditor.h"

// Of several keys that go down together the last one here wins.
std::span<const EditMode_Road::SubMode> EditMode_Road::GetSubModes() const {
    using M = EditMode_Road;
    using enum SubMode::Ends;
    static const SubMode dragZoom{
        "drag_zoom",         "Drag Markers",       'Z',  WithButton, &M::DragZoom_Start,
        &M::DragZoom_Update, &M::DragZoom_Release, false};
    static const SubMode forColumns[] = {
        {"drag_joint", "Drag Joint", 'S', WithButton, &M::GetCurrentJointBlock, &M::DragJointPosition},
        {"drag_block", "Drag Block", 'W', WithButton, &M::DragBlock_Start, &M::DragBlock},
        {"split_block", "Split Block", 'X', WithPress, &M::SplitHoveredBlock},
        {"add_smallblock", "Add Small Block", 'B', WithPress, &M::AddSmallBlock},
        {"drag_column", "Drag Select Column", 'D', WithButton, &M::DragColumn_Start, &M::DragColumn_Update,
         &M::DragColumn_Release, false},
        {"paste_column", "Paste Column", 'F', WithKey, &M::PasteColumn},
        {"drag_space", "Drag Space", 'E', WithKey, &M::DragSpace_Start, &M::DragSpace},
        {"remove_joint", "Remove Joint", KeyReader::KEY_DELETE, WithKey, &M::RemoveHoveredJoint},
        dragZoom,
    };
    static const SubMode forObjects[] = {
        {"drag_object", "Drag Object", KeyReader::KEY_CONTROL, WithButton, &M::DragObject_Start,
         &M::SetSelectedObjectPos},
        {"drag_object_height", "Drag Object Height", KeyReader::KEY_SHIFT, WithButton, &M::DragObject_Start,
         &M::DragSelectedObjectHeight},
        {"place_object", "Place Object", 'A', WithButton, &M::AddCurrentPlacementObjectToObjectsList},
        dragZoom,
    };
    if (inObjectMode) return forObjects;
    return forColumns;
}

void EditMode_Road::SetSubMode(const SubMode* next) {
    subMode = next;
    toolIsPressed = false;
    PhysEditor::CursorText_Set(next ? next->cursorText : "");
    selectedJointBlock = dragBlock = nullptr;
    dragColumn = columnDragColumn = nullptr;
    columnDragZ0.reset();
    dragSpaceColumnBlocks.clear();
}

void EditMode_Road::FinishSubMode() {
    if (subMode->finish) (this->*subMode->finish)();
    StopSubMode();
}

void EditMode_Road::UpdateSubMode() {
    if (subMode) {
        if (!KeyReader::Down(subMode->key)) FinishSubMode();
        return;
    }
    for (const SubMode& candidate : GetSubModes())
        if (KeyReader::Pressed(candidate.key)) SetSubMode(&candidate);
    if (inObjectMode && KeyReader::Pressed('A') && currentPlacementObject.empty()) ChooseFirstPiece();
}

// A pixel stands for many segments, so what is to fall on a joint asks here and not for my_snap.
int EditMode_Road::GetSnappedRoadPos(int y) const {
    const int z = ScreenPosToRoadPos(y);
    if (!useSnap) return z;
    return std::ranges::min(columns.GetSnapPositions(), {}, [z](int at) { return std::abs(at - z); });
}

int EditMode_Road::SnapY(int y) const {
    return useSnap ? GetShown().GetScreenYpos(GetSnappedRoadPos(y)) : y;
}

void EditMode_Road::NoteMouse(const EdMouseEvent& event) {
    PhysEditor::GetMousePositionsXY(event.x, event.y);
    my_snap = SnapY(my);
}

void EditMode_Road::OnMouseDown(const EdMouseEvent& event) {
    if (!IsSetUp()) return;
    NoteMouse(event);
    pressedAt = event;
    mouseDownInSelectedBlock = false;
    if (subMode) return PressTool();
    GetHoveredThing();
    PressWithoutSubMode();
}

void EditMode_Road::GetHoveredThing() {
    if (inObjectMode)
        GetHoveredObject();
    else
        GetHoveredBlock();
}

void EditMode_Road::PressTool() {
    const SubMode& tool = *subMode;
    GetHoveredThing();
    toolIsPressed = true;
    if (tool.edits) PhysEditor::UndoTakeSnapshot();
    (this->*tool.press)();
    if (tool.ends == SubMode::Ends::WithPress) StopSubMode();
}

void EditMode_Road::OnMouseUp(const EdMouseEvent& event) {
    if (!IsSetUp()) return;
    NoteMouse(event);
    if (subMode && subMode->ends == SubMode::Ends::WithButton) FinishSubMode();
    if (std::exchange(mouseDownInSelectedBlock, false))
        SelectedBlockChanged();                       // shows what the drag has set
    if (blockEdit.HasChanged()) SetUpdateRoadData();  // the scenery stands on the new hills
    blockEdit.End();
}

void EditMode_Road::OnMouseMove(const EdMouseEvent& event) {
    if (!IsSetUp()) return;
    NoteMouse(event);
    hoveredColumn = nullptr;
    hoveredBlock = hoveredJointBlock = nullptr;
    hoveredObject = nullptr;

    if (event.buttonDown) {
        if (subMode && subMode->drag && !toolIsPressed) {  // the key came after the button
            NoteMouse(pressedAt);
            PressTool();
            NoteMouse(event);
        }
        if (subMode && subMode->drag)
            (this->*subMode->drag)();
        else if (mouseDownInSelectedBlock && selectedBlock)
            BlockHooks::Of(*selectedBlock).OnMouseMove(*selectedBlock, GetMouse(), blockEdit);
    } else if (inObjectMode) {
        return;
    } else if (rightButtonDown) {
        const int step = mx - std::exchange(adjustedAtX, mx);
        if (step != 0 && AdjustSelectedBlock(step)) SetUpdateRoadData();
    } else if (IsSubMode("drag_joint") || IsSubMode("drag_block") || IsSubMode("remove_joint")) {
        GetHoveredJointBlock();
    } else {
        GetHoveredBlock();
    }
}

// A drag with this button adjusts the block on which it began.
void EditMode_Road::OnRightMouseDown(const EdMouseEvent& event) {
    if (!IsSetUp() || inObjectMode || subMode) return;
    EditMode_Base::OnRightMouseDown(event);
    adjustedAtX = mx;
    GetSelectedBlock();
}

void EditMode_Road::OnRightMouseUp(const EdMouseEvent& event) {
    EditMode_Base::OnRightMouseUp(event);
    blockEdit.End();
}

void EditMode_Road::OnMouseWheel(int delta) {
    if (HeldKeys::Control())
        visibleArea = std::max(visibleArea - 100.0 * delta, leastVisibleArea);
    else
        SetCameraZ(cameraZ + visibleArea / 10 * delta);
}
