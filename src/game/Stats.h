// What the player has done since the program was started: ten counts that the game adds to, and that
// achievements ask for, by name.
#pragma once
#include <string>
#include <string_view>
#include <vector>

#include "game/progression/Stat.h"

class ByteArray;

class Stats {
public:
    static void InitOnce() { ResetStats(); }
    static void ResetStats();

    // One more, shown as a number or as a clock.
    static void AddStat(std::string name) { list.emplace_back(std::move(name)); }
    static void AddStat_Time(std::string name);

    // As Stat's. A name that there isn't changes nothing and reads 0.
    static void Add(std::string_view name, int amount);
    static int GetValueByName(std::string_view name);  // of a time, the whole seconds

    // For lists.
    static int GetCount() { return int(list.size()); }
    static std::string GetNameString(int index) { return list.at(size_t(index)).name; }
    static std::string GetValueString(int index);

private:
    static Stat* Find(std::string_view name, std::string_view complaint);

    inline static std::vector<Stat> list;

public:
    // Dormant: nothing in the game calls these.
    static void AddStat_Dollar(std::string name);  // shown as money
    static void Test(std::string_view name, int candidate);

    // A line for each.
    static std::string GetString(int index) { return GetNameString(index) + ":  " + GetValueString(index); }
    static std::string GetAllNamesString();
    static std::string GetAllValuesString();
    static std::string GetAllString();

    // The save record doesn't hold these.
    static void ToByteArray(ByteArray& record);
    static void FromByteArray(ByteArray& record);
};
