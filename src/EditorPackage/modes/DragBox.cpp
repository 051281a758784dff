#include "EditorPackage/modes/DragBox.h"

#include <algorithm>
#include <cmath>

#include "EditorPackage/view/EditorDrawing.h"
#include "EditorPackage/view/EditorView.h"

Rectangle DragBox::GetDragRectangle() const {
    return {std::min(start.x, end.x), std::min(start.y, end.y), std::abs(end.x - start.x),
            std::abs(end.y - start.y)};
}

void DragBox::Render() const {
    constexpr uint32_t white = 0xffffff;
    const Rectangle box = EditorView::GetMapPosRect(GetDragRectangle());
    EditorDrawing::FillRectangle(box, white, 0.4);
    EditorDrawing::RenderRectangle(box, white);
}
