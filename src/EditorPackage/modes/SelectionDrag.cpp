/*
 * Remembers the place of the press while a drag runs and marks it with a circle.
 */
#include "EditorPackage/modes/SelectionDrag.h"

#include "EditorPackage/view/EditorDrawing.h"
#include "EditorPackage/view/EditorView.h"

void SelectionDrag::StartAt(Point place) {
    running = true;
    dragRot_WorldCentreX = place.x;
    dragRot_WorldCentreY = place.y;
}

void SelectionDrag::RenderPivot() const {
    constexpr double radius = 10;  // pixels
    if (!running) return;
    // Only the centre is converted to the view, so the circle keeps its size at any zoom.
    const auto [dragRot_CentreX, dragRot_CentreY] = EditorView::GetMapPos(GetPivot());
    EditorDrawing::RenderCircle(dragRot_CentreX, dragRot_CentreY, radius, 0xffffff);
}
