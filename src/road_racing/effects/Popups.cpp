// Signs that rise from the road ever faster, grow, and fall behind.
#include <algorithm>

#include "game/GameVars.h"
#include "objects/GameObj.h"
#include "road_racing/effects/Effects.h"

namespace {

void UpdateOnRoadPopup(GameObj& popup) {
    popup.MoveAlongRoad(popup.zvel);
    popup.ypos += popup.yvel;
    popup.yvel -= 0.2;
    // Once zvel drops below 0 the sign moves back along the road; from 2 that takes about 20
    // ticks.
    popup.zvel -= 0.1;
    // From 0.5, full size comes after 25 ticks, half of the sign's life.
    popup.scale = std::min(popup.scale + 0.02, 1.0);
    // A timer of 50 reaches -1, and removes the sign, on the 51st update.
    if (--popup.timer < 0) popup.RemoveObject();
}

}  // namespace

void InitOnRoadPopup(GameObj& effect, std::string_view spriteName, double zvel) {
    ShowSprite(effect, spriteName);
    effect.ypos = effect.GetGroundY() - 50;
    effect.scale = 0.5;
    effect.timer = 50;
    effect.zvel = zvel;
    effect.updateFunction = [&effect] { UpdateOnRoadPopup(effect); };
}

void AddPopup(const GameObj& vehicle, std::string_view spriteName) {
    constexpr double ahead = 7;
    const GameObj& player = *GameVars::playerGO;
    GameObj& popup = AddEffectAt(vehicle);
    // Done before InitOnRoadPopup, which asks the popup for its ground height.
    popup.zpos += ahead;
    InitOnRoadPopup(popup, spriteName, player.GetSpeed());
}
