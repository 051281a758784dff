// What the mouse does to the columns while a tool's key is held. At a press the block under it is known and
// the snapshot is taken.
#include <algorithm>

#include "EditorPackage/modes/road/EditMode_Road.h"
#include "EditorPackage/modes/road/blocks/BlockHooks.h"
#include "EditorPackage/widgets/EdConsole.h"

namespace {

bool HoldsBlocks(const Ed_RoadColumn* column) {
    return column && !column->isObjectColumn;
}

}  // namespace

// The road's end is no joint.
void EditMode_Road::GetCurrentJointBlock() {
    GetHoveredJointBlock();
    if (!hoveredJointBlock || hoveredJointBlock == hoveredColumn->GetLastBlock()) return;
    selectedJointBlock = hoveredJointBlock;
    selectedColumn = hoveredColumn;
    DropLostSelection();
    GetHoveredJointBlock();
}

void EditMode_Road::DragJointPosition() {
    if (selectedJointBlock && HoldsBlocks(selectedColumn))
        selectedColumn->SetJointPos(selectedJointBlock, ScreenPosToRoadPos(my));
    GetHoveredJointBlock();
}

void EditMode_Road::SplitHoveredBlock() {
    if (hoveredBlock && HoldsBlocks(hoveredColumn))
        hoveredColumn->SplitBlock(hoveredBlock, GetSnappedRoadPos(my));
}

void EditMode_Road::AddSmallBlock() {
    if (hoveredBlock && HoldsBlocks(hoveredColumn))
        hoveredColumn->InsertBlock(hoveredBlock, GetSnappedRoadPos(my), columns.smallBlockSize);
}

void EditMode_Road::RemoveHoveredJoint() {
    GetHoveredJointBlock();
    if (hoveredJointBlock && HoldsBlocks(hoveredColumn)) hoveredColumn->JoinToNextBlock(hoveredJointBlock);
    selectedColumn = nullptr;
    DropLostSelection();
}

// In segments, since it was last asked.
int EditMode_Road::TakeDraggedDistance() {
    return GetShown().ScreenDYToRoadDY(my - std::exchange(dragYpos, my));
}

void EditMode_Road::DragBlock_Start() {
    dragColumn = hoveredColumn;
    dragBlock = hoveredBlock;
    dragYpos = my;
}

void EditMode_Road::DragBlock() {
    if (dragBlock) dragColumn->SlideBlock(dragBlock, TakeDraggedDistance(), columns.smallBlockSize);
}

void EditMode_Road::DragSpace_Start() {
    const int z = GetSnappedRoadPos(my);
    int floor = 0;
    dragSpaceColumnBlocks.clear();
    for (const auto& column : columns.list) {
        if (const BlockPtr below = column->GetLastBlockBelowThisPoint(z)) floor = std::max(floor, below->z1);
        const BlockPtr block = column->GetBlockWhichContainsThisZPos(z);
        if (!block) continue;
        BlockHooks::Of(*block).PreDragSpace(*block);
        dragSpaceColumnBlocks.emplace_back(column.get(), block);
    }
    dragSpaceHighestZ = floor + columns.smallBlockSize;
    dragYpos = my;
}

void EditMode_Road::DragSpace() {
    const int dz = TakeDraggedDistance();
    for (const auto& [column, block] : dragSpaceColumnBlocks)
        if (block->z1 + dz < dragSpaceHighestZ) return;
    for (const auto& [column, block] : dragSpaceColumnBlocks) {
        const BlockHooks& hooks = BlockHooks::Of(*block);
        hooks.PreDragSpace(*block);
        column->PushBlockEnd(block, dz);
        hooks.PostDragSpace(*block);
    }
}

void EditMode_Road::StartStretch() {
    columnDragY0 = columnDragY1 = my_snap;
    columnDragZ0 = GetSnappedRoadPos(my);
    dragYpos = my;
}

bool EditMode_Road::EndStretch() {
    columnDragY1 = my;
    return columnDragZ0 && my != dragYpos;
}

std::pair<int, int> EditMode_Road::GetDraggedStretch() const {
    return std::minmax({*columnDragZ0, ScreenPosToRoadPos(columnDragY1)});
}

void EditMode_Road::DragZoom_Release() {
    if (EndStretch()) std::tie(marker0Pos, marker1Pos) = GetDraggedStretch();
}

void EditMode_Road::DragColumn_Start() {
    columnDragColumn = hoveredColumn;
    StartStretch();
}

void EditMode_Road::DragColumn_Release() {
    if (!EndStretch() || !HoldsBlocks(columnDragColumn)) return;
    if (CopyColumn()) EdConsole::AddText("Partial Column copied.." + columnDragColumn->GetNameIdString());
}

// False where the stretch holds nothing: the last copy stays.
bool EditMode_Road::CopyColumn() {
    const auto [low, high] = GetDraggedStretch();
    const auto copy = columnDragColumn->Clone();
    copy->CutOutArea_KeepInside(low, high);
    if (copy->GetBlocks().empty()) return false;
    copy->AddZToAllBlocks(-copy->GetBlocks().front()->z0);
    if (copy->GetHighestZ() <= 0) return false;
    copiedColumn = copy;
    return true;
}

void EditMode_Road::PasteColumn() {
    if (!copiedColumn || !hoveredColumn || hoveredColumn->type != copiedColumn->type) return;
    EdConsole::AddText("Pasted Column " + copiedColumn->GetNameIdString());
    const int z = GetSnappedRoadPos(my);
    const auto stretch = copiedColumn->Clone();
    stretch->AddZToAllBlocks(z);
    hoveredColumn->CutOutArea_KeepOutside(z, stretch->GetHighestZ());
    hoveredColumn->AppendColumnBlocks(*stretch);
    DropLostSelection();
}
