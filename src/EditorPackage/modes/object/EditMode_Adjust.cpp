// The object mode's menu, picture and HUD, and what it does to the level.
#include "EditorPackage/modes/object/EditMode_Adjust.h"

#include "EditorPackage/modes/object/SurfaceAngle.h"
#include "EditorPackage/shell/HeldKeys.h"
#include "EditorPackage/shell/PhysEditor.h"
#include "EditorPackage/view/PhysObjView.h"
#include "EditorPackage/widgets/EdConsole.h"
#include "EditorPackage/widgets/EditorLayers.h"
#include "core/Utils.h"
#include "level/Levels.h"
#include "objects/PhysObjs.h"

namespace {

constexpr double duplicateOffset = 20;  // world units, to the right and down

void AddDefaults(ObjParameters& parameters, const PhysObj& definition) {
    for (size_t i = 0; i < definition.instanceParams.size(); ++i) {
        const std::string& value = definition.instanceParamsDefaults[i];
        parameters.AddOrSet(definition.instanceParams[i],
                            value.empty() ? std::nullopt : std::optional(value));
    }
}

void RenderPiece(const EdPlacementObj& piece) {
    const PhysObj* definition = PhysObjs::library.FindByName(piece.typeName);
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
    GetMousePositions();
    SetSubMode("null");
    currentPlacementObject = nullptr;
    ClearPlacementObjectsList();
    currentAdjustObject = nullptr;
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
    add("Rotate 90 cw", [](EdPlacementObj& piece) { piece.rot += 90; });
    menu.AddSpacer();
    add("Reset Scale", [](EdPlacementObj& piece) { piece.scale = 1; });
}

void EditMode_Adjust::Render() {
    PhysEditor::menuBar->UpdateMenus();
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

void EditMode_Adjust::PickRandomPlacementObject() {
    if (currentPlacementObjects.empty()) return;
    currentPlacementObject = Utils::RandElement(currentPlacementObjects);
    if (doRandomXflipsWhenPlacingRandom) currentPlacementObject->isXFlipped = Utils::RandBool();
}

void EditMode_Adjust::Select(EdObjPtr obj) {
    currentAdjustObject = std::move(obj);
    EditParams::AddParameterListBoxOrClear(currentAdjustObject);
}

void EditMode_Adjust::PlaceObject() {
    if (!currentPlacementObject) return;
    const EdPlacementObj& piece = *currentPlacementObject;
    const PhysObj* definition = PhysObjs::library.FindByName(piece.typeName);
    if (!definition) return;

    PhysEditor::UndoTakeSnapshot();
    PieceToCursor();
    const EdObjPtr obj = Levels::CreateLevelObjInstanceAt(piece.typeName, piece.xpos, piece.ypos, piece.rot,
                                                          piece.scale, "", "", piece.isXFlipped);
    AddDefaults(obj->objParameters, *definition);
    if (piece.objParameters) obj->objParameters = *piece.objParameters;
    obj->objParameters.SetValueInt("editor_layer", EditorLayers::GetActive());
    if (definition->takeSurfaceAngle)
        obj->rot =
            Utils::RadToDeg(SurfaceAngle::GetNearestLineRotation(GetCurrentLevelLines(), obj->x, obj->y));
    GetCurrentLevelInstances().push_back(obj);
    PickRandomPlacementObject();
}

void EditMode_Adjust::PickObject() {
    KeyReader::ClearKey(KeyReader::KEY_P);
    currentAdjustObject = nullptr;
    currentPlacementObject = nullptr;
    const EdObjPtr obj = PhysEditor::HitTestPhysObjGraphics(mx, my);
    if (!obj) return SetSubMode("null");

    currentPlacementObject = std::make_shared<EdPlacementObj>(obj->typeName, obj->objParameters);
    currentPlacementObject->rot = obj->rot;
    currentPlacementObject->scale = obj->scale;
    SetSubMode("place");
}

void EditMode_Adjust::PickEditPiece() {
    Select(PhysEditor::HitTestPhysObjGraphics(mx, my));
    if (currentAdjustObject) currentPlacementObject = nullptr;
    SetSubMode("edit");
}

void EditMode_Adjust::DuplicateObject() {
    if (!currentAdjustObject) return;
    const EdObjPtr copy = currentAdjustObject->Clone();
    copy->id.clear();
    copy->MoveBy(duplicateOffset, duplicateOffset);
    GetCurrentLevelInstances().push_back(copy);
    Select(copy);
    currentPlacementObject = nullptr;
}

void EditMode_Adjust::DeleteObject() {
    if (!currentAdjustObject) return;
    PhysEditor::UndoTakeSnapshot();
    PhysEditor::UpdateJoints_ObjectDeleted(currentAdjustObject->id);
    PhysEditor::RemoveFromLevelInstances(currentAdjustObject.get());
    Select(nullptr);
    currentPlacementObject = nullptr;
}

void EditMode_Adjust::ClearLevel() {
    PhysEditor::UndoTakeSnapshot();
    if (HeldKeys::Shift()) PhysEditor::RemoveEverything();
    GetCurrentLevelInstances().clear();
    Select(nullptr);
}

void EditMode_Adjust::EnterObjectID() {
    PhysEditor::UndoTakeSnapshot();
    PhysEditor::AddTextEntry(100, 100, currentAdjustObject->id,
                             [obj = currentAdjustObject](const std::string& text) { obj->id = text; });
}

void EditMode_Adjust::CopyParameters() {
    if (!currentAdjustObject) return;
    copiedParameters = currentAdjustObject->objParameters;
    EdConsole::AddText("Copy Parameters");
}

void EditMode_Adjust::PasteParameters() {
    if (!currentAdjustObject || !copiedParameters) return;
    PhysEditor::UndoTakeSnapshot();
    currentAdjustObject->objParameters = *copiedParameters;
    EditParams::AddParameterListBox(currentAdjustObject);
    EdConsole::AddText("Paste Parameters");
}

const EditModeRow adjustMode{PhysEditor::editMode_Adjust, PhysEditor::editModeObj_Adjust};
