// Which line, edge or point lies at a place. The first in the level's order wins.
#include <algorithm>

#include "EditorPackage/modes/lines/EditMode_Lines.h"
#include "core/PointMath.h"

namespace {

constexpr double pointReach = 3;  // pixels
constexpr double edgeReach = 2;   // world units

template <class List, class Test>
int FindIndex(const List& list, Test test) {
    const auto found = std::ranges::find_if(list, test);
    return found == list.end() ? -1 : int(found - list.begin());
}

}  // namespace

EdLinePtr EditMode_Lines::GetSelectedLine() {
    const EdLineList& lines = GetCurrentLevelLines();
    if (currentLineIndex < 0 || currentLineIndex >= std::ssize(lines)) return nullptr;
    return lines[size_t(currentLineIndex)];
}

Point* EditMode_Lines::GetSelectedPoint() {
    const EdLinePtr line = GetSelectedLine();
    if (!line || currentPointIndex < 0 || currentPointIndex >= line->GetNumPoints()) return nullptr;
    return &line->GetPoint(currentPointIndex);
}

bool EditMode_Lines::IsOnPoint(Point place, Point point) {
    return Length(point - place) < pointReach / EditorView::zoom;
}

int EditMode_Lines::FindPoint(const EdLine& line, Point place) {
    return FindIndex(line.points, [place](Point point) { return IsOnPoint(place, point); });
}

// The index of its first point. The edge from the last point back to the first doesn't count.
int EditMode_Lines::FindOpenEdge(const EdLine& line, Point place) {
    EdLine edge;
    for (int i = 0; i + 1 < line.GetNumPoints(); ++i) {
        edge.points = {line.GetPoint(i), line.GetPoint(i + 1)};
        if (edge.PointOnLine(place.x, place.y, edgeReach)) return i;
    }
    return -1;
}

void EditMode_Lines::Lines_SelectLine(Point place) {
    currentLineIndex = FindIndex(GetCurrentLevelLines(), [place](const EdLinePtr& line) {
        return line->PointOnLine(place.x, place.y, edgeReach);
    });
}

void EditMode_Lines::SelectLineAt(Point place) {
    currentPointIndex = -1;
    Lines_SelectLineByArea(place.x, place.y);
    if (currentLineIndex == -1) Lines_SelectLine(place);
}

void EditMode_Lines::Lines_SelectPoint(Point place) {
    currentPointIndex = -1;
    const int index = FindIndex(GetCurrentLevelLines(),
                                [place](const EdLinePtr& line) { return FindPoint(*line, place) != -1; });
    if (index == -1) return;
    currentLineIndex = index;
    CurrentLine_SelectPoint(place);
}

void EditMode_Lines::CurrentLine_SelectPoint(Point place) {
    if (const EdLinePtr line = GetSelectedLine()) currentPointIndex = FindPoint(*line, place);
}
