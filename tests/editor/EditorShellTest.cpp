/*
 * Drives the open editor with scripted keys, clicks and frames, and checks who gets the input: the
 * world's mode, a widget, or a window that is open on top. The fixture opens a small level of two
 * objects, two joints and a line, then puts a recording mode where the current one was, so that
 * what it has heard is what the shell let through. Input is put in first and takes effect as
 * frames run, so checks come after the frames. Later tests use the same level for saving, hit
 * tests, undo and snapping, and some change static settings such as the file dialog's program,
 * which they put back.
 */
#include <set>

#include "EditorPackage/modes/library/Popup_PhysObj_Defaults.h"
#include "EditorPackage/shell/LevelWriter.h"
#include "EditorPackage/widgets/EdConsole.h"
#include "EditorPackage/widgets/EdModalDialog.h"
#include "EditorPackage/widgets/EditorLayers.h"
#include "editor/OpenEditor.h"
#include "objects/PhysObjs.h"
#include "platform/Desktop.h"
#include "platform/dialogs/FileDialog.h"

namespace {

// Takes the place of the mode that a key doesn't reach, and notes what comes through.
struct Listener : EditMode_Base {
    // The copy holds what Update has gathered up to this press, so keys noted in later frames
    // can't get into it.
    void OnMouseDown(const EdMouseEvent&) override {
        ++presses;
        heard += "down ";
        keysAtPress = keys;
    }
    // A run of moves with the button down adds a single "drag ", so the result doesn't depend on
    // how many moves or frames there were.
    void OnMouseMove(const EdMouseEvent& event) override {
        if (event.buttonDown && !heard.ends_with("drag ")) heard += "drag ";
    }
    void OnMouseUp(const EdMouseEvent&) override { heard += "up "; }
    void OnRightMouseDown(const EdMouseEvent&) override {
        ++presses;
        heard += "right ";
    }
    void OnMouseWheel(int) override { heard += "wheel "; }
    // Gathers over all frames until a test clears the set. Held keys count as well as fresh
    // presses, since a key that is kept down through a window has no new press when it acts again.
    void Update() override {
        for (int key = 0; key < 256; ++key)
            if (KeyReader::Down(key) || KeyReader::Pressed(key)) keys.insert(key);
    }
    // Hands over the text and empties it, so that each check sees only what came since the last
    // one.
    std::string Heard() { return std::exchange(heard, ""); }

    // Counts left and right presses and is not reset, so a 0 at the end of a test speaks for the
    // whole test.
    int presses = 0;
    std::string heard;
    std::set<int> keys, keysAtPress;
};

class EditorShell : public OpenEditor {
protected:
    void SetUp() override {
        // Object "a" and the first joint share an id on purpose: a test below asks which of them
        // is found. The level has to be in place before Open. "a" stands at (300, 300) and "b" at
        // (600, 300), so the weld runs along y = 300, while the link of the dist joint runs along
        // y = 100.
        DataFiles::Replace("Levels_Data.xml", R"(<data><level id="1">
            <obj id="a" type="obj_inroad_barrier" x="300" y="300" params="editor_layer=2"/>
            <obj id="b" type="obj_inroad_barrier" x="600" y="300"/>
            <joints><joint type="dist" id="a" objid0="a" x0="300" y0="100" x1="400" y1="100"/>
                    <joint type="weld" objid0="a" objid1="b"/></joints>
            <line id="c"><points a="100,400, 200,400, 200,500"/></line></level></data>)");
        Open(PhysEditor::editMode_Commands1, 2);
        PhysEditor::ResetView();
        // Comes after Open, as it takes the place of the mode that Open was asked for. The
        // listener is a member of the fixture and so lasts for the whole test.
        PhysEditor::currentModeObject = &listener;
    }

    Listener listener;
};

}  // namespace

TEST_F(EditorShell, ZoomsAboutTheMouseAndSnapsTowardZero) {
    Click(Point{415, 215});
    EXPECT_EQ(listener.mxs, 415);
    Key(KeyReader::KEY_MINUS, true);
    Frames(5);
    Key(KeyReader::KEY_MINUS, false);
    // At a zoom of 1 the next check would hold by itself, so the test stops here if the key did
    // nothing.
    ASSERT_LT(PhysEditor::zoom, 0.7);
    EXPECT_NEAR(PhysEditor::GetMapPosPoint({415, 215}).x, 415, 1e-6);

    // With the view at -430 the mouse at 415 is over -15 in the world. The grid's step is 10, and
    // -15 goes to -10, where rounding down would give -20; 219 goes to 210. The place under the
    // mouse stays as it is.
    PhysEditor::ResetView(-430, 0);
    Tap(KeyReader::KEY_G);
    Click(Point{415, 219});
    EXPECT_EQ(listener.GetPlaceOnGrid(), (Point{-10, 210}));
    EXPECT_EQ(listener.GetPlaceUnderMouse(), (Point{-15, 219}));
}

