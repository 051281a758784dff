// The keys of the line mode.
#include <algorithm>

#include "EditorPackage/modes/lines/EditMode_Lines.h"
#include "EditorPackage/shell/HeldKeys.h"
#include "EditorPackage/shell/PhysEditor.h"

namespace {

// The names must match the strings that the mouse and key handlers compare with. A heldKey of 0
// marks a sub-mode that no held key calls up.
struct SubModeData {
    std::string_view name, hint;
    int heldKey = 0;
};

// Of several keys that are held, the first counts.
constexpr SubModeData subModes[] = {
    {"scaleline", "scale line", KeyReader::KEY_T},
    {"rotateline", "rotate line", KeyReader::KEY_Y},
    {"dragpoint", "drag point", KeyReader::KEY_SHIFT},
    {"dragline", "drag line", KeyReader::KEY_CONTROL},
    {"addpoint", "add point"},
    {"newline", "new line"},
    {"freeline", "free line"},
    {"null", ""},
};

// True, with a snapshot taken, when the key has just gone down.
bool StartsEdit(int key) {
    // The snapshot has to come before the edit, so callers test this first and change the level
    // afterwards.
    if (!KeyReader::Pressed(key)) return false;
    PhysEditor::UndoTakeSnapshot();
    return true;
}

}  // namespace

// The name must be one from the table, as the result of the search is used without a check.
void EditMode_Lines::SetSubMode(const std::string& name) {
    // UpdateSubMode calls this on each tick, mostly with the same name. Ending the drag then, too,
    // would cut it to pieces.
    if (name != subMode) {
        drag.End();
        grip.Release();
    }
    subMode = name;
    PhysEditor::CursorText_Set(std::ranges::find(subModes, name, &SubModeData::name)->hint);
}

void EditMode_Lines::Update() {
    // The selection is tested first: StartsEdit takes a snapshot, and K without a point would
    // otherwise leave a step of undo that changes nothing.
    if (GetSelectedPoint() && StartsEdit(KeyReader::KEY_K)) Lines_SplitPoly();
    if (GetSelectedLine()) UpdateSelectedLineKeys();
    if (PhysEditor::currentModeObject != this) return;  // an object is being picked

    if (KeyReader::Pressed(KeyReader::KEY_L)) {
        SelectLineAt(GetPlaceUnderMouse());
        lastLineSelected = GetSelectedLine();
        ShowSelectedLine();
    }
    if (KeyReader::Pressed(KeyReader::KEY_N)) SetSubMode("newline");
    if (HeldKeys::Control() && StartsEdit(KeyReader::KEY_TAB)) ClearLevel();
    UpdateSubMode();
    if (KeyReader::Pressed(KeyReader::KEY_9)) addlineActive = !addlineActive;

    // Asked for again, since the keys above may have selected, added or deleted a line.
    const EdLinePtr line = GetSelectedLine();
    if (!line) return;
    if (StartsEdit(KeyReader::KEY_R)) return Lines_Reverse();
    if (StartsEdit(KeyReader::KEY_I)) return Lines_EnterID();
    if (line->points.empty()) return;
    if (KeyReader::Pressed(KeyReader::KEY_LEFTSQUAREBRACKET)) PhysEditor::CentreOn(line->points.front());
    if (KeyReader::Pressed(KeyReader::KEY_RIGHTSQUAREBRACKET)) PhysEditor::CentreOn(line->points.back());
}

// One of them a tick.
void EditMode_Lines::UpdateSelectedLineKeys() {
    // The order of the chain decides between keys pressed together, and no later key is even
    // asked, so one tick takes at most one snapshot here.
    if (StartsEdit(KeyReader::KEY_DELETE) || StartsEdit(KeyReader::KEY_SQUIGGLE)) {
        Lines_DeleteSelectedLine();
    } else if (StartsEdit(KeyReader::KEY_X)) {
        Lines_DeletePoint();
    } else if (KeyReader::Pressed(KeyReader::KEY_E)) {
        Lines_PickPieceForObjCol();
    } else if (StartsEdit(KeyReader::KEY_D)) {
        Lines_DuplicateSelectedLine();
    } else if (KeyReader::Pressed(KeyReader::KEY_C)) {
        copiedParameters = GetSelectedLine()->objParameters;
    } else if (StartsEdit(KeyReader::KEY_V)) {
        if (copiedParameters) GetSelectedLine()->objParameters = *copiedParameters;
        ShowSelectedLine();
    } else if (StartsEdit(KeyReader::KEY_S)) {
        Lines_InsertPointAtMousePos();
    } else if (StartsEdit(KeyReader::KEY_A)) {
        Lines_InsertPoint();
    } else if (StartsEdit(KeyReader::KEY_Q) || KeyReader::Down(KeyReader::KEY_Q)) {
        // The press of Q takes the snapshot. While Q stays down the selection follows the mouse
        // without further ones, and the line is shown anew only when it changes.
        const EdLinePtr before = GetSelectedLine();
        Lines_SelectPoint(GetPlaceUnderMouse());
        if (GetSelectedLine() != before) ShowSelectedLine();
    }
}

// Held keys go by the table's order: with T and Shift both down the line is scaled. When the key
// is let go, the last line of this method falls back to "addpoint" or "null".
void EditMode_Lines::UpdateSubMode() {
    for (const SubModeData& row : subModes)
        if (row.heldKey != 0 && KeyReader::Down(row.heldKey)) return SetSubMode(std::string(row.name));
    // These two last until the mouse handlers leave them or a held key takes over.
    if (subMode == "newline" || subMode == "freeline") return;
    if (subMode == "addpoint" && KeyReader::Pressed(KeyReader::KEY_F)) return SetSubMode("freeline");
    SetSubMode(addlineActive && GetSelectedLine() ? "addpoint" : "null");
}

void EditMode_Lines::ClearLevel() {
    if (HeldKeys::Shift()) PhysEditor::RemoveEverything();
    PhysEditor::RemoveAllLines();
    // The indices would otherwise point into a list that has been emptied.
    ForgetSelection();
}

void EditMode_Lines::Lines_EnterID() {
    // The callback looks up the selection again when the text arrives, and does nothing if no line
    // is selected by then.
    PhysEditor::AddTextEntry(100, 100, "Line id", GetSelectedLine()->id, [](const std::string& text) {
        if (const EdLinePtr line = GetSelectedLine()) line->id = text;
    });
}
