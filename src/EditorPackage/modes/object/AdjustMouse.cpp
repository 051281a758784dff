// The mouse in the object mode.
#include <cstdlib>

#include "EditorPackage/modes/object/EditMode_Adjust.h"
#include "EditorPackage/shell/HeldKeys.h"
#include "EditorPackage/shell/PhysEditor.h"

namespace {

constexpr double scalePerPixel = 0.01;  // a turn is one degree a pixel
constexpr int pixelsPerDefinition = 10;
constexpr double wheelTurn = 45, wheelScale = 0.1;

}  // namespace

void EditMode_Adjust::OnMouseDown(const EdMouseEvent&) {
    if (subMode == "place") return PlaceObject();
    StartDrag();
}

void EditMode_Adjust::OnMouseUp(const EdMouseEvent&) {
    if (IsPlacing()) SetSubMode("place");
    if (subMode.starts_with("drag")) SetSubMode("edit");
}

void EditMode_Adjust::OnMouseMove(const EdMouseEvent& event) {
    if (subMode == "place") PieceToCursor();
    if (!event.buttonDown) return;
    if (!dragging) return StartDrag();  // the key came after the button
    if (currentPlacementObject) DragPiece(*currentPlacementObject);
    if (!currentAdjustObject || !subMode.starts_with("drag")) return;
    if (grip.IsLost()) return StartDrag();
    DragSelection(*currentAdjustObject);
}

void EditMode_Adjust::OnRightMouseDown(const EdMouseEvent& event) {
    EditMode_Base::OnRightMouseDown(event);
    PickEditPiece();
}

void EditMode_Adjust::OnMouseWheel(int delta) {
    if (delta == 0) return;
    const int step = delta > 0 ? 1 : -1;
    StepObjectDefinition(step);
    if (!currentPlacementObject) return;
    if (HeldKeys::Control())
        currentPlacementObject->TurnBy(wheelTurn * delta);
    else if (HeldKeys::Shift())
        currentPlacementObject->GrowBy(wheelScale * delta);
    else
        StepPieceDefinition(step);
}

void EditMode_Adjust::PieceToCursor() {
    if (!currentPlacementObject) return;
    currentPlacementObject->xpos = mxs;
    currentPlacementObject->ypos = mys;
}

void EditMode_Adjust::StartDrag() {
    dragging = true;
    if (currentAdjustObject) grip.Take({currentAdjustObject});
    currentAdjustObject_mouseX = subMode == "dragpos" ? mxs : mx;
    currentAdjustObject_mouseY = mys;
}

void EditMode_Adjust::DragPiece(EdPlacementObj& piece) {
    const int dx = mx - currentAdjustObject_mouseX;
    if (subMode == "place_rot")
        piece.TurnBy(dx);
    else if (subMode == "place_scale")
        piece.GrowBy(dx * scalePerPixel);
    else if (subMode == "place_change" && std::abs(dx) > pixelsPerDefinition)
        StepPieceDefinition(dx > 0 ? 1 : -1);
    else
        return;
    currentAdjustObject_mouseX = mx;
}

void EditMode_Adjust::DragSelection(EdObj& obj) {
    grip.BeginStep();
    if (subMode == "dragpos")
        return EdEntity::MoveBy(obj, double(mxs) - currentAdjustObject_mouseX,
                                double(mys) - currentAdjustObject_mouseY);
    const int dx = mx - currentAdjustObject_mouseX;
    if (subMode == "dragrot")
        obj.TurnBy(dx);
    else
        obj.GrowBy(dx * scalePerPixel);
}
