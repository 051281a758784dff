// What every screen is made of. A screen overrides InitScreen and, where it has something to end, ExitScreen;
// it lives from one change of screens to the next and keeps nothing between two entries.
//
//     void UI_Credits::InitScreen() {
//         StartPage("page_credits");
//         AddScreenButton("btn_back", "title");
//         StartAnimations();
//     }
#pragma once
#include <functional>
#include <memory>
#include <string>
#include <string_view>

class UIX_Instance;
class UIX_PageInstance;

class UIScreenInstance {
public:
    virtual ~UIScreenInstance() = default;

    virtual void InitScreen() = 0;
    virtual void ExitScreen() {}

    void Stop();  // ends the screen and its page

    // The page on show and its name; none for screens that draw by themselves.
    std::shared_ptr<UIX_PageInstance> pageInst;
    std::string uix_pageName;

protected:
    // Shows a page of the layout, with the music of the menus.
    void StartPage(const std::string& pageName);

    // Makes a node of the page a button. A node that the page lacks is skipped.
    void AddButton(std::string_view instance, std::function<void()> clicked);
    // A button that leads to another screen. Hidden while there is no such screen.
    void AddScreenButton(std::string_view instance, const std::string& screen,
                         const std::string& returnName = "");
    // The same for the shop, with a badge while there is something to buy.
    void AddShopButton(std::string_view instance, const std::string& returnName);

    // These find a node, or with "a.b" the child b of a, and do nothing when the page lacks it.
    void Show(std::string_view name, bool visible) const;
    void Write(std::string_view name, std::string_view text) const;
    void SetFrame(std::string_view name, int frame) const;

    // The children star1 to star3 of a node: one is lit for third place, three for the first.
    void ShowStars(const std::string& name, int bestPlace) const;
    void HideStars(const std::string& name) const;

    // Lets the nodes come in as the layout says. Call last.
    void StartAnimations();

    UIX_Instance* Child(std::string_view name) const;
};
