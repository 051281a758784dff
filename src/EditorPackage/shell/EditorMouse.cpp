/*
 * Passes mouse events on the editor's clip to the current mode, unless the side panel has them. A
 * left press beside the panel sets modeHasButton, and the flag holds until the release, so that a
 * drag may cross the panel. Each event that is told also notes the shown part of the world, by
 * which FollowView sees that the view has moved under a resting mouse.
 */
#include "EditorPackage/shell/EditorMouse.h"

#include <utility>

#include "EditorPackage/shell/EditorKeyboard.h"
#include "EditorPackage/shell/PhysEditor.h"
#include "shell/KeyReader.h"
#include "shell/MouseControl.h"

namespace {

bool modeHasButton = false;
ShownPart lastShown;

void TellMode(void (EditMode_Base::*handler)(const EdMouseEvent&), Point place, bool buttonDown) {
    EditorView::GetMousePositionsXY(place.x, place.y);
    // Noted before the handler runs, so that a handler which moves the view makes FollowView tell
    // the mode again.
    lastShown = EditorView::GetShownPart();
    // A drag that began on the panel reaches the mode as a move without a button.
    if (EditMode_Base* mode = PhysEditor::currentModeObject)
        (mode->*handler)({place.x, place.y, buttonDown && modeHasButton});
}

void TellMode(void (EditMode_Base::*handler)(const EdMouseEvent&), const DisplayEvent& event) {
    TellMode(handler, event.currentTarget->GlobalToLocal(event.stage), event.buttonDown);
}

// A press that leaves a field comes before the tick in which the mode would see what is held.
void ShowHeldKeys() {
    if (!EditorKeyboard::Update() || !PhysEditor::currentModeObject) return;
    KeyReader::TakeHeldKeys();
    PhysEditor::currentModeObject->Update();
}

void Editor_OnMouseDown(DisplayEvent& event) {
    modeHasButton = !EditorMouse::IsOverPanel();
    if (!modeHasButton) return event.StopPropagation();
    // The held keys have to be with the mode before its OnMouseDown, which may depend on them.
    ShowHeldKeys();
    TellMode(&EditMode_Base::OnMouseDown, event);
}

void Editor_OnMouseUp(DisplayEvent& event) {
    // The flag is cleared before the mode is told, so OnMouseUp sees the button as up. A release
    // whose press was on the panel stops here.
    if (!std::exchange(modeHasButton, false)) return event.StopPropagation();
    TellMode(&EditMode_Base::OnMouseUp, event);
}

void Editor_OnMouseMove(DisplayEvent& event) {
    if (!event.buttonDown) modeHasButton = false;  // a dialog may have had the release
    TellMode(&EditMode_Base::OnMouseMove, event);
}

void Editor_OnRightMouseDown(DisplayEvent& event) {
    if (EditorMouse::IsOverPanel()) return;
    ShowHeldKeys();
    TellMode(&EditMode_Base::OnRightMouseDown, event);
}

void Editor_OnRightMouseUp(DisplayEvent& event) {
    TellMode(&EditMode_Base::OnRightMouseUp, event);
}

void EditorWheelHandler(int delta) {
    EditMode_Base* mode = PhysEditor::currentModeObject;
    if (mode && !EditorMouse::IsOverPanel()) mode->OnMouseWheel(delta);
}

}  // namespace

void EditorMouse::ListenTo(DisplayClip& editorClip) {
    modeHasButton = false;
    editorClip.On(EventType::MouseDown, Editor_OnMouseDown);
    editorClip.On(EventType::MouseUp, Editor_OnMouseUp);
    editorClip.On(EventType::MouseMove, Editor_OnMouseMove);
    editorClip.On(EventType::RightMouseDown, Editor_OnRightMouseDown);
    editorClip.On(EventType::RightMouseUp, Editor_OnRightMouseUp);
    MouseControl::SetWheelHandler(EditorWheelHandler);
}

void EditorMouse::FollowView() {
    // The true only says that a button may be down; TellMode still joins it with modeHasButton, so
    // a resting mouse without a drag counts as a plain move.
    if (EditorView::GetShownPart() != lastShown)
        TellMode(&EditMode_Base::OnMouseMove, EditorView::GetPointer(), true);
}

bool EditorMouse::IsDraggingInWorld() {
    return modeHasButton;
}

bool EditorMouse::IsOverPanel() {
    return PhysEditor::editMode != PhysEditor::editMode_Road && EditorView::GetPointer().x >= Defs::editor_x;
}
