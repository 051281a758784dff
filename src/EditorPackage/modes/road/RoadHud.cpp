// The road editor's lines of text.
#include "EditorPackage/RoadEditor/RoadLayout.h"
#include "EditorPackage/modes/road/EditMode_Road.h"
#include "EditorPackage/modes/road/RoadLayers.h"
#include "EditorPackage/shell/PhysEditor.h"

namespace {

constexpr int gap = 10;
constexpr size_t rowsBelowHud = 5;    // of the parameter panel; a longer one reaches up into the lines
constexpr int besideLongPanel = 650;  // clear of the menus, too

}  // namespace

// Each group of lines takes y and gives back where the next one goes, and the last y is returned
// to the caller. Object mode has lines of its own and returns before the others. Without a set-up
// mode y comes back as it was.
int EditMode_Road::RenderHud(int x, int y) {
    if (!IsSetUp()) return y;
    RenderOverlapWarning();
    if (inObjectMode) {
        y = PhysEditor::AddInfoLines(x, y,
                                     {"A (hold): Place Object", "D: Duplicate Object", "CTRL: Drag position",
                                      "SHIFT: drag height", "DEL: Delete", "M: Quit Object Mode"});
        if (!selectedObject) return y;
        return PhysEditor::AddInfoLines(
            x, y,
            {"Selected: " + selectedObject->GetEditorHoverName() + "  x:" + NumberToText(selectedObject->x) +
             "  z:" + NumberToText(selectedObject->z)});
    }

    // Six parameters move the lines to 650, five leave them where they are. It must come before
    // the groups below, as all of them are to start at the same x.
    if (EditParams::IsOpen() && selectedBlock && selectedBlock->objParameters.list.size() > rowsBelowHud)
        x = besideLongPanel;
    if (RoadLayers::ShowKeyHelp()) y = RenderKeyHelp(x, y);
    if (RoadLayers::ShowSelection()) y = RenderSelectionInfo(x, y);
    // Belongs to neither layer, so the camera's place stays in view with both the key help and the
    // selection switched off.
    return PhysEditor::AddInfoLines(
        x, y + gap,
        {"Camera: " + NumberToText(cameraX) + " " + NumberToText(cameraY) + " " + NumberToText(cameraZ)});
}

void EditMode_Road::RenderOverlapWarning() const {
    const std::string overlap = columns.CheckOverlaps();
    // This bit is set at 2 and 3 and clear at 0 and 1, so the text blinks as the timer counts up.
    // The columns are checked on every call, also while the text is dark.
    if (!overlap.empty() && (PhysEditor::updateTimer & 2))
        PhysEditor::AddInfoText("a", 300, 100, "OVERLAP ERROR: " + overlap);
}

int EditMode_Road::RenderKeyHelp(int x, int y) const {
    y = PhysEditor::AddInfoLines(x, y,
                                 {"A: Toggle block active",
                                  "X: Split Block",
                                  "S: Drag Joint",
                                  "E: Drag Space",
                                  "W: Drag Block",
                                  "Z: Drag Markers Area",
                                  "DEL: Delete Joint",
                                  "D: Drag Column Copy Area",
                                  "F: Paste Column",
                                  ". [dot]: Camera To Mouse Pos",
                                  "B (click) Insert Small Block",
                                  "C (click) Copy Block Params",
                                  "V (click) Paste Block Params",
                                  "Backspace (click) Fit To Screen",
                                  std::string("G (click) Toggle Grid Snap") + (useSnap ? " [ON]" : " [OFF]"),
                                  "Shift-C Clear Everything",
                                  "Shift-R Reset Current Block",
                                  "R: Update Road",
                                  "[ and ] Move Z",
                                  "; Toggle auto-update",
                                  "8/9: Scale road length",
                                  "5: RandSeed: " + std::to_string(RoadLayout::OfCurrentLevel().randSeed)});
    // First the place under the mouse itself, then the one that the tools would snap to. With grid
    // snap off the two are the same.
    const std::string cursor =
        "Cursor: " + std::to_string(ScreenPosToRoadPos(my)) + "  /  " + std::to_string(GetSnappedRoadPos(my));
    return PhysEditor::AddInfoLines(x, y + gap, {cursor}) + gap;
}

// A group with nothing to show leaves y alone, so the next one moves up into its place without a
// hole.
int EditMode_Road::RenderSelectionInfo(int x, int y) const {
    if (selectedBlock) {
        const RoadBlockBase& block = *selectedBlock;
        // The length is the block's own field and isn't worked out from the two ends here, so it
        // follows a change of them only after the field has been recalculated.
        const std::string range = std::to_string(block.z0) + " - " + std::to_string(block.z1) +
                                  " LEN: " + std::to_string(block.len);
        y = PhysEditor::AddInfoLines(
            x, y + gap, {"SELECTED BLOCK:", "type: " + block.GetNameIdString(), "zpos: " + range});
    }
    if (!currentPlacementObject.empty())
        y = PhysEditor::AddInfoLines(x, y + gap, {"PLACEMENT OBJECT:", "type: " + currentPlacementObject});
    if (selectedObject)
        y = PhysEditor::AddInfoLines(x, y + gap, {"SELECTED OBJECT:", "type: " + selectedObject->typeName});
    return y;
}
