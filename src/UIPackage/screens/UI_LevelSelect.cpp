#include "UIPackage/screens/UI_LevelSelect.h"

#include <algorithm>

#include "MissionPackage/Missions.h"
#include "UIPackage/UI.h"
#include "UIPackage/UIX.h"
#include "core/Utils.h"
#include "game/GameVars.h"
#include "game/LevelResults.h"
#include "game/SaveData.h"
#include "level/Levels.h"

namespace {

constexpr int numPerPage = 12;
constexpr int firstEndOfRun = 10;  // from here on the route has no stage

void GoBack() {
    SaveData::Save();
    UI::StartTransition("title");
}

// Goes on with the run, on the stage to which the last race has led.
void GoOn() {
    GameVars::isPractice = false;
    if (!LevelResults::wasSuccessful)
        UI::StartTransition("title");
    else
        UI::StartTransition(Levels::currentIndex >= firstEndOfRun ? "gamecomplete" : "gamescreen");
}

void Race(int levelIndex) {
    constexpr int levelsOfDifficulty = 4, hardest = 2;
    GameVars::isPractice = false;
    Levels::currentIndex = Missions::currentMissionLevelIndex = levelIndex;
    GameVars::currentDifficulty = std::min(levelIndex / levelsOfDifficulty, hardest);
    UI::StartTransition("gamescreen");
}

}  // namespace

void UI_LevelSelect::InitScreen() {
    StartPage("page_levelselect");
    AddButton("btn_back", GoBack);
    AddButton("buttonNext", GoOn);
    AddShopButton("btn_shop", "levelselect");
    for (int i = 0; i < numPerPage; ++i) FillIcon(i);
    UIX::AddGeneric(Child("generic"));
    StartAnimations();
}

void UI_LevelSelect::FillIcon(int levelIndex) {
    const std::string icon = "icon" + std::to_string(levelIndex + 1);
    static const Level closed;
    const Level* level = Levels::GetLevel(levelIndex);
    if (!level) level = &closed;

    SetFrame(icon + ".levelIcon", levelIndex);
    Write(icon + ".text_info1", level->complete ? "Best: " + Utils::GetCardinalString(level->bestPlace) : "");
    if (level->complete)
        ShowStars(icon, level->rating);
    else
        HideStars(icon);
    Show(icon + ".lock", !level->available);
    if (level->available) AddButton(icon, [levelIndex] { Race(levelIndex); });

    Show(icon + ".newicon", level->newlyAvailable);
    if (level->newlyAvailable) pageInst->gameObjects.AddInstance(Child(icon + ".newicon")).InitWobble();
}
