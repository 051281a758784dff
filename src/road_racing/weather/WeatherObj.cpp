/*
 * Turns a zone's level into bursts. Update moves the level towards its target and spawns particles
 * ahead of the camera, while UpdateOverlay fills a ring of screen streaks that AgeOverlay ends and
 * RenderOverlay draws. Both kinds of burst take their gap from GetTicksBetweenBursts but count it
 * down with timers of their own. `inZone` must be up to date before Update, since it picks the
 * target.
 */
#include <algorithm>

#include "core/Defs.h"
#include "core/Numbers.h"
#include "core/Utils.h"
#include "objects/Camera.h"
#include "objects/GameObjects.h"
#include "render/gpu.h"
#include "render/gpuPostProcess.h"
#include "road_racing/GameRoad.h"
#include "road_racing/weather/Weather.h"
#include "road_racing/weather/WeatherParticles.h"
#include "shell/Game.h"

namespace {

GameObj& AddOnTheGround(double x, int z) {
    return GameObjects::AddObj(x, GameRoad::road.GetRoadAbsHeight(z), z);
}

GameObj& AddWithin(int reach, int z) {
    return AddOnTheGround(Utils::RandBetweenInt(-reach, reach), z);
}

// The timer of 2 gives a streak one tick on the screen when AgeOverlay follows in the same tick: 2
// falls to 1 and it is drawn, then 1 falls to 0 and it ends.
WeatherRainPiece MakeStreak() {
    constexpr int beyond = 100, lowestTop = 300, slant = 30, length = 200;
    const int x = Utils::RandBetweenInt(-beyond, Defs::displayarea_w + beyond);
    const int y = Utils::RandBetweenInt(-beyond, lowestTop);
    return {x, y, x + slant, y + length, 2, true};
}

}  // namespace

WeatherObj::WeatherObj(const Road_InfoZone_Weather& zone)
    : type(zone.weatherType), strength(zone.weatherStrength), z0(zone.z0), z1(zone.z1) {
    InitForLevel();
}

void WeatherObj::InitForLevel() {
    inZone = false;
    level = 0;
    timer = 0;
    InitOverlay();
    // Spray comes and goes at full speed, with steps of 1 where other weather creeps by 0.01 a
    // tick.
    if (type == "spray_left" || type == "spray_right") levelUpVel = levelDownVel = 1;
    if (type == "roaddebris") {
        splashGenMin = 20;
        splashGenMax = 40;
    }
}

void WeatherObj::InitOverlay() {
    rainPieces = {};
    nextRainPiece = 0;
    overlayTimer = 0;
}

int WeatherObj::GetTicksBetweenBursts() const {
    // The longer gap comes first because it belongs to level 0: road debris goes from 40 ticks
    // down to 20 at level 1.
    return ToInt(Utils::ScaleBetween(splashGenMax, splashGenMin, level));
}

void WeatherObj::Update() {
    const double toLevel = inZone ? strength : 0;
    level = Utils::MoveNumberAtoB(level, toLevel, level < toLevel ? levelUpVel : levelDownVel);
    // The timer stands still while the level is 0. It starts at 0, so the first burst comes with
    // the first trace of weather; a gap of 5 then lets four ticks pass and bursts on the fifth.
    if (level == 0 || --timer > 0) return;
    timer = GetTicksBetweenBursts();
    for (int i = ToInt(1 + 2 * level); i > 0; --i) Spawn();
}

void WeatherObj::Spawn() const {
    const int z = ToInt(Game::camera.z + Utils::RandBetweenInt(splashGenMinZ, splashGenMaxZ));
    const int edge = ToInt(GameRoad::road.GetRoadWidth(z));
    if (type == "rain") InitRainSplash(AddWithin(3000, z));
    if (type == "snow") InitSnowFlake(AddWithin(3000, z));
    if (type == "wind") InitWindParticle(AddWithin(5000, z));
    if (type == "spray_left") InitSprayParticle(AddOnTheGround(-edge, z), 1);
    if (type == "spray_right") InitSprayParticle(AddOnTheGround(edge, z), -1);
    if (type == "roaddebris") InitRoadDebris(AddOnTheGround(0, z));
}

void WeatherObj::UpdateOverlay() {
    if (type != "rain" || level == 0 || --overlayTimer > 0) return;
    overlayTimer = GetTicksBetweenBursts();
    for (int i = ToInt(1 + 14 * level); i > 0; --i) {
        rainPieces[nextRainPiece] = MakeStreak();
        // After piece 99 the ring starts over at 0 and overwrites the oldest streaks. A burst at
        // level 1 takes 15 pieces.
        nextRainPiece = (nextRainPiece + 1) % rainPieces.size();
    }
}

void WeatherObj::AgeOverlay() {
    for (WeatherRainPiece& piece : rainPieces)
        if (piece.active) piece.active = --piece.timer > 0;
}

void WeatherObj::RenderOverlay() const {
    constexpr uint32_t white = 0xFFFFFFFF;
    constexpr double darkest = 0.3;
    if (level == 0) return;
    for (const WeatherRainPiece& piece : rainPieces)
        if (piece.active) Utils::FillLine(piece.x0, piece.y0, piece.x1, piece.y1, 1, white);
    if (type != "rain" && type != "tunnel") return;
    gpu::SetCurrentBlendMode(gpu::BLENDMODE_ALPHA);
    // At level 1 the strength is 0.3; the cap only matters for levels above about 3.3.
    gpuPostProcess::ApplyEffect_ColorMult(0, 0, 0, std::min(darkest * level, 1.0));
}
