// What wheels throw up.
#include <algorithm>
#include <utility>

#include "core/Defs.h"
#include "core/Utils.h"
#include "objects/GameObj.h"
#include "road_racing/effects/Effects.h"

namespace {

// Within 10 to 20 ticks.
void StartFading(GameObj& go) {
    go.alphaVel = -Utils::RandBetweenFloat(0.05, 0.1);
}

void Fade(GameObj& go) {
    go.alpha += go.alphaVel;
    if (go.alpha <= 0) go.RemoveObject();
}

void UpdateDust(GameObj& dust, bool firstTime) {
    constexpr double drag = 0.98;
    Fade(dust);
    if (firstTime) return;  // it is seen once where it was raised
    dust.xvel *= drag;
    dust.yvel *= drag;
    // Loses a whole segment a tick: from 2.5 it goes on at 1.5, then 0.5, and then stands still
    // along the road.
    dust.zvel = std::max(dust.zvel - 1, 0.0);
    dust.xpos += dust.xvel;
    dust.ypos += dust.yvel;
    dust.zpos += dust.zvel;
}

void UpdateCarDust(GameObj& dust) {
    // Slows by a tenth each tick, so in all it drifts less than nine times its first speed.
    dust.zvel *= 0.9;
    dust.zpos += dust.zvel;
    // Unlike the other effects, this one stays on the ground, whatever the slope.
    dust.ypos = dust.GetGroundY();
    dust.scale += 0.01;
    if (--dust.timer <= 0) dust.RemoveObject();
    dust.UpdateRemoveBehindPlayer();
}

void UpdateDebris(GameObj& piece) {
    piece.xvel *= 0.99;
    // Gravity: y points down, so a piece thrown up at -10 climbs more slowly each tick and begins
    // to fall after ten.
    piece.yvel += 1;
    piece.zvel = std::max(piece.zvel - 0.01, 0.0);
    piece.xpos += piece.xvel;
    piece.zpos += piece.zvel;
    // The smaller y is the higher one, so this keeps the piece from sinking into the road.
    piece.ypos = std::min(piece.ypos + piece.yvel, piece.GetGroundY());
    Fade(piece);
}

}  // namespace

void InitDust(GameObj& effect, double zvel) {
    ShowRandomFrameOf(effect, "fx_dust");
    // Without a picture there is nothing to show, so the object is switched off before it gets an
    // update function.
    if (!effect.dobj) {
        effect.active = false;
        return;
    }
    effect.zpos -= 0.5;
    effect.scale = Utils::RandBetweenFloat(1, 2);
    effect.xvel += Utils::RandBetweenFloat(0.99, 1.01);
    effect.yvel = -Utils::RandBetweenFloat(0.01, 0.05);
    effect.zvel = zvel;
    StartFading(effect);
    // The lambda is mutable because each effect carries its own firstTime, which the first update
    // clears.
    effect.updateFunction = [&effect, firstTime = true]() mutable {
        UpdateDust(effect, std::exchange(firstTime, false));
    };
}

void InitCarDust(GameObj& effect, const GameObj& vehicle) {
    ShowRandomFrameOf(effect, "fx_rally_surface_1");
    effect.timer = Defs::fps;
    effect.xpos = vehicle.xpos + Utils::RandBetweenFloat(-100, 100);
    effect.ypos = vehicle.ypos;
    effect.zpos = vehicle.zpos;
    // A little slower than the vehicle from the outset, so the cloud falls behind it.
    effect.zvel = vehicle.zvel * 0.9 - Utils::RandBetweenFloat(0, 0.1);
    effect.scale = Utils::RandBetweenFloat(20, 30);
    effect.updateFunction = [&effect] { UpdateCarDust(effect); };
}

void InitDebris(GameObj& effect, double xvel, double zvel) {
    ShowRandomFrameOf(effect, "debris");
    effect.scale = Utils::RandBetweenFloat(0.5, 1);
    effect.xflip = Utils::RandBool();
    effect.xpos += Utils::RandBetweenFloat(-20, 20);
    effect.zpos += Utils::RandBetweenFloat(-1, 1);
    // Starts 30 to 50 units above the road. The ground is asked for after zpos was shifted, so
    // that it is the height at the piece's final place.
    effect.ypos = effect.GetGroundY() - Utils::RandBetweenFloat(30, 50);
    effect.xvel = xvel;
    effect.yvel = -Utils::RandBetweenFloat(5, 15);
    effect.zvel = zvel;
    StartFading(effect);
    effect.updateFunction = [&effect] { UpdateDebris(effect); };
}
