// The start grid: the best rival stands in front, the player behind everybody else.
#include <algorithm>
#include <vector>

#include "MissionPackage/MissionType.h"
#include "core/Vars.h"
#include "game/GameVars.h"
#include "game/Game_Tollander.h"
#include "objects/GameObjects.h"
#include "road_racing/AICarPackage/AICarManager.h"
#include "road_racing/GameRoad.h"

namespace {

struct Grid {
    int rows, columns;
};

struct Slot {
    double x, z;
};

// The last slot is the player's, so {1, 2} means one rival, {8, 1} seven and {1, 1} none. The
// lower limit of 1 for rows and columns keeps the list of slots from being empty, which InitRacers
// relies on when it takes the last one.
Grid GetGrid(std::string_view mode) {
    if (mode == MissionType::RR_HEADTOHEAD) return {1, 2};
    if (mode == MissionType::RR_TIMETRIAL) return {8, 1};
    if (mode != MissionType::RR_RACE) return {1, 1};
    return {std::max(Vars::GetVarAsInt("airacer_start_numz"), 1),
            std::max(Vars::GetVarAsInt("airacer_start_numx"), 1)};
}

// Row after row; each slot lies a step behind the one before, also within a row.
std::vector<Slot> GetSlots(Grid grid) {
    constexpr double front = 200;
    const double x0 = Vars::GetVarAsInt("airacer_start_x0"), x1 = Vars::GetVarAsInt("airacer_start_x1");
    const int step = Vars::GetVarAsInt("airacer_start_zoff");
    const int oddShift = Vars::GetVarAsInt("airacer_start_odd_xoffset");
    std::vector<Slot> slots;
    for (int row = 0; row < grid.rows; ++row)
        for (int column = 0; column < grid.columns; ++column) {
            // Spreads the columns evenly from x0 to x1: -300 to 300 gives -300, 0 and 300 for
            // three. A single column stands at x0, which also avoids a division by zero.
            const double x = grid.columns > 1 ? x0 + column * (x1 - x0) / (grid.columns - 1) : x0;
            // With a step of 4 the slots lie at 200, 196, 192 and so on. Those that would fall
            // before the road's start share segment 0.
            const double z = std::max(front - double(slots.size()) * step, 0.0);
            slots.push_back({x + (row % 2 ? oddShift : 0), z});
        }
    return slots;
}

void AddRival(Slot slot, int number, int count) {
    GameObj& rival = GameObjects::AddObj(slot.x, GameRoad::road.GetRoadAbsHeight(slot.z), slot.z);
    // A rival that could not be set up has already gone again, so it must not enter the racer
    // list.
    if (!rival.InitAIVehicle(AICarManager::GetCarTypeByName("bike"))) return;
    rival.AIVehicleSetRacerParams(number, count);
    rival.xpos = slot.x;  // its driver may have taken it to a lane
    rival.zpos = slot.z;
    Game_Tollander::AddToRacerList(rival);
}

void AddPlayer(Slot slot) {
    GameObj& player = GameObjects::AddObj(slot.x, GameRoad::road.GetRoadAbsHeight(slot.z), slot.z);
    GameVars::playerGO = &player;
    player.InitRoadPlayer();
    Game_Tollander::AddToRacerList(player);
}

}  // namespace

void GameRoad::InitRacers() {
    Game_Tollander::ResetRacerList();
    const std::vector<Slot> slots = GetSlots(GetGrid(GameVars::gameMode));
    const int rivals = int(slots.size()) - 1;
    // The numbers run against the slots: of seven rivals, the one in slot 0 gets number 6, the
    // strongest, and the one in slot 6 gets 0.
    for (int i = 0; i < rivals; ++i) AddRival(slots[size_t(i)], rivals - 1 - i, rivals);
    AddPlayer(slots.back());
}
