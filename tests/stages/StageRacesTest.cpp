// The balance of the game: whole races on the stages, with the bike that a player has by then.
#include <algorithm>
#include <iostream>
#include <map>

#include "core/FreeRandom.h"
#include "game/Game_Tollander.h"
#include "objects/Camera.h"
#include "platform/Stage.h"
#include "programs/riders/ScriptedRider.h"
#include "programs/riders/Sight.h"
#include "stages/ShippedStages.h"

namespace {

using Rider = PlayerControls (*)(const GameObj& bike);
using Upgrades = std::array<int, CarInfo::NUM_UPGRADES>;

// Places count from 1.
constexpr int lastToQualify = 3;

PlayerControls HoldTheThrottle(const GameObj&) {
    return {.accelerate = true};
}

// Third on every stage before, and the cheapest upgrade whenever there is cash for it.
Upgrades GetUpgradesBefore(int stage) {
    CarInfo bike;
    // GetCashAward is given 2 for the third place. Before stage 0 there has been no race, so there
    // is no cash either.
    int cash = stage * GameVars::GetCashAward(lastToQualify - 1);
    // Takes the kinds in turn and stops at the first one that is too dear, even if another could
    // still be paid. If each cost 100, a cash of 250 would buy the first two kinds and leave 50.
    for (int kind = 0; cash >= bike.GetUpgradeCost(kind); kind = (kind + 1) % CarInfo::NUM_UPGRADES) {
        cash -= bike.GetUpgradeCost(kind);
        bike.IncrementUpgradeLevel(kind);
    }
    return bike.upgradeLevels;
}

// Near enough to catch the eye in a still picture.
bool HasSomethingAhead(const GameObj& bike) {
    // In segments. Things further off are in sight, but don't count as keeping the rider busy.
    constexpr double near = 80;
    return std::ranges::any_of(Sight::LookAhead(bike),
                               [&](const Sighting& it) { return it.z < bike.zpos + near; });
}

// Sends every key as either down or up, so nothing stays pressed from the call before. The
// controls then hold until the next call, which lets callers press less often than they tick.
void Press(const PlayerControls& controls) {
    for (auto [key, down] : {std::pair{KeyReader::KEY_UP, controls.accelerate},
                             {KeyReader::KEY_DOWN, controls.brake},
                             {KeyReader::KEY_X, controls.nitro},
                             {KeyReader::KEY_Z, controls.handsUp}})
        (down ? Stage::keyDown : Stage::keyUp).Send(key);
    Stage::stickMoved.Send(controls.lean, 0);
    // Comes last, so that this frame already sees the keys and the stick sent above.
    KeyReader::UpdateOncePerFrame();
}

// For how long a rival makes less way than its speed would give it: somebody slower is in front of it.
class HeldUpRivals {
public:
    // Call once a tick, before and after it.
    void BeginTick() {
        // The player is noted as well and left out in EndTick.
        for (const GameObj* rival : Game_Tollander::racerList) from[rival] = rival->zpos;
    }
    void EndTick() {
        for (const GameObj* rival : Game_Tollander::racerList) {
            // A rival with a speed of 2 counts as held up when it gets less than 1.94 ahead in the
            // tick. The 3 percent leave room for small losses.
            const bool isHeldUp =
                rival != GameVars::playerGO && rival->zpos - from[rival] < 0.97 * rival->zvel;
            // One free tick starts the count again, so longest is the longest unbroken time, not
            // the sum.
            ticks[rival] = isHeldUp ? ticks[rival] + 1 : 0;
            longest = std::max(longest, ticks[rival]);
        }
    }
    int longest = 0;

private:
    // Keyed by address, so an instance serves one race only: the next one may put other rivals at
    // the same places.
    std::map<const GameObj*, double> from;
    std::map<const GameObj*, int> ticks;
};

class StageRaces : public ShippedStages {
protected:
    // Lead is negative when a rival is in front.
    struct Result {
        int place = 1;
        double seconds = 0;
        double lead = 0;    // over the best rival, in seconds
        double busy = 0;    // share of the time with something in sight
        double heldUp = 0;  // the longest time that a rival spent behind somebody slower, in seconds
    };

    // Sets up a race at its start line and returns the player's bike. The countdown isn't over
    // yet: the caller sets canStart and ends the rolling start. The reference is meant for this
    // race, since the next Start builds the level again.
    static GameObj& Start(int stage, const Upgrades& upgrades, int seed) {
        constexpr int stagesOfADifficulty = 4;
        // Before anything is built, so that the same seed gives the same race.
        FreeRandom::SetSeed(seed);
        Levels::currentIndex = Missions::currentMissionLevelIndex = stage;
        // Whole division: stages 0 to 3 get difficulty 0, 4 to 7 get 1, and 8 to 11 get 2.
        GameVars::currentDifficulty = stage / stagesOfADifficulty;
        CarData::GetPlayerInfo().upgradeLevels = upgrades;
        Game::camera.Reset();
        Game::BuildLevel();
        Game::gameState = Game::gameState_Play;
        Game::pause = false;
        Game::levelTimer = 0;
        Game::InitLevelState(Game::levelState_LevelStart);
        return *GameVars::playerGO;
    }

