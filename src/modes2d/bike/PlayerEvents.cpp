// What happens to the side-view bike, and what its recording keeps of that.
#include "core/Utils.h"
#include "core/Vars.h"
#include "game/GameVars.h"
#include "modes2d/bike/SidePlayer.h"
#include "objects/GameObjects.h"
#include "platform/physics/RigidBody.h"
#include "shell/Game.h"

void SidePlayer::PlayerExplode() {
    if (go->state >= state_Exploding) return;
    go->state = state_Exploding;
    Game::CompleteLevel(false);
}

void SidePlayer::UpdateWreck() {
    // This branch passes once, as it moves the state on to wrecked. The explosion appears up to 50
    // pixels from the bike on either axis.
    if (go->state == state_Exploding) {
        constexpr double spread = 50;
        const double x = go->xpos + Utils::RandBetweenFloat(-spread, spread);
        const double y = go->ypos + Utils::RandBetweenFloat(-spread, spread);
        GameObjects::AddObj(x, y, go->zpos - 1).CallInitFunction("InitExplosion");
        Game::StartShake(1);
        go->state = state_Wrecked;
        go->RemovePhysObjJoints();
    }
    // Stands outside the branch, so the recording goes on while the wreck still moves.
    AddPlayerRecord();
}

void SidePlayer::PlayerCrossedLine() {
    // A second touch of the line must not record the action again or overwrite the final time.
    if (go->state == state_Finished) return;
    AddRecordAction(PlayerRecordAction::ACTION_CROSSEDLINE, ToInt(go->xpos), ToInt(go->ypos), 0);
    GameVars::CalculateFinalPositions();
    GameVars::playerFinalTime = GameVars::raceTimer;
    go->state = state_Finished;
}

void SidePlayer::PlayerHitByBullet() {
    // Scales the frame's velocity alone; the wheels' own velocities are left as they are, unlike
    // in Push.
    go->GetBody().ScaleVelocity(Vars::GetVarAsNumber("bullet_resistance"));
}

void SidePlayer::PlayerHitByRock() {
    go->GetBody().ScaleVelocity(Vars::GetVarAsNumber("rock_resistance"));
}

void SidePlayer::PlayerHitMine() {
    constexpr int lockTicks = 10;
    // Further hits within 10 ticks are ignored, or one mine could push the bike several times
    // while they touch.
    if (hitMineTimer > 0) return;
    hitMineTimer = lockTicks;
    const double spin = Utils::RandBetweenFloat(Vars::GetVarAsNumberAt("mineangforce", 0),
                                                Vars::GetVarAsNumberAt("mineangforce", 1));
    // Kept for Lean, which adds it after its own limit on the spin. Either direction is equally
    // likely.
    hitMineRotForce = Utils::RandBool() ? -spin : spin;
    Push({0, -Vars::GetVarAsNumber("mineforce")});
    // Ends the time for which the last wheel contact counts as ground, so that unless something
    // touches again the bike is treated as airborne.
    wheelHitFloorTimer = 0;
    go->SFX_OneShot("sfx_jump_master");
}

// Its back slopes toward both ends, so it may come to rest far from level. Who hops and comes down on it
// again has not got up: he needs the hint most.
void SidePlayer::TestPlayerUpsideDown() {
    // A running count stands in for the contact, so it goes on through a hop. The cosine is
    // negative beyond a quarter turn either way, whatever full turns came before: 100 degrees
    // counts, 80 sets the timer back to 0.
    const bool hasLanded = bodyHittingFloorTimer > 0 || upsideDownTimer > 0;
    upsideDownTimer = hasLanded && std::cos(go->dir) < 0 ? upsideDownTimer + 1 : 0;
}

void SidePlayer::GenerateSmokeParticle() const {
    GameObjects::AddObj(go->xpos, go->ypos, go->zpos - 1).CallInitFunction("InitSmokeParticle");
}

void SidePlayer::AddRecordAction(int action, int x, int y, int data) {
    if (Game::record_player) playerRecording.AddActionAndUseCurrentPosition(action, x, y, data);
}

void SidePlayer::AddPlayerRecord() {
    // An item holds the places of both wheels, so a tick without them adds none.
    if (!Game::record_player || !HasBothWheels()) return;
    // Records where the picture's origin is, not the centre of mass at which the object stands.
    const Point origin = GetPointOnBike({});
    const GameObj &rear = *bikeWheels[0], &front = *bikeWheels[1];
    playerRecording.NewItem() = {.x = origin.x,
                                 .y = origin.y,
                                 .rot = go->dir,
                                 .frame = ToInt(go->frame),
                                 .wheel0_x = rear.xpos,
                                 .wheel0_y = rear.ypos,
                                 .wheel0_rot = rear.dir,
                                 .wheel1_x = front.xpos,
                                 .wheel1_y = front.ypos,
                                 .wheel1_rot = front.dir};
}
