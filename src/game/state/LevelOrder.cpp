/*
 * Answers questions about the order of levels from fixed tables, and sums up the player's progress
 * from the list of levels. The tables don't share one way of counting: the unlock list counts
 * levels from 1, while the seasons use the list's indices from 0. A lookup that finds no row falls
 * back to a value of its own, such as an empty list, -1 or 0.
 */
#include "game/state/LevelOrder.h"

#include <algorithm>
#include <array>
#include <map>

#include "core/Utils.h"
#include "level/Levels.h"

namespace {

// Where a row names two levels, the way branches. Branches can meet again, as 7 and 8 both open 9.
// A level without a row, such as 15 or 50, opens none.
const std::map<int, std::vector<int>> unlockList{
    {1, {2}},       {2, {3}},   {3, {4}},   {4, {5, 6}}, {5, {7}},   {6, {8}},   {7, {9}},
    {8, {9}},       {9, {10}},  {10, {11}}, {11, {12}},  {12, {13}}, {13, {14}}, {14, {15, 16}},
    {16, {17, 19}}, {17, {18}}, {19, {20}}, {20, {21}},  {21, {22}}, {22, {23}}, {23, {24}},
    {24, {25, 27}}, {25, {26}}, {26, {29}}, {27, {28}},  {28, {29}}, {29, {30}}, {30, {31, 34}},
    {31, {32}},     {32, {33}}, {34, {35}}, {35, {36}},  {36, {37}}, {37, {38}}, {38, {39}},
    {39, {40, 43}}, {40, {41}}, {41, {42}}, {43, {44}},  {44, {45}}, {45, {46}}, {46, {47}},
    {47, {48}},     {48, {49}}, {49, {50}},
};

// Has to stay in ascending order, because ShouldDumpBackToLevelMap does a binary search in it.
constexpr std::array DumpBackToLevelMapLevels{4,  5,  6,  7,  8,  14, 15, 16, 17, 18, 24, 25,
                                              26, 27, 28, 30, 31, 32, 33, 39, 40, 41, 42};

const std::map<int, int> helpScreenPages{{0, 0}, {1, 1}, {2, 2}, {3, 3}};  // by level

const std::map<int, int> firstLevelOfSeason{{1, 0}, {2, 3}, {3, 7}};

}  // namespace

void LevelOrder::ResetLevelOrder() {
    currentOrderedLevelIndex = currentWalkthroughPage = 0;
    missionSelectXPos = 0;
}

std::vector<int> LevelOrder::GetUnlockedLevels(int level) {
    if (const auto row = unlockList.find(level); row != unlockList.end()) return row->second;
    Utils::print("GetUnlockedLevels error can't find level ", level);
    return {};
}

bool LevelOrder::ShouldDumpBackToLevelMap(int level) {
    return std::ranges::binary_search(DumpBackToLevelMapLevels, level);
}

int LevelOrder::GetLevelPassRequirement(int orderedIndex) {
    // Places count from 0, so 2 lets a third place win. Indices 12 to 19 ask for second place or
    // better, and from 20 on only the first place will do.
    if (orderedIndex < 12) return 2;
    return orderedIndex < 20 ? 1 : 0;
}

int LevelOrder::GetHelpScreenForThisLevelIndex(int level) {
    const auto page = helpScreenPages.find(level);
    return page == helpScreenPages.end() ? -1 : page->second;
}

int LevelOrder::GetSelectedRaceInSeason() {
    const auto first = firstLevelOfSeason.find(selectedSeason);
    // In season 2, which begins at index 3, a current index of 5 gives 2. The result is meaningful
    // while the current level belongs to the selected season.
    return first == firstLevelOfSeason.end() ? 0 : Levels::currentIndex - first->second;
}

int LevelOrder::GetNumBonusGold() {
    return int(std::ranges::count_if(Levels::list, [](const auto& level) { return level->gotBonus; }));
}

double LevelOrder::GetLevelProgress() {
    // An empty list would otherwise divide 0 by 0.
    if (Levels::list.empty()) return 0;
    const auto won = std::ranges::count_if(
        Levels::list, [](const auto& level) { return level->complete && level->rating == 0; });
    // With 10 levels, of which 4 are complete, 2 won and 3 have their bonus, this is 9 of 30, or
    // 0.3.
    return (Levels::CountCompleteLevels() + int(won) + GetNumBonusGold()) /
           (3.0 * double(Levels::list.size()));
}
