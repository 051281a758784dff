/*
 * Resets the cursor text and the right button on entry, and holds the table of modes by number.
 */
#include "EditorPackage/shell/EditMode_Base.h"

#include "EditorPackage/shell/EditorHud.h"

void EditMode_Base::EnterMode() {
    EditorHud::CursorText_Hide();
    EditorHud::CursorText_Set("");
    rightButtonDown = false;
}

std::map<int, EditModeRow::Maker>& EditModeRow::All() {
    // Made on first use, since rows in other files may register before this file's own statics
    // exist.
    static std::map<int, Maker> rows;
    return rows;
}
