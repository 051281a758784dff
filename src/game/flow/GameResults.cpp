// The end of a level: places and prizes, the route of the run, and the way on.
#include <algorithm>
#include <array>

#include "LicPackage/Lic.h"
#include "core/Utils.h"
#include "game/GameVars.h"
#include "game/Game_Tollander.h"
#include "game/LevelResults.h"
#include "game/Stats.h"
#include "level/Levels.h"
#include "objects/GameObj.h"
#include "platform/display/DisplayClip.h"
#include "road_racing/GameRoad.h"
#include "shell/Game.h"

namespace {

double ShareOfTheWay() {
    // Where there are bays they count instead of the distance: 3 of 12 give 0.25. The cast keeps
    // the division from dropping the fraction.
    if (GameVars::totalBays > 0) return double(GameVars::nextBayToGet) / GameVars::totalBays;
    if (!Game::isRoadGame)
        return Utils::ScaleToPreLimit(0, 0.99, GameVars::startX, GameVars::endX, GameVars::playerGO->xpos);
    return Utils::ScaleToPreLimit(0, 0.99, GameVars::StartCheckpointZ, GameVars::FinalCheckpointZ,
                                  GameVars::playerGO->zpos);
}

void Pay(int place) {
    GameVars::levelCash = GameVars::GetCashAward(place);
    // Difficulty counts from 0: the lowest pays the award once, a difficulty of 2 three times.
    GameVars::levelScore = GameVars::GetScoreAward(place) * (GameVars::currentDifficulty + 1);
    GameVars::Earn(GameVars::levelCash, GameVars::levelScore);
    // The record is kept for the points of the ride, raceScore, and not for the award of the
    // place.
    GameVars::highScore = std::max(GameVars::highScore, int64_t(GameVars::raceScore));
}

// The first three go on. Whoever has been further before goes on from any place.
void OpenTheWay(Level& level, int place) {
    // Places count from 0, so this is the third.
    constexpr int lastToQualify = 2;
    const bool qualified = place <= lastToQualify;
    Level* next = Levels::GetLevel(Levels::currentIndex + 1);
    if (qualified) {
        // A smaller number is better, here as in bestPlace.
        level.rating = std::min(level.rating, place);
        // A level that is open already is left alone, so it is not announced as new a second time.
        if (next && !next->available)
            next->available = next->newlyAvailable = LevelResults::unlockedNewLevel = true;
    }
    // Read after the unlocking above, so it includes a level opened just now. Place 5 with the
    // next level open is no failure, but with it closed or absent it is. Place 1 on the last level
    // is neither a failure nor has a next level.
    LevelResults::nextLevelIsAvailale = next && next->available;
    LevelResults::failedToQualify = !qualified && !LevelResults::nextLevelIsAvailale;
}

void CountPlace(int place) {
    constexpr std::array<std::string_view, 3> placeOrBetter{"1st Places", "2nd Or Better", "3rd Or Better"};
    // A win counts in all three, place 1 in the last two, place 2 in the last one and anything
    // behind in none.
    for (int worst = 0; worst < int(placeOrBetter.size()); ++worst)
        if (place <= worst) Stats::Add(placeOrBetter[size_t(worst)], 1);
}

void BookFinish(Level& level) {
    const int place =
        Game::isRoadGame ? Game_Tollander::GetFinalPlayerPosition() : GameVars::playerFinalPosition;
    // Stored for the road game, which works the place out only now. In the side view it is already
    // there, and this changes nothing.
    GameVars::playerFinalPosition = place;
    ++GameVars::totalFinishes;
    CountPlace(place);
    // Sets levelCash and levelScore, which the results below copy, so it has to come before them.
    Pay(place);

    LevelResults::wasSuccessful = true;
    LevelResults::lastPosition = place;
    LevelResults::lastTime = GameVars::raceTimer;
    LevelResults::lastScore = GameVars::levelScore;
    LevelResults::lastLevelCash = GameVars::levelCash;
    GameRoad::OnLevelComplete();

    level.complete = true;
    level.lastPlace = place;
    level.bestPlace = std::min(level.bestPlace, place);
    OpenTheWay(level, place);
    Game::SubmitStats();
}

struct Rank {
    double upTo;  // per cent
    std::string_view name;
};
// The bounds are inclusive and must ascend, since the search takes the first that fits: 60 is a C,
// 60.5 a B.
constexpr std::array<Rank, 6> ranks{{{20, "E"}, {40, "D"}, {60, "C"}, {80, "B"}, {90, "A"}, {95, "AA"}}};
constexpr double perfect = 100;

auto FindRank(double percent) {
    return std::ranges::find_if(ranks, [percent](const Rank& rank) { return percent <= rank.upTo; });
}

}  // namespace

void LevelResults::Clear() {
    constexpr int noTime = 1410065407;
    wasSuccessful = false;
    lastTime = noTime;
    lastPosition = lastScore = lastLevelCash = lastRating = 0;
    unlockedNewLevel = unlockedNewRacer = unlockedNewMission = unlockedNewColor = false;
    nextLevelIsAvailale = false;
    // Failure is the starting value because only OpenTheWay changes it, and a run without success
    // does not get there.
    failedToQualify = true;
}

void Game::DoEndLevelStuff() {
    // Practice leaves the results of the last race untouched.
    if (GameVars::isPractice) return;
    // Has to come before BookFinish, whose entries it would wipe out.
    LevelResults::Clear();
    if (levelSuccessFlag)
        BookFinish(*Levels::GetCurrent());
    else
        LevelResults::distanceComplete = GameVars::playerGO ? ShareOfTheWay() : 0;

    // A position of exactly 0 counts as the positive side. Without a player it is false.
    LevelResults::crossedLineSide = GameVars::playerGO && GameVars::playerGO->xpos >= 0;
    GameVars::Race_LevelComplete(LevelResults::crossedLineSide,
                                 levelSuccessFlag ? 1 : LevelResults::distanceComplete);
}

void Game::scoreOverlay_EnterFrame(DisplayClip& clip) {
    if (clip.CurrentFrame() < clip.TotalFrames()) return;
    clip.Stop();
    clip.visible = false;
}

void Game::SubmitStats() {
    if (GameVars::currentScore != 0) Lic::Drumvale_SubmitStat(GameVars::currentScore, "highscore");
}

int Game::GetHighestScore() {
    int highest = 0;
    for (const auto& level : Levels::list) highest = std::max(highest, level->bestScore);
    return highest;
}

int Game::GetNumLevelsUnlocked() {
    return int(std::ranges::count_if(Levels::list, [](const auto& level) { return level->available; }));
}

std::string_view Game::GetRankString(double percent) {
    if (const auto rank = FindRank(percent); rank != ranks.end()) return rank->name;
    return percent >= perfect ? "AAA" : "POO";
}

int Game::GetRankIndex(double percent) {
    const auto rank = FindRank(percent);
    // For 100 the search runs to the end and the distance is 6, one above the 5 of "AA".
    return rank != ranks.end() || percent >= perfect ? int(rank - ranks.begin()) : 0;
}
