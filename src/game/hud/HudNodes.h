// What the HUD does to the nodes of its page. Nothing happens to one that the page lacks.
#pragma once
#include <string_view>
#include "UIPackage/nodes/UIX_Instance.h"
#include "game/hud/HudController.h"

namespace HudNodes {

inline void SetVisible(UIX_Instance* node, bool visible) {
    if (node) node->visible = visible;
}

inline void SetFrame(UIX_Instance* node, double frame) {
    if (node) node->frame = frame;
}

inline void SetText(UIX_Instance* node, std::string_view text) {
    if (node) node->SetText(text);
}

inline void Turn(UIX_Instance* node, double degrees) {
    if (!node) return;
    node->rot = degrees;
    node->ClearMatrixCache();
}

inline Rectangle GetTouchArea(const UIX_Instance* button) {
    constexpr double reach = 60;
    return button ? HudController::GetUnitRectFromScreenCircle(button->x, button->y, reach) : Rectangle{};
}

}  // namespace HudNodes
