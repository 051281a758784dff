// The controls that open a list to choose from: of words, of line materials, of billboard groups. Escape or a
// click beside its entries closes it without a change.
#include "EditorPackage/RoadEditor/RoadData.h"
#include "EditorPackage/view/EdLineView.h"
#include "EditorPackage/widgets/EditParamUI/EditParam_EditItem_Base.h"
#include "EditorPackage/widgets/EditParamUI/EditParams.h"
#include "core/Defs.h"
#include "core/ObjParam.h"
#include "level/PolyMaterials.h"
#include "render/TexturePackage/DisplayObj.h"
#include "shell/KeyReader.h"

namespace {

constexpr Rectangle backdrop{-5000, -5000, 10000, 10000};  // all of the view, wherever the panel stands in it
constexpr double valueSize = 11, entrySize = 12;
constexpr double margin = 10, columnStep = 190, listBottom = Defs::displayarea_h - 20;

// Long names stand in smaller letters.
void ShowWhole(TextField& field, double size) {
    constexpr double gutters = 4, smallest = 6, step = 0.25;
    field.format.size = size;
    while (field.TextWidth() > field.boxWidth - gutters && field.format.size > smallest)
        field.format.size -= step;
}

// The field only displays here; values come from the popup. An entry's click closes the popup and
// goes through ShowAndCopy, so derived kinds hook in at CopyValueToParameter and Decorate.
class EditParam_EditItem_List : public EditParam_EditItem_Base {
public:
    explicit EditParam_EditItem_List(const char* artName = "Editor_EditItem_List")
        : EditParam_EditItem_Base(artName) {}

protected:
    void Setup() override {
        inputText->mouseEnabled = false;
        inputText->background = inputText->border = std::nullopt;
        ShowWhole(*inputText, valueSize);
        for (const char* button : {"buttonValue", "buttonElipsis"})
            Widgets::OnClick(clip->Child(button), WhileAlive([this] { OpenPopup(); }));
    }

    virtual void OpenPopup() {
        if (GetDefinition().valueList.empty() || popup) return;
        popup = Widgets::AddCover(*parent, backdrop, 0x000000, 0.5);
        Listen(*popup, EventType::Click, [this](DisplayEvent&) { ClosePopup(); });
        Listen(*popup, EventType::KeyDown, [this](DisplayEvent& event) {
            // The popup lies inside the panel, whose own key listener would take Escape as a wish
            // to close the whole panel.
            event.StopPropagation();
            if (event.keyCode == KeyReader::KEY_ESCAPE) ClosePopup();
        });
        Point place{margin, margin};
        for (const std::string& text : GetDefinition().valueList) {
            const ClipPtr entry = AddEntry(text);
            entry->x = place.x;
            entry->y = place.y;
            place.y += entry->Height();
            // Checked after an entry is placed, so the next one starts a new column: from x 10 to
            // x 200, again at y 10.
            if (place.y >= listBottom) place = {place.x + columnStep, margin};
            // After the placing, so that what a kind adds or scales doesn't count in the height
            // used above.
            Decorate(*entry, text);
        }
    }

    void CopyValueToParameter() override {
        ShowWhole(*inputText, valueSize);
        EditParam_EditItem_Base::CopyValueToParameter();
    }

    virtual void Decorate(DisplayClip& /*entry*/, const std::string& /*text*/) {}

    // May be called with nothing open. The member is emptied before the clip is removed, so popup
    // is set only while the list is up.
    void ClosePopup() {
        if (popup) std::exchange(popup, nullptr)->RemoveFromParent();
        popupList.clear();
    }

    ClipPtr popup;
    std::vector<ClipPtr> popupList;

private:
    ClipPtr AddEntry(const std::string& text) {
        const ClipPtr entry = popup->AddChild(Widgets::Create("Editor_EditItem_ListItem", text));
        entry->name = text;
        entry->useHandCursor = true;
        ShowWhole(*entry->Field("displayText"), entrySize);
        entry->Child("displayBox")->visible = false;
        entry->Child("highlight")->visible = text == GetValue();
        // The text is captured as a copy, since the entry goes with the popup. The popup closes
        // first because reporting the value may take the whole panel away.
        Listen(*entry, EventType::Click, [this, text](DisplayEvent&) {
            ClosePopup();
            ShowAndCopy(text);
        });
        return popupList.emplace_back(entry);
    }
};

// Decorate serves twice here: for the entries of the popup, and for the control itself, to show
// the current material.
class EditParam_EditItem_MaterialList : public EditParam_EditItem_List {
public:
    EditParam_EditItem_MaterialList() : EditParam_EditItem_List("Editor_EditItem_MaterialList") {}

private:
    void Setup() override {
        EditParam_EditItem_List::Setup();
        Decorate(*clip, GetValue());
    }

