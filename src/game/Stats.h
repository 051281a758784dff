// What the player has done since the program was started: ten counts that the game adds to, and that
// achievements ask for, by name.
#pragma once
#include <string>
#include <string_view>
#include <vector>

struct Stat {
    std::string_view name;
    bool isTime = false;  // counts ticks, and is shown as a clock
    int value = 0;
};

class Stats {
public:
    static void ResetStats();

    // A name that there isn't changes nothing.
    static void Add(std::string_view name, int amount);

    // Of a time, the whole seconds.
    static int GetValueByName(std::string_view name);

    // For lists.
    static int GetCount() { return int(list.size()); }
    static std::string GetNameString(int index) { return std::string(list.at(size_t(index)).name); }
    static std::string GetValueString(int index);

private:
    static Stat* Find(std::string_view name);

    inline static std::vector<Stat> list;
};
