#include "game/progression/RacerProfile.h"

#include <algorithm>
#include <utility>

#include "core/Utils.h"
#include "game/GameVars.h"

RacerProfile::RacerProfile(std::string racerName, double racerSkill)
    : name(std::move(racerName)), skill(racerSkill) {
    championshipResults.fill(notRaced);
}

std::string RacerProfile::GetName() const {
    return Utils::ToUpper(isPlayer ? GameVars::playerName : name);
}

int RacerProfile::GetChampionshipScore(int race) {
    championshipScore = championshipResults.at(size_t(race));
    return championshipScore;
}

int RacerProfile::GetTotalChampionshipScore() {
    championshipTotalScore = 0;
    for (int points : championshipResults)
        if (points != notRaced) championshipTotalScore += points;
    return championshipTotalScore;
}

int RacerProfile::GetNumChampionshipRacesPlayed() const {
    return numRaces - int(std::ranges::count(championshipResults, notRaced));
}
