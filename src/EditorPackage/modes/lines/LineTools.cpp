// The menu entries that repair polygons and give them regular shapes.
#include <algorithm>

#include "EditorPackage/modes/lines/EditMode_Lines.h"
#include "EditorPackage/shell/PhysEditor.h"
#include "EditorPackage/widgets/EdConsole.h"
#include "EditorPackage/widgets/EdModalDialog.h"
#include "core/PointMath.h"
#include "physics/Outline.h"

namespace {

// An open line encloses nothing and has no way round, so neither can be wrong with it.
bool IsDegenerate(const EdLine& line) {
    return !line.IsOpen() && Outline::IsDegenerate(line.points);
}

// Degenerate polygons are left out because their way round means nothing, so a line is reported
// either as degenerate or as reversed, not as both.
bool IsReversed(const EdLine& line) {
    return !line.IsOpen() && !Outline::IsDegenerate(line.points) && !Outline::IsClockwise(line.points);
}

// Gives a line of two or three points the corners that it lacks.
void CompleteCorners(EdLine& line) {
    // The count is read afresh for the second test, so two points pass through both steps. From
    // (0, 0) and (10, 0) come (10, 10) and then (0, 10).
    if (line.GetNumPoints() == 2)
        line.AddPoint(line.GetPoint(1).x, line.GetPoint(1).y + line.DistBetweenPoints(0, 1));
    if (line.GetNumPoints() == 3)
        line.AddPoint(line.GetPoint(2).x - line.DistBetweenPoints(1, 2), line.GetPoint(2).y);
}

// The first point stays, and the second keeps its x.
void MakeRectangle(EdLine& line, double otherY) {
    // With (0, 0), (10, 3) and an otherY of 8 the corners are (0, 0), (10, 0), (10, 8) and (0, 8).
    // The line needs at least two points.
    const Point first = line.GetPoint(0);
    const double otherX = line.GetPoint(1).x;
    line.SetPointArray({first, {otherX, first.y}, {otherX, otherY}, {first.x, otherY}});
}

}  // namespace

ButtonMenuButtonState EditMode_Lines::TestFunc_LineSelected() {
    return GetSelectedLine() ? ButtonMenuButtonState::NORMAL : ButtonMenuButtonState::GREYED;
}

void EditMode_Lines::CentreOnObjectCurrentObject() {
    const EdLinePtr line = GetSelectedLine();
    if (line && !line->points.empty()) ModeTools::CentreViewOn(*line);
}

// False, with nothing selected, when all lines are sound.
bool EditMode_Lines::SelectFirst(bool (*isFaulty)(const EdLine&)) {
    // Cleared first, so that an old selection can't be taken for a find.
    ClearLineSelection();
    const EdLineList& lines = GetCurrentLevelLines();
    const auto found = std::ranges::find_if(lines, [=](const EdLinePtr& line) { return isFaulty(*line); });
    if (found != lines.end()) currentLineIndex = int(found - lines.begin());
    ShowSelectedLine();
    return found != lines.end();
}

// Selects one line per click, the first that is reversed. Once that is repaired, the next click
// finds the next.
void EditMode_Lines::ButtonClicked_SelectCCWPoly() {
    if (!SelectFirst(IsReversed)) return;
    EdConsole::AddText("line is reversed: " + std::to_string(currentLineIndex));
    CentreOnObjectCurrentObject();
}

void EditMode_Lines::ButtonClicked_SelectDegeneratePoly() {
    if (!SelectFirst(IsDegenerate)) return;
    EdConsole::AddText("line is degenerate: " + std::to_string(currentLineIndex) + ", contains " +
                       std::to_string(GetSelectedLine()->GetNumPoints()) + " vertices.");
    CentreOnObjectCurrentObject();
}

void EditMode_Lines::ButtonClicked_FixAllCCWPolys() {
    PhysEditor::UndoTakeSnapshot();
    int count = 0;
    // The selection itself is the counter, because Lines_Reverse works on the selected line. The
    // loop ends when the index runs past the list and GetSelectedLine gives null, which is why the
    // selection is cleared afterwards.
    for (currentLineIndex = 0; GetSelectedLine(); ++currentLineIndex) {
        if (!IsReversed(*GetSelectedLine())) continue;
        Lines_Reverse();
        EdConsole::AddText("reversed line " + std::to_string(currentLineIndex));
        ++count;
    }
    ClearLineSelection();
    ShowSelectedLine();
    EdConsole::AddText("Fixed " + std::to_string(count) + " CCW polys");
}

void EditMode_Lines::ButtonClicked_FixAllDegeneratePolys() {
    PhysEditor::UndoTakeSnapshot();
    int count = 0;
    // Deleting shifts the lines behind, so each round searches from the start again. The last
    // search, which finds nothing, also leaves nothing selected.
    while (SelectFirst(IsDegenerate)) {
        EdConsole::AddText("degenerate poly: " + std::to_string(currentLineIndex) + " num points " +
                           std::to_string(GetSelectedLine()->GetNumPoints()));
        Lines_DeleteSelectedLine();
        ++count;
    }
    EdConsole::AddText("Removed " + std::to_string(count) + " degenerate polys");
}

// Ground that leads back bears nothing, so an open line becomes a polygon only on demand.
void EditMode_Lines::GiveFourCorners(void (*shape)(EdLine&)) {
    const EdLinePtr line = GetSelectedLine();
    // Fewer than two points give no width to work from, and more than four would lose corners.
    if (!line || line->GetNumPoints() < 2 || line->GetNumPoints() > 4) return;
    // Holds the line itself, so an answer in the dialog applies to the line it was asked about
    // even if the selection has changed. The snapshot is taken in here, so declining leaves no
    // step of undo.
    const auto apply = [line, shape] {
        PhysEditor::UndoTakeSnapshot();
        CompleteCorners(*line);
        shape(*line);
    };
    if (!line->IsOpen()) return apply();
    EdModalDialog::Start("Close this open line?", "", [apply](const EdModalDialogResult& result) {
        if (result.yes) apply();
    });
}

void EditMode_Lines::ButtonClicked_Rectangularize() {
    GiveFourCorners([](EdLine& line) { MakeRectangle(line, line.GetPoint(2).y); });
}

// The width sets the height, always towards greater y. From (0, 0) and (10, 3) the far side lies
// at y = 10, and the old third point no longer matters.
void EditMode_Lines::ButtonClicked_Squareize() {
    GiveFourCorners([](EdLine& line) {
        const Point first = line.GetPoint(0);
        MakeRectangle(line, first.y + std::abs(line.GetPoint(1).x - first.x));
    });
}

void EditMode_Lines::ButtonClicked_Subdivide() {
    if (!GetSelectedLine()) return;
    PhysEditor::UndoTakeSnapshot();
    SubdivideSelectedPoly();
}

// Needs a selected line, which it doesn't check, and leaves the snapshot to its caller.
void EditMode_Lines::SubdivideSelectedPoly() {
    const EdLinePtr line = GetSelectedLine();
    const EdLine::Points& points = line->points;
    EdLine::Points finer;
    for (size_t i = 0; i < points.size(); ++i) {
        finer.push_back(points[i]);
        // The remainder leads from the last point back to the first. A triangle thus gets 6
        // points, while an open line of 3 ends up with 5 once the last middle is dropped.
        finer.push_back((points[i] + points[(i + 1) % points.size()]) / 2);
    }
    if (line->IsOpen() && !finer.empty()) finer.pop_back();  // that on the way back to the first point
    line->SetPointArray(std::move(finer));
}
