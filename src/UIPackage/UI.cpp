#include "UIPackage/UI.h"

#include <algorithm>
#include <utility>

#include "UIPackage/UIX.h"
#include "UIPackage/screens/UI_GameCompleteScreen.h"
#include "UIPackage/screens/UI_GameScreen.h"
#include "UIPackage/screens/UI_LevelComplete.h"
#include "UIPackage/screens/UI_LevelSelect.h"
#include "UIPackage/screens/UI_Practice.h"
#include "UIPackage/screens/UI_PreparingScreen.h"
#include "UIPackage/screens/UI_TitleScreen.h"
#include "core/Defs.h"
#include "core/Utils.h"
#include "platform/Stage.h"

namespace {

struct UIScreen {
    std::string_view name;
    std::unique_ptr<UIScreenInstance> (*make)();
};

template <class Screen>
std::unique_ptr<UIScreenInstance> Make() {
    return std::make_unique<Screen>();
}

constexpr UIScreen screenTemplates[] = {
    {"preparingscreen", Make<UI_PreparingScreen>}, {"title", Make<UI_TitleScreen>},
    {"levelselect", Make<UI_LevelSelect>},         {"gamescreen", Make<UI_GameScreen>},
    {"levelcomplete", Make<UI_LevelComplete>},     {"practice", Make<UI_Practice>},
    {"gamecomplete", Make<UI_GameCompleteScreen>},
};

const UIScreen* FindScreen(std::string_view name) {
    const auto found = std::ranges::find(screenTemplates, name, &UIScreen::name);
    return found == std::end(screenTemplates) ? nullptr : found;
}

std::string toScreenName;  // where the fading page leads

// The screen that was left last. It may be the one whose button asked for the change, so it outlives the
// call.
std::unique_ptr<UIScreenInstance> leftScreen;

void Enter(std::string_view name) {
    if (UI::currentScreen) {
        UI::currentScreen->Stop();
        leftScreen = std::move(UI::currentScreen);
    }
    const UIScreen* screen = FindScreen(name);
    if (!screen) {
        Utils::traceerror("there is no screen ", name);
        screen = FindScreen("title");
    }
    UI::currentScreenName = screen->name;
    std::unique_ptr<UIScreenInstance> next = screen->make();
    next->InitScreen();
    UI::currentScreen = std::move(next);
}

}  // namespace

void UI::InitOnce() {
    currentScreen = nullptr;
    currentScreenName = returnScreenName = "";
}

void UI::StartTransition(std::string_view screenName, std::string_view returnName) {
    if (!currentScreen || !currentScreen->pageInst) return StartTransitionImmediate(screenName, returnName);
    toScreenName = screenName;
    returnScreenName = returnName;
    UIX::StartTransitionOut();
}

void UI::StartTransitionImmediate(std::string_view screenName, std::string_view returnName) {
    Stage::SetFrameRate(Defs::ui_fps);
    returnScreenName = returnName;
    Enter(screenName);
}

void UI::StartTransitionIn() {
    Enter(toScreenName);
    UIX::StartTransitionIn();
}

bool UI::HasScreen(std::string_view screenName) {
    return FindScreen(screenName) != nullptr;
}
