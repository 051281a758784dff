// The editor as the game sees it.
#include "EditorPackage/modes/layout/EditMode_UI.h"
#include "EditorPackage/shell/PhysEditor.h"
#include "UIPackage/UIX.h"
#include "game/EditorSeam.h"

namespace {

// Lets the game reach the editor through the EditorSeam interface alone; each call is passed on to
// the editor's static functions.
class EditorForGame : public EditorSeam {
public:
    void InitEditor(double x, double y) override { PhysEditor::InitEditor(x, y); }
    void UpdateEditor() override { PhysEditor::UpdateEditor(); }
    void WatchChanges() override { EditorSaving::WatchChanges(); }
    double GetRoadCameraZ() const override { return RoadEditorCamera::GetCameraZ(); }

    void EditPage(std::string_view pageName) override {
        // The mode is entered first, then its object is told the page. That object must already
        // have been made.
        PhysEditor::SetEditMode(PhysEditor::editMode_UI);
        PhysEditor::editModeObj_UI->ShowPage(UIX::GetPageIndexByName(pageName));
    }
};

}  // namespace

void PhysEditor::Install() {
    // Static, so that the pointer handed to the game stays valid for the rest of the run.
    static EditorForGame editor;
    EditorSeam::editor = &editor;
}
