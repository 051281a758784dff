/*
 * Keeps a level's cells row by row in one vector and finds each by its distance from the level's
 * lowest bounds. The vector may be shorter than the bounds promise: missing cells read as 0, and
 * writing extends it. Growing the bounds changes every index, so the cells are then copied into a
 * new vector. Filling spreads in waves through the same reads and writes.
 */
#include "EditorPackage/modes/map/CellMap.h"

#include <algorithm>
#include <utility>

#include "level/Level.h"

namespace {

constexpr MapCell neighbours[] = {{-1, 0}, {1, 0}, {0, -1}, {0, 1}};

// Divides because the product of two such sizes could overflow. The height must be above 0, which
// IsWritable ensures by asking Contains first.
bool IsSmallEnough(int64_t width, int64_t height) {
    return width <= CellMap::mostCells / height;
}

}  // namespace

// Both bounds belong to the map: -2 to 5 makes 8. Widening before the subtraction avoids an
// overflow of int.
int64_t CellMap::GetWidth() const {
    return int64_t(level.mapMaxX) - level.mapMinX + 1;
}

int64_t CellMap::GetHeight() const {
    return int64_t(level.mapMaxY) - level.mapMinY + 1;
}

bool CellMap::Contains(MapCell cell) const {
    return cell.x >= level.mapMinX && cell.x <= level.mapMaxX && cell.y >= level.mapMinY &&
           cell.y <= level.mapMaxY;
}

// A file may give bounds of any size.
bool CellMap::IsWritable(MapCell cell) const {
    return Contains(cell) && IsSmallEnough(GetWidth(), GetHeight());
}

// With lowest bounds of (-2, 0) and a width of 8, the cell (1, 2) has the index 3 + 2 * 8 = 19.
size_t CellMap::GetIndex(MapCell cell) const {
    return size_t(cell.x - level.mapMinX) + size_t(cell.y - level.mapMinY) * size_t(GetWidth());
}

int CellMap::Mapper_GetCell(MapCell cell) const {
    return Contains(cell) && GetIndex(cell) < level.map.size() ? level.map[GetIndex(cell)] : 0;
}

void CellMap::Mapper_PutCell(MapCell cell, int value) {
    if (!IsWritable(cell)) return;
    const size_t index = GetIndex(cell);
    if (index >= level.map.size()) level.map.resize(index + 1);
    level.map[index] = value;
}

void CellMap::mapper_ExpandMap(MapCell cell) {
    if (Contains(cell) || !std::in_range<int>(cell.x) || !std::in_range<int>(cell.y)) return;
    const int minX = std::min(level.mapMinX, int(cell.x)), maxX = std::max(level.mapMaxX, int(cell.x));
    const int minY = std::min(level.mapMinY, int(cell.y)), maxY = std::max(level.mapMaxY, int(cell.y));
    if (!IsSmallEnough(int64_t(maxX) - minX + 1, int64_t(maxY) - minY + 1)) return;

    // Read through the old bounds, which therefore must not change until all cells are collected.
    std::vector<int> cells;
    for (int64_t y = minY; y <= maxY; ++y)
        for (int64_t x = minX; x <= maxX; ++x) cells.push_back(Mapper_GetCell({x, y}));
    level.map = std::move(cells);
    level.mapMinX = minX;
    level.mapMaxX = maxX;
    level.mapMinY = minY;
    level.mapMaxY = maxY;
}

// Writing at once also marks the cell as done, so a neighbour can't add it a second time.
void CellMap::Mapper_PutFillCell(MapCell cell, int value, std::vector<MapCell>& wave) {
    if (!IsWritable(cell) || Mapper_GetCell(cell) != fillOrigCell) return;
    Mapper_PutCell(cell, value);
    wave.push_back(cell);
}

void CellMap::Fill(MapCell start, int value) {
    fillOrigCell = Mapper_GetCell(start);
    // Otherwise painted cells would still match, and the fill would never end.
    if (fillOrigCell == value) return;
    std::vector<MapCell> fillList;
    Mapper_PutFillCell(start, value, fillList);
    while (!fillList.empty()) {
        std::vector<MapCell> fillList1;
        for (MapCell cell : fillList)
            for (MapCell step : neighbours)
                Mapper_PutFillCell({cell.x + step.x, cell.y + step.y}, value, fillList1);
        fillList = std::move(fillList1);
    }
}
