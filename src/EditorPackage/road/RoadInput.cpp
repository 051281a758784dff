// The road editor's keys, and what the mouse does while one of them is held.
#include <algorithm>
#include <cmath>

#include "EditorPackage/RoadEditor/RoadLayout.h"
#include "EditorPackage/road/EditMode_Road.h"
#include "EditorPackage/road/blocks/BlockHooks.h"
#include "EditorPackage/shell/HeldKeys.h"
#include "EditorPackage/shell/PhysEditor.h"
#include "core/Utils.h"
#include "game/GameVars.h"
#include "objects/GameObj.h"

namespace {

using Keys = KeyReader;

constexpr int largestSeed = 1410065407;

}  // namespace

// Of several keys that go down together the last one here wins.
std::span<const EditMode_Road::SubMode> EditMode_Road::GetSubModes() const {
    using M = EditMode_Road;
    using enum SubMode::Ends;
    // Static like the two lists below, which each hold a copy of it, so the markers can be dragged
    // in either mode.
    static const SubMode dragZoom{"drag_zoom",         "Drag Markers",     'Z',
                                  WithButton,          &M::DragZoom_Start, &M::DragZoom_Update,
                                  &M::DragZoom_Release};
    // Must be static: the span returned here and the subMode pointer both refer to these entries
    // long after the call. The order matters too, as it decides between keys pressed in the same
    // tick.
    static const SubMode forColumns[] = {
        {"drag_joint", "Drag Joint", 'S', WithButton, &M::GetCurrentJointBlock, &M::DragJointPosition},
        {"drag_block", "Drag Block", 'W', WithButton, &M::DragBlock_Start, &M::DragBlock},
        {"split_block", "Split Block", 'X', WithPress, &M::SplitHoveredBlock},
        {"add_smallblock", "Add Small Block", 'B', WithPress, &M::AddSmallBlock},
        {"drag_column", "Drag Select Column", 'D', WithButton, &M::DragColumn_Start, &M::DragColumn_Update,
         &M::DragColumn_Release},
        {"paste_column", "Paste Column", 'F', WithKey, &M::PasteColumn},
        {"drag_space", "Drag Space", 'E', WithKey, &M::DragSpace_Start, &M::DragSpace},
        {"remove_joint", "Remove Joint", Keys::KEY_DELETE, WithKey, &M::RemoveHoveredJoint},
        dragZoom,
    };
    static const SubMode forObjects[] = {
        {"drag_object", "Drag Object", Keys::KEY_CONTROL, WithButton, &M::DragObject_Start,
         &M::SetSelectedObjectPos},
        {"drag_object_height", "Drag Object Height", Keys::KEY_SHIFT, WithButton, &M::DragObject_Start,
         &M::DragSelectedObjectHeight},
        {"place_object", "Place Object", 'A', WithButton, &M::AddCurrentPlacementObjectToObjectsList},
        dragZoom,
    };
    if (inObjectMode) return forObjects;
    return forColumns;
}

// Each change of sub-mode, to another or to none, drops what the last drag held, so no tool starts
// with the blocks or columns of an earlier one.
void EditMode_Road::SetSubMode(const SubMode* next) {
    subMode = next;
    PhysEditor::CursorText_Set(next ? next->cursorText : "");
    selectedJointBlock = dragBlock = nullptr;
    dragColumn = columnDragColumn = nullptr;
    dragSpaceColumnBlocks.clear();
}

void EditMode_Road::FinishSubMode() {
    // The finish step runs before the sub-mode is dropped, while the drag's state is still there.
    // It also runs when the key is let go without any mouse press, so a finish method must cope
    // with a drag that never began.
    if (subMode->finish) (this->*subMode->finish)();
    StopSubMode();
}

void EditMode_Road::UpdateSubMode() {
    // While one sub-mode is on, the keys of the others are ignored until its own key is up or the
    // sub-mode has ended by itself.
    if (subMode) {
        if (!Keys::Down(subMode->key)) FinishSubMode();
        return;
    }
    for (const SubMode& candidate : GetSubModes())
        if (Keys::Pressed(candidate.key)) SetSubMode(&candidate);
    // AddCurrentPlacementObjectToObjectsList does nothing without a chosen piece, so the first use
    // of the key picks one.
    if (inObjectMode && Keys::Pressed('A') && currentPlacementObject.empty()) ChooseFirstPiece();
}

