// The marker mode (F3): places and edits the named spots of the definitions that are selected in the library,
// one definition at a time. They are saved with the definitions, and no undo reaches them.
#pragma once
#include <optional>

#include "EditorPackage/shell/EditMode_Base.h"
#include "level/EdObjMarkers.h"

class PhysObj;

class EditMode_Markers : public EditMode_Base {
public:
    void InitOnce() override;
    void EnterMode() override;
    void OnMouseDown(const EdMouseEvent& event) override;
    void OnMouseUp(const EdMouseEvent& event) override;
    void OnMouseMove(const EdMouseEvent& event) override;
    void OnRightMouseDown(const EdMouseEvent& event) override;  // picks a marker
    void Update() override;
    void Render() override;
    std::string GetHudName() const override { return "Markers"; }
    int RenderHud(int x, int y) override;
    void AfterUndo() override { TakeSelection(); }

private:
    void SetSubMode(const std::string& name);
    void TakeSelection();  // the library's
    void StepDefinition(int step);
    void AddMarker();
    void PickMarker();
    void DeleteMarker();
    void UpdateParameters();  // shows the current marker's in the panel
    void ParameterChanged(ObjParameter& parameter);

    std::shared_ptr<PhysObj> currentObj;
    int currentObjIndex = 0, numObjs = 0;  // in the library's selection
    EdObjMarkers::Marker currentMarker;
    ObjParameters defaultObjParams = EdObjMarker().objParameters;  // new markers are like the one last picked
    std::string subMode = "null";                                  // "drag" while Ctrl is held
    std::optional<Point> dragFrom;                                 // the mouse at the last step of a drag
};
