// The line mode's menus, picture and HUD.
#include "EditorPackage/modes/lines/EditMode_Lines.h"

#include <algorithm>

#include "EditorPackage/shell/PhysEditor.h"
#include "EditorPackage/view/EdLineView.h"
#include "core/Numbers.h"

void EditMode_Lines::InitOnce() {
    currentLineIndex = int(GetCurrentLevelLines().size()) - 1;
    currentPointIndex = -1;
    addlineActive = false;
}

void EditMode_Lines::EnterMode() {
    ModeTools::ShowEmptyCursorText();
    SetSubMode("null");
    ForgetSelection();
    EndDrag();
    AddMenus();
}

void EditMode_Lines::ExitMode() {
    PhysEditor::menuBar->RemoveAdded();
}

// U puts copies in place of the lines.
void EditMode_Lines::ToUndo(UndoRecord& record) {
    const EdLineList& lines = GetCurrentLevelLines();
    const auto last = std::ranges::find(lines, lastLineSelected);
    if (last == lines.end()) return;
    record.alsoRestore.push_back([this, index = size_t(last - lines.begin())] {
        lastLineSelected = GetCurrentLevelLines().at(index);
    });
}

void EditMode_Lines::AfterUndo() {
    hoveredLineIndex = currentLineHoveredPointIndex = -1;
    EndDrag();
}

void EditMode_Lines::AddMenus() {
    PhysEditor::menuBar->StartAdd();
    ButtonMenu& repairs = PhysEditor::menuBar->AddMenu("FIX POLYS");
    repairs.AddButton("Select CCW Poly", ButtonClicked_SelectCCWPoly);
    repairs.AddButton("Select Degenerate Poly", ButtonClicked_SelectDegeneratePoly);
    repairs.AddButton("Fix All CCW Polys", ButtonClicked_FixAllCCWPolys);
    repairs.AddButton("Fix All Degenerate Polys", [this] { ButtonClicked_FixAllDegeneratePolys(); });

    ButtonMenu& tools = PhysEditor::menuBar->AddMenu("TOOLS");
    tools.AddButton("Rectangularize Poly", ButtonClicked_Rectangularize, TestFunc_LineSelected);
    tools.AddButton("Squareize Poly", ButtonClicked_Squareize, TestFunc_LineSelected);
    tools.AddButton(
        "Gen Along Line", [this] { ButtonClicked_GenAlongLine(); }, TestFunc_LineSelected);
    tools.AddButton("Subdivide", ButtonClicked_Subdivide, TestFunc_LineSelected);
}

void EditMode_Lines::Render() {
    ModeTools::RenderLevelView();
    PhysEditor::Editor_RenderLineToCursor();
    if (const EdLinePtr line = GetSelectedLine()) {
        EdLineView::RenderHighlighted(*line, EdLine::HIGHLIGHT_SELECTED);
        EdLineView::RenderHighlightSelectedPoint(*line, currentPointIndex, 0xffffff, 4);
        EdLineView::RenderHighlightSelectedPoint(*line, currentLineHoveredPointIndex, 0xffff00, 3);
    } else if (const EdLine* hovered = GetCurrentLevel()->GetLineByIndex(hoveredLineIndex)) {
        EdLineView::RenderHighlighted(*hovered, EdLine::HIGHLIGHT_HOVER);
    }
}

int EditMode_Lines::RenderHud(int x, int y) {
    const auto pair = [](double first, const char* between, double second) {
        return NumberToText(first) + between + NumberToText(second);
    };
    const EdLinePtr line = GetSelectedLine();
    const std::vector<std::string> texts = {
        "I: Line ID: " + (line ? line->id : "NONE"),
        "L: Select Line",
        "DEL: Delete Line",
        "X: Delete Point",
        "D: Duplicate Poly",
        "SHIFT Drag Point",
        "CTRL Drag Line",
        "N: New line",
        "F: Free Line Mode",
        "S: Insert Point On Line",
        "Q: Select Point",
        "A: Insert Point After",
        "T: Scale Line (drag)",
        "Y: Rotate Line (drag)",
        "9: Toggle addline display",
        "R: Reverse Line Direction",
        "[ and ]: Move to first / last point of selected line",
        "ScrollPos: " + pair(PhysEditor::scrollX, " ", PhysEditor::scrollY),
        ModeTools::GetCursorText(GetPlaceOnGrid()),
        "GridCursorPos: " + pair(mx, ",", my) + "   " + pair(mxs, ",", mys),
    };
    return PhysEditor::AddInfoLines(x, y, texts);
}

const EditModeRow linesMode{PhysEditor::editMode_Lines, PhysEditor::editModeObj_Lines};
