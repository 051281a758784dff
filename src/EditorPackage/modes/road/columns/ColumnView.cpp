// A column on the screen: where its blocks lie, what is under the mouse, and how it is drawn.
#include <algorithm>
#include <cmath>

#include "EditorPackage/modes/road/blocks/BlockHooks.h"
#include "EditorPackage/modes/road/columns/Ed_RoadColumn.h"
#include "EditorPackage/view/EditorDrawing.h"
#include "road_racing/GameRoad.h"

namespace {

constexpr double edge = GameRoad::placedEdge;

// Close up, a long block reaches farther than can be drawn.
void RenderOutline(const Rectangle& box, uint32_t colour, double thickness) {
    const double top = std::max(box.y, -thickness),
                 bottom = std::min(box.Bottom(), Defs::displayarea_h + thickness);
    if (top <= bottom)
        EditorDrawing::RenderRectangle({box.x, top, box.width, bottom - top}, colour, thickness);
}

}  // namespace

Rectangle Ed_RoadColumn::GetBlockRect(const RoadBlockBase& block, const ShownStretch& shown) const {
    const double top = shown.GetY(block.z1);
    return {hoverArea.x, top, hoverArea.width, shown.GetY(block.z0) - top};
}

int Ed_RoadColumn::GetScreenXpos(double x) const {
    return ToInt(hoverArea.x + (ToInt(x) + edge) * hoverArea.width / (2 * edge));
}

bool Ed_RoadColumn::IsPointInColumn(Point point, const ShownStretch& shown) const {
    if (blocks.empty()) return false;
    const double top = shown.GetY(blocks.back()->z1), bottom = shown.GetY(blocks.front()->z0);
    return Rectangle{hoverArea.x, top, hoverArea.width, bottom - top}.Contains(point);
}

BlockPtr Ed_RoadColumn::GetBlockByCoordinates(Point point, const ShownStretch& shown) const {
    for (const BlockPtr& block : blocks)
        if (GetBlockRect(*block, shown).Contains(point)) return block;
    return nullptr;
}

BlockPtr Ed_RoadColumn::GetNearestJointBlockByCoordinates(double y, const ShownStretch& shown) const {
    const auto distance = [&](const BlockPtr& block) {
        return std::trunc(std::abs(y - shown.GetY(block->z1)));
    };
    return blocks.empty() ? nullptr : *std::ranges::min_element(blocks, {}, distance);
}

void Ed_RoadColumn::PushHoverArea(const Ed_RoadColumn& other) {
    hoverAreaOld = std::exchange(hoverArea, other.hoverArea);
}

void Ed_RoadColumn::Render(const ShownStretch& shown) const {
    for (const BlockPtr& block : blocks) {
        const Rectangle box = GetBlockRect(*block, shown);
        block->currentDisplayRectangle = box;
        if (box.Bottom() < 0 || box.y > Defs::displayarea_h) continue;
        if (block->active) EditorDrawing::FillRectangle(box, color, columnAlpha);
        RenderOutline(box, 0x000000, 2);
        BlockHooks::Of(*block).RenderBlockExtra(*block, box, shown);
    }
}

void Ed_RoadColumn::RenderAboveColumns(const ShownStretch& shown) const {
    for (const BlockPtr& block : blocks)
        BlockHooks::Of(*block).RenderAboveColumns(*block, GetBlockRect(*block, shown));
}

void Ed_RoadColumn::RenderHilightBlock(const RoadBlockBase& block, const ShownStretch& shown) const {
    RenderOutline(GetBlockRect(block, shown), 0xff0000, 4);
}

void Ed_RoadColumn::RenderSelectedBlock(const RoadBlockBase& block, const ShownStretch& shown) const {
    RenderOutline(GetBlockRect(block, shown), 0xffffff, 5);
}

void Ed_RoadColumn::RenderHilightJoint(const RoadBlockBase& block, const ShownStretch& shown) const {
    const Rectangle box = GetBlockRect(block, shown);
    EditorDrawing::RenderLine(box.x - 1, box.y, box.Right() + 1, box.y, 0xff00ff, 3);
}
