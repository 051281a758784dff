// The screens, and what a player chooses on them.
#include <algorithm>

#include "UIPackage/UI.h"
#include "UIPackage/UIX.h"
#include "game/CarData.h"
#include "game/walkthrough/Walkthrough.h"
#include "programs/pilot/Script.h"
#include "programs/pilot/Session.h"
#include "render/TextPackage/TextStrings.h"

namespace {

// The screen's way back leads to the title.
void Show(const Words& words) {
    const std::string& name = words[1];
    // The name is checked before any frames are spent on start-up, so a misspelt screen fails
    // early.
    if (std::ranges::count(UI::screenTemplates, name, &UIScreen::name) == 0)
        Fail("there is no screen " + name);
    if (name == "preparingscreen") Fail("that screen comes once, at start-up");
    // Lets the preparing screen finish before the jump to another one.
    Session::FinishStartUp();
    // The walkthrough's own screen is set up only if there is none yet, so showing it again keeps
    // the current one.
    if (name == "walkthrough_screen" && !Walkthrough::GetCurrentScreen()) Walkthrough::InitScreen();
    UI::StartTransitionImmediate(name, "title");
}

template <int kind>
std::string UpgradeLevel() {
    // The kind is a template argument because the table holds plain functions without parameters;
    // each kind gets a function of its own.
    return std::to_string(CarData::GetInfo(0).GetUpgradeLevel(kind));
}

const Commands menuCommands{{"show", {1, 1, When::Running, Show}}};

// With no page on show, "page" is empty text rather than an error.
const Readings menuReadings{
    {"page", [] { return UIX::GetPageOnShow() ? UIX::GetPageOnShow()->pageName : std::string(); }},
    {"language",
     [] { return std::string(TextStrings::languageLabels.at(size_t(TextStrings::currentLanguage))); }},
    {"upgrade1", UpgradeLevel<CarInfo::UPGRADE_SPEED>},
    {"upgrade2", UpgradeLevel<CarInfo::UPGRADE_TURBO>},
    {"upgrade3", UpgradeLevel<CarInfo::UPGRADE_TURNING>},
};

}  // namespace
