// The controls with one button for each value.
#include "EditorPackage/widgets/EditParamUI/EditParam_EditItem_Base.h"
#include "level/EditableObjectBase.h"

namespace {

// Setup of each kind calls AddChoice once per button. The buttons write through SetValue, and the
// highlights are then set from the value that was really kept.
class ChoiceItem : public EditParam_EditItem_Base {
protected:
    using EditParam_EditItem_Base::EditParam_EditItem_Base;

    // A button also lights up under the mouse, and so goes dark when that leaves.
    void AddChoice(const std::string& buttonName, const std::string& choice) {
        // SetValue may refuse the choice, so the highlights are worked out again rather than just
        // moved. It may also close the panel; WhileAlive holds the item until both calls are done.
        const auto choose = [this, choice] {
            SetValue(choice);
            UpdateHighlights();
        };
        Widgets::AddClickButton(clip->Child(buttonName), WhileAlive(choose),
                                WhileAlive([this] { UpdateHighlights(); }));
        choices.emplace_back(clip->Child(buttonName + ".highlight"), choice);
        UpdateHighlights();
    }

    // Compared with the text of each choice. When it equals none of them, all buttons stay dark.
    virtual std::string GetChosen() const { return GetValue(); }

private:
    void UpdateHighlights() const {
        for (const auto& [highlight, choice] : choices) highlight->visible = choice == GetChosen();
    }

    std::vector<std::pair<ClipPtr, std::string>> choices;
};

class EditParam_EditItem_Bool : public ChoiceItem {
public:
    EditParam_EditItem_Bool() : ChoiceItem("Editor_EditItem_Bool") {}

private:
    void Setup() override {
        AddChoice("buttonTrue", "true");
        AddChoice("buttonFalse", "false");
    }

    // Any text but "true" lights the False button, an empty one too. This is only for show: the
    // parameter keeps its text until a button is clicked.
    std::string GetChosen() const override { return GetValue() == "true" ? "true" : "false"; }
};

class EditParam_EditItem_EditorLayer : public ChoiceItem {
public:
    EditParam_EditItem_EditorLayer() : ChoiceItem("Editor_EditItem_EditorLayer") {}

private:
    void Setup() override {
        // Layers count from 1, and the art needs a button for each: for layer 2, "button2" writes
        // "2".
        for (int layer = 1; layer <= EditableObjectBase::numEditorLayers; ++layer)
            AddChoice("button" + std::to_string(layer), std::to_string(layer));
    }
};

}  // namespace

const EditItemKinds choiceItems{
    {"bool", MakeEditItem<EditParam_EditItem_Bool>},
    {"editorlayer", MakeEditItem<EditParam_EditItem_EditorLayer>},
};
