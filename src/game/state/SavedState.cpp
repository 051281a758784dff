// The game's state as the save record keeps it.
#include <algorithm>
#include <limits>

#include "core/ByteArray.h"
#include "core/Numbers.h"
#include "game/GameVars.h"

namespace {

// Bounds the index of the player's bike to 0 to 15 when a record is read.
constexpr int numSideViewBikes = 16;

int ReadCount(ByteArray& record) {
    // Turns a negative number into 0, so that a damaged record can't give a negative index or
    // amount.
    return std::max(record.ReadInt(), 0);
}

// A score grows with the eighth power of the speed: a fast bike soon makes more than the record's 32 bits
// hold. Such a score is kept as its thousands, with a minus.
constexpr int64_t mostPoints = std::numeric_limits<int>::max(), thousand = 1000;

int ScoreToRecord(int64_t score) {
    // Capped so that the thousands, and their negative, fit in an int.
    const int64_t thousands = std::min(score / thousand, mostPoints);
    // A score of 5,000,000,500 gives 5,000,000 thousands, is written as -5,000,000 and comes back
    // as 5,000,000,000: the last three digits are lost. Smaller scores are written as they are.
    return int(thousands * thousand > mostPoints ? -thousands : std::min(score, mostPoints));
}

int64_t ScoreFromRecord(int number) {
    if (number >= 0) return number;
    const int64_t score = -thousand * number;
    // ScoreToRecord writes a minus just for scores above the limit. So -5, which would mean 5,000,
    // can't come from it and is read as 0.
    return score > mostPoints ? score : 0;
}

}  // namespace

// The record carries no names or tags: a value is known by its position alone. Whatever is added,
// removed or moved here has to change in the same way in FromByteArray, or all values after it are
// misread.
void GameVars::ToByteArray(ByteArray& record) {
    record.WriteInt(CurrentControlLayoutIndex);
    record.WriteBoolean(firstTime);
    for (int i = 0; i < numFeatures; ++i) record.WriteBoolean(GetFeatureActive(i));
    for (int level : upgradeLevels) record.WriteInt(level);
    // A braced list needs a single type, hence the conversions to int. The map's scroll loses its
    // fraction.
    for (int number : {cash, currentScore, ScoreToRecord(highScore), ToInt(missionSelectXPos),
                       playerBikeDefIndex, numColorsUnlocked, numColorPickups, ToInt(totalFinishes)})
        record.WriteInt(number);
    for (bool unlocked : genericUnlocks) record.WriteBoolean(unlocked);
    for (bool locked : difficultyLocks) record.WriteBoolean(locked);
}

void GameVars::FromByteArray(ByteArray& record) {
    CurrentControlLayoutIndex = std::min(ReadCount(record), NumCurrentControlLayouts - 1);
    firstTime = record.ReadBoolean();
    for (int i = 0; i < numFeatures; ++i) SetFeatureActive(i, record.ReadBoolean());
    // Each upgrade is held to the car's maximum, whichever one it is.
    for (int& level : upgradeLevels) level = std::min(ReadCount(record), GetUpgradeMax(UPGRADE_CAR));
    cash = ReadCount(record);
    currentScore = ReadCount(record);
    highScore = ScoreFromRecord(record.ReadInt());
    // Read without ReadCount, so a negative scroll is kept.
    missionSelectXPos = record.ReadInt();
    playerBikeDefIndex = std::min(ReadCount(record), numSideViewBikes - 1);
    numColorsUnlocked = ReadCount(record);
    numColorPickups = ReadCount(record);
    totalFinishes = ReadCount(record);
    for (bool& unlocked : genericUnlocks) unlocked = record.ReadBoolean();
    for (bool& locked : difficultyLocks) locked = record.ReadBoolean();
}
