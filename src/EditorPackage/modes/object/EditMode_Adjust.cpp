// The object mode's menu, picture and HUD.
#include "EditorPackage/modes/object/EditMode_Adjust.h"

#include "EditorPackage/shell/PhysEditor.h"
#include "EditorPackage/view/PhysObjView.h"
#include "core/Utils.h"
#include "objects/PhysObjs.h"

namespace {

void RenderPiece(const EdPlacementObj& piece) {
    const PhysObj* definition = PhysObjs::objectDefs.FindByName(piece.typeName);
    if (!definition) return;
    const Point place = PhysEditor::GetMapPos(piece.xpos + piece.xoff, piece.ypos + piece.yoff);
    PhysObjView::RenderAt(*definition, place.x, place.y,
                          {.rot = piece.rot,
                           .scale = piece.scale * PhysEditor::zoom,
                           .xflip = piece.isXFlipped,
                           .withShapes = true});
}

std::vector<std::string> GetEditHelp(const EdObj& obj) {
    return {"X: xflip",
            "R: rotate",
            "S: scale",
            "F: change type",
            "D: duplicate",
            "DEL: delete",
            "CTRL (hold): drag",
            "Shift + Arrows: Move Piece",
            "6/7: Rotate: " + NumberToText(obj.rot),
            "4/5: Scale: " + NumberToText(obj.scale),
            "8/9: Change block type",
            "C: Copy Parameters",
            "V: Paste Parameters",
            "Home: Centre on selection",
            "I: Object ID: " + obj.id,
            "Object type: " + obj.typeName,
            "M: random multi object"};
}

}  // namespace

void EditMode_Adjust::EnterMode() {
    ModeTools::ShowEmptyCursorText();
    currentPlacementObject = nullptr;
    ClearPlacementObjectsList();
    if (!EditParams::IsOpen()) currentAdjustObject = nullptr;  // else a link of it has just been picked
    SetSubMode(currentAdjustObject ? "edit" : "null");
    AddMenu();
}

void EditMode_Adjust::ExitMode() {
    PhysEditor::menuBar->RemoveAdded();
}

void EditMode_Adjust::AfterUndo() {
    currentAdjustObject = nullptr;
}

void EditMode_Adjust::AddMenu() {
    PhysEditor::menuBar->StartAdd();
    ButtonMenu& menu = PhysEditor::menuBar->AddMenu("ADJUST");
    const auto add = [&](std::string_view label, void (*change)(EdPlacementObj&)) {
        const auto action = [this, change] {
            if (!currentPlacementObject) return;
            PhysEditor::UndoTakeSnapshot();
            change(*currentPlacementObject);
        };
        menu.AddButton(label, action, EnabledWhile([this] { return currentPlacementObject != nullptr; }));
    };
    add("Reset Angle", [](EdPlacementObj& piece) { piece.rot = 0; });
    add("Rotate 90 cw", [](EdPlacementObj& piece) { piece.TurnBy(90); });
    menu.AddSpacer();
    add("Reset Scale", [](EdPlacementObj& piece) { piece.scale = 1; });
}

void EditMode_Adjust::Render() {
    ModeTools::RenderLevelView();
    if (currentAdjustObject && (subMode == "edit" || subMode == "dragpos"))
        EdEntity::RenderHighlighted(*currentAdjustObject, EdObj::HIGHLIGHT_SELECTED);
    if (currentPlacementObject && IsPlacing()) RenderPiece(*currentPlacementObject);
}

int EditMode_Adjust::RenderHud(int x, int y) {
    y = PhysEditor::AddInfoLines(x, y, {"E: Pick obj to edit", "P: Pick obj to place"});
    if (subMode == "place")
        y = PhysEditor::AddInfoLines(x, y, {"R: rotate", "S: scale", "F: change type", "X: xflip"});
    if (!currentAdjustObject) return y;

    const EdObj& obj = *currentAdjustObject;
    if (subMode == "edit") y = PhysEditor::AddInfoLines(x, y, GetEditHelp(obj));
    return PhysEditor::AddInfoLines(
        x, y,
        {"Pos: " + NumberToText(obj.x) + " " + NumberToText(obj.y) + "     Rot: " + NumberToText(obj.rot)});
}

const EditModeRow adjustMode{PhysEditor::editMode_Adjust, PhysEditor::editModeObj_Adjust};
