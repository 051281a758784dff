/*
 * Runs the help texts and pictures of a level, for play and for walkthroughs. An init function
 * reads the delay from the object's parameters, sets its starting state and hangs the update,
 * render and switch functions on it. From then on the state leads each update: a held object waits
 * for its switch, a waiting one counts down, and a shown one types its text or starts its
 * animation. The object's timer is shared by these phases, first as the delay and then, for a
 * text, as the count of letters.
 */
#include "objects/aids/HelpTexts.h"

#include <algorithm>

#include "core/Ease.h"
#include "core/Utils.h"
#include "objects/Camera.h"
#include "objects/InitFunctions.h"
#include "render/TextPackage/TextRenderer.h"
#include "render/TexturePackage/GraphicObjects.h"
#include "shell/Game.h"

namespace {

enum State { Waiting, Shown, Playing, Held };

constexpr double charactersPerTick = 0.2;
constexpr Point markerOffset{-25, -10};

void ReadDelay(GameObj& go) {
    Utils::GetParams(go.initParams);
    // The parameter is in seconds, the timer in ticks.
    go.timer = Utils::GetParamNumber("helptext_initialdelay") * Defs::fps;
}

// True in the tick in which it appears.
bool WaitOutDelay(GameObj& go) {
    // Counts before it compares, so a timer of 3 shows the object in the third call, and one of 0
    // in the first.
    go.visible = --go.timer <= 0;
    if (go.visible) go.state = Shown;
    return go.visible;
}

void Discard(GameObj& go) {
    go.RemoveObject();
    go.visible = false;
}

// Only a held object reacts, so a second switching doesn't start the delay again. The timer still
// has its full delay, as a held object doesn't count.
void OnSwitch_HelpText(GameObj& go) {
    if (go.state != Held) return;
    go.state = Waiting;
    go.logicLink0 = nullptr;
}

// Of a tint the letters take only the multipliers; on white these do what the offsets would.
ColorTransform GetTint(const std::string& hexColour) {
    // A colour that can't be read falls back to a default transform. An offset of -255 becomes a
    // multiplier of 0, and an offset of 0 becomes 1.
    const ColorTransform shift = Utils::HexStringToColorTransform(hexColour).value_or(ColorTransform{});
    return {1 + shift.redOffset / 255, 1 + shift.greenOffset / 255, 1 + shift.blueOffset / 255};
}

// From its middle to the farthest corner of its last letter, whichever way it is turned.
double GetReach(const GameObj& go) {
    constexpr double letter = 110;  // how far one reaches from its place
    // Text 300 wide reaches 150 + 110 = 260.
    return TextRenderer::GetStringWidth(0, go.kind.Find<HelpText>()->textMessage) / 2 + letter;
}

void InitText(GameObj& go, const char* name) {
    // Comes first because it also loads the parameters that the lines below look up.
    ReadDelay(go);
    go.kind.Add(HelpText{Utils::GetParamString("helptext_text", "helptxt")});
    go.ct = GetTint(Utils::GetParamString("helptext_color"));
    go.name = name;
    go.zpos = helpDepth;
    go.frame = 0;
    go.updateFunction = [&go] { GameObj_UpdateHelpText(go); };
    go.renderFunction = [&go] { GameObj_RenderHelpText(go); };
    // The reach is worked out once, here, so the text must already be in the kind, and a later
    // change of text wouldn't alter it.
    go.clipFunction = [&go, reach = GetReach(go)] { return go.IsOutOfSight(reach); };
}

void GameObj_InitHelpText(GameObj& go) {
    InitText(go, "text");
    go.switchName.clear();
    go.switchFunction = [&go] { OnSwitch_HelpText(go); };
    go.state = Waiting;
    go.visible = false;
    go.scale = 0;
    // The opposite test stands in GameObj_InitHelpTextW, so in either mode just one of the two
    // sorts of text remains.
    if (Game::doWalkthrough) Discard(go);
}

// A walkthrough's texts are all there from the start, whole.
void GameObj_InitHelpTextW(GameObj& go) {
    InitText(go, "walkthrough");
    // GameObj_UpdateHelpText does nothing in this state, so the timer set below stays at the full
    // length instead of being counted as a delay.
    go.state = Held;
    go.timer = double(go.kind.Find<HelpText>()->textMessage.size());
    go.scale = 1;
    go.updateInWalkthrough = true;
    if (!Game::doWalkthrough) Discard(go);
}

void GameObj_RenderHelpText_WithMarker(GameObj& go) {
    GameObj_RenderHelpText(go);
    const Point at = Game::camera.ToScreen(go.xpos, go.ypos);
    if (DisplayObj* marker = GraphicObjects::GetDisplayObjByName("walkthroughMarker"))
        marker->RenderAt(0, at.x + markerOffset.x, at.y + markerOffset.y);
}

void GameObj_InitHelpTextW_WithMarker(GameObj& go) {
    GameObj_InitHelpTextW(go);
    // Must follow the init, which sets the plain render function.
    go.renderFunction = [&go] { GameObj_RenderHelpText_WithMarker(go); };
}

// True from the tick after it has appeared.
bool IsDueToPlay(GameObj& go) {
    // The tick that ends the delay still gives false. The next one finds Shown, moves to Playing
    // and gives true, as does each later tick, so the animation keeps being driven.
    if (go.state == Held) return false;
    if (go.state == Waiting) {
        WaitOutDelay(go);
        return false;
    }
    go.state = Playing;
    return true;
}

void GameObj_UpdateHelpObject(GameObj& go) {
    if (IsDueToPlay(go)) go.PlayAnimation();
}

void GameObj_UpdateHelpObjectAppear(GameObj& go) {
    if (IsDueToPlay(go)) go.CycleAnimation();
}

void GameObj_InitHelpObject(GameObj& go) {
    ReadDelay(go);
    go.name = "text";
    go.zpos = helpDepth;
    go.frame = 0;
    go.visible = false;
    go.updateFunction = [&go] { GameObj_UpdateHelpObject(go); };
    go.switchName = Game::GetSwitchJointName(go.id);
    // With a switch joint the object stays hidden until it is switched; without one its delay runs
    // from the start.
    go.state = go.switchName.empty() ? Waiting : Held;
    if (go.state == Held) go.switchFunction = [&go] { OnSwitch_HelpText(go); };
}

void GameObj_InitHelpObjectAppear(GameObj& go) {
    GameObj_InitHelpObject(go);
    go.updateFunction = [&go] { GameObj_UpdateHelpObjectAppear(go); };
}

void UpdateWalkthroughObject(GameObj& go) {
    // Once shown, it needs no further update here: there is no animation to drive.
    if (go.state == Waiting) WaitOutDelay(go);
}

void InitWalkthroughObject(GameObj& go) {
    ReadDelay(go);
    go.name = "walkthrough";
    go.state = Waiting;
    go.updateInWalkthrough = true;
    go.updateFunction = [&go] { UpdateWalkthroughObject(go); };
    if (Game::doWalkthrough) return;
    Discard(go);
    go.active = false;
}

}  // namespace

