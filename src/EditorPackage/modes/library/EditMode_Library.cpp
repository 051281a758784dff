// Looking through the library and picking from it.
#include "EditorPackage/modes/library/EditMode_Library.h"

#include <algorithm>

#include "EditorPackage/modes/multi/EditMode_Multi.h"
#include "EditorPackage/modes/object/EditMode_Adjust.h"
#include "EditorPackage/shell/EditorMouse.h"
#include "EditorPackage/shell/LevelWriter.h"
#include "EditorPackage/shell/PhysEditor.h"
#include "EditorPackage/view/PhysObjView.h"
#include "level/Levels.h"
#include "objects/PhysObjs.h"
#include "shell/Game.h"

namespace {

// Draws a definition around the middle of its box, cut off at the box so that it cannot run into
// its neighbours.
void RenderPiece(const PhysObj& definition, const Rectangle& box, bool selected) {
    const double x = box.x + box.width / 2, y = box.y + box.height / 2;

    // The box is fitted to the picture, and a body may be far larger than that.
    constexpr double strokeRoom = 2;
    Canvas& overlay = PhysEditor::linesScreen;
    overlay.Save();
    // Two units of room on each side keep strokes at the edge whole: a box 100 wide is clipped at
    // 104.
    overlay.Rect(box.x - strokeRoom, box.y - strokeRoom, box.width + 2 * strokeRoom,
                 box.height + 2 * strokeRoom);
    overlay.Clip();
    PhysObjView::RenderAt(definition, x, y, {.withShapes = true, .fitBox = box});
    for (int i = 0; i < definition.markers.Count(); ++i)
        PhysObjView::RenderMarkerAt(definition, x, y, box, i);
    // Lifts the clip again; without this, later drawing on the same canvas would be cut to this
    // box.
    overlay.Restore();

    // After Restore, so the clip does not cut the wide frame.
    if (selected) PhysEditor::RenderRectangle(box, 0xff0000, 4);
}

// Leaves the library for the Adjust mode and gives that mode back, so that the caller can hand it
// the pieces to place.
EditMode_Adjust& StartPlacing() {
    PhysEditor::SetEditMode(PhysEditor::editMode_Adjust);
    PhysEditor::editModeObj_Adjust->SetSubMode("place");
    return *PhysEditor::editModeObj_Adjust;
}

}  // namespace

void EditMode_Library::EnterMode() {
    ModeTools::ShowEmptyCursorText();
    AddMenu();
    UpdateLibraryPieces();  // there may be new templates
}

void EditMode_Library::ExitMode() {
    defaultsPopup.Close();
    PhysEditor::menuBar->RemoveAdded();
}

void EditMode_Library::InitLibraryFilter() {
    // The filters must be there before UpdateLibraryPieces, which reads the one at the index. The
    // list may not be empty: NextLibraryFilter also divides by its size.
    libraryFilters = LevelWriter::GetLibraryFilters();
    libraryFilterIndex = 0;
    grid = {};
    UpdateLibraryPieces();
}

void EditMode_Library::NextLibraryFilter() {
    // Wraps round: with four filters, 3 is followed by 0. The grid goes back to its first page,
    // since the next filter may fill fewer pages.
    libraryFilterIndex = (libraryFilterIndex + 1) % libraryFilters.size();
    grid.library_page = 0;
    UpdateLibraryPieces();
}

// Must run after any change of filter, mode or definitions, as the grid and the drawing index
// straight into these lists. An empty filter lets through all definitions that are displayed in
// the library.
void EditMode_Library::UpdateLibraryPieces() {
    const std::string& libraryFilter = libraryFilters[libraryFilterIndex];
    libraryPieces.clear();
    for (const Definition& definition : PhysObjs::objectDefs.list)
        if (definition->displayInLibrary &&
            (libraryFilter.empty() || definition->libraryClass == libraryFilter))
            libraryPieces.push_back(definition);
    // The grid counts the list on show, templates or pieces. The pieces are gathered in both
    // modes, so they are ready when T switches back.
    grid.SetNumEntries(int(isTemplateMode ? Levels::templates.size() : libraryPieces.size()));
}

void EditMode_Library::Update() {
    if (KeyReader::Pressed(KeyReader::KEY_T)) {
        isTemplateMode = !isTemplateMode;
        // The number of entries differs between the two lists, so the grid must be told at once.
        UpdateLibraryPieces();
        SetSelectedParameters();
    }
    if (KeyReader::Pressed(KeyReader::KEY_C)) ClearSelected();
    if (KeyReader::Pressed(KeyReader::KEY_ESCAPE)) PlaceSelectedAtRandom();
    grid.UpdateKeys();
    if (KeyReader::Pressed(KeyReader::KEY_1)) NextLibraryFilter();
}

void EditMode_Library::OnMouseDown(const EdMouseEvent& event) {
    if (isTemplateMode)
        PickTemplate(event);
    else
        Library_PickPiece(event);
}

void EditMode_Library::OnMouseMove(const EdMouseEvent& event) {
    library_hoverPieceName = Library_GetHoverPieceName(event);
}

void EditMode_Library::OnRightMouseDown(const EdMouseEvent& event) {
    EditMode_Base::OnRightMouseDown(event);
    // Only pieces can be selected together, not templates.
    if (!isTemplateMode) ToggleSelected(GetPieceAtMouse(event));
}

