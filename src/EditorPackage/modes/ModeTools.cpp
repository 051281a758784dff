/*
 * Helpers for drawing, HUD text, view, parameters and pieces that keep no state of their own and
 * act on PhysEditor's. UndoGesture does keep state: the length of the undo history just after its
 * own snapshot, by which it tells whether a further change still belongs to the same step.
 */
#include "EditorPackage/modes/ModeTools.h"

#include "EditorPackage/shell/PhysEditor.h"
#include "EditorPackage/view/EntityPlaces.h"
#include "EditorPackage/widgets/EditorLayers.h"
#include "core/Utils.h"
#include "objects/PhysObjs.h"

namespace {

int StepDefinitionIndex(int index, int step) {
    const int count = PhysObjs::objectDefs.GetNum();
    // The modulo brings an index past the end back into range first: with 5 definitions, 7 becomes
    // 2. An empty list gives 0 and so avoids dividing by zero.
    return count == 0 ? 0 : Utils::AddIntAndLoop(0, count - 1, index % count, step);
}

}  // namespace

void ModeTools::RenderLevelView() {
    PhysEditor::FillView(viewColour);
    PhysEditor::RenderBackground();
    PhysEditor::Editor_RenderGrid();
    PhysEditor::RenderSortedEdObjs();
    PhysEditor::Editor_RenderJoints();
}

void ModeTools::ShowEmptyCursorText() {
    PhysEditor::CursorText_Show();
    PhysEditor::CursorText_Set("");
}

std::string ModeTools::GetScrollText() {
    return "ScrollPos: " + NumberToText(RoundHalfUp(PhysEditor::scrollX)) + " " +
           NumberToText(RoundHalfUp(PhysEditor::scrollY));
}

std::string ModeTools::GetCursorText(Point place) {
    return "CursorPos: " + std::to_string(ToInt(place.x)) + " " + std::to_string(ToInt(place.y));
}

bool ModeTools::CentreViewOn(const EditableObjectBase& entity) {
    const std::optional<Point> place = EntityPlaces::Get(entity);
    if (!place) return false;
    PhysEditor::ResetView();
    PhysEditor::CentreOn(*place);
    return true;
}

ObjParameters ModeTools::GetNewParameters(const PhysObj& definition,
                                          const std::optional<ObjParameters>& model) {
    ObjParameters parameters = model.value_or(ObjParameters());
    // With a model the condition fails at once, so defaults are never mixed into the parameters
    // copied from it.
    for (size_t i = 0; i < definition.instanceParams.size() && !model; ++i) {
        const std::string& value = definition.instanceParamsDefaults[i];
        // An empty default adds the parameter without a value instead of with an empty text.
        parameters.AddOrSet(definition.instanceParams[i],
                            value.empty() ? std::nullopt : std::optional(value));
    }
    // Set last, so the active layer also replaces the layer that came with a model.
    parameters.SetValueInt("editor_layer", EditorLayers::GetActive());
    return parameters;
}

void ModeTools::IncCurrentPiece() {
    for (PhysEditor::Piece& piece : PhysEditor::currentPieceList) piece.id = StepDefinitionIndex(piece.id, 1);
}

void ModeTools::DecCurrentPiece() {
    for (PhysEditor::Piece& piece : PhysEditor::currentPieceList)
        piece.id = StepDefinitionIndex(piece.id, -1);
}

void UndoGesture::BeforeChange() {
    if (HasChanged()) return;
    PhysEditor::UndoTakeSnapshot();
    step = PhysEditor::undoList.size();
}

bool UndoGesture::HasChanged() const {
    // If the snapshot makes the history 4 long, step is 4; an undo leaves 3, they differ, and the
    // next BeforeChange takes a new snapshot. Zero means no gesture, and without that test an
    // empty history would match it.
    return step > 0 && step == PhysEditor::undoList.size();
}