TEST_F(EditorShell, KnowsWhatAKeyMovesUnderTheRestingMouse) {
    Click(Point{415, 215});
    // Throws away what the click left, so that the last check sees only the drag.
    listener.Heard();
    // The mouse stays at screen x 415 while the view moves, so its place in the world has to
    // follow the scroll without any mouse event.
    Tap(KeyReader::KEY_RIGHT);
    EXPECT_GT(PhysEditor::scrollX, 0);
    EXPECT_EQ(listener.mxs, 415 + PhysEditor::scrollX);
    Tap(KeyReader::KEY_BACKSPACE);
    EXPECT_EQ(listener.mxs, 415);

    // Scrolling with the button down moves the world under a resting mouse, which the mode has to
    // hear as a drag.
    ScriptedInput::PointerButton(true);
    Frames();
    Tap(KeyReader::KEY_DOWN);
    EXPECT_EQ(listener.Heard(), "down drag ");
    ScriptedInput::PointerButton(false);
}

TEST_F(EditorShell, KeepsClicksOnItsWidgetsFromTheMode) {
    Click(Point{50, 20});   // opens the first menu
    Click(Point{50, 120});  // its last entry
    EXPECT_TRUE(PhysEditor::gridMode_active);
    Click("layersClip.Editor_EditItem_Layer.buttonLocked");
    EXPECT_FALSE(EditorLayers::CanSelect(0));
    Click("Editor_Edititem_Console.buttonPlus");
    EXPECT_EQ(EdConsole::clip->y, 0);
    EXPECT_EQ(listener.presses, 0);

    // A press on the free world does arrive, which shows that the 0 above is not due to a listener
    // that hears nothing. The second argument makes it the right button.
    MoveTo({400, 300});
    ScriptedInput::PointerButton(true, true);
    Frames();
    EXPECT_EQ(listener.presses, 1);
}

// A button is whose it was when it went down.
TEST_F(EditorShell, SharesTheMouseBetweenTheWorldAndThePanel) {
    const Point world{300, 300}, beside{400, 300}, panel{1000, 300}, menu{50, 20};
    // A press in the world gets its release even over the panel or the menu; over the menu the
    // move itself isn't passed on, hence no "drag ". A press on the panel or the menu stays
    // theirs, though the button comes up over the world.
    for (const auto& [from, to, heard] : {std::tuple{world, beside, "down drag up "},
                                          {world, panel, "down drag up "},
                                          {world, menu, "down up "},
                                          {panel, world, ""},
                                          {menu, world, ""}}) {
        MoveTo(from);
        ScriptedInput::PointerButton(true);
        Frames();
        MoveTo(to);
        ScriptedInput::PointerButton(false);
        Frames();
        EXPECT_EQ(listener.Heard(), heard) << "from " << from.x << " to " << to.x;
    }

    // Press, release and wheel all go in before a single run of frames, and none may be lost.
    for (const auto& [place, heard] : {std::pair{world, "right wheel "}, {panel, ""}}) {
        MoveTo(place);
        ScriptedInput::PointerButton(true, true);
        ScriptedInput::PointerButton(false, true);
        ScriptedInput::Wheel(1);
        Frames();
        EXPECT_EQ(listener.Heard(), heard);
        // The point asked about is the same both times and lies within line "c". Only the mouse's
        // own place differs: while it is over the panel, nothing in the world is hit.
        EXPECT_EQ(!PhysEditor::HitTestAnyObject(190, 420, 190, 420), place == panel) << "it hides the world";
    }
}

