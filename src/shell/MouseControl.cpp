/*
 * Keeps the pointer's last place, its last move and the button's state in static fields that the
 * stage's signals update. Movement is followed at all times, while button changes are dropped
 * unless active is set.
 */
#include "shell/MouseControl.h"

#include <utility>

#include "core/ScreenSize.h"
#include "core/Utils.h"
#include "platform/Stage.h"

namespace {

std::function<void(int)> wheelFunction;

void SetButton(bool down) {
    if (!MouseControl::active) return;
    Utils::print(down ? "buttonPressed" : "buttonReleased");
    MouseControl::buttonPressed = down;
    MouseControl::buttonReleased = !down;
}

void Move(double x, double y) {
    // The exchange stores the new place and yields the old one: from 100 to 130 gives 30.
    MouseControl::dx = x - std::exchange(MouseControl::x, x);
    MouseControl::dy = y - std::exchange(MouseControl::y, y);
}

void ListenToPointerOnce() {
    static bool listening = false;
    if (listening) return;
    listening = true;
    Stage::pointerMoved.Add(Move);
    Stage::pointerDown.Add([] { SetButton(true); });
    Stage::pointerUp.Add([] { SetButton(false); });
    // Looks at the handler on each turn, so it can be replaced without listening again.
    Stage::wheelTurned.Add([](int steps) {
        if (wheelFunction) wheelFunction(steps);
    });
}

}  // namespace

void MouseControl::InitOnce() {
    ListenToPointerOnce();
    wheelFunction = nullptr;
    active = false;
}

void MouseControl::Reset() {
    buttonPressed = buttonReleased = false;
}

void MouseControl::SetWheelHandler(std::function<void(int)> handler) {
    wheelFunction = std::move(handler);
}

Point MouseControl::GetDesignPlace() {
    return {ScreenSize::GetScaledMousePosX(x), ScreenSize::GetScaledMousePosY(y)};
}
