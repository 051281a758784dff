// Every menu command is given once on each of the game's levels, the file is saved, and every level is
// ridden.
#include "EditorPackage/modes/road/EditMode_Road.h"
#include "EditorPackage/widgets/EdModalDialog.h"
#include "core/Utils.h"
#include "editor/OpenEditor.h"
#include "objects/PhysObj.h"
#include "platform/dialogs/FileDialog.h"

namespace {

namespace fs = std::filesystem;

class MenuRides : public OpenEditor {
protected:
    void TearDown() override {
        FileDialog::user = nullptr;
        OpenEditor::TearDown();
    }

    static Point MiddleOf(const DisplayClip& clip) {
        const Rectangle box = clip.GetBounds(clip.GetStageMatrix());
        return {box.x + box.width / 2, box.y + box.height / 2};
    }

    // A command that asks is answered with No: whoever says Yes has been warned.
    static void ChooseAll(int mode, const std::function<void()>& select, bool withGlobalMenu = false) {
        PhysEditor::SetEditMode(mode);
        std::vector<std::pair<std::string, size_t>>
            commands;  // an opened menu comes to the front of the others
        for (const ClipPtr& menu : PhysEditor::menuBar->clip->Children())
            for (size_t entry = 1; entry < menu->Children().size(); ++entry)
                if (withGlobalMenu || menu->name != "GLOBAL") commands.emplace_back(menu->name, entry);
        for (const auto& [menu, entry] : commands) {
            PhysEditor::SetEditMode(mode);
            select();
            Frames();
            const ClipPtr opened = PhysEditor::menuBar->clip->Child(menu);
            const ClipPtr command = opened->Children()[entry];
            if (!command->visible) Click(MiddleOf(*opened->Children()[0]));
            Click(MiddleOf(*command));
            if (!EdModalDialog::IsOpen()) continue;
            Click(Find("cover.Editor_UIAdjuster") ? "cover.Editor_UIAdjuster.buttonNo"
                                                  : "cover.Editor_ModalBox.buttonNo");
        }
        PhysEditor::SetEditMode(PhysEditor::editMode_Commands1);
    }

    void Save() const {
        FileDialog::user = [this](const std::string&) { return home / "edited.xml"; };
        PhysEditor::SaveLevels();
        Frames(2);
        ASSERT_TRUE(fs::exists(home / "edited.xml"));
    }

    // Scripts that ride shipped levels to their end, four at a time. What else they expect is theirs to say.
    void ExpectRidden(const std::vector<fs::path>& scripts) const {
        fs::create_directory(home / "rides");
        for (const fs::path& script : scripts) {
            std::string text = "data Levels_Data.xml " + (home / "edited.xml") + "\n";
            for (const std::string& line : Utils::Split(Files::Read(script).value(), '\n'))
                if (!line.starts_with("expect ")) text += line + "\n";
            Files::Write(home / ("rides/" + script.filename().string()), text);
        }
        const std::string ride = "ls " + (home / "rides") + "/* | xargs -P 4 -I{} sh -c '" +
                                 Files::ProgramFolder() +
                                 "pilot {} > {}.log 2>&1 || { tail -n 1 {}.log; exit 1; }'";
        EXPECT_EQ(std::system(ride.c_str()), 0);
    }

    const fs::path pilotScripts = fs::path(__FILE__).parent_path() / "../pilot";
};

}  // namespace

TEST_F(MenuRides, LeaveEveryLevelOfTheSideViewAsGoodAsItWas) {
    Game::UseSideView();
    Open();
    FileDialog::user = [](const std::string&) { return std::nullopt; };
    // The shortest is the easiest to spoil. A wall that is made a square is meant to be one.
    const auto selectOpenLine = [] {
        LineSelection::ClearLineSelection();
        int fewest = std::numeric_limits<int>::max();
        for (int index = 0; const EdLinePtr& line : PhysEditor::GetCurrentLevelLines()) {
            if (line->IsOpen() && line->GetNumPoints() < fewest) {
                fewest = line->GetNumPoints();
                LineSelection::currentLineIndex = index;
            }
            ++index;
        }
    };
    const auto selectScenery = [] {
        PhysEditor::ResetView();
        for (int found = 0; const EdObjPtr& obj : PhysEditor::GetCurrentLevelInstances()) {
            if (!obj->GetDefinition() || !obj->GetDefinition()->bodies.empty()) continue;
            if (!obj->typeName.starts_with("deco_")) continue;
            PhysEditor::CentreOn({obj->x, obj->y - 20});
            Click(Point{400, 256});
            if (++found == 2) return;
        }
    };
    for (int level = 0; level < int(Levels::list.size()); ++level) {
        PhysEditor::GoToLevel(level);
        ChooseAll(PhysEditor::editMode_Lines, selectOpenLine, true);
        ChooseAll(PhysEditor::editMode_Multi, selectScenery);
        ChooseAll(PhysEditor::editMode_Adjust, [] {});
        ChooseAll(PhysEditor::editMode_Library, [] {});
    }
    Save();

    std::vector<fs::path> scripts;
    for (const auto& entry : fs::directory_iterator(pilotScripts / "2d")) scripts.push_back(entry.path());
    ASSERT_LE(scripts.size(), Levels::list.size());
    ExpectRidden(scripts);
}

TEST_F(MenuRides, LeaveEveryStageOfTheRoadAsGoodAsItWas) {
    Open();
    FileDialog::user = [](const std::string&) { return std::nullopt; };
    for (int level = 0; level < int(Levels::list.size()); ++level) {
        PhysEditor::GoToLevel(level);
        ChooseAll(
            PhysEditor::editMode_Road,
            [level] {
                Tap(KeyReader::KEY_BACKSPACE);
                const auto& columns = PhysEditor::editModeObj_Road->columns.list;
                const Rectangle area =
                    columns[size_t(level) % (columns.size() - 1)]->hoverArea;  // not that of the objects
                Click(Point{area.x + area.width / 2, 300});
            },
            true);
    }
    Save();
    ExpectRidden({pilotScripts / "stages.txt"});
}
