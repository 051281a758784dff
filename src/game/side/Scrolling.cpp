#include "game/side/Scrolling.h"

#include <algorithm>
#include <utility>

#include "core/ScreenSize.h"
#include "game/GameVars.h"
#include "objects/Camera.h"
#include "objects/GameObjects.h"
#include "platform/Stage.h"
#include "render/TexturePackage/DisplayObjFrame.h"
#include "shell/Game.h"
#include "shell/MouseControl.h"

namespace {

constexpr double pastEndFlag = 400;  // the bike rolls out
constexpr double walkthroughPull = 0.04;

// Puts the object at this place of the screen.
void LookAt(const GameObj* go, double screenX, double screenY) {
    if (!go) return;
    Game::camera.x = go->xpos - screenX;
    Game::camera.y = go->ypos - screenY;
}

}  // namespace

void Scrolling::UpdateScroll() {
    if (!GameVars::playerGO) return;
    LookAt(GameVars::playerGO, Defs::displayarea_w2, Defs::displayarea_h2);

    const Rectangle& backdrop = Game::backDOF->sourceRect;
    double rightmost = backdrop.width - Defs::displayarea_w;
    if (GameVars::endFlagGO) rightmost = std::max(rightmost, GameVars::endpost_xpos + pastEndFlag);
    Camera& camera = Game::camera;
    camera.x = std::max(std::min(camera.x, rightmost), 0.0);
    camera.y = std::max(std::min(camera.y, backdrop.height - Defs::displayarea_h), 0.0);
}

void Scrolling::UpdateScroll_Walkthrough() {
    const Point place = MouseControl::GetDesignPlace();
    mouse_x = place.x;
    mouse_y = place.y;
    Camera& camera = Game::camera;
    camera.x += walkthroughPull * (mouse_x - Defs::displayarea_w2);
    camera.y += walkthroughPull * (mouse_y - Defs::displayarea_h2);

    const Rectangle& bounds = Game::boundingRectangle;
    camera.x = std::min(std::max(camera.x, bounds.x), bounds.Right() - Defs::displayarea_w);
    camera.y = std::min(std::max(camera.y, bounds.y), bounds.Bottom() - Defs::displayarea_h);
}

void Scrolling::UpdateScroll_Garage() {
    LookAt(GameObjects::GetGameObjByName("player"), Defs::displayarea_w2, Defs::displayarea_w2);
}

void Scrolling::UpdateScrollOld() {
    LookAt(scrollMode == 1 ? GameVars::manGO : GameVars::playerGO, Defs::displayarea_w / 4,
           Defs::displayarea_h2);
}

void Scrolling::AttachPointerHandlers() {
    mouseDown = mouseReleased = false;
    static bool attached = false;
    if (std::exchange(attached, true)) return;
    Stage::pointerMoved.Add(MouseMoveHandler);
    Stage::pointerDown.Add(MouseClickHandler);
    Stage::pointerUp.Add(MouseUpHandler);
}

void Scrolling::MouseMoveHandler(double stageX, double stageY) {
    if (!GameVars::footballGO) return;
    mouse_ox = std::exchange(mouse_x, ScreenSize::GetScaledMousePosX(stageX));
    mouse_oy = std::exchange(mouse_y, ScreenSize::GetScaledMousePosY(stageY));
    mouse_dx = mouse_x - mouse_ox;
    mouse_dy = mouse_y - mouse_oy;
}

void Scrolling::MouseUpHandler() {
    if (std::exchange(mouseDown, false)) mouseReleased = true;
}
