// The outlines that are being traced, and which of them and of its points is selected. Places are in the
// world. Whatever needs a selection does nothing without one.
#pragma once
#include <vector>

#include "level/PhysLine.h"

class Outlines {
public:
    static constexpr double pointReach = 3;

    // None when the index names none.
    PhysLine* GetCurrentLine();
    Point* GetCurrentPoint();

    void SelectLine(Point place);   // by an edge, or none
    void SelectPoint(Point place);  // and its outline; a miss keeps the outline selected

    void NewLine(Point place);
    void AddPoint(Point place);
    void InsertPointOnLine(Point onLine, Point place);  // into the edge that passes there
    void InsertPointAfter(Point place);                 // but not after the last

    void DeleteLine(Point place);
    void DeletePoint(Point place);  // of any outline, which goes with its last

    // Both put the selected point there: alone, or with its whole outline.
    void DragPoint(Point place);
    void DragLine(Point place);

    void StartScale(Point centre);
    void Scale(double cursorX);
    void EndScale() { scalePositions.clear(); }

    std::vector<PhysLine> objLines;
    int currentLineIndex = 0, currentPointIndex = -1;

private:
    void InsertPoint(int index, Point place);

    int newLineType = 0;
    double scaleCentreX = 0, scaleCentreY = 0;
    std::vector<Point> scalePositions;  // as they were when the scale started
};
