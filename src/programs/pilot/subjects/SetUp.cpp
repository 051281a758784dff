// What a script settles before the game starts.
#include <cstring>

#include "LicPackage/LicDef.h"
#include "core/DataFiles.h"
#include "core/FreeRandom.h"
#include "core/Numbers.h"
#include "core/Services.h"
#include "core/Utils.h"
#include "core/Vars.h"
#include "platform/Files.h"
#include "programs/pilot/Script.h"
#include "programs/pilot/Session.h"
#include "shell/Game.h"

namespace {

// Takes one configuration a call; a script that wants several repeats the command. An unknown word
// ends the script with the list of those that exist.
void Configure(const Words& words) {
    if (words[1] == "developer")
        Game::usedebug = Utils::printsMessages = true;
    else if (words[1] == "2d")
        Game::UseSideView();
    else if (words[1] == "walkthrough")
        Game::UseWalkthrough();
    else if (words[1] == "record")
        Game::recordWalkthrough = true;
    else if (words[1] == "playback")
        Game::playbackWalkthrough = true;
    else
        Fail("the configurations are developer, 2d, walkthrough, record and playback");
}

void Screen(const Words& words) {
    // Session::Start opens the stage with these, so a later change would have no effect on it.
    Session::width = WholeNumber(words[1]);
    Session::height = WholeNumber(words[2]);
}

void Data(const Words& words) {
    // The path may begin with @/ for the script's folder. One that begins with ~/ needs a "home"
    // command earlier in the script, since a fresh folder is made only at the start.
    std::optional<std::string> text = Files::Read(Session::GetPath(words[2]));
    if (!text) Fail("can't read " + words[2]);
    DataFiles::Replace(words[1], *std::move(text));
}

// Only the first so many levels, whatever a level builder has added behind them.
void KeepLevels(const Words& words) {
    constexpr const char *set = "Levels_Data.xml", *end = "</level>";
    // Works on a copy, which replaces the data in one go at the end; a failure halfway leaves the
    // data as it was.
    std::string text(DataFiles::GetText(set));
    size_t kept = 0;
    for (int level = WholeNumber(words[1]); level > 0; --level) {
        const size_t found = text.find(end, kept);
        if (found == std::string::npos) Fail("there are fewer levels");
        // Moves behind the closing tag just found, so the next search finds the following level.
        kept = found + std::strlen(end);
    }
    // Removes what lies between the last level kept and the last level of all, and leaves the
    // closing part of the file. If the second level ends at 300 and the last at 750, "levels 2"
    // erases 450 characters from 300 on. Asking for exactly as many levels as there are erases
    // nothing.
    text.erase(kept, text.rfind(end) + std::strlen(end) - kept);
    DataFiles::Replace(set, std::move(text));
}

// The script then begins with the preloader, since some editions wait there for a click.
void Edition(const Words& words) {
    LicDef::licensor = WholeNumber(words[1]);
    Session::watchesStart = true;
}

// A setting of data/Services.xml.
void Service(const Words& words) {
    // The value may be left out, in which case the setting is overridden with empty text.
    if (!Services::Override(words[1], JoinWords(words, 2))) Fail("there is no setting " + words[1]);
}

// Commands marked BeforeStart fail once the game runs, because the start has already used such
// settings. The seed may change at any time and replaces the one that main sets first.
const Commands setUpCommands{
    {"config", {1, 1, When::BeforeStart, Configure}},
    {"edition", {1, 1, When::BeforeStart, Edition}},
    {"screen", {2, 2, When::BeforeStart, Screen}},
    {"data", {2, 2, When::BeforeStart, Data}},
    {"levels", {1, 1, When::BeforeStart, KeepLevels}},
    {"var", {2, 2, When::BeforeStart, [](const Words& words) { Vars::Override(words[1], words[2]); }}},
    {"home", {1, 1, When::BeforeStart, [](const Words& words) { Session::homeFolder = words[1]; }}},
    {"seed", {1, 1, When::Always, [](const Words& words) { FreeRandom::SetSeed(TextToUint(words[1])); }}},
    {"service", {1, 2, When::BeforeStart, Service}},
};

}  // namespace
