#include "EditorPackage/modes/library/LibraryGrid.h"

#include <algorithm>

#include "EditorPackage/view/EditorDrawing.h"
#include "core/Numbers.h"
#include "core/Utils.h"

namespace {

constexpr Rectangle area = LibraryGrid::pickerRectangle;
constexpr uint32_t lineColour = 0x40c040;

struct GridSize {
    // Whole pixels, so that the lines are sharp.
    int GetCellWidth() const { return int(area.width) / columns; }
    int GetCellHeight() const { return int(area.height) / rows; }

    int columns, rows;
};

constexpr GridSize librarySizes[LibraryGrid::numLibrarySizes] = {{4, 3}, {5, 4}, {7, 5}, {9, 7}, {12, 10}};

}  // namespace

void LibraryGrid::SetNumEntries(int count) {
    numEntries = count;
    library_page = std::max(0, std::min(library_page, GetNumLibraryPages() - 1));
}

void LibraryGrid::NextLibrarySize() {
    librarySizeIndex = (librarySizeIndex + 1) % numLibrarySizes;
    SetNumEntries(numEntries);
}

void LibraryGrid::TurnPage(int step) {
    if (numEntries > 0) library_page = Utils::AddIntAndLoop(0, GetNumLibraryPages() - 1, library_page, step);
}

int LibraryGrid::GetCellsPerPage() const {
    return librarySizes[librarySizeIndex].columns * librarySizes[librarySizeIndex].rows;
}

int LibraryGrid::GetNumLibraryPages() const {
    return (numEntries + GetCellsPerPage() - 1) / GetCellsPerPage();
}

int LibraryGrid::GetEndOfShown() const {
    return std::min(numEntries, GetFirstShown() + GetCellsPerPage());
}

Rectangle LibraryGrid::GetCell(int entry) const {
    const GridSize& size = librarySizes[librarySizeIndex];
    const int cell = entry - GetFirstShown();
    const int column = cell % size.columns, row = cell / size.columns;
    const double width = size.GetCellWidth(), height = size.GetCellHeight();
    return {area.x + column * width, area.y + row * height, width, height};
}

std::optional<size_t> LibraryGrid::GetEntryAt(Point place) const {
    const GridSize& size = librarySizes[librarySizeIndex];
    const int column = std::min(ToInt((place.x - area.x) / size.GetCellWidth()), size.columns - 1);
    const int row = std::min(ToInt((place.y - area.y) / size.GetCellHeight()), size.rows - 1);
    if (numEntries == 0 || column < 0 || row < 0) return std::nullopt;
    return size_t(std::min(GetFirstShown() + row * size.columns + column, numEntries - 1));
}

void LibraryGrid::RenderLines() const {
    const GridSize& size = librarySizes[librarySizeIndex];
    for (double x = area.x; x <= area.Right(); x += size.GetCellWidth())
        EditorDrawing::RenderLine(x, area.y, x, area.Bottom(), lineColour);
    for (double y = area.y; y <= area.Bottom(); y += size.GetCellHeight())
        EditorDrawing::RenderLine(area.x, y, area.Right(), y, lineColour);
}