void EditMode_Library::OnMouseWheel(int delta) {
    grid.OnMouseWheel(delta);
}

EditMode_Library::Definition EditMode_Library::GetPieceAtMouse(const EdMouseEvent& event) const {
    // The entry is an index into the whole filtered list, not into the page, and may be used as it
    // is. Over a panel nothing counts as hit, even if a piece lies beneath.
    const std::optional<size_t> entry = grid.GetEntryAt({event.x, event.y}, int(libraryPieces.size()));
    return entry && !EditorMouse::IsOverPanel() ? libraryPieces[*entry] : nullptr;
}

std::string EditMode_Library::Library_GetHoverPieceName(const EdMouseEvent& event) const {
    const Definition hovered = GetPieceAtMouse(event);
    return hovered ? hovered->name : "";
}

// The pointer belongs to Levels::templates; use it at once and do not keep it.
const LayoutTemplate* EditMode_Library::GetTemplateAtMouse(const EdMouseEvent& event) const {
    const std::optional<size_t> entry = grid.GetEntryAt({event.x, event.y});
    return entry ? Levels::templates[*entry].get() : nullptr;
}

void EditMode_Library::Library_PickPiece(const EdMouseEvent& event) {
    const Definition definition = GetPieceAtMouse(event);
    if (!definition) return;
    // A road game places through the road editor, which takes the bare name. Other games go to the
    // Adjust mode with a placement object.
    if (Game::isRoadGame) {
        PhysEditor::SetEditMode(PhysEditor::editMode_Road);
        RoadPlacement::PickSinglePlacementObject(definition->name);
        return;
    }
    StartPlacing().PickSinglePlacementObject(std::make_shared<EdPlacementObj>(definition->name));
}

void EditMode_Library::PickTemplate(const EdMouseEvent& event) {
    // The mode changes even if the click met no template; then nothing is added.
    PhysEditor::SetEditMode(PhysEditor::editMode_Multi);
    if (const LayoutTemplate* layout = GetTemplateAtMouse(event))
        PhysEditor::editModeObj_Multi->AddTemplate(*layout);
}

void EditMode_Library::PlaceSelectedAtRandom() const {
    // With nothing selected the library stays open.
    if (selectedObjects.empty()) return;
    EditMode_Adjust& objectMode = StartPlacing();
    // Every selected piece goes into the list before one is picked from it at random.
    for (const Definition& definition : selectedObjects)
        objectMode.AddPlacementObjectToList(std::make_shared<EdPlacementObj>(definition->name));
    objectMode.PickRandomPlacementObject();
}

void EditMode_Library::Render() {
    grid.Render();
    // Templates have no pictures here; RenderHud writes their names.
    if (isTemplateMode) return;
    for (int i = grid.GetFirstShown(); i < grid.GetEndOfShown(); ++i) {
        const Definition& definition = libraryPieces[size_t(i)];
        RenderPiece(*definition, grid.GetPictureBox(i), IsInSelectedList(definition));
    }
}

// Pages count from 0 inside and from 1 on the screen: page 0 shows as 1.
std::string EditMode_Library::GetHudName() const {
    return "Library Page " + std::to_string(grid.library_page + 1) + " / " +
           std::to_string(grid.GetNumLibraryPages()) + "     " + library_hoverPieceName;
}

int EditMode_Library::RenderHud(int x, int y) {
    // The end is not included. The same index serves either list, which holds only while the grid
    // was counted for the current mode.
    for (int i = grid.GetFirstShown(); i < grid.GetEndOfShown(); ++i)
        grid.AddCaption(i,
                        isTemplateMode ? Levels::templates[size_t(i)]->id : libraryPieces[size_t(i)]->name);
    return grid.AddHelp(
        x, y, libraryFilters, libraryFilterIndex,
        {"C: Clear multi select", "RMB: toggle multi selection", "ESC: Back to Adjust if multi selected"});
}

void EditMode_Library::FromUndo(const UndoRecord& record) {
    // Steps that did not touch the definitions carry no library and leave this mode alone.
    if (!record.library) return;
    // A copy, because the list it comes from is replaced on the next line.
    const std::string filter = libraryFilters[libraryFilterIndex];
    libraryFilters = LevelWriter::GetLibraryFilters();
    const auto same = std::ranges::find(libraryFilters, filter);
    // The filter is found again by its text, as its index may have moved. If it is gone, the first
    // one is taken.
    libraryFilterIndex = same == libraryFilters.end() ? 0 : size_t(same - libraryFilters.begin());
    // Shows the pieces, since it is their definitions that the step brought back.
    isTemplateMode = false;
    UpdateLibraryPieces();
    // Drops selected definitions that the restored list does not hold, so that none of them can be
    // placed.
    std::erase_if(selectedObjects, [&](const Definition& definition) {
        return std::ranges::count(record.library->list, definition) == 0;
    });
}

// Templates and definitions are saved apart; what is on show decides which.
bool EditMode_Library::SaveXML() {
    if (isTemplateMode)
        PhysEditor::SaveTemplates();
    else
        PhysEditor::SaveObjectDefinitions();
    return true;
}

const EditModeRow libraryMode{PhysEditor::editMode_Library, PhysEditor::editModeObj_Library};
