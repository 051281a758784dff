/*
 * Loads the awards into one table and runs the pass that completes them. TestAll empties
 * unlockedList, TestInner adds those that pass, and the display queue then takes them over. The
 * queue, unlockedList and currentAch all point into the table, so it must not grow or shrink while
 * they are in use.
 */
#include "AchievementPackage/Achievements.h"

#include <algorithm>

#include "core/ByteArray.h"
#include "core/DataFiles.h"
#include "level/Levels.h"

void Achievements::InitOnce() {
    testFunctions = {};
    // The pointers into the table go before the table itself is emptied.
    displayQueue.Reset();
    unlockedList.clear();
    currentAch = nullptr;
    list.clear();
    const XmlDocument document = DataFiles::GetXML("Achievements_Data.xml");
    for (const XmlElement& element : document.Root().Children("achievement")) {
        Achievement& achievement = list.emplace_back();
        // The new entry is already counted, so the first one gets 0.
        achievement.index = GetNumAchievements() - 1;
        achievement.FromXML(element);
    }
}

void Achievements::ClearAll() {
    for (Achievement& achievement : list) achievement.complete = false;
}

void Achievements::ResetForLevel() {
    displayQueue.Reset();
    testFunctions.ResetForLevel();
}

void Achievements::TestAll(bool rotating) {
    unlockedList.clear();
    if (rotating) {
        // One award a call: with 30 in the table, each has its turn every 30 calls. An empty table
        // gives none here, and the index returns to 0.
        if (Achievement* next = GetAchievementByIndex(cycleIndex)) TestInner(*next);
        if (++cycleIndex >= GetNumAchievements()) cycleIndex = 0;
    } else {
        for (Achievement& achievement : list) TestInner(achievement);
    }
    displayQueue.AddUnlockedList(unlockedList);
}

void Achievements::TestInner(Achievement& achievement) {
    if (achievement.complete) return;
    if (achievement.specificLevel != Achievement::anyLevel &&
        achievement.specificLevel != Levels::currentIndex)
        return;
    for (const AchievementTest& test : achievement.testList) {
        // RunTest reads its arguments from this shared dictionary, so it is set anew before each
        // test.
        Utils::paramDictionary = test.precalcedParamDictionary;
        if (!testFunctions.RunTest(test.functionName)) return;
    }
    currentAch = &achievement;
    // The dictionary still holds the last test's parameters, which the action must not see.
    Utils::GetParams(achievement.completeFunctionParams);
    AchievementTestFunctions::RunAction(achievement.completeFunction);
    achievement.complete = true;
    unlockedList.push_back(&achievement);
}

Achievement* Achievements::GetAchievementByIndex(int index) {
    return index >= 0 && index < GetNumAchievements() ? &list[size_t(index)] : nullptr;
}

Achievement* Achievements::GetAchievementByName(std::string_view name) {
    const auto found = std::ranges::find(list, name, &Achievement::name);
    return found == list.end() ? nullptr : &*found;
}

int Achievements::GetAchievementIndex(const Achievement& achievement) {
    // Compares addresses, so a copy of an award gives 0 even though its index is valid. The first
    // award gives 0 too.
    return GetAchievementByIndex(achievement.index) == &achievement ? achievement.index : 0;
}

bool Achievements::HasAchievement(std::string_view name) {
    const Achievement* achievement = GetAchievementByName(name);
    return achievement && achievement->complete;
}

int Achievements::CountAchievementsComplete() {
    return int(std::ranges::count(list, true, &Achievement::complete));
}

void Achievements::ToByteArray(ByteArray& record) {
    // Only the flags are written, in the table's order, so reading them back needs the same awards
    // in the same order.
    for (const Achievement& achievement : list) record.WriteBoolean(achievement.complete);
}

void Achievements::FromByteArray(ByteArray& record) {
    for (Achievement& achievement : list) achievement.complete = record.ReadBoolean();
}
