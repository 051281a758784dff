// Whatever is done to the game's own levels, as many U as there are steps give back the first file.
#include <random>

#include "EditorPackage/modes/road/EditMode_Road.h"
#include "EditorPackage/shell/LevelWriter.h"
#include "EditorPackage/widgets/EdModalDialog.h"
#include "editor/OpenEditor.h"
#include "platform/dialogs/FileDialog.h"
#include "platform/display/TextField.h"

namespace {

class Undo : public OpenEditor {
protected:
    static constexpr int control = KeyReader::KEY_CONTROL, shift = KeyReader::KEY_SHIFT;

    void TearDown() override {
        FileDialog::user = nullptr;
        OpenEditor::TearDown();
    }

    int Draw(size_t count) { return int(random() % count); }
    template <class List>
    const auto& Any(const List& list) {
        return list[size_t(Draw(std::size(list)))];
    }

    static std::string GetFile() {
        PhysEditor::ExportLevelAsXml();  // so that the road editor writes its columns back
        return LevelWriter::GetAllLevelsAsXml();
    }

    // Without a step of undo nothing may have changed.
    void Do(const std::string& name, const std::function<void()>& edit) {
        const std::string before = GetFile();
        edit();
        const size_t steps = PhysEditor::undoList.size();
        if (steps > states.size()) {
            states.push_back({name, before});
            states.resize(steps, {name, ""});  // an edit that asks a question has a step for the answer
        } else {
            ASSERT_EQ(steps, states.size()) << name;
            ASSERT_TRUE(GetFile() == before) << name << " can't be undone";
        }
    }

    void UndoAll() {
        for (; !states.empty(); states.pop_back()) {
            Tap('U');
            const auto& [name, before] = states.back();
            ASSERT_TRUE(before.empty() || GetFile() == before) << "U doesn't take back " << name;
        }
        EXPECT_TRUE(PhysEditor::undoList.empty());
    }

    // Yes, No, or Yes after a preview.
    void Answer() {
        const std::string box =
            Find("cover.Editor_UIAdjuster") ? "cover.Editor_UIAdjuster." : "cover.Editor_ModalBox.";
        if (box.ends_with("UIAdjuster.") && Draw(2) == 0) Click(box + "buttonPreview");
        Click(box + (Draw(3) == 0 ? "buttonNo" : "buttonYes"));
    }

    void ChooseFromAnyMenu() {
        const ClipPtr menu = Any(PhysEditor::menuBar->clip->Children());
        const int entry = 1 + Draw(menu->Children().size() - 1);
        const std::string name =
            menu->name + " > " + menu->Children()[size_t(entry)]->Field("displayText")->GetText();
        Do(name, [&] {
            Click(MiddleOf(*menu->Children()[0]));
            Click(MiddleOf(*menu->Children()[size_t(entry)]));
            while (EdModalDialog::IsOpen()) Answer();
            if (menu->Parent() && menu->Children()[1]->visible) Click(MiddleOf(*menu->Children()[0]));
        });
    }

    static Point MiddleOf(const DisplayClip& clip) {
        const Rectangle box = clip.GetBounds(clip.GetStageMatrix());
        return {box.x + box.width / 2, box.y + box.height / 2};
    }

    struct State {
        std::string edit, before;
    };
    std::vector<State> states;
    std::mt19937 random{11};
};

}  // namespace

