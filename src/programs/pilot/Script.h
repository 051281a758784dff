// The language of scripts. Each file in subjects/ adds its commands and readings by tables of its own:
//     const Commands inputCommands{{"lift", {1, 1, When::Running, Lift}}};
//     const Readings progressReadings{{"cash", [] { return NumberToText(GameVars::cash); }}};
#pragma once
#include <optional>
#include <span>
#include <string>
#include <vector>

#include "core/NameTable.h"

using Words = std::vector<std::string>;  // the command's name first

enum class When { BeforeStart, Always, Running };

struct Command {
    size_t fewest, most;  // words behind the name
    When when;
    void (*run)(const Words& words);
};
constexpr size_t anyNumber = 1000;

using Commands = NameTable<Command>;
using Readings = NameTable<std::string (*)(), Command>;
// For names that follow a pattern, such as racer3.z. Each gives none for a name that isn't of its family.
using ReadingFamilies = NameTable<std::optional<std::string> (*)(const std::string& name), Command>;

// Ends the script with its line's number and the reason. So do all below when they can't do as they are
// asked.
[[noreturn]] void Fail(const std::string& why);

double Number(const std::string& text);
int WholeNumber(const std::string& text);
std::string JoinWords(const Words& words, size_t from);  // `from` may lie behind the last word

// The value of a reading, as text.
std::string Read(const std::string& name);

// The words of a line without its comment. None for an empty line.
Words SplitLine(const std::string& line);
void RunCommand(const Words& words);

// True when a picture is taken before time passes again after the first line.
bool ShotFollows(std::span<const Words> lines);
