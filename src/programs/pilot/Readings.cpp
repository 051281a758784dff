#include "programs/pilot/Readings.h"

#include <stdexcept>

#include "UIPackage/UI.h"
#include "core/Numbers.h"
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
    {"state", [] { return NumberToText(Game::levelState); }},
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