// Goes from the screen to the road, picks the nearest snap position there and comes back to the
// screen. For a mouse at road position 1230 and snap positions 1000 and 1500 the distances are 230
// and 270, so 1000 is taken. The list of positions must not be empty, as std::ranges::min needs an
// element.
int EditMode_Road::SnapY(int y) const {
    if (!useSnap) return y;
    const double z = ScreenPosToRoadPos(y);
    return GetShown().GetScreenYpos(
        std::ranges::min(columns.GetSnapPositions(), {}, [z](int at) { return std::abs(at - z); }));
}

void EditMode_Road::NoteMouse(const EdMouseEvent& event) {
    GetMousePositions(event);
    // Comes after GetMousePositions, since it is worked out from the new my.
    my_snap = SnapY(my);
}

// What is hovered is found afresh at the press, because the tools and the selection start from it.
// Without a sub-mode the press selects; with one it goes to the tool.
void EditMode_Road::OnMouseDown(const EdMouseEvent& event) {
    if (!IsSetUp()) return;
    NoteMouse(event);
    mouseDownInSelectedBlock = false;
    if (inObjectMode)
        GetHoveredObject();
    else
        GetHoveredBlock();
    if (!subMode) return PressWithoutSubMode();

    // The tool's entry is held by reference, as a press may end the sub-mode itself:
    // DragObject_Start does so when no object is under the mouse. The entry stays valid because
    // the lists are static, whereas subMode must not be read after the press.
    const SubMode& tool = *subMode;
    // The snapshot comes before the press, so that an undo also takes back what the press itself
    // changes. Dragging the markers takes none.
    if (tool.name != "drag_zoom") PhysEditor::UndoTakeSnapshot();
    (this->*tool.press)();
    if (tool.ends == SubMode::Ends::WithPress) StopSubMode();
}

void EditMode_Road::OnMouseUp(const EdMouseEvent& event) {
    if (!IsSetUp()) return;
    NoteMouse(event);
    // Ends the tool although its key may still be down. The key has to be pressed again before the
    // next drag.
    if (subMode && subMode->ends == SubMode::Ends::WithButton) FinishSubMode();
    if (std::exchange(mouseDownInSelectedBlock, false))
        SelectedBlockChanged();  // shows what the drag has set
}

void EditMode_Road::OnMouseMove(const EdMouseEvent& event) {
    if (!IsSetUp()) return;
    const int before = mx;
    NoteMouse(event);
    // All hovering is cleared first and only the last two branches look for it again. During a
    // drag nothing is hovered, so a drag method must work from what its press has stored.
    hoveredColumn = nullptr;
    hoveredBlock = hoveredJointBlock = nullptr;
    hoveredObject = nullptr;

    if (event.buttonDown) {
        if (subMode && subMode->drag)
            (this->*subMode->drag)();
        else if (mouseDownInSelectedBlock && selectedBlock)
            BlockHooks::Of(*selectedBlock).OnMouseMove(*selectedBlock, GetMouse());
    } else if (inObjectMode) {
        // In object mode a move without the left button does nothing more; objects are looked up
        // at the press.
        return;
    } else if (rightButtonDown) {
        // The amount is the sideways movement in pixels since the last event, so moving straight
        // up or down leaves the block alone.
        if (mx != before && AdjustSelectedBlock(mx - before)) SetUpdateRoadData();
    } else if (IsSubMode("drag_joint") || IsSubMode("drag_block") || IsSubMode("remove_joint")) {
        // These tools act on joints, so the nearest joint is hovered in place of the block under
        // the mouse.
        GetHoveredJointBlock();
    } else {
        GetHoveredBlock();
    }
}

// A drag with this button adjusts the block on which it began.
void EditMode_Road::OnRightMouseDown(const EdMouseEvent& event) {
    if (!IsSetUp() || inObjectMode || subMode) return;
    EditMode_Base::OnRightMouseDown(event);
    GetSelectedBlock();
}

// With Control a positive delta shows less of the road, by 100 to either side for each unit.
// Otherwise the camera moves by a tenth of the visible area: at 5000 a delta of 1 moves it by 500.
void EditMode_Road::OnMouseWheel(int delta) {
    if (HeldKeys::Control())
        visibleArea = std::max(visibleArea - 100.0 * delta, leastVisibleArea);
    else
        SetCameraZ(cameraZ + visibleArea / 10 * delta);
}

