// How a block is chosen, and what the keys do to it.
#include "EditorPackage/RoadEditor/RoadLayout.h"
#include "EditorPackage/modes/road/EditMode_Road.h"
#include "EditorPackage/modes/road/blocks/BlockHooks.h"
#include "EditorPackage/shell/PhysEditor.h"
#include "EditorPackage/widgets/EdConsole.h"
#include "core/Utils.h"

void EditMode_Road::GetHoveredColumn() {
    hoveredColumn = nullptr;
    for (const auto& column : columns.list)
        if (column->IsPointInColumn(GetMouse(), GetShown())) hoveredColumn = column.get();
}

void EditMode_Road::GetHoveredBlock() {
    GetHoveredColumn();
    hoveredBlock = hoveredColumn ? hoveredColumn->GetBlockByCoordinates(GetMouse(), GetShown()) : nullptr;
    hoveredJointBlock = nullptr;
}

void EditMode_Road::GetHoveredJointBlock() {
    GetHoveredColumn();
    hoveredBlock = nullptr;
    hoveredJointBlock =
        hoveredColumn ? hoveredColumn->GetNearestJointBlockByCoordinates(my_snap, GetShown()) : nullptr;
}

void EditMode_Road::GetSelectedBlock() {
    GetHoveredBlock();
    selectedColumn = hoveredColumn;
    selectedBlock = hoveredBlock;
    SelectedBlockChanged();
}

void EditMode_Road::PressWithoutSubMode() {
    if (inObjectMode) return GetSelectedObject();
    const BlockPtr before = selectedBlock;
    GetSelectedBlock();
    if (selectedColumn && selectedColumn->isObjectColumn) return EnterObjectMode();
    mouseDownInSelectedBlock = selectedBlock && selectedBlock == before;
    if (mouseDownInSelectedBlock)
        BlockHooks::Of(*selectedBlock).OnMouseDown(*selectedBlock, GetMouse(), blockEdit);
}

void EditMode_Road::CopySelectedBlockParameters() {
    if (!selectedBlock) return;
    copiedBlock = RoadLayout::CopyBlock(*selectedBlock);
    EdConsole::AddText("copied block " + copiedBlock->type + " " + std::to_string(copiedBlock->groupID));
}

void EditMode_Road::PasteSelectedBlockParameters() {
    PhysEditor::UndoTakeSnapshot();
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

// False for a kind that has nothing to adjust, and at the end of its range.
bool EditMode_Road::AdjustSelectedBlock(double amount) {
    if (!selectedBlock) return false;
    const BlockPtr adjusted = RoadLayout::CopyBlock(*selectedBlock);
    BlockHooks::Of(*adjusted).RightMouseAdjust(*adjusted, amount);
    if (adjusted->objParameters.ToString() == selectedBlock->objParameters.ToString()) return false;
    blockEdit.BeforeChange();
    selectedBlock->CopyParameters(*adjusted);
    SelectedBlockChanged();
    return true;
}

void EditMode_Road::SelectedBlock_ChangeSelection(int step) {
    constexpr double arrowAmount = 10;
    AdjustSelectedBlock(step * arrowAmount);
    blockEdit.End();
}

void EditMode_Road::StepSelectedBlock(int step) {
    if (!selectedBlock) return;
    const BlockList& blocks = selectedColumn->GetBlocks();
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
    PhysEditor::UndoTakeSnapshot();
    for (const auto& column : columns.list) column->ScaleAll(factor);
    SetUpdateRoadData();
}
