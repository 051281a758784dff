// What throws the bike into the air: mines in the ground, the helicopter's bombs, and the blast of one that
// has missed.
#include "AudioPackage/Audio.h"
#include "modes2d/bike/SidePlayer.h"
#include "modes2d/things/Things.h"
#include "modes2d/things/hazards/Explosions.h"
#include "objects/GameObjects.h"
#include "objects/InitFunctions.h"
#include "physics/PhysicsBase.h"

namespace {

// No Init function below sets a state, so the handlers count on an object that arrives with state
// 0, Armed.
enum State { Armed, Spent };

constexpr int blastTicks = 20;

// Marks the object Spent before removing it, so a further contact fails the Armed check of both
// hit handlers and the player is thrown once.
void Explode(GameObj& go, const GameObj* other) {
    if (SidePlayer* player = SidePlayer::Of(other)) player->PlayerHitMine();
    go.state = Spent;
    go.RemoveObjectWithBodies();
    InitMineExplosion(GameObjects::AddObj(go.xpos, go.ypos, go.zpos - 1));
}

void OnHitMine(GameObj& go, const GameObj* other) {
    if (go.state != Armed || !Things::IsPlayer(other)) return;
    Explode(go, other);
    Audio::OneShot("sfx_mine");
}

void UpdateMine(GameObj& go) {
    go.frame = 0;
}

void InitMine(GameObj& go) {
    go.updateFunction = [&go] { UpdateMine(go); };
    go.onHitFunction = [&go](GameObj* other) { OnHitMine(go, other); };
}

// Anything solid sets a bomb off, not just the player. A miss leaves a "mine_bomb_explode" object
// on the spot, which can still catch a bike that rides into it; a direct hit leaves none, or the
// player could be hit twice.
void OnHitMineBomb(GameObj& go, const GameObj* other) {
    if (go.state != Armed || !other) return;
    if (!Things::IsPlayer(other)) PhysicsBase::AddPhysObjAt("mine_bomb_explode", go.xpos, go.ypos);
    Explode(go, other);
}

void UpdateMineBomb(GameObj& go) {
    go.frame = 0;
}

void InitMineBomb(GameObj& go) {
    go.updateFunction = [&go] { UpdateMineBomb(go); };
    go.onHitFunction = [&go](GameObj* other) { OnHitMineBomb(go, other); };
}

void UpdateMineBombExplode(GameObj& go) {
    if (Things::CountDown(go.timer)) go.RemoveObjectWithBodies();
}

// The blast is an unseen body that lasts blastTicks updates. It borrows the mine's hit handler, so
// contact with the ground is ignored and the player's touch ends it early.
void InitMineBombExplode(GameObj& go) {
    go.visible = false;
    go.timer = blastTicks;
    go.GetBody().gravityScale = 0;  // or it would sink into the ground on which it burns
    go.updateFunction = [&go] { UpdateMineBombExplode(go); };
    go.onHitFunction = [&go](GameObj* other) { OnHitMine(go, other); };
}

}  // namespace

const InitFunctions mineFunctions{
    {"InitMine", InitMine},
    {"InitMineBomb", InitMineBomb},
    {"InitMineBombExplode", InitMineBombExplode},
};
