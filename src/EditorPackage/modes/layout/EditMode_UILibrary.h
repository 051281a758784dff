// The components of the layout as pages of pictures (F2 in the layout editor). A click takes one back there,
// to be placed.
#pragma once
#include "EditorPackage/modes/library/LibraryGrid.h"
#include "EditorPackage/shell/EditMode_Base.h"

class EditMode_UILibrary : public EditMode_Base {
public:
    void InitOnce() override { InitLibraryFilter(); }
    void EnterMode() override;
    void OnMouseDown(const EdMouseEvent& event) override;
    void OnMouseWheel(int delta) override;
    void Update() override;
    void Render() override;
    std::string GetHudName() const override { return "UI Library"; }
    int RenderHud(int x, int y) override;
    void AfterUndo() override;  // may have taken components back

private:
    void InitLibraryFilter();  // back to the first filter, size and page
    void NextLibraryFilter();
    void Library_PickPiece(Point place) const;

    LibraryGrid grid;
    std::vector<std::string> libraryFilters;  // the classes of objects. Components have none
    size_t libraryFilterIndex = 0;
};
