// Riding in a rival's slipstream fills the nitro tank, the faster the closer.
#include <algorithm>
#include <cmath>

#include "core/Defs.h"
#include "core/Utils.h"
#include "core/Vars.h"
#include "game/CarData.h"
#include "objects/GameObjects.h"

namespace {

// From 1 right behind the vehicle down to 0, out of its slipstream. What counts as behind it is what the
// player sees.
double GetDraftingAmount(const GameObj_Road& player, GameObj& vehicle) {
    const double xRange = Vars::GetVarAsNumber("drafting_x_distance") * CarData::draftRange;
    const double nearest = Vars::GetVarAsNumber("drafting_z_distance_min");
    const double farthest = Vars::GetVarAsNumber("drafting_z_distance_max") * CarData::draftRange;
    vehicle.CalculateRelativeZpos(player);
    const double ahead = vehicle.relativeZpos - player.lapZpos;
    if (ahead < nearest || ahead >= farthest) return 0;
    if (std::abs(vehicle.screenPosOutput.x - Defs::displayarea_w2) >= xRange) return 0;
    return Utils::ScaleTo(1, 0, nearest, farthest, ahead);
}

}  // namespace

void GameObj_Road::PlayerCalculateDrafting() {
    constexpr double fade = 0.05;
    double draftingAmount = 0;
    for (const auto& go : GameObjects::objs)
        if (go->active && go->name == "ai")
            draftingAmount = std::max(draftingAmount, GetDraftingAmount(*this, *go));

    isDrafting = draftingAmount > 0;
    if (isDrafting) AddToTurbo(draftingAmount * CarData::draftPower);
    draftingAlpha =
        isDrafting ? std::min(draftingAlpha + fade, draftingAmount) : std::max(draftingAlpha - fade, 0.0);
}
