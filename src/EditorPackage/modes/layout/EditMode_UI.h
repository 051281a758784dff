// The layout editor (F4): places, moves and edits the nodes of one page of the menus, or those that one
// component consists of. It changes the definitions, so every page that starts afterwards shows the change.
// What isn't shown is never selected, and so never edited. What was begun with a selection ends with it.
//
// The sub-mode follows the held keys: "drag" (Ctrl), "dragbox" (Shift), "dragrot" (R), "dragscale" (S), else
// "null". Two last without a key until their clicks are made: "place" and "dpadlink".
#pragma once
#include <optional>

#include "EditorPackage/modes/DragBox.h"
#include "EditorPackage/modes/ModeTools.h"
#include "EditorPackage/modes/SelectionDrag.h"
#include "EditorPackage/shell/EditMode_Base.h"
#include "EditorPackage/shell/SharedModeState.h"
#include "UIPackage/UIX.h"

struct EdModalDialogResult;

class EditMode_UI : public EditMode_Base, public LayoutEditorPage {
public:
    using Node = std::shared_ptr<UIX_Instance>;

    void InitOnce() override;
    void EnterMode() override;
    void ExitMode() override;
    void OnMouseDown(const EdMouseEvent& event) override;
    void OnMouseUp(const EdMouseEvent& event) override;
    void OnMouseMove(const EdMouseEvent& event) override;
    void Update() override;
    void Render() override;
    std::string GetHudName() const override { return "UI"; }
    int RenderHud(int x, int y) override;
    bool SaveXML() override;

    void ToUndo(UndoRecord& record) override;
    void FromUndo(const UndoRecord& record) override;  // shows what it restores
    void AfterUndo() override { ClearSelected(); }

    void ShowPage(int pageIndex) { Show(pageIndex, nullptr); }

    static Node MakeInstance(const UIX_Component& component);  // at the origin

    // The node hangs at the cursor in the sub-mode "place".
    void CreatePlacementInstanceFromLibraryComponent(const UIX_Component& component);
    void SetSubMode(const std::string& name);

private:
    // EditMode_UI.cpp
    void Show(int pageIndex, const Node& component);  // that node's component; without one, the page
    static UIX_PageDef& GetPage() { return UIX::GetPageDefByIndex(currentPageIndex); }
    UIX_Instance::List& GetInstances() const;  // of the page, or of the component that is open
    void UpdatePageInst();                     // also sorts those by z
    void RenderPage();

    // LayoutSteps.cpp
    struct Snapshot;
    Snapshot TakeSnapshot() const;
    // All that the function changes is one step of undo. What changes nothing is none.
    void Edit(const std::function<void()>& change);
    // The same for what takes its time, and calls step.BeforeChange() before each change.
    void EndStep();
    void ForgetLostComponents();

    // LayoutSelection.cpp. The panel follows every change.
    Node HitTestInstance(Point place);  // the one in front
    UIX_Instance::List HitTestInstancesRect(const Rectangle& area);
    Node GetInstanceAtMouse();
    Node GetOnlySelected() const;  // none unless exactly one is
    bool IsSelected(const Node& node) const;
    void Select(UIX_Instance::List nodes);
    void SelectAll();
    void ClearSelected() { Select({}); }
    void SelectInDragBox() { Select(HitTestInstancesRect(dragBox.GetDragRectangle())); }
    void ToggleSelected(const Node& node);
    void UnselectHidden();
    void SetSelectedParameters();
    void ParameterChanged(const ObjParameter& parameter);

    // LayoutInput.cpp
    void UpdateModifiersAndLetters();
    void EndGesture();
    bool IsDragMode() const;
    void StartBox();
    void StartDrag();
    void DragSelected();  // moves, turns or scales
    void EndDrag();
    void NudgeSelected(double dx, double dy);
    void TurnPage(int places);
    void OpenSelectedComponent();
    void CloseComponent();

    // LayoutEdits.cpp
    bool CanAdd(const UIX_Instance& node) const;  // says in the console why not
    Node AddInstance(const UIX_Instance& node);   // a copy, which it gives; none if it can't be added
    UIX_Instance::List AddCopies(const UIX_Instance::List& nodes);  // a little to the side
    void Place();
    void CopySelection();
    void PasteSelection();
    void DeleteSelectedObjects();
    void MakeComponentFromSelected();
    void GroupSelected();

    // LayoutAlign.cpp
    struct Axis;
    static const Axis across, down;
    void AddAlignMenu();
    void ButtonClicked_AlignX() { Align(across); }
    void ButtonClicked_SpaceX() { AskForSpacing(across); }
    void ButtonClicked_SpaceXFromTwoItems() { SpaceFromTwoItems(across); }
    void ButtonClicked_CentreX() { Centre(across); }
    void ButtonClicked_AlignY() { Align(down); }
    void ButtonClicked_SpaceY() { AskForSpacing(down); }
    void ButtonClicked_SpaceYFromTwoItems() { SpaceFromTwoItems(down); }
    void ButtonClicked_CentreY() { Centre(down); }
    void ButtonClicked_Grid();
    void SortSelectedObjectsInX();
    void SortSelectedObjectsInY();
    void SpaceSelected(const Axis& axis, int spacing);
    void Align(const Axis& axis);
    void Centre(const Axis& axis);
    void AskForSpacing(const Axis& axis);
    void SpaceFromTwoItems(const Axis& axis);
    void ApplyGrid(const EdModalDialogResult& result);
    using DialogAction = std::function<void(const EdModalDialogResult&)>;
    DialogAction TakeBackPreviewsWithNo(DialogAction apply);  // gives the dialog's callback

    // LayoutTools.cpp
    void AddToolMenus();
    void ButtonClicked_StartDrawCollision();
    void ButtonClicked_CopyCollision();
    void ButtonClicked_PasteCollision();
    void DragCollision_Start();
    void DragCollision_Move();
    void DragCollision_End();
    void DragCollision_Render() const;
    Rectangle GetDragCollisionRectangle() const;
    void ButtonClicked_SetTransonOrder();
    void ButtonClicked_SetInstanceNameSequence();
    void ButtonClicked_ExportNameList() const;
    void StartDpadLinkage();
    void AddDpadLink();

    Node currentEditInstance;                    // whose component is open in place of the page
    std::unique_ptr<UIX_PageInstance> pageInst;  // what is shown, built anew for every look
    UIX_Instance::List selectedObjects;          // definitions, in the order in which they were selected
    std::optional<UIX_Instance::List> copiedObjects;
    Node placementInstance;

    std::string subMode = "null";
    DragBox dragBox;
    SelectionDrag drag;
    UIX_Instance::List atPress;  // copies of what is dragged
    UndoGesture step;

    // The dialogs come up as they were left.
    int currentSpaceX = 50, currentSpaceY = 50, currentGridWidth = 5;

    std::optional<UIX_Component::Shapes> collisionsCopy;
    bool dragCollisionMode = false;  // the mouse draws the first shape of this node's component:
    Node dragCollisionInst;
    bool dragCollisionBegun = false;
    double dragCollisionX0 = 0, dragCollisionY0 = 0, dragCollisionX1 = 0, dragCollisionY1 = 0;

    std::vector<std::string> dpadLinkObjs;  // the names picked so far: up, right, down, left
};
