// Whatever is done to the game's own levels and pages, one U for each step leads back to the first file.
#include <map>
#include <random>

#include "EditorPackage/modes/road/EditMode_Road.h"
#include "EditorPackage/shell/LevelWriter.h"
#include "EditorPackage/widgets/EdModalDialog.h"
#include "UIPackage/UIX.h"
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

    virtual std::string GetFile() {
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

    void UndoLast() {
        const auto& [name, before] = states.back();
        if (!MayBePassedOver() || GetFile() != before) Tap('U');
        ASSERT_TRUE(before.empty() || GetFile() == before) << "U doesn't take back " << name;
        states.pop_back();
    }

    // U passes over what has changed nothing.
    virtual bool MayBePassedOver() { return true; }

    void UndoAll() {
        while (!states.empty() && !HasFatalFailure()) UndoLast();
        Tap('U');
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

class UndoOnPages : public Undo, public testing::WithParamInterface<bool> {
protected:
    std::string GetFile() override { return UIX::ToXML(); }
    bool MayBePassedOver() override { return false; }  // the file doesn't hold all that U takes back

    // With a key held, unless that is 0.
    static void Drag(int key, std::initializer_list<Point> way) {
        if (key != 0) Key(key, true);
        MoveTo(*way.begin());
        ScriptedInput::PointerButton(true);
        for (Point place : way) MoveTo(place);
        ScriptedInput::PointerButton(false);
        Frames();
        if (key != 0) Key(key, false);
    }

    // What the HUD says is shown.
    static std::string GetShown() {
        for (const ClipPtr& line : Find("infoClip")->Children())
            if (const auto field = std::dynamic_pointer_cast<TextField>(line))
                if (field->GetText().starts_with("Screen: ")) return field->GetText().substr(8);
        return "";
    }

    static UIX_Instance::List& GetNodes(const std::string& name) {
        if (UIX_PageDef* page = UIX::GetPageDefByName(name)) return page->instances;
        return UIX::GetComponentByName(name)->instances;
    }

    Point AnyPlace() { return {100.0 + Draw(600), 120.0 + Draw(350)}; }
    Point AnyNode() {
        const UIX_Instance::List& nodes = GetNodes(GetShown());
        if (nodes.empty()) return AnyPlace();
        const UIX_Instance& node = *Any(nodes);
        const Point place = PhysEditor::GetMapPos(node.x, node.y);
        return {std::clamp(place.x, 1.0, 799.0), std::clamp(place.y, 40.0, 511.0)};
    }

    // Each page, and what each component consists of.
    static std::map<std::string, std::string> GetParts() {
        std::map<std::string, std::string> parts;
        for (const auto& page : UIX::pageDefs) parts[page->name] = page->ToXML();
        for (const auto& component : UIX::GetComponents())
            for (const auto& node : component->instances) parts[component->name] += node->ToXML();
        return parts;
    }

    void DoHere(const std::string& name, const std::function<void()>& edit) {
        const std::string shown = GetShown();
        const size_t steps = states.size();
        const auto before = GetParts();
        Do(name + " in " + shown, edit);
        ASSERT_LE(states.size(), steps + 1) << name << " takes several U";
        auto now = GetParts();
        for (const auto& [part, text] : before)
            ASSERT_TRUE(part == shown || now[part] == text) << name << " in " << shown << " changes " << part;
    }

    void Look() {
        const int key = Any(std::array<int, 15>{'8', '9', 'E', 'E', 'E', 'E', 'W', 'A', 'C', 'G', shift,
                                                KeyReader::KEY_LEFT, KeyReader::KEY_DOWN,
                                                KeyReader::KEY_MINUS, KeyReader::KEY_BACKSPACE});
        Do("a look by key " + std::to_string(key), [&] { Tap(key); });
    }

    void EditPanel() {
        const ClipPtr panel = Find("listBox");
        if (!panel) return;
        const ClipPtr row = Any(panel->Children());
        const ClipPtr button = row->Child(Draw(2) == 0 ? "buttonPlus" : "buttonMinus");
        DoHere(row->name, [&] {
            if (button) return Click(MiddleOf(*button));
            if (!row->Field("inputText") || row->Child("buttonElipsis")) return;
            TypeInto("listBox." + row->name + ".inputText", Any(std::array{"some", "other"}));
            Tap(KeyReader::KEY_ENTER);
        });
    }

    void PlaceFromLibrary() {
        Tap(KeyReader::KEY_F2);
        Click(AnyPlace());
        Click(AnyPlace());
    }

    void EditAnything() {
        constexpr int nudges[] = {KeyReader::KEY_NUM_4, KeyReader::KEY_NUM_8};
        constexpr int dragKeys[] = {0, control, control, 'R', 'S'};
        constexpr int keys[] = {'D', 'V', 'O', KeyReader::KEY_DELETE};
        const int key = Any(dragKeys), tapped = Any(keys);
        const Point from = AnyNode(), to = AnyPlace();
        switch (Draw(9)) {
            case 0:
                return DoHere("a nudge", [&] { Tap(Any(nudges)); });
            case 1:
                return DoHere("a link", [&] {
                    Tap('L');
                    for (int i = 0; i < 4; ++i) Click(AnyNode());
                });
            case 2:
                return DoHere("the library", [&] { PlaceFromLibrary(); });
            case 3:
                return EditPanel();
            case 4:
                return ChooseFromAnyMenu();
            case 5:
                return DoHere("a drag there and back", [&] {
                    const std::string before = GetFile();
                    Drag(key, {from, to, from});
                    EXPECT_TRUE(key == 0 || GetFile() == before) << "with key " << key;
                    EXPECT_TRUE(key == 0 || PhysEditor::undoList.size() == states.size());
                });
            case 6:
                return DoHere("key " + std::to_string(tapped), [&] { Tap(tapped); });
            default:
                return DoHere("a drag with key " + std::to_string(key), [&] { Drag(key, {from, to}); });
        }
    }
};

}  // namespace

TEST_P(UndoOnPages, TakesBackWhateverIsDoneAndNothingElseHasChanged) {
    if (GetParam()) Game::UseSideView();
    Open(PhysEditor::editMode_UI);
    FileDialog::user = [](const std::string&) { return std::nullopt; };
    for (const auto& page : UIX::pageDefs) {
        UIX_Instance& node = *page->instances.front();
        node.scaleX = -node.scaleX;
        node.rot = 30;
    }
    const std::string first = GetFile();
    size_t mostSteps = 0;
    for (int i = 0; i < 200 && !HasFatalFailure(); ++i) {
        Do("a selection", [&] {
            Tap(Draw(3) == 0 ? 'A' : shift);
            Click(AnyNode());
        });
        if (Draw(2) == 0) Look();
        EditAnything();
        mostSteps = std::max(mostSteps, states.size());
        if (Draw(6) == 0 && !states.empty()) UndoLast();
    }
    if (HasFatalFailure()) return;
    EXPECT_GT(mostSteps, 20u);
    Do("a new component", [] {
        for (int key : {int('W'), int('A'), int('O')}) Tap(key);
    });
    const std::string edited = GetFile();
    UndoAll();
    EXPECT_TRUE(GetFile() == first);

    // The next start would save the same, also when all has been looked at.
    UIX::Load(XmlDocument(edited));
    for (const auto& page : UIX::pageDefs) UIX_PageInstance().CreateFromPageDef(*page);
    for (const auto& component : UIX::GetComponents()) UIX_PageInstance().CreateFromComponentDef(*component);
    EXPECT_TRUE(GetFile() == edited);
}

INSTANTIATE_TEST_SUITE_P(BothGames, UndoOnPages, testing::Bool(),
                         [](const auto& game) { return game.param ? "SideView" : "Road"; });

// Whoever has gone elsewhere since sees what U takes back.
TEST_F(Undo, LeadsToWhereTheEditWasMade) {
    Game::UseSideView();
    Open();
    struct Place {
        int mode, level;
        std::vector<int> keys;  // the last one edits
    };
    const Place places[] = {
        {PhysEditor::editMode_UI, 0, {'9', 'A', KeyReader::KEY_RIGHT, KeyReader::KEY_NUM_4}},
        {PhysEditor::editMode_Multi, 0, {KeyReader::KEY_DOWN, KeyReader::KEY_MINUS, 'A', 'X'}},
        {PhysEditor::editMode_Multi, 3, {KeyReader::KEY_DOWN, 'A', KeyReader::KEY_DELETE}},
        {PhysEditor::editMode_UI, 3, {'A', KeyReader::KEY_DELETE}},
    };
    std::vector<ShownPart> views;
    for (const Place& place : places) {
        PhysEditor::GoToLevel(place.level, place.mode);
        for (int key : place.keys) Tap(key);
        views.push_back(PhysEditor::GetShownPart());
    }
    ASSERT_EQ(PhysEditor::undoList.size(), std::size(places));
    PhysEditor::GoToLevel(1, PhysEditor::editMode_Library);
    for (size_t i = std::size(places); i-- > 0;) {
        Tap('U');
        EXPECT_EQ(PhysEditor::editMode, places[i].mode) << i;
        EXPECT_EQ(PhysEditor::currentLevel, places[i].level) << i;
        EXPECT_TRUE(PhysEditor::GetShownPart() == views[i]) << i;
    }
}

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
        for (int detours = Draw(3); detours > 0; --detours) MoveTo({800.0 + Draw(450), 1.0 * Draw(512)});
        MoveTo(to);
        ScriptedInput::PointerButton(false);
        Frames();
        if (key != 0) Key(key, false);
    };
    const auto isDrag = [](int key) { return key == 0 || key == 'S' || key == 'W' || key == 'E'; };

    for (int i = 0; i < 60; ++i) {
        if (Draw(3) == 0)
            Tap(Any(std::array{int('G'), KeyReader::KEY_LEFTSQUAREBRACKET, KeyReader::KEY_RIGHTSQUAREBRACKET,
                               KeyReader::KEY_EQUALS, KeyReader::KEY_MINUS, KeyReader::KEY_BACKSPACE}));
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
            const size_t steps = states.size();
            const bool comesBack = isDrag(key) && Draw(2) == 0;
            Do(column.type + " key " + std::to_string(key),
               [&] { use(key, place, comesBack ? place : inColumn(column.hoverArea)); });
            ASSERT_TRUE(!comesBack || states.size() == steps) << "a drag that came back, with key " << key;
        }
        if (HasFatalFailure()) return;
    }
    EXPECT_GT(states.size(), 10u);
    UndoAll();
    EXPECT_TRUE(GetFile() == first);
}
