// The joint mode's keys, picture and HUD.
#include "EditorPackage/modes/joints/EditMode_Joints.h"

#include <algorithm>

#include "EditorPackage/modes/joints/JointSteps.h"
#include "EditorPackage/shell/HeldKeys.h"
#include "EditorPackage/shell/PhysEditor.h"

namespace {

// Each key with the name of the step that its chain begins with. The order matters: if two keys go
// down in the same tick, the earlier entry wins.
constexpr std::pair<int, std::string_view> chainKeys[] = {
    {KeyReader::KEY_R, "newrev"},    {KeyReader::KEY_D, "newdist"},  {KeyReader::KEY_P, "newprism"},
    {KeyReader::KEY_L, "new_logic"}, {KeyReader::KEY_W, "new_weld"},
};

// A null pointer does not count as gone. Otherwise the level's whole object list is searched, so
// this is meant for occasional calls, not for each object in a loop.
bool IsGone(const EntityPtr& entity) {
    return entity && std::ranges::count(PhysEditor::GetAllObjectsList(), entity) == 0;
}

}  // namespace

// The selection is always dropped, but currentJoint and hoveredJoint survive from the last visit
// if they are still in the level. The copied parameters are kept as well.
void EditMode_Joints::EnterMode() {
    PhysEditor::CursorText_Show();
    SetSubMode("null");
    selectedJoint = draggedJoint = nullptr;
    hoveredObj = nullptr;
    ForgetWhatIsGone();
}

void EditMode_Joints::SetSubMode(std::string_view name) {
    subMode = name;
    // A step brings its own hint; of the names that are no step, only "drag" shows a text.
    if (const JointStep* step = JointStep::Find(name))
        PhysEditor::CursorText_Set(step->hint);
    else
        PhysEditor::CursorText_Set(name == "drag" ? "drag joint" : "");
}

void EditMode_Joints::Update() {
    if (selectedJoint) UpdateSelectionKeys();
    for (const auto& [key, firstStep] : chainKeys) {
        if (!KeyReader::Pressed(key)) continue;
        SetSubMode(firstStep);
        break;
    }
    // Ctrl switches only between these two, so it cannot break off a chain that is waiting for a
    // click. Running every tick, this also brings the hint up to date after ForgetWhatIsGone has
    // reset subMode.
    if (subMode == "null" || subMode == "drag") SetSubMode(HeldKeys::Control() ? "drag" : "null");
    if (KeyReader::Pressed(KeyReader::KEY_TAB) && HeldKeys::Control()) ClearLevel();
}

// Needs a selectedJoint, which Update checks. At most one action runs per tick, which matters
// because deleting clears selectedJoint.
void EditMode_Joints::UpdateSelectionKeys() {
    if (KeyReader::Pressed(KeyReader::KEY_E))
        RelinkSelected();
    else if (KeyReader::Pressed(KeyReader::KEY_C))
        copiedParameters = selectedJoint->objParameters;
    else if (KeyReader::Pressed(KeyReader::KEY_V))
        PasteParameters();
    else if (KeyReader::Down(KeyReader::KEY_DELETE) || KeyReader::Down(KeyReader::KEY_SQUIGGLE))
        DeleteSelected();
}

// selectedJoint is what the keys act on, currentJoint what the chain steps and the HUD's link line
// use. Both are set together here, but a chain can go on with currentJoint alone.
void EditMode_Joints::Select(const EdJointPtr& joint) {
    currentJoint = selectedJoint = joint;
    EditParams::AddParameterListBoxOrClear(joint);
}

// Links an existing joint again by entering the chain at its "first" step, past the "new" one that
// the keys start with. Other kinds than revolute and distance are left alone.
void EditMode_Joints::RelinkSelected() {
    const EdJoint::Type kind = selectedJoint->type;
    if (kind != EdJoint::Type_Rev && kind != EdJoint::Type_Distance) return;
    currentJoint = selectedJoint;
    SetSubMode(kind == EdJoint::Type_Rev ? "firstrev" : "firstdist");
    chain.End();
}

void EditMode_Joints::PasteParameters() {
    PhysEditor::UndoTakeSnapshot();
    if (!copiedParameters) return;
    selectedJoint->objParameters.ValuesFromString(copiedParameters->ToString());
    // The panel is filled again after the values have changed, so that it shows the pasted ones.
    EditParams::AddParameterListBox(selectedJoint);
}

void EditMode_Joints::DeleteSelected() {
    PhysEditor::UndoTakeSnapshot();
    PhysEditor::DeleteJoint(selectedJoint.get());
    EditParams::ClearParameterListBox();
    // The mode's own pointers may still hold the deleted joint, and would go on highlighting and
    // editing it.
    ForgetWhatIsGone();
}

void EditMode_Joints::ClearLevel() {
    PhysEditor::UndoTakeSnapshot();
    // Ctrl+Tab removes the joints only; with Shift held everything else goes too. The one snapshot
    // above covers both.
    if (HeldKeys::Shift()) PhysEditor::RemoveEverything();
    PhysEditor::RemoveAllJoints();
    EditParams::ClearParameterListBox();
    ForgetWhatIsGone();
}

void EditMode_Joints::ForgetWhatIsGone() {
    // Goes over the addresses of the members, so that the members themselves are cleared and not
    // copies. To be called after anything that removes entities from the level.
    for (EdJointPtr* joint : {&currentJoint, &selectedJoint, &hoveredJoint, &draggedJoint})
        if (IsGone(*joint)) *joint = nullptr;
    if (IsGone(hoveredObj)) hoveredObj = nullptr;

    // The hint is left to the next tick, since it may now be another mode's.
    const JointStep* step = JointStep::Find(subMode);
    // A step without addJoint works on currentJoint and cannot go on once that is null. A step
    // with addJoint may keep waiting.
    if (step && !step->addJoint && !currentJoint) subMode = "null";
}

void EditMode_Joints::Render() {
    ModeTools::RenderLevelView();
    if (hoveredObj) EdEntity::RenderHighlighted(*hoveredObj, EdJoint::HIGHLIGHT_HOVER);
    if (hoveredJoint) EdEntity::RenderHighlighted(*hoveredJoint, EdJoint::HIGHLIGHT_HOVER);
    // Drawn last, so that on a joint both hovered and selected the selection's highlight lies on
    // top.
    if (selectedJoint) EdEntity::RenderHighlighted(*selectedJoint, EdJoint::HIGHLIGHT_SELECTED);
}

int EditMode_Joints::RenderHud(int x, int y) {
    // The returned y is where the next line goes, so the links stand below the keys and the caller
    // can continue beneath.
    y = PhysEditor::AddInfoLines(
        x, y,
        {"R: Add Revolute Joint", "D: Add Distance Joint", "P: Add Prismatic Joint", "L: Add Logic Joint",
         "W: Add Weld Joint", "DEL: Delete Joint", "C: Copy parameters", "V: Paste parameters"});
    if (!currentJoint) return y;
    return PhysEditor::AddInfoLines(
        x, y, {"Link A: " + currentJoint->obj0Name + "    Link B:" + currentJoint->obj1Name});
}

const EditModeRow jointsMode{PhysEditor::editMode_Joints, PhysEditor::editModeObj_Joints};
