// A frame of the road editor: the view along the road on the left, the columns on the right.
#include <algorithm>
#include <cmath>

#include "EditorPackage/RoadEditor/RoadRender.h"
#include "EditorPackage/modes/road/EditMode_Road.h"
#include "EditorPackage/modes/road/RoadLayers.h"
#include "EditorPackage/modes/road/RoadMiniMap.h"
#include "EditorPackage/shell/PhysEditor.h"
#include "EditorPackage/widgets/Widgets.h"
#include "render/gpu.h"
#include "road_racing/GameRoad.h"

namespace {

// Painted over the whole view before anything else, so it shows wherever the preview and the
// columns leave it free.
constexpr uint32_t ground = 0x445566;
constexpr double lookAhead = 100;  // segments
constexpr double copyX = 10, areaWidth = 300;

// The point lies in the middle: a handle at 100, 50 fills the square from 96, 46 to 105, 55. The
// outline comes second, or the fill would cover it.
void RenderHandle(Point at, uint32_t fill, uint32_t outline) {
    const Rectangle square{at.x - 4, at.y - 4, 9, 9};
    PhysEditor::FillRectangle(square, fill);
    PhysEditor::RenderRectangle(square, outline);
}

// Above and below the strip stand the key line and the level's name: columns that go on there pass behind.
void RenderTextBars(double left) {
    constexpr double height = ShownStretch::cols_y - 3;  // an outline at an end of the strip stays whole
    for (double top : {0.0, Defs::displayarea_h - height})
        PhysEditor::FillRectangle({left, top, Defs::editor_total_w - left, height}, Widgets::ground);
}

}  // namespace

// What is drawn later lies on top, so the order here matters: ground, road, markers, map, columns,
// the tool's stretch, guides and last the text bars. In object mode a column must be selected, as
// the open column and the left edge of the bars are read from it without a check.
void EditMode_Road::Render() {
    if (!IsSetUp()) return;
    // The exchange clears the request as it reads it, so one request rebuilds the road once. With
    // a request pending, the age of the columns is not asked for at all.
    if (std::exchange(updateRoadData, false) || (autoUpdateRoadData && columns.IsNewerThanRoad()))
        columns.MakeRoadDataFromColumnData();

    PhysEditor::FillView(ground, Defs::editorScreenRect);
    if (RoadLayers::ShowPreview()) RenderPreview();
    // Before the columns, which then cover the middle of these lines and leave the ends that reach
    // out on both sides.
    RenderMarkers();
    if (!RoadLayers::ShowSelection())
        RoadMiniMap::RenderIsoDownMiniMap(GameRoad::road, cameraZ, selectedBlock.get());
    if (inObjectMode)
        RenderObjectModeColumn();
    else
        RenderColumns();
    if (IsSubMode("drag_zoom")) DragZoom_Render();
    if (IsSubMode("drag_column")) DragColumn_Render();
    if (!inObjectMode) RenderCopiedColumn();

    if (RoadLayers::ShowGuides()) {
        RenderAcross(GetShown().GetScreenYpos(cameraZ), 50, 0xffffff);
        RenderAcross(my_snap, 40, 0xff0000, 0.7);
    }
    // Last, to cover what has run out of the strip above and below. In object mode the bars begin
    // at the open column's left edge.
    RenderTextBars(inObjectMode ? selectedColumn->hoverArea.x : Defs::editor_x);
}

// A camera beyond an end of the road shows that end.
void EditMode_Road::RenderPreview() const {
    Road& road = GameRoad::road;
    if (road.roadSegs.size() < 2) return;
    // Keeps the point looked at on the road, too: with 1000 segments the camera stops at 898 and
    // looks at 998. With 50 segments the limit is -52, and the outer max makes it 0, so the order
    // of min and max matters.
    const double z = std::max(std::min(cameraZ, double(road.roadSegs.size()) - 2 - lookAhead), 0.0);
    RoadRender& renderer = *road.GetRenderer();
    // Both heights are taken from the road beneath and shifted by the same cameraY, so the view
    // keeps its distance from the surface over hills and dips.
    renderer.SetCameraPos(cameraX, road.GetRoadAbsHeight(z) - cameraY, z);
    renderer.SetTargetPos(cameraX, road.GetRoadAbsHeight(z + lookAhead) - cameraY, z + lookAhead);
    renderer.SetupRender();

    EdObjList ghosts;
    for (Ed_RoadColumnObjectMode* column : columns.GetObjectColumnList()) {
        renderer.AddEditorRoadObjects(column->GetObjects());
        // The piece that a click would place, made anew for this frame and in no column's list.
        // The local list keeps these alive until ForgetRoad has run.
        if (IsSubMode("place_object")) ghosts.push_back(MakePlacementObject(*column));
    }
    renderer.AddEditorRoadObjects(ghosts);

    gpu::StartRender();
    // Switched off for this one picture and put back after it, as the renderer belongs to the road
    // and not to this view.
    renderer.followsBike = false;
    renderer.Render();
    renderer.followsBike = true;
    gpu::EndRender();
    renderer.ForgetRoad();  // it points at objects that may be gone by the next frame
    PhysEditor::ShowGpuPicture();
}

