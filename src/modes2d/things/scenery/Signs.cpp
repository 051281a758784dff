// Signs that stand on the screen: the one that says that time is up, and hints that ride along for a stretch.
#include <algorithm>

#include "core/Utils.h"
#include "game/GameVars.h"
#include "modes2d/things/Things.h"
#include "objects/Camera.h"
#include "objects/InitFunctions.h"
#include "shell/Game.h"

namespace {

// Shrinks from 5 to 1 in about 40 updates and then holds, as the maximum keeps it from going below
// its normal size.
void UpdateOutOfTime(GameObj& go) {
    constexpr double scaleVel = -0.1;
    go.scale = std::max(go.scale + scaleVel, 1.0);
}

void RenderOutOfTime(const GameObj& go) {
    go.RenderDispObjNormally(false);
}

void InitOutOfTime(GameObj& go) {
    go.name = "outoftime";
    Things::SetSprite(go, "OutOfTime");
    // Screen coordinates, halfway across and a quarter of the way down; RenderOutOfTime draws it
    // without the camera.
    go.xpos = Defs::displayarea_w / 2.0;
    go.ypos = Defs::displayarea_h / 4.0;
    go.zpos = 0;
    go.scale = 5;
    go.NeverClip();
    go.updateFunction = [&go] { UpdateOutOfTime(go); };
    go.renderFunction = [&go] { RenderOutOfTime(go); };
}

enum HelpState { Ahead, RidingAlong, LeftBehind };

// `startx` is where the player leaves it behind.
void UpdateIngameHelp(GameObj& go) {
    constexpr double startDistance = 200, pull = 0.9;
    const GameObj* player = GameVars::playerGO;
    // With no player there is nothing to measure against, so the hint waits in whatever state it
    // has.
    if (!player) return;
    if (go.state == Ahead) {
        if (player->xpos >= go.xpos - startDistance) go.state = RidingAlong;
    } else if (go.state == RidingAlong) {
        // The target is the centre of the view in level coordinates, taken anew at each update, so
        // the hint follows as the camera moves.
        go.xpos = Utils::ScaleBetween(go.xpos, Game::camera.x + Defs::displayarea_w / 2.0, pull);
        go.ypos = Utils::ScaleBetween(go.ypos, Game::camera.y + Defs::displayarea_h / 2.0, pull);
        // From here on its position is left alone, so it stays at that place in the level and
        // scrolls out of view.
        if (player->xpos >= go.startx) go.state = LeftBehind;
    }
}

// The end is fixed now because xpos changes once the hint rides along. Placed at 3000 with a
// help_distance of 800, it joins the player at 2800 and stays behind at 3800.
void InitIngameHelp(GameObj& go) {
    Utils::GetParams(go.initParams);
    go.startx = go.xpos + Utils::GetParamNumber("help_distance", 1000);
    go.zpos = -100;
    go.updateFunction = [&go] { UpdateIngameHelp(go); };
}

}  // namespace

const InitFunctions signFunctions{{"InitOutOfTime", InitOutOfTime}, {"InitIngameHelp", InitIngameHelp}};
