/*
 * Draws the edited level in layers: each function turns world places into pixels with EditorView's
 * scroll and zoom and reads its things from EditorLevel. Strokes and fills collect in the overlay
 * of EditorDrawing, so the background, the grids, the joints and the line to the cursor each end
 * with a stamp, which puts them beneath whatever is drawn afterwards. The order of calls within a
 * frame is therefore the order of depth. Highlights and outlines of picked pieces are left in the
 * overlay for a later stamp.
 */
#include "EditorPackage/view/EditorScene.h"

#include <algorithm>
#include <cmath>
#include <ranges>

#include "EditorPackage/shell/PhysEditor.h"
#include "EditorPackage/view/EdLineView.h"
#include "EditorPackage/view/EdObjView.h"
#include "EditorPackage/view/PhysObjView.h"
#include "EditorPackage/view/RaceOrder.h"

namespace {

constexpr double closestGridLines = 4;  // pixels; closer ones would be a grey wall

void DrawGrid(int stepX, int stepY, uint32_t colour) {
    const double zoom = EditorView::zoom;
    if (std::min(stepX, stepY) * zoom < closestGridLines) return;
    const auto eachLine = [zoom](double scroll, int step, double extent, auto draw) {
        // Distance in world units from the view's edge to the first grid line inside it. With
        // scroll 25 and step 10 it is 3 * 10 - 25 = 5; with scroll -25 it is -20 + 25 = 5 too.
        const double first = std::ceil(scroll / step) * step - scroll;
        // The sum runs in world units and is rounded to pixels just for drawing, so rounding
        // errors don't add up across the view.
        for (double along = first; along * zoom < extent; along += step) draw(std::round(along * zoom));
    };
    const double width = Defs::displayarea_w, height = Defs::displayarea_h;
    eachLine(EditorView::scrollX, stepX, width,
             [=](double x) { EditorDrawing::RenderLine(x, 0, x, height, colour); });
    eachLine(EditorView::scrollY, stepY, height,
             [=](double y) { EditorDrawing::RenderLine(0, y, width, y, colour); });
    EditorDrawing::StampOverlay();
}

// A line's index is its place in the level's list. It is written anew before lines are drawn, as
// adding, deleting or reordering lines shifts the places.
void NumberLines() {
    int index = 0;
    for (const auto& line : EditorLevel::GetCurrentLevelLines()) line->index = index++;
}

// RaceOrder gives the nearest first; painting needs the reverse, so that near things cover far
// ones.
void RenderFromFarToNear(const EdObjList& objects, const EdLineList& lines) {
    for (const EntityPtr& entity : RaceOrder::Sort(objects, lines) | std::views::reverse)
        EdEntity::Render(*entity);
}

}  // namespace

void EditorScene::RenderBackground() {
    // The rectangle goes into the overlay. Without the stamp it would end up above sprites that
    // are drawn into the view next.
    EditorDrawing::FillRectangle(EditorView::GetMapPosRect(Defs::screenRect), 0x000000);
    EditorDrawing::StampOverlay();
}

void EditorScene::Editor_RenderScreenGrid() {
    if (screenGridMode_active) DrawGrid(screenGridMode_w, screenGridMode_h, 0xffffff);
}

void EditorScene::Editor_RenderGrid() {
    Editor_RenderScreenGrid();
    if (EditorView::gridMode_active && gridMode_renderGrid)
        DrawGrid(EditorView::gridsnap, EditorView::gridsnap, 0x808080);
}

void EditorScene::RenderSortedEdObjs() {
    NumberLines();
    RenderFromFarToNear(EditorLevel::GetCurrentLevelInstances(), EditorLevel::GetCurrentLevelLines());
}

void EditorScene::Editor_RenderObjects() {
    if (!renderObjects) return;
    const EdObjList& objects = EditorLevel::GetCurrentLevelInstances();
    // Sorting leaves out objects without a definition, while the loop below hands every object to
    // EdObjView.
    if (objectZSortMode) return RenderFromFarToNear(objects, {});
    for (const EdObjPtr& obj : objects) EdObjView::Render(*obj);
}

void EditorScene::Editor_RenderLines1() {
    NumberLines();
    for (const auto& line : EditorLevel::GetCurrentLevelLines()) EdLineView::RenderInner(*line);
}

void EditorScene::Editor_RenderJoints() {
    for (const auto& joint : EditorLevel::GetCurrentLevelJoints()) EdEntity::Render(*joint);
    EditorDrawing::StampOverlay();
}

void EditorScene::Editor_RenderLineToCursor() {
    if (!LineSelection::addlineActive || LineSelection::subMode != "addpoint") return;
    const EdLine* line = EditorLevel::GetCurrentLevel()->GetLineByIndex(LineSelection::currentLineIndex);
    // The index may match no line, and a line without points has no last point to start from.
    if (!line || line->primitiveType != EdLine::PRIMITIVE_LINE || line->points.empty()) return;
    EditorDrawing::RenderLine(EditorView::GetMapPos(EditorView::GetPlaceOnGrid()),
                              EditorView::GetMapPos(line->points.back()), 0x00ffff);
    EditorDrawing::StampOverlay();
}

void EditorScene::HighlightLinePoly(const EdLine* line) {
    if (line) EdLineView::RenderHighlighted(*line, EdLine::HIGHLIGHT_SELECTED);
}

void EditorScene::Editor_RenderPickedObjectsHilight() {
    if (!renderObjects) return;
    for (const EditorPieces::Piece& piece : EditorPieces::currentPieceList)
        if (const PhysObj* definition = piece.GetDefinition())
            PhysObjView::RenderOutline(*definition, piece.origx - EditorView::scrollX,
                                       piece.origy - EditorView::scrollY);
}
