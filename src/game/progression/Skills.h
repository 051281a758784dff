// What the rider of the side-view game can learn: eight skills of sixteen levels. They aren't saved, and
// wiping the progress leaves them.
#pragma once
#include <string>
#include <string_view>
#include <vector>

struct Skill {
    std::string name;
    int level = 0, maxLevel = 16;

    // Dormant: nothing in the game calls these.
    int GetUpgradeCost() const;
    void Upgrade();             // beyond the highest level it begins at 0 again
    double GetPercent() const;  // 0 to 100
};

class Skills {
public:
    static void InitOnce() { ResetEverything(); }
    static void ResetEverything();

private:
    inline static std::vector<Skill> list;

public:
    // Dormant: nothing in the game calls these.
    static constexpr int SKILL_TOPSPEED = 0, SKILL_ACCEL = 1, SKILL_BRAKES = 2, SKILL_SPIN = 3,
                         SKILL_JUMP = 4, SKILL_NITRO_AMT = 5, SKILL_NITRO_VEL = 6, SKILL_NITRO_TIME = 7;

    static Skill& GetByIndex(int index) { return list.at(size_t(index)); }
    static Skill* GetByName(std::string_view name);  // none when there is no such skill
    static double GetPercentByIndex(int index) { return GetByIndex(index).GetPercent(); }

    static bool IsFullyUpgraded();
    static void SetFull();

    // The levels, to be kept elsewhere. Skills for which there is none keep theirs.
    struct SharedObject {
        std::vector<int> levels;
    };
    static SharedObject ToSharedObject();
    static void FromSharedObject(const SharedObject& object);
};
