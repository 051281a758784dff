// How a block is chosen, and what the keys do to it.
#include "EditorPackage/RoadEditor/Road.h"
#include "EditorPackage/RoadEditor/RoadLayout.h"
#include "EditorPackage/modes/road/EditMode_Road.h"
#include "EditorPackage/shell/PhysEditor.h"
#include "EditorPackage/widgets/EdConsole.h"
#include "EditorPackage/widgets/EdModalDialog.h"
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
    if (mouseDownInSelectedBlock) TellSelectedBlock(&BlockHooks::OnMouseDown);
}

// It looks at the mouse in the box that it would have now.
void EditMode_Road::TellSelectedBlock(void (*BlockHooks::*handler)(RoadBlockBase&, Point)) {
    selectedBlock->currentDisplayRectangle = selectedColumn->GetBlockRect(*selectedBlock, GetShown());
    (BlockHooks::Of(*selectedBlock).*handler)(*selectedBlock, GetMouse());
}

void EditMode_Road::CopySelectedBlockParameters() {
    if (!selectedBlock) return;
    copiedBlock = RoadLayout::CopyBlock(*selectedBlock);
    EdConsole::AddText("copied block " + copiedBlock->type + " " + std::to_string(copiedBlock->groupID));
}

void EditMode_Road::PasteSelectedBlockParameters() {
    if (!selectedBlock || !copiedBlock || copiedBlock->type != selectedBlock->type) return;
    selectedBlock->CopyParameters(*copiedBlock);
    EdConsole::AddText("pasted block " + copiedBlock->GetNameIdString());
    SetUpdateRoadData();
    SelectedBlockChanged();
}

void EditMode_Road::SetSelectedBlockDefaults() {
    if (!selectedBlock) return;
    selectedBlock->Reset();
    SetUpdateRoadData();
    SelectedBlockChanged();
}

void EditMode_Road::SelectedBlock_ChangeSelection(int step) {
    constexpr double arrowAmount = 10;
    if (!selectedBlock) return;
    BlockHooks::Of(*selectedBlock).RightMouseAdjust(*selectedBlock, step * arrowAmount);
    SelectedBlockChanged();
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
    if (selectedBlock) selectedBlock->active = !selectedBlock->active;
    SetUpdateRoadData();
}

void EditMode_Road::RandomiseSelectedColumnValues() {
    if (selectedColumn) selectedColumn->RandomizeBlockValues();
    SelectedBlockChanged();
}

// Whoever is on another level than he thinks would lose a whole road.
void EditMode_Road::AskToClearEverything() {
    const auto clear = [this] { Edit([this] { ClearEverything(); }); };
    if (columns.IsEmpty()) return clear();
    const std::string question = "Clear the road of level " + std::to_string(PhysEditor::currentLevel) + "?";
    EdModalDialog::Start(question, "", [clear](const EdModalDialogResult& result) {
        if (result.yes) clear();
    });
}

void EditMode_Road::ClearEverything() {
    columns.ClearEverything();
    ForgetBlocksAndObjects();
    SelectedBlockChanged();
}

void EditMode_Road::ScaleRoad(double factor) {
    const double length = columns.GetLength() * factor;
    if (length < 1 || length > Road::longestLap) return;
    for (const auto& column : columns.list) column->ScaleAll(factor);
    DropLostSelection();
    // The end is cut to a whole segment, and what stood just before it may lie behind it now.
    for (Ed_RoadColumnObjectMode* column : columns.GetObjectColumnList())
        for (const EdObjPtr& obj : column->GetObjects())
            if (obj->z < length) obj->z = KeepOnRoad(obj->z);
    SetUpdateRoadData();
}
