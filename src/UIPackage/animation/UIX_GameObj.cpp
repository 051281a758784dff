// What all drivers do, and the motions that never end.
#include "UIPackage/animation/UIX_GameObj.h"

#include <cmath>

#include "UIPackage/nodes/UIX_Instance.h"
#include "core/Numbers.h"

namespace {

constexpr double wobbleSpeed = 0.1;  // radians an update

}  // namespace

void UIX_GameObj::InitHudObject() {
    Init(0);
    tweener.reset();
}

// The reset comes before the copying, so that the driver starts from the node's values.
void UIX_GameObj::Attach(UIX_Instance& node) {
    InitHudObject();
    active = true;
    uixInstance = &node;
    xpos = node.x;
    ypos = node.y;
    scaleX = node.scaleX;
    scaleY = node.scaleY;
    dir = node.rot;
    alpha = node.alpha;
    frame = node.frame;
    node.gameObj = this;
}

void UIX_GameObj::CopyToInstance() {
    if (!uixInstance) return;
    UIX_Instance& node = *uixInstance;
    // The cached matrix would no longer fit the values that follow.
    node.ClearMatrixCache();
    node.x = xpos;
    node.y = ypos;
    node.scaleX = scaleX;
    node.scaleY = scaleY;
    node.rot = dir;
    node.alpha = alpha;
    // The driver keeps the frame as a double because tracks move doubles.
    node.frame = ToInt(frame);
}

void UIX_GameObj::ShowNode(bool shown) {
    if (uixInstance) uixInstance->visible = shown;
}

// The owner holds the motion by giving the driver another state.
void UIX_GameObj::UpdateState0Tweener() {
    if (state == 0) tweener->Update();
}

// Becoming inactive frees the driver for another node. It also ends the copying, so the node is
// hidden directly.
void UIX_GameObj::UpdateState0Tweener_WithRemove() {
    if (state != 0 || !tweener->Update()) return;
    active = false;
    ShowNode(false);
}

void UIX_GameObj::InitWobble() {
    constexpr double height = 5;
    timer = 0;
    // The resting place is caught once; a second call in mid-motion would take the displaced one.
    // A full swing takes about 63 updates (2π / 0.1).
    updateFunction = [this, restY = ypos] { ypos = restY + height * std::cos(wobbleSpeed * ++timer); };
}

void UIX_GameObj::InitScaleWobble() {
    constexpr double growth = 0.05;
    timer = 0;
    state = 0;
    // Both axes follow the starting scaleX, so a different scaleY is lost. From 1 it swings
    // between 0.95 and 1.05.
    updateFunction = [this, startScale = scaleX] {
        scaleX = scaleY = startScale + growth * std::cos(wobbleSpeed * ++timer);
    };
}

void UIX_GameObj::InitTest1() {
    updateFunction = [this] { ++dir; };
}
