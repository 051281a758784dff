// The controls that link to a line or an object by its id: typed, or picked in the view.
#include "EditorPackage/modes/EditMode_PickForLink.h"
#include "EditorPackage/shell/PhysEditor.h"
#include "EditorPackage/view/EntityPlaces.h"
#include "EditorPackage/widgets/EditParamUI/EditParam_EditItem_Base.h"

namespace {

// Holds an id as text. It can be typed, or filled in by a pick that the derived kinds start in
// their own edit mode.
class LinkItem : public EditParam_EditItem_Base {
protected:
    LinkItem() : EditParam_EditItem_Base("Editor_EditItem_List") {}

    virtual void StartPick() = 0;

    // For the pick's answer, which may come when the panel is gone.
    std::function<void(const EntityPtr&)> LinkToPicked() {
        // The item is captured weakly and `this` is used only after the lock, so a late answer
        // finds nothing to do.
        return [this, item = weak_from_this()](const EntityPtr& picked) {
            const auto alive = item.lock();
            if (!alive) return;
            // An object without an id is about to get one, which is a change beyond the parameter.
            // The snapshot has to come before that; the BeforeChange in SetValue then adds no
            // second one.
            if (picked && picked->id.empty()) EditParams::BeforeChange();
            ShowAndCopy(picked ? PhysEditor::GetOrCreateUniqueID(*picked) : "");
        };
    }

private:
    void Setup() override {
        // There is no action for leaving the field, so typed text is written only on Enter.
        AddEditing(inputText, [this] { CopyValueToParameter(); }, {});
        Widgets::OnClick(clip->Child("buttonElipsis"), WhileAlive([this] { StartPick(); }));
        Listen(*clip, EventType::RollOver, [this](DisplayEvent&) { PointAtLinked(); });
        Listen(*clip, EventType::RollOut, [this](DisplayEvent&) { parent->RemoveChild(pointerLine); });
    }

    // Goes by the text in the field, which may be typed but not yet entered. Without an id, an
    // object or a place for it, no line is drawn.
    void PointAtLinked() {
        const std::string id = inputText->GetText();
        const EntityPtr linked = id.empty() ? nullptr : PhysEditor::GetAnyObjectById(id);
        const auto place = linked ? EntityPlaces::Get(*linked) : std::nullopt;
        if (!place) return;
        const Point target = PhysEditor::GetMapPosPoint(*place);
        pointerLine = parent->AddClip("pointerLine");
        // Otherwise the line itself could catch the mouse and disturb the roll-over that shows it.
        pointerLine->mouseEnabled = false;
        pointerLine->graphics.MoveTo(clip->x + clip->Width() + 3, clip->y + clip->Height() / 2);
        // From the view into the panel's units, as the panel may be moved and shrunk: a target at
        // x 300 with the panel at 100 and scale 0.5 gives 400.
        pointerLine->graphics.LineTo((target.x - parent->x) / parent->scaleX,
                                     (target.y - parent->y) / parent->scaleY);
        pointerLine->graphics.SetColour(0xffffff);
        pointerLine->graphics.Stroke(3);
    }

    ClipPtr pointerLine;
};

class EditParam_EditItem_LinePicker : public LinkItem {
    void StartPick() override { PhysEditor::editModeObj_PickLineForLink->Pick("Pick Line", LinkToPicked()); }
};

class EditParam_EditItem_ObjectPicker : public LinkItem {
    void StartPick() override {
        PhysEditor::editModeObj_PickPieceForLink->Pick("Pick Object", LinkToPicked());
    }
};

}  // namespace

const EditItemKinds linkItems{
    {"linelink", MakeEditItem<EditParam_EditItem_LinePicker>},
    {"objlink", MakeEditItem<EditParam_EditItem_ObjectPicker>},
};
