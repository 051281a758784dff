// The library (F2): the object definitions as pages of pictures, from which one is picked for placing; with
// T, the templates. The definitions that the right button selects are edited, duplicated and deleted here.
#pragma once
#include <vector>

#include "EditorPackage/modes/library/LibraryGrid.h"
#include "EditorPackage/modes/library/Popup_PhysObj_Defaults.h"
#include "EditorPackage/shell/EditMode_Base.h"

class PhysObj;

class EditMode_Library : public EditMode_Base {
public:
    using Definition = std::shared_ptr<PhysObj>;

    void InitOnce() override { InitLibraryFilter(); }
    void EnterMode() override;
    void ExitMode() override;
    void OnMouseDown(const EdMouseEvent& event) override;
    void OnMouseMove(const EdMouseEvent& event) override;
    void OnRightMouseDown(const EdMouseEvent& event) override;
    void OnMouseWheel(int delta) override;
    void Update() override;
    void Render() override;
    std::string GetHudName() const override;
    int RenderHud(int x, int y) override;
    void FromUndo(const UndoRecord& record) override;  // shows the definitions, on the page that was open
    bool SaveXML() override;                           // the definitions, or the templates

    std::vector<std::string> libraryFilters;  // the empty one, which lets all through, and each class
    std::vector<Definition> libraryPieces;    // those that are marked for the library and pass the filter
    std::vector<Definition> selectedObjects;  // in the order in which they were selected

private:
    void InitLibraryFilter();  // back to the first filter, size and page
    void NextLibraryFilter();
    void UpdateLibraryPieces();

    Definition GetPieceAtMouse(const EdMouseEvent& event) const;
    std::string Library_GetHoverPieceName(const EdMouseEvent& event) const;
    const LayoutTemplate* GetTemplateAtMouse(const EdMouseEvent& event) const;
    void Library_PickPiece(const EdMouseEvent& event);
    void PickTemplate(const EdMouseEvent& event);
    void PlaceSelectedAtRandom() const;

    bool IsInSelectedList(const Definition& definition) const;
    void ToggleSelected(const Definition& definition);
    void ClearSelected();
    void SetSelectedParameters();  // shows them in the panel
    void ParameterChanged(const ObjParameter& parameter);

    void AddMenu();
    void DuplicateSelected();
    void AddDuplicate(const std::string& name);
    void DeleteSelected();

    LibraryGrid grid;
    size_t libraryFilterIndex = 0;
    std::string library_hoverPieceName;
    bool isTemplateMode = false;
    Popup_PhysObj_Defaults defaultsPopup;
};
