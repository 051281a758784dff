#include "modes2d/bike/Stunts.h"

#include <algorithm>
#include <cmath>
#include <numbers>

#include "core/Defs.h"
#include "core/Utils.h"
#include "core/Vars.h"
#include "game/GameVars.h"
#include "game/Stats.h"
#include "modes2d/bike/SidePlayer.h"
#include "modes2d/bike/definitions/BikeDefs.h"
#include "objects/GameObj.h"
#include "objects/particles/Particles.h"
#include "physics/PhysicsBase.h"

namespace {

constexpr double pi = std::numbers::pi;

// A stunt must last longer than these.
constexpr int rearWheelieMinTime = 30, frontWheelieMinTime = 30, upsideDownMinTime = 30, airMinTime = 30;
constexpr int wheelOffGroundStillThinksItsOnGroundTime = 15;
constexpr int comboTicks = 100, rotationTicks = 100;
constexpr double specialStuntModifier = 1.2;

void UpdateWheelTimers(int& onFloorTimer, int& downTimer) {
    onFloorTimer = std::max(onFloorTimer - 1, 0);
    downTimer = onFloorTimer > 0 ? downTimer + 1 : 0;
}

void AddTime(int ticks, int& total, int& best) {
    total += ticks;
    best = std::max(best, ticks);
}

double PerSecond(const char* variable, int ticks) {
    return ticks / Defs::fps * Vars::GetVarAsNumber(variable);
}

void PayForRoll(const GameObj& bike) {
    constexpr int cash = 50, popupFrame = 6;
    Particles::Add(bike.xpos, bike.ypos - 10).InitInfoPopup("Popups", popupFrame);
    GameVars::AddToCash(cash);
    PhysicsBase::AddPhysObjAt("boostbomb", bike.xpos, bike.ypos);
    Stats::Add("Total Rolls", 1);
}

}  // namespace

std::string_view Stunts::GetStuntDisplayName(int kind) {
    constexpr std::string_view names[STUNT_MAX + 1] = {"None",        "Rear Wheelie",   "Front Wheelie",
                                                       "Back Roll",   "Forward Roll",   "Air Time",
                                                       "Upside Down", "Perfect Landing"};
    return kind >= 0 && kind <= STUNT_MAX ? names[kind] : "";
}

bool Stunts::IsSpecialStunt(int kind) {
    const BikeDef* bike = BikeDefs::GetPlayerBike();
    return bike && bike->specialStunt == kind;
}

void Stunts::Reset() {
    ResetWhenDead();
    StuntTotals::operator=({});
    canUseStunts = true;
}

void Stunts::ResetWhenDead() {
    StuntAttempt::operator=({});
}

void Stunts::WheelDown(int& onFloorTimer, int& goodLandingTimer, bool begins) {
    onFloorTimer = wheelOffGroundStillThinksItsOnGroundTime;
    goodLandingTimer = begins ? 0 : goodLandingTimer + 1;
    TestGoodLanding();
    playerRotMode = playerRotCount = 0;
}

// Perfect when the second wheel touches within a step of the first.
void Stunts::TestGoodLanding() {
    constexpr int tooLate = 2;
    const bool rearIsFresh = goodLandingTimer0 < tooLate, frontIsFresh = goodLandingTimer1 < tooLate;
    if (!canDoPerfectLanding || rearIsFresh != frontIsFresh) return;
    if (rearIsFresh) StuntDone("perfect_landing");
    canDoPerfectLanding = false;
}

void Stunts::UpdateWheels(SidePlayer& rider) {
    player = &rider;
    UpdateWheelTimers(rearWheelOnFloorTimer, rearWheelDownTimer);
    UpdateWheelTimers(frontWheelOnFloorTimer, frontWheelDownTimer);

    if (frontWheelOnFloorTimer == 0 && rearWheelOnFloorTimer > 1) ++rearWheelieTimer;
    if (frontWheelOnFloorTimer > 0 && rearWheelieTimer > rearWheelieMinTime) CompleteRearWheelie();
    isDoingRearWheelie = rearWheelieTimer > rearWheelieMinTime;

    if (rearWheelOnFloorTimer == 0 && frontWheelOnFloorTimer > 1) ++frontWheelieTimer;
    if (rearWheelOnFloorTimer > 0 && frontWheelieTimer > frontWheelieMinTime) CompleteFrontWheelie();
    isDoingFrontWheelie = frontWheelieTimer > frontWheelieMinTime;

    isDoingAir = rearWheelDownTimer == 0 && frontWheelDownTimer == 0 && ++airTime > airMinTime;
    if (isDoingAir) StopWheelies();
}

