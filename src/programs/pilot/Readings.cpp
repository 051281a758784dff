#include "programs/pilot/Readings.h"

#include <stdexcept>

#include "UIPackage/UI.h"
#include "core/Numbers.h"
#include "game/GameVars.h"
#include "level/Levels.h"
#include "objects/GameObjects.h"
#include "programs/pilot/Pages.h"
#include "programs/pilot/Session.h"
#include "shell/Game.h"
#include "shell/Main.h"
#include "shell/MouseControl.h"
#include "shell/ScreenSize.h"

namespace {

struct Reading {
    const char* name;
    std::string (*read)();
};

constexpr Reading readings[] = {
    {"frame", [] { return NumberToText(Game::main->mainCounter); }},
    {"tick", [] { return NumberToText(Session::TicksPassed()); }},
    {"screen", [] { return UI::currentScreenName; }},
    {"level", [] { return Levels::GetCurrent() ? Levels::GetCurrent()->id : std::string(); }},
    {"state", [] { return NumberToText(Game::levelState); }},
    {"cash", [] { return NumberToText(GameVars::cash); }},
    {"score", [] { return NumberToText(GameVars::currentScore); }},
    {"clock", [] { return NumberToText(GameVars::raceTimer); }},
    {"objects", [] { return NumberToText(GameObjects::CountActive()); }},
    // The pointer in the design area.
    {"pointer.x", [] { return NumberToText(ScreenSize::GetScaledMousePosX(MouseControl::x)); }},
    {"pointer.y", [] { return NumberToText(ScreenSize::GetScaledMousePosY(MouseControl::y)); }},
};

}  // namespace

std::string Read(const std::string& name) {
    for (const Reading& reading : readings)
        if (name == reading.name) return reading.read();
    if (const auto value = ReadNode(name)) return *value;
    throw std::runtime_error("nothing is called " + name);
}
