#include "EditorPackage/modes/SelectionDrag.h"

#include <utility>

#include "EditorPackage/view/EditorDrawing.h"
#include "EditorPackage/view/EditorView.h"

void SelectionDrag::StartAt(Point place) {
    running = true;
    drag_mouseX = dragRot_WorldCentreX = place.x;
    drag_mouseY = dragRot_WorldCentreY = place.y;
}

Point SelectionDrag::StepTo(Point place) {
    return {place.x - std::exchange(drag_mouseX, place.x), place.y - std::exchange(drag_mouseY, place.y)};
}

void SelectionDrag::RenderPivot() const {
    constexpr double radius = 10;  // pixels
    if (!running) return;
    const auto [dragRot_CentreX, dragRot_CentreY] = EditorView::GetMapPos(GetPivot());
    EditorDrawing::RenderCircle(dragRot_CentreX, dragRot_CentreY, radius, 0xffffff);
}
