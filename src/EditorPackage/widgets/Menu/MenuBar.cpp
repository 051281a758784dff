/*
 * Places menus side by side, keeps at most one open by title clicks, and takes a mode's menus away
 * again.
 */
#include "EditorPackage/widgets/Menu/MenuBar.h"

MenuBar::MenuBar() {
    clip->x = MENU_X;
    clip->y = MENU_Y;
}

ButtonMenu& MenuBar::AddMenu(const std::string& title) {
    auto menu = std::make_unique<ButtonMenu>(title, this);
    menu->clip->x = currentX;
    menu->clip->y = currentY;
    currentX += xSpacer;
    currentY += ySpacer;
    // Menus added without a StartAdd before them aren't recorded, and so they outlast RemoveAdded.
    if (addedMenus) addedMenus->push_back(menu.get());
    clip->AddChild(menu->clip);
    return *menus.emplace_back(std::move(menu));
}

void MenuBar::RemoveAdded() {
    if (!addedMenus) return;
    for (const ButtonMenu* added : *addedMenus) {
        // Erasing the owner destroys the menu, whose destructor takes its clip off the bar.
        std::erase_if(menus, [added](const auto& menu) { return menu.get() == added; });
        currentX -= xSpacer;
        currentY -= ySpacer;
    }
    addedMenus.reset();
}

void MenuBar::UpdateMenus() {
    for (const auto& menu : menus) menu->Update();
}

void MenuBar::TitleClicked(const ButtonMenu& opened) {
    for (const auto& menu : menus)
        if (menu.get() != &opened) menu->Close();
}
