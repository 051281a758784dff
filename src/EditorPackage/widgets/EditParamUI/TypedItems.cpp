// The controls whose value is typed: texts, numbers, angles, seeds and colours.
#include <algorithm>
#include <cmath>
#include <numbers>

#include "EditorPackage/shell/EditorMouse.h"
#include "EditorPackage/widgets/EditParamUI/EditParam_EditItem_Base.h"
#include "core/ObjParam.h"
#include "core/Utils.h"

namespace {

// Makes the edit items whose value is typed, and lists them under the type names that ask for
// them. A typed text is copied to the parameter by CopyValueToParameter, which the number, angle
// and colour items override to refuse what isn't a number. Numbers that are entered, stepped or
// picked with the pointer go through Commit, which brings them into range before they are shown
// and stored. The colour item stands apart: it joins three fields into one string, and splits the
// stored string to fill them again.
class EditParam_EditItem_Text : public EditParam_EditItem_Base {
public:
    explicit EditParam_EditItem_Text(const char* artName = "Editor_EditItem_Text")
        : EditParam_EditItem_Base(artName) {}

protected:
    void Setup() override {
        AddEditing(
            inputText, [this] { Entered(); },
            [this] {
                // A field whose text already equals the parameter is left alone, so that leaving
                // it untouched writes nothing.
                if (inputText->GetText() != GetValue()) CopyValueToParameter();
            });
    }

    // Kept apart from CopyValueToParameter so that a number can be brought into its range here
    // first.
    virtual void Entered() { CopyValueToParameter(); }
};

class EditParam_EditItem_RandomSeed : public EditParam_EditItem_Text {
public:
    EditParam_EditItem_RandomSeed() : EditParam_EditItem_Text("Editor_EditItem_List") {}

private:
    void Setup() override {
        EditParam_EditItem_Text::Setup();
        // Both bounds have nine digits, so each seed drawn has nine as well.
        Widgets::OnClick(clip->Child("buttonElipsis"), WhileAlive([this] {
                             ShowAndCopy(std::to_string(Utils::RandBetweenInt(100000000, 999999999)));
                         }));
    }
};

class EditParam_EditItem_Number : public EditParam_EditItem_Text {
public:
    explicit EditParam_EditItem_Number(const char* artName = "Editor_EditItem_Number")
        : EditParam_EditItem_Text(artName) {}

protected:
    void Setup() override {
        EditParam_EditItem_Text::Setup();
        // The step is added to what the field holds now, not to the stored value, so a number
        // typed but not yet copied counts.
        Widgets::OnClick(clip->Child("buttonPlus"),
                         WhileAlive([this] { Commit(AddStep(GetNumber(), GetStep())); }));
        Widgets::OnClick(clip->Child("buttonMinus"),
                         WhileAlive([this] { Commit(AddStep(GetNumber(), -GetStep())); }));
    }

    void Entered() override { Commit(GetNumber()); }
    virtual double GetStep() const { return GetDefinition().number_step; }
    double GetNumber() const { return TextToNumber(inputText->GetText()); }

    // What is no number gives way to the last value.
    void CopyValueToParameter() override {
        // The test refuses infinities as well as NaN. In that case only the field is changed back;
        // the parameter isn't written.
        if (std::isfinite(GetNumber()))
            EditParam_EditItem_Text::CopyValueToParameter();
        else
            inputText->SetText(GetValue());
    }

    // Each bound holds only if the definition switches it on. With both on and a range of 0 to 10,
    // 12 becomes 10 and -3 becomes 0. NaN fails both comparisons and goes on unchanged.
    void Commit(double number) {
        const ObjParam& definition = GetDefinition();
        if (definition.number_useRangeMin && number < definition.number_min) number = definition.number_min;
        if (definition.number_useRangeMax && number > definition.number_max) number = definition.number_max;
        ShowAndCopy(NumberToText(number));
    }
};

// In degrees, clockwise from straight up.
class EditParam_EditItem_Angle : public EditParam_EditItem_Number {
public:
    EditParam_EditItem_Angle() : EditParam_EditItem_Number("Editor_EditItem_Angle") {}

private:
    void Setup() override {
        EditParam_EditItem_Number::Setup();
        // A press turns the pointer at once, and moves with the button held keep turning it.
        for (EventType type : {EventType::MouseDown, EventType::MouseMove})
            Listen(*clip->Child("anglePointer"), type, [this](DisplayEvent& event) { FollowMouse(event); });
        TurnPointer();
    }

