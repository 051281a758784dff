// Who the player meets on the road, and their points in the championship.
#pragma once
#include <array>
#include <string>

struct RacerProfile {
    static constexpr int numRaces = 12, notRaced = -1;
    using Results = std::array<int, numRaces>;

    explicit RacerProfile(std::string racerName, double racerSkill = 1);

    std::string GetName() const;  // in capitals

    std::string name;
    double skill;
    bool isPlayer = false;
    Results championshipResults;

    // Dormant: nothing in the game calls these.
    void SetChampionshipScore(int race, int points) { championshipResults.at(size_t(race)) = points; }
    // Both keep their answer in the field of their name, by which lists are sorted.
    int GetChampionshipScore(int race);
    int GetTotalChampionshipScore();
    int GetNumChampionshipRacesPlayed() const;

    int championshipScore = 0, championshipTotalScore = 0;
};