TEST_F(EditorShell, KeepsHeldKeysButNoPressThroughAChangeOfMode) {
    Key(KeyReader::KEY_SHIFT, true);
    // Goes straight to ScriptedInput, without frames between the two keys, so that both fall into
    // one tick.
    ScriptedInput::Key(KeyReader::KEY_F5, true);
    ScriptedInput::Key(KeyReader::KEY_F6, true);  // in the same tick, so only the first counts
    Frames();
    EXPECT_EQ(PhysEditor::editMode, PhysEditor::editMode_Adjust);
    EXPECT_TRUE(KeyReader::Down(KeyReader::KEY_SHIFT));
    for (int key : {KeyReader::KEY_F5, KeyReader::KEY_F6, KeyReader::KEY_SHIFT}) Key(key, false);
    // The press of F6 has not been kept for a later tick, or the mode would have changed by now.
    EXPECT_EQ(PhysEditor::editMode, PhysEditor::editMode_Adjust);
    EXPECT_FALSE(KeyReader::Down(KeyReader::KEY_SHIFT));
}

TEST_F(EditorShell, GivesAModesMenusTheFreeSlots) {
    bool enabled = false;
    int clicks = 0;
    MenuBar& bar = *PhysEditor::menuBar;
    bar.StartAdd();
    bar.AddMenu("ONE");
    bar.AddMenu("TWO");
    bar.RemoveAdded();
    // Once the first two menus are removed, the next one takes the slot of "ONE", which is why the
    // clicks at x = 200 find it.
    bar.StartAdd();
    // The entry removes its own menu while its click is still being handled, so the bar has to
    // bear losing the menu in the middle of a call.
    const auto countAndGo = [&] {
        ++clicks;
        bar.RemoveAdded();
    };
    bar.AddMenu("THREE").AddButton("Entry", countAndGo, EnabledWhile([&] { return enabled; }));
    Click(Point{200, 20});
    // The menu is opened once, before the loop. The first click meets a disabled entry, counts
    // nothing and leaves the menu open for the second. The condition is asked again after opening,
    // or the change of state would have no effect.
    for (bool state : {false, true}) {
        enabled = state;
        Click(Point{200, 40});
        EXPECT_EQ(clicks, state);
    }
}

TEST_F(EditorShell, AsksWithoutLettingAnythingThrough) {
    std::vector<EdModalDialogResult> answers;
    // The callback runs for a preview as well as for the final answer, and the preview leaves the
    // dialog open. Numbers are cut toward zero: 12.7 gives 12 and -3.9 gives -3, where rounding
    // down would give -4. Text that is no number, such as "x", gives NaN.
    EdModalDialog::StartAdjuster("Tool", {{{"A", "12.7"}, {"B", "x"}}},
                                 [&](const auto& r) { answers.push_back(r); });
    Tap(KeyReader::KEY_G);
    Click(Point{20, 300});
    Click("cover.Editor_UIAdjuster.buttonPreview");
    TypeInto("cover.Editor_UIAdjuster.inputText1", "-3.9");
    Click("cover.Editor_UIAdjuster.buttonYes");
    EXPECT_FALSE(PhysEditor::gridMode_active);
    EXPECT_EQ(listener.presses, 0);
    ASSERT_EQ(answers.size(), 2u);
    EXPECT_TRUE(answers[0].preview && !answers[0].yes && std::isnan(answers[0].resultNumber1));
    EXPECT_TRUE(answers[1].yes && answers[1].resultInt == 12 && answers[1].resultInt1 == -3);
    // The same key that did nothing under the dialog works again once it has closed.
    Tap(KeyReader::KEY_G);
    EXPECT_TRUE(PhysEditor::gridMode_active);
}

TEST_F(EditorShell, TakesAWordAlsoAfterAClickBesideItsField) {
    std::string word;
    PhysEditor::AddTextEntry(100, 100, "Word", "old", [&](const std::string& text) { word = text; });
    Click(Point{1000, 300});
    // The field still has the focus after the click beside it, and what is typed replaces "old"
    // instead of being added to it.
    ScriptedInput::Type("new");
    Tap(KeyReader::KEY_ENTER);
    EXPECT_EQ(word, "new");
    EXPECT_FALSE(PhysEditor::isEntering);
}

