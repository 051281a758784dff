#include "EditorPackage/modes/library/Popup_PhysObj_Defaults.h"

#include "EditorPackage/widgets/Menu/MenuBar.h"
#include "EditorPackage/widgets/Widgets.h"
#include "core/Defs.h"
#include "shell/KeyReader.h"

void Popup_PhysObj_Defaults::StartPopup(const ClipPtr& parent) {
    Close();
    cover = Widgets::AddCover(*parent, Defs::screenRect, 0x000000, 0.7);
    cover->On(EventType::KeyDown, [this](DisplayEvent& event) {
        event.StopPropagation();
        if (event.keyCode == KeyReader::KEY_ESCAPE) Close();
    });

    menu = std::make_unique<ButtonMenu>("DEFAULTS");
    menu->AddButton("Exit", [this] { Close(); });
    menu->AddSpacer();
    menu->AddButton("Edit Defaults", {});
    menu->AddSpacer();
    menu->clip->x = MenuBar::MENU_X + 2 * MenuBar::xSpacer;  // beside the two that shine through
    menu->clip->y = MenuBar::MENU_Y;
    cover->AddChild(menu->clip);
}

void Popup_PhysObj_Defaults::Close() {
    menu.reset();
    if (cover) std::exchange(cover, nullptr)->RemoveFromParent();
}
