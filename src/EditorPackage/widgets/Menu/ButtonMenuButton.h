// One entry of a menu.
#pragma once
#include <functional>
#include <string_view>

#include "platform/display/DisplayClip.h"

// Only the first takes clicks. The second is a black shape, the third is grey.
enum class ButtonMenuButtonState { NORMAL, HIDDEN, GREYED };

using MenuAction = std::function<void()>;
using MenuTest = std::function<ButtonMenuButtonState()>;

// The test of an entry that is grey unless the condition holds.
MenuTest EnabledWhile(std::function<bool()> condition);

class ButtonMenuButton : public std::enable_shared_from_this<ButtonMenuButton> {
public:
    ButtonMenuButton(std::string_view label, MenuAction action, MenuTest test,
                     std::string_view art = "Editor_EditItem_Button");
    virtual ~ButtonMenuButton() { clip->RemoveFromParent(); }

    void Highlight() { clip->filter = ClipFilter::Bevel; }
    void UnHighlight() { clip->filter = ClipFilter::None; }
    void Update();  // runs the test, if there is one
    virtual void Clicked();

    const ClipPtr clip;
    ButtonMenuButtonState state = ButtonMenuButtonState::NORMAL;

private:
    MenuAction func;
    MenuTest testFunc;
};

// An entry with a tick. It asks for its state when it is made and after each click.
class ButtonMenuTickButton : public ButtonMenuButton {
public:
    ButtonMenuTickButton(std::string_view label, MenuAction action, std::function<bool()> getResult,
                         MenuTest test);

    void Clicked() override;

private:
    void SetTick();

    std::function<bool()> getResultFunction;
};
