#include "EditorPackage/widgets/EdConsole.h"
#include "core/ObjectParameters.h"
#include "editor/OpenEditor.h"

namespace {

class ParameterPanel : public OpenEditor {
protected:
    void SetUp() override {
        Open(PhysEditor::editMode_Commands1, 1.5);
        ObjectParameters::AddParamNumber("a_number", 0, true, true, 0, 1, 0.25);
        for (const char* type :
             {"text", "angle", "bool", "editorlayer", "color", "randomseed", "linelink", "objlink"})
            ObjectParameters::AddParam(std::string("a_") + type, type, "");
        settings->CreateAllFromString(
            "a_text=words,a_number=0.5,a_angle=45,a_bool=true,a_editorlayer=1,a_color=255.128.0,a_randomseed="
            "1,"
            "a_linelink=,a_objlink=,bb_side=none,bb_type=,line_material=poly_collide_1,unheard_of=1,"
            "po_initfunction=,bb_freq=1");
        Show();
    }

    void Show() {
        EditParams::AddParameterListBox(settings, [this](ObjParameter& edited) {
            lastReport = edited.name + "=" + *edited.value;
            if (rebuilds) Show();
        });
    }

    static void Enter(const std::string& path, const std::string& text) {
        TypeInto("listBox." + path, text);
        Tap(KeyReader::KEY_ENTER);
    }
    std::string Value(const char* name) const { return settings->GetValueString(name); }

    std::shared_ptr<ObjParameters> settings = std::make_shared<ObjParameters>();
    std::string lastReport;
    bool rebuilds = false;  // as the panels of several modes do after every change
};

}  // namespace

TEST_F(ParameterPanel, TakesWhatIsTyped) {
    for (bool rebuilding : {false, true}) {
        rebuilds = rebuilding;
        for (const auto& [field, typed, name, stored] : std::initializer_list<std::array<const char*, 4>>{
                 {"a_text.inputText", "U & me", "a_text", "U & me"},
                 {"a_text.inputText", "one, two", "a_text", "U & me"},  // a save would cut it
                 {"a_number.inputText", "7", "a_number", "1"},
                 {"a_number.inputText", "abc", "a_number", "1"},
                 {"bb_freq.inputText", "2147483647", "bb_freq", "250000"},  // as a file's would be limited
                 {"a_color.inputTextG", "9", "a_color", "255.9.0"},
                 {"a_linelink.inputText", "hill", "a_linelink", "hill"},
                 {"po_initfunction.inputText", "InitGameObjLine_Mud", "po_initfunction", ""},
                 {"unheard_of.inputText", "x", "unheard_of", "x"}}) {
            Enter(field, typed);
            EXPECT_EQ(Value(name), stored) << typed;
            EXPECT_FALSE(PhysEditor::isEntering);
        }
    }
    EXPECT_EQ(lastReport, "unheard_of=x");
}

TEST_F(ParameterPanel, KeepsATextButNoLinkWhenItsFieldIsLeft) {
    TypeInto("listBox.a_number.inputText", "7");
    TypeInto("listBox.a_objlink.inputText", "crate");
    Click(Point{400, 300});
    EXPECT_EQ(Value("a_number"), "7");
    EXPECT_EQ(Value("a_objlink"), "");
}

TEST_F(ParameterPanel, TakesWhatIsTypedHoweverItsFieldIsLeft) {
    const auto press = [](Point place, bool right) {
        MoveTo(place);
        ScriptedInput::PointerButton(true, right);
        ScriptedInput::PointerButton(false, right);
        Frames();
    };
    const std::pair<const char*, std::function<void()>> ways[] = {
        {"left",
         [&] {
             press({400, 300}, false);
         }},
        {"right",
         [&] {
             press({400, 300}, true);
         }},
        {"right on the panel",
         [&] {
             press({1000, 100}, true);
         }},
        {"another field", [] { Click("listBox.a_number.inputText"); }},
        {"a menu",
         [] {
             Click(Point{50, 20});
         }},
        {"the console", [] { Click("Editor_Edititem_Console.buttonPlus"); }},
        {"another mode", [] { PhysEditor::SetEditMode(PhysEditor::editMode_Lines); }},
        {"the game", [] { PhysEditor::ClearEditorMode(); }},
    };
    for (const auto& [way, leave] : ways) {
        TypeInto("listBox.a_text.inputText", way);
        leave();
        EXPECT_EQ(Value("a_text"), way);
        EXPECT_FALSE(PhysEditor::isEntering);
        Show();
    }
}

