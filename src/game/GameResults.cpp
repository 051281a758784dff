// The end of a level: places and prizes, the route of the run, and the way on.
#include <algorithm>
#include <limits>

#include "MissionPackage/Missions.h"
#include "core/Utils.h"
#include "game/GameVars.h"
#include "game/Game_Tollander.h"
#include "game/LevelResults.h"
#include "level/Levels.h"
#include "objects/GameObj.h"
#include "shell/Game.h"

namespace {

// Halfway between the lines gives 0.495. The scale ends at 0.99 because a share of 1 stands for a
// finished stage in the route.
double ShareOfTheWay() {
    return Utils::ScaleToPreLimit(0, 0.99, GameVars::StartCheckpointZ, GameVars::FinalCheckpointZ,
                                  GameVars::playerGO->zpos);
}

// Place 2 at difficulty 1 brings 8000 cash and 8000 * 2 = 16000 points: the difficulty raises the
// score alone.
void Pay(int place) {
    GameVars::levelCash = GameVars::GetCashAward(place);
    GameVars::levelScore = GameVars::GetScoreAward(place) * (GameVars::currentDifficulty + 1);
    GameVars::cash += GameVars::levelCash;
    GameVars::currentScore += GameVars::levelScore;

    // raceScore is a double that grows very fast with speed, and converting one beyond the range
    // of int is undefined, so it is capped first.
    constexpr double highest = std::numeric_limits<int>::max();
    GameVars::highScore = std::max(GameVars::highScore, int(std::min(GameVars::raceScore, highest)));
}

// The first three go on. Whoever has been further before goes on from any place.
void OpenTheWay(Level& level, int place) {
    // Places count from 0, so 2 is the third.
    constexpr int lastToQualify = 2;
    const bool qualified = place <= lastToQualify;
    Level* next = Levels::GetLevel(Levels::currentIndex + 1);
    if (qualified) {
        level.rating = std::min(level.rating, place);
        // Only a level that was still closed counts as newly unlocked; qualifying again changes
        // nothing here.
        if (next && !next->available)
            next->available = next->newlyAvailable = LevelResults::unlockedNewLevel = true;
    }
    LevelResults::nextLevelIsAvailale = next && next->available;
    // Fifth place fails while the next level is closed, but not once it is open. On the last level
    // there is no next one, so only the place decides.
    LevelResults::failedToQualify = !qualified && !LevelResults::nextLevelIsAvailale;
}

void BookFinish(Level& level) {
    // Reads the frozen order, so CalculateRacePositions must have run with freeze, and with the
    // player in the list, before the level is completed.
    const int place = Game_Tollander::GetFinalPlayerPosition();
    GameVars::playerFinalPosition = place;
    ++GameVars::totalFinishes;
    Pay(place);

    if (MissionObjective* objective = Missions::GetCurrentMissionLevelObjective())
        objective->isComplete = true;
    level.complete = true;
    level.available = true;  // the route of a run leads past locked levels, too
    level.lastPlace = place;
    level.bestPlace = std::min(level.bestPlace, place);
    OpenTheWay(level, place);

    LevelResults::wasSuccessful = true;
    LevelResults::lastPosition = place;
    LevelResults::lastTime = GameVars::raceTimer;
    LevelResults::lastScore = GameVars::levelScore;
    LevelResults::lastLevelCash = GameVars::levelCash;
}

}  // namespace

// Starts from a failed attempt. A stage that isn't finished keeps these values and gets only its
// distance; BookFinish overwrites the others, so the clearing must come first.
void LevelResults::Clear() {
    wasSuccessful = false;
    distanceComplete = 0;
    lastPosition = lastTime = lastScore = lastLevelCash = 0;
    unlockedNewLevel = nextLevelIsAvailale = false;
    failedToQualify = true;
}

void Game::DoEndLevelStuff() {
    if (GameVars::isPractice) return;
    LevelResults::Clear();
    if (levelSuccessFlag)
        BookFinish(*Levels::GetCurrent());
    else
        LevelResults::distanceComplete = ShareOfTheWay();

    // The middle of the road, 0, counts as right.
    const bool onTheRight = GameVars::playerGO->xpos >= 0;
    GameVars::Race_LevelComplete(onTheRight, levelSuccessFlag ? 1 : LevelResults::distanceComplete);
}
