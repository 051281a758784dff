/*
 * Builds a control for each parameter and packs them into columns that fit the panel's space.
 * SetParameters makes the items first, since packing needs their sizes, then tries Arrange at ever
 * smaller scales until all fit. Item positions are in the panel's own units, while the limits are
 * in those of the view, hence the divisions by scale. The panel must have its x before
 * SetParameters, because the room depends on it.
 */
#include "EditorPackage/widgets/EditParamUI/EditParam_ListBox.h"

#include "EditorPackage/widgets/EditParamUI/EditParam_EditItem_Base.h"
#include "EditorPackage/widgets/EditorLayers.h"
#include "UIPackage/UI.h"
#include "core/Defs.h"
#include "core/ObjectParameters.h"
#include "core/Utils.h"
#include "shell/KeyReader.h"

namespace {

constexpr double panelWidth = Defs::editor_total_w - Defs::editor_x;
constexpr double panelTop = 16, panelBottom = Defs::displayarea_h - 20;  // between the lines of the HUD
constexpr double twoColumnScale = 0.83, shrinkStep = 0.95;

// A parameter without a definition, or with a type no kind is registered for, is reported and gets
// the text control. The "text" row must therefore exist.
std::shared_ptr<EditParam_EditItem_Base> MakeItem(const std::string& parameterName) {
    const ObjParam* definition = ObjectParameters::GetObjectParamByName(parameterName);
    if (!definition)
        Utils::print("undefined edit item type. ERROR");
    else if (const auto* make = EditItemKinds::Find(definition->type))
        return (*make)();
    else
        Utils::print("unhandled edit item type: ", definition->type);
    return (*EditItemKinds::Find("text"))();
}

// For a column that reaches this far to the right in the view. It stays below the layers.
double GetColumnRoom(double right) {
    const DisplayClip& layers = *EditorLayers::GetContainer();
    return panelBottom - (right > layers.x ? layers.y + layers.Height() : panelTop);
}

}  // namespace

EditParam_ListBox::EditParam_ListBox(DisplayClip& parent, std::function<void()> closed_function)
    : clip(parent.AddClip("listBox")) {
    Widgets::StopClicks(*clip);
    clip->On(EventType::MouseWheel, UI::StopPropagation);
    clip->On(EventType::KeyDown, [close = std::move(closed_function)](DisplayEvent& event) {
        event.StopPropagation();  // what is typed is no command
        if (event.keyCode == KeyReader::KEY_ESCAPE) close();
    });
}

void EditParam_ListBox::SetPos(double x, double y) {
    clip->x = x;
    clip->y = y;
}

void EditParam_ListBox::SetParameters(const std::shared_ptr<ObjParameters>& parameters) {
    for (size_t i = 0; i < parameters->list.size(); ++i)
        items.emplace_back(MakeItem(parameters->list[i].name))->Create(parameters, i, clip);
    // Full size comes first, and may already take several columns. After that the scales are 0.83,
    // 0.83 * 0.95 = 0.7885 and so on.
    if (Arrange(1)) return;
    double scale = twoColumnScale;
    while (!Arrange(scale)) scale *= shrinkStep;
}

bool EditParam_ListBox::Arrange(double scale) {
    clip->scaleX = clip->scaleY = scale;
    std::span<const Item> rest = items;
    for (double x = 0; !rest.empty();) {
        // The first control of a column sets the width of the whole column.
        const double right = x + rest.front()->clip->Width();
        if (right * scale > panelWidth) return false;

        double room = GetColumnRoom(clip->x + right * scale) / scale;
        size_t count = 0;
        // Takes controls while they fit: with room for 250 and heights 120, 100 and 90, two go
        // here and the third starts the next column. If not even one fits, the column stays empty
        // and x moves on, until the width check gives up on this scale.
        for (; count < rest.size() && rest[count]->clip->Height() <= room; ++count)
            room -= rest[count]->clip->Height();
        StackColumn(rest.first(count), x);
        rest = rest.subspan(count);
        x = right;
    }
    return true;
}

// Stacks from 0 down to learn the height, then moves all of it to the bottom edge. Heights 30 and
// 50 give y 0 and 30; with the edge at 500 they move by 420, to 420 and 450.
void EditParam_ListBox::StackColumn(std::span<const Item> column, double x) const {
    double height = 0;
    for (const Item& item : column) {
        item->SetPos(x, height);
        height += item->clip->Height();
    }
    for (const Item& item : column) item->MovePos(0, panelBottom / clip->scaleY - height);
}
