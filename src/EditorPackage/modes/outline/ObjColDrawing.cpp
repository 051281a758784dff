// The picture and the HUD of the tracing mode.
#include "EditorPackage/modes/ModeTools.h"
#include "EditorPackage/modes/outline/EditMode_ObjCol.h"
#include "EditorPackage/shell/PhysEditor.h"
#include "EditorPackage/view/PhysObjView.h"
#include "core/PointMath.h"

namespace {

constexpr uint32_t white = 0xffffff, red = 0xff0000, yellow = 0xffff00;
constexpr double crossReach = 10;
constexpr double markSize = 4, hoveredMarkSize = 6;

void RenderMark(Point point, double size, uint32_t colour) {
    const Point place = PhysEditor::GetMapPosPoint(point);
    PhysEditor::RenderRectangle({place.x - size / 2, place.y - size / 2, size, size}, colour);
}

}  // namespace

void EditMode_ObjCol::Render() {
    PhysEditor::FillView(ModeTools::viewColour);
    RenderCurrentPiece();
    Editor_RenderObjectCollisionLines();
    PhysEditor::Editor_RenderLineToCursor();
}

void EditMode_ObjCol::RenderCurrentPiece() const {
    const auto [x, y] = PhysEditor::GetMapPos(ObjCol_GetCentrePos());
    const auto& pieces = PhysEditor::currentPieceList;
    if (const PhysObj* definition = pieces.size() == 1 ? pieces[0].GetDefinition() : nullptr)
        PhysObjView::RenderAt(*definition, x, y, {.scale = PhysEditor::zoom});
    PhysEditor::RenderCross({x, y}, crossReach, red);
}

void EditMode_ObjCol::Editor_RenderObjectCollisionLines() {
    for (const PhysLine& line : outlines.objLines) {
        const double thickness = &line == outlines.GetCurrentLine() ? 2 : 1;
        for (size_t i = 1; i < line.points.size(); ++i)
            PhysEditor::RenderLine(PhysEditor::GetMapPosPoint(line.points[i - 1]),
                                   PhysEditor::GetMapPosPoint(line.points[i]), white, thickness);
        for (const Point& point : line.points) {
            const bool hovered = Length(point - GetPlaceUnderMouse()) < Outlines::pointReach;
            const bool selected = &point == outlines.GetCurrentPoint();
            RenderMark(point, hovered ? hoveredMarkSize : markSize, selected ? yellow : red);
        }
    }
}

int EditMode_ObjCol::RenderHud(int x, int y) {
    const PhysLine* line = outlines.GetCurrentLine();
    const Point scroll{PhysEditor::scrollX, PhysEditor::scrollY};
    const Point cursor = PhysEditor::GetPointer() / PhysEditor::zoom + scroll - ObjCol_GetCentrePos();
    return PhysEditor::AddInfoLines(
        x, y,
        {"I: Line ID: " + (line ? line->id : "NONE"), "L: Select Line", "DEL: Delete Line", "D: Delete Point",
         "SHIFT Drag Point", "CTRL Drag Line", "N: New line", "S: Insert Point On Line", "Q: Select Point",
         "A: Insert Point After", "T: Scale Line (drag)", "8: Change Type", "R: Reverse Line Direction",
         "[ and ]: Move to first / last point of selected line", ModeTools::GetScrollText(),
         ModeTools::GetCursorText(cursor)});
}
