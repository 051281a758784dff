// One statistic: a total, or the highest or lowest value so far.
#pragma once
#include <string>

struct Stat {
    enum class Type { highest, lowest };
    enum class Display { plain, time, dollar };  // a time counts ticks

    explicit Stat(std::string statName, Type kind = Type::highest);

    void Add(int amount);  // does nothing to a lowest value

    std::string name;
    Type type;
    Display displayType = Display::plain;
    int value;
    bool hasBeenSet = false;

    // Add counts within the level, and `value` is the most that any level came to.
    bool isBestPerLevelType = false;
    int bestValueForLevel = 0;

    // Dormant: nothing in the game calls these.
    void Test(int candidate);  // takes it when it is better
    void InitForLevel();
};
