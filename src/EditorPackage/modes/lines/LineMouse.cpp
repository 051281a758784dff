// The mouse in the line mode. What one sub-mode does between a press and its release is one step of undo.
#include "EditorPackage/modes/PointList.h"
#include "EditorPackage/modes/lines/EditMode_Lines.h"
#include "EditorPackage/modes/lines/SurfaceFollowers.h"
#include "EditorPackage/shell/PhysEditor.h"
#include "core/PointMath.h"

namespace {

// For each world unit that the cursor is to the right of the press.
constexpr double growthPerUnit = 0.005;
// 100 units to the right turn by 0.5 radians, about 29 degrees.
constexpr double turnPerUnit = 0.005;  // radians

}  // namespace

// A drag that is still under way ends first, so that each press begins its own step of undo.
// "newline" is handled before the check for a selected line because it makes its own.
void EditMode_Lines::OnMouseDown(const EdMouseEvent&) {
    EndDrag();
    if (subMode == "newline") return StartLine();
    if (!GetSelectedLine()) return;

    if (subMode == "scaleline") {
        Lines_StartScale();
    } else if (subMode == "rotateline") {
        Lines_StartRotate();
    } else if (subMode == "freeline") {
        DrawFreeHand();
    } else if (subMode == "dragpoint") {
        // The press itself moves nothing. It only records the start, and the moves that follow
        // work from there.
        GripLine(GetPlaceUnderMouse());
        CurrentLine_SelectPoint(GetPlaceUnderMouse());
    } else if (subMode == "dragline") {
        GripLine(GetPlaceUnderMouse());
    } else if (addlineActive) {
        drag.BeforeChange();
        Lines_AddPoint(GetPlaceOnGrid());
    }
}

// The hover is updated even without a button; the rest needs a held button and a selected line.
void EditMode_Lines::OnMouseMove(const EdMouseEvent& event) {
    UpdateHover();
    if (!event.buttonDown || !GetSelectedLine()) return;
    if (subMode == "scaleline") Lines_Scale();
    if (subMode == "rotateline") Lines_Rotate();
    if (subMode == "freeline") DrawFreeHand();
    if (subMode == "dragpoint") DragPoint();
    if (subMode == "dragline") DragLine();
}

void EditMode_Lines::OnMouseUp(const EdMouseEvent&) {
    if (subMode == "scaleline") Lines_Scale();
    if (subMode == "freeline") {
        // Thinning out the points belongs to the same step as the drawing, so it must come before
        // SetSubMode, which ends the drag.
        if (GetSelectedLine()) drag.BeforeChange();
        Lines_MinDistanceBetweenPoints(freeLine_MinDist);
        SetSubMode("addpoint");
        // DrawFreeHand switched this off. Left so, the next UpdateSubMode would turn "addpoint"
        // into "null".
        addlineActive = true;
    }
    EndDrag();
}

// Borrows SelectLineAt, which writes its result into the selection, and then puts both selected
// indices back. Whoever adds to what SelectLineAt changes must restore that here as well.
void EditMode_Lines::UpdateHover() {
    const int selectedLine = currentLineIndex, selectedPoint = currentPointIndex;
    SelectLineAt(GetPlaceUnderMouse());
    hoveredLineIndex = std::exchange(currentLineIndex, selectedLine);
    currentPointIndex = selectedPoint;

    const EdLinePtr line = GetSelectedLine();
    currentLineHoveredPointIndex = line ? FindPoint(*line, GetPlaceUnderMouse()) : -1;
}

void EditMode_Lines::EndDrag() {
    drag.End();
    grip.Release();
    grippedLine = nullptr;
    scalePositions.clear();
    rotatePositions.clear();
}

// The step of undo opens before the line exists, so one undo removes the line along with its first
// point. SetSubMode comes last because a change of sub-mode ends the drag.
void EditMode_Lines::StartLine() {
    drag.BeforeChange();
    addlineActive = true;
    Lines_NewLine();
    Lines_AddPoint(GetPlaceOnGrid());
    ShowSelectedLine();
    SetSubMode("addpoint");
}

// Runs at the press and again at each move, which adds a point every time. OnMouseUp thins them
// out.
void EditMode_Lines::DrawFreeHand() {
    drag.BeforeChange();
    addlineActive = false;
    Lines_AddPoint(GetPlaceOnGrid());
}

// With all that may follow it.
void EditMode_Lines::GripLine(Point place) {
    grippedLine = GetSelectedLine();
    grip.Take(PhysEditor::GetAllObjectsList());
    dragPoint = place;
}

// False where the drag began: there all is as it was at the press.
bool EditMode_Lines::BeginDragStep() {
    // The grip is taken anew when another line has been selected or when it was lost, as
    // SetSubMode releases it on a change of sub-mode.
    const bool goesOn = grippedLine == GetSelectedLine() && !grip.IsLost();
    if (!goesOn) GripLine(GetPlaceOnGrid());  // the key came after the button
    grip.BeginStep();
    return GetPlaceUnderMouse() != dragPoint;
}

void EditMode_Lines::DragPoint() {
    if (!GetSelectedPoint() || !BeginDragStep()) return;
    // The followers go first, as they are placed by the edges as they were before the point moved.
    UpdateObjectsWhichSnapToLines(GetCurrentLevelInstances(), *GetSelectedLine(), currentPointIndex,
                                  GetPlaceOnGrid());
    *GetSelectedPoint() = GetPlaceOnGrid();
}

void EditMode_Lines::DragLine() {
    if (!BeginDragStep()) return;
    // The whole way since the start of the drag, not since the last move, so it must be added to
    // the positions from that start.
    const Point way = GetPlaceOnGrid() - dragPoint;
    GetSelectedLine()->MoveBy(way.x, way.y);
}

// Keeps a copy of the points and the cursor's place as the centre. Nothing is changed until
// Lines_Scale runs, so a mere press opens no step of undo.
void EditMode_Lines::Lines_StartScale() {
    grippedLine = GetSelectedLine();
    scalePositions = grippedLine->points;
    scaleCentreX = mxs;
    scaleCentreY = mys;
}

void EditMode_Lines::Lines_StartRotate() {
    grippedLine = GetSelectedLine();
    rotatePositions = grippedLine->points;
    rotateCentreX = mxs;
    rotateCentreY = mys;
}

// Keys go on working during a drag: they may have selected another line, or added a point.
bool EditMode_Lines::IsGripped(const EdLine::Points& positions) const {
    return grippedLine && grippedLine == GetSelectedLine() && grippedLine->points.size() == positions.size();
}

// Each call starts from the positions at the press, so rounding doesn't pile up over many moves,
// and coming back to the x of the press restores the line exactly.
void EditMode_Lines::Lines_Scale() {
    if (!IsGripped(scalePositions)) return;
    drag.BeforeChange();
    grippedLine->points = scalePositions;
    if (mxs == scaleCentreX) return;
    // 100 units to the right give 1.5 times the size, 100 to the left half of it. At 200 to the
    // left the factor is 0, and beyond that it is negative.
    const double factor = 1 + (mxs - scaleCentreX) * growthPerUnit;
    grippedLine->points = PointList::Scaled(scalePositions, {scaleCentreX, scaleCentreY}, factor);
}

void EditMode_Lines::Lines_Rotate() {
    if (!IsGripped(rotatePositions)) return;
    drag.BeforeChange();
    const Point centre{rotateCentreX, rotateCentreY};
    const double angle = (mxs - centre.x) * turnPerUnit;
    grippedLine->points = rotatePositions;
    if (angle == 0) return;
    for (Point& point : grippedLine->points) point = centre + Rotated(point - centre, angle);
}
