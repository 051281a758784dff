/*
 * Makes one step of undo out of a change to the columns. Begin keeps a description of them and
 * takes a snapshot; End compares descriptions and drops the snapshot if nothing differs. In a
 * drag, the copies from BeginDrag let TakeDragBack restore the state at the press.
 */
#include "EditorPackage/modes/road/RoadEdit.h"

#include "EditorPackage/RoadEditor/RoadLayout.h"
#include "EditorPackage/shell/EditorUndo.h"

void RoadEdit::Begin() {
    End();
    before = columns.Describe();
    EditorUndo::UndoTakeSnapshot();
    step = EditorUndo::undoList.size();
}

bool RoadEdit::End() {
    blocks.clear();
    objects.clear();
    const size_t number = std::exchange(step, 0);
    if (number == 0) return false;
    if (columns.Describe() != before) return true;
    // Only while the snapshot is still the newest step, or a step added since would be lost in its
    // place.
    if (EditorUndo::undoList.size() == number) EditorUndo::undoList.pop_back();
    return false;
}

void RoadEdit::BeginDrag() {
    blocks.clear();
    objects.clear();
    for (const auto& column : columns.list)
        for (const BlockPtr& block : column->GetBlocks())
            blocks.emplace_back(block, RoadLayout::CopyBlock(*block));
    for (Ed_RoadColumnObjectMode* column : columns.GetObjectColumnList())
        for (const EdObjPtr& obj : column->GetObjects()) objects.emplace_back(obj, obj->Clone());
}

void RoadEdit::TakeDragBack() {
    for (const auto& [block, copy] : blocks) block->CopyFrom(*copy);
    for (const auto& [obj, copy] : objects)
        std::tie(obj->x, obj->y, obj->z) = std::tie(copy->x, copy->y, copy->z);
}
