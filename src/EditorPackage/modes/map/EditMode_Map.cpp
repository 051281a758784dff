/*
 * Paints the current level's grid of cell values with the mouse and the number keys, and draws
 * that grid over the level. A place in the view becomes a world point by adding the scroll, then a
 * cell by dividing by the cell size; GetBox goes the other way for drawing. Plotting and the
 * cursor outline take their cells from the same GetBrushCells, so the outline shows what a stamp
 * would cover. The kind, the brush and the opacity last between calls, while a CellMap is made
 * anew over the level for each job.
 */
#include "EditorPackage/modes/map/EditMode_Map.h"

#include "EditorPackage/modes/ModeTools.h"
#include "EditorPackage/shell/PhysEditor.h"
#include "core/Numbers.h"
#include "core/Utils.h"

namespace {

// By a cell's value. A file may also hold a 9, which has a colour but isn't painted.
constexpr int numKinds = 9;
// Looked up by mapper_currentCell, which stays within 0 to 8, so a 9 needs no name here.
constexpr const char* mapColNames[numKinds] = {"blank",     "rough01",   "water",     "cliff",    "undefined",
                                               "undefined", "undefined", "undefined", "undefined"};
// One entry longer than the names, so that a 9 met in the map still finds its colour. The entry
// for 0 is not drawn, as Mapper_RenderMap skips blank cells.
constexpr uint32_t mapCols[numKinds + 1] = {0,        0xffff00, 0xff00ff, 0x00ffff, 0x0000ff,
                                            0xffff00, 0xff00ff, 0xffffff, 0xff0000, 0x808080};

// From the cell under the mouse.
constexpr int numBrushes = 4;
// Offsets in columns and rows: one cell, a block of four going right and down, a plus of five, and
// a block of nine round the mouse.
const std::vector<MapCell> brushes[numBrushes] = {
    {{0, 0}},
    {{0, 0}, {1, 0}, {0, 1}, {1, 1}},
    {{0, 0}, {-1, 0}, {1, 0}, {0, 1}, {0, -1}},
    {{-1, 0}, {0, 0}, {1, 0}, {-1, 1}, {0, 1}, {1, 1}, {-1, -1}, {0, -1}, {1, -1}},
};

// The top step of mapper_transparency, and the divisor that makes it an alpha: step 2 draws at 2 /
// 5 = 0.4.
constexpr int opaque = 5;
constexpr uint32_t cursorColour = 0xff8080;

Point ToWorld(Point inView) {
    return {ToInt(inView.x) + PhysEditor::scrollX, ToInt(inView.y) + PhysEditor::scrollY};
}

// Cut toward zero, as the game looks cells up: column and row 0 also reach one cell back.
MapCell GetCellAt(Point inView) {
    const Level& level = *PhysEditor::GetCurrentLevel();
    const Point place = ToWorld(inView);
    // With cells 40 wide, a world x of 85 gives column 2, while 39 and -39 both give column 0.
    return {ToInt(place.x) / level.mapCellW, ToInt(place.y) / level.mapCellH};
}

// In the view, with a gap to the next.
Rectangle GetBox(MapCell cell) {
    const Level& level = *PhysEditor::GetCurrentLevel();
    // With cells 40 wide and a scroll of 100, column 3 starts at 3 * 40 - 100 = 20 and is 39 wide.
    // The cast to double comes before the product, so a far cell can't overflow an int.
    return {double(cell.x) * level.mapCellW - PhysEditor::scrollX,
            double(cell.y) * level.mapCellH - PhysEditor::scrollY, level.mapCellW - 1.0,
            level.mapCellH - 1.0};
}

}  // namespace

void EditMode_Map::OnMouseDown(const EdMouseEvent&) {
    Mapper_PlotCell(mapper_currentCell);
}

void EditMode_Map::OnMouseWheel(int delta) {
    // Only the sign counts: one event is one step, however large its delta, and 0 changes nothing.
    if (delta > 0) Mapper_IncCurrentCell();
    if (delta < 0) Mapper_DecCurrentCell();
}

void EditMode_Map::Update() {
    // Down, not Pressed: the eraser follows the mouse for as long as 1 is held, while the other
    // keys act on the press.
    if (KeyReader::Down(KeyReader::KEY_1)) Mapper_PlotCell(0);
    if (KeyReader::Pressed(KeyReader::KEY_2)) Mapper_DecCurrentCell();
    if (KeyReader::Pressed(KeyReader::KEY_3)) Mapper_IncCurrentCell();
    if (KeyReader::Pressed(KeyReader::KEY_4)) Mapper_Fill(mapper_currentCell);
    if (KeyReader::Pressed(KeyReader::KEY_5)) Mapper_CycleBrush();
    if (KeyReader::Pressed(KeyReader::KEY_6)) Mapper_CycleTransparency();
}

