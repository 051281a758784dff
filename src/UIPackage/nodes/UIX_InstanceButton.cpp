// How a node gives way when it is pressed, and how it shines when it is hovered.
#include <cmath>

#include "UIPackage/nodes/UIX_Instance.h"
#include "shell/Game.h"
#include "shell/Main.h"

namespace {

constexpr int button_clickTimerMax = 10, pressDeepest = 3;  // in updates

double PressedScale(double updates) {
    constexpr double depth = 0.1;
    const double share = updates <= pressDeepest
                             ? updates / pressDeepest
                             : (button_clickTimerMax - updates) / (button_clickTimerMax - pressDeepest);
    return 1 - depth * share;
}

double HoveredLight() {
    const double frames = Game::main ? Game::main->mainCounter : 0;
    return 1.5 + 0.2 * std::sin(0.1 * frames);
}

}  // namespace

void UIX_Instance::MouseClick_Mobile() {
    if (button_useTick) ButtonSetTick(!button_tickState);
    button_isClicking = true;
    button_clickTimer = 0;
}

void UIX_Instance::MouseOver() {
    button_isHovered = true;
    if (button_user_hoverCallback) button_user_hoverCallback(*this);
}

void UIX_Instance::MouseOut() {
    button_isHovered = false;
    if (button_user_outCallback) button_user_outCallback(*this);
}

void UIX_Instance::ButtonSetTick(bool ticked) {
    button_tickState = ticked;
    if (UIX_Instance* tick = Child("tick")) tick->visible = ticked;
}

void UIX_Instance::ButtonSetHighlight(bool highlighted) {
    isHilighted = highlighted;
    if (UIX_Instance* mark = Child("selected")) mark->visible = highlighted;
}

void UIX_Instance::UpdateButton() {
    if (!button_isHovered && !button_isClicking) return;
    atRest = {scaleX, scaleY, colorMultiply};
    if (button_isHovered) colorMultiply.fill(HoveredLight());
    if (button_isClicking) {
        scaleX *= PressedScale(button_clickTimer);
        scaleY *= PressedScale(button_clickTimer);
    }
    ClearMatrixCache();
}

bool UIX_Instance::UpdateButtonPostRender() {
    if (!button_isHovered && !button_isClicking) return false;
    scaleX = atRest.scaleX;
    scaleY = atRest.scaleY;
    colorMultiply = atRest.colour;
    ClearMatrixCache();
    if (!button_isClicking || ++button_clickTimer <= button_clickTimerMax) return false;
    button_isClicking = false;
    return true;
}
