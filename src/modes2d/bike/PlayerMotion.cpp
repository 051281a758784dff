// The player's tick. The physics world moves the bike; this only changes its velocities.
#include <algorithm>

#include "core/PointMath.h"
#include "core/Utils.h"
#include "core/Vars.h"
#include "game/GameVars.h"
#include "game/Stats.h"
#include "modes2d/bike/SidePlayer.h"
#include "modes2d/bike/definitions/BikeDef.h"
#include "modes2d/bike/tuning/BikeEditor.h"
#include "objects/GameObj.h"
#include "platform/physics/RigidBody.h"

namespace {

constexpr int frameContactTicks = 3, jumpLockTicks = 10, ticksBeforeSlam = 30;
constexpr double wakingNudge = 0.000001;

void CountDown(int& timer) {
    timer = std::max(timer - 1, 0);
}

// Between two tuning variables, by how far the upgrade has come toward that level.
double GetUpgraded(const char* lowest, const char* highest, int upgrade, int level) {
    // With a level of 15, an upgrade of 5 lies a third of the way from the lowest value to the
    // highest.
    return Utils::ScaleTo(Vars::GetVarAsNumber(lowest), Vars::GetVarAsNumber(highest), 0, level,
                          GameVars::GetUpgrade(upgrade));
}

void UpdatePlayerFromPhysics_Editor(RigidBody&) {}

}  // namespace

void SidePlayer::UpdatePlayer() {
    // OnHitPlayer sets this to 3, so one contact counts as ground in the next two updates, at 2
    // and 1, and is over in the third.
    CountDown(bodyHittingFloorTimer);
    CountDown(jumpPressedTimer);
    if (!GameVars::canStart) return;
    // A wreck takes no controls and does no stunts. Its nitro and mine timers stand still as well.
    if (go->state == state_Exploding || go->state == state_Wrecked) return UpdateWreck();
    CountDown(extraTopSpeedTimer);
    CountDown(hitMineTimer);
    if (BikeEditor::active) return HoldForTuning();
    go->PhysicsSetMovable();

    // Comes before all that follows: boost, drive, jump and lean read what it sets.
    ReadControls();
    if (jumpPressed || go->xpos > GameVars::tutorialEndX) GameVars::showingIngameTutorial = false;
    FireBoost();
    go->GetBody().AddVelocity({0, wakingNudge});
    UpdatePlayerInWater();
    // Sets the extra drive and top speed that Drive and LimitSpeed use further down in the same
    // tick.
    UpdateNitro();
    Drive();
    if (wheelHitFloorTimer > 0 || bodyHittingFloorTimer > 0)
        UpdateOnGround();
    else
        UpdateInAir();
    LimitSpeed();
    // Counted down here and not at the top with the others: Drive asks for the full value that a
    // touching wheel has set, and an earlier step down would leave it without drive.
    CountDown(wheelHitFloorTimer);
    Lean();

    stunts.Update(*this);
    stunts.UpdateWheels(*this);
    stunts.UpdateCombos(*this);
    CountDown(stunts.addRotationTimer);
    AddPlayerRecord();
    GenerateTurboParticles();
    TestPlayerUpsideDown();
}

void SidePlayer::OnHitPlayer() {
    // Sensors report hits too, but there is nothing solid in them to stand on.
    if (!go->hitIsSensor) bodyHittingFloorTimer = frameContactTicks;
}

// Held in the air it would gather the speed of a long fall.
void SidePlayer::HoldForTuning() {
    go->updateFromPhysicsFunction = UpdatePlayerFromPhysics_Editor;
    go->dir = 0;
    // The body is set back as well as the object, level and at rest, in every tick of tuning.
    go->SetBodyXForm_Immediate(0, go->xpos, go->ypos, 0);
    go->SetBodyLinearVelocity(0, 0, 0);
    go->SetBodyAngularVelocity(0, 0);
}

void SidePlayer::UpdatePlayerInWater() {
    // Reading the flag clears it, so the wheels must report water again for the next tick. Two
    // wheels in the water slow the bike no more than one.
    if (std::exchange(inwater, false)) go->GetBody().ScaleVelocity(Vars::GetVarAsNumber("water_resistance"));
}

