#include "UIPackage/screens/matches/UI_LevelFailedScreen.h"

#include <algorithm>
#include <array>

#include "LicPackage/LicDef.h"
#include "LicPackage/adverts/AdHolder.h"
#include "UIPackage/UI.h"
#include "UIPackage/UIX.h"
#include "core/Utils.h"
#include "game/GameVars.h"
#include "objects/GameObj.h"
#include "platform/display/DisplayClip.h"
#include "shell/Game.h"

namespace {

constexpr std::array headlines{"Ohhhhh Noooooooo", "Disaster!", "Boooooooom!", "Danger! Danger!"};

// Never 100: the player hasn't made it.
int PercentOfTheWay() {
    constexpr double most = 99;
    if (!GameVars::playerGO || GameVars::endX == GameVars::startX) return 0;
    const double share = Utils::ScaleTo(0, most, GameVars::startX, GameVars::endX, GameVars::playerGO->xpos);
    return ToInt(std::clamp(share, 0.0, most));
}

void TryAgain() {
    GameVars::nextScreenName = "gamescreen";
    UI::StartTransition(GameVars::nextScreenName);
}

}  // namespace

void UI_LevelFailedScreen::InitScreen() {
    PlayMenuMusic();
    StartPage();
    AddButton("btn_tryagain", TryAgain);
    AddScreenButton("buttonLevelSelect", "matchselect");
    UIX::AddGeneric(Child("generic"));
    if (UIX_Instance* box = Child("adBox")) {
        box->visible = LicDef::AreOtherGamesAdsAllowed();
        if (box->visible) box->AddClipDisplayChild(AdHolder::GetAd(), 0, 0);
    }

    Write("text1", headlines[size_t(Utils::RandBetweenInt(0, int(headlines.size()) - 1))]);
    Write("text2", "You didn't disarm the bomb.");
    Write("text3", "");
    Write("text4", "You reached " + std::to_string(PercentOfTheWay()) + "% of the way.");
    Write("text5", "Try Again!");
    for (int line = 1; line <= 5; ++line)
        pageInst->gameObjects.AddInstance(Child(Numbered("text", line))).InitTextAppear(line);
    Appear("adBox", UIX_GameObj::EDGE_RIGHT, 1);
    StartAnimations();
}

void UI_LevelFailedScreen::ExitScreen() {
    if (UIX_Instance* box = Child("adBox")) box->RemoveClipDisplayChild();
}

// The last picture of the level stands behind the screen.
void UI_LevelFailedScreen::RenderForTransition(Image& picture) {
    if (Game::copyScreenBD)
        titleClip->AddChildAt(DisplayClip::Make(), 0)->graphics.DrawImage(Game::copyScreenBD);
    UIScreenInstance::RenderForTransition(picture);
}
