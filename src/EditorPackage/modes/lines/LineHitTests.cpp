// Which line, edge or point lies at a place. What is hidden can't be hit, except on the selected line. Of
// several points the selected line's wins, whose marks one sees, else the first in the level's order.
#include <algorithm>

#include "EditorPackage/modes/PointList.h"
#include "EditorPackage/modes/lines/EditMode_Lines.h"
#include "EditorPackage/shell/EditorMouse.h"
#include "EditorPackage/widgets/EditorLayers.h"

namespace {

constexpr double pointReach = 3;  // pixels

// Tests only lines on visible layers, and the first match in the level's order wins. Over a panel
// it gives -1, just as for a miss.
template <class Test>
int FindLine(Test test) {
    if (EditorMouse::IsOverPanel()) return -1;
    const EdLineList& lines = EditorLevel::GetCurrentLevelLines();
    const auto found = std::ranges::find_if(lines, [&](const EdLinePtr& line) {
        return EditorLayers::IsVisible(line->GetCurrentLayer()) && test(*line);
    });
    return found == lines.end() ? -1 : int(found - lines.begin());
}

}  // namespace

// The index is checked on each call, since lines may have gone after it was set. Callers must
// expect null.
EdLinePtr EditMode_Lines::GetSelectedLine() {
    const EdLineList& lines = GetCurrentLevelLines();
    if (currentLineIndex < 0 || currentLineIndex >= std::ssize(lines)) return nullptr;
    return lines[size_t(currentLineIndex)];
}

// The pointer leads into the line's own points, so don't keep it while points are added or
// removed.
Point* EditMode_Lines::GetSelectedPoint() {
    const EdLinePtr line = GetSelectedLine();
    if (!line || currentPointIndex < 0 || currentPointIndex >= line->GetNumPoints()) return nullptr;
    return &line->GetPoint(currentPointIndex);
}

// Dividing by the zoom keeps the reach the same on the screen: at zoom 2 it is 1.5 world units.
double EditMode_Lines::GetPointReach() {
    return pointReach / EditorView::zoom;
}

int EditMode_Lines::FindPoint(const EdLine& line, Point place) {
    return PointList::FindFirstPoint(line.points, place, GetPointReach());
}

void EditMode_Lines::Lines_SelectLine(Point place) {
    currentLineIndex = FindLine([place](const EdLine& line) {
        return PointList::FindEdge(line.points, place, !line.IsOpen()) != -1;
    });
}

// The area test comes first, and edges are tried only when it finds no line. The point index is
// dropped because it counts within the line selected before.
void EditMode_Lines::SelectLineAt(Point place) {
    currentPointIndex = -1;
    Lines_SelectLineByArea(place.x, place.y);
    if (currentLineIndex == -1) Lines_SelectLine(place);
}

// A miss clears the point but leaves the line selected.
void EditMode_Lines::Lines_SelectPoint(Point place) {
    currentPointIndex = -1;
    CurrentLine_SelectPoint(place);
    if (currentPointIndex != -1) return;
    const int index = FindLine([place](const EdLine& line) { return FindPoint(line, place) != -1; });
    if (index == -1) return;
    currentLineIndex = index;
    // FindLine tells only which line matched, so its point is looked up again.
    CurrentLine_SelectPoint(place);
}

void EditMode_Lines::CurrentLine_SelectPoint(Point place) {
    if (const EdLinePtr line = GetSelectedLine()) currentPointIndex = FindPoint(*line, place);
}
