/*
 * Keeps a sign above the rider's bike and picks its picture on every update. The update follows
 * the bike and chooses depth and frame; the drawing adds the nitro bar and the tutorial's hint.
 * Both look up the rider anew each time and do without it if there is none, and neither changes
 * anything in it.
 */
#include "modes2d/bike/PosMarker.h"

#include <algorithm>

#include "game/GameVars.h"
#include "modes2d/bike/SidePlayer.h"
#include "objects/InitFunctions.h"
#include "objects/aids/HelpTexts.h"
#include "render/TexturePackage/GraphicObjects.h"
#include "shell/Game.h"

namespace {

constexpr double aboveBike = 80, barBelow = 30, hintAbove = 60;
constexpr double beforeTexts = helpDepth - 1;
constexpr int ticksBeforeWarning = 180;

void UpdatePosMarker(GameObj& go) {
    const SidePlayer* player = SidePlayer::Find();
    if (!player) return;
    go.xpos = player->go->xpos;
    go.ypos = player->go->ypos - aboveBike;
    // A text of the course may hide the place, but not what the rider has to do now.
    const bool isStuck = player->upsideDownTimer > ticksBeforeWarning;
    // While the rider is stuck or the tutorial shows, the sign moves one step before the help
    // texts, and afterwards back to its starting depth.
    go.zpos = isStuck || GameVars::showingIngameTutorial ? beforeTexts : go.startz;
    if (!go.dobj) return;

    // The last frame is the warning and those before it are places. With 7 frames the warning is
    // 6, and a place is held between 0 and 5 so that it cannot show the warning.
    const int warning = go.dobj->GetNumFrames() - 1;
    const bool hasFinished = player->go->state == SidePlayer::state_Finished;  // a wreck has no final place
    const int place = hasFinished ? GameVars::playerFinalPosition : GameVars::playerRacePosition;
    go.frame = isStuck ? warning : std::max(std::min(place, warning - 1), 0);
}

void RenderPosMarker(const GameObj& go) {
    go.RenderDispObjNormally();
    const SidePlayer* player = SidePlayer::Find();
    if (player && player->extraTopSpeedTimer > 0 && go.dobj1) {
        // Multiplied before it is divided, as whole numbers would otherwise give 0 until the bar
        // is full. With 11 frames and 30 of 60 ticks left, it is 10 * 30 / 60 = 5. A running timer
        // means that the maximum was set with it and isn't 0.
        const int frame =
            (go.dobj1->GetNumFrames() - 1) * player->extraTopSpeedTimer / player->extraTopSpeedTimerMax;
        go.RenderDispObjAt(go.xpos, go.ypos + barBelow, go.dobj1, frame);
    }
    if (GameVars::showingIngameTutorial)
        go.RenderDispObjAt(go.xpos, go.ypos - hintAbove, GraphicObjects::GetDisplayObjByName("TutorialPopup"),
                           0);
}

}  // namespace

void InitPosMarker(GameObj& go) {
    go.dobj = GraphicObjects::GetDisplayObjByName("PosMarker");
    go.dobj1 = GraphicObjects::GetDisplayObjByName("turboTimeBar");
    go.frame = 0;
    go.visible = !Game::doingWalkthrough;  // there is no race to have a place in
    // Both functions refer to the object itself, so they are valid as long as it exists.
    go.updateFunction = [&go] { UpdatePosMarker(go); };
    go.renderFunction = [&go] { RenderPosMarker(go); };
}

const InitFunctions posMarkerFunctions{{"InitPosMarker", InitPosMarker}};
