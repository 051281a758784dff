#include "EditorPackage/modes/DragBox.h"

#include <algorithm>
#include <cmath>

#include "EditorPackage/view/EditorDrawing.h"
#include "EditorPackage/view/EditorView.h"

void DragBox::StartAt(Point place) {
    dragRectX0 = place.x;
    dragRectY0 = place.y;
    DragTo(place);
}

void DragBox::DragTo(Point place) {
    dragRectX1 = place.x;
    dragRectY1 = place.y;
}

Rectangle DragBox::GetDragRectangle() const {
    return {std::min(dragRectX0, dragRectX1), std::min(dragRectY0, dragRectY1),
            std::abs(dragRectX1 - dragRectX0), std::abs(dragRectY1 - dragRectY0)};
}

void DragBox::Render() const {
    constexpr uint32_t white = 0xffffff;
    const Rectangle box = EditorView::GetMapPosRect(GetDragRectangle());
    EditorDrawing::FillRectangle(box, white, 0.4);
    EditorDrawing::RenderRectangle(box, white);
}
