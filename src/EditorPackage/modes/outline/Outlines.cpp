#include "EditorPackage/modes/outline/Outlines.h"

#include <ranges>
#include <utility>

#include "EditorPackage/modes/PointList.h"
#include "core/PointMath.h"

PhysLine* Outlines::GetCurrentLine() {
    if (currentLineIndex < 0 || currentLineIndex >= std::ssize(objLines)) return nullptr;
    return &objLines[size_t(currentLineIndex)];
}

Point* Outlines::GetCurrentPoint() {
    PhysLine* line = GetCurrentLine();
    if (!line || currentPointIndex < 0 || currentPointIndex >= line->GetNumPoints()) return nullptr;
    return &line->GetPoint(currentPointIndex);
}

void Outlines::SelectLine(Point place) {
    currentLineIndex = currentPointIndex = -1;
    for (size_t i = 0; i < objLines.size() && currentLineIndex < 0; ++i)
        if (PointList::FindEdge(objLines[i].points, place, true) >= 0) currentLineIndex = int(i);
}

void Outlines::SelectPoint(Point place) {
    currentPointIndex = -1;
    for (size_t i = 0; i < objLines.size() && currentPointIndex < 0; ++i) {
        currentPointIndex = PointList::FindFirstPoint(objLines[i].points, place, pointReach);
        if (currentPointIndex >= 0) currentLineIndex = int(i);
    }
}

void Outlines::NewLine(Point place) {
    currentLineIndex = int(objLines.size());
    currentPointIndex = -1;
    objLines.emplace_back().type = newLineType;
    AddPoint(place);
}

void Outlines::AddPoint(Point place) {
    if (PhysLine* line = GetCurrentLine()) line->AddPoint(place.x, place.y);
}

void Outlines::InsertPoint(int index, Point place) {
    std::vector<Point>& points = GetCurrentLine()->points;
    points.insert(points.begin() + index, place);
    currentPointIndex = index;
}

void Outlines::InsertPointOnLine(Point onLine, Point place) {
    const PhysLine* line = GetCurrentLine();
    const int edge = line ? PointList::FindEdge(line->points, onLine, false) : -1;
    if (edge >= 0) InsertPoint(edge + 1, place);
}

void Outlines::InsertPointAfter(Point place) {
    const Point* point = GetCurrentPoint();
    if (point && point != &GetCurrentLine()->points.back()) InsertPoint(currentPointIndex + 1, place);
}

void Outlines::DeleteLine(Point place) {
    SelectLine(place);
    if (currentLineIndex >= 0) objLines.erase(objLines.begin() + std::exchange(currentLineIndex, -1));
}

void Outlines::DeletePoint(Point place) {
    for (PhysLine& line : objLines | std::views::reverse) {
        const int index = PointList::FindLastPoint(line.points, place, pointReach);
        if (index < 0) continue;
        line.points.erase(line.points.begin() + index);
        currentPointIndex = -1;
        break;
    }
    const auto isEmpty = [](const PhysLine& line) { return line.points.empty(); };
    if (std::erase_if(objLines, isEmpty) > 0) currentLineIndex = -1;
}

void Outlines::DragPoint(Point place) {
    if (Point* point = GetCurrentPoint()) *point = place;
}

void Outlines::DragLine(Point place) {
    const Point* handle = GetCurrentPoint();
    if (!handle) return;
    const Point step = place - *handle;
    for (Point& point : GetCurrentLine()->points) point = point + step;
}

void Outlines::StartScale(Point centre) {
    scaleCentreX = centre.x;
    scaleCentreY = centre.y;
    if (const PhysLine* line = GetCurrentLine()) scalePositions = line->points;
}

void Outlines::Scale(double cursorX) {
    PhysLine* line = GetCurrentLine();
    if (!line || scalePositions.empty()) return;
    constexpr double growthPerUnit = 0.001;  // that the cursor is to the right of the press
    const double factor = 1 + (cursorX - scaleCentreX) * growthPerUnit;
    line->SetPointArray(PointList::Scaled(scalePositions, {scaleCentreX, scaleCentreY}, factor));
}