TEST_F(Undo, TakesBackEveryMenuCommandOnTheSideViewsLevels) {
    Game::UseSideView();
    Open();
    FileDialog::user = [](const std::string&) { return std::nullopt; };
    for (int level : {3, 6, 9}) {  // with ground, paths, switches, rods and pivots
        PhysEditor::GoToLevel(level);
        EdJointList& joints = PhysEditor::GetCurrentLevelJoints();
        for (EdJoint::Type kind : {EdJoint::Type_Weld, EdJoint::Type_Prismatic, EdJoint::Type_LogicLink}) {
            EdJoint& joint = *joints.emplace_back(std::make_shared<EdJoint>());
            joint.SetType(kind);
            joint.obj0Name = joints[0]->obj0Name;
            joint.obj1Name = joints[0]->obj1Name;
        }
    }
    const std::string first = GetFile();
    for (int i = 0; i < 50; ++i) {
        constexpr int modes[] = {PhysEditor::editMode_Lines, PhysEditor::editMode_Multi,
                                 PhysEditor::editMode_Multi, PhysEditor::editMode_Adjust,
                                 PhysEditor::editMode_Library};
        if (Draw(4) == 0 && states.empty()) PhysEditor::GoToLevel(Any(std::array{3, 6, 9}));
        PhysEditor::SetEditMode(Any(modes));
        if (!PhysEditor::GetCurrentLevelLines().empty())
            LineSelection::currentLineIndex = Draw(PhysEditor::GetCurrentLevelLines().size());
        if (PhysEditor::editMode == PhysEditor::editMode_Multi) Tap('A');
        ChooseFromAnyMenu();
        if (HasFatalFailure()) return;
    }
    EXPECT_GT(states.size(), 10u);
    UndoAll();
    EXPECT_TRUE(GetFile() == first);
}

TEST_F(Undo, TakesBackWhateverIsDoneToARoadAndItsObjects) {
    Open(PhysEditor::editMode_Road);
    FileDialog::user = [](const std::string&) { return std::nullopt; };
    Tap(KeyReader::KEY_BACKSPACE);
    const std::string first = GetFile();
    EditMode_Road& road = *PhysEditor::editModeObj_Road;
    const Rectangle open = road.columns.objectColumnZoomed->hoverArea;
    const auto inColumn = [&](const Rectangle& area) {
        return Point{area.x + 1 + Draw(size_t(area.width) - 2), 130.0 + Draw(350)};
    };
    const auto use = [&](int key, Point from, Point to) {
        if (key != 0) Key(key, true);
        MoveTo(from);
        ScriptedInput::PointerButton(true);
        MoveTo(to);
        ScriptedInput::PointerButton(false);
        Frames();
        if (key != 0) Key(key, false);
    };

    for (int i = 0; i < 40; ++i) {
        Ed_RoadColumn& column = Draw(4) == 0 ? *road.columns.list.back() : *Any(road.columns.list);
        const Point place = inColumn(column.hoverArea);
        Click(place);
        if (column.isObjectColumn) {
            for (int edit = 0; edit < 6 && !HasFatalFailure(); ++edit) {
                const EdObjList& objects = static_cast<Ed_RoadColumnObjectMode&>(column).GetObjects();
                const EdObjPtr obj = objects.empty() ? nullptr : Any(objects);
                const Point at =
                    obj ? static_cast<Ed_RoadColumnObjectMode&>(column).GetScreenPoint(*obj, road.GetShown())
                        : inColumn(open);
                const int key = Any(std::array<int, 5>{'A', control, shift, 'D', KeyReader::KEY_DELETE});
                Do("object key " + std::to_string(key), [&] {
                    if (key == 'A') return use(key, inColumn(open), inColumn(open));
                    if (key == control || key == shift) return use(key, at, inColumn(open));
                    Click(at);
                    Tap(key);
                });
            }
            Tap('M');
        } else if (Draw(3) == 0) {
            ChooseFromAnyMenu();
        } else {
            const int key =
                Any(std::array<int, 17>{0, 0, 'S', 'W', 'X', 'B', 'E', 'D', 'F', 'V', 'A', '5', '8', '9',
                                        KeyReader::KEY_LEFT, KeyReader::KEY_HASH, KeyReader::KEY_DELETE});
            Do(column.type + " key " + std::to_string(key),
               [&] { use(key, place, inColumn(column.hoverArea)); });
        }
        if (HasFatalFailure()) return;
    }
    EXPECT_GT(states.size(), 10u);
    UndoAll();
    EXPECT_TRUE(GetFile() == first);
}
