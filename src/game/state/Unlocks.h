// What a player can open and switch on beside the levels: features, difficulties and matches. A part of
// GameVars.
#pragma once
#include <array>

class Unlocks {
public:
    // The features by index, 0 for the first. Those that there aren't are off and stay so.
    static constexpr int numFeatures = 8;
    static bool GetFeatureActive(int index);
    static void SetFeatureActive(int index, bool active);
    // Only the first one opens, while exactly 24 levels are complete.
    static bool IsFeatureLocked(int index);

    static void InitMatchLocks();  // only the first match is open

    // Saved. The first feature puts a haddock on the side-view bike, the fifth gives its rider all skills.
    inline static bool useFeature1 = false, useFeature2 = false, useFeature3 = false, useFeature4 = false;
    inline static bool useFeature5 = false, useFeature6 = false, useFeature7 = false, useFeature8 = false;
    static constexpr int maxGenericUnlocks = 256, maxDifficultyLocks = 5;
    inline static std::array<bool, maxGenericUnlocks> genericUnlocks{};
    inline static std::array<bool, maxDifficultyLocks> difficultyLocks{};

    inline static std::array<bool, 20> matchLocks{};
    inline static int currentMatchIndex = 0;  // the page of the level select
    inline static int newMatchIndex = -1;

protected:
    static void ResetUnlocks();

public:
    // Dormant: nothing in the game calls these.

    // Opens the match behind the current one. False when it was open already, or when there is none.
    static bool UnlockNextMatch();
    static bool GetMatchLocked(int /*index*/) { return false; }  // every match may be played
};
