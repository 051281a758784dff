// What a mode lays out on the road, beside what the level itself places there.
#include <algorithm>
#include <array>
#include <cmath>
#include <vector>

#include "EditorPackage/RoadEditor/RoadLayout.h"
#include "core/Numbers.h"
#include "core/Utils.h"
#include "core/Vars.h"
#include "game/GameVars.h"
#include "objects/GameObj.h"
#include "road_racing/GameRoad.h"

namespace {

constexpr int clearOfTheLines = 20;  // segments without pickups

// Where a row's pickups lie, as shares of the road's half width.
std::vector<double> ChoosePattern(size_t pickups) {
    // Serves rows of two or three pickups. A longer set would need a pattern of its own, because
    // InitPickups_Race takes one share for each pickup.
    if (pickups == 3) return {-0.6, 0, 0.6};
    const std::array<std::vector<double>, 3> pairs{{{-0.5, 0.5}, {-0.8, -0.3}, {0.3, 0.8}}};
    return pairs[size_t(Utils::RandBetweenInt(0, 2))];
}

// Four pickups in a slanting line. It starts toward the middle of the road when it begins near an edge, and
// turns back where the next pickup would lie beyond one.
void LayTimeChain(int z) {
    constexpr int links = 4, gap = 8;
    const double width = GameRoad::road.GetRoadWidth(z);
    double x = Utils::RandBetweenInt(ToInt(-width), ToInt(width));
    double step = Utils::RandBetweenFloat(120, 200);
    if (Utils::RandBool()) step = -step;
    // On a half width of 1000, a chain that begins at 700 gets a negative step, and one at -700 a
    // positive one.
    if (std::abs(x) > width / 2) step = std::copysign(step, -x);

    for (int link = 0; link < links; ++link, x += step, z += gap) {
        const double edge = GameRoad::road.GetRoadWidth(z);
        // Where the road has no width the chain ends, before the clamp and the division below.
        if (edge <= 0) return;
        x = std::clamp(x, -edge, edge);  // the road may have narrowed
        // Turns the place on this road into placed units: 300 on a half width of 600 becomes 500.
        GameRoad::AddSpawnRoadGameObjectAt("obj_pickup_time", x / edge * GameRoad::placedEdge, 0, z);
        // At 900 with a step of 150 and an edge of 1000, the next pickup would lie at 1050, so the
        // step becomes -150 and it lies at 750.
        if (std::abs(x + step) > edge) step = -step;
    }
}

std::vector<std::string> GetTrialObstacles(int difficulty) {
    const size_t cones = difficulty == 0 ? 100 : difficulty == 1 ? 300 : 500;
    const size_t cows = difficulty == 0 ? 10 : difficulty == 1 ? 25 : 50;
    constexpr size_t fruit = 50;
    std::vector<std::string> names(cones, "cone");
    names.insert(names.end(), cows, "obj_cow");
    names.insert(names.end(), fruit, "obj_fruit");
    return Utils::ShuffleStringList(names);
}

// The object is made at the start and moved afterwards, so its init function has already run. That
// is why x is drawn in the road's own units here, not in placed ones, and why the height is taken
// again for the new z.
void Scatter(const std::string& typeName) {
    GameObj* obj = GameRoad::AddRoadGameObjectAt(typeName, 0, 0, 0);
    if (!obj) return;
    obj->zpos = Utils::RandBetweenFloat(GameVars::StartCheckpointZ, GameVars::FinalCheckpointZ);
    const int width = ToInt(GameRoad::road.GetRoadWidth(obj->zpos));
    obj->xpos = Utils::RandBetweenFloat(-width, width);
    obj->ypos = obj->GetGroundY();
}

}  // namespace

void GameRoad::InitPickups_Race() {
    constexpr int gap = 80, swaps = 20;
    const Utils::Texts cash{"obj_pickup_cash", "obj_pickup_cash3"};
    const Utils::Texts help{"obj_pickup_turbo_air", "obj_pickup_health"};
    const Utils::Texts bonus{"obj_pickup_turbo_air", "obj_pickup_health", "obj_pickup_colorbonus"};
    // The rows repeat in eights: three of cash, one of help, three of cash and one with a bonus.
    std::array sets{cash, cash, cash, help, cash, cash, cash, bonus};

    size_t row = 0;
    const int end = GameVars::FinalCheckpointZ - clearOfTheLines;
    // With the start line at 100 and the finish at 1000, rows lie at 120, 200 and so on up to 920,
    // as they must stay below 980.
    for (int z = GameVars::StartCheckpointZ + clearOfTheLines; z < end; z += gap, ++row) {
        const Utils::Texts& set = Utils::ShuffleStringList(sets[row % sets.size()], swaps);
        const std::vector<double> pattern = ChoosePattern(set.size());
        for (size_t i = 0; i < set.size(); ++i)
            AddSpawnRoadGameObjectAt(set[i], pattern[i] * placedEdge, 0, z);
    }
}

void GameRoad::InitPickups_Pickups() {
    constexpr int gap = 100;
    const int end = GameVars::FinalCheckpointZ - clearOfTheLines;
    // A chain is 24 segments long, three gaps of 8, so it ends well before the next one begins.
    for (int z = GameVars::StartCheckpointZ + clearOfTheLines; z < end; z += gap) LayTimeChain(z);
}

// Takes the place of the waiting lists and must not be combined with them: nothing is marked as
// activated here, so queued objects would be made a second time.
void GameRoad::InitGameObjectsFromRoadEditorObjects() {
    for (const auto& obj : RoadLayout::OfCurrentLevel().GetObjects()) AddEdObj_Road(*obj);
}

void GameRoad::InitTimeTrialObjects() {
    for (const auto& obj : RoadLayout::OfCurrentLevel().GetObjects())
        if (obj->typeName == "obj_checkpoint_start" || obj->typeName == "obj_checkpoint_end")
            AddEdObj_Road(*obj);
    for (const std::string& typeName : GetTrialObstacles(GameVars::trial_difficulty)) Scatter(typeName);
}

void GameRoad::InitRoadEndBarrier() {
    constexpr int reach = 200, gap = 6;  // segments
    GameVars::FinalRoadSplitZ = GameVars::FinalCheckpointZ - reach;
    // The pieces wait on their segments like other spawned objects, so those that would lie past
    // the road's end are left out.
    for (int z = GameVars::FinalCheckpointZ - reach; z < GameVars::FinalCheckpointZ + reach; z += gap)
        AddSpawnRoadGameObjectAt("obj_inroad_barrier", 0, 0, z);
}

void GameRoad::InitTimeCheckpoints() {
    const int gap = ToInt(Vars::GetVarAsNumber("rallystage_checkpoint_distance"));
    // A gap of 0 or less would keep the loop below from ever reaching its end.
    if (gap <= 0) return Utils::print("rallystage_checkpoint_distance must be above 0");
    // With lines at 0 and 1000 and a gap of 300, the checkpoints lie at 300 and 600; one at 900
    // would be too close to the finish.
    for (int z = GameVars::StartCheckpointZ + gap; z < GameVars::FinalCheckpointZ - gap; z += gap)
        AddSpawnRoadGameObjectAt("obj_checkpoint_time", 0, 0, z);
}
