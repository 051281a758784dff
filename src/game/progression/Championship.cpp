/*
 * Sets up the riders, turns a finishing order into points and sorts the riders by them.
 * InitRacerProfiles comes first and puts the player at index 0, on which storing results and
 * HasChampionshipBeenPlayed rely. The result lists hold pointers into racerProfiles, so they
 * become invalid when the profiles are set up again.
 */
#include "game/progression/Championship.h"

#include <algorithm>

#include "core/Utils.h"
#include "game/Game_Tollander.h"
#include "objects/GameObj.h"

namespace {

constexpr std::array rivalNames{"Flint",   "Magpie",   "Dusty",    "Tarmac",  "Bramble",
                                "Kestrel", "Sprocket", "Halfpint", "Gravel",  "Juniper",
                                "Rook",    "Cinder",   "Longshot", "Mistral", "Pepper",
                                "Ferrous", "Quill",    "Sundown",  "Thistle"};

constexpr int timedLevels = 20, shortestTime = 10000, longestTime = 20000;
constexpr int winnersPoints = 100, pointsOfPlace = 2;

std::vector<RacerProfile*> ListBy(int RacerProfile::*score) {
    std::vector<RacerProfile*> list;
    for (RacerProfile& profile : Championship::racerProfiles) list.push_back(&profile);
    // Stable, so riders with equal scores keep their order in racerProfiles, which puts the player
    // ahead of rivals level with him.
    std::ranges::stable_sort(list, std::greater{}, score);
    return list;
}

}  // namespace

void Championship::InitRacerProfiles() {
    racerProfiles.clear();
    racerProfiles.emplace_back("PLAYER").isPlayer = true;
    for (const char* name : rivalNames) racerProfiles.emplace_back(name);

    racerLevelTimes.clear();
    // Level by level, with all 20 riders in each: rider 3 on level 2 is entry 43 of 400.
    for (int level = 0; level < timedLevels; ++level)
        for (int racer = 0; racer < int(racerProfiles.size()); ++racer)
            racerLevelTimes.push_back({racer, level, Utils::RandBetweenInt(shortestTime, longestTime)});
}

RacerProfile* Championship::GetPlayerProfile() {
    const auto found = std::ranges::find(racerProfiles, true, &RacerProfile::isPlayer);
    return found == racerProfiles.end() ? nullptr : &*found;
}

int Championship::GetRacerIndexByName(std::string_view smallLetters) {
    // Only the stored name is converted, so a capital in the argument never matches. The fallback
    // 0 is also the player's index.
    for (size_t i = 0; i < racerProfiles.size(); ++i)
        if (Utils::ToLower(racerProfiles[i].name) == smallLetters) return int(i);
    return 0;
}

void Championship::StoreChampionshipRaceResults(int race) {
    int points = winnersPoints;
    for (const GameObj* finisher : Game_Tollander::finalPositions) {
        // Rival number 0 becomes index 1, since the player holds index 0.
        const size_t rider = finisher->colFlag_isPlayer ? 0 : size_t(finisher->racerID + 1);
        if (rider < racerProfiles.size()) racerProfiles[rider].SetChampionshipScore(race, points);
        // Lowered even for a finisher without a profile, so that those behind still get the points
        // of their place.
        points -= pointsOfPlace;
    }
}

bool Championship::HasChampionshipBeenPlayed(int race) {
    // A race number outside the results throws std::out_of_range.
    return GetRacerProfile(0).championshipResults.at(size_t(race)) != RacerProfile::notRaced;
}

std::vector<RacerProfile*> Championship::GetChampionshipResultList() {
    // Called for the total it leaves in the profile, by which the list is then sorted; the return
    // value is dropped.
    for (RacerProfile& profile : racerProfiles) profile.GetTotalChampionshipScore();
    return ListBy(&RacerProfile::championshipTotalScore);
}

std::vector<RacerProfile*> Championship::GetSingleChampionshipResultList(int race) {
    // The profile has one such field for all races, so asking for another race replaces the scores
    // that an earlier list points to.
    for (RacerProfile& profile : racerProfiles) profile.GetChampionshipScore(race);
    return ListBy(&RacerProfile::championshipScore);
}

Championship::SharedObject Championship::ToSharedObject() {
    SharedObject object;
    for (const RacerProfile& profile : racerProfiles) object.profiles.push_back(profile.championshipResults);
    return object;
}

void Championship::FromSharedObject(const SharedObject& object) {
    // Rows are matched by position, not by name, so they need the same order of riders as when
    // they were stored.
    for (size_t i = 0; i < std::min(racerProfiles.size(), object.profiles.size()); ++i)
        racerProfiles[i].championshipResults = object.profiles[i];
}
