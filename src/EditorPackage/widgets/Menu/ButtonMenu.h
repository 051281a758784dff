// A drop-down menu: a title that opens and closes a column of entries. It stays open when one is clicked.
#pragma once
#include <memory>
#include <string>
#include <vector>

#include "EditorPackage/widgets/Menu/ButtonMenuButton.h"

class MenuBar;

class ButtonMenu {
public:
    // One without a bar opens and closes alone.
    explicit ButtonMenu(const std::string& title, MenuBar* bar = nullptr);
    ButtonMenu(const ButtonMenu&) = delete;
    ~ButtonMenu() { clip->RemoveFromParent(); }

    ButtonMenuButton& AddButton(std::string_view label, MenuAction action, MenuTest test = {});
    ButtonMenuButton& AddTickButton(std::string_view label, MenuAction action,
                                    std::function<bool()> getResult, MenuTest test = {});
    void AddSpacer();

    void Update();  // runs the entries' tests
    void Open();
    void Close();

    const ClipPtr clip;
    bool isOpen = false;

private:
    ButtonMenuButton& Add(std::shared_ptr<ButtonMenuButton> button);
    void ShowEntries(bool show);
    void TitleClicked();

    MenuBar* parentBar;
    std::vector<std::shared_ptr<ButtonMenuButton>> buttons;  // the title first
    double add_y = 0;
};