    // One degree for each click, whatever step the definition gives.
    double GetStep() const override { return 1; }

    void CopyValueToParameter() override {
        // The number's copy comes first, as it may put the old value back into the field, from
        // which the pointer takes its angle.
        EditParam_EditItem_Number::CopyValueToParameter();
        TurnPointer();
    }

    void FollowMouse(DisplayEvent& event) {
        // Moves without the button, and drags that began in the world and only pass over the
        // pointer, must not change the angle.
        if (!event.buttonDown || EditorMouse::IsDraggingInWorld()) return;
        const Point arm = event.currentTarget->GlobalToLocal(event.stage);
        // atan2 gives 0 for an arm to the right, and y grows downwards, so a quarter turn is added
        // to make straight up 0. An arm of (1, 0) gives 90, (0, 1) gives 180 and (-1, -1) gives
        // -45.
        Commit(RoundHalfUp(Utils::RadToDeg(std::atan2(arm.y, arm.x) + std::numbers::pi / 2)));
    }

    void TurnPointer() {
        clip->Child("anglePointer.pointer")->rotation = std::isfinite(GetNumber()) ? GetNumber() : 0;
    }
};

// Red, green and blue, joined by dots. A colour that mirrors a field has fractions, and so takes commas.
class EditParam_EditItem_ColorPicker : public EditParam_EditItem_Base {
public:
    EditParam_EditItem_ColorPicker() : EditParam_EditItem_Base("Editor_EditItem_ColorPicker") {}

private:
    static constexpr const char* fields[] = {"inputTextR", "inputTextG", "inputTextB"};

    void Setup() override {
        // The fields are joined with this separator for as long as the item lives, even if the
        // stored value uses the other one.
        separator = GetParameter().origVariableName.empty() ? GetStoredSeparator() : ',';
        for (const char* name : fields)
            AddEditing(
                clip->Field(name), [this] { CopyValueToParameter(); },
                [this] {
                    // Compared with shown and not with the parameter, whose text may have another
                    // separator than Join uses.
                    if (Join() != shown) CopyValueToParameter();
                });
        ShowValue();
    }

    // The comma is looked for because a dot may be a decimal point: "0.5,0.25,1" splits at its
    // commas, "255.128.0" at its dots.
    char GetStoredSeparator() const { return GetValue().find(',') == std::string::npos ? '.' : ','; }

    void ShowValue() {
        const std::vector<std::string> parts = Utils::Split(GetValue(), GetStoredSeparator());
        // A value that doesn't have exactly three parts leaves the fields as they are.
        for (size_t i = 0; i < std::size(fields) && parts.size() == std::size(fields); ++i)
            clip->Field(fields[i])->SetText(parts[i]);
        shown = Join();
    }

    std::string Join() const {
        const auto text = [this](int i) { return clip->Field(fields[i])->GetText(); };
        return text(0) + separator + text(1) + separator + text(2);
    }

    // What is no number gives way to the last value.
    void CopyValueToParameter() override {
        // One bad field puts all three back, so good edits in the other two are lost with it.
        for (const char* name : fields)
            if (!std::isfinite(TextToNumber(clip->Field(name)->GetText()))) return ShowValue();
        shown = Join();
        SetValue(shown);
        ShowValue();  // it may have come back into its range
    }

    char separator = '.';
    std::string shown;  // what the fields held when they last agreed with the parameter
};

}  // namespace

// An "int" gets the plain text item, so it has neither step buttons nor the number test.
const EditItemKinds typedItems{
    {"text", MakeEditItem<EditParam_EditItem_Text>},
    {"", MakeEditItem<EditParam_EditItem_Text>},
    {"string", MakeEditItem<EditParam_EditItem_Text>},
    {"int", MakeEditItem<EditParam_EditItem_Text>},
    {"randomseed", MakeEditItem<EditParam_EditItem_RandomSeed>},
    {"number", MakeEditItem<EditParam_EditItem_Number>},
    {"angle", MakeEditItem<EditParam_EditItem_Angle>},
    {"color", MakeEditItem<EditParam_EditItem_ColorPicker>},
};
