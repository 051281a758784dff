// Looking changes nothing: the files of data/ are what the editor saves.
#include "UIPackage/UIX.h"
#include "editor/OpenEditor.h"
#include "platform/dialogs/FileDialog.h"

namespace {

class ShippedFiles : public OpenEditor, public testing::WithParamInterface<bool> {
protected:
    void ExpectSavedAsShipped(void (*save)(), const std::string& name) {
        std::string proposed;
        FileDialog::user = [&](const std::string& suggestion) {
            proposed = suggestion;
            return home / name;
        };
        save();
        Frames(2);
        EXPECT_TRUE(std::filesystem::equivalent(proposed, DataFiles::GetPath(name))) << proposed;
        EXPECT_TRUE(Files::Read(home / name) == DataFiles::GetText(name))
            << proposed << " isn't saved as it stands. After an edit by hand, run build/bin/tidy_data.";
    }
};

}  // namespace

TEST_P(ShippedFiles, AreSavedByteForByteAfterEveryModeHasSeenEveryLevel) {
    if (GetParam()) Game::UseSideView();
    Open();
    for (int level = 0; level < int(Levels::list.size()); ++level) {
        PhysEditor::GoToLevel(level);
        for (const auto& [mode, make] : EditModeRow::All()) {
            if (mode == PhysEditor::editMode_Road && !Game::isRoadGame) continue;
            PhysEditor::SetEditMode(mode);
            MoveTo({400.0 + mode, 300});
        }
    }
    ExpectSavedAsShipped(PhysEditor::SaveLevels, "Levels_Data.xml");
    ExpectSavedAsShipped(PhysEditor::SaveTemplates, "Templates_Data.xml");
    ExpectSavedAsShipped(PhysEditor::SaveObjectDefinitions, "Objects_Data.xml");
}

TEST_P(ShippedFiles, HoldTheLayoutAsItIsSavedAfterEveryPageAndComponentWasOpen) {
    if (GetParam()) Game::UseSideView();
    Open(PhysEditor::editMode_UI);
    for (int page = 0; page < UIX::GetNumPageDefs(); ++page) Tap('9');
    for (const auto& component : UIX::GetComponents()) UIX_PageInstance().CreateFromComponentDef(*component);
    ExpectSavedAsShipped(PhysEditor::DoSave, "UIXLayout.xml");
}

INSTANTIATE_TEST_SUITE_P(BothGames, ShippedFiles, testing::Bool(),
                         [](const auto& game) { return game.param ? "SideView" : "Road"; });
