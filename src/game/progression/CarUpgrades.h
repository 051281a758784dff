// Not what the shop sells: those upgrades are CarInfo::upgradeLevels.
//
// A catalogue of 24 tuning parts in five categories. They are laid out in columns of one price each, and a
// part opens one or two of the next column. The catalogue isn't saved, and wiping the progress leaves it.
#pragma once
#include <array>
#include <deque>
#include <string>
#include <string_view>
#include <vector>

struct CarUpgradeItem {
    void SetLevel(int newCategory, int step) {
        category = newCategory;
        level = step;
    }

    std::string name, description;
    int layoutID = 0;  // its place in the layout, from 1: column by column
    int category = 0;
    int level = 0;  // its step within the category, from 1
    bool available = false, newlyAvailable = false, owned = false;
};

class CarUpgrades {
public:
    static void InitOnce() { ResetEverything(); }

    // Dormant: nothing in the game calls these.
    static constexpr int CAT_TOPSPEED = 0, CAT_GRIP = 1, CAT_TURBO = 2, CAT_ACCEL = 3, CAT_BRAKE = 4;
    static constexpr int numCategories = 5;

    static void ResetEverything();  // nothing is owned, and only the first part is open
    static CarUpgradeItem& AddItem(std::string name, int layoutID, std::string description = "");

    // A category's level is the number of its parts that are owned.
    static void CalculateCurrentLevelsFromOwnedUpgrades();

    static CarUpgradeItem* GetItemByID(int layoutID);  // none when there is no such part
    static int GetItemPrice(int layoutID);
    static void UnlockNextItems(int layoutID);
    static std::string_view GetCategoryName(int category);  // empty when there is no such category

    // Five parts of a category add the whole range to the base.
    static int GetCurrentLevel(int category) { return currentLevels.at(size_t(category)); }
    static double GetScaledUpgradeVal(double base, double range, int category);

    // Owned, available and newly available of each part, to be kept elsewhere. What is missing at the end
    // reads as false; without any values nothing changes. The levels aren't counted anew.
    struct SharedObject {
        std::vector<bool> values;
    };
    static SharedObject ToSharedObject();
    static void FromSharedObject(const SharedObject& object);

private:
    inline static std::deque<CarUpgradeItem> list;
    inline static std::array<int, numCategories> currentLevels{};
};
