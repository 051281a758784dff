// The mode for several things at once (F1): objects, lines and joints are selected by clicks or by a box, and
// then moved, turned, aligned, edited, copied or deleted together.
//
// The sub-mode follows the held keys: "drag" (Ctrl), "dragrot" (R), "dragbox" (Shift), else "null".
#pragma once
#include <map>

#include "EditorPackage/modes/DefinitionSteps.h"
#include "EditorPackage/modes/DragBox.h"
#include "EditorPackage/modes/Grip.h"
#include "EditorPackage/modes/ModeTools.h"
#include "EditorPackage/modes/SelectionDrag.h"
#include "EditorPackage/shell/EditMode_Base.h"

struct EdModalDialogResult;

class EditMode_Multi : public EditMode_Base {
public:
    void EnterMode() override;
    void ExitMode() override;
    void OnMouseDown(const EdMouseEvent& event) override;
    void OnMouseUp(const EdMouseEvent& event) override;
    void OnMouseMove(const EdMouseEvent& event) override;
    void OnRightMouseDown(const EdMouseEvent& event) override;  // selects one thing alone
    void Update() override;
    void Render() override;
    std::string GetHudName() const override { return "Multi Adjust"; }
    int RenderHud(int x, int y) override;
    void AfterUndo() override { ForgetEntities(); }

    // Places copies of its members about the middle of the view, and selects them.
    void AddTemplate(const LayoutTemplate& layout);

    void SetAllLevelsAllObjectsDefaultGameLayers();

    EntityList copiedObjects;  // the entities themselves: a paste takes them as they are by then

private:
    // MultiSelection.cpp. With `refresh`, and in those that lack it, the panel follows.
    void Select(EntityList entities, bool refresh = true);
    void ClearSelected() { Select({}); }
    void ForgetEntities();  // the hovered one too
    void AddToSelected(const EntityPtr& entity, bool refresh = true);
    void RemoveFromSelected(const EntityPtr& entity);
    void ToggleSelected(const EntityPtr& entity);
    void SelectAll();
    void SelectInDragBox(bool refresh);
    void SelectAllWithSameLibClass();
    void SetSelectedParameters();
    void ParameterChanged(const ObjParameter& parameter);
    EdObjList GetSelectedEdObjs() const;
    std::vector<std::string> GetSelectedLibClasses() const;  // each once

    // MultiInput.cpp
    void SetSubMode(const std::string& name);
    void UpdateModifiersAndLetters();
    void StartBox();
    void StartDrag();
    EntityPtr GetEntityAtMouse() const;

    // MultiTools.cpp
    using Axis = double Point::*;
    void AddMenus();
    void MoveSelected(double dx, double dy);
    void StepMoveSelected(double dx, double dy);
    void XFlipSelected();
    void Rotate90();
    void LineUp(Axis axis, bool spaced);  // with the first, or at the distance of the first two
    void CentreOnObjectCurrentObject();
    void RandomiseSelectedObjectsUsingLibClass();
    void SetDefaultGameLayers();
    void DeleteSelectedObjects();
    void ClearLevel();

    // MultiDialogs.cpp
    void StartVariableSequence();
    void ApplyVariableSequence(const EdModalDialogResult& result);
    void StartRandomScale();
    void ApplyRandomScale(const EdModalDialogResult& result);

    // MultiCopies.cpp
    void CopySelection();
    void PasteSelection();
    void DuplicateSelectedObjects();
    void MakeTemplateFromSelection();

    EntityList selectedObjects;                 // in the order in which they were selected
    std::map<EdObjPtr, DefinitionSteps> steps;  // of those that J has changed since
    EntityPtr hoveredObj;

    std::string subMode = "null";
    DragBox dragBox;
    SelectionDrag drag;
    Grip grip;  // on the selection

    // The dialogs come up as they were left.
    std::string variableSequence_varName = "index";
    int variableSequence_startIndex = 1, variableSequence_skip = 1;
    double randomScale_Min = 0.7, randomScale_Max = 1;
    bool randomScale_HasPreviewed = false;
};
