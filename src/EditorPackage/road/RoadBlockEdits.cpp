// How a block is chosen, and what the keys do to it.
#include "EditorPackage/road/EditMode_Road.h"
#include "EditorPackage/road/blocks/BlockHooks.h"
#include "EditorPackage/shell/PhysEditor.h"
#include "EditorPackage/widgets/EdConsole.h"
#include "core/Utils.h"

// Looks at the whole list without stopping at a hit, so where two columns overlap under the mouse
// the later one wins.
void EditMode_Road::GetHoveredColumn() {
    hoveredColumn = nullptr;
    for (const auto& column : columns.list)
        if (column->IsPointInColumn(GetMouse(), GetShown())) hoveredColumn = column.get();
}

// The block and the joint block are never hovered together: this clears the one,
// GetHoveredJointBlock the other.
void EditMode_Road::GetHoveredBlock() {
    GetHoveredColumn();
    hoveredBlock = hoveredColumn ? hoveredColumn->GetBlockByCoordinates(GetMouse(), GetShown()) : nullptr;
    hoveredJointBlock = nullptr;
}

// Searches from my_snap instead of the mouse itself, so with snapping on the joint is the one
// nearest to the snapped height.
void EditMode_Road::GetHoveredJointBlock() {
    GetHoveredColumn();
    hoveredBlock = nullptr;
    hoveredJointBlock =
        hoveredColumn ? hoveredColumn->GetNearestJointBlockByCoordinates(my_snap, GetShown()) : nullptr;
}

// A press beside all columns, or on an empty part of one, clears the selection. A selected block
// thus comes with the column that holds it, on which StepSelectedBlock relies.
void EditMode_Road::GetSelectedBlock() {
    GetHoveredBlock();
    selectedColumn = hoveredColumn;
    selectedBlock = hoveredBlock;
    SelectedBlockChanged();
}

void EditMode_Road::PressWithoutSubMode() {
    if (inObjectMode) return GetSelectedObject();
    // Kept because GetSelectedBlock replaces the selection. The first press on a block only
    // selects it; a further press on the same block goes to its hooks and lets a drag change it.
    const BlockPtr before = selectedBlock;
    GetSelectedBlock();
    if (selectedColumn && selectedColumn->isObjectColumn) return EnterObjectMode();
    mouseDownInSelectedBlock = selectedBlock && selectedBlock == before;
    if (mouseDownInSelectedBlock) BlockHooks::Of(*selectedBlock).OnMouseDown(*selectedBlock, GetMouse());
}

void EditMode_Road::CopySelectedBlockParameters() {
    if (!selectedBlock) return;
    copiedBlock = Ed_RoadColumn::CopyBlock(*selectedBlock);
    EdConsole::AddText("copied block " + copiedBlock->type + " " + std::to_string(copiedBlock->groupID));
}

void EditMode_Road::PasteSelectedBlockParameters() {
    PhysEditor::UndoTakeSnapshot();
    // Parameters only pass between blocks of one type, so a copied bend does nothing to a width
    // block.
    if (!selectedBlock || !copiedBlock || copiedBlock->type != selectedBlock->type) return;
    selectedBlock->CopyParameters(*copiedBlock);
    EdConsole::AddText("pasted block " + copiedBlock->GetNameIdString());
    SetUpdateRoadData();
    SelectedBlockChanged();
}

void EditMode_Road::SetSelectedBlockDefaults() {
    PhysEditor::UndoTakeSnapshot();
    if (!selectedBlock) return;
    selectedBlock->Reset();
    SetUpdateRoadData();
    SelectedBlockChanged();
}

// The result tells whether the block's hooks took the amount. OnMouseMove has the road data
// updated only then.
bool EditMode_Road::AdjustSelectedBlock(double amount) {
    if (!selectedBlock || !BlockHooks::Of(*selectedBlock).RightMouseAdjust(*selectedBlock, amount))
        return false;
    SelectedBlockChanged();
    return true;
}

void EditMode_Road::SelectedBlock_ChangeSelection(int step) {
    constexpr double arrowAmount = 10;
    // A step of -1 or 1 becomes -10 or 10, the same amount as a right-button drag over ten pixels.
    AdjustSelectedBlock(step * arrowAmount);
}

void EditMode_Road::StepSelectedBlock(int step) {
    if (!selectedBlock) return;
    const BlockList& blocks = selectedColumn->GetBlocks();
    // The bounds are indices with both ends included, 0 to 2 for three blocks. The list holds at
    // least the selected block, so the upper bound is not negative.
    selectedBlock = blocks[size_t(
        Utils::AddIntAndLoop(0, int(blocks.size()) - 1, selectedColumn->GetBlockIndex(selectedBlock), step))];
    SetUpdateRoadData();
    SelectedBlockChanged();
}

void EditMode_Road::ToggleBlockActive() {
    PhysEditor::UndoTakeSnapshot();
    if (selectedBlock) selectedBlock->active = !selectedBlock->active;
    SetUpdateRoadData();
}

void EditMode_Road::RandomiseSelectedColumnValues() {
    PhysEditor::UndoTakeSnapshot();
    if (selectedColumn) selectedColumn->RandomizeBlockValues();
    SelectedBlockChanged();
}

void EditMode_Road::ClearEverything() {
    PhysEditor::UndoTakeSnapshot();
    columns.ClearEverything();
    ForgetBlocksAndObjects();
    SelectedBlockChanged();
}

void EditMode_Road::ScaleRoad(double factor) {
    for (const auto& column : columns.list) column->ScaleAll(factor);
    SetUpdateRoadData();
}
