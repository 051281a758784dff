// What the player takes by riding through it. Those that hang higher need the hands in the air.
#include <algorithm>
#include <array>

#include "core/Defs.h"
#include "game/CarData.h"
#include "game/GameVars.h"
#include "game/hud/HudController.h"
#include "objects/InitFunctions.h"
#include "road_racing/player/PlayerPhases.h"
#include "road_racing/things/Hittable.h"
#include "shell/Game.h"

namespace {

// The state keeps a pickup from being given twice, since it stays on the road for a while after it
// is taken.
constexpr int pickup_Waiting = 0, pickup_Taken = 1;

// What sets one sort of pickup apart. Volume and catchHeight come last, so a sort that names
// neither plays at 1 and is caught over a height of 60.
struct Kind {
    void (*give)(GameObj& pickup, GameObj& player);
    std::array<double, 3> tint;  // of the picture, for a moment
    HitReport report;
    double volume = 1;
    double catchHeight = 60;
};

void HitRoadObject_TurboBoost(GameObj&, GameObj& player) {
    player.AddToTurbo(1);
}

void HitRoadObject_Pickup_Cash(GameObj& pickup, GameObj&) {
    // For cash the type is the amount: 1 for the low one, 3 for the high one.
    GameVars::AddToCash(pickup.type);
}

void HitRoadObject_Pickup_Health(GameObj&, GameObj& player) {
    // One more and then cut to 1, so it fills up from any health of 0 or above: 0.25 becomes 1.25,
    // then 1.
    player.health = std::min(player.health + 1, 1.0);
}

void HitRoadObject_Pickup_ColorBonus(GameObj&, GameObj&) {
    ++GameVars::numLevelColorPickups;
}

void HitRoadObject_Pickup_Time(GameObj&, GameObj&) {
    // As many ticks as there are in a second.
    GainTime(int(Defs::fps));
}

// The last two numbers are the volume and the catch height. The volume has to be written out, even
// at 1, to get at the height behind it.
constexpr Kind nitro{
    HitRoadObject_TurboBoost, {50, 30, 5}, {"sfx_pickupnitro", "Total Turbos Collected"}, 1, 160};
// It names no statistic, so DoHitStats counts nothing for it. The same holds for the three below.
constexpr Kind cash{HitRoadObject_Pickup_Cash, {0, 50, 0}, {"sfx_pickupcash"}, 0.5, 160};
constexpr Kind health{HitRoadObject_Pickup_Health, {30, 50, 30}, {"sfx_pickuphealth"}};
constexpr Kind colour{HitRoadObject_Pickup_ColorBonus, {50, 50, 50}, {"sfx_pickupcolor"}};
constexpr Kind second{HitRoadObject_Pickup_Time, {50, 50, 0}, {"sfx_pickuptime"}};

enum class Hangs { Low, High };

// Rivals ride through without taking it. A high pickup that is touched with the hands down stays
// waiting, so it can still be taken if the hands go up in time.
void Take(GameObj& pickup, GameObj& hitter, const Kind& kind, Hangs hangs) {
    if (!hitter.colFlag_isPlayer || pickup.state != pickup_Waiting) return;
    if (hangs == Hangs::High && !GameVars::handsInAir) return;
    kind.give(pickup, hitter);
    Game::hudController.StartGotPickup(kind.tint[0], kind.tint[1], kind.tint[2]);
    kind.report.DoHitSound(kind.volume);
    kind.report.DoHitStats();
    pickup.state = pickup_Taken;
}

// Once taken, every kind flies up just ahead of the bike, for 45 ticks.
void UpdateRoadObject_Pickup_Cash(GameObj& pickup) {
    constexpr double fade = 0.02, faintest = 0.1;
    // Runs before the state is asked, so pickups that were missed are cleared away too.
    pickup.UpdateRemoveBehindPlayer();
    if (pickup.state != pickup_Taken) return;
    const GameObj& player = *GameVars::playerGO;
    // One faster than the player, so it keeps drawing ahead whatever the bike's speed is.
    pickup.MoveAlongRoad(player.GetSpeed() + 1);
    pickup.ypos += pickup.yvel;
    // Negative is up, and it rises faster each tick: from rest by 0, then 5, then 10.
    pickup.yvel -= 5;
    pickup.scale += 0.1;
    pickup.alpha -= fade;
    // The half step allows for rounding. From an alpha of 1, 44 ticks leave about 0.12, which is
    // still above 0.11; the 45th leaves about 0.1 and ends it.
    if (pickup.alpha > faintest + fade / 2) return;
    pickup.alpha = faintest;
    pickup.RemoveObject();
}

// The shared setup of all pickups: the height, the state, what a hit does, and how far it reaches.
void InitPickup(GameObj& pickup, const Kind& kind, Hangs hangs = Hangs::Low, int type = 0) {
    pickup.InitRoadObject();
    pickup.ypos -= hangs == Hangs::High ? 35 : 15;
    pickup.type = type;
    pickup.state = pickup_Waiting;
    // The sort is kept by reference, so it must last as long as the pickup. The constants above
    // do; a temporary would not.
    MakeHittable(pickup, [&kind, hangs](GameObj& go, GameObj& hitter) { Take(go, hitter, kind, hangs); });
    pickup.updateFunction = [&pickup] { UpdateRoadObject_Pickup_Cash(pickup); };

    // It is caught as far as the bike's magnet reaches, which is further on its right.
    const double reach = CarData::turboMagnet;
    // Set after MakeHittable, which fills in the rectangles of the definition. With a magnet of
    // 100 it reaches from -50 to 150 across the road.
    pickup.SetCollisionRect({-reach / 2, -50, 2 * reach, kind.catchHeight});
}

void InitRoadObject_Pickup_TurboBoost(GameObj& go) {
    InitPickup(go, nitro);
}

void InitRoadObject_Pickup_TurboBoost_Air(GameObj& go) {
    InitPickup(go, nitro, Hangs::High, 1);
}

void InitRoadObject_Pickup_Cash(GameObj& go) {
    InitPickup(go, cash, Hangs::Low, 1);
}

// Worth three, and needs the hands in the air.
void InitRoadObject_Pickup_Cash3(GameObj& go) {
    InitPickup(go, cash, Hangs::High, 3);
}

void InitRoadObject_Pickup_Health(GameObj& go) {
    InitPickup(go, health);
}

void InitRoadObject_Pickup_ColorBonus(GameObj& go) {
    InitPickup(go, colour);
}

void InitRoadObject_Pickup_Time(GameObj& go) {
    InitPickup(go, second);
}

}  // namespace

const InitFunctions pickupFunctions{
    {"InitRoadObject_Pickup_TurboBoost", InitRoadObject_Pickup_TurboBoost},
    {"InitRoadObject_Pickup_TurboBoost_Air", InitRoadObject_Pickup_TurboBoost_Air},
    {"InitRoadObject_Pickup_Cash", InitRoadObject_Pickup_Cash},
    {"InitRoadObject_Pickup_Cash3", InitRoadObject_Pickup_Cash3},
    {"InitRoadObject_Pickup_Health", InitRoadObject_Pickup_Health},
    {"InitRoadObject_Pickup_ColorBonus", InitRoadObject_Pickup_ColorBonus},
    {"InitRoadObject_Pickup_Time", InitRoadObject_Pickup_Time},
};