void Stunts::CompleteRearWheelie() {
    AddTime(rearWheelieTimer, levelWheelieTime, bestRearWheelieTime);
    Complete(STUNT_REARWHEELIE, "rear_wheelie", PerSecond("stuntvalue_rearwheelie", rearWheelieTimer));
    StopWheelies();
}

void Stunts::CompleteFrontWheelie() {
    AddTime(frontWheelieTimer, levelFrontWheelieTime, bestFrontWheelieTime);
    Complete(STUNT_FRONTWHEELIE, "front_wheelie", PerSecond("stuntvalue_frontwheelie", frontWheelieTimer));
    StopWheelies();
}

void Stunts::StopWheelies() {
    StopRearWheelie();
    StopFrontWheelie();
}

void Stunts::Update(SidePlayer& rider) {
    player = &rider;
    if (!canUseStunts) return;
    oldPlayerRot = rider.go->oldDir;
    playerRot = rider.go->dir;
    const double angle = Utils::NormalizeRot(playerRot);
    UpdateUpsideDown(Utils::RadToDeg(angle));
    UpdateRolls(Utils::NormalizeRot(oldPlayerRot), angle);
}

void Stunts::UpdateUpsideDown(double degrees) {
    const bool isInverted = degrees > 120 && degrees < 240;
    isDoingUpsideDown = isInverted && ++playerUpsideDownCounter > upsideDownMinTime;
    if (isDoingUpsideDown) StopWheelies();
    if (isInverted) return;

    const int ticks = std::exchange(playerUpsideDownCounter, 0);
    if (ticks <= upsideDownMinTime) return;
    AddTime(ticks, levelUpsideDownTime, bestUpsideDownTime);
    Complete(STUNT_UPDSIDEDOWN, "invert", PerSecond("stuntvalue_upsidedown", ticks));
}

// A roll counts as the bike passes upside down; the next of its chain, a whole turn further the same way.
void Stunts::UpdateRolls(double from, double to) {
    if (std::abs(to - pi) >= 0.5) return;
    const int way = int(from < pi && to >= pi) - int(from > pi && to <= pi);
    if (way == 0) return;
    if (playerRotMode == 0) {
        playerRotMode = way;
        multiRollCount = multiFrontRollCount = multiBackRollCount = 0;
    } else if (way != playerRotMode || way * (playerRot - playerRotLeaveGround) <= 0) {
        return;
    }
    playerRotLeaveGround = playerRot + way * pi;
    CompleteRoll();
}

void Stunts::CompleteRoll() {
    ++playerRotCount;
    canDoPerfectLanding = true;
    addRotationTimer = rotationTicks;
    if (playerRotMode > 0) {
        ++levelFrontRolls;
        highestFrontMultiRoll = std::max(highestFrontMultiRoll, ++multiFrontRollCount);
        Complete(STUNT_FORWARDROLL, "forward_roll",
                 playerRotCount * Vars::GetVarAsNumber("stuntvalue_frontloop"));
    } else {
        ++levelBackRolls;
        highestBackMultiRoll = std::max(highestBackMultiRoll, ++multiBackRollCount);
        Complete(STUNT_BACKROLL, "backward_roll",
                 playerRotCount * Vars::GetVarAsNumber("stuntvalue_backloop"));
    }
    highestMultiRoll = std::max(highestMultiRoll, ++multiRollCount);
    PayForRoll(*player->go);
    StopWheelies();
}

void Stunts::Complete(int kind, const std::string& name, double amount) {
    player->AddToBoost(IsSpecialStunt(kind) ? amount * specialStuntModifier : amount);
    ++totalStunts;
    StuntDone(name);
}

void Stunts::StuntDone(const std::string& name) {
    if (comboTimer == 0) InitCombos();
    combo.push_back(name);
    comboTimer = comboTicks;
}

void Stunts::UpdateCombos(SidePlayer& rider) {
    player = &rider;
    if (comboTimer > 0) --comboTimer;
}
