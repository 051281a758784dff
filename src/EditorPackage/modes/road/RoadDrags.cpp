// What lies between the press of a button and its release: one edit.
#include "EditorPackage/modes/road/EditMode_Road.h"

// The place on the road stays the same one while the view moves on.
void EditMode_Road::NotePress() {
    pressedX = mx;
    pressedZ = GetShown().GetZ(my);
}

void EditMode_Road::Press() {
    EndDrag();
    edit.Begin();
    GetHoveredThing();
    if (subMode)
        PressTool();
    else
        PressWithoutSubMode();
    edit.BeginDrag();
}

void EditMode_Road::GetHoveredThing() {
    if (inObjectMode)
        GetHoveredObject();
    else
        GetHoveredBlock();
}

void EditMode_Road::PressTool() {
    const SubMode& tool = *subMode;
    toolIsPressed = true;
    (this->*tool.press)();
    if (tool.ends == SubMode::Ends::WithPress) StopSubMode();
}

// In segments.
int EditMode_Road::GetDraggedDistance() const {
    return ScreenPosToRoadPos(my) - ToInt(RoundHalfUp(pressedZ));
}

// The tools for columns ask for no more than the way along the road.
bool EditMode_Road::IsBackAtPress() const {
    const bool worksAcross = inObjectMode || !subMode;
    return GetDraggedDistance() == 0 && (mx == pressedX || !worksAcross);
}

void EditMode_Road::Drag() {
    if (subMode && subMode->drag && !toolIsPressed) {  // the key came after the button
        const Point mouse = GetMouse();
        NoteMouse({double(pressedX), RoundHalfUp(GetShown().GetY(pressedZ))});
        Press();
        NoteMouse(mouse);
    }
    const Action useTool = subMode ? subMode->drag : nullptr;
    if (useTool && !subMode->edits) return (this->*useTool)();
    if (!edit.IsDrag() || !(useTool || mouseDownInSelectedBlock)) return;  // a key's edit may have ended it

    edit.TakeDragBack();
    if (IsBackAtPress())
        SetUpdateRoadData();  // the live road may have followed
    else if (useTool)
        (this->*useTool)();
    else
        TellSelectedBlock(&BlockHooks::OnMouseMove);
}

// With the right button.
void EditMode_Road::DragSetting() {
    if (!edit.IsDrag() || !selectedBlock) return;
    const std::string before = selectedBlock->objParameters.ToString();
    edit.TakeDragBack();
    if (mx != pressedX) BlockHooks::Of(*selectedBlock).RightMouseAdjust(*selectedBlock, mx - pressedX);
    if (selectedBlock->objParameters.ToString() == before) return;
    SelectedBlockChanged();
    SetUpdateRoadData();
}

void EditMode_Road::EndDrag() {
    const bool wasInBlock = std::exchange(mouseDownInSelectedBlock, false);
    if (!edit.End()) return;
    if (!inObjectMode) SelectedBlockChanged();  // shows what the drag has set
    if (wasInBlock) SetUpdateRoadData();        // the scenery stands on the new hills
}
