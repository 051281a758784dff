// The order of the levels on the map of matches: which one opens which, and how far the player has come. A
// part of GameVars.
#pragma once
#include <vector>

class LevelOrder {
public:
    // The worst place that wins a side-view race: later levels ask for more.
    static int GetLevelPassRequirement(int orderedIndex);
    // From a level's place on the map to its place in the list: they are the same.
    static int GetReorderedLevelIndex(int index) { return index; }

    inline static int currentOrderedLevelIndex = 0;
    inline static double missionSelectXPos = 0;  // how far the map is scrolled; saved
    inline static int currentWalkthroughPage = 0;

protected:
    static void ResetLevelOrder();

public:
    // Dormant: nothing in the game calls these.

    // The levels that a level opens, all counted from 1. None, with a debug message, for one that opens none.
    static std::vector<int> GetUnlockedLevels(int level);
    // The way on branches behind this level, so the player returns to the map.
    static bool ShouldDumpBackToLevelMap(int level);

    // From the list to the map.
    static int GetReorderedLevelIndexInverse(int index) { return index; }
    static int GetHelpScreenForThisLevelIndex(int level);  // -1 when it has none
    static int GetSelectedRaceInSeason();  // the current level, counted from the season's first

    static int GetNumBonusGold();  // levels whose bonus was collected
    // From 0 to 1. A level counts a third each for being complete, for a first place and for its bonus.
    static double GetLevelProgress();

    inline static int selectedSeason = 0;  // 1 to 3; 0 for none
};
