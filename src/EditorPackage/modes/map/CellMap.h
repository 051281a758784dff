// Reads, paints and grows the cell map of a level.
#pragma once
#include <cstddef>
#include <cstdint>
#include <vector>

class Level;

// Wider than the map's bounds, so that no step from those overflows.
struct MapCell {
    int64_t x = 0, y = 0;
};

class CellMap {
public:
    // Whatever would need a larger map isn't done.
    static constexpr int64_t mostCells = 4'000'000;

    explicit CellMap(Level& owner) : level(owner) {}

    int64_t GetWidth() const;
    int64_t GetHeight() const;
    bool Contains(MapCell cell) const;

    // 0 for a cell that isn't stored.
    int Mapper_GetCell(MapCell cell) const;
    // Only inside the bounds.
    void Mapper_PutCell(MapCell cell, int value);
    // Widens the bounds until they hold the cell.
    void mapper_ExpandMap(MapCell cell);

    // Gives the value to all cells like this one that are joined to it by their sides.
    void Fill(MapCell start, int value);

private:
    bool IsWritable(MapCell cell) const;
    size_t GetIndex(MapCell cell) const;
    void Mapper_PutFillCell(MapCell cell, int value, std::vector<MapCell>& wave);

    Level& level;
    int fillOrigCell = 0;  // the value that a fill replaces
};
