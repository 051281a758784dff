// One column of the road editor: the blocks of one kind and id, from the road's start at the bottom to its
// end at the top. The border between two blocks is a joint.
//
// The blocks are the column's own copies. Edits keep them in order and without gaps.
#pragma once
#include <cstdint>
#include <memory>
#include <string>
#include <vector>

#include "EditorPackage/RoadEditor/RoadBlockBase.h"
#include "EditorPackage/modes/road/columns/ShownStretch.h"

class RoadLayout;

using BlockPtr = std::shared_ptr<RoadBlockBase>;
using BlockList = std::vector<BlockPtr>;

class Ed_RoadColumn {
public:
    Ed_RoadColumn(std::string kind, int groupID, uint32_t fill, int width, double alpha);
    Ed_RoadColumn(const Ed_RoadColumn&) = delete;
    virtual ~Ed_RoadColumn() = default;

    // Its looks, its place, and copies of all that is in it. The other is of the same class.
    virtual void CopyFrom(const Ed_RoadColumn& other);
    std::shared_ptr<Ed_RoadColumn> Clone() const;

    bool Shows(const RoadBlockBase& block) const { return block.type == type && block.groupID == id; }
    bool FromLayout(const RoadLayout& layout);  // false when it has none of this column's
    void ClearBlocks() { blocks.clear(); }
    void CreateDefaultBlock(int end) { blocks.push_back(MakeBlock(0, end)); }

    // Lookups give none, or -1.
    std::string GetNameIdString() const { return type + "_" + std::to_string(id); }
    const BlockList& GetBlocks() const { return blocks; }
    BlockPtr GetLastBlock() const { return GetBlock(int(blocks.size()) - 1); }
    int GetHighestZ() const { return blocks.empty() ? 0 : blocks.back()->z1; }
    int GetBlockIndex(const BlockPtr& block) const;
    BlockPtr GetPreviousBlock(const BlockPtr& block) const { return GetBlock(GetBlockIndex(block) - 1); }
    BlockPtr GetNextBlock(const BlockPtr& block) const;
    BlockPtr GetBlockWhichContainsThisZPos(int z) const;  // at a joint the lower one
    int CheckBlockOverlap() const;                        // the first block that a later one reaches into

    // A place that isn't inside the block changes nothing. The first returns the upper part.
    BlockPtr SplitBlock(BlockPtr block, int z);
    void InsertBlock(BlockPtr block, int z, int size);  // needs room for twice the size
    void JoinToNextBlock(BlockPtr block);
    void DeleteBlock(BlockPtr block) { std::erase(blocks, block); }

    void SetJointPos(const BlockPtr& block, int z);               // of its end
    void SlideBlock(const BlockPtr& block, int dz, int minSize);  // its neighbours give way, or it stays
    std::pair<int, int> GetRoomToSlide(const BlockPtr& block, int minSize) const;  // down and up
    void PushBlockEnd(const BlockPtr& block, int dz);  // all later blocks move too
    void AddZToAllBlocks(int dz);
    virtual void ScaleAll(double factor);

    void CutOutArea_KeepInside(int a, int b);
    void CutOutArea_KeepOutside(int a, int b);
    void DropEmptyBlocks();  // those of which a cut or a smaller scale has left nothing
    void AppendColumnBlocks(const Ed_RoadColumn& other);  // as copies with this column's id
    BlockList CreateXBlocks(int a, int b, int count);  // of equal length, behind all others: sort afterwards
    void SortBlocks();
    void RandomizeBlockValues();

    // In the view's pixels. Across the column the road runs from -1000 to 1000.
    Rectangle GetBlockRect(const RoadBlockBase& block, const ShownStretch& shown) const;
    int GetScreenXpos(double x) const;
    bool IsPointInColumn(Point point, const ShownStretch& shown) const;
    BlockPtr GetBlockByCoordinates(Point point, const ShownStretch& shown) const;
    BlockPtr GetNearestJointBlockByCoordinates(double y, const ShownStretch& shown) const;  // that ends there

    // Takes another's place on the screen, and returns to its own.
    void PushHoverArea(const Ed_RoadColumn& other);
    void PopHoverArea() { hoverArea = hoverAreaOld; }

    virtual void Render(const ShownStretch& shown) const;
    void RenderAboveColumns(const ShownStretch& shown) const;
    void RenderHilightBlock(const RoadBlockBase& block, const ShownStretch& shown) const;
    void RenderSelectedBlock(const RoadBlockBase& block, const ShownStretch& shown) const;
    void RenderHilightJoint(const RoadBlockBase& block, const ShownStretch& shown) const;

    std::string type;  // a kind of block, or "objects"
    int id;
    uint32_t color;
    double columnAlpha;
    bool isObjectColumn = false;
    int index = 0;                           // among the columns, from the left
    Rectangle hoverArea, hoverAreaOriginal;  // its place now, and as it was set up

protected:
    virtual std::shared_ptr<Ed_RoadColumn> MakeEmpty() const;  // of the same class

private:
    BlockPtr GetBlock(int position) const;
    BlockPtr MakeBlock(int z0, int z1) const;

    BlockList blocks;
    Rectangle hoverAreaOld;

public:
    // Dormant: nothing in the game calls these.
    BlockPtr GetLastBlockBelowThisPoint(int z) const;
};
