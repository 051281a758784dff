/*
 * Gives a fresh object its sprite, its random values and an update function that later removes it.
 * Heights grow downwards, so whatever rises has a negative speed. Each update function holds a
 * reference to its object, which must therefore stay at the same address for as long as the
 * function may run. Wind and spray also read the speed of GameVars::playerGO, which must be set by
 * then.
 */
#include "road_racing/weather/WeatherParticles.h"

#include <cmath>

#include "core/Numbers.h"
#include "core/Utils.h"
#include "game/GameVars.h"
#include "objects/Camera.h"
#include "objects/GameObjects.h"
#include "road_racing/GameRoad.h"
#include "road_racing/effects/Effects.h"
#include "shell/Game.h"

namespace {

void UpdateRainSplash(GameObj& splash) {
    if (splash.PlayAnimation()) splash.RemoveObject();
}

void UpdateSnowFlake(GameObj& flake) {
    flake.xpos += flake.xvel;
    flake.ypos += flake.yvel;
    // A flake lives on only while its animation still runs and it hasn't sunk below the ground;
    // either end removes it.
    if (!flake.PlayAnimation() && flake.ypos <= flake.GetGroundY()) return;
    flake.ypos = flake.GetGroundY();
    flake.RemoveObject();
}

// A gust waves about a height of its own, `ypos1`, which counts from the road and drifts. Its timer is the
// phase of the wave.
void UpdateWindParticle(GameObj& gust) {
    constexpr double wave = 100;
    gust.xpos += gust.xvel;
    gust.zpos += gust.zvel;
    gust.ypos1 += gust.yvel;
    // The phase grows by 0.1 a tick, so a full wave takes about 63 ticks and swings 100 up and
    // down.
    gust.ypos = gust.GetGroundY() + gust.ypos1 + std::cos(++gust.timer * 0.1) * wave;
    if (gust.PlayAnimation()) gust.RemoveObject();
}

// Its height counts from the road, too.
void UpdateSprayParticle(GameObj& spray, double damping) {
    spray.xpos += spray.xvel;
    spray.zpos += spray.zvel;
    spray.ypos1 += spray.yvel;
    spray.ypos = spray.GetGroundY() + spray.ypos1;
    spray.yvel += spray.yacc;
    spray.xvel *= damping;
    // A height above 0 means that it has fallen back through the road. With a start at -1, a speed
    // of -10 and a pull of 1, it is back at -1 after 21 ticks and goes in the 22nd, unless its
    // animation or the camera ends it sooner.
    if (spray.PlayAnimation() || spray.ypos1 > 0 || spray.zpos < Game::camera.z) spray.RemoveObject();
}

void UpdateRoadDebris(GameObj& dirt) {
    dirt.UpdateRemoveBehindPlayer();
}

}  // namespace

void InitRainSplash(GameObj& go) {
    ShowSprite(go, "fx_raindrop");
    go.ypos = go.GetGroundY() + 1;
    go.scale = Utils::RandBetweenFloat(0.8, 1.4);
    go.updateFunction = [&go] { UpdateRainSplash(go); };
}

void InitSnowFlake(GameObj& go) {
    ShowSprite(go, "fx_snowfall");
    go.ypos = go.GetGroundY() - Utils::RandBetweenFloat(100, 2000);
    go.yvel = Utils::RandBetweenFloat(20, 40);
    go.xvel = Utils::RandBetweenFloat(0.1, 0.3);
    go.scale = Utils::RandBetweenFloat(6, 10);
    go.frameVel = Utils::RandBetweenFloat(0.1, 0.5);
    go.updateFunction = [&go] { UpdateSnowFlake(go); };
}

void InitWindParticle(GameObj& go) {
    ShowSprite(go, "fx_winddust");
    go.ypos1 = -Utils::RandBetweenFloat(10, 1000);
    go.ypos = go.GetGroundY() + go.ypos1;
    go.xvel = Utils::RandBetweenFloat(40, 120);
    go.yvel = Utils::RandBetweenFloat(-6, 6);
    go.zvel = GameVars::playerGO->zvel + Utils::RandBetweenFloat(-1, 1);
    go.scale = Utils::RandBetweenFloat(3, 6);
    go.frameVel = Utils::RandBetweenFloat(0.1, 0.5);
    // A random start of the phase keeps gusts from waving in step.
    go.timer = Utils::RandBetweenFloat(0, 100);
    go.updateFunction = [&go] { UpdateWindParticle(go); };
}

void InitSprayParticle(GameObj& go, int side) {
    ShowSprite(go, "fx_spray");
    // For side 1 it moves 200 to 400 to the left of the given edge, and the speed below then
    // carries it to the right; for -1 both are mirrored.
    go.xpos += Utils::RandBetweenFloat(200, 400) * (side > 0 ? -1 : 1);
    go.ypos1 = -1;
    go.ypos = go.GetGroundY() + go.ypos1;
    go.xvel = Utils::RandBetweenFloat(25, 35) * (side < 0 ? -1 : 1);
    go.yvel = -Utils::RandBetweenFloat(10, 20);
    go.yacc = Utils::RandBetweenFloat(0.5, 1);
    // It keeps the speed that the player has now, so later braking or accelerating lets it drift
    // ahead or behind.
    go.zvel = GameVars::playerGO->zvel;
    go.scale = Utils::RandBetweenFloat(2, 4);
    go.frameVel = Utils::RandBetweenFloat(0.5, 1);
    const double damping = Utils::RandBetweenFloat(0.95, 0.99);
    go.updateFunction = [&go, damping] { UpdateSprayParticle(go, damping); };
}

void InitRoadDebris(GameObj& go) {
    ShowRandomFrameOf(go, "DirtPatches");
    // The width is taken at the patch's own depth, so `zpos` must be set before; the x that the
    // caller gave is replaced.
    const int edge = ToInt(GameRoad::road.GetRoadWidth(go.zpos));
    go.xpos = Utils::RandBetweenInt(-edge, edge);
    go.ypos = go.GetGroundY();
    go.scale = Utils::RandBetweenFloat(0.8, 1);
    go.updateFunction = [&go] { UpdateRoadDebris(go); };
}

void UpdateDebrisGenerator(GameObj& player) {
    constexpr int gap = 10;
    if (player.zvel < 1) return;
    // A reference, so the place reached is kept in the player and no stretch is strewn twice. From
    // 95 with a target of 112, the loop passes 100 and 110 and puts two patches, at 200 to 220 and
    // at 210 to 230, then stops at 112.
    int& z = player.playerDebrisPos;
    do {
        if (++z % gap == 0) InitRoadDebris(GameObjects::AddObj(0, 0, z + Utils::RandBetweenInt(100, 120)));
    } while (z < ToInt(player.zpos + player.zvel));
}
