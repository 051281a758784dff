// The road editor's mouse, and the tools that a held key gives it.
#include <algorithm>
#include <cmath>

#include "EditorPackage/modes/road/EditMode_Road.h"
#include "EditorPackage/shell/EditorMouse.h"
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
    EndDrag();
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
    NotePress();  // for the next tool, while the button is down
}

// A key counts from when the mode first sees it down: a field may have had the keyboard before.
void EditMode_Road::UpdateSubMode() {
    std::set<int> held;
    for (const SubMode& tool : GetSubModes())
        if (KeyReader::Down(tool.key)) held.insert(tool.key);
    const std::set<int> heldBefore = std::exchange(heldToolKeys, held);
    if (subMode) {
        if (!KeyReader::Down(subMode->key)) FinishSubMode();
        return;
    }
    for (const SubMode& candidate : GetSubModes())
        if (held.contains(candidate.key) && !heldBefore.contains(candidate.key)) SetSubMode(&candidate);
    if (IsSubMode("place_object") && currentPlacementObject.empty()) ChooseFirstPiece();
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

void EditMode_Road::NoteMouse(Point mouse) {
    PhysEditor::GetMousePositionsXY(mouse.x, mouse.y);
    my_snap = SnapY(my);
}

void EditMode_Road::OnMouseDown(const EdMouseEvent& event) {
    if (!IsSetUp()) return;
    rightButtonDown = false;
    NoteMouse({event.x, event.y});
    NotePress();
    Press();
}

void EditMode_Road::OnMouseUp(const EdMouseEvent& event) {
    if (!IsSetUp()) return;
    NoteMouse({event.x, event.y});
    if (subMode && subMode->ends == SubMode::Ends::WithButton) FinishSubMode();
    EndDrag();
}

void EditMode_Road::OnMouseMove(const EdMouseEvent& event) {
    if (!IsSetUp()) return;
    NoteMouse({event.x, event.y});
    hoveredColumn = nullptr;
    hoveredBlock = hoveredJointBlock = nullptr;
    hoveredObject = nullptr;

    const bool isDrag = event.buttonDown || rightButtonDown;
    if (event.buttonDown)
        Drag();
    else if (rightButtonDown)
        DragSetting();
    if (inObjectMode) return;
    if (IsSubMode("drag_joint") || (!isDrag && (IsSubMode("drag_block") || IsSubMode("remove_joint"))))
        GetHoveredJointBlock();
    else if (!isDrag)
        GetHoveredBlock();
}

// A mouse that rests moves along the road while the camera does, and an edit moves the road beneath it.
void EditMode_Road::FollowMouse() {
    const bool isDrag = EditorMouse::IsDraggingInWorld() || rightButtonDown;
    const Point mouse = PhysEditor::GetPointer();
    if (!isDrag || GetShown() != followed) OnMouseMove({mouse.x, mouse.y, EditorMouse::IsDraggingInWorld()});
    followed = GetShown();
}

// A drag with this button adjusts the block on which it began.
void EditMode_Road::OnRightMouseDown(const EdMouseEvent& event) {
    if (!IsSetUp() || inObjectMode || subMode || EditorMouse::IsDraggingInWorld()) return;
    EditMode_Base::OnRightMouseDown(event);
    NotePress();
    edit.Begin();
    GetSelectedBlock();
    edit.BeginDrag();
}

void EditMode_Road::OnRightMouseUp(const EdMouseEvent& event) {
    if (rightButtonDown) EndDrag();
    EditMode_Base::OnRightMouseUp(event);
}

void EditMode_Road::OnMouseWheel(int delta) {
    if (HeldKeys::Control())
        visibleArea = std::max(visibleArea - 100.0 * delta, leastVisibleArea);
    else
        SetCameraZ(cameraZ + visibleArea / 10 * delta);
}