// What is held all the while acts again when that closes.
TEST_F(EditorShell, LeavesTheKeysToWhateverIsOpen) {
    const auto settings = std::make_shared<ObjParameters>();
    // One parameter is chosen from a list and the other is typed, which gives two kinds of entry
    // to open below.
    settings->CreateAllFromString("bb_side=none,marker_data=words");
    EditParams::AddParameterListBox(settings, {}, {});
    Popup_PhysObj_Defaults defaults;
    const std::string program = std::exchange(FileDialog::program, "");  // so that it asks in the window

    // Each row has a name for the messages, a way to open a window and a way to leave it. The
    // first row chooses "left"; the other rows that open the list must leave that choice alone.
    const std::tuple<const char*, std::function<void()>, std::function<void()>> windows[] = {
        {"a list", [] { Click("listBox.bb_side.inputText"); }, [] { Click("listBox.cover.left"); }},
        {"a list that is left as it was", [] { Click("listBox.bb_side.inputText"); },
         [] { Tap(KeyReader::KEY_ESCAPE); }},
        {"the same beside it", [] { Click("listBox.bb_side.inputText"); },
         [] {
             // This click closes the list and must not reach the world as well; the count of
             // presses at the end would show it.
             Click(Point{300, 300});
         }},
        {"a value", [] { Click("listBox.marker_data.inputText"); }, [] { Tap(KeyReader::KEY_ENTER); }},
        {"a word", [] { PhysEditor::AddTextEntry(100, 100, "Word", "", {}); },
         [] { Tap(KeyReader::KEY_ENTER); }},
        {"a question", [] { EdModalDialog::Start("Really?", "", {}); },
         [] { Click("cover.Editor_ModalBox.buttonNo"); }},
        {"a question that is cancelled", [] { EdModalDialog::Start("Really?", "", {}); },
         [] { Tap(KeyReader::KEY_ESCAPE); }},
        {"the defaults", [&] { defaults.StartPopup(PhysEditor::editorClip); }, [&] { defaults.Close(); }},
        {"the defaults that are left with a key", [&] { defaults.StartPopup(PhysEditor::editorClip); },
         [] { Tap(KeyReader::KEY_ESCAPE); }},
        {"a file's path", [] { FileDialog::Open("*", {}); }, [] { Tap(KeyReader::KEY_ESCAPE); }},
    };
    for (const auto& [name, open, close] : windows) {
        // Both keys are down before the window opens. Shift is let go while it is open and Right
        // only afterwards, so the two show what becomes of a key that was released in between and
        // of one that wasn't.
        Key(KeyReader::KEY_SHIFT, true);
        Key(KeyReader::KEY_RIGHT, true);
        EXPECT_TRUE(listener.keys.contains(KeyReader::KEY_RIGHT)) << "before " << name;
        open();
        Frames();
        // Cleared only after the frames that follow opening, so that what Right did before doesn't
        // count.
        listener.keys.clear();
        const double scrollX = PhysEditor::scrollX;
        // G would switch the grid and F5 the mode, so a key that got through would show in the
        // checks below as well as in the set.
        for (int key : {int('5'), int('G'), KeyReader::KEY_F5, KeyReader::KEY_SPACE, KeyReader::KEY_CONTROL})
            Tap(key);
        // The message is put together only if the check fails, so begin() is not dereferenced on
        // an empty set.
        EXPECT_TRUE(listener.keys.empty()) << name << " lets " << *listener.keys.begin() << " through";
        EXPECT_EQ(PhysEditor::scrollX, scrollX) << name;
        EXPECT_FALSE(PhysEditor::gridMode_active) << name;
        EXPECT_EQ(PhysEditor::editMode, PhysEditor::editMode_Commands1) << name;
        ASSERT_TRUE(PhysEditor::IsOpen()) << name;

        Key(KeyReader::KEY_SHIFT, false);
        close();
        Frames();
        EXPECT_TRUE(listener.keys.contains(KeyReader::KEY_RIGHT)) << "after " << name;
        EXPECT_FALSE(listener.keys.contains(KeyReader::KEY_SHIFT)) << "after " << name;
        Key(KeyReader::KEY_RIGHT, false);
        listener.keys.clear();
        Tap('5');
        // Exact equality also rules out that a key tapped under the window was kept and acts now.
        EXPECT_EQ(listener.keys, std::set<int>{'5'}) << "after " << name;
    }
    EXPECT_EQ(listener.presses, 0);
    EXPECT_EQ(settings->GetValueString("bb_side"), "left") << "only the first list has had a choice";
    FileDialog::program = program;
}

