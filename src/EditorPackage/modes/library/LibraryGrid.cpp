#include "EditorPackage/modes/library/LibraryGrid.h"

#include <algorithm>

#include "EditorPackage/shell/EditorHud.h"
#include "EditorPackage/view/EditorDrawing.h"
#include "core/Numbers.h"
#include "core/Utils.h"
#include "platform/PlainFont.h"
#include "shell/KeyReader.h"

namespace {

constexpr Rectangle area = LibraryGrid::pickerRectangle;
constexpr uint32_t groundColour = 0x6040c0, lineColour = 0x40c040;
constexpr double cellMargin = 8, captionHeight = 16, captionSize = 10;

struct GridSize {
    int boxNumW, boxNumH;  // columns and rows

    // Whole pixels, so that the lines are sharp.
    int boxSizeW = int(area.width) / boxNumW;
    int boxSizeH = int(area.height) / boxNumH;
};

constexpr GridSize librarySizes[LibraryGrid::numLibrarySizes] = {{4, 3}, {5, 4}, {7, 5}, {9, 7}, {12, 10}};

}  // namespace

void LibraryGrid::SetNumEntries(int count) {
    numEntries = count;
    library_page = std::max(0, std::min(library_page, GetNumLibraryPages() - 1));
}

void LibraryGrid::UpdateKeys() {
    if (KeyReader::Pressed(KeyReader::KEY_DOWN)) TurnPage(1);
    if (KeyReader::Pressed(KeyReader::KEY_UP)) TurnPage(-1);
    if (KeyReader::Pressed(KeyReader::KEY_2)) NextLibrarySize();
}

void LibraryGrid::OnMouseWheel(int delta) {
    if (delta != 0) TurnPage(delta > 0 ? 1 : -1);
}

void LibraryGrid::NextLibrarySize() {
    librarySizeIndex = (librarySizeIndex + 1) % numLibrarySizes;
    SetNumEntries(numEntries);
}

void LibraryGrid::TurnPage(int step) {
    if (numEntries > 0) library_page = Utils::AddIntAndLoop(0, GetNumLibraryPages() - 1, library_page, step);
}

int LibraryGrid::GetCellsPerPage() const {
    return librarySizes[librarySizeIndex].boxNumW * librarySizes[librarySizeIndex].boxNumH;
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
    const int column = cell % size.boxNumW, row = cell / size.boxNumW;
    const double width = size.boxSizeW, height = size.boxSizeH;
    return {area.x + column * width, area.y + row * height, width, height};
}

Rectangle LibraryGrid::GetPictureBox(int entry) const {
    const Rectangle cell = GetCell(entry);
    return {cell.x + cellMargin, cell.y + cellMargin / 2, cell.width - 2 * cellMargin,
            cell.height - cellMargin / 2 - captionHeight};
}

std::optional<size_t> LibraryGrid::GetEntryAt(Point place, int count) const {
    const GridSize& size = librarySizes[librarySizeIndex];
    int column = ToInt((place.x - area.x) / size.boxSizeW);
    if (place.x <= area.Right()) column = std::min(column, size.boxNumW - 1);
    const int row = std::min(ToInt((place.y - area.y) / size.boxSizeH), size.boxNumH - 1);
    if (count == 0 || column < 0 || row < 0) return std::nullopt;
    return size_t(std::min(GetFirstShown() + row * size.boxNumW + column, count - 1));
}

void LibraryGrid::Render() const {
    EditorDrawing::FillView(groundColour);
    const GridSize& size = librarySizes[librarySizeIndex];
    for (double x = area.x; x <= area.Right(); x += size.boxSizeW)
        EditorDrawing::RenderLine(x, area.y, x, area.Bottom(), lineColour);
    for (double y = area.y; y <= area.Bottom(); y += size.boxSizeH)
        EditorDrawing::RenderLine(area.x, y, area.Right(), y, lineColour);
}

// A name that would run into the next cell loses its beginning: those of one family differ at the end.
void LibraryGrid::AddCaption(int entry, std::string_view name) const {
    const Rectangle cell = GetCell(entry);
    std::string text(name);
    while (!name.empty() && PlainFont().Width(text, captionSize) > cell.width - 1.5 * cellMargin) {
        name.remove_prefix(1);
        text = ".." + std::string(name);
    }
    EditorHud::AddInfoText("a", ToInt(cell.x + cellMargin), ToInt(cell.Bottom() - captionHeight), text);
}

// Side by side, for the cells begin right below.
int LibraryGrid::AddHelp(int x, int y, const std::vector<std::string>& filters, size_t filterIndex,
                         const std::vector<std::string>& more) const {
    std::vector<std::string> help = {
        "1: Filter [" + filters[filterIndex] + "] " + std::to_string(filterIndex + 1) + "/" +
            std::to_string(filters.size()),
        "2: Scale " + std::to_string(librarySizeIndex + 1) + "/" + std::to_string(numLibrarySizes)};
    help.insert(help.end(), more.begin(), more.end());

    constexpr int gap = 24;
    int height = 0;
    for (const std::string& text : help) {
        height = EditorHud::AddInfoText("a", x, y, text);
        x += ToInt(PlainFont().Width(text, captionSize)) + gap;
    }
    return y + height;
}
