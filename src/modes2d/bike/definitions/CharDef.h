// One rider of the side view.
#pragma once
#include <array>
#include <string>
#include <vector>

struct CharDef {
    static constexpr int numSkills = 6, bestSkill = 100;

    // The 31 that the game has (Riders.cpp).
    static std::vector<CharDef> GetBuiltInRiders();

    // The line that would set it up: charList[0].Setup("juno", ...);
    std::string Export() const;

    std::string name, clipName, displayName;
    int hierarchyID = 0;
    std::array<int, numSkills> skills{};  // top speed, acceleration, brakes, spin, jumps, nitro amount
    std::string description;
    int index = 0;

    // Dormant: nothing in the game calls these.
    void Setup(CharDef values);  // takes all but the index

    // The best while the fifth feature is on; else no number for a skill that riders don't have.
    double GetCharSkill(int skill) const;
    // The same blended with the player's upgrade of it; 0 where it is no number.
    int GetSkillValue(int skill) const;
};