// Only in a tick in which a wheel has touched.
void SidePlayer::Drive() {
    if (wheelHitFloorTimer != GameVars::wheelHitFloorTimerMax) return;
    const double force =
        GetUpgraded("harnside_accel_a", "harnside_accel_b", GameVars::UPGRADE_CAR, 15) * go->scale +
        extraAccel;
    // Braking is the same force backward, so it goes on into reverse. Both controls together
    // cancel out. The force follows the bike's own slope, not the level's horizontal.
    go->GetBody().AddVelocity(Rotated({force * (int(accelDown) - int(decelDown)), 0}, go->dir));
}

void SidePlayer::UpdateOnGround() {
    // Any ground contact ends a slam, and the wait for the next one starts over.
    canSlam = isSlamming = false;
    if (!jumpPressed || jumpPressedTimer > 0) return;
    Stats::Add("Total Jumps", 1);
    const double speed =
        GetUpgraded("harnside_jumpvel_a", "harnside_jumpvel_b", GameVars::UPGRADE_JUMP, 8) * go->scale;
    // Turned by a fixed angle and not by dir, so the jump goes the same way on every slope.
    Push(Rotated({0, -speed}, Utils::DegToRad(Vars::GetVarAsNumber("pradonTest_jump_angle"))));
    go->SFX_OneShot("sfx_jump");
    AddRecordAction(PlayerRecordAction::ACTION_JUMP, 0, 0, 0);
    // Without this the contact that allowed the jump would still count as ground in the ticks
    // after it.
    wheelHitFloorTimer = slamTimer = 0;
    jumpPressedTimer = jumpLockTicks;
}

void SidePlayer::UpdateInAir() {
    RigidBody& body = go->GetBody();
    // Damps the horizontal speed alone, so falling keeps its pace.
    body.SetVelocity({body.GetVelocity().x * Vars::GetVarAsNumber("linear_damping"), body.GetVelocity().y});
    if (!canSlam) {
        // The 31st tick in the air allows the slam. As the test for the button is in the other
        // branch, a press counts from the tick after that.
        canSlam = ++slamTimer > ticksBeforeSlam;
        if (canSlam) slamTimer = 0;
    } else if (!isSlamming && jumpPressed) {
        isSlamming = true;
        slamStartYpos = go->ypos;
    }
    if (isSlamming)
        body.AddVelocity(
            {Vars::GetVarAsNumber("harnside_slamxacc"), Vars::GetVarAsNumber("harnside_slamyacc")});
}

void SidePlayer::LimitSpeed() {
    go->LimitXVelocity_Engine(
        GetUpgraded("harnside_maxvel_a", "harnside_maxvel_b", GameVars::UPGRADE_CAR, 15) + extraTopSpeed);
    // Falling speed has a limit of its own during a slam; otherwise just the horizontal speed is
    // limited here.
    if (isSlamming) go->LimitYVelocity_Engine(Vars::GetVarAsNumber("harnside_slammaxvel"));
}

void SidePlayer::Lean() {
    const double input = GetLeanInput(), step = bikeDef->inputTorqueAccel, most = bikeDef->maxInputTorqueVel;
    // The torque builds up while input lasts and runs back to 0 without it. With a step of 2 and a
    // most of 5, full input gives 2, 4, 5, and letting go gives 3, 1, 0. A weaker input takes
    // longer to reach the same limit.
    currentTorque = input == 0 ? Utils::MoveNumberAtoB(currentTorque, 0, step)
                               : Utils::LimitNumber(-most, most, currentTorque + input * step);
    currentMaxAngVel = bikeDef->maxRotVel;

    RigidBody& body = go->GetBody();
    body.ApplyAngularImpulse(currentTorque);
    const double spin = body.GetAngularVelocity() * Vars::GetVarAsNumber("angvel_slowdown");
    // The mine's spin is added after the limit, so for this tick it may exceed it. Taking it out
    // of the field makes it act once.
    body.SetAngularVelocity(Utils::LimitNumber(-currentMaxAngVel, currentMaxAngVel, spin) +
                            std::exchange(hitMineRotForce, 0));
}

void SidePlayer::Push(Point velocity) {
    go->GetBody().AddVelocity(velocity);
    if (!HasBothWheels()) return;
    // Pushing the frame alone would lose part of the speed to dragging the wheels along on their
    // springs.
    for (GameObj* wheel : bikeWheels) wheel->GetBody().AddVelocity(velocity);
}
