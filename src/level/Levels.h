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
    static Level* GetLevelById(std::string_view id);
    static int GetLevelIndexById(std::string_view id);  // 0 when there is none

    inline static int currentIndex = 0;
    inline static std::vector<std::unique_ptr<Level>> list;
};
