// The mode for lines and polygons (F6): draws them point by point or free-hand, reshapes them, and repairs
// those that the physics can't use.
//
// Its sub-modes say what the button does: "null"; "addpoint"; "newline" and "freeline", which a key sets for
// one press; and "dragpoint", "dragline", "scaleline" and "rotateline", which last while their key is held.
// Whatever works on the selected line or point does nothing without one.
#pragma once
#include <optional>

#include "EditorPackage/modes/Grip.h"
#include "EditorPackage/modes/ModeTools.h"
#include "EditorPackage/shell/EditMode_Base.h"
#include "EditorPackage/shell/SharedModeState.h"
#include "EditorPackage/widgets/Menu/ButtonMenuButton.h"

struct EdModalDialogResult;

class EditMode_Lines : public EditMode_Base, public LineSelection {
public:
    void InitOnce() override;
    void EnterMode() override;
    void ExitMode() override;
    void OnMouseDown(const EdMouseEvent& event) override;
    void OnMouseUp(const EdMouseEvent& event) override;
    void OnMouseMove(const EdMouseEvent& event) override;
    void Update() override;
    void Render() override;
    std::string GetHudName() const override { return "Lines"; }
    int RenderHud(int x, int y) override;
    void ToUndo(UndoRecord& record) override;
    void AfterUndo() override;

private:
    void AddMenus();

    // LineKeys.cpp
    void SetSubMode(const std::string& name);  // and its hint at the cursor
    void UpdateSelectedLineKeys();
    void UpdateSubMode();
    void ClearLevel();
    void Lines_EnterID();

    // LineMouse.cpp
    void UpdateHover();
    void EndDrag();
    void StartLine();
    void DrawFreeHand();
    void GripLine(Point place);
    bool BeginDragStep();
    void DragPoint();
    void DragLine();
    void Lines_StartScale();
    void Lines_StartRotate();
    void Lines_Scale();
    void Lines_Rotate();
    bool IsGripped(const EdLine::Points& positions) const;

    // LineHitTests.cpp. An index that names nothing counts as no selection.
    static EdLinePtr GetSelectedLine();
    static Point* GetSelectedPoint();
    static double GetPointReach();                          // in the world
    static int FindPoint(const EdLine& line, Point place);  // -1 for none
    static void Lines_SelectLine(Point place);              // by an edge
    static void SelectLineAt(Point place);                  // by its area, else by an edge
    static void Lines_SelectPoint(Point place);             // of any line, which is selected with it
    static void CurrentLine_SelectPoint(Point place);

    // LineEdits.cpp. None of them takes a snapshot.
    static void Lines_AddPoint(Point place);
    static void InsertPointAfter(int index, Point place);
    void Lines_InsertPointAtMousePos();  // into the edge under the cursor
    void Lines_InsertPoint();            // after the selected one
    void Lines_DeletePoint();            // under the cursor, of any line
    static void Lines_MinDistanceBetweenPoints(double distance);
    void Lines_NewLine();
    static void Lines_DuplicateSelectedLine();
    void Lines_DeleteSelectedLine();
    static void Lines_Reverse();
    void Lines_SplitPoly();          // from the selected point to the one under the cursor
    void ForgetSelection();          // with the panel and the hover, when lines have gone
    static void ShowSelectedLine();  // in the panel, which closes for none

    // LineTools.cpp
    static ButtonMenuButtonState TestFunc_LineSelected();
    static void CentreOnObjectCurrentObject();
    static bool SelectFirst(bool (*isFaulty)(const EdLine&));
    static void ButtonClicked_SelectCCWPoly();
    static void ButtonClicked_SelectDegeneratePoly();
    static void ButtonClicked_FixAllCCWPolys();
    void ButtonClicked_FixAllDegeneratePolys();
    static void GiveFourCorners(void (*shape)(EdLine&));
    static void ButtonClicked_Rectangularize();
    static void ButtonClicked_Squareize();
    static void ButtonClicked_Subdivide();
    static void SubdivideSelectedPoly();

    // LineObjects.cpp
    void ButtonClicked_GenAlongLine();
    void ButtonClicked_GenAlongLine_Result(const EdModalDialogResult& result);
    static void Lines_PickPieceForObjCol();
    static void PickObjectForObjColReturnFunction(const EdObjPtr& obj);
    static void CreateObjLineCollision(const EdObj& obj);

    static constexpr int freeLine_MinDist = 10;  // world units between the points of a stroke

    int hoveredLineIndex = -1, currentLineHoveredPointIndex = -1;
    EdLinePtr lastLineSelected;  // or begun. A new line takes its parameters, in whatever level
    std::optional<ObjParameters> copiedParameters;

    UndoGesture drag;
    Grip grip;
    Point dragPoint;  // where the drag of a line or a point began

    // The line on which a drag, a scale or a turn began; for these two its points as they were, and the place
    // of the press.
    EdLinePtr grippedLine;
    EdLine::Points scalePositions, rotatePositions;
    double scaleCentreX = 0, scaleCentreY = 0, rotateCentreX = 0, rotateCentreY = 0;

    std::string genAlongLine_ObjectName = "scenery_marking_line";
    double genAlongLine_Spacing = 200;
    double genAlongLine_RotationOffset = 0;  // degrees
    EdObjList previewedObjects;
    UndoGesture rowStep;  // a row with all its previews
};