void GameObj_UpdateHelpText(GameObj& go) {
    if (go.state == Waiting) {
        if (!WaitOutDelay(go)) return;
        // From here the timer counts letters, so what is left of the delay is cleared.
        go.timer = 0;
        go.scale = 1;
    } else if (go.state == Shown) {
        // Stops at the length of the text: five letters take 25 ticks, and then the timer rests.
        go.timer =
            std::min(go.timer + charactersPerTick, double(go.kind.Find<HelpText>()->textMessage.size()));
    }
}

void GameObj_UpdateHelpText_SpringIn(GameObj& go) {
    constexpr int springTicks = 120;
    if (go.state == Waiting) {
        // Visible already in this tick, but the sound and the spring start in the next one.
        if (WaitOutDelay(go)) go.timer = go.timerMax = springTicks;
    } else if (go.state == Shown) {
        go.SFX_OneShot("sfx_text_appear");
        go.PlayAnimation();
        go.visible = true;
        go.scale = 0;
        go.state = Playing;
        go.timer = go.timerMax = springTicks;
    } else if (go.state == Playing) {
        // Progress runs from 0 at timer 120 through 0.5 at 60 to 1 at 0. A spring may swing below
        // its start, and the lower bound keeps the scale from turning negative.
        go.scale = std::max(Ease::Spring_Out(1 - go.timer / go.timerMax), 0.0);
        go.timer = std::max(go.timer - 1, 0.0);
    }
}

void GameObj_RenderHelpText(GameObj& go) {
    // Ten steps of 0.2 sum to 1.9999999999999998, which must still count as two letters.
    constexpr double rounding = 1e-9;  // fifths don't add up to whole numbers
    const Point at = Game::camera.ToScreen(go.xpos, go.ypos);
    TextRenderer::RenderAt(0, at.x, at.y, go.kind.Find<HelpText>()->textMessage, go.dir, go.scale,
                           TextRenderer::JUSTIFY_CENTRE, &go.ct, 0, ToInt(go.timer + rounding));
}

const InitFunctions helpFunctions{
    {"GameObj_InitHelpText", GameObj_InitHelpText},
    {"GameObj_InitHelpTextW", GameObj_InitHelpTextW},
    {"GameObj_InitHelpTextW_WithMarker", GameObj_InitHelpTextW_WithMarker},
    {"GameObj_InitHelpObject", GameObj_InitHelpObject},
    {"GameObj_InitHelpObjectAppear", GameObj_InitHelpObjectAppear},
    {"InitWalkthroughObject", InitWalkthroughObject},
};
