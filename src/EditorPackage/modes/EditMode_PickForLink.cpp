/*
 * Each mode keeps the callback given to Pick, refreshes the hovered item as the mouse moves,
 * highlights it in Render, and hit-tests again at the press to get the answer. The helpers
 * StartPick and EndPick serve both modes, and both share PhysEditor::oldEditMode for the way back.
 */
#include "EditorPackage/modes/EditMode_PickForLink.h"

#include "EditorPackage/shell/PhysEditor.h"

namespace {

// A pick that takes the place of another returns to where that one came from.
void StartPick(int mode, std::string_view cursorText) {
    PhysEditor::oldEditMode = PhysEditor::GetEditingMode();
    PhysEditor::SetEditMode(mode, false);
    PhysEditor::CursorText_Set(cursorText);
}

// A template because the two modes store different std::function types. A null pick is still an
// answer, so clicking on nothing ends the pick too.
template <class Callback, class Picked>
void EndPick(Callback& returnFunction, const Picked& picked) {
    // Without a callback the press does nothing and the mode stays; calling an empty std::function
    // would throw.
    if (!returnFunction) return;
    // The member is emptied before the call, so the same callback cannot run twice. The function
    // taken out lives until the end of this statement, even if the callback stores a new one in
    // the member.
    std::exchange(returnFunction, nullptr)(picked);
    PhysEditor::SetEditMode(PhysEditor::oldEditMode, false);
}

void RenderLevel() {
    PhysEditor::FillView(0x334455);
    PhysEditor::RenderBackground();
    PhysEditor::RenderSortedEdObjs();
    PhysEditor::Editor_RenderPickedObjectsHilight();
}

}  // namespace

void EditMode_PickLineForLink::Pick(std::string_view cursorText,
                                    std::function<void(const EdLinePtr&)> callback) {
    returnFunction = std::move(callback);
    StartPick(PhysEditor::editMode_PickLineForLink, cursorText);
}

void EditMode_PickLineForLink::EnterMode() {
    PhysEditor::CursorText_Show();
    hoveredLine = nullptr;
}

void EditMode_PickLineForLink::OnMouseDown(const EdMouseEvent&) {
    // Tested anew instead of using hoveredLine, which EnterMode clears and which stays null until
    // the mouse moves.
    const EdLinePtr pickedLine = PhysEditor::HitTestLineArea(mxs_nogrid, mys_nogrid);
    EndPick(returnFunction, pickedLine);
}

void EditMode_PickLineForLink::OnMouseMove(const EdMouseEvent&) {
    hoveredLine = PhysEditor::HitTestLineArea(mxs_nogrid, mys_nogrid);
}

void EditMode_PickLineForLink::Render() {
    RenderLevel();
    // Called without a test, so the pointer is null while no line is hovered.
    PhysEditor::HighlightLinePoly(hoveredLine.get());
}

void EditMode_PickPieceForLink::Pick(std::string_view cursorText,
                                     std::function<void(const EdObjPtr&)> callback) {
    returnFunction = std::move(callback);
    StartPick(PhysEditor::editMode_PickPieceForLink, cursorText);
}

void EditMode_PickPieceForLink::EnterMode() {
    PhysEditor::CursorText_Show();
    hoveredObj = nullptr;
}

void EditMode_PickPieceForLink::OnMouseDown(const EdMouseEvent&) {
    const EdObjPtr pickedObject = PhysEditor::HitTestPhysObjGraphics(mx, my);
    EndPick(returnFunction, pickedObject);
}

void EditMode_PickPieceForLink::OnMouseMove(const EdMouseEvent&) {
    hoveredObj = PhysEditor::HitTestPhysObjGraphics(mx, my);
}

void EditMode_PickPieceForLink::Render() {
    RenderLevel();
    // Drawn after the level, so that the highlight lies on top of the pieces.
    if (hoveredObj) EdEntity::RenderHighlighted(*hoveredObj, EdObj::HIGHLIGHT_HOVER);
}

int EditMode_PickPieceForLink::RenderHud(int x, int y) {
    return PhysEditor::AddInfoLines(x, y, {"Pick an Object"});
}

const EditModeRow pickLineMode{PhysEditor::editMode_PickLineForLink, PhysEditor::editModeObj_PickLineForLink};
const EditModeRow pickPieceMode{PhysEditor::editMode_PickPieceForLink,
                                PhysEditor::editModeObj_PickPieceForLink};
