/*
 * Splits script lines into words, runs the command that the first word names, and looks up
 * readings by name. Commands and readings come from tables that the subjects fill, so nothing here
 * knows a single reading. Errors leave as exceptions through Fail, and the main loop turns them
 * into a message with the line's number.
 */
#include "programs/pilot/Script.h"

#include <cmath>
#include <set>
#include <sstream>
#include <stdexcept>

#include "core/Numbers.h"
#include "programs/pilot/Session.h"

namespace {

constexpr const char* seeSubjects = "; all names stand in src/programs/pilot/subjects";

}  // namespace

void Fail(const std::string& why) {
    throw std::runtime_error(why);
}

double Number(const std::string& text) {
    const double number = TextToNumber(text);
    // Infinity and NaN are refused here, so callers can count on a finite value.
    if (!std::isfinite(number)) Fail(text + " is no number");
    return number;
}

int WholeNumber(const std::string& text) {
    return ToInt(Number(text));
}

std::string JoinWords(const Words& words, size_t from) {
    std::string text;
    for (size_t i = from; i < words.size(); ++i) text += (i == from ? "" : " ") + words[i];
    return text;
}

std::string Read(const std::string& name) {
    if (const auto* read = Readings::Find(name)) return (*read)();
    // Exact names have gone first. Every family is then asked in turn, and the first that gives a
    // value wins; its key in the table plays no part.
    for (const auto& [family, read] : ReadingFamilies::All())
        if (const auto value = read(name)) return *value;
    Fail("nothing is called " + name + seeSubjects);
}

Words SplitLine(const std::string& line) {
    std::istringstream text(line.substr(0, line.find('#')));
    Words words;
    for (std::string word; text >> word;) {
        words.push_back(word);
        // The rest of the line stays one word, so that inner spaces survive: "type a  b" gives
        // "type" and "a  b". A # has already cut the line, even within the text to type.
        if (words.size() == 1 && word == "type" && std::getline(text >> std::ws, word)) words.push_back(word);
    }
    return words;
}

void RunCommand(const Words& words) {
    if (words.empty()) return;
    if (!Commands::Find(words[0])) Fail("there is no command " + words[0] + seeSubjects);
    const Command& command = *Commands::Find(words[0]);
    const size_t count = words.size() - 1;
    // Commands index their words without looking, so they rely on this check.
    if (count < command.fewest || count > command.most) Fail(words[0] + " takes another number of values");
    if (command.when == When::BeforeStart && Session::HasStarted()) Fail("the game has started already");
    if (command.when == When::Running) Session::Start();
    command.run(words);
}

bool ShotFollows(std::span<const Words> lines) {
    // The first line is the command about to run, so there must be one. For "frames 5", "print x",
    // "shot" the answer is true; with a "wait" before the shot it is false.
    for (const Words& words : lines.subspan(1)) {
        if (words.empty()) continue;
        if (words[0] == "shot") return true;
        if (std::set<std::string>{"frames", "until", "time", "wait"}.contains(words[0])) return false;
    }
    return false;
}