// A letter has done its work in the field, and so has Delete.
TEST_F(EditorShell, CountsWhatIsPressedInAFieldOnlyAtThePressThatLeavesIt) {
    const auto settings = std::make_shared<ObjParameters>();
    settings->CreateAllFromString("marker_data=words");
    EditParams::AddParameterListBox(settings, {}, {});
    // Leaves Control, Delete, R and T down. Shift is pressed and let go within the field, and only
    // T comes with typed text.
    const auto pressAll = [] {
        Click("listBox.marker_data.inputText");
        for (int key :
             {KeyReader::KEY_CONTROL, KeyReader::KEY_SHIFT, KeyReader::KEY_DELETE, int('R'), int('T')})
            Key(key, true);
        ScriptedInput::Type("t");
        Key(KeyReader::KEY_SHIFT, false);
    };
    pressAll();
    listener.keys.clear();
    // Enter leaves the field too, but four keys are still held from before, and none of them may
    // act in the frames that follow.
    Key(KeyReader::KEY_ENTER, true);
    Frames(5);
    EXPECT_TRUE(listener.keys.empty()) << *listener.keys.begin();
    // Lets go of everything, so that the second round begins with fresh presses.
    for (int key = 0; key < 256; ++key)
        if (Display::IsKeyHeld(key)) Key(key, false);

    pressAll();
    listener.keys.clear();
    MoveTo({300, 300});
    ScriptedInput::PointerButton(true);
    Frames();
    // Of the five keys, Shift is up again, Delete has worked in the field and T has typed its
    // letter. Control and R remain and count for the click.
    EXPECT_EQ(listener.keysAtPress, (std::set<int>{KeyReader::KEY_CONTROL, 'R'}));
}

TEST_F(EditorShell, AsksBeforeWorkIsLostWithTheWindow) {
    constexpr int toRead = 120;  // frames
    EXPECT_TRUE(Stage::mayClose());
    // Gives the U below something to take back; the move is the change that has not been saved.
    PhysEditor::UndoTakeSnapshot();
    EdEntity::MoveBy(*PhysEditor::GetInstanceById("a"), 5, 0);
    // Asks in every frame for twice the reading time. An answer that merely waited for the time
    // since the first request would turn to yes halfway.
    for (int i = 0; i < 2 * toRead; ++i) {
        EXPECT_FALSE(Stage::mayClose()) << "a key that is held is one request";
        Frames();
    }
    // A pause without requests ends the first one, so the next call counts as a second request.
    Frames(toRead);
    EXPECT_TRUE(Stage::mayClose()) << "the second time it is meant";
    Tap(KeyReader::KEY_ESCAPE);
    EXPECT_FALSE(Stage::mayClose()) << "a later closing is a new one";
    Click("cover.Editor_ModalBox.buttonNo");

    // Answers the file dialog with a path in the test's own folder. It holds this fixture, so it
    // has to be reset before the test ends, or it would point to an object that is gone.
    FileDialog::user = [this](const std::string&) { return home / "levels.xml"; };
    PhysEditor::SaveLevels();
    Frames(2);
    EXPECT_TRUE(Stage::mayClose()) << "it is saved";
    Tap(KeyReader::KEY_U);
    EXPECT_FALSE(Stage::mayClose()) << "the file has what was taken back";
    Click("cover.Editor_ModalBox.buttonNo");
    FileDialog::user = nullptr;
}

// Where the desktop has no dialog.
TEST_F(EditorShell, ReplacesAnotherFileOnlyWhenToldTo) {
    const std::string program = std::exchange(FileDialog::program, ""), file = home / "notes";
    // The path window is there for as long as the question is open, so its title tells whether an
    // answer has been taken.
    const auto answer = [] { return Find("pathCover.PathEntry.titleText") ? "none" : "given"; };
    Files::Write(file, "mine");
    std::filesystem::last_write_time(file, std::filesystem::last_write_time(file) - std::chrono::hours(1));
    PhysEditor::SaveLevels();
    Frames();
    ScriptedInput::Type(file);
    for (int i = 0; i < 3; ++i) Tap(KeyReader::KEY_ENTER);  // as if held
    // The place is looked up before Escape and then clicked as a bare point, whatever the window
    // shows there by then. Neither these clicks nor the three Enters may replace the file.
    const Point ok = PlaceOf("pathCover.PathEntry.buttonYes");
    Tap(KeyReader::KEY_ESCAPE);
    for (int i = 0; i < 2; ++i) Click(ok);
    EXPECT_EQ(Files::Read(file), "mine");
    EXPECT_STREQ(answer(), "none");

    Click("pathCover.PathEntry.buttonReplace");
    EXPECT_STREQ(answer(), "given");
    EXPECT_EQ(Files::Read(file), LevelWriter::GetAllLevelsAsXml());
    FileDialog::program = program;
}

