/*
 * Turns what a wheel touches into ground contact for the rider and into particles, sound and
 * camera shake. Setup adds the wheel to the rider's list and hooks three functions to its object.
 * A first contact is weighed as a landing, and a lasting one sprays by speed or, in water, slows
 * the bike. Both kinds can renew wheelHitFloorTimer, on which the rider's drive and jump depend,
 * and tell the stunts which wheel is down. The wheel's own update clears hasLanded, so that one
 * landing is played per tick.
 */
#include "modes2d/bike/PlayerWheel.h"

#include <algorithm>

#include "AudioPackage/Audio.h"
#include "core/Defs.h"
#include "core/PointMath.h"
#include "core/Utils.h"
#include "game/GameVars.h"
#include "level/PolyMaterials.h"
#include "modes2d/bike/SidePlayer.h"
#include "objects/InitFunctions.h"
#include "objects/particles/Particles.h"
#include "physics/SurfaceParameters.h"
#include "physics/terrain/TerrainLines.h"
#include "platform/physics/RigidBody.h"
#include "shell/Game.h"

namespace {

constexpr int state_Attached = 0, state_Separated = 1;

// Downward speeds of a landing: from where it is heard to its loudest, and likewise for the camera's shake.
constexpr double softLanding = 100, hardLanding = 300, softShake = 500, hardShake = 1000;
constexpr double fullSpray = 500;  // the speed at which a wheel throws hardest
constexpr double leastSplash = 0.1;

const SurfaceParameter* GetSurface(const GameObj* ground) {
    // Ground without a material has no surface, and the functions below then throw nothing.
    if (!ground || !ground->polyMaterial) return nullptr;
    return SurfaceParameters::GetByPolyTypeName(ground->polyMaterial->name);
}

void Throw(const SurfaceParameter& surface, Point at, double amount, double chance) {
    // The chance runs from 0 to 1: at 0.25 about one call in four throws something.
    if (Utils::RandBetweenFloat(0, 1) < chance)
        Particles::Add(at.x, at.y).InitSurfaceFX(amount, surface.particleName);
}

void WheelOnSurface_DoDriveParticle(const GameObj* ground, Point at, double amount) {
    const SurfaceParameter* surface = GetSurface(ground);
    // With fullSpray at 500, an amount of 0.2 is a speed of 100. Skidding starts at half that.
    if (surface && amount >= 0.2) Throw(*surface, at, amount, surface->particleFrequency);
}

void WheelOnSurface_DoSkidParticle(const GameObj* ground, Point at, double amount) {
    const SurfaceParameter* surface = GetSurface(ground);
    if (surface && amount >= 0.1) Throw(*surface, at, amount, surface->skidFrequency);
}

void WheelOnSurface_DoLandParticle(const GameObj* ground, Point at, double amount) {
    const SurfaceParameter* surface = GetSurface(ground);
    if (!surface) return;
    // A harder landing moves the count from the first number to the second: between 4 and 10, an
    // amount of 0.5 gives 7.
    const int count =
        ToInt(Utils::ScaleBetween(surface->landAmtOfParticles0, surface->landAmtOfParticles1, amount));
    for (int i = 0; i < count; ++i) Particles::Add(at.x, at.y).InitSurfaceFX(amount, surface->particleName);
}

void Land(const GameObj* ground, Point at, double speed) {
    if (speed <= softLanding) return;
    // A speed of 200 gives 0.5, and 300 or more gives 1.
    const double amount = Utils::ScaleToPreLimit(0, 1, softLanding, hardLanding, speed);
    WheelOnSurface_DoLandParticle(ground, at, amount);
    Audio::OneShot_Random({"sfx_land1", "sfx_land2", "sfx_land3"}, 0, 0.5 * amount);
    // A shake that still runs is not restarted. Its strength goes from 0.1 at a speed of 500 to
    // 0.5 at 1000, so 750 gives 0.3.
    if (speed >= softShake && Game::shakeTimer == 0)
        Game::StartShake(Utils::ScaleToPreLimit(0.1, 0.5, softShake, hardShake, speed));
}

}  // namespace

