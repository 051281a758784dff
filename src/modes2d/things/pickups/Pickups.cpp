// Nitro and cash to pick up, the bomb that drops nitro, and the place where the tutorial shows.
#include "AudioPackage/Audio.h"
#include "PlayerRecordPackage/PlayerRecordAction.h"
#include "core/Utils.h"
#include "core/Vars.h"
#include "game/GameVars.h"
#include "modes2d/bike/SidePlayer.h"
#include "modes2d/things/Things.h"
#include "objects/InitFunctions.h"
#include "objects/particles/Particles.h"
#include "physics/PhysicsBase.h"
#include "shell/Game.h"

namespace {

enum State { Waiting, Collected = 10 };

constexpr int nitroPopup = 3;  // the frames before it are the three amounts of cash

// True when this touch takes it.
bool Collect(GameObj& go, const GameObj* other, int popup) {
    // The bike may touch with more than one body, and the Collected state lets just the first
    // contact pay out. The callers rely on this and give their reward only after a true result.
    if (go.state == Collected || !Things::IsPlayer(other)) return false;
    go.RemoveObjectWithBodies();
    Audio::OneShot("sfx_pickup_nitro");
    Particles::Add(go.xpos, go.ypos - 10).InitInfoPopup("Popups", popup);
    go.state = Collected;
    return true;
}

// The boost is credited before the player is looked up. With no player found, the boost stays, but
// nothing is recorded or fired.
void OnHitBoostPickup(GameObj& go, const GameObj* other) {
    if (!Collect(go, other, nitroPopup)) return;
    GameVars::AddToBoost();
    SidePlayer* player = SidePlayer::Find();
    if (!player) return;
    player->AddRecordAction(PlayerRecordAction::ACTION_HITNITRO, ToInt(go.xpos), ToInt(go.ypos),
                            go.listIndex);
    player->boostPressed = true;  // no key fires nitro
}

void UpdateBoostPickup(GameObj& go) {
    if (go.state == Collected) go.visible = false;
}

void InitBoostPickup(GameObj& go) {
    go.updateFunction = [&go] { UpdateBoostPickup(go); };
    go.onHitFunction = [&go](GameObj* other) { OnHitBoostPickup(go, other); };
    Things::SleepUntilPlayerIsNear(go);
}

// It may land on several shapes at once, and still holds only one bottle.
void OnHitBoostBomb(GameObj& go, const GameObj* other) {
    constexpr int puffs = 10;
    // The first contact with anything breaks the bomb; `killed` turns away the others, which could
    // otherwise each leave a bottle.
    if (!other || go.killed) return;
    // The bottle appears 30 above the point of impact, since y grows downward, and is created as
    // fixed so that it waits there.
    PhysicsBase::AddPhysObjAt("pickup_boost", go.xpos, go.ypos - 30, 0, 1, "fixed=true");
    for (int i = 0; i < puffs; ++i) Particles::Add(go.xpos, go.ypos).InitSmoke("SmokeParticle");
    go.RemoveObjectWithBodies();
}

void InitBoostBomb(GameObj& go) {
    go.onHitFunction = [&go](GameObj* other) { OnHitBoostBomb(go, other); };
    const double forward =
        Utils::RandBetweenFloat(Vars::GetVarAsNumber("boostbomb_x0"), Vars::GetVarAsNumber("boostbomb_x1"));
    const double upward =
        Utils::RandBetweenFloat(Vars::GetVarAsNumber("boostbomb_y0"), Vars::GetVarAsNumber("boostbomb_y1"));
    const Point velocity = Things::GetPlayerVelocity();
    // The throw is added to the player's own velocity, so the bomb lands ahead of a moving bike. A
    // player at (10, 2) with 3 forward and 5 upward gives (13, -3), and a negative y is up.
    go.SetBodyLinearVelocity(0, velocity.x + forward, velocity.y - upward);
}

void OnHitCashPickup(GameObj& go, const GameObj* other) {
    // The cash level serves as the popup's frame and also sets the amount. It is raised last, so
    // the popup and the cash paid belong to the same level; raising it earlier would show one
    // amount and pay another.
    if (!Collect(go, other, GameVars::cashPickupLevel)) return;
    GameVars::AddToCash(GameVars::GetCashFromLevel());
    ++GameVars::numCashPickups;
    GameVars::StartCashPickupTimer();
    GameVars::IncrementCashLevel();
}

void UpdateCashPickup(GameObj& go) {
    if (go.state == Collected) go.visible = false;
}

void InitCashPickup(GameObj& go) {
    // Counted as the level's objects are set up, whether or not the bike ever gets there, while
    // numCashPickups grows only on collection.
    ++GameVars::totalCashPickups;
    go.updateFunction = [&go] { UpdateCashPickup(go); };
    go.onHitFunction = [&go](GameObj* other) { OnHitCashPickup(go, other); };
    Things::SleepUntilPlayerIsNear(go);
}

void OnHitTutorialPickup(GameObj& go, const GameObj* other) {
    if (!Things::IsPlayer(other)) return;
    GameVars::showingIngameTutorial = true;
    GameVars::tutorialEndX = go.startx;
    // Dropping the handler makes this work once; the object itself stays.
    go.onHitFunction = {};
}

// GetParams has to run first, as GetParamNumber reads what it has parsed. `startx` is not a start
// here but the place where the tutorial ends: at 5000 with a help_distance of 400 it is 5400.
void InitTutorialPickup(GameObj& go) {
    Utils::GetParams(go.initParams);
    go.startx = go.xpos + Utils::GetParamNumber("help_distance", 1000);
    go.onHitFunction = [&go](GameObj* other) { OnHitTutorialPickup(go, other); };
    // Hidden in normal play, yet it can still be touched.
    go.visible = Game::usedebug;
    Things::SleepUntilPlayerIsNear(go);
}

}  // namespace

const InitFunctions pickupFunctions{
    {"InitBoostPickup", InitBoostPickup},
    {"InitBoostBomb", InitBoostBomb},
    {"InitCashPickup", InitCashPickup},
    {"InitTutorialPickup", InitTutorialPickup},
};
