// The awards of data/Achievements_Data.xml: the table, the pass that tests them, and their pop-ups.
//
// The awards screen lists them. Play neither runs the test pass nor the pop-ups, and the save record doesn't
// hold what is complete.
#pragma once
#include <string_view>
#include <vector>

#include "AchievementPackage/Achievement.h"
#include "AchievementPackage/AchievementDisplayQueue.h"
#include "AchievementPackage/AchievementTestFunctions.h"

class ByteArray;

class Achievements {
public:
    static void InitOnce();
    static void ClearAll();       // none is complete
    static void ResetForLevel();  // no pop-up waits, and nothing has happened in the race

    static int GetNumAchievements() { return int(list.size()); }
    static Achievement* GetAchievementByIndex(int index);  // none when there is no such one

    inline static std::vector<Achievement> list;
    inline static AchievementTestFunctions testFunctions;  // the race writes into its fields
    inline static AchievementDisplayQueue displayQueue;

    // Dormant: nothing in the game calls these.
    //
    // The pass, once a tick. It tests the one whose turn it is, or all. Those that pass are complete, and
    // queue for their pop-ups.
    static void InitForLevel() { cycleIndex = 0; }
    static void TestAll(bool rotating = true);
    static void TestInner(Achievement& achievement);
    static void TestNone() { unlockedList.clear(); }
    static bool UpdateDisplayQueue() { return displayQueue.Update(); }
    inline static std::vector<Achievement*> unlockedList;  // by the last pass
    inline static Achievement* currentAch = nullptr;       // whose action was the last to run
    inline static int cycleIndex = 0;                      // whose turn it is

    static Achievement* GetAchievementByName(std::string_view name);  // none when there is no such one
    static int GetAchievementIndex(const Achievement& achievement);   // 0 for one that isn't in the table

    static bool HasAchievement(std::string_view name);  // it is complete
    static int CountAchievementsComplete();
    static bool AllComplete() { return CountAchievementsComplete() == GetNumAchievements(); }

    static void ToByteArray(ByteArray& record);
    static void FromByteArray(ByteArray& record);
};