void PlayerWheel::InitPlayerWheel(GameObj& object) {
    SidePlayer* rider = SidePlayer::Find();
    if (!rider) return;
    PlayerWheel& wheel = object.kind.Add<PlayerWheel>();
    wheel.go = &object;
    wheel.player = rider;
    // The order of these calls decides which wheel is which: the rider takes the first entry for
    // the rear one, so that must be set up first. wheelIndex is not set here.
    rider->bikeWheels.push_back(&object);

    object.name = "player_wheel";
    object.parentObj = rider->go;
    object.state = state_Attached;
    // The rider draws the wheels itself, behind or before its frame.
    object.visible = false;
    // The functions hold a reference to the wheel kept in the object, so they may not outlive it.
    object.onHitFunction = [&wheel](GameObj* other) { wheel.OnHitPlayerWheel(other); };
    object.onHitPersistFunction = [&wheel](GameObj* other) { wheel.OnHitPlayerWheelPersist(other); };
    object.updateFunction = [&wheel] { wheel.UpdatePlayerWheel(); };
}

void PlayerWheel::Wheel_SeparateFromBike() {
    go->onHitFunction = go->onHitPersistFunction = nullptr;
    go->RemovePhysObjJoints();
    go->state = state_Separated;
    go->timer = 10 * Defs::fps;
    go->SetBodyCollisionMask();
}

void PlayerWheel::UpdatePlayerWheel() {
    hasLanded = false;
    if (go->state != state_Separated || --go->timer > 0) return;
    // Has to come before the removal, or the rider's list would keep a pointer to an object that
    // is gone.
    std::erase(player->bikeWheels, go);  // its slot will be another's
    go->RemoveObjectWithBodies();
}

// A wheel that rolls leaves the ground at every corner and meets it again. However steep the way down, that
// is no landing unless the wheel feels the blow.
void PlayerWheel::OnHitPlayerWheel(const GameObj* other) {
    if (go->hitContactPoint_Engine && !hasLanded) {
        const RigidBody& body = go->GetBody();
        // The change of velocity in this physics step, in any direction.
        const double blow = Length(body.GetVelocity() - body.GetVelocityBefore());
        const double fall = player->go->GetBody().GetVelocityBefore().y;
        // The smaller of the two counts. Rolling down a steep slope may give a fall of 400 but a
        // blow of 60, which is too soft to hear; dropping onto level ground with 400 and 350 lands
        // at 350.
        Land(other, *go->hitContactPoint_Engine, std::min(blow, fall));
        hasLanded = true;
    }
    // Outside the condition, as a second piece of ground in the same tick is no new landing but
    // still counts as ground.
    TouchGround(true);
}

void PlayerWheel::OnHitPlayerWheelPersist(const GameObj* other) {
    // The finished state is a higher number than the exploding one, so this holds for a bike past
    // the line too.
    if (player->go->state >= SidePlayer::state_Exploding) return;
    if (const std::optional<Point>& contact = go->hitContactPoint_Engine) {
        const double amount =
            Utils::ScaleToPreLimit(0, 1, 0, fullSpray, Length(player->go->GetBodyLinearVelocity(0)));
        if (player->decelDown)
            WheelOnSurface_DoSkidParticle(other, *contact, amount);
        else
            WheelOnSurface_DoDriveParticle(other, *contact, amount);
    }
    // Lasting contact with water returns before TouchGround, so it does not renew the ground
    // timer.
    if (other && other->collisionType == "water") return WheelInWater(*other);
    TouchGround(false);
}

void PlayerWheel::TouchGround(bool begins) {
    if (go->hitIsSensor) return;
    // Set to the full value, not merely above 0: Drive works in a tick in which it finds exactly
    // this.
    player->wheelHitFloorTimer = GameVars::wheelHitFloorTimerMax;
    if (wheelIndex == 0)
        player->stunts.RearWheelDown(begins);
    else
        player->stunts.FrontWheelDown(begins);
}

void PlayerWheel::WheelInWater(const GameObj& water) {
    const WaterLine* line = water.kind.Find<WaterLine>();
    // About one tick in five makes a splash, at the height of the water's line and not at the
    // wheel.
    if (line && Utils::RandBetweenInt(0, 100) < 20)
        Particles::Add(go->xpos, line->waterHighestPoint).InitWaterSplash();
    player->PlayerInWater();
}

void PlayerWheel::WheelInSand(double x, double y, double amount) {
    if (amount >= leastSplash && Utils::RandBetweenInt(0, 100) < 30)
        Particles::Add(x, y).InitSandSplash(amount);
}

void PlayerWheel::WheelInMud(double x, double y, double amount) const {
    if (wheelIndex == 0 && GameVars::numMudTimesAdded == 0) GameVars::numMudTimesAdded = 1;
    if (amount >= leastSplash) Particles::Add(x, y).InitMudSplash(amount);
}

// Ties the function to the text by which CallInitFunction asks for it.
const InitFunctions wheelFunctions{{"InitPlayerWheel", PlayerWheel::InitPlayerWheel}};
