// A veil over the library with a menu for the defaults of one definition. All that one can do there is leave
// it, by "Exit" or Escape.
#pragma once
#include <memory>

#include "EditorPackage/widgets/Menu/ButtonMenu.h"

class Popup_PhysObj_Defaults {
public:
    void StartPopup(const ClipPtr& parent);
    void Close();  // nothing happens while it isn't open

private:
    ClipPtr cover;
    std::unique_ptr<ButtonMenu> menu;
};