    // The same one again is an edit too: it brings back its game layer.
    void CopyValueToParameter() override {
        // SetValue takes a snapshot only when the text differs, so choosing the same material
        // again would go without one. When it does differ, the second call has no effect.
        EditParams::BeforeChange();
        EditParam_EditItem_List::CopyValueToParameter();
        // Uses the accepted value, not the clicked one, so a refused material doesn't show its
        // swatch.
        Decorate(*clip, GetValue());
    }

    // A swatch in the place of the box.
    void Decorate(DisplayClip& control, const std::string& materialName) override {
        const ClipPtr displayBox = control.Child("displayBox");
        displayBox->visible = false;
        // The control is decorated again after each edit; without this the swatches would pile up.
        // It also clears the old one when the new material has no image.
        control.RemoveChild(control.Child("swatch"));
        const PolyMaterial* material = PolyMaterials::GetByName(materialName);
        const EdLineView::Fill fill = material ? EdLineView::GetFill(*material) : EdLineView::Fill{};
        if (!fill.image) return;

        // The bounds are put through the box's own matrix, which gives them in the control's
        // coordinates, where the swatch is drawn.
        const Rectangle box = displayBox->GetBounds(displayBox->GetMatrix());
        Canvas& swatch = control.AddClip("swatch")->graphics;
        swatch.Rect(box.x, box.y, box.width, box.height);
        swatch.SetImage(fill.image, {fill.pixelSize, 0, 0, fill.pixelSize, box.x, box.y});
        swatch.Fill();
    }
};

// One long column that the wheel scrolls, with a picture of each group.
class EditParam_EditItem_BillboardList : public EditParam_EditItem_List {
    static constexpr double entryScale = 0.9, wheelStep = 50, pictureHeight = 20, hoverScale = 3;

    void Setup() override {
        EditParam_EditItem_List::Setup();
        // Create greys the clip when the selection has mixed values; this kind takes that off
        // again.
        clip->filter = ClipFilter::None;
    }

    void OpenPopup() override {
        // The base would also do nothing for an open popup, but the code below would then reset
        // the scrolling and add the listeners a second time. The check after the base call is for
        // an empty list, which opens no popup.
        if (popup) return;
        EditParam_EditItem_List::OpenPopup();
        if (!popup) return;
        listYpos = listToYpos = 0;
        LayOut();
        Listen(*popup, EventType::MouseWheel,
               [this](DisplayEvent& event) { listToYpos += event.delta * wheelStep; });
        Listen(*popup, EventType::EnterFrame, [this](DisplayEvent&) {
            // Covers half of the remaining way each frame: towards 100 it goes 50, 75, 87.5. The
            // wheel moves only the target, so fast turns add up.
            listYpos += (listToYpos - listYpos) / 2;
            LayOut();
        });
    }

    // Replaces the columns the base has laid out. The area's height is unscaled, so a row of 40
    // takes 40 * 0.9 = 36.
    void LayOut() const {
        double y = listYpos;
        for (const ClipPtr& entry : popupList) {
            entry->x = margin;
            entry->y = y;
            y += entry->area->height * entryScale;
        }
    }

    void Decorate(DisplayClip& entry, const std::string& groupName) override {
        entry.scaleX = entry.scaleY = entryScale;
        const BillboardGroup* group = RoadData::GetBillboardGroupByName(groupName);
        const BillboardDef* first = group && !group->billboards.empty()
                                        ? RoadData::GetBillboardByName(group->billboards[0])
                                        : nullptr;
        // Such a group keeps its entry, just without a picture. The height check also guards the
        // division below.
        if (!first || !first->dobj || first->dobj->GetHeight(first->frame) <= 0) return;

        const ClipPtr displayBox = entry.Child("displayBox");
        // A plain pointer is enough for the listeners: the box is a child of the entry they are
        // attached to.
        DisplayClip* box = entry.AddClip("box", displayBox->x, displayBox->y).get();
        box->mouseEnabled = false;
        // Billboards stand on their origin.
        first->dobj->RenderAtRotScaled_Graphics(first->frame, box->graphics, pictureHeight * 0.7,
                                                pictureHeight - 1,
                                                pictureHeight / first->dobj->GetHeight(first->frame));
        entry.On(EventType::RollOver, [box](DisplayEvent& event) {
            box->scaleX = box->scaleY = hoverScale;
            // Keeps the enlarged picture from being covered by its neighbours. The rows stay in
            // place, since LayOut follows popupList and not the drawing order.
            event.currentTarget->BringToFront();
        });
        entry.On(EventType::RollOut, [box](DisplayEvent&) { box->scaleX = box->scaleY = 1; });
    }

    double listYpos = 0, listToYpos = 0;  // where the column begins, and where it is heading
};

}  // namespace

const EditItemKinds listItems{
    {"list", MakeEditItem<EditParam_EditItem_List>},
    {"materiallist", MakeEditItem<EditParam_EditItem_MaterialList>},
    {"billboardlist", MakeEditItem<EditParam_EditItem_BillboardList>},
};
