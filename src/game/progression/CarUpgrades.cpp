/*
 * Builds the list of tuning parts from constant tables and counts how many are owned in each
 * category. ResetEverything has to run first, as it fills the list that the other methods search.
 * The layout ID ties a part to its price and to the parts it opens. The levels are a stored count,
 * so whoever changes an owned flag must call CalculateCurrentLevelsFromOwnedUpgrades before
 * GetScaledUpgradeVal gives the new value.
 */
#include "game/progression/CarUpgrades.h"

#include <algorithm>
#include <map>
#include <utility>

#include "core/Utils.h"
#include "game/CarData.h"

namespace {

struct Category {
    std::string_view name;
    std::vector<std::pair<const char*, int>> parts;  // with their layout IDs, step by step
};

const std::array<Category, CarUpgrades::numCategories> categories{{
    {"Top Speed",
     {{"Forged Pistons", 1}, {"Hot Cams", 6}, {"Spoiler", 11}, {"Super EMS", 16}, {"Alloy Block", 20}}},
    {"Grip",
     {{"Performance Dampers", 2},
      {"Slick Tyres", 7},
      {"Racing Wheels", 12},
      {"Anti Roll Bars", 17},
      {"Lowered Suspension", 21}}},
    {"Turbo Power",
     {{"Ceramic Body", 3},
      {"Intercooler", 8},
      {"Recirculating Dump Valve", 13},
      {"Increased Size Turbo", 18},
      {"Charge Cooler", 22}}},
    {"Acceleration",
     {{"Large Bore Exhaust", 4},
      {"Induction Kit", 9},
      {"High Flow Fuel Pump", 14},
      {"Braided Hoses", 19},
      {"Electronic Throttle", 23}}},
    {"Brake", {{"6 Pot Calipers", 5}, {"Vented Disks", 10}, {"Drilled Disks", 15}, {"Drilled Disks", 24}}},
}};

// Indexed by layout ID less 1: part 11 lies in column 4 and costs 700. The last column used is 7,
// at 1600.
constexpr std::array columnOfPart{0, 1, 1, 2, 2, 2, 3, 3, 3, 3, 4, 4, 4, 5, 5, 5, 5, 6, 6, 6, 7, 7, 7, 7};
constexpr std::array priceOfColumn{100, 200, 300, 500, 700, 1000, 1300, 1600, 2000, 2500, 3000, 3500};

// Parts 21 to 24 have no row, being the last column. A part named in two rows, such as 5, is
// opened by whichever comes first.
const std::map<int, std::vector<int>> partsOpenedBy{
    {1, {2, 3}},    {2, {4, 5}},    {3, {5, 6}}, {4, {7, 8}},    {5, {8, 9}},    {6, {9, 10}},   {7, {11}},
    {8, {11, 12}},  {9, {12, 13}},  {10, {13}},  {11, {14, 15}}, {12, {15, 16}}, {13, {16, 17}}, {14, {18}},
    {15, {18, 19}}, {16, {19, 20}}, {17, {20}},  {18, {21, 22}}, {19, {22, 23}}, {20, {23, 24}},
};

constexpr int highestLevel = 5;

// This order is also the order of the stored values; changing it would make older ones read as
// other flags.
constexpr std::array keptFlags{&CarUpgradeItem::owned, &CarUpgradeItem::available,
                               &CarUpgradeItem::newlyAvailable};

void Open(CarUpgradeItem* item) {
    // A part that is already open isn't marked as new again.
    if (item && !item->available) item->available = item->newlyAvailable = true;
}

}  // namespace

void CarUpgrades::ResetEverything() {
    // Pointers that GetItemByID gave out earlier are invalid from here on.
    list.clear();
    for (int category = 0; category < numCategories; ++category) {
        int step = 0;
        for (const auto& [name, layoutID] : categories[size_t(category)].parts)
            AddItem(name, layoutID).SetLevel(category, ++step);
    }
    // The front is layout ID 1, because Top Speed and its first part lead the table.
    Open(&list.front());
    CalculateCurrentLevelsFromOwnedUpgrades();
}

CarUpgradeItem& CarUpgrades::AddItem(std::string name, int layoutID, std::string description) {
    // The reference stays valid when more parts are added, as a deque doesn't move its elements
    // when it grows at the end.
    return list.emplace_back(CarUpgradeItem{std::move(name), std::move(description), layoutID});
}

CarUpgradeItem* CarUpgrades::GetItemByID(int layoutID) {
    const auto found = std::ranges::find(list, layoutID, &CarUpgradeItem::layoutID);
    return found == list.end() ? nullptr : &*found;
}

int CarUpgrades::GetItemPrice(int layoutID) {
    // An ID outside 1 to 24 throws std::out_of_range; 0 wraps round to a huge index.
    return priceOfColumn.at(size_t(columnOfPart.at(size_t(layoutID - 1))));
}

void CarUpgrades::UnlockNextItems(int layoutID) {
    const auto row = partsOpenedBy.find(layoutID);
    if (row == partsOpenedBy.end()) return;
    for (int next : row->second) Open(GetItemByID(next));
}

std::string_view CarUpgrades::GetCategoryName(int category) {
    return category >= 0 && category < numCategories ? categories[size_t(category)].name : "";
}

void CarUpgrades::CalculateCurrentLevelsFromOwnedUpgrades() {
    // Without this a recount would add to the old levels.
    currentLevels = {};
    for (const CarUpgradeItem& item : list)
        if (item.owned) ++currentLevels.at(size_t(item.category));
    CarData::UpdateVars();
}

double CarUpgrades::GetScaledUpgradeVal(double base, double range, int category) {
    // With base 10, range 5 and three parts owned, the result is 13.
    return Utils::ScaleTo(base, base + range, 0, highestLevel, GetCurrentLevel(category));
}

CarUpgrades::SharedObject CarUpgrades::ToSharedObject() {
    SharedObject object;
    for (const CarUpgradeItem& item : list)
        for (const auto flag : keptFlags) object.values.push_back(item.*flag);
    return object;
}

void CarUpgrades::FromSharedObject(const SharedObject& object) {
    if (object.values.empty()) return;
    size_t next = 0;
    // The index stops at the end of the values: with four of them, the second part gets its owned
    // flag from the last and false for the other two.
    for (CarUpgradeItem& item : list)
        for (const auto flag : keptFlags) item.*flag = next < object.values.size() && object.values[next++];
}
