// A level's road as data: typed blocks that each set one aspect of a stretch, the objects placed along it,
// and the seed of everything that is random about it.
#pragma once
#include <cstdint>
#include <memory>
#include <string_view>
#include <vector>

#include "EditorPackage/RoadEditor/RoadBlockBase.h"
#include "level/EdObj.h"

class RoadLayout {
public:
    // An empty one where there is no level, or one without a road.
    static const RoadLayout& OfCurrentLevel();

    std::vector<std::unique_ptr<RoadBlockBase>>& GetBlocks() { return blocks; }
    const std::vector<std::unique_ptr<RoadBlockBase>>& GetBlocks() const { return blocks; }
    std::vector<std::unique_ptr<EdObj>>& GetObjects() { return objects; }
    const std::vector<std::unique_ptr<EdObj>>& GetObjects() const { return objects; }
    void ClearBlocks() { blocks.clear(); }
    void ClearObjects() { objects.clear(); }

    // Where the last block ends, active or not: the length of a lap.
    int GetHighestZ() const;

    void FromXML(const XmlElement& road);
    static std::string GetObjectXMLString(const EdObj& obj);

    // A new block of the kind, such as "bend"; none for a name that no kind has.
    static std::unique_ptr<RoadBlockBase> CreateRoadBlockFromTypeName(std::string_view type);

    // Copies of one block, and of all.
    static std::unique_ptr<RoadBlockBase> CopyBlock(const RoadBlockBase& block);
    std::unique_ptr<RoadLayout> Clone() const;

    int32_t randSeed = 12345678;

private:
    std::vector<std::unique_ptr<RoadBlockBase>> blocks;  // later ones win where they overlap
    std::vector<std::unique_ptr<EdObj>> objects;
};