TEST_F(EditorShell, NumbersItsMessagesThroughAClear) {
    EdConsole::AddText("one");
    Click("Editor_Edititem_Console.buttonPlus");
    Click("Editor_Edititem_Console.buttonClearText");
    // The first message had number 1. Clearing removes its text but doesn't start the count again,
    // so this one is 2 and stands alone in the clipboard.
    EdConsole::AddWarning("two");
    Click("Editor_Edititem_Console.buttonCopyToClipboard");
    EXPECT_EQ(Desktop::GetClipboard(), "[WARNING] 2: two\n");
}

TEST_F(EditorShell, FindsWhatIsUnderTheMouse) {
    const auto nameAt = [](double x, double y) {
        const EntityPtr hit = PhysEditor::HitTestAnyObject(x, y, x, y);
        return hit ? hit->GetEditorHoverName() : "";
    };
    // The link runs along y = 100 and is hit at a distance of 2 but not of 3. The weld is hit
    // halfway between its objects, at (450, 300).
    EXPECT_EQ(nameAt(350, 102), "JNT: dist");
    EXPECT_EQ(nameAt(350, 103), "");
    EXPECT_EQ(nameAt(450, 300), "JNT: weld");
    EXPECT_EQ(nameAt(190, 420), "LINE: c");
    // The id belongs to an object as well as a joint, and the joint is found.
    EXPECT_EQ(PhysEditor::GetAnyObjectById("a")->classType, "joint");
    EXPECT_EQ(PhysEditor::DragBoxAnyObject({0, 290, 600, 200}).size(), 3u)
        << "the weld, the line and one object";

    // Takes 55 samples down the column x = 300. Some must hit "a" but not nearly all, so the test
    // goes by what is drawn and not by the whole column.
    const auto pixelsOf = [](const std::string& id) {
        int count = 0;
        for (int y = 200; y < 310; y += 2)
            if (const EdObjPtr hit = PhysEditor::HitTestPhysObjGraphics(300, y)) count += hit->id == id;
        return count;
    };
    EXPECT_GT(pixelsOf("a"), 0);
    EXPECT_LT(pixelsOf("a"), 50);
    // Layers count from 0 here and from 1 in the parameter: 1 is the layer of editor_layer=2. A
    // locked layer isn't hit.
    EditorLayers::ToggleLocked(1);
    EXPECT_EQ(pixelsOf("a"), 0);
}

TEST_F(EditorShell, UndoesIntoTheLevelOfEachSnapshot) {
    const std::string first = LevelWriter::ExportLevelAsXmlInner(0);
    PhysEditor::UndoTakeSnapshot();
    EdEntity::MoveBy(*PhysEditor::GetInstanceById("a"), 5, 0);
    EXPECT_EQ(PhysEditor::GetCurrentLevelJoints()[0]->dist_pos0.x, 305) << "its anchor goes along";

    PhysEditor::AddNewLevel();
    Click("cover.Editor_ModalBox.buttonYes");
    const std::string empty = PhysEditor::ExportLevelAsXml();
    PhysEditor::UndoTakeSnapshot();
    PhysEditor::GetCurrentLevelInstances().push_back(Levels::CreateLevelObjInstanceAt("x", 0, 0, 0, 1));

    // The first U removes "x", the second the added level. The move in the first level still
    // stands then, hence the inequality.
    Tap(KeyReader::KEY_U);
    EXPECT_EQ(PhysEditor::ExportLevelAsXml(), empty);
    Tap(KeyReader::KEY_U);
    EXPECT_EQ(Levels::list.size(), 1u) << "the new level is taken back, too";
    EXPECT_NE(PhysEditor::ExportLevelAsXml(), first);
    // One tap takes back the move. The other must leave the first state as it is.
    for (int i = 0; i < 2; ++i) Tap(KeyReader::KEY_U);
    EXPECT_EQ(PhysEditor::ExportLevelAsXml(), first);
}

TEST_F(EditorShell, SnapsAPieceToTheCornersOfOthers) {
    // A single corner at (10, 20) from the object's place puts that of "a" at (310, 320). The
    // point (312, 318) is 2 away on both axes and snaps to it; (312, 310) is 10 away in y and gets
    // an empty result.
    PhysObjs::objectDefs.FindByName("obj_inroad_barrier")->bodies = {{.name = "", .shapes = {{}}, .pos = {}}};
    PhysObjs::objectDefs.FindByName("obj_inroad_barrier")->bodies[0].shapes[0].poly_points = {{10, 20}};
    EXPECT_EQ(PhysEditor::SnapToObjects(312, 318), (Point{310, 320}));
    EXPECT_FALSE(PhysEditor::SnapToObjects(312, 310));
}
