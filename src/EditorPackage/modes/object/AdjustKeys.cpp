// The keys of the object mode.
#include <algorithm>

#include "EditorPackage/modes/object/EditMode_Adjust.h"
#include "EditorPackage/shell/HeldKeys.h"
#include "EditorPackage/shell/PhysEditor.h"

namespace {

constexpr double scaleStep = 0.01;  // a tick

// A sub-mode or an action.
struct EditSubModeData {
    std::string_view name;
    bool setMode;  // its key makes it the sub-mode
    int keyCode;
    std::string_view displayName;  // the hint at the cursor; an empty one leaves that as it is
};

constexpr EditSubModeData keypressModes[] = {
    {"null", false, 0, ""},
    {"place", true, 0, "Place Object"},
    {"place_scale", true, KeyReader::KEY_S, "Drag to Scale Place Object"},
    {"place_rot", true, KeyReader::KEY_R, "Drag to Rotate Place Object"},
    {"place_change", true, KeyReader::KEY_F, "Drag to Change Place Object"},
    {"pick", true, KeyReader::KEY_P, ""},
    {"duplicate", false, KeyReader::KEY_D, ""},
    {"edit", true, KeyReader::KEY_E, "Edit"},
    {"dragscale", true, KeyReader::KEY_S, "Drag for Scale"},
    {"dragrot", true, KeyReader::KEY_R, "Drag for Rotation"},
    {"dragpos", true, KeyReader::KEY_CONTROL, "Drag Object"},
    {"delete", false, KeyReader::KEY_DELETE, ""},
    {"copyparams", false, KeyReader::KEY_C, ""},
    {"pasteparams", false, KeyReader::KEY_V, ""},
};

// That of "null" for a name that has none.
const EditSubModeData& GetRow(std::string_view name) {
    const EditSubModeData* row = std::ranges::find(keypressModes, name, &EditSubModeData::name);
    return row == std::end(keypressModes) ? keypressModes[0] : *row;
}

// In world units or degrees a tick.
int GetHeldStep(int back, int forward) {
    return HeldKeys::GetDirection(back, forward) * (HeldKeys::Control() ? 10 : 1);
}

int GetTurn() {
    return GetHeldStep(KeyReader::KEY_6, KeyReader::KEY_7);
}

double GetGrowth() {
    return (KeyReader::Down(KeyReader::KEY_5) - KeyReader::Down(KeyReader::KEY_4)) * scaleStep;
}

int GetDefinitionStep() {
    return KeyReader::Pressed(KeyReader::KEY_9) - KeyReader::Pressed(KeyReader::KEY_8);
}

}  // namespace

void EditMode_Adjust::SetSubMode(const std::string& name) {
    subMode = name;
    dragging = false;
    if (const std::string_view hint = GetRow(name).displayName; !hint.empty())
        PhysEditor::CursorText_Set(hint);
}

void EditMode_Adjust::HandleKeypress(std::string_view name, Action action) {
    const EditSubModeData& row = GetRow(name);
    if (!KeyReader::Pressed(row.keyCode)) return;
    if (row.setMode) SetSubMode(std::string(name));
    if (action) (this->*action)();
}

void EditMode_Adjust::HandleKeypressModifier(std::string_view name) {
    if (KeyReader::Down(GetRow(name).keyCode)) SetSubMode(std::string(name));
}

void EditMode_Adjust::HandleKeypressModifierNotHeld(std::string_view name, const std::string& nextSubMode) {
    if (!KeyReader::Down(GetRow(name).keyCode)) SetSubMode(nextSubMode);
}

void EditMode_Adjust::Update() {
    if (subMode == "null" || subMode == "place" || subMode == "edit") {
        HandleKeypress("pick", &EditMode_Adjust::PickObject);
        HandleKeypress("edit", &EditMode_Adjust::PickEditPiece);
    }
    if (subMode == "place") UpdatePlaceKeys();
    if (subMode == "edit") UpdateEditKeys();
    if (subMode == "dragpos") HandleKeypressModifierNotHeld("dragpos", "edit");
    if (KeyReader::Pressed(KeyReader::KEY_TAB) && HeldKeys::Control()) ClearLevel();
    NudgeSelection();
    if (currentAdjustObject) UpdateSelectionKeys();
    if (currentPlacementObject) UpdatePieceKeys();
}

void EditMode_Adjust::UpdatePlaceKeys() {
    PieceToCursor();
    HandleKeypress("place_scale");
    HandleKeypress("place_rot");
    HandleKeypress("place_change");
    if (currentPlacementObject && KeyReader::Pressed(KeyReader::KEY_X))
        currentPlacementObject->isXFlipped = !currentPlacementObject->isXFlipped;
}

void EditMode_Adjust::UpdateEditKeys() {
    HandleKeypress("duplicate", &EditMode_Adjust::DuplicateObject);
    HandleKeypress("delete", &EditMode_Adjust::DeleteObject);
    HandleKeypress("dragscale");
    HandleKeypress("dragrot");
    HandleKeypress("copyparams", &EditMode_Adjust::CopyParameters);
    HandleKeypress("pasteparams", &EditMode_Adjust::PasteParameters);
    HandleKeypressModifier("dragpos");
    if (!currentAdjustObject) return;
    if (KeyReader::Pressed(KeyReader::KEY_X)) MirrorObject();
    if (KeyReader::Pressed(KeyReader::KEY_HOME)) ModeTools::CentreViewOn(*currentAdjustObject);
}

void EditMode_Adjust::NudgeSelection() {
    const int dx = HeldKeys::Shift() ? GetHeldStep(KeyReader::KEY_LEFT, KeyReader::KEY_RIGHT) : 0;
    const int dy = HeldKeys::Shift() ? GetHeldStep(KeyReader::KEY_UP, KeyReader::KEY_DOWN) : 0;
    const int turn = GetTurn();
    const double growth = GetGrowth();
    if (!currentAdjustObject || (dx == 0 && dy == 0 && turn == 0 && growth == 0)) return nudge.End();
    nudge.BeforeChange();
    currentAdjustObject->MoveBy(dx, dy);
    currentAdjustObject->TurnBy(turn);
    currentAdjustObject->GrowBy(growth);
}

void EditMode_Adjust::UpdateSelectionKeys() {
    StepObjectDefinition(GetDefinitionStep());
    if (KeyReader::Pressed(KeyReader::KEY_I)) EnterObjectID();
}

void EditMode_Adjust::UpdatePieceKeys() {
    if (KeyReader::Pressed(KeyReader::KEY_M)) PickRandomPlacementObject();
    currentPlacementObject->TurnBy(GetTurn());
    currentPlacementObject->GrowBy(GetGrowth());
    StepPieceDefinition(GetDefinitionStep());
}
