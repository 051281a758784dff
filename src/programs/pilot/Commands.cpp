#include "programs/pilot/Commands.h"

#include <cmath>
#include <fstream>
#include <iostream>
#include <memory>
#include <sstream>
#include <stdexcept>

#include "MissionPackage/Missions.h"
#include "UIPackage/UI.h"
#include "core/DataFiles.h"
#include "core/FreeRandom.h"
#include "core/Numbers.h"
#include "core/Utils.h"
#include "core/Vars.h"
#include "game/GameVars.h"
#include "level/Levels.h"
#include "platform/Files.h"
#include "platform/ScriptedInput.h"
#include "platform/Stage.h"
#include "programs/pilot/KeyNames.h"
#include "programs/pilot/Measures.h"
#include "programs/pilot/Pages.h"
#include "programs/pilot/Readings.h"
#include "programs/pilot/Rider.h"
#include "programs/pilot/Session.h"
#include "shell/Game.h"
#include "shell/Main.h"

namespace {

[[noreturn]] void Fail(const std::string& why) {
    throw std::runtime_error(why);
}

double Number(const std::string& text) {
    const double number = TextToNumber(text);
    if (!std::isfinite(number)) Fail(text + " is no number");
    return number;
}

int WholeNumber(const std::string& text) {
    return ToInt(Number(text));
}

// `from` may lie behind the last word.
std::string ReadLine(const Words& words, size_t from) {
    std::string line;
    for (size_t i = from; i < words.size(); ++i)
        line += (i == from ? "" : " ") + words[i] + "=" + Read(words[i]);
    return line;
}

void Configure(const Words& words) {
    if (words[1] == "developer")
        Game::usedebug = Utils::printsMessages = true;
    else if (words[1] == "2d")
        Game::UseSideView();
    else if (words[1] == "walkthrough")
        Game::UseWalkthrough();
    else
        Fail("the configurations are developer, 2d and walkthrough");
}

void Screen(const Words& words) {
    Session::width = WholeNumber(words[1]);
    Session::height = WholeNumber(words[2]);
}

void Data(const Words& words) {
    std::optional<std::string> text = Files::Read(words[2]);
    if (!text) Fail("can't read " + words[2]);
    DataFiles::Replace(words[1], *std::move(text));
}

void Frames(const Words& words) {
    for (int i = WholeNumber(words[1]); i > 0; --i) Session::PassFrame();
}

void Until(const Words& words) {
    constexpr int mostFrames = 3600;
    const int frames = words.size() > 3 ? WholeNumber(words[3]) : mostFrames;
    for (int i = 0; Read(words[1]) != words[2]; ++i) {
        if (i == frames)
            Fail(words[1] + " is " + Read(words[1]) + " after " + std::to_string(frames) + " frames");
        Session::PassFrame();
    }
}

void Key(const Words& words, bool down) {
    if (!ScriptedInput::Key(KeyNumber(words[1]), down)) Fail("there is no key " + words[1]);
}

// A key must be down for a whole frame to be seen.
void Tap(const Words& words) {
    Key(words, true);
    Session::AfterNextFrame([words] { Key(words, false); });
}

// Two numbers, or the word "button" and the name of one.
void MovePointer(const Words& words) {
    const Point place =
        words[1] == "button" ? PlaceOfButton(words[2]) : Point{Number(words[1]), Number(words[2])};
    ScriptedInput::MovePointer(place.x, place.y);
}

void Click(const Words& words, bool right) {
    MovePointer(words);
    ScriptedInput::PointerButton(true, right);
    Session::AfterNextFrame([right] { ScriptedInput::PointerButton(false, right); });
}

// Down in the next frame, there in the one after it, up in the third.
void Drag(const Words& words) {
    MovePointer(words);
    ScriptedInput::PointerButton(true);
    Session::AfterNextFrame([x = Number(words[3]), y = Number(words[4])] {
        ScriptedInput::MovePointer(x, y);
        Session::AfterNextFrame([] { ScriptedInput::PointerButton(false); });
    });
}

void Shot(const Words& words) {
    if (!Stage::Picture().SavePng(words[1])) Fail("can't write " + words[1]);
}

void Trace(const Words& words) {
    const auto file = std::make_shared<std::ofstream>(words[1]);
    if (!*file) Fail("can't write " + words[1]);
    Main::ticked.Add([file, words] { *file << ReadLine(words, 2) << '\n'; });
}

// The value may have blanks, or be empty.
void Expect(const Words& words) {
    std::string wanted;
    for (size_t i = 2; i < words.size(); ++i) wanted += (i == 2 ? "" : " ") + words[i];
    const std::string value = Read(words[1]);
    if (value != wanted) Fail(words[1] + " is " + value + ", not " + wanted);
}

// Straight to the start of a stage, counted from 1.
void Race(const Words& words) {
    const int index = WholeNumber(words[1]) - 1;
    if (!Levels::GetLevel(index)) Fail("there is no stage " + words[1]);
    Levels::currentIndex = Missions::currentMissionLevelIndex = index;
    GameVars::currentDifficulty = words.size() > 2 ? WholeNumber(words[2]) : 0;
    GameVars::isPractice = false;
    UI::StartTransitionImmediate("gamescreen");
}

void Ride(const Words& words) {
    if (words[1] != "on" && words[1] != "off") Fail("riding is on or off");
    Rider::TakeOver(words[1] == "on");
}

void Button(const Words& words) {
    const Point place = PlaceOfButton(words[1]);
    std::cout << words[1] << '=' << NumberToText(place.x) << ' ' << NumberToText(place.y) << std::endl;
}

enum class When { BeforeStart, Always, Running };

struct Command {
    const char* name;
    size_t fewest, most;  // words behind the name
    When when;
    void (*run)(const Words& words);
};

constexpr size_t anyNumber = 1000;

constexpr Command commands[] = {
    {"config", 1, 1, When::BeforeStart, Configure},
    {"screen", 2, 2, When::BeforeStart, Screen},
    {"data", 2, 2, When::BeforeStart, Data},
    {"var", 2, 2, When::BeforeStart, [](const Words& words) { Vars::Override(words[1], words[2]); }},
    {"home", 1, 1, When::BeforeStart, [](const Words& words) { Session::homeFolder = words[1]; }},
    {"seed", 1, 1, When::Always, [](const Words& words) { FreeRandom::SetSeed(TextToUint(words[1])); }},
    {"frames", 1, 1, When::Running, Frames},
    {"until", 2, 3, When::Running, Until},
    {"down", 1, 1, When::Running, [](const Words& words) { Key(words, true); }},
    {"up", 1, 1, When::Running, [](const Words& words) { Key(words, false); }},
    {"tap", 1, 1, When::Running, Tap},
    {"move", 2, 2, When::Running, MovePointer},
    {"click", 2, 2, When::Running, [](const Words& words) { Click(words, false); }},
    {"rclick", 2, 2, When::Running, [](const Words& words) { Click(words, true); }},
    {"drag", 4, 4, When::Running, Drag},
    {"wheel", 1, 1, When::Running, [](const Words& words) { ScriptedInput::Wheel(WholeNumber(words[1])); }},
    {"type", 1, 1, When::Running, [](const Words& words) { ScriptedInput::Type(words[1]); }},
    {"touch", 3, 3, When::Running,
     [](const Words& words) {
         ScriptedInput::Touch(WholeNumber(words[1]), Number(words[2]), Number(words[3]));
     }},
    {"lift", 1, 1, When::Running, [](const Words& words) { ScriptedInput::Lift(WholeNumber(words[1])); }},
    {"tilt", 1, 1, When::Running, [](const Words& words) { ScriptedInput::Tilt(Number(words[1])); }},
    {"race", 1, 2, When::Running, Race},
    {"ride", 1, 1, When::Running, Ride},
    {"background", 0, 0, When::Running, [](const Words&) { ScriptedInput::Focus(false); }},
    {"foreground", 0, 0, When::Running, [](const Words&) { ScriptedInput::Focus(true); }},
    {"shot", 1, 1, When::Running, Shot},
    {"sound", 1, 1, When::Running, [](const Words& words) { Session::RecordSound(words[1]); }},
    {"print", 1, anyNumber, When::Running,
     [](const Words& words) { std::cout << ReadLine(words, 1) << std::endl; }},
    {"trace", 2, anyNumber, When::Running, Trace},
    {"expect", 1, anyNumber, When::Running, Expect},
    {"button", 1, 1, When::Running, Button},
    {"time", 1, 1, When::Running, [](const Words& words) { PrintTimes(WholeNumber(words[1])); }},
    {"memory", 0, 0, When::Running, [](const Words&) { PrintMemory(); }},
};

const Command& Find(const std::string& name) {
    for (const Command& command : commands)
        if (name == command.name) return command;
    Fail("there is no command " + name);
}

}  // namespace

Words SplitLine(const std::string& line) {
    std::istringstream text(line.substr(0, line.find('#')));
    Words words;
    for (std::string word; text >> word;) {
        words.push_back(word);
        if (words.size() == 1 && word == "type" && std::getline(text >> std::ws, word)) words.push_back(word);
    }
    return words;
}

void RunCommand(const Words& words) {
    if (words.empty()) return;
    const Command& command = Find(words[0]);
    const size_t count = words.size() - 1;
    if (count < command.fewest || count > command.most) Fail(words[0] + " takes another number of values");
    if (command.when == When::BeforeStart && Session::HasStarted()) Fail("the game has started already");
    if (command.when == When::Running) Session::Start();
    command.run(words);
}

bool ShotFollows(std::span<const Words> lines) {
    for (const Words& words : lines.subspan(1)) {
        if (words.empty()) continue;
        if (words[0] == "shot") return true;
        if (words[0] == "frames" || words[0] == "until" || words[0] == "time") return false;
    }
    return false;
}
