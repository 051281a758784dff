/*
 * Resets the game's state at different depths, for a new player, a level and a frame, and works
 * out prizes and the shop's badge. The start of a level leaves the cash, the run's score and the
 * settings alone. InitForLevel must run before the riders enter, since it empties their lists, and
 * InitForLevel_PostObjects once they are in.
 */
#include "game/GameVars.h"

#include <algorithm>
#include <cstdint>
#include <limits>

#include "MissionPackage/Missions.h"
#include "UIPackage/UIX.h"
#include "game/CarData.h"
#include "game/Game_Tollander.h"
#include "level/Levels.h"

namespace {

// The sum is made in 64 bits, where two ints can't overflow, and then capped: 2147483000 + 1000
// stops at 2147483647. There is no lower limit.
int AddAsFarAsItGoes(int sum, int amount) {
    return int(std::min<int64_t>(int64_t(sum) + amount, std::numeric_limits<int>::max()));
}

}  // namespace

void GameVars::ResetEverything() {
    highScore = cash = currentScore = 0;
    totalFinishes = 0;
    CurrentControlLayoutIndex = 0;
    firstTime = true;
    isPractice = false;
    gameMode.clear();
    playerName = "yourname";

    Game_Tollander::InitRacerProfiles();
    InitCaskellOnce();
    InitExternalObjects();
    InitColors();
    ResetUnlocks();
    ResetLevelOrder();
    ResetCollectables();
    ResetRider();
    takingADump = false;
}

void GameVars::InitForLevel() {
    InitNightwellForLevel();
    playerRot = playeryBackgroundYpos = 0;
    playerFinishedRace = handsInAir = doingFastForward = false;
    playerFinalZ = levelCash = levelScore = 0;
    // The lists hold bare pointers. BuildLevel clears the objects right after this, so a pointer
    // kept here would outlive its rider.
    racerList.clear();
    allVehicleList.clear();
    playerGO = nullptr;

    InitCollectablesForLevel();
    InitSideViewForLevel();
    InitBoostsForLevel();
    InitStartForLevel();
}

void GameVars::InitForLevel_PostObjects() {
    FindMarkers();
    CalculateNumLevelCoinsCollected();
}

void GameVars::InitForFrame() {
    numHierarchiesRendered = numHierarchiesClipped = numWaterTimesAdded = numMudTimesAdded = 0;
}

void GameVars::UpdateForFrame() {
    UpdateCashPickupTimer();
    UpdateNightwellForLevel();
}

void GameVars::Earn(int money, int score) {
    cash = AddAsFarAsItGoes(cash, money);
    currentScore = AddAsFarAsItGoes(currentScore, score);
}

int GameVars::GetScoreAward(int place) {
    return std::max(10000 - 1000 * place, 0);
}

// At level index 2 the base is 200: the leader gets 4000, each further place 400 less, and place
// 10 nothing.
int GameVars::GetCashAwardOld(const Level& level, int place) {
    const int base = 100 + 50 * Levels::GetLevelIndexById(level.id);
    return std::max(base * 20 - place * base * 2, 0);
}

int GameVars::GetPlaceCash(int place) {
    // Places outside the table take its nearest end, so place 7 pays 100 like place 5.
    constexpr std::array prizes{1000, 600, 400, 300, 200, 100};
    return prizes[size_t(std::clamp(place, 0, int(prizes.size()) - 1))];
}

void GameVars::AddToCash(int amount) {
    levelCash += amount * Missions::GetCurrentMission().currentLevelsUnlockedNum();
}

void GameVars::DoShopButton(UIX_PageInstance& page, UIX_Instance& button) {
    UIX_Instance* badge = button.Child("newitem");
    if (!badge) return;
    const CarInfo& bike = CarData::GetInfo(0);
    // Hidden first, then shown if the cash covers the next level of at least one upgrade. At level
    // 3 that takes 4000.
    badge->visible = false;
    for (int kind = 0; kind < CarInfo::NUM_UPGRADES; ++kind)
        if (cash >= bike.GetUpgradeCost(kind)) badge->visible = true;
    if (badge->visible) page.gameObjects.AddInstance(badge).InitScaleWobble();
}
