// Instruments and buttons that no page of a race has.
#include <algorithm>

#include "UIPackage/UIX.h"
#include "UIPackage/definitions/UIX_Component.h"
#include "core/Defs.h"
#include "core/Utils.h"
#include "game/GameVars.h"
#include "game/hud/HudBars.h"
#include "game/hud/HudController.h"
#include "game/hud/HudNodes.h"
#include "objects/GameObj.h"
#include "platform/display/DisplayClip.h"
#include "render/TexturePackage/GraphicObjects.h"
#include "shell/Game.h"

using namespace HudNodes;

namespace {

// In design units, however sharp the picture is.
void RenderSprite(DisplayObj& sprite, int frame, double x, double y, double scale = 1, double angle = 0) {
    // A frame without a picture draws nothing, so callers needn't check the number first.
    if (const DisplayObjFrame* picture = sprite.GetFrame(frame))
        sprite.RenderAtRotScaled(frame, x, y, scale * picture->modifierOneOverScale, angle);
}

}  // namespace

void HudController::SetTime(int ticks) {
    // Negative ticks count as 0. The result lies in strings shared through Utils, so they must be
    // read before the next conversion.
    Utils::CounterToMinutesSecondsMilisecondsString(std::max(ticks, 0));
    SetVisible(Node("place.clock"), true);
    SetText(Node("place.time1"), Utils::minutesString);
    SetText(Node("place.time2"), Utils::secondsString);
    SetText(Node("place.time3"), Utils::miliString);
}

void HudController::InitHealthBar() {
    // Needs an open page: before that Node finds no bar, and nothing is remembered for later.
    if (UIX_Instance* bar = Node("health.bar")) bar->renderFunction = RenderHealthBarCB;
}

// As time runs out the digits blink red, then pulse, then tremble.
void HudController::RenderBombTimer() {
    constexpr double y = 100;
    constexpr int separator = 10, blink = 50;
    if (Game::levelState != Game::levelState_Play) return;
    const double seconds = GameVars::bombTimer / Defs::fps;
    // Below ten seconds the digits are red for the first 25 of every 50 ticks.
    const bool isRed = seconds < 10 && Game::levelTimer % blink < blink / 2, jitter = seconds < 3;
    DisplayObj* digits = GraphicObjects::GetDisplayObjByName(isRed ? "TimerDigitsRed" : "TimerDigits");
    if (!digits) return;
    // Grows with each call rather than each tick, and falls back to 1 at 1.3, so a pulse takes
    // about 30 calls. With five seconds or more left it is held at 1.
    bombScale += 0.01;
    if (seconds >= 5 || bombScale >= 1.3) bombScale = 1;

    Utils::CounterToMinutesSecondsMilisecondsString(std::max(GameVars::bombTimer, 0));
    RenderDigits(*digits, 200, y, Utils::minutesString, bombScale, jitter);
    // The separator is frame 10, right after the digits' frames 0 to 9.
    RenderSprite(*digits, separator, 320, y);
    RenderDigits(*digits, 380, y, Utils::secondsString, bombScale, jitter);
    RenderSprite(*digits, separator, 500, y);
    RenderDigits(*digits, 560, y, Utils::miliString, bombScale, jitter);
}

// Always two; nothing for a longer text.
void HudController::RenderDigits(DisplayObj& digits, double x, double y, std::string_view text, double scale,
                                 bool jitter) {
    constexpr double pitch = 64;
    // An empty text must stop here, since front and back need at least one character.
    if (text.empty() || text.size() > 2) return;
    // One angle is drawn for both digits, so the pair tilts together.
    const double angle = jitter ? Utils::RandBetweenFloat(-0.1, 0.1) : 0;
    // A single digit gets a leading zero: "7" draws frames 0 and 7, "42" draws 4 and 2.
    RenderSprite(digits, text.size() == 2 ? text.front() - '0' : 0, x, y, scale, angle);
    RenderSprite(digits, text.back() - '0', x + pitch, y, scale, angle);
}

void HudController::RenderBodge(UIX_Instance& node, int, const Matrix3D&, const ColorTransform&) {
    if (!GameVars::playerGO || !node.component || !node.component->dobj) return;
    // The component's frame counts from 1, the sprite's from 0.
    RenderSprite(*node.component->dobj, node.component->frame - 1, node.x, node.y, 1,
                 GameVars::playerGO->carWheelPos);
}

void HudController::SetBendArrowOld(int frame) {
    const ClipPtr arrow = hudClip ? hudClip->Child("bendArrow") : nullptr;
    if (!arrow) return;
    arrow->visible = frame != 0;
    // Skipped for frame 0, which isn't a frame of the clip but only means hidden.
    if (arrow->visible) arrow->GotoAndStop(frame);
}

void HudController::UpdateBendArrow() {
    SetBendArrowOld(0);
}

void HudController::ButtonDebugSkipPressed() {
    Game::NextLevel();
}

void HudController::helpPressed() {
    // Sets the flag alone, without PauseMenu::Pause, which ButtonMenuPressed goes through.
    Game::pause = true;
}
