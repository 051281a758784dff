#include "modes2d/things/hazards/Explosions.h"

#include <algorithm>
#include <array>

#include "core/Utils.h"
#include "modes2d/things/Things.h"
#include "objects/GameObjects.h"
#include "objects/InitFunctions.h"
#include "objects/particles/Particles.h"
#include "render/TexturePackage/GraphicObjects.h"
#include "render/gpu.h"

namespace {

enum State { Flashing, Puffing };

constexpr int largeTicks = 120, puffsStartAt = 100, puffTicks = 150, smallTicks = 30;
constexpr int flames = 10, pieces = 20, piecesToATrail = 5;
constexpr size_t puffs = 3;

struct Growth {
    double startScale, endScale;
};
constexpr Growth bulletGrowth{0.01, 0.1}, mineGrowth{0.1, 2};

struct Explosion {
    double alpha1 = 0.8;  // of the cloud; the rays have the object's own

    // Of the large one's puffs.
    std::array<Point, puffs> explo_positions;  // from its middle
    std::array<double, puffs> explo_dirs{}, explo_alphas{1, 1, 1};
    std::array<double, puffs> explo_scales{0.2, 0.3, 0.4}, explo_scaleAdders{0.01, 0.01, 0.01};
};

Explosion& StartLayers(GameObj& go, int ticks) {
    Things::SetSprite(go, "explosion_rays");
    go.dobj1 = GraphicObjects::GetDisplayObjByName("explosion_cloud");
    go.dir = go.dir1 = 0;
    go.timer = go.timerMax = ticks;
    return go.kind.Add<Explosion>();
}

void RenderLayers(const GameObj& go, const Explosion& explosion) {
    go.RenderDispObjNormally();
    go.RenderDispObjAt(go.xpos, go.ypos, go.dobj1, 0,
                       {.rot = go.dir1, .scale = go.scale1, .alpha = explosion.alpha1});
}

void ThrowWreckage(const GameObj& go) {
    const auto add = [&go]() -> GameObj& { return GameObjects::AddObj(go.xpos, go.ypos, go.zpos + 10); };
    for (int i = 0; i < flames; ++i) InitExplosionFlameParticle(add());
    for (int i = 0; i < pieces; ++i) InitExplosionDebris(add(), i % piecesToATrail == 0);
}

void UpdateExplosion(GameObj& go, Explosion& explosion) {
    go.scale += 0.01;
    go.scale1 += 0.012;
    go.alpha = go.timer / go.timerMax;
    explosion.alpha1 = 0.8 * go.alpha;
    go.timer = std::max(go.timer - 1, 0.0);

    if (go.timer == largeTicks - 1) ThrowWreckage(go);
    if (go.timer == puffsStartAt) {
        go.timer3 = go.timer3Max = puffTicks;
        go.state = Puffing;
    }
    if (go.state != Puffing) return;
    for (size_t i = 0; i < puffs; ++i) explosion.explo_scales[i] += explosion.explo_scaleAdders[i];
    explosion.explo_alphas.fill(go.timer3 / go.timer3Max);
    if (Things::CountDown(go.timer3)) go.RemoveObject();
}

void RenderPuffs(const GameObj& go, const Explosion& explosion) {
    for (size_t i = 0; i < puffs; ++i) {
        const Point offset = explosion.explo_positions[i];
        go.RenderDispObjAt(go.xpos + offset.x, go.ypos + offset.y, go.dobj1, 0,
                           {.rot = explosion.explo_dirs[i],
                            .scale = explosion.explo_scales[i],
                            .alpha = explosion.explo_alphas[i]});
    }
}

void RenderExplosion(const GameObj& go, const Explosion& explosion) {
    gpu::SetCurrentBlendMode(gpu::BLENDMODE_ALPHA);
    gpu::SetCurrentShader("alphamul");
    RenderLayers(go, explosion);
    if (go.state == Puffing) RenderPuffs(go, explosion);
    gpu::SetCurrentShader("colormul");  // what follows needs its tints
}

void UpdateExplosionFlameParticle(GameObj& go) {
    go.xpos += go.movementVec.X();
    go.ypos += go.movementVec.Y();
    go.movementVec.speed *= 0.95;
    if (Things::CountDown(go.timer) || go.movementVec.speed <= 2) go.RemoveObject();
}

void UpdateExplosionDebris(GameObj& go) {
    go.xpos += go.xvel;
    go.ypos += go.yvel;
    go.yvel += 0.08;
    go.dir += go.rotVel;
    if (Things::CountDown(go.timer1)) Particles::Add(go.xpos, go.ypos).InitTurboFlame();
    if (Things::CountDown(go.timer)) go.RemoveObject();
}

// The cloud thins out as it grows, so that it never hides the track.
void Swell(GameObj& go, Explosion& explosion, Growth growth) {
    go.scale = go.scale1 = Utils::ScaleTo(growth.startScale, growth.endScale, go.timerMax, 0, go.timer);
    explosion.alpha1 = std::min(2 * go.timer / go.timerMax, 1.0);
    if (Things::CountDown(go.timer)) go.RemoveObject();
}

void UpdateBulletHitExplosion(GameObj& go, Explosion& explosion) {
    Swell(go, explosion, bulletGrowth);
}

void RenderBulletHitExplosion(const GameObj& go, const Explosion& explosion) {
    RenderLayers(go, explosion);
}

void UpdateMineExplosion(GameObj& go, Explosion& explosion) {
    Swell(go, explosion, mineGrowth);
}

void RenderMineExplosion(const GameObj& go, const Explosion& explosion) {
    RenderLayers(go, explosion);
}

void UpdateSmokeParticle(GameObj& go) {
    go.xpos += go.xvel;
    go.ypos += go.yvel;
    go.yvel *= 0.99;
    if (Things::CountDown(go.timer)) go.RemoveObject();
}

void RenderSmokeParticle(const GameObj& go) {
    go.RenderDispObjNormally();
}

}  // namespace

