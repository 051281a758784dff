// The row of menus along the top of the editor. A mode calls StartAdd and adds its menus when it is entered,
// and RemoveAdded when it is left.
#pragma once
#include <memory>
#include <optional>
#include <vector>

#include "EditorPackage/widgets/Menu/ButtonMenu.h"

class MenuBar {
public:
    static constexpr double MENU_X = 10, MENU_Y = 10, xSpacer = 160, ySpacer = 0;

    MenuBar();

    ButtonMenu& AddMenu(const std::string& title);
    void StartAdd() { addedMenus.emplace(); }
    void RemoveAdded();

    void UpdateMenus();                           // runs all entries' tests; once a frame
    void TitleClicked(const ButtonMenu& opened);  // closes the others

    const ClipPtr clip = DisplayClip::Make("menuBar");

private:
    std::vector<std::unique_ptr<ButtonMenu>> menus;            // from the left
    std::optional<std::vector<const ButtonMenu*>> addedMenus;  // since StartAdd
    double currentX = 0, currentY = 0;                         // the next free slot
};
