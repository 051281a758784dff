#include "UIPackage/screens/options/UI_PlayerSelect.h"

#include "UIPackage/UI.h"
#include "UIPackage/UIX.h"
#include "game/GameVars.h"
#include "game/SaveData.h"

namespace {

constexpr int numPerPage = 16;

void ChooseBike(int playerIndex) {
    GameVars::playerBikeDefIndex = playerIndex;
    SaveData::Save();
    UI::StartTransition("gamescreen");
}

void GoBack() {
    SaveData::Save();
    UI::StartTransition("matchselect");
}

void SwitchHaddock(UIX_Instance& button) {
    GameVars::useFeature1 = UIX::GetTickButtonState(button);
    SaveData::Save();
}

}  // namespace

void UI_PlayerSelect::InitScreen() {
    PlayMenuMusic();
    StartPage();
    AddButton("btn_back", GoBack);
    for (int bike = 0; bike < numPerPage; ++bike) AddIcon(bike);
    Write("text_levelInfo2", "");
    UIX::AddGeneric(Child("generic"));
    AddHaddock();

    Appear("btn_back", UIX_GameObj::EDGE_TOP, 0);
    Appear("moregames", UIX_GameObj::EDGE_BOTTOM, 5);
    Appear("generic", UIX_GameObj::EDGE_BOTTOM, 6);
    Appear("text_title", UIX_GameObj::EDGE_TOP, 3);
    pageInst->SetDpadSelection(Numbered("icon", GameVars::playerBikeDefIndex + 1));
    pageInst->gameObjects.Update();
}

void UI_PlayerSelect::AddIcon(int bike) {
    const std::string icon = Numbered("icon", bike + 1);
    const bool isBought = bike <= GameVars::GetUpgrade(GameVars::UPGRADE_CAR);
    SetFrame(icon + ".cars", bike);
    SetFrame(icon + ".blackCars", bike);
    Show(icon + ".cars", isBought);
    Show(icon + ".blackCars", !isBought);
    if (isBought) AddButton(icon, [bike] { ChooseBike(bike); });
}

void UI_PlayerSelect::AddHaddock() {
    const bool isLocked = GameVars::IsFeatureLocked(0);
    UIX::AddTickButton(Child("haddock"), SwitchHaddock, GameVars::useFeature1);
    UIX::SetButtonCanPress(Child("haddock"), !isLocked);
    Show("haddock.lock", isLocked);
}
