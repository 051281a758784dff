// The road editor: the current level's road as columns of blocks, beside a live view along it. docs/editor.md
// has its keys.
//
// A key that is held gives the mouse a tool, the sub-mode. A click on the column of objects opens it wide,
// and other tools apply until it is closed. The level gets the edits at a commit: on leaving, on saving, and
// whenever the view is to follow.
#pragma once
#include <algorithm>
#include <optional>
#include <set>
#include <span>
#include <string_view>

#include "EditorPackage/modes/ModeTools.h"
#include "EditorPackage/modes/road/RoadEdit.h"
#include "EditorPackage/modes/road/RoadRandomisers.h"
#include "EditorPackage/modes/road/blocks/BlockHooks.h"
#include "EditorPackage/modes/road/columns/RoadColumns.h"
#include "EditorPackage/shell/EditMode_Base.h"
#include "EditorPackage/shell/SharedModeState.h"

class EditMode_Road : public EditMode_Base,
                      public RoadEditorCamera,
                      public RoadPlacement,
                      public AreaMarkers {
public:
    void InitOnce() override;
    void EnterMode() override;
    void ExitMode() override;

    void OnMouseDown(const EdMouseEvent& event) override;
    void OnMouseUp(const EdMouseEvent& event) override;
    void OnMouseMove(const EdMouseEvent& event) override;
    void OnRightMouseDown(const EdMouseEvent& event) override;
    void OnRightMouseUp(const EdMouseEvent& event) override;
    void OnMouseWheel(int delta) override;
    void Update() override;

    void Render() override;
    std::string GetHudName() const override { return "Road"; }
    int RenderHud(int x, int y) override;

    void ToUndo(UndoRecord& record) override;
    void AfterUndo() override;
    void BeforeExport() override { columns.MakeRoadDataFromColumnData(); }

    static void SetCameraZ(double z) { cameraZ = z; }
    ShownStretch GetShown() const { return {cameraZ, visibleArea}; }

    RoadColumns columns;
    double visibleArea = 5000;  // segments shown to either side of the camera

private:
    using Action = void (EditMode_Road::*)();
    struct SubMode {
        enum class Ends { WithPress, WithButton, WithKey };  // at the latest when its key is released

        std::string_view name, cursorText;
        int key;
        Ends ends;
        Action press, drag = nullptr, finish = nullptr;
        bool edits = true;  // else it only marks something
    };

    // EditMode_Road.cpp
    bool IsSetUp() const { return !columns.list.empty(); }  // only the road game has columns
    void AddMenus();
    void SetUpdateRoadData() { updateRoadData = true; }  // after an edit
    void UpdateRoadData() { SetUpdateRoadData(); }       // on demand
    void ForgetBlocksAndObjects();
    void DropLostSelection();
    void SelectedBlockChanged();
    void ResetAreaMarkers();
    void ShowStretch(double from, double to);
    void FitToScreen() { ShowStretch(0, columns.GetLength()); }
    void CameraToSelectedBlock();
    void ZoomToArea();

    // RoadInput.cpp
    std::span<const SubMode> GetSubModes() const;
    bool IsSubMode(std::string_view name) const { return subMode && subMode->name == name; }
    void SetSubMode(const SubMode* next);
    void StopSubMode() { SetSubMode(nullptr); }
    void FinishSubMode();
    void NoteMouse(Point mouse);
    Point GetMouse() const { return {double(mx), double(my)}; }
    void FollowMouse();
    int ScreenPosToRoadPos(int y) const { return GetShown().ScreenPosToRoadPos(y); }
    int GetSnappedRoadPos(int y) const;
    int SnapY(int y) const;
    void UpdateSubMode();

    // RoadDrags.cpp
    void NotePress();
    void Press();
    void GetHoveredThing();
    void PressTool();
    int GetDraggedDistance() const;
    bool IsBackAtPress() const;
    void Drag();
    void DragSetting();
    void EndDrag();

    // RoadKeys.cpp
    void Edit(const std::function<void()>& change);
    void UpdateRoadKeys();
    void DrawSeed();
    void UpdateCameraKeys();
    void UpdateBlockKeys();

    // RoadBlockEdits.cpp
    void GetHoveredColumn();
    void GetHoveredBlock();
    void GetHoveredJointBlock();
    void GetSelectedBlock();
    void PressWithoutSubMode();
    void TellSelectedBlock(void (*BlockHooks::*handler)(RoadBlockBase&, Point));
    void CopySelectedBlockParameters();
    void PasteSelectedBlockParameters();
    void SetSelectedBlockDefaults();
    void SelectedBlock_ChangeSelection(int step);
    void StepSelectedBlock(int step);
    void IncSelectedBlock() { StepSelectedBlock(1); }
    void DecSelectedBlock() { StepSelectedBlock(-1); }
    void ToggleBlockActive();
    void RandomiseSelectedColumnValues();
    void AskToClearEverything();
    void ClearEverything();
    void ScaleRoad(double factor);

    // RoadColumnTools.cpp
    void GetCurrentJointBlock();
    void DragJointPosition();
    void SplitHoveredBlock();
    void AddSmallBlock();
    void RemoveHoveredJoint();
    void DragBlock_Start();
    void DragBlock();
    void DragSpace_Start();
    void DragSpace();
    void StartStretch();
    bool EndStretch();  // false for a mere click
    std::pair<int, int> GetDraggedStretch() const;
    void DragZoom_Start() { StartStretch(); }
    void DragZoom_Update() { columnDragY1 = my; }
    void DragZoom_Release();
    void DragColumn_Start();
    void DragColumn_Update() { columnDragY1 = my; }
    void DragColumn_Release();
    bool CopyColumn();
    std::shared_ptr<Ed_RoadColumn> GetStretchToPaste() const;
    void PasteColumn();

    // RoadObjectEdits.cpp
    void EnterObjectMode();
    void LeaveObjectMode();
    Ed_RoadColumnObjectMode& GetOpenColumn() const;
    static int ScreenXPosToRoadXPos_Object(const Ed_RoadColumn& column, int x);
    double ScreenYPosToRoadYPos_Object(int y) const { return KeepOnRoad(ScreenPosToRoadPos(y)); }
    double KeepOnRoad(double z) const { return std::clamp(z, 0.0, std::max(columns.GetLength() - 1.0, 0.0)); }
    void GetHoveredObject();
    void GetSelectedObject();
    void SelectedObjectChanged();
    void DragObject_Start();
    void SetSelectedObjectPos();
    void DragSelectedObjectHeight();
    static void ChooseFirstPiece();
    EdObjPtr MakePlacementObject(const Ed_RoadColumn& column) const;
    void AddCurrentPlacementObjectToObjectsList();
    void CloneSelectedObject();
    void DeleteSelectedObject();

    // RoadDrawing.cpp
    void RenderPreview() const;
    void RenderAcross(double y, double reach, uint32_t colour, double alpha = 1) const;
    void RenderMarkers() const;
    void RenderColumns() const;
    void RenderCopiedColumn() const;
    void RenderObjectModeColumn() const;
    void FillDraggedStretch(double left, double width, uint32_t colour) const;
    void DragZoom_Render() const;
    void DragColumn_Render() const;

    // RoadHud.cpp
    void RenderOverlapWarning() const;
    int RenderKeyHelp(int x, int y) const;
    int RenderSelectionInfo(int x, int y) const;

    static constexpr double leastVisibleArea = 100;
    double cameraX = 0, cameraY = 100;                        // beside the road's middle, and above it
    bool updateRoadData = false, autoUpdateRoadData = false;  // commit before the next frame, or before each

    const SubMode* subMode = nullptr;
    std::set<int> heldToolKeys;
    bool toolIsPressed = false;  // a drag belongs to the tool that has had its press
    int pressedX = 0;            // where the last press of a button was, on the screen …
    double pressedZ = 0;         // … and on the road
    ShownStretch followed;       // the view in which the mouse was last looked at
    bool useSnap = false;
    int my_snap = 0;

    // A block always is one of the column of the same name.
    Ed_RoadColumn *selectedColumn = nullptr, *hoveredColumn = nullptr;
    BlockPtr selectedBlock, hoveredBlock, selectedJointBlock, hoveredJointBlock;
    bool inObjectMode = false;  // the selected column is one of objects, and open
    EdObjPtr selectedObject, hoveredObject;

    RoadEdit edit{columns};
    RoadRandomisers randomisers{selectedColumn, *this, edit, [this] { DropLostSelection(); }};

    BlockPtr copiedBlock;
    std::shared_ptr<Ed_RoadColumn> copiedColumn;  // it starts at 0

    // Of the drag that is under way.
    bool mouseDownInSelectedBlock = false;
    UndoGesture seedEdit;                 // while its key is held
    Ed_RoadColumn* dragColumn = nullptr;  // in which the block slides
    BlockPtr dragBlock;
    Ed_RoadColumn* columnDragColumn = nullptr;  // of which a stretch is marked
    std::vector<std::pair<Ed_RoadColumn*, BlockPtr>> dragSpaceColumnBlocks;
    int dragSpaceHighestZ = 0;  // none of those may end below it
    int dragYpos = 0, columnDragY1 = 0;
    std::optional<int> columnDragZ0;  // where on the road the stretch begins, once the button is down
};
