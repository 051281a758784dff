// Every screen by its name.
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
    {"title", Make<UI_TitleScreen>},
    {"giftshop", Make<UI_GiftShop>},
    {"shop", Make<UI_Shop>},
    {"achievements", Make<UI_Achievements>},
    {"levelselect", Make<UI_LevelSelect>},
    {"levelcomplete", Make<UI_LevelComplete>},
    {"gamecomplete", Make<UI_GameCompleteScreen>},
    {"areyousure_cleardata", Make<UI_AreYouSure_ClearData>},
    {"levelfailed", Make<UI_LevelFailedScreen>},
    {"preparingscreen", Make<UI_PreparingScreen>},
    {"gamescreen", Make<UI_GameScreen>},
    {"credits", Make<UI_Credits>},
    {"matchselect", Make<UI_MatchSelect>},
    {"walkthrough", Make<UI_Walkthrough>},
    {"walkthrough_screen", Make<UI_WalkthroughScreen>},
    {"language", Make<UI_LanguageSelect>},
    {"matchcomplete", Make<UI_MatchComplete>},
    {"helpscreen", Make<UI_HelpScreen>},
    {"controls", Make<UI_Controls>},
    {"runexplorer", Make<UI_RunExplorer>},
    {"playerselect", Make<UI_PlayerSelect>},
    {"highscores", Make<UI_HighScores>},
    {"practice", Make<UI_Practice>},
    {"unlocked", Make<UI_Unlocked>},
    {"difficultyselect", Make<UI_DifficultySelect>},
};

}  // namespace

const std::span<const UIScreen> UI::screenTemplates = screens;
