// One way of editing. The shell hands the mouse, the ticks and the frames to the mode that is current.
//
// A mode lives in files of its own and joins the editor with one row at the end of one of them:
//     const EditModeRow linesMode{PhysEditor::editMode_Lines, PhysEditor::editModeObj_Lines};
// It is made when the editor first opens and keeps its fields from visit to visit.
#pragma once
#include <functional>
#include <map>
#include <memory>
#include <string>

#include "EditorPackage/shell/EditorLevel.h"
#include "EditorPackage/view/EditorView.h"

struct UndoRecord;

struct EdMouseEvent {
    double x = 0, y = 0;      // in the view's pixels
    bool buttonDown = false;  // the left one
};

class EditMode_Base : public MousePositions {
public:
    virtual ~EditMode_Base() = default;

    virtual void InitOnce() {}
    virtual void EnterMode();  // hides the cursor text
    virtual void ExitMode() {}

    // The positions are those of the event.
    virtual void OnMouseDown(const EdMouseEvent&) {}
    virtual void OnMouseUp(const EdMouseEvent&) {}
    virtual void OnMouseMove(const EdMouseEvent&) {}
    virtual void OnRightMouseDown(const EdMouseEvent&) { rightButtonDown = true; }
    virtual void OnRightMouseUp(const EdMouseEvent&) { rightButtonDown = false; }
    virtual void OnMouseWheel(int /*delta*/) {}  // positive away from the user

    virtual void Update() {}  // once a logic tick
    virtual void Render() {}  // once a frame, into PhysEditor::screenBD

    // What stands behind "Editor: Mode = ", and the lines below it. Returns the y below the last.
    virtual std::string GetHudName() const { return ""; }
    virtual int RenderHud(int /*x*/, int y) { return y; }

    // Every mode gets these, current or not. Before a snapshot it writes what it holds back into the level,
    // or adds to the record what it alone can restore; after an undo the level holds copies, so whatever was
    // selected is stale.
    virtual void ToUndo(UndoRecord&) {}
    virtual void FromUndo(const UndoRecord&) {}
    virtual void AfterUndo() {}
    virtual void BeforeExport() {}  // writes what it holds back into the level

    // F8 in the current mode. True when it has saved a file of its own in place of the levels.
    virtual bool SaveXML() { return false; }

protected:
    static Level* GetCurrentLevel() { return EditorLevel::GetCurrentLevel(); }
    static EdObjList& GetCurrentLevelInstances() { return EditorLevel::GetCurrentLevelInstances(); }
    static EdLineList& GetCurrentLevelLines() { return EditorLevel::GetCurrentLevelLines(); }
    static EdJointList& GetCurrentLevelJoints() { return EditorLevel::GetCurrentLevelJoints(); }

    bool rightButtonDown = false;
};

// Enters a mode's class under its number, and names the pointer by which others find its object.
class EditModeRow {
public:
    using Maker = std::function<std::unique_ptr<EditMode_Base>()>;

    template <class Mode>
    EditModeRow(int number, Mode*& object) {
        All()[number] = [&object] {
            auto mode = std::make_unique<Mode>();
            object = mode.get();
            return mode;
        };
    }

    static std::map<int, Maker>& All();
};