void InitExplosion(GameObj& go) {
    Explosion& explosion = StartLayers(go, largeTicks);
    go.scale = 1;
    for (size_t i = 0; i < puffs; ++i) {
        explosion.explo_positions[i] = {Utils::RandBetweenFloat(-20, 20), Utils::RandBetweenFloat(-20, 20)};
        explosion.explo_dirs[i] = Utils::RandCircle();
    }
    go.updateFunction = [&go, &explosion] { UpdateExplosion(go, explosion); };
    go.renderFunction = [&go, &explosion] { RenderExplosion(go, explosion); };
}

void InitExplosionFlameParticle(GameObj& go) {
    Things::SetSpriteAtAnyFrame(go, "flameParticle");
    go.timer = 50;
    const double speed = Utils::RandBetweenFloat(5, 10);
    go.movementVec.Set(Utils::RandCircle(), speed);
    go.updateFunction = [&go] { UpdateExplosionFlameParticle(go); };
}

void InitExplosionDebris(GameObj& go, bool trail) {
    constexpr int never = 999999;
    Things::SetSpriteAtAnyFrame(go, "debris");
    go.scale = 2;
    const Vec thrown{Utils::DegToRad(Utils::RandBetweenFloat(-45, 45) - 90), Utils::RandBetweenFloat(5, 7)};
    go.xvel = thrown.X();
    go.yvel = thrown.Y();
    go.dir = Utils::RandCircle();
    go.rotVel = Utils::RandBetweenFloat(-0.04, 0.04);
    go.timer = 1000;
    go.timer1 = trail ? Utils::RandBetweenInt(10, 20) : never;
    go.updateFunction = [&go] { UpdateExplosionDebris(go); };
}

void InitBulletHitExplosion(GameObj& go) {
    Explosion& explosion = StartLayers(go, smallTicks);
    go.scale = go.scale1 = bulletGrowth.startScale;
    go.updateFunction = [&go, &explosion] { UpdateBulletHitExplosion(go, explosion); };
    go.renderFunction = [&go, &explosion] { RenderBulletHitExplosion(go, explosion); };
}

void InitMineExplosion(GameObj& go) {
    Explosion& explosion = StartLayers(go, smallTicks);
    go.scale = go.scale1 = mineGrowth.startScale;
    go.updateFunction = [&go, &explosion] { UpdateMineExplosion(go, explosion); };
    go.renderFunction = [&go, &explosion] { RenderMineExplosion(go, explosion); };
}

void InitSmokeParticle(GameObj& go) {
    Things::SetSpriteAtAnyFrame(go, "SmokeParticle");
    go.xvel = Utils::RandBetweenFloat(-1, 1);
    go.yvel = -Utils::RandBetweenFloat(1, 2);
    go.timer = Utils::RandBetweenInt(10, 20);
    go.NeverClip();
    go.updateFunction = [&go] { UpdateSmokeParticle(go); };
    go.renderFunction = [&go] { RenderSmokeParticle(go); };
}

const InitFunctions explosionFunctions{{"InitExplosion", InitExplosion},
                                       {"InitSmokeParticle", InitSmokeParticle}};
