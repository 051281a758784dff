#include "programs/pilot/Readings.h"

#include <optional>
#include <stdexcept>

#include "UIPackage/UI.h"
#include "core/Numbers.h"
#include "core/ScreenSize.h"
#include "game/GameVars.h"
#include "game/Game_Tollander.h"
#include "level/Levels.h"
#include "objects/GameObjects.h"
#include "programs/pilot/Pages.h"
#include "programs/pilot/Session.h"
#include "shell/Game.h"
#include "shell/Main.h"
#include "shell/MouseControl.h"

namespace {

struct Reading {
    const char* name;
    std::string (*read)();
};

// A number of the player's bike; 0 when nobody rides.
template <class Field>
std::string OfPlayer(Field field) {
    return NumberToText(GameVars::playerGO ? double(GameVars::playerGO->*field) : 0);
}

constexpr Reading readings[] = {
    {"frame", [] { return NumberToText(Game::main->mainCounter); }},
    {"tick", [] { return NumberToText(Session::TicksPassed()); }},
    {"screen", [] { return UI::currentScreenName; }},
    {"level", [] { return Levels::GetCurrent() ? Levels::GetCurrent()->id : std::string(); }},
    {"state", [] { return NumberToText(Game::levelState); }},
    {"cash", [] { return NumberToText(GameVars::cash); }},
    {"score", [] { return NumberToText(GameVars::currentScore); }},
    {"clock", [] { return NumberToText(GameVars::raceTimer); }},
    {"x", [] { return OfPlayer(&GameObj::xpos); }},
    {"y", [] { return OfPlayer(&GameObj::ypos); }},
    {"z", [] { return OfPlayer(&GameObj::zpos); }},
    {"speed", [] { return OfPlayer(&GameObj::zvel); }},
    {"extraspeed", [] { return OfPlayer(&GameObj::turboVel); }},
    {"lean", [] { return OfPlayer(&GameObj::padLean); }},
    {"nitro", [] { return OfPlayer(&GameObj::turboChargeLevel); }},
    {"bike", [] { return OfPlayer(&GameObj::state); }},  // what it does, as in PlayerStates.h
    {"place", [] { return NumberToText(Game_Tollander::GetCurrentPlayerPosition() + 1); }},
    {"objects", [] { return NumberToText(GameObjects::CountActive()); }},
    // The pointer in the design area.
    {"pointer.x", [] { return NumberToText(ScreenSize::GetScaledMousePosX(MouseControl::x)); }},
    {"pointer.y", [] { return NumberToText(ScreenSize::GetScaledMousePosY(MouseControl::y)); }},
};

// Such as racer3.z. The first rival starts in front.
std::optional<std::string> ReadRival(const std::string& name) {
    constexpr std::string_view start = "racer";
    const size_t dot = name.find('.');
    if (!name.starts_with(start) || dot == std::string::npos) return {};
    const int number = ToInt(TextToNumber(name.substr(start.size(), dot - start.size())));
    if (number < 1 || number >= int(Game_Tollander::racerList.size())) return {};
    const GameObj& rival = *Game_Tollander::racerList[size_t(number - 1)];
    const std::string field = name.substr(dot + 1);
    if (field == "x") return NumberToText(rival.xpos);
    if (field == "z") return NumberToText(rival.zpos);
    if (field == "speed") return NumberToText(rival.zvel);
    if (field == "place") return NumberToText(rival.racePosition + 1);
    return {};
}

}  // namespace

std::string Read(const std::string& name) {
    for (const Reading& reading : readings)
        if (name == reading.name) return reading.read();
    if (const auto value = ReadRival(name)) return *value;
    if (const auto value = ReadNode(name)) return *value;
    throw std::runtime_error("nothing is called " + name);
}
