// Bandits who shoot back along the track until the bike knocks them over, and their bullets, which brake it.
// One kind stands; the other first runs away for five seconds, firing over his shoulder. Mirrored ones shoot
// and run the other way.
#include "AudioPackage/Audio.h"
#include "game/GameVars.h"
#include "modes2d/bike/SidePlayer.h"
#include "modes2d/things/Things.h"
#include "modes2d/things/hazards/Explosions.h"
#include "objects/GameObjects.h"
#include "objects/InitFunctions.h"
#include "physics/PhysicsBase.h"

namespace {

enum State { Waiting, Aiming, Firing, KnockedOver = 10 };
enum Type { Standing, Running };
enum Frame { ReadyFrame, FiringFrame, RecoilFrame, FallingFrame };

constexpr double sight = 800;
constexpr Point muzzle{-23, -44};
constexpr double runningSpeed = 5, bulletSpeed = 5;  // pixels a tick
constexpr int firingTicks = 3, aimingTicks = 60, runningTicks = 300, fallingTicks = 120;

// A runner's frames are those of his stride.
void ShowPose(GameObj& go, Frame pose) {
    if (go.type == Standing) go.frame = pose;
}

void Fire(GameObj& go) {
    ShowPose(go, FiringFrame);
    const Point at = go.GetPlacement().Apply(muzzle);
    PhysicsBase::AddPhysObjAt("bullet", at.x, at.y, 0, 1, "", "", false, go.xflip);
    if (go.type == Standing) go.SFX_OneShot("sfx_gunshot");
    go.timer = firingTicks;
    go.state = Firing;
}

void Act(GameObj& go) {
    switch (go.state) {
        case Waiting:
            go.frame = ReadyFrame;
            if (!Things::IsPlayerWithin(go, sight)) return;
            go.state = Aiming;
            go.state1 = 1;
            go.timer = 0;
            return;
        case Aiming:
            ShowPose(go, ReadyFrame);
            if (Things::CountDown(go.timer)) Fire(go);
            return;
        case Firing:
            ShowPose(go, FiringFrame);
            if (!Things::CountDown(go.timer)) return;
            ShowPose(go, RecoilFrame);
            go.timer = aimingTicks;
            go.state = Aiming;
            return;
        case KnockedOver:
            go.frame = FallingFrame;
            go.ypos += go.yvel;
            go.yvel += 0.5;
            if (Things::CountDown(go.timer)) go.RemoveObject();
            return;
    }
}

// One who was knocked over flies on, but neither finds the ground again nor gets up to shoot.
void Run(GameObj& go) {
    go.xpos += go.xvel;
    if (go.state == KnockedOver) return;
    go.RaycastBelow(true);
    go.CycleAnimation();
    go.SetBodyXForm(0, go.xpos, go.ypos, go.dir);
    if (!Things::CountDown(go.timer1)) return;
    go.type = Standing;
    go.state = Aiming;
    go.SetBodyLinearVelocity(0, 0, 0);
    Things::SetSprite(go, "BaddieWithGun");
}

void UpdateBaddieWithGun(GameObj& go) {
    const GameObj* player = GameVars::playerGO;
    if (!player) return;
    if (player->state >= SidePlayer::state_Exploding) return Things::SetSprite(go, "BaddieWithGun");
    Act(go);
    if (go.type == Running && go.state1 == 1) Run(go);
    if (Things::IsLeftBehind(go)) go.RemoveObjectWithBodies();
}

void OnHitBaddie(GameObj& go, const GameObj* other) {
    if (go.state == KnockedOver || !Things::IsPlayer(other)) return;
    go.state = KnockedOver;
    go.timer = fallingTicks;
    go.yvel = -5;
    if (go.type == Running) Things::SetSprite(go, "BaddieWithGun");  // a stride has no picture of a fall
    Audio::OneShot("sfx_manjump");
    go.RemovePhysObj();
}

void InitBaddieWithGun(GameObj& go) {
    go.PhysicsSetStationary();
    go.updateFunction = [&go] { UpdateBaddieWithGun(go); };
    go.onHitFunction = [&go](GameObj* other) { OnHitBaddie(go, other); };
    go.type = Standing;
}

void InitBaddieWithGun_Running(GameObj& go) {
    InitBaddieWithGun(go);
    go.type = Running;
    go.xvel = go.xflip ? -runningSpeed : runningSpeed;
    go.timer1 = runningTicks;
    go.frameVel = 0.5;
}

void UpdateBullet(GameObj& go) {
    go.SetBodyXForm(0, go.xpos, go.ypos, go.dir);
    go.xpos += go.xvel;
    const bool isSpent = Things::CountDown(go.timer) && go.IsOutOfSight(0);
    if (isSpent || Things::IsLeftBehind(go)) go.RemoveObjectWithBodies();
}

// It may meet several shapes of the bike in one step, and strikes once.
void OnHitBullet(GameObj& go, const GameObj* other) {
    if (go.killed || !Things::IsPlayer(other)) return;
    if (SidePlayer* player = SidePlayer::Of(other)) player->PlayerHitByBullet();
    InitBulletHitExplosion(GameObjects::AddObj(go.xpos, go.ypos, go.zpos - 1));
    go.RemoveObjectWithBodies();
}

void InitBullet(GameObj& go) {
    go.name = "bullet";
    go.PhysicsSetStationary();
    go.timer = 120;
    go.xvel = go.xflip ? bulletSpeed : -bulletSpeed;
    go.updateFunction = [&go] { UpdateBullet(go); };
    go.onHitFunction = [&go](GameObj* other) { OnHitBullet(go, other); };
}

}  // namespace

const InitFunctions gunmanFunctions{
    {"InitBaddieWithGun", InitBaddieWithGun},
    {"InitBaddieWithGun_Running", InitBaddieWithGun_Running},
    {"InitBullet", InitBullet},
};
