// Reads all data when the game is built, so that a wrong name or number is found now and not while playing.
//
//     check_data DATA_FOLDER                   the road game's data
//     check_data DATA_FOLDER SOURCE_FOLDER     the same, and the names that the code uses
//     check_data DATA_FOLDER --2d              the side-view game's data
#include <algorithm>
#include <iostream>
#include <vector>

#include "art/Library.h"
#include "core/Config.h"
#include "programs/check_data/Checks.h"

namespace {

struct Check {
    const char* file;
    std::vector<void (*)(const DataSet& data)> steps;  // beyond the rules by which the game reads it
};

const Check checks[] = {
    {"VarsData.xml", {CheckVars}},
    {"ObjectParams_Data.xml", {CheckObjectParams}},
    {"Materials_Data.xml", {CheckMaterials}},
    {"GameLayers_Data.xml", {CheckGameLayers}},
    {"PolyMaterials_Data.xml", {CheckPolyMaterials}},
    {"Vehicle_Data.xml", {CheckVehicles}},
    {"Objects_Data.xml", {CheckObjects, CheckBodies}},
    {"Road_Data.xml", {CheckRoad}},
    {"UIXLayout.xml", {CheckLayout}},
    {"Levels_Data.xml", {CheckLevels, CheckEntities, CheckRides}},
    {"Templates_Data.xml", {CheckEntities}},
    {"Services.xml", {CheckServices}},
    {"Achievements_Data.xml", {CheckAchievements}},
    {"Texts.xml", {CheckTexts}},
};

}  // namespace

int main(int count, char** arguments) {
    if (count != 2 && count != 3) {
        std::cerr << "check_data DATA_FOLDER [SOURCE_FOLDER|--2d]\n";
        return 2;
    }
    DataSet::folder = arguments[1];
    const std::string option = count == 3 ? arguments[2] : "";
    if (option == "--2d") {
        Config::UseSideView();
        Library::UseSideView();
    }
    std::vector<DataSet> sets;
    for (const Check& check : checks) sets.emplace_back(check.file).ApplyRules();
    // One broken file would make all that refer to it look wrong.
    if (!std::ranges::all_of(sets, &DataSet::IsWhole)) return 1;

    LoadDefinitions();
    for (size_t i = 0; i < sets.size(); ++i) {
        CheckWords(sets[i]);
        for (const auto step : checks[i].steps) step(sets[i]);
    }
    if (Config::isRoadGame && !option.empty()) CheckNamesInCode(option);
    return DataSet::complaints ? 1 : 0;
}
