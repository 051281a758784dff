#include "EditorPackage/modes/road/EditMode_Road.h"

#include "EditorPackage/RoadEditor/RoadData.h"
#include "EditorPackage/RoadEditor/RoadLayout.h"
#include "EditorPackage/shell/PhysEditor.h"
#include "EditorPackage/widgets/EdConsole.h"
#include "core/Config.h"
#include "road_racing/GameRoad.h"

void EditMode_Road::InitOnce() {
    if (Config::isRoadGame) columns.SetUp(RoadData::GetXML().FirstChild("editor"));
}

void EditMode_Road::EnterMode() {
    EditMode_Base::EnterMode();
    if (!IsSetUp()) return;
    PhysEditor::CursorText_Show();
    ForgetBlocksAndObjects();
    columnDragY1 = 0;
    updateRoadData = false;
    columns.InitForLevel();
    GameRoad::road.InitForLevel();
    AddMenus();
    ResetAreaMarkers();
}

void EditMode_Road::ExitMode() {
    if (!IsSetUp()) return;
    edit.End();
    PhysEditor::menuBar->RemoveAdded();
    columns.MakeRoadDataFromColumnData();
}

void EditMode_Road::AddMenus() {
    MenuBar& bar = *PhysEditor::menuBar;
    bar.StartAdd();
    ButtonMenu& markers = bar.AddMenu("MARKERS");
    markers.AddButton("Clear Markers", [this] { ResetAreaMarkers(); });
    markers.AddButton("Zoom To Markers", [this] { ZoomToArea(); });
    bar.AddMenu("BLOCK").AddButton(
        "Reset Block", [this] { Edit([this] { SetSelectedBlockDefaults(); }); },
        EnabledWhile([this] { return selectedBlock != nullptr; }));
    randomisers.AddButtons(bar.AddMenu("RANDOMIZERS"));
}

void EditMode_Road::ToUndo(UndoRecord&) {
    columns.WriteToLevel();
}

// An open column stays open. The hint at the cursor may be another mode's by now.
void EditMode_Road::AfterUndo() {
    if (!IsSetUp()) return;
    columns.InitForLevel();
    if (PhysEditor::currentModeObject != this) return;
    ForgetBlocksAndObjects();
    SetUpdateRoadData();
}

// For when the columns are filled anew.
void EditMode_Road::ForgetBlocksAndObjects() {
    mouseDownInSelectedBlock = false;
    hoveredColumn = nullptr;
    selectedBlock = hoveredBlock = hoveredJointBlock = nullptr;
    selectedObject = hoveredObject = nullptr;
    StopSubMode();  // last: the end of a drag shows what is selected
}

// For when blocks may have gone or changed.
void EditMode_Road::DropLostSelection() {
    hoveredBlock = hoveredJointBlock = nullptr;
    if (!selectedColumn || selectedColumn->GetBlockIndex(selectedBlock) < 0) selectedBlock = nullptr;
    if (!inObjectMode) SelectedBlockChanged();
}

void EditMode_Road::SelectedBlockChanged() {
    EditParams::AddParameterListBoxOrClear(selectedBlock, [this, block = selectedBlock](ObjParameter&) {
        block->OnLoaded();
        SetUpdateRoadData();
    });
}

void EditMode_Road::ResetAreaMarkers() {
    marker0Pos = 0;
    marker1Pos = RoadLayout::OfCurrentLevel().GetHighestZ();
}

void EditMode_Road::ShowStretch(double from, double to) {
    if (to <= from) return;
    SetCameraZ((from + to) / 2);
    visibleArea = std::max((to - from) / 2, leastVisibleArea);
}

void EditMode_Road::CameraToSelectedBlock() {
    if (selectedBlock) SetCameraZ(selectedBlock->z0);
}

void EditMode_Road::ZoomToArea() {
    if (marker1Pos <= marker0Pos) return;
    ShowStretch(marker0Pos, marker1Pos);
    EdConsole::AddText("Zoomed to area " + NumberToText(marker0Pos) + " - " + NumberToText(marker1Pos));
    EdConsole::AddText("camera: " + NumberToText(cameraZ) + "  " + NumberToText(visibleArea));
}

const EditModeRow roadMode{PhysEditor::editMode_Road, PhysEditor::editModeObj_Road};
