// The two tools for a selection that ask for numbers. No undoes what their previews have done.
#include <cmath>

#include "EditorPackage/modes/multi/EditMode_Multi.h"
#include "EditorPackage/shell/PhysEditor.h"
#include "EditorPackage/widgets/EdConsole.h"
#include "EditorPackage/widgets/EdModalDialog.h"
#include "core/ObjectParameters.h"
#include "core/Utils.h"

void EditMode_Multi::StartVariableSequence() {
    // Taken before the dialog opens, as a preview already changes the entities, and DoUndo in the
    // callback relies on this snapshot.
    PhysEditor::UndoTakeSnapshot();
    EdModalDialog::StartAdjuster(
        "Variable Sequence",
        {{{"Variable Name", variableSequence_varName},
          {"First Number", NumberToText(variableSequence_startIndex)},
          {"Number Skip", NumberToText(variableSequence_skip)}}},
        [this](const EdModalDialogResult& result) { ApplyVariableSequence(result); });
}

// Runs for each preview as well as for the final answer. The numbers start afresh each time, so a
// yes after a preview writes the same ones again. The results are numbered by the row they were
// typed in, so the order of rows in StartVariableSequence matters.
void EditMode_Multi::ApplyVariableSequence(const EdModalDialogResult& result) {
    if (!result.yes && !result.preview) return PhysEditor::DoUndo();
    variableSequence_varName = result.resultString0;
    variableSequence_startIndex = result.resultInt1;
    variableSequence_skip = result.resultInt2;

    // A name that isn't known passes; only a known parameter that is a bool or has a list of
    // values is refused.
    const ObjParam* known = ObjectParameters::GetObjectParamByName(variableSequence_varName);
    if (known && (known->type == "bool" || !known->valueList.empty()))
        return EdConsole::AddRefusal(variableSequence_varName + " takes no numbers");

    // 64 bits wide, so that many steps of a large skip don't overflow an int.
    int64_t counter = variableSequence_startIndex;
    for (const EntityPtr& entity : selectedObjects) {
        // An entity without the parameter uses up no number: from 5 with a skip of 2, three
        // entities of which the second lacks it get 5, none and 7.
        if (!entity->objParameters.Exists(variableSequence_varName)) continue;
        EdConsole::AddText("Setting " + variableSequence_varName + " to " + std::to_string(counter));
        entity->objParameters.SetValueNumber(variableSequence_varName, double(counter));
        counter += variableSequence_skip;
    }
    SetSelectedParameters();
}

void EditMode_Multi::StartRandomScale() {
    PhysEditor::UndoTakeSnapshot();
    // A preview from an earlier dialog must not make this one's yes return without scaling.
    randomScale_HasPreviewed = false;
    EdModalDialog::StartAdjuster(
        "Random Scale",
        {{{"Minimum", NumberToText(randomScale_Min)}, {"Maximum", NumberToText(randomScale_Max)}}},
        [this](const EdModalDialogResult& result) { ApplyRandomScale(result); });
}

void EditMode_Multi::ApplyRandomScale(const EdModalDialogResult& result) {
    if (!result.yes && !result.preview) return PhysEditor::DoUndo();
    if (result.yes && randomScale_HasPreviewed) return;  // what was seen stays
    // Comes before the fields are written, so a bad number neither scales anything nor turns up in
    // the next dialog.
    if (!std::isfinite(result.resultNumber) || !std::isfinite(result.resultNumber1)) return;

    // True after a preview, so that the yes which follows doesn't draw new random scales.
    randomScale_HasPreviewed = result.preview;
    randomScale_Min = result.resultNumber;
    randomScale_Max = result.resultNumber1;
    // Each object draws its own scale. GrowBy is given the difference: from 1.5 to a drawn 0.8
    // that is -0.7. The new scale thus replaces the old one, and repeated previews don't build on
    // each other.
    for (const EdObjPtr& obj : GetSelectedEdObjs())
        obj->GrowBy(Utils::RandBetweenFloat(randomScale_Min, randomScale_Max) - obj->scale);
    SetSelectedParameters();
}