// Several keys mean different things in the two modes: A switches a block on or off among the
// columns but places objects in object mode, and D drags a column or clones an object. The block
// keys are therefore skipped in object mode, and the sub-modes come last, from the list that fits
// the mode.
void EditMode_Road::Update() {
    if (!IsSetUp()) return;
    UpdateRoadKeys();
    UpdateCameraKeys();
    if (!inObjectMode) UpdateBlockKeys();
    if (inObjectMode && Keys::Pressed(Keys::KEY_DELETE)) DeleteSelectedObject();
    if (inObjectMode && Keys::Pressed('D')) CloneSelectedObject();
    UpdateSubMode();
}

void EditMode_Road::UpdateRoadKeys() {
    // The two factors do not cancel out: one press of each gives 0.99 * 1.01 = 0.9999 of the
    // former size.
    if (Keys::Pressed('8')) ScaleRoad(0.99);
    if (Keys::Pressed('9')) ScaleRoad(1.01);
    // Held down, 5 draws a new seed on every tick, and the next line rebuilds the road with it. R
    // rebuilds with the seed as it is.
    if (Keys::Down('5')) RoadColumns::GetCurrentLayout().randSeed = Utils::RandBetweenInt(0, largestSeed);
    if (Keys::Down('5') || Keys::Down('R')) UpdateRoadData();
    if (Keys::Pressed('T') && selectedColumn && !inObjectMode)
        columns.ToggleCurrentColumnWidth(*selectedColumn);
    if (Keys::Pressed(Keys::KEY_SEMICOLON)) autoUpdateRoadData = !autoUpdateRoadData;
    if (Keys::Pressed('M') && inObjectMode) LeaveObjectMode();
}

void EditMode_Road::UpdateCameraKeys() {
    if (Keys::Pressed('J') && GameVars::playerGO) {
        SetCameraZ(GameVars::playerGO->zpos);
        SetUpdateRoadData();
    }
    if (Keys::Pressed(Keys::KEY_SPACE)) CameraToSelectedBlock();
    if (Keys::Pressed(Keys::KEY_BACKSPACE)) FitToScreen();
    // The road position under the mouse becomes the middle of the shown stretch.
    if (Keys::Pressed(Keys::KEY_DOT)) SetCameraZ(ScreenPosToRoadPos(my));

    // Road units for each tick while a bracket key is held.
    const double speed = HeldKeys::Shift() ? 500 : 10;
    SetCameraZ(cameraZ +
               speed * HeldKeys::GetDirection(Keys::KEY_LEFTSQUAREBRACKET, Keys::KEY_RIGHTSQUAREBRACKET));
    cameraX += 20 * HeldKeys::GetDirection(Keys::KEY_NUM_4, Keys::KEY_NUM_6);
    cameraY += 10 * HeldKeys::GetDirection(Keys::KEY_NUM_2, Keys::KEY_NUM_8);
    // The lower limit matters because ShownStretch divides by the length it shows, which must not
    // shrink to zero.
    visibleArea = std::max(visibleArea + 400 * HeldKeys::GetDirection(Keys::KEY_EQUALS, Keys::KEY_MINUS),
                           leastVisibleArea);
}

void EditMode_Road::UpdateBlockKeys() {
    const bool shift = HeldKeys::Shift();
    if (Keys::Pressed(Keys::KEY_LEFT)) SelectedBlock_ChangeSelection(-1);
    if (Keys::Pressed(Keys::KEY_RIGHT)) SelectedBlock_ChangeSelection(1);
    if (Keys::Pressed(Keys::KEY_UP)) IncSelectedBlock();
    if (Keys::Pressed(Keys::KEY_DOWN)) DecSelectedBlock();
    // C copies the selected block alone, but with Shift it clears the whole road. R likewise
    // resets the block only with Shift.
    if (Keys::Pressed('C') && !shift) CopySelectedBlockParameters();
    if (Keys::Pressed('V')) PasteSelectedBlockParameters();
    if (Keys::Pressed('R') && shift) SetSelectedBlockDefaults();
    if (Keys::Pressed('C') && shift) ClearEverything();
    if (Keys::Pressed(Keys::KEY_HASH)) RandomiseSelectedColumnValues();
    if (Keys::Pressed('A')) ToggleBlockActive();
    if (Keys::Pressed('G')) useSnap = !useSnap;
}
