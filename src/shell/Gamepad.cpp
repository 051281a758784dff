/*
 * Keeps the stick's latest sideways position; its vertical value is ignored.
 */
#include "shell/Gamepad.h"

#include "platform/Stage.h"

void Gamepad::InitOnce() {
    Stage::stickMoved.Add([](double x, double) { stick = x; });
}