    // Runs the game's own update without drawing, until the bike is at the finish or 150 seconds
    // have passed. Places and leads are read at that moment, so a rider who never arrives is still
    // ranked.
    static Result Race(int stage, const Upgrades& upgrades, Rider rider, int seed) {
        constexpr int countdown = 90, longest = 150 * fps;
        const GameObj& bike = Start(stage, upgrades, seed);
        int ticks = 0, busyTicks = 0;
        HeldUpRivals heldUp;
        for (; bike.zpos < finish && ticks < longest; ++ticks) {
            // The start is given here after 1.5 seconds. These are part of the result's seconds.
            if (ticks == countdown) {
                GameVars::canStart = true;
                GameVars::ClearRollingStart();
            }
            // The rider decides on every second tick, 30 times a second, and its last controls
            // hold in between.
            if (ticks % 2 == 0) Press(rider(bike));
            // One look stands for ten ticks, which saves most of the searching. The share can come
            // out slightly above 1 when the race ends within such a ten.
            if (ticks % 10 == 0 && HasSomethingAhead(bike)) busyTicks += 10;
            heldUp.BeginTick();
            Game::UpdateGameplay();
            heldUp.EndTick();
        }
        // The lead starts at a value no race reaches and shrinks to the smallest over all rivals.
        // The place isn't named here and keeps its default of 1.
        Result result{.seconds = double(ticks) / fps,
                      .lead = longest,
                      .busy = double(busyTicks) / ticks,
                      .heldUp = double(heldUp.longest) / fps};
        for (const GameObj* rival : Game_Tollander::racerList) {
            if (rival == &bike) continue;
            // Adds 1 for each rival in front.
            result.place += rival->zpos > bike.zpos;
            // The time the rival would need to the bike's place: 240 segments at 2 a tick are 120
            // ticks, or 2 seconds.
            result.lead = std::min(result.lead, (bike.zpos - rival->zpos) / rival->zvel / fps);
        }
        return result;
    }
};

// The parameter is the stage, counted from 0.
class EveryStage : public StageRaces, public testing::WithParamInterface<int> {};
INSTANTIATE_TEST_SUITE_P(All, EveryStage, testing::Range(0, ShippedStages::stages));

}  // namespace

TEST_P(EveryStage, IsAFightThatAGoodRiderGetsThroughInTwoTries) {
    constexpr double aWalkover = 6;  // seconds
    const int stage = GetParam();
    Result result = Race(stage, GetUpgradesBefore(stage), ScriptedRider::Ride, 1);
    // The second try replaces the whole result, so the lead and the busy share below belong to it
    // as well.
    if (result.place > lastToQualify) result = Race(stage, GetUpgradesBefore(stage), ScriptedRider::Ride, 2);
    std::cout << "place " << result.place << " after " << result.seconds << " s, lead " << result.lead
              << " s\n";
    EXPECT_LE(result.place, lastToQualify);
    EXPECT_LT(result.lead, aWalkover);
    EXPECT_GT(result.busy, 2.0 / 3);
}

TEST_P(EveryStage, IsLostByTheThrottleAlone) {
    EXPECT_GT(Race(GetParam(), GetUpgradesBefore(GetParam()), HoldTheThrottle, 1).place, lastToQualify);
}

// Nobody leans and the bike has no upgrades, as only the rivals matter here. Four seeds, because
// one race may happen to go well.
TEST_P(EveryStage, HoldsNoRivalUpForLong) {
    constexpr double tooLong = 2;
    for (int seed = 1; seed <= 4; ++seed)
        EXPECT_LT(Race(GetParam(), {}, HoldTheThrottle, seed).heldUp, tooLong) << "seed " << seed;
}

TEST_F(StageRaces, TheLastStagesAreOutOfReachOfANewBike) {
    // Counted from 0: the tenth and the twelfth stage.
    for (int stage : {9, 11})
        EXPECT_GT(Race(stage, {}, ScriptedRider::Ride, 1).place, lastToQualify) << stage + 1;
}

