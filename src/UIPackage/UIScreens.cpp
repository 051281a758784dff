// Every screen by its name, with the page of data/UIXLayout.xml that it shows, if it has one.
#include "UIPackage/UI.h"
#include "UIPackage/screens/UI_GameCompleteScreen.h"
#include "UIPackage/screens/UI_GameScreen.h"
#include "UIPackage/screens/UI_LevelComplete.h"
#include "UIPackage/screens/UI_LevelSelect.h"
#include "UIPackage/screens/UI_Practice.h"
#include "UIPackage/screens/UI_PreparingScreen.h"
#include "UIPackage/screens/UI_Shop.h"
#include "UIPackage/screens/UI_TitleScreen.h"
#include "UIPackage/screens/matches/UI_LevelFailedScreen.h"
#include "UIPackage/screens/matches/UI_MatchComplete.h"
#include "UIPackage/screens/matches/UI_MatchSelect.h"
#include "UIPackage/screens/options/UI_DifficultySelect.h"
#include "UIPackage/screens/options/UI_GiftShop.h"
#include "UIPackage/screens/options/UI_LanguageSelect.h"
#include "UIPackage/screens/options/UI_PlayerSelect.h"
#include "UIPackage/screens/options/UI_Unlocked.h"
#include "UIPackage/screens/small/UI_Achievements.h"
#include "UIPackage/screens/small/UI_AreYouSure_ClearData.h"
#include "UIPackage/screens/small/UI_Controls.h"
#include "UIPackage/screens/small/UI_Credits.h"
#include "UIPackage/screens/small/UI_HelpScreen.h"
#include "UIPackage/screens/small/UI_HighScores.h"
#include "UIPackage/screens/small/UI_RunExplorer.h"
#include "UIPackage/screens/walkthrough/UI_Walkthrough.h"
#include "UIPackage/screens/walkthrough/UI_WalkthroughScreen.h"

namespace {

template <class Screen>
std::unique_ptr<UIScreenInstance> Make() {
    return std::make_unique<Screen>();
}

constexpr UIScreen screens[] = {
    {"title", Make<UI_TitleScreen>, "page_title"},
    {"giftshop", Make<UI_GiftShop>, "page_shop"},
    {"shop", Make<UI_Shop>, "page_upgrades"},
    {"achievements", Make<UI_Achievements>, "page_achievements"},
    {"levelselect", Make<UI_LevelSelect>, "page_levelselect"},
    {"levelcomplete", Make<UI_LevelComplete>, "page_levelcomplete"},
    {"gamecomplete", Make<UI_GameCompleteScreen>, "page_gamecomplete"},
    {"areyousure_cleardata", Make<UI_AreYouSure_ClearData>, "page_clearsave_areyousure"},
    {"levelfailed", Make<UI_LevelFailedScreen>, "page_levelfailed"},
    {"preparingscreen", Make<UI_PreparingScreen>},
    {"gamescreen", Make<UI_GameScreen>},
    {"credits", Make<UI_Credits>, "page_credits"},
    {"matchselect", Make<UI_MatchSelect>, "page_matchselect"},
    {"walkthrough", Make<UI_Walkthrough>},
    {"walkthrough_screen", Make<UI_WalkthroughScreen>},
    {"language", Make<UI_LanguageSelect>, "page_language"},
    {"matchcomplete", Make<UI_MatchComplete>, "page_matchcomplete"},
    {"helpscreen", Make<UI_HelpScreen>, "page_helpscreen"},
    {"controls", Make<UI_Controls>, "page_controls"},
    {"runexplorer", Make<UI_RunExplorer>, "page_run_explorer"},
    {"playerselect", Make<UI_PlayerSelect>, "page_playerselect"},
    {"highscores", Make<UI_HighScores>, "page_highscores"},
    {"practice", Make<UI_Practice>, "page_practice"},
    {"unlocked", Make<UI_Unlocked>, "page_unlocked"},
    {"difficultyselect", Make<UI_DifficultySelect>, "page_difficultyselect"},
};

}  // namespace

const std::span<const UIScreen> UI::screenTemplates = screens;
