// The menu ALIGN. The tools that sort the selection leave it so, for those that number it.
#include <algorithm>

#include "EditorPackage/layout/EditMode_UI.h"
#include "EditorPackage/shell/PhysEditor.h"
#include "EditorPackage/widgets/EdModalDialog.h"
#include "core/Numbers.h"
#include "platform/display/Boxes.h"

struct EditMode_UI::Axis {
    std::string name, direction;
    double UIX_Instance::*place;
    double Rectangle::*extent;
    int EditMode_UI::*spacing;
};

void EditMode_UI::AddAlignMenu() {
    const Axis axes[] = {
        {"X", "Horizontally", &UIX_Instance::x, &Rectangle::width, &EditMode_UI::currentSpaceX},
        {"Y", "Vertically", &UIX_Instance::y, &Rectangle::height, &EditMode_UI::currentSpaceY},
    };
    ButtonMenu& menu = PhysEditor::menuBar->AddMenu("ALIGN");
    for (const Axis& axis : axes) {
        menu.AddButton("Align " + axis.name, [this, axis] { ButtonClicked_Align(axis); });
        menu.AddButton("Space " + axis.name, [this, axis] { ButtonClicked_Space(axis); });
        menu.AddButton("Space " + axis.name + " from 2", [this, axis] { ButtonClicked_SpaceFromTwoItems(axis); });
        menu.AddButton("Centre " + axis.name, [this, axis] { ButtonClicked_Centre(axis); });
    }
    menu.AddButton("Griddify", [this] { ButtonClicked_Grid(); });
}

void EditMode_UI::SortSelectedObjects(const Axis& axis) {
    std::ranges::stable_sort(selectedObjects, {}, axis.place);
}

void EditMode_UI::SpaceSelected(const Axis& axis, int spacing) {
    SortSelectedObjects(axis);
    const double first = *selectedObjects.front().*axis.place;
    for (size_t i = 0; i < selectedObjects.size(); ++i)
        *selectedObjects[i].*axis.place = first + double(i) * spacing;
}

void EditMode_UI::ButtonClicked_Align(const Axis& axis) {
    if (selectedObjects.size() < 2) return;
    PhysEditor::UndoTakeSnapshot();
    for (const Node& node : selectedObjects) *node.*axis.place = *selectedObjects.front().*axis.place;
}

// The first node goes to where the group would begin if it stood in the middle of the page.
void EditMode_UI::ButtonClicked_Centre(const Axis& axis) {
    if (selectedObjects.size() < 2) return;
    PhysEditor::UndoTakeSnapshot();
    SortSelectedObjects(axis);

    Rectangle group;
    for (const Node& node : selectedObjects) {
        if (!node->component) continue;
        const Rectangle room = node->component->GetBoundingRect();
        group = Boxes::Union(group, {room.x + node->x, room.y + node->y, room.width, room.height});
    }
    const double margin = (Defs::screenRect.*axis.extent - group.*axis.extent) / 2;
    const double shift = margin - *selectedObjects.front().*axis.place;
    for (const Node& node : selectedObjects) *node.*axis.place += shift;
}

void EditMode_UI::ButtonClicked_SpaceFromTwoItems(const Axis& axis) {
    if (selectedObjects.size() < 2) return;
    PhysEditor::UndoTakeSnapshot();
    SpaceSelected(axis, ToInt(*selectedObjects[1].*axis.place - *selectedObjects[0].*axis.place));
}

// Undo reaches only the page, so No itself puts back what has moved in a component.
EditMode_UI::DialogAction EditMode_UI::StartPreviews(DialogAction apply) {
    PhysEditor::UndoTakeSnapshot();
    return [this, apply = std::move(apply), moved = selectedObjects,
            before = CloneAll(selectedObjects)](const EdModalDialogResult& result) {
        if (result.yes || result.preview) {
            if (selectedObjects.size() >= 2) apply(result);
            return;
        }
        for (size_t i = 0; i < moved.size(); ++i) {
            moved[i]->x = before[i]->x;
            moved[i]->y = before[i]->y;
        }
        PhysEditor::DoUndo();
    };
}

void EditMode_UI::ButtonClicked_Space(const Axis& axis) {
    EdModalDialog::StartAdjuster("Space Selected Items " + axis.direction,
                                 {{{axis.name + " Spacing", NumberToText(this->*axis.spacing)}}},
                                 StartPreviews([this, axis](const EdModalDialogResult& result) {
                                     this->*axis.spacing = result.resultInt;
                                     SpaceSelected(axis, result.resultInt);
                                 }));
}

void EditMode_UI::ButtonClicked_Grid() {
    EdModalDialog::StartAdjuster("Grid current selection",
                                 {{{"X Spacing", NumberToText(currentSpaceX)},
                                   {"Y Spacing", NumberToText(currentSpaceY)},
                                   {"Num Horizontal Items", NumberToText(currentGridWidth)}}},
                                 StartPreviews([this](const EdModalDialogResult& result) { ApplyGrid(result); }));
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
