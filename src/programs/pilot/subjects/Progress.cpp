// What the game keeps of the player beside the levels: statistics and hints.
#include "core/Numbers.h"
#include "game/Stats.h"
#include "game/progression/HintPopups.h"
#include "programs/pilot/Script.h"

namespace {

// stat.0 to stat.9, in the order of the list; a time in seconds.
std::optional<std::string> ReadStatistic(const std::string& name) {
    for (int i = 0; i < Stats::GetCount(); ++i)
        if (name == "stat." + std::to_string(i))
            return NumberToText(Stats::GetValueByName(Stats::GetNameString(i)));
    return {};
}

// Play never asks for one.
void ShowHint(const Words&) {
    HintPopups::InitForLevel();
    HintPopups::ShowNext();
    HintPopups::UpdateDisplayQueue();
}

const Commands progressCommands{{"hint", {0, 0, When::Running, ShowHint}}};
const ReadingFamilies progressFamilies{{"stat", ReadStatistic}};

}  // namespace
