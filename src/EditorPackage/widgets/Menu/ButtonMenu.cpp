/*
 * Stacks the title and entries of a drop-down menu and shows or hides the entries. The title is an
 * ordinary button at index 0, whose click toggles the menu and tells the bar, if there is one.
 */
#include "EditorPackage/widgets/Menu/ButtonMenu.h"

#include "EditorPackage/widgets/Menu/MenuBar.h"

namespace {

constexpr double entryStep = 20, spacerStep = 10;

}  // namespace

ButtonMenu::ButtonMenu(const std::string& title, MenuBar* bar)
    : clip(DisplayClip::Make(title)), parentBar(bar) {
    // Add hides what it adds, so the title has to be made visible again.
    AddButton(title, [this] { TitleClicked(); }).clip->visible = true;
}

ButtonMenuButton& ButtonMenu::AddButton(std::string_view label, MenuAction action, MenuTest test) {
    return Add(std::make_shared<ButtonMenuButton>(label, std::move(action), std::move(test)));
}

ButtonMenuButton& ButtonMenu::AddTickButton(std::string_view label, MenuAction action,
                                            std::function<bool()> getResult, MenuTest test) {
    return Add(std::make_shared<ButtonMenuTickButton>(label, std::move(action), std::move(getResult),
                                                      std::move(test)));
}

ButtonMenuButton& ButtonMenu::Add(std::shared_ptr<ButtonMenuButton> button) {
    button->clip->y = add_y;
    button->clip->visible = false;
    // The title stands at 0 and the first entry at 20. With a spacer after that entry, the next
    // one stands at 50.
    add_y += entryStep;
    clip->AddChild(button->clip);
    return *buttons.emplace_back(std::move(button));
}

void ButtonMenu::AddSpacer() {
    add_y += spacerStep;
}

void ButtonMenu::Update() {
    // The title is included, but it has no test, so its highlight survives this.
    for (const auto& button : buttons) button->Update();
}

void ButtonMenu::Open() {
    buttons[0]->Highlight();
    clip->BringToFront();
    ShowEntries(true);
}

void ButtonMenu::Close() {
    buttons[0]->UnHighlight();
    ShowEntries(false);
}

void ButtonMenu::ShowEntries(bool show) {
    // Starts at 1 so that the title stays visible to open the menu again.
    for (size_t i = 1; i < buttons.size(); ++i) buttons[i]->clip->visible = show;
    isOpen = show;
}

void ButtonMenu::TitleClicked() {
    if (isOpen) return Close();
    Open();
    if (parentBar) parentBar->TitleClicked(*this);
}
