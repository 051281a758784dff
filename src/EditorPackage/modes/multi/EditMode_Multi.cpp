/*
 * Sets up and takes down the menus of the mode for several things, and draws its highlights, drag
 * marks and key list. Entering puts the sub-mode back to "null"; the menus added then are removed
 * on leaving, so the two calls belong in pairs. Drawing only reads the selection, the hovered
 * entity and the sub-mode, which the input handlers set.
 */
#include "EditorPackage/modes/multi/EditMode_Multi.h"

#include "EditorPackage/shell/PhysEditor.h"

namespace {

// Plain text with no tie to the key handling in Update and UpdateModifiersAndLetters, so a changed
// key has to be changed here as well.
const std::vector<std::string> help = {"Click Objects To Select / unselect",
                                       "CTRL: drag selected",
                                       "R: rotate selected",
                                       "Q: Clear All Selected",
                                       "A: Select All",
                                       "C: Copy Selection",
                                       "V: Paste Selection",
                                       "L: Set All SELECTED Objects Default Layers",
                                       "Shift-L: Set All Objects Default Layers (ALL LEVELS!)",
                                       "S: Select all with same library class",
                                       "J: Jiggle (randomise) selected objects",
                                       "X: Xflip selected objects",
                                       "D: Duplicate selection",
                                       "T: make template from selection",
                                       "Home: Centre on selection"};

}  // namespace

void EditMode_Multi::EnterMode() {
    ModeTools::ShowEmptyCursorText();
    subMode = "null";
    if (!EditParams::IsOpen()) ForgetEntities();  // else a link of theirs has just been picked
    AddMenus();
}

void EditMode_Multi::ExitMode() {
    PhysEditor::menuBar->RemoveAdded();
}

void EditMode_Multi::Render() {
    ModeTools::RenderLevelView();
    if (hoveredObj) EdEntity::RenderHighlighted(*hoveredObj, EdObj::HIGHLIGHT_HOVER);
    // After the hovered one, so that an entity which is both ends up with the mark of a selected
    // one.
    for (const EntityPtr& entity : selectedObjects)
        EdEntity::RenderHighlighted(*entity, EdObj::HIGHLIGHT_SELECTED);

    if (subMode == "dragbox") dragBox.Render();
    if (subMode == "dragrot") drag.RenderPivot();
}

int EditMode_Multi::RenderHud(int x, int y) {
    // The y that comes back is where the next line goes, which puts the hovered name below the
    // help.
    y = PhysEditor::AddInfoLines(x, y, help);
    return hoveredObj ? PhysEditor::AddInfoLines(x, y, {"Hovered: " + hoveredObj->GetEditorHoverName()}) : y;
}

const EditModeRow multiMode{PhysEditor::editMode_Multi, PhysEditor::editModeObj_Multi};
