// The menu ALIGN. The tools that sort the selection leave it so, for those that number it.
#include <algorithm>

#include "EditorPackage/modes/layout/EditMode_UI.h"
#include "EditorPackage/shell/PhysEditor.h"
#include "EditorPackage/widgets/EdModalDialog.h"
#include "core/Numbers.h"
#include "platform/display/Boxes.h"

struct EditMode_UI::Axis {
    const char *label, *title;  // of the dialog that asks for the spacing
    double UIX_Instance::*place;
    double Rectangle::*extent;
    int EditMode_UI::*spacing;
    void (EditMode_UI::*sort)();
};

const EditMode_UI::Axis EditMode_UI::across{
    "X Spacing",       "Space Selected Items Horizontally", &UIX_Instance::x,
    &Rectangle::width, &EditMode_UI::currentSpaceX,         &EditMode_UI::SortSelectedObjectsInX};
const EditMode_UI::Axis EditMode_UI::down{
    "Y Spacing",        "Space Selected Items Vertically", &UIX_Instance::y,
    &Rectangle::height, &EditMode_UI::currentSpaceY,       &EditMode_UI::SortSelectedObjectsInY};

void EditMode_UI::AddAlignMenu() {
    ButtonMenu& menu = PhysEditor::menuBar->AddMenu("ALIGN");
    menu.AddButton("Align X", [this] { ButtonClicked_AlignX(); });
    menu.AddButton("Space X", [this] { ButtonClicked_SpaceX(); });
    menu.AddButton("Space X from 2", [this] { ButtonClicked_SpaceXFromTwoItems(); });
    menu.AddButton("Centre X", [this] { ButtonClicked_CentreX(); });
    menu.AddButton("Align Y", [this] { ButtonClicked_AlignY(); });
    menu.AddButton("Space Y", [this] { ButtonClicked_SpaceY(); });
    menu.AddButton("Space Y from 2", [this] { ButtonClicked_SpaceYFromTwoItems(); });
    menu.AddButton("Centre Y", [this] { ButtonClicked_CentreY(); });
    menu.AddButton("Griddify", [this] { ButtonClicked_Grid(); });
}

void EditMode_UI::SortSelectedObjectsInX() {
    std::ranges::stable_sort(selectedObjects, {}, &UIX_Instance::x);
}

void EditMode_UI::SortSelectedObjectsInY() {
    std::ranges::stable_sort(selectedObjects, {}, &UIX_Instance::y);
}

void EditMode_UI::SpaceSelected(const Axis& axis, int spacing) {
    (this->*axis.sort)();
    const double first = *selectedObjects.front().*axis.place;
    for (size_t i = 0; i < selectedObjects.size(); ++i)
        *selectedObjects[i].*axis.place = first + double(i) * spacing;
}

void EditMode_UI::Align(const Axis& axis) {
    if (selectedObjects.size() < 2) return;
    Edit([&] {
        for (const Node& node : selectedObjects) *node.*axis.place = *selectedObjects.front().*axis.place;
    });
}

// The first node goes to where the group would begin if it stood in the middle of the page.
void EditMode_UI::Centre(const Axis& axis) {
    if (selectedObjects.size() < 2) return;
    (this->*axis.sort)();

    Rectangle group;
    for (const Node& node : selectedObjects) {
        if (!node->component) continue;
        const Rectangle room = node->component->GetBoundingRect();
        group = Boxes::Union(group, {room.x + node->x, room.y + node->y, room.width, room.height});
    }
    const double margin = (Defs::screenRect.*axis.extent - group.*axis.extent) / 2;
    const double shift = margin - *selectedObjects.front().*axis.place;
    Edit([&] {
        for (const Node& node : selectedObjects) *node.*axis.place += shift;
    });
}

void EditMode_UI::SpaceFromTwoItems(const Axis& axis) {
    if (selectedObjects.size() < 2) return;
    const int spacing = ToInt(*selectedObjects[1].*axis.place - *selectedObjects[0].*axis.place);
    Edit([&] { SpaceSelected(axis, spacing); });
}

EditMode_UI::DialogAction EditMode_UI::TakeBackPreviewsWithNo(DialogAction apply) {
    return [this, apply = std::move(apply)](const EdModalDialogResult& result) {
        if (selectedObjects.size() < 2) return;
        if (result.yes || result.preview) {
            step.BeforeChange();
            apply(result);
            SetSelectedParameters();
        } else if (step.HasChanged()) {
            PhysEditor::DoUndo();
        }
        if (!result.preview) EndStep();
    };
}

void EditMode_UI::AskForSpacing(const Axis& axis) {
    EdModalDialog::StartAdjuster(axis.title, {{{axis.label, NumberToText(this->*axis.spacing)}}},
                                 TakeBackPreviewsWithNo([this, axis](const EdModalDialogResult& result) {
                                     this->*axis.spacing = result.resultInt;
                                     SpaceSelected(axis, result.resultInt);
                                 }));
}

void EditMode_UI::ButtonClicked_Grid() {
    EdModalDialog::StartAdjuster(
        "Grid current selection",
        {{{"X Spacing", NumberToText(currentSpaceX)},
          {"Y Spacing", NumberToText(currentSpaceY)},
          {"Num Horizontal Items", NumberToText(currentGridWidth)}}},
        TakeBackPreviewsWithNo([this](const EdModalDialogResult& result) { ApplyGrid(result); }));
}

void EditMode_UI::ApplyGrid(const EdModalDialogResult& result) {
    currentSpaceX = result.resultInt;
    currentSpaceY = result.resultInt1;
    currentGridWidth = result.resultInt2;

    const UIX_Instance& first = *selectedObjects.front();
    const size_t columns = size_t(std::max(currentGridWidth, 1));
    for (size_t i = 1; i < selectedObjects.size(); ++i) {
        const size_t column = i % columns, row = i / columns;
        selectedObjects[i]->x = first.x + double(column) * currentSpaceX;
        selectedObjects[i]->y = first.y + double(row) * currentSpaceY;
    }
}
