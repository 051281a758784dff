#include "UIPackage/screens/UI_Practice.h"

#include "MissionPackage/MissionType.h"
#include "MissionPackage/Missions.h"
#include "UIPackage/UI.h"
#include "UIPackage/UIX.h"
#include "game/GameVars.h"
#include "game/SaveData.h"
#include "level/Levels.h"

namespace {

constexpr int numPerPage = 12;

void GoBack() {
    SaveData::Save();
    UI::StartTransition("title");
}

void Ride(int levelIndex) {
    GameVars::isPractice = true;
    GameVars::gameMode = MissionType::RR_PRACTICE;
    Levels::currentIndex = levelIndex;
    UI::StartTransition("gamescreen");
}

}  // namespace

void UI_Practice::InitScreen() {
    StartPage("page_practice");
    AddButton("btn_back", GoBack);
    const int unlocked = Missions::GetHighestAvailableMission()->GetCurrentLevelsUnlockedNum();
    for (int i = 0; i < numPerPage; ++i) FillIcon(i, i < unlocked);
    UIX::AddGeneric(Child("generic"));
    StartAnimations();
}

void UI_Practice::FillIcon(int levelIndex, bool unlocked) {
    const std::string icon = "icon" + std::to_string(levelIndex + 1);
    SetFrame(icon + ".bg", levelIndex);
    const Level* level = Levels::GetLevel(levelIndex);
    Write(icon + ".text_info1", level ? level->displayName : "");
    Show(icon + ".lock", !unlocked);
    if (unlocked) AddButton(icon, [levelIndex] { Ride(levelIndex); });
}
