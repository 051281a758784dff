// Object mode: the column of placed objects is open, as wide as a plan of the road.
#include "EditorPackage/modes/library/EditMode_Library.h"
#include "EditorPackage/modes/road/EditMode_Road.h"
#include "EditorPackage/shell/PhysEditor.h"
#include "core/Utils.h"
#include "objects/InitFunctions.h"
#include "objects/PhysObj.h"
#include "road_racing/GameRoad.h"

namespace {

constexpr double pickRange = 5;      // pixels
constexpr double cloneOffset = 100;  // across the road and along it

}  // namespace

// The cast is unchecked, so this may be called only while the selected column is an object column.
Ed_RoadColumnObjectMode& EditMode_Road::GetOpenColumn() const {
    return static_cast<Ed_RoadColumnObjectMode&>(*selectedColumn);
}

// The column's left edge stands for -edge, its right edge for edge and its middle for 0. The
// result is rounded to a whole number, so a narrow column gives coarser places than the open one.
int EditMode_Road::ScreenXPosToRoadXPos_Object(const Ed_RoadColumn& column, int x) {
    constexpr double edge = GameRoad::placedEdge;
    return ToInt(RoundHalfUp(Utils::ScaleTo(-edge, edge, column.hoverArea.x, column.hoverArea.Right(), x)));
}

// Every entry needs one LeaveObjectMode: the wide area pushed here is popped there. Both work on
// selectedColumn, so it must stay the same in between.
void EditMode_Road::EnterObjectMode() {
    inObjectMode = true;
    selectedColumn->PushHoverArea(*columns.objectColumnZoomed);
}

void EditMode_Road::LeaveObjectMode() {
    inObjectMode = false;
    selectedColumn->PopHoverArea();
    selectedObject = hoveredObject = nullptr;
    SelectedBlockChanged();
    // The marker drag is offered in both modes and may go on.
    if (!IsSubMode("drag_zoom")) StopSubMode();  // the others need the open column
}

// The search doesn't stop at the first hit, so of several objects within range the last in the
// list wins, even if another is nearer.
void EditMode_Road::GetHoveredObject() {
    hoveredObject = nullptr;
    for (const EdObjPtr& obj : GetOpenColumn().GetObjects()) {
        const Point at = GetOpenColumn().GetScreenPoint(*obj, GetShown());
        if (Utils::DistBetweenPoints(at.x, at.y, mx, my) < pickRange) hoveredObject = obj;
    }
}

// With nothing under the mouse this clears the selection and its parameters.
void EditMode_Road::GetSelectedObject() {
    selectedObject = hoveredObject;
    SelectedObjectChanged();
}

void EditMode_Road::SelectedObjectChanged() {
    EditParams::AddParameterListBoxOrClear(selectedObject, [this](ObjParameter&) { SetUpdateRoadData(); });
}

void EditMode_Road::DragObject_Start() {
    GetSelectedObject();
    dragYpos = my;
    if (!selectedObject) StopSubMode();
}

void EditMode_Road::SetSelectedObjectPos() {
    if (!selectedObject) return StopSubMode();
    selectedObject->x = ScreenXPosToRoadXPos_Object(GetOpenColumn(), mx);
    selectedObject->z = ScreenYPosToRoadYPos_Object(my);
}

void EditMode_Road::DragSelectedObjectHeight() {
    // Counted from the press and not from the last move: 20 pixels up add 20 to y. So y must be
    // back at its value from the press before each move, or the steps would add up.
    if (selectedObject) selectedObject->y -= my - dragYpos;
}

void EditMode_Road::ChooseFirstPiece() {
    const auto& pieces = PhysEditor::editModeObj_Library->libraryPieces;
    if (!pieces.empty()) PickSinglePlacementObject(pieces.front()->name);
}

// At the mouse.
EdObjPtr EditMode_Road::MakePlacementObject(const Ed_RoadColumn& column) const {
    const auto obj = std::make_shared<EdObj>();
    obj->typeName = currentPlacementObject;
    obj->columnID = column.id;
    obj->x = ScreenXPosToRoadXPos_Object(column, mx);
    obj->z = ScreenYPosToRoadYPos_Object(my);
    const PhysObj* definition = obj->GetDefinition();
    // A type without a definition still gives an object with its place and name, but without
    // parameters.
    if (!definition) return obj;
    for (const std::string& name : definition->instanceParams)
        obj->objParameters.Add(name, definition->GetInstanceParamDefault(name));
    // Only for the init functions found in KeepsPlacement does the object take over a scale, that
    // of the definition's first graphic.
    if (KeepsPlacement::Find(definition->initFunctionName) && !definition->graphics.empty())
        obj->scale = definition->graphics.front().scale;
    return obj;
}

void EditMode_Road::AddCurrentPlacementObjectToObjectsList() {
    if (!currentPlacementObject.empty())
        GetOpenColumn().GetObjects().push_back(MakePlacementObject(GetOpenColumn()));
}

void EditMode_Road::CloneSelectedObject() {
    if (!selectedObject) return;
    // The selection moves to the copy, so the next press clones that one and a row of copies grows
    // by 100 each time. Only z is kept on the road; x may go past its edge.
    selectedObject = GetOpenColumn().GetObjects().emplace_back(selectedObject->Clone());
    selectedObject->x += cloneOffset;
    selectedObject->z = KeepOnRoad(selectedObject->z + cloneOffset);
    selectedObject->roadObj = nullptr;  // or only one of the two would be in the view
    SelectedObjectChanged();
}

void EditMode_Road::DeleteSelectedObject() {
    if (!selectedObject) return;
    // Erased by pointer, so it must happen while selectedObject still holds it. The hover goes as
    // well, as it may be the same object.
    std::erase(GetOpenColumn().GetObjects(), selectedObject);
    selectedObject = hoveredObject = nullptr;
    SelectedObjectChanged();
}
