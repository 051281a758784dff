// Object mode: the column of placed objects is open, as wide as a plan of the road.
#include "EditorPackage/modes/library/EditMode_Library.h"
#include "EditorPackage/road/EditMode_Road.h"
#include "EditorPackage/shell/PhysEditor.h"
#include "core/Utils.h"
#include "objects/PhysObj.h"

namespace {

constexpr double pickRange = 5;      // pixels
constexpr double cloneOffset = 100;  // across the road and along it

}  // namespace

void EditMode_Road::EnterObjectMode() {
    // The cast is valid only for the object column. PressWithoutSubMode has tested isObjectColumn
    // on the selected column before it calls this.
    openColumn = static_cast<Ed_RoadColumnObjectMode*>(selectedColumn);
    // Until LeaveObjectMode pops it again, the column answers to the mouse over the area of the
    // zoomed one. Each push needs its pop.
    openColumn->PushHoverArea(*columns.objectColumnZoomed);
}

// Must only be called while a column is open, since the pointer is used without a test. It is
// cleared in the same step.
void EditMode_Road::LeaveObjectMode() {
    std::exchange(openColumn, nullptr)->PopHoverArea();
    if (!IsSubMode("drag_zoom")) StopSubMode();  // the others need the open column
}

void EditMode_Road::GetHoveredObject() {
    hoveredObject = nullptr;
    for (const EdObjPtr& obj : openColumn->GetObjects()) {
        const Point at = openColumn->GetScreenPoint(*obj, GetShown());
        // The last object in the list that lies less than five pixels away wins, even if an
        // earlier one is nearer.
        if (Utils::DistBetweenPoints(at.x, at.y, mx, my) < pickRange) hoveredObject = obj;
    }
}

void EditMode_Road::SelectObject(const EdObjPtr& obj) {
    selectedObject = obj;
    EditParams::AddParameterListBox(selectedObject, [this](ObjParameter&) { SetUpdateRoadData(); });
}

// Starts both object drags. A press on empty ground clears the selection and ends the sub-mode;
// dragYpos is the height from which DragSelectedObjectHeight measures.
void EditMode_Road::DragObject_Start() {
    SelectObject(hoveredObject);
    dragYpos = my;
    if (!selectedObject) StopSubMode();
}

void EditMode_Road::SetSelectedObjectPos() {
    if (!selectedObject) return StopSubMode();
    // The object jumps to the mouse itself, across and along the road; my_snap is not used here.
    selectedObject->x = openColumn->GetRoadXPos(mx);
    selectedObject->z = ScreenPosToRoadPos(my);
}

void EditMode_Road::DragSelectedObjectHeight() {
    // Each pixel is one unit of height, whatever stretch is shown. When the mouse goes up from 200
    // to 190, y loses -10 and so grows by 10, and 190 is stored for the next move.
    if (selectedObject) selectedObject->y -= my - std::exchange(dragYpos, my);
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
    obj->x = column.GetRoadXPos(mx);
    obj->z = ScreenPosToRoadPos(my);
    // An object starts with the default of each of its type's instance parameters. If the type has
    // no definition, it is made without parameters.
    if (const PhysObj* definition = obj->GetDefinition())
        for (const std::string& name : definition->instanceParams)
            obj->objParameters.Add(name, definition->GetInstanceParamDefault(name));
    return obj;
}

void EditMode_Road::AddCurrentPlacementObjectToObjectsList() {
    if (!currentPlacementObject.empty()) openColumn->GetObjects().push_back(MakePlacementObject(*openColumn));
}

void EditMode_Road::CloneSelectedObject() {
    if (!selectedObject) return;
    const EdObjPtr copy = openColumn->GetObjects().emplace_back(selectedObject->Clone());
    // The offset keeps the copy from lying exactly on its original: from x 300, z 1000 it goes to
    // x 400, z 1100. The copy becomes the selected object, so cloning again goes on from there.
    copy->x += cloneOffset;
    copy->z += cloneOffset;
    SelectObject(copy);
}

void EditMode_Road::DeleteSelectedObject() {
    std::erase(openColumn->GetObjects(), selectedObject);
    // Object pointers are shared, so without this the deleted object would live on as the hovered
    // one.
    hoveredObject = nullptr;
    SelectObject(nullptr);
}
