#include "game/GameVars.h"

#include <algorithm>

#include "EditorPackage/RoadEditor/RoadData.h"
#include "MissionPackage/Missions.h"
#include "UIPackage/pages/UIX_PageInstance.h"
#include "core/ByteArray.h"
#include "core/Utils.h"
#include "core/XmlHelper.h"
#include "game/CarData.h"
#include "game/Game_Tollander.h"
#include "shell/Game.h"

void GameVars::ResetEverything() {
    cash = currentScore = highScore = totalFinishes = 0;
    CurrentControlLayoutIndex = 0;
    firstTime = true;
    useFeature = {};
    upgradeLevels = {};
    missionSelectXPos = playerBikeDefIndex = 0;
    numColorsUnlocked = 1;
    numColorPickups = 0;
    genericUnlocks = {};
    difficultyLocks = {false, false, false, true, true};

    isPractice = false;
    gameMode.clear();
    playerName = "yourname";
    currentMatchIndex = 0;
    Game_Tollander::InitRacerProfiles();
    InitColors();
}

void GameVars::InitForLevel() {
    InitNightwellForLevel();
    playerRot = playeryBackgroundYpos = 0;
    playerFinishedRace = handsInAir = false;
    raceStartFlag = true;
    canStart = Game::usedebug;
    playerFinalZ = levelCash = levelScore = numLevelColorPickups = 0;
    racerList.clear();
    allVehicleList.clear();
    playerGO = nullptr;
    InitRollingStart();
}

void GameVars::UpdateForFrame() {
    UpdateNightwellForLevel();
}

int GameVars::GetScoreAward(int place) {
    return std::max(10000 - 1000 * place, 0);
}

void GameVars::AddToCash(int amount) {
    levelCash += amount * Missions::GetCurrentMission().GetCurrentLevelsUnlockedNum();
}

void GameVars::InitColors() {
    cols.clear();
    for (const XmlElement& element : RoadData::GetXML().Children("color"))
        cols.push_back(Utils::UintColorToRGBArray(XmlHelper::GetAttrColorUint(element.Attribute("col"))));
}

void GameVars::DoShopButton(UIX_PageInstance& page, UIX_Instance& button) {
    UIX_Instance* badge = button.Child("newitem");
    if (!badge) return;
    const CarInfo& bike = CarData::GetInfo(0);
    badge->visible = false;
    for (int kind = 0; kind < CarInfo::NUM_UPGRADES; ++kind)
        if (cash >= bike.GetUpgradeCost(kind)) badge->visible = true;
    if (badge->visible) page.gameObjects.AddInstance(badge).InitScaleWobble();
}

void GameVars::ToByteArray(ByteArray& record) {
    record.WriteInt(CurrentControlLayoutIndex);
    record.WriteBoolean(firstTime);
    for (bool feature : useFeature) record.WriteBoolean(feature);
    for (int level : upgradeLevels) record.WriteInt(level);
    for (int number : {cash, currentScore, highScore, missionSelectXPos, playerBikeDefIndex,
                       numColorsUnlocked, numColorPickups, totalFinishes})
        record.WriteInt(number);
    for (bool unlocked : genericUnlocks) record.WriteBoolean(unlocked);
    for (bool locked : difficultyLocks) record.WriteBoolean(locked);
}

void GameVars::FromByteArray(ByteArray& record) {
    constexpr int bikes = 16, highestUpgrade = 16;  // of the side-scrolling modes
    CurrentControlLayoutIndex = std::clamp(record.ReadInt(), 0, NumCurrentControlLayouts - 1);
    firstTime = record.ReadBoolean();
    for (bool& feature : useFeature) feature = record.ReadBoolean();
    for (int& level : upgradeLevels) level = std::clamp(record.ReadInt(), 0, highestUpgrade);
    for (int* number : {&cash, &currentScore, &highScore, &missionSelectXPos, &playerBikeDefIndex,
                        &numColorsUnlocked, &numColorPickups, &totalFinishes})
        *number = std::max(record.ReadInt(), 0);
    playerBikeDefIndex = std::min(playerBikeDefIndex, bikes - 1);
    for (bool& unlocked : genericUnlocks) unlocked = record.ReadBoolean();
    for (bool& locked : difficultyLocks) locked = record.ReadBoolean();
}
