// The object mode (F5): stamps the piece at the cursor into the level, and edits one placed object at a time.
//
// Its sub-modes: "null"; "place", from which a key leads to "place_rot", "place_scale" or "place_change" for
// one drag; and "edit", with "dragrot", "dragscale" and "dragpos" in the same way.
#pragma once
#include <functional>
#include <vector>

#include "EditorPackage/modes/Grip.h"
#include "EditorPackage/modes/ModeTools.h"
#include "EditorPackage/modes/object/EdPlacementObj.h"
#include "EditorPackage/shell/EditMode_Base.h"

class EditMode_Adjust : public EditMode_Base {
public:
    using Piece = std::shared_ptr<EdPlacementObj>;

    void EnterMode() override;
    void ExitMode() override;
    void OnMouseDown(const EdMouseEvent& event) override;
    void OnMouseUp(const EdMouseEvent& event) override;
    void OnMouseMove(const EdMouseEvent& event) override;
    void OnRightMouseDown(const EdMouseEvent& event) override;  // picks an object to edit
    void OnMouseWheel(int delta) override;
    void Update() override;
    void Render() override;
    std::string GetHudName() const override { return "Adjust"; }
    int RenderHud(int x, int y) override;
    void AfterUndo() override;

    void SetSubMode(const std::string& name);  // and its hint at the cursor
    void PickSinglePlacementObject(Piece piece) { currentPlacementObject = std::move(piece); }

    // After every placement the next piece is drawn from this list, if it has any. An entry stays as it was
    // turned, scaled and mirrored.
    void ClearPlacementObjectsList() { currentPlacementObjects.clear(); }
    void AddPlacementObjectToList(Piece piece) { currentPlacementObjects.push_back(std::move(piece)); }
    void PickRandomPlacementObject();
    inline static bool doRandomXflipsWhenPlacingRandom = false;

    EdObjPtr currentAdjustObject;  // the selection

private:
    // Each does what the row of that name in the table of keys says.
    using Action = void (EditMode_Adjust::*)();
    void HandleKeypress(std::string_view name, Action action = nullptr);
    void HandleKeypressModifier(std::string_view name);
    void HandleKeypressModifierNotHeld(std::string_view name, const std::string& nextSubMode);

    void UpdatePlaceKeys();
    void UpdateEditKeys();
    void NudgeSelection();
    void UpdateSelectionKeys();
    void UpdatePieceKeys();

    bool IsPlacing() const { return subMode.starts_with("place"); }
    void PieceToCursor();
    void StartDrag();
    void DragPiece(EdPlacementObj& piece);
    void DragSelection(EdObj& obj);

    void Select(EdObjPtr obj);  // or none; the panel follows
    void PlaceObject();
    void PickObject();
    void PickEditPiece();
    void DuplicateObject();
    void MirrorObject();
    void StepObjectDefinition(int step);
    void StepPieceDefinition(int step);
    void DeleteObject();
    void ClearLevel();
    void EnterObjectID();
    void CopyParameters();
    void PasteParameters();
    void AddMenu();

    std::string subMode = "null";
    Piece currentPlacementObject;
    std::vector<Piece> currentPlacementObjects;
    std::optional<ObjParameters> copiedParameters;

    // Where the drag began, or the piece's was at its last step: in the world for "dragpos", else in the
    // view.
    int currentAdjustObject_mouseX = 0, currentAdjustObject_mouseY = 0;
    bool dragging = false;
    Grip grip;              // on the selection
    DefinitionSteps steps;  // of the selection
    UndoGesture nudge;
};
