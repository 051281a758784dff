#include "EditorPackage/shell/EditMode_Base.h"

#include "EditorPackage/shell/EditorHud.h"

void EditMode_Base::EnterMode() {
    EditorHud::CursorText_Hide();
    EditorHud::CursorText_Set("");
    rightButtonDown = false;
}

void EditMode_Base::OnRightMouseDown(const EdMouseEvent& event) {
    rightButtonDown = true;
    GetMousePositions(event);
}

void EditMode_Base::OnRightMouseUp(const EdMouseEvent& event) {
    rightButtonDown = false;
    GetMousePositions(event);
}

void EditMode_Base::GetMousePositions(const EdMouseEvent& event) {
    EditorView::GetMousePositionsXY(event.x, event.y);
    static_cast<MousePositions&>(*this) = EditorView::mouse;
}

void EditMode_Base::GetMousePositions() {
    const Point pointer = EditorView::GetPointer();
    GetMousePositions({pointer.x, pointer.y});
}

std::map<int, EditModeRow::Maker>& EditModeRow::All() {
    static std::map<int, Maker> rows;
    return rows;
}
