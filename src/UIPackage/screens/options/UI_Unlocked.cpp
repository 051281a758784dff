#include "UIPackage/screens/options/UI_Unlocked.h"

#include "MissionPackage/Missions.h"
#include "UIPackage/UI.h"
#include "UIPackage/UIX.h"
#include "UIPackage/screens/UI_LevelComplete.h"
#include "core/Numbers.h"
#include "game/Game_Tollander.h"
#include "game/LevelResults.h"
#include "level/Levels.h"

namespace {

void GoOn() {
    UI_LevelComplete::dontShowAd = false;
    UI::StartTransition("levelcomplete");
}

}  // namespace

void UI_Unlocked::InitScreen() {
    StartPage();
    AddButton("buttonNext", GoOn);
    pageInst->InitTimelines();
    Write("text_info2", "");
    FillGrids();
    if (LevelResults::unlockedNewMission)
        Write("text_info1",
              Numbered("Congrats, You Completed Challenge ", Missions::currentMissionIndex + 1));
    Show("levelTop", false);
    Show("characterTop", false);

    const Level* level = Levels::GetLevel(LevelResults::unlockedNewLevelIndex);
    if (LevelResults::unlockedNewLevel && level) {
        FlyIn(Numbered("level", LevelResults::unlockedNewLevelIndex + 1), "levelTop", ".level", 5);
        Write("text_info2", level->displayName + " Unlocked!");
    }
    const int racer = LevelResults::unlockedNewRacerIndex + 1;  // the player is the first
    if (LevelResults::unlockedNewRacer && racer < std::ssize(Game_Tollander::racerProfiles)) {
        FlyIn(Numbered("character", racer), "characterTop", ".character.icon", 3);
        Write("text_info2", Game_Tollander::GetRacerProfile(racer).GetName() + " Unlocked!");
    }
    pageInst->gameObjects.Update();
}

void UI_Unlocked::FillGrids() {
    const Mission& mission = Missions::GetCurrentMission();
    for (int i = 0; Child(Numbered("level", i + 1)); ++i) {
        const std::string card = Numbered("level", i + 1);
        Show(card, i < std::ssize(Levels::list));
        SetFrame(card + ".level", i);
        Show(card + ".lock", i >= mission.currentLevelsUnlockedNum());
    }
    for (int i = 1; i < std::ssize(Game_Tollander::racerProfiles); ++i) {
        const std::string card = Numbered("character", i);
        SetFrame(card + ".character.icon", i);
        Show(card + ".lock", i >= mission.currentRacersUnlockedNum);
    }
}

// The card that flies is another than that of the grid, because it must lie in front of all.
void UI_Unlocked::FlyIn(const std::string& card, const std::string& flyingCard, const std::string& picture,
                        double fromScale) {
    UIX_Instance *inGrid = Child(card), *flying = Child(flyingCard);
    if (!inGrid || !flying) return;
    inGrid->visible = false;
    flying->visible = true;
    Show(flyingCard + ".lock", false);
    flying->x = inGrid->x;
    flying->y = inGrid->y;
    flying->scaleX = inGrid->scaleX;
    flying->scaleY = inGrid->scaleY;
    if (const UIX_Instance* shown = Child(card + picture))
        SetFrame(flyingCard + picture, ToInt(shown->frame));
    pageInst->gameObjects.AddInstance(flying).InitLevelUnlocked(fromScale);
}
