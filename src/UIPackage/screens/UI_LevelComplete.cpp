#include "UIPackage/screens/UI_LevelComplete.h"

#include "UIPackage/UI.h"
#include "UIPackage/UIX.h"
#include "core/Utils.h"
#include "game/GameVars.h"
#include "game/LevelResults.h"
#include "level/Levels.h"

namespace {

constexpr int worstStarredPlace = 2;  // the third
constexpr int beatenRider = 1;        // the picture after the winner's

void GoOn() {
    GameVars::Race_GetLevelIndex();
    UI::StartTransition("levelselect");
}

}  // namespace

void UI_LevelComplete::InitScreen() {
    StartPage("page_levelcomplete");
    // One way is the obvious one: on to the next stage, or once more.
    const bool mayGoOn = LevelResults::nextLevelIsAvailale;
    AddButton("btn_continue", GoOn);
    AddScreenButton("btn_tryagain", "gamescreen");
    AddScreenButton("btn_tryagain_now", "gamescreen");
    Show("btn_continue", mayGoOn);
    Show("btn_tryagain", mayGoOn);
    Show("btn_tryagain_now", !mayGoOn);
    AddScreenButton("btn_levels", "title");
    AddScreenButton("buttonAwards", "achievements");
    AddShopButton("btn_shop", "levelcomplete");
    UIX::AddGeneric(Child("generic"));
    Show("adBox", false);

    for (const char* text :
         {"textArea.text1", "textArea.text2", "textArea.text3", "textArea.text4", "textArea.text5", "text6"})
        Write(text, "");
    HideStars("textArea");
    if (!LevelResults::wasSuccessful || LevelResults::lastPosition > worstStarredPlace)
        SetFrame("rider.picture", beatenRider);
    if (LevelResults::wasSuccessful)
        WriteResult();
    else
        WriteFailure();
    StartAnimations();
}

// The stars are those of the best race here so far.
void UI_LevelComplete::WriteResult() {
    Write("textTitle", "STAGE COMPLETE");
    Write("textArea.text2", "You placed:" + Utils::GetCardinalString(LevelResults::lastPosition));
    if (LevelResults::failedToQualify) Write("textArea.text3", "FAILED TO QUALIFY");
    Write("textArea.text4", "Level Cash $:" + std::to_string(LevelResults::lastLevelCash));
    const Level* level = Levels::GetCurrent();
    if (level && level->rating <= worstStarredPlace) ShowStars("textArea", level->rating);
}

void UI_LevelComplete::WriteFailure() {
    const int percent = ToInt(LevelResults::distanceComplete * 100);
    Write("textTitle", "OUT OF TIME");
    Write("textArea.text2", "Completed " + std::to_string(percent) + "% of the stage");
}