TEST_F(ParameterPanel, HoldsTheEditorsKeysOnlyWhileItIsTypedInto) {
    rebuilds = true;
    TypeInto("listBox.a_number.inputText", "1");
    Click("listBox.a_text.inputText");
    EXPECT_EQ(Display::GetFocus(), Find("listBox.a_text.inputText")) << "of the panel that came meanwhile";
    TypeInto("listBox.a_text.inputText", "new");
    Tap(KeyReader::KEY_G);
    EXPECT_FALSE(PhysEditor::gridMode_active);
    Tap(KeyReader::KEY_ESCAPE);
    EXPECT_FALSE(EditParams::IsOpen());
    EXPECT_EQ(Value("a_text"), "words");
    Tap(KeyReader::KEY_G);
    EXPECT_TRUE(PhysEditor::gridMode_active);
}

TEST_F(ParameterPanel, AnswersItsButtons) {
    for (bool rebuilding : {false, true}) {
        rebuilds = rebuilding;
        for (const auto& [button, report] : {std::pair{"a_number.buttonPlus", "a_number=0.75"},
                                             {"a_number.buttonMinus", "a_number=0.5"},
                                             {"a_angle.buttonPlus", "a_angle=46"},
                                             {"a_angle.buttonMinus", "a_angle=45"},
                                             {"a_bool.buttonFalse", "a_bool=false"},
                                             {"a_editorlayer.button7", "a_editorlayer=7"}}) {
            Click(std::string("listBox.") + button);
            EXPECT_EQ(lastReport, report);
        }
    }
    Click("listBox.a_randomseed.buttonElipsis");
    EXPECT_EQ(Value("a_randomseed").size(), 9u);
    EXPECT_TRUE(Find("listBox.a_editorlayer.button7.highlight")->visible) << "also when the mouse has left";
    EXPECT_FALSE(Find("listBox.a_editorlayer.button1.highlight")->visible);

    const Point dial = PlaceOf("listBox.a_angle.anglePointer");
    Click(Point{dial.x - 12, dial.y});
    EXPECT_EQ(Value("a_angle"), "270");
}

TEST_F(ParameterPanel, OffersLists) {
    const std::string group = ObjectParameters::GetObjectParamByName("bb_type")->valueList.at(2);
    for (const auto& [name, choice] : {std::pair<std::string, std::string>{"bb_side", "left"},
                                       {"line_material", "poly_path"},
                                       {"bb_type", group}}) {
        Click("listBox." + name + ".buttonElipsis");
        Click("listBox.cover." + choice);
        EXPECT_EQ(lastReport, name + "=" + choice);
        EXPECT_FALSE(Find("listBox.cover"));
    }
}

TEST_F(ParameterPanel, LinksToWhatIsPicked) {
    const auto line = PhysEditor::GetCurrentLevelLines().emplace_back(std::make_shared<EdLine>());
    line->points = {{100, 100}, {200, 100}, {200, 200}};
    PhysEditor::ResetView();
    Click("listBox.a_linelink.buttonElipsis");
    Click("listBox.a_objlink.buttonElipsis");
    Click("listBox.a_linelink.buttonElipsis");
    Click(Point{190, 120});
    EXPECT_TRUE(line->id.starts_with("uid_"));
    EXPECT_EQ(Value("a_linelink"), line->id);
    EXPECT_EQ(PhysEditor::editMode, PhysEditor::editMode_Commands1);

    Click("listBox.a_linelink.buttonElipsis");
    Click(Point{500, 400});
    EXPECT_EQ(Value("a_linelink"), "");
}

TEST_F(ParameterPanel, KeepsAnyNumberOfControlsInViewAndClearOfTheLayers) {
    const auto getBox = [](const ClipPtr& clip) { return clip->GetBounds(clip->GetStageMatrix()); };
    const Rectangle layers = getBox(Find("layersClip"));
    for (size_t count : {20u, 45u, 70u, 120u}) {
        while (settings->list.size() < count)
            settings->Add("more" + std::to_string(settings->list.size()), "");
        Show();
        for (const ClipPtr& control : Find("listBox")->Children()) {
            const Rectangle box = getBox(control);
            EXPECT_TRUE(box.y >= 0 && box.Right() <= Stage::Width()) << control->name << " of " << count;
            EXPECT_TRUE(box.Right() <= layers.x || box.y >= layers.Bottom())
                << control->name << " of " << count;
        }
    }
}

TEST_F(ParameterPanel, LeavesDifferingValuesAloneUntilOneIsGiven) {
    ObjParameters other;
    other.CreateAllFromString("a_text=others,a_number=1");
    settings->AddMultiParameters(&other);
    Show();
    Click("listBox.a_text.inputText");
    Tap(KeyReader::KEY_ENTER);
    Click("listBox.a_number.buttonPlus");
    EXPECT_EQ(lastReport, "");
    Enter("a_text.inputText", "same");
    EXPECT_EQ(lastReport, "a_text=same");
}