std::vector<MapCell> EditMode_Map::GetBrushCells() const {
    const MapCell centre = GetCellAt(PhysEditor::GetPointer());
    // A copy, as the offsets are turned into cells in place. With the mouse in cell (5, 7), the
    // plus gives (5, 7), (4, 7), (6, 7), (5, 8) and (5, 6).
    std::vector<MapCell> cells = brushes[mapper_brushType];
    for (MapCell& cell : cells) cell = {centre.x + cell.x, centre.y + cell.y};
    return cells;
}

void EditMode_Map::Mapper_PlotCell(int value) {
    CellMap map(*GetCurrentLevel());
    for (MapCell cell : GetBrushCells()) {
        // Comes before the write, since a brush can reach past the map's present edge. Erasing
        // takes the same path with a value of 0.
        map.mapper_ExpandMap(cell);
        map.Mapper_PutCell(cell, value);
    }
}

void EditMode_Map::Mapper_Fill(int value) {
    // Starts from the one cell under the mouse; the brush plays no part.
    CellMap(*GetCurrentLevel()).Fill(GetCellAt(PhysEditor::GetPointer()), value);
}

void EditMode_Map::Mapper_IncCurrentCell() {
    // Both bounds belong to the range, so 8 is followed by 0, and 9 can't be chosen.
    mapper_currentCell = Utils::AddIntAndLoop(0, numKinds - 1, mapper_currentCell, 1);
}

void EditMode_Map::Mapper_DecCurrentCell() {
    mapper_currentCell = Utils::AddIntAndLoop(0, numKinds - 1, mapper_currentCell, -1);
}

void EditMode_Map::Mapper_CycleBrush() {
    mapper_brushType = Utils::AddIntAndLoop(0, numBrushes - 1, mapper_brushType, 1);
}

void EditMode_Map::Mapper_CycleTransparency() {
    mapper_transparency = Utils::AddIntAndLoop(0, opaque, mapper_transparency, 1);
}

void EditMode_Map::Render() {
    PhysEditor::FillView(ModeTools::viewColour);
    PhysEditor::RenderBackground();
    PhysEditor::RenderSortedEdObjs();
    // After the objects, so that the cells tint what lies below them; the cursor comes last to
    // stay visible on top.
    Mapper_RenderMap();
    Mapper_RenderCursor();
}

void EditMode_Map::Mapper_RenderMap() const {
    if (mapper_transparency == 0) return;
    const CellMap map(*GetCurrentLevel());
    const MapCell first = GetCellAt({0, 0}), last = GetCellAt({Defs::displayarea_w, Defs::displayarea_h});
    // One row and column early, because GetCellAt cuts toward zero. With cells 40 wide and a
    // scroll of -50, the left edge gives column -1, yet column -2, from -80 to -40, still shows.
    for (int64_t y = first.y - 1; y <= last.y; ++y) {
        for (int64_t x = first.x - 1; x <= last.x; ++x) {
            const int value = map.Mapper_GetCell({x, y});
            if (value == 0) continue;
            PhysEditor::FillRectangle(GetBox({x, y}), mapCols[value], double(mapper_transparency) / opaque);
        }
    }
}

void EditMode_Map::Mapper_RenderCursor() const {
    for (MapCell cell : GetBrushCells()) PhysEditor::RenderRectangle(GetBox(cell), cursorColour, 2);
}

int EditMode_Map::RenderHud(int x, int y) {
    using std::to_string;
    Level& level = *GetCurrentLevel();
    // Kinds and brushes are counted from 1 in the text, so kind 0 reads "1 / 9  (blank)". The
    // display step is shown as it is, with 0 for a hidden map.
    const CellMap map(level);
    return PhysEditor::AddInfoLines(
        x, y,
        {ModeTools::GetScrollText(), ModeTools::GetCursorText(ToWorld(PhysEditor::GetPointer())),
         "Offset / Size: " + to_string(level.mapMinX) + "," + to_string(level.mapMinY) + "   " +
             to_string(map.GetWidth()) + "," + to_string(map.GetHeight()),
         "1: Erase cell(s)",
         "2/3: Current Piece: " + to_string(mapper_currentCell + 1) + " / " + to_string(numKinds) + "  (" +
             mapColNames[mapper_currentCell] + ")   ",
         "4: Fill ", "5: Brush: " + to_string(mapper_brushType + 1) + " / " + to_string(numBrushes),
         "6: Display : " + to_string(mapper_transparency) + " / " + to_string(opaque)});
}

const EditModeRow mapMode{PhysEditor::editMode_Map, PhysEditor::editModeObj_Map};