// Over all columns, and somewhat beyond.
void EditMode_Road::RenderAcross(double y, double reach, uint32_t colour, double alpha) const {
    PhysEditor::RenderLine(columns.GetLeft() - reach, y, columns.GetRight() + reach, y, colour, 1, alpha);
}

void EditMode_Road::RenderMarkers() const {
    for (int z : {marker0Pos, marker1Pos}) RenderAcross(GetShown().GetScreenYpos(z), 150, 0x00ffff);
    // The two area markers above show in any case; only the markers of the columns go with the
    // guides.
    if (!RoadLayers::ShowGuides()) return;
    for (const ED_PosMarker& marker : columns.posMarkers)
        for (int z : marker.GetPositions(columns.GetLength()))
            RenderAcross(GetShown().GetScreenYpos(z), marker.width, marker.color, marker.alpha);
}

void EditMode_Road::RenderColumns() const {
    const ShownStretch shown = GetShown();
    for (const auto& column : columns.list) column->Render(shown);
    // A second pass, so that what a column draws above the columns isn't covered by a neighbour
    // drawn after it.
    for (const auto& column : columns.list) column->RenderAboveColumns(shown);
    // The selection comes after the hover and the joint last, so a block that is both hovered and
    // selected shows as selected. A hovered block needs its hovered column set with it.
    if (hoveredBlock) hoveredColumn->RenderHilightBlock(*hoveredBlock, shown);
    if (selectedBlock) selectedColumn->RenderSelectedBlock(*selectedBlock, shown);
    if (hoveredJointBlock) hoveredColumn->RenderHilightJoint(*hoveredJointBlock, shown);
}

void EditMode_Road::FillDraggedStretch(double left, double width, uint32_t colour) const {
    if (!columnDragZ0) return;
    // The start is kept as a place on the road and the end as one on the screen, so the start
    // moves with the road when the view does. A drag either way gives a proper rectangle: from 300
    // up to 220 it has its top at 220 and a height of 80.
    const int columnDragY0 = GetShown().GetScreenYpos(*columnDragZ0);
    const double top = std::min(columnDragY0, columnDragY1), height = std::abs(columnDragY1 - columnDragY0);
    PhysEditor::FillRectangle({left, top, width, height}, colour, 0.5);
}

void EditMode_Road::DragZoom_Render() const {
    FillDraggedStretch(columns.GetLeft(), areaWidth, 0xff00ff);
}

void EditMode_Road::DragColumn_Render() const {
    if (columnDragColumn)
        FillDraggedStretch(columnDragColumn->hoverArea.x, columnDragColumn->hoverArea.width, 0xffffff);
}

// Where a click would paste it, and always at the left edge.
void EditMode_Road::RenderCopiedColumn() const {
    if (!copiedColumn) return;
    // A column draws itself where its hoverArea is, so the area is set first. That changes the
    // column for good and not just for this drawing.
    const auto render = [this](Ed_RoadColumn& column, const Rectangle& area) {
        column.hoverArea = area;
        column.Render(GetShown());
        column.RenderAboveColumns(GetShown());
    };
    if (IsSubMode("paste_column") && hoveredColumn) render(*GetStretchToPaste(), hoveredColumn->hoverArea);
    Rectangle area = copiedColumn->hoverArea;
    area.x = copyX;
    render(*copiedColumn, area);
}

void EditMode_Road::RenderObjectModeColumn() const {
    const ShownStretch shown = GetShown();
    const Ed_RoadColumnObjectMode& open = GetOpenColumn();
    open.Render(shown);
    // The selected object's handle comes second and so covers the hover handle when both are the
    // same object.
    if (hoveredObject) RenderHandle(open.GetScreenPoint(*hoveredObject, shown), 0xff0000, 0x000000);
    if (selectedObject) RenderHandle(open.GetScreenPoint(*selectedObject, shown), 0x00ffff, 0xff0000);
    if (IsSubMode("place_object") && !currentPlacementObject.empty())
        RenderHandle(GetMouse(), 0xffffff, 0xffffff);
}
