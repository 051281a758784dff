// All levels, in the order of data/Levels_Data.xml, and which one is current.
#pragma once
#include <memory>
#include <string_view>
#include <vector>

#include "level/Level.h"

class Levels {
public:
    static void LoadAll();

    // None for an index that no level has.
    static Level* GetCurrent() { return GetLevel(currentIndex); }
    static Level* GetLevel(int index);

    // The first of that id.
    static Level* GetLevelById(std::string_view id);
    static int GetLevelIndexById(std::string_view id);  // 0 when there is none

    // Makes the neighbour current; the list is a ring.
    static void IncrementLevel();
    static void DecrementLevel();

    // Forgets the progress of all levels.
    static void ClearAll();

    // The progress of all levels, one behind the other. A record of an earlier version of the game can hold
    // another number of levels: what it lacks stays as it is, what it has too much is skipped.
    static void ToByteArray(ByteArray& record);
    static void FromByteArray(ByteArray& record, int levelsInRecord);

    static int CountCompleteLevels();
    static int GetHighestAvailableLevelIndex();  // 0 when none is

    inline static int currentIndex = 0;
    inline static std::vector<std::unique_ptr<Level>> list;
};
