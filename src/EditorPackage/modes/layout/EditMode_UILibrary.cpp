#include "EditorPackage/modes/layout/EditMode_UILibrary.h"

#include "EditorPackage/modes/ModeTools.h"
#include "EditorPackage/modes/layout/EditMode_UI.h"
#include "EditorPackage/shell/LevelWriter.h"
#include "EditorPackage/shell/PhysEditor.h"

namespace {

// All components, whatever the filter.
const auto& GetLibraryPieces() {
    return UIX::GetComponents();
}

}  // namespace

void EditMode_UILibrary::EnterMode() {
    ModeTools::ShowEmptyCursorText();
    InitLibraryFilter();
}

void EditMode_UILibrary::InitLibraryFilter() {
    libraryFilters = LevelWriter::GetLibraryFilters();
    libraryFilterIndex = 0;
    grid = {};
    grid.SetNumEntries(int(GetLibraryPieces().size()));
}

void EditMode_UILibrary::AfterUndo() {
    grid.SetNumEntries(int(GetLibraryPieces().size()));
}

void EditMode_UILibrary::NextLibraryFilter() {
    libraryFilterIndex = (libraryFilterIndex + 1) % libraryFilters.size();
    grid.library_page = 0;
}

void EditMode_UILibrary::Update() {
    grid.UpdateKeys();
    if (KeyReader::Pressed(KeyReader::KEY_1)) NextLibraryFilter();
}

void EditMode_UILibrary::OnMouseWheel(int delta) {
    grid.OnMouseWheel(delta);
}

void EditMode_UILibrary::OnMouseDown(const EdMouseEvent& event) {
    PhysEditor::SetEditMode(PhysEditor::editMode_UI);
    Library_PickPiece({event.x, event.y});
}

void EditMode_UILibrary::Library_PickPiece(Point place) const {
    place.y = std::max(place.y, LibraryGrid::pickerRectangle.y);
    const std::optional<size_t> entry = grid.GetEntryAt(place);
    if (!entry) return;
    PhysEditor::editModeObj_UI->CreatePlacementInstanceFromLibraryComponent(*GetLibraryPieces()[*entry]);
    PhysEditor::editModeObj_UI->SetSubMode("place");
}

void EditMode_UILibrary::Render() {
    grid.Render();
    for (int i = grid.GetFirstShown(); i < grid.GetEndOfShown(); ++i) {
        const auto sample = EditMode_UI::MakeInstance(*GetLibraryPieces()[size_t(i)]);
        sample->RenderInRectangle(PhysEditor::screenBD, grid.GetPictureBox(i));
    }
}

int EditMode_UILibrary::RenderHud(int x, int y) {
    for (int i = grid.GetFirstShown(); i < grid.GetEndOfShown(); ++i)
        grid.AddCaption(i, GetLibraryPieces()[size_t(i)]->name);
    return grid.AddHelp(x, y, libraryFilters, libraryFilterIndex);
}

const EditModeRow componentLibraryMode{PhysEditor::editMode_UILibrary, PhysEditor::editModeObj_UILibrary};
