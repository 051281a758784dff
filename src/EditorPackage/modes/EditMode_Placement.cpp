/*
 * Works on PhysEditor::currentPieceList: wheel and keys change the pieces' definition, rotation or
 * scale there, Render previews them at the mouse, and a press creates a level object from each.
 * The list belongs to the shell, so changes to it outlast this mode's methods and reach whatever
 * else uses it. Turning by a held arrow key goes through the UndoGesture, while the other edits
 * take their snapshots directly.
 */
#include "EditorPackage/modes/EditMode_Placement.h"

#include "EditorPackage/shell/HeldKeys.h"
#include "EditorPackage/shell/PhysEditor.h"
#include "EditorPackage/view/PhysObjView.h"
#include "core/Numbers.h"
#include "level/Levels.h"
#include "objects/PhysObjs.h"

namespace {

using Piece = PhysEditor::Piece;

constexpr double scaleStep = 0.1;

void StepPieces(int direction) {
    if (direction > 0)
        ModeTools::IncCurrentPiece();
    else
        ModeTools::DecCurrentPiece();
}

void TurnPieces(int direction) {
    // Ctrl makes the step fine: direction -1 turns by -10 degrees, or by -1 with Ctrl held.
    const double degrees = HeldKeys::Control() ? 1 : 10;
    for (Piece& piece : PhysEditor::currentPieceList) piece.rot = AddStep(piece.rot, direction * degrees);
}

// Places one piece at its own offset from the common place: with xoff 32 and place.x 100 the
// object stands at x 132. A piece whose definition is not found is skipped, and the others are
// still stamped.
void Stamp(const Piece& piece, Point place) {
    const PhysObj* definition = piece.GetDefinition();
    if (!definition) return;
    const EdObjPtr obj = Levels::CreateLevelObjInstanceAt(definition->name, place.x + piece.xoff,
                                                          place.y + piece.yoff, piece.rot, 1);
    // The object is created at size 1, so only the difference is added: a scale of 1.5 passes 0.5,
    // and a scale of 1 passes 0.
    obj->GrowBy(piece.scale - 1);
    // The two lists run in parallel: instanceParamsDefaults must have an entry for every name in
    // instanceParams.
    for (size_t i = 0; i < definition->instanceParams.size(); ++i)
        obj->objParameters.AddOrSet(definition->instanceParams[i], definition->instanceParamsDefaults[i]);
    PhysEditor::GetCurrentLevelInstances().push_back(obj);
}

}  // namespace

void EditMode_Placement::OnMouseDown(const EdMouseEvent&) {
    // One snapshot before the loop, so a click that stamps several pieces is undone as a whole.
    PhysEditor::UndoTakeSnapshot();
    Point place = GetPlaceOnGrid();
    // Snapping starts from the mouse off the grid; if it finds nothing, the grid place stands.
    if (KeyReader::Down(KeyReader::KEY_1))
        place = PhysEditor::SnapToObjects(mxs_nogrid, mys_nogrid).value_or(place);
    for (const Piece& piece : PhysEditor::currentPieceList) Stamp(piece, place);
}

void EditMode_Placement::OnMouseWheel(int delta) {
    if (delta == 0) return;
    // Only the sign of the delta counts, so a fast spin gives one step per event.
    const int direction = delta > 0 ? 1 : -1;
    if (!HeldKeys::Shift() && !HeldKeys::Control()) return StepPieces(direction);
    PhysEditor::UndoTakeSnapshot();
    // Shift is tested before Ctrl: both together turn finely, and only Ctrl alone gets as far as
    // scaling.
    if (HeldKeys::Shift()) return TurnPieces(direction);
    for (Piece& piece : PhysEditor::currentPieceList)
        piece.scale = AddStep(piece.scale, direction * scaleStep);
}

void EditMode_Placement::Update() {
    if (KeyReader::Down(KeyReader::KEY_P)) PickPiece();
    // Releasing Shift ends the gesture, so the next turn takes a snapshot of its own.
    if (!HeldKeys::Shift()) return turning.End();

    // Up gives 1 and Down -1; both in the same tick cancel to 0 and skip the block.
    if (const int step = KeyReader::Pressed(KeyReader::KEY_UP) - KeyReader::Pressed(KeyReader::KEY_DOWN)) {
        PhysEditor::UndoTakeSnapshot();
        StepPieces(step);
    }
    const int direction = HeldKeys::GetDirection(KeyReader::KEY_LEFT, KeyReader::KEY_RIGHT);
    if (direction == 0) return turning.End();
    // Has to come before the turn. While the key stays held, later ticks take no further snapshot.
    turning.BeforeChange();
    TurnPieces(direction);
}

// Replaces the whole piece list by one piece of the type under the mouse. A miss returns before
// the list is cleared.
void EditMode_Placement::PickPiece() const {
    const EdObjPtr obj = PhysEditor::HitTestPhysObjGraphics(mx, my);
    if (!obj) return;
    PhysEditor::ClearCurrentPieces();
    PhysEditor::AddCurrentPiece(PhysObjs::objectDefs.FindIndexByName(obj->typeName), 0, 0, 0, obj->x, obj->y,
                                obj->objParameters.ToString());
}

void EditMode_Placement::Render() {
    ModeTools::RenderLevelView();
    for (const Piece& piece : PhysEditor::currentPieceList) {
        const PhysObj* definition = piece.GetDefinition();
        if (!definition) continue;
        // The offset is added in world units before the conversion to the view, so the gaps
        // between pieces follow the zoom just as their scale does.
        const Point place = PhysEditor::GetMapPos(mxs + piece.xoff, mys + piece.yoff);
        PhysObjView::RenderAt(
            *definition, place.x, place.y,
            {.rot = piece.rot, .scale = piece.scale * PhysEditor::zoom, .withShapes = true});
    }
}

int EditMode_Placement::RenderHud(int x, int y) {
    std::string names;
    for (const Piece& piece : PhysEditor::currentPieceList)
        if (const PhysObj* definition = piece.GetDefinition()) names += definition->name + " ";
    const Point pointer = PhysEditor::GetPointer();
    const Point cursor{pointer.x + PhysEditor::scrollX, pointer.y + PhysEditor::scrollY};
    return PhysEditor::AddInfoLines(
        x, y, {names, ModeTools::GetScrollText(), ModeTools::GetCursorText(cursor), "P: Pick a piece"});
}

const EditModeRow placementMode{PhysEditor::editMode_Placement, PhysEditor::editModeObj_Placement};
