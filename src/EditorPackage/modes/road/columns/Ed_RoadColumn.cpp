#include "EditorPackage/modes/road/columns/Ed_RoadColumn.h"

#include <algorithm>

#include "EditorPackage/RoadEditor/RoadLayout.h"

Ed_RoadColumn::Ed_RoadColumn(std::string kind, int groupID, uint32_t fill, int width, double alpha)
    : type(std::move(kind)),
      id(groupID),
      color(fill),
      columnAlpha(alpha),
      hoverArea{0, ShownStretch::cols_y, double(width), ShownStretch::cols_h} {}

std::shared_ptr<Ed_RoadColumn> Ed_RoadColumn::MakeEmpty() const {
    return std::make_shared<Ed_RoadColumn>(type, id, color, 0, columnAlpha);
}

std::shared_ptr<Ed_RoadColumn> Ed_RoadColumn::Clone() const {
    auto copy = MakeEmpty();
    copy->CopyFrom(*this);
    return copy;
}

void Ed_RoadColumn::CopyFrom(const Ed_RoadColumn& other) {
    type = other.type;
    id = other.id;
    index = other.index;
    color = other.color;
    columnAlpha = other.columnAlpha;
    hoverArea = other.hoverArea;
    hoverAreaOriginal = other.hoverAreaOriginal;
    hoverAreaOld = other.hoverAreaOld;
    blocks.clear();
    for (const BlockPtr& block : other.blocks) blocks.push_back(RoadLayout::CopyBlock(*block));
}

bool Ed_RoadColumn::FromLayout(const RoadLayout& layout) {
    blocks.clear();
    for (const auto& block : layout.GetBlocks())
        if (Shows(*block)) blocks.push_back(RoadLayout::CopyBlock(*block));
    return !blocks.empty();
}

BlockPtr Ed_RoadColumn::MakeBlock(int z0, int z1) const {
    const BlockPtr block = RoadLayout::CreateRoadBlockFromTypeName(isObjectColumn ? "base" : type);
    block->groupID = id;
    block->z0 = z0;
    block->z1 = z1;
    block->RecalcLength();
    return block;
}

BlockPtr Ed_RoadColumn::GetBlock(int position) const {
    return position >= 0 && position < int(blocks.size()) ? blocks[size_t(position)] : nullptr;
}

int Ed_RoadColumn::GetBlockIndex(const BlockPtr& block) const {
    const auto found = std::ranges::find(blocks, block);
    return found == blocks.end() ? -1 : int(found - blocks.begin());
}

BlockPtr Ed_RoadColumn::GetNextBlock(const BlockPtr& block) const {
    const int position = GetBlockIndex(block);
    return position < 0 ? nullptr : GetBlock(position + 1);
}

BlockPtr Ed_RoadColumn::GetLastBlockBelowThisPoint(int z) const {
    BlockPtr last;
    for (const BlockPtr& block : blocks)
        if (block->z1 <= z) last = block;
    return last;
}

BlockPtr Ed_RoadColumn::GetBlockWhichContainsThisZPos(int z) const {
    for (const BlockPtr& block : blocks)
        if (block->z0 <= z && z <= block->z1) return block;
    return nullptr;
}

int Ed_RoadColumn::CheckBlockOverlap() const {
    for (size_t i = 0; i < blocks.size(); ++i)
        for (size_t later = i + 1; later < blocks.size(); ++later)
            if (blocks[later]->z0 < blocks[i]->z1) return int(i);
    return -1;
}
