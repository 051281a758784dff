// What the editor lets one do and then saves passes the check of the next build.
#include "EditorPackage/modes/ModeTools.h"
#include "EditorPackage/modes/object/EditMode_Adjust.h"
#include "editor/OpenEditor.h"
#include "objects/PhysObjs.h"
#include "platform/dialogs/FileDialog.h"

namespace {

class SavedData : public OpenEditor, public testing::WithParamInterface<bool> {
protected:
    void SetUp() override {
        if (GetParam()) Game::UseSideView();
        Open();
        std::filesystem::copy(Files::ProgramFolder() + "../data", home / "data",
                              std::filesystem::copy_options::recursive);
    }
    void TearDown() override {
        FileDialog::user = nullptr;
        OpenEditor::TearDown();
    }

    // As it is told, with file and line.
    void ExpectPassesCheck(void (*save)()) const {
        const std::string data = home / "data";
        FileDialog::user = [&](const std::string& proposed) {
            return data + (GetParam() ? "/2d/" : "/") + std::filesystem::path(proposed).filename().string();
        };
        save();
        Frames(2);
        EXPECT_EQ(std::system(
                      (Files::ProgramFolder() + "check_data " + data + (GetParam() ? " --2d" : "")).c_str()),
                  0);
    }
};

}  // namespace

// In a template nothing has to be linked or to stand anywhere.
TEST_P(SavedData, HoldsWhatAnObjectHasAsEachOfTheDefinitionsThatItIsSteppedThrough) {
    const auto shelf = std::make_shared<LayoutTemplate>();
    shelf->id = "all";
    Levels::templates.push_back(shelf);
    PhysEditor::SetEditMode(PhysEditor::editMode_Adjust);
    EdObjPtr& selected = PhysEditor::editModeObj_Adjust->currentAdjustObject;
    const auto addStepped = [&](int key) {
        Tap(key);
        shelf->instances.push_back(selected->Clone());
    };
    for (const auto& definition : PhysObjs::objectDefs.list) {
        selected = Levels::CreateLevelObjInstanceAt(definition->name, 0, 0, 0, 1);
        selected->objParameters = ModeTools::GetNewParameters(*definition);
        addStepped('9');
        addStepped('8');
        addStepped('8');
    }
    for (size_t i = 0; i < PhysObjs::objectDefs.list.size(); ++i) addStepped('8');
    ExpectPassesCheck(PhysEditor::SaveTemplates);

    EdObjList& placed = PhysEditor::GetCurrentLevelInstances();
    placed.swap(shelf->instances);
    PhysEditor::SetEditMode(PhysEditor::editMode_Multi);
    Tap('A');
    Tap('J');
    placed.swap(shelf->instances);
    ExpectPassesCheck(PhysEditor::SaveTemplates);
}

INSTANTIATE_TEST_SUITE_P(BothGames, SavedData, testing::Bool(),
                         [](const auto& game) { return game.param ? "SideView" : "Road"; });
