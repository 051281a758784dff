/*
 * Keeps static flags for what is open or switched on, and resets them together. Features are
 * reached by index through a table of pointers to their separate flags; an index outside it reads
 * as off and is ignored on writing. Matches open one at a time, counted from currentMatchIndex.
 */
#include "game/state/Unlocks.h"

#include "level/Levels.h"

namespace {

// The order here is the index of each feature. A missing entry would leave a null pointer, which
// ResetUnlocks would follow.
constexpr std::array<bool*, Unlocks::numFeatures> features{
    &Unlocks::useFeature1, &Unlocks::useFeature2, &Unlocks::useFeature3, &Unlocks::useFeature4,
    &Unlocks::useFeature5, &Unlocks::useFeature6, &Unlocks::useFeature7, &Unlocks::useFeature8,
};

constexpr int levelsForFirstFeature = 24;
constexpr int lastMatch = 8;

bool IsFeature(int index) {
    return index >= 0 && index < Unlocks::numFeatures;
}

}  // namespace

void Unlocks::ResetUnlocks() {
    for (bool* feature : features) *feature = false;
    genericUnlocks = {};
    difficultyLocks = {false, false, false, true, true};
    currentMatchIndex = 0;
    newMatchIndex = -1;
    InitMatchLocks();
}

bool Unlocks::GetFeatureActive(int index) {
    return IsFeature(index) && *features[size_t(index)];
}

void Unlocks::SetFeatureActive(int index, bool active) {
    if (IsFeature(index)) *features[size_t(index)] = active;
}

bool Unlocks::IsFeatureLocked(int index) {
    return index != 0 || Levels::CountCompleteLevels() != levelsForFirstFeature;
}

void Unlocks::InitMatchLocks() {
    matchLocks.fill(true);
    matchLocks[0] = false;
}

bool Unlocks::UnlockNextMatch() {
    // At index 7 this can still open match 8. From 8 on it stops, so the later slots of matchLocks
    // stay as they are.
    if (currentMatchIndex >= lastMatch) return false;
    bool& locked = matchLocks.at(size_t(currentMatchIndex + 1));
    if (!locked) return false;
    locked = false;
    return true;
}
