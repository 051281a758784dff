#include "EditorPackage/shell/EditorUndo.h"

#include "EditorPackage/shell/PhysEditor.h"

void EditorUndo::UndoTakeSnapshot() {
    const Level& level = *EditorLevel::GetCurrentLevel();
    UndoRecord record;
    record.level = EditorLevel::currentLevel;
    record.lines = CloneAll(level.lines);
    record.objects = CloneAll(level.instances);
    record.joints = CloneAll(level.joints);
    for (EditMode_Base* mode : PhysEditor::GetModes()) mode->ToUndo(record);
    undoList.push_back(std::move(record));
}

void EditorUndo::DoUndo() {
    if (undoList.empty()) return;
    UndoRecord record = std::move(undoList.back());
    undoList.pop_back();
    if (record.level != EditorLevel::currentLevel) PhysEditor::GoToLevel(record.level);

    Level& level = *EditorLevel::GetCurrentLevel();
    level.lines = std::move(record.lines);
    level.instances = std::move(record.objects);
    level.joints = std::move(record.joints);
    LineSelection::ClearLineSelection();
    EditorLevel::hoverLineIndex = EditorLevel::hoverPointIndex = -1;
    EditParams::ClearParameterListBox();
    for (EditMode_Base* mode : PhysEditor::GetModes()) mode->FromUndo(record);
    for (EditMode_Base* mode : PhysEditor::GetModes()) mode->AfterUndo();
}