// Each kind is measured by what it is bought for, on the straight behind the first start line.
TEST_F(StageRaces, EveryUpgradeCanBeFelt) {
    struct Case {
        int kind;
        PlayerControls controls;
        int ticks;
        // Points to the coordinate that shows the gain: zpos for speed and turbo, xpos for
        // turning.
        double GameObj::*way;
        double leastGain;  // segments ahead, or road units aside
    };
    const Case cases[] = {
        {CarInfo::UPGRADE_SPEED, {.accelerate = true}, 240, &GameObj::zpos, 6},
        {CarInfo::UPGRADE_TURBO, {.accelerate = true, .nitro = true}, 240, &GameObj::zpos, 6},
        {CarInfo::UPGRADE_TURNING, {.accelerate = true, .lean = -1}, 40, &GameObj::xpos, 20}};
    for (const Case& c : cases) {
        // Gives the way covered with one upgrade at this level and the others at 0. The seed and
        // the stage are the same each time, so two results differ by the level alone.
        const auto measure = [&](int level) {
            Upgrades upgrades{};
            upgrades[size_t(c.kind)] = level;
            GameObj& bike = Start(0, upgrades, 1);
            GameVars::canStart = true;
            GameVars::ClearRollingStart();
            // At top speed from the first tick, so that getting up to speed doesn't blur the
            // comparison.
            bike.zvel = CarData::maxSpeed;
            // Filled in each case, but used up only where the controls ask for nitro.
            bike.AddToTurbo(1);
            const double from = bike.*c.way;
            Press(c.controls);
            // Only the bike is updated. The rivals and the traffic stand still, and the controls
            // pressed once hold throughout.
            for (int tick = 0; tick < c.ticks; ++tick) bike.updateFunction();
            // Leaning by -1 moves the bike to the side, and only the distance counts.
            return std::abs(bike.*c.way - from);
        };
        // Each level is compared with the one below it, so the last step has to be felt as much as
        // the first.
        for (int level : {1, 8, CarInfo::GetMaxUpgrade(c.kind)})
            EXPECT_GT(measure(level) - measure(level - 1), c.leastGain)
                << "kind " << c.kind << ", level " << level;
    }
}

// On the straight behind the first start line.
TEST_F(StageRaces, ADabOfTheBrakeCostsNextToNothingAndHalfASecondIsFelt) {
    struct Ride {
        double way, slowest;
    };
    // Brakes for the given ticks, then opens the throttle for the rest of four seconds. With 0 it
    // never brakes, which gives the way to compare with.
    const auto ride = [](int brakingTicks) {
        GameObj& bike = Start(0, {}, 1);
        GameVars::canStart = true;
        GameVars::ClearRollingStart();
        bike.zvel = CarData::maxSpeed;
        const double from = bike.zpos;
        double slowest = bike.zvel;
        for (int tick = 0; tick < 4 * fps; ++tick) {
            Press({.accelerate = tick >= brakingTicks, .brake = tick < brakingTicks});
            bike.updateFunction();
            slowest = std::min(slowest, bike.zvel);
        }
        return Ride{bike.zpos - from, slowest};
    };
    constexpr int aDab = 8;
    // Segments lost, divided by segments a tick and ticks a second. At 2 a tick, 3 segments would
    // be 0.025 seconds and pass, 4 would be 0.033 and fail.
    const double lostSeconds = (ride(0).way - ride(aDab).way) / CarData::maxSpeed / fps;
    EXPECT_LT(lostSeconds, 0.03);
    EXPECT_LT(ride(fps / 2).slowest, 0.75 * CarData::maxSpeed);
}

// Flat out through the last stage's hairpins, by a rider who aims at the middle of the road.
TEST_F(StageRaces, TurningUpgradesHoldAFastBikeOnItsLine) {
    const auto getWidestDrift = [](int turning) {
        constexpr int stage = stages - 1;
        Upgrades upgrades = GetUpgradesBefore(stage);
        // Replaces only this kind. The bike stays as fast as the cash allows, so both rides meet
        // the bends at the same top speed.
        upgrades[CarInfo::UPGRADE_TURNING] = turning;
        GameObj& bike = Start(stage, upgrades, 1);
        GameVars::canStart = true;
        GameVars::ClearRollingStart();
        bike.xpos = 0;
        double widest = 0;
        for (int tick = 0; bike.zpos < finish && tick < 100 * fps; ++tick) {
            // The sideways speed that makes up for the push of the bend, plus 3 percent of the way
            // back to the middle.
            const double wanted = bike.GetCarRoadPush_Player(bike.zvel) - bike.xpos * 0.03;
            // A lean is a share of the greatest turning speed. If that were 10, a bike 500 beside
            // the middle and without a push would want -15 and get a full lean of -1. What is cut
            // off here is what lets the bike drift.
            Press({.accelerate = true, .lean = std::clamp(wanted / CarData::maxTurnVel, -1.0, 1.0)});
            bike.updateFunction();
            widest = std::max(widest, std::abs(bike.xpos));
        }
        return widest;
    };
    constexpr double aLane = 200;
    const double unimproved = getWidestDrift(0), halfWay = getWidestDrift(7);
    EXPECT_GT(unimproved - halfWay, aLane);
}
