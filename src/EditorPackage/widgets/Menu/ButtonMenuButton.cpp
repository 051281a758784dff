/*
 * Runs the entries of a menu: a test sets an entry's state and look, and a click runs its action
 * only while the state is NORMAL. A tick entry asks for its result again after the action.
 */
#include "EditorPackage/widgets/Menu/ButtonMenuButton.h"

#include "EditorPackage/widgets/Widgets.h"

MenuTest EnabledWhile(std::function<bool()> condition) {
    return [condition = std::move(condition)] {
        return condition() ? ButtonMenuButtonState::NORMAL : ButtonMenuButtonState::GREYED;
    };
}

ButtonMenuButton::ButtonMenuButton(std::string_view label, MenuAction action, MenuTest test,
                                   std::string_view art)
    : clip(Widgets::Create(art, label)), func(std::move(action)), testFunc(std::move(test)) {
    Widgets::StopMouse(*clip);
    // shared_from_this needs the entry to be owned by a shared_ptr, as it is in ButtonMenu.
    Widgets::AddClickButton(clip, [this] {
        const auto alive = shared_from_this();  // the action may take its own menu away
        Clicked();
    });
}

void ButtonMenuButton::Update() {
    if (!testFunc) return;
    // In the order of ButtonMenuButtonState, whose value is the index; a new state needs a look
    // here.
    constexpr ClipFilter looks[] = {ClipFilter::None, ClipFilter::Black, ClipFilter::Grey};
    state = testFunc();
    clip->filter = looks[int(state)];
}

void ButtonMenuButton::Clicked() {
    if (state == ButtonMenuButtonState::NORMAL && func) func();
}

ButtonMenuTickButton::ButtonMenuTickButton(std::string_view label, MenuAction action,
                                           std::function<bool()> getResult, MenuTest test)
    : ButtonMenuButton(label, std::move(action), std::move(test), "Editor_EditItem_TickButton"),
      getResultFunction(std::move(getResult)) {
    // The result is asked for during construction, so what the function reads must exist by then.
    SetTick();
}

void ButtonMenuTickButton::Clicked() {
    if (state != ButtonMenuButtonState::NORMAL) return;
    ButtonMenuButton::Clicked();
    SetTick();
}

void ButtonMenuTickButton::SetTick() {
    const bool tickOn = getResultFunction();
    clip->Child("tickBox")->GotoAndStop(tickOn ? 2 : 1);
}
