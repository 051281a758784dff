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

struct Puff {
    Point offset;
    double dir = 0, scale = 1, scaleAdder = 0.01, alpha = 1;
};

struct Explosion {
    double alpha1 = 0.8;  // of the cloud; the rays have the object's own
    std::array<Puff, 3> puffs;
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
    for (Puff& puff : explosion.puffs) {
        puff.scale += puff.scaleAdder;
        puff.alpha = go.timer3 / go.timer3Max;
    }
    if (Things::CountDown(go.timer3)) go.RemoveObject();
}

void RenderExplosion(const GameObj& go, const Explosion& explosion) {
    gpu::SetCurrentBlendMode(gpu::BLENDMODE_ALPHA);
    gpu::SetCurrentShader("alphamul");
    RenderLayers(go, explosion);
    if (go.state == Puffing) {
        for (const Puff& puff : explosion.puffs)
            go.RenderDispObjAt(go.xpos + puff.offset.x, go.ypos + puff.offset.y, go.dobj1, 0,
                               {.rot = puff.dir, .scale = puff.scale, .alpha = puff.alpha});
    }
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
void UpdateSmallExplosion(GameObj& go, Explosion& explosion, double startScale, double endScale) {
    go.scale = go.scale1 = Utils::ScaleTo(startScale, endScale, go.timerMax, 0, go.timer);
    explosion.alpha1 = std::min(2 * go.timer / go.timerMax, 1.0);
    if (Things::CountDown(go.timer)) go.RemoveObject();
}

void InitSmallExplosion(GameObj& go, double startScale, double endScale) {
    Explosion& explosion = StartLayers(go, smallTicks);
    go.scale = go.scale1 = startScale;
    go.updateFunction = [=, &go, &explosion] { UpdateSmallExplosion(go, explosion, startScale, endScale); };
    go.renderFunction = [&go, &explosion] { RenderLayers(go, explosion); };
}

void UpdateSmokeParticle(GameObj& go) {
    go.xpos += go.xvel;
    go.ypos += go.yvel;
    go.yvel *= 0.99;
    if (Things::CountDown(go.timer)) go.RemoveObject();
}

}  // namespace

void InitExplosion(GameObj& go) {
    Explosion& explosion = StartLayers(go, largeTicks);
    go.scale = go.scale1 = 1;
    double scale = 0.2;
    for (Puff& puff : explosion.puffs) {
        puff.offset = {Utils::RandBetweenFloat(-20, 20), Utils::RandBetweenFloat(-20, 20)};
        puff.dir = Utils::RandCircle();
        puff.scale = scale;
        scale += 0.1;
    }
    go.updateFunction = [&go, &explosion] { UpdateExplosion(go, explosion); };
    go.renderFunction = [&go, &explosion] { RenderExplosion(go, explosion); };
}

void InitExplosionFlameParticle(GameObj& go) {
    Things::SetSpriteAtAnyFrame(go, "flameParticle");
    go.timer = 50;
    go.movementVec.Set(Utils::RandCircle(), Utils::RandBetweenFloat(5, 10));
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
    InitSmallExplosion(go, 0.01, 0.1);
}

void InitMineExplosion(GameObj& go) {
    InitSmallExplosion(go, 0.1, 2);
}

void InitSmokeParticle(GameObj& go) {
    Things::SetSpriteAtAnyFrame(go, "SmokeParticle");
    go.xvel = Utils::RandBetweenFloat(-1, 1);
    go.yvel = -Utils::RandBetweenFloat(1, 2);
    go.timer = Utils::RandBetweenInt(10, 20);
    go.clipFunction = [&go] { return go.ClipFunction_NoClip(); };
    go.updateFunction = [&go] { UpdateSmokeParticle(go); };
}

const InitFunctions explosionFunctions{{"InitExplosion", InitExplosion},
                                       {"InitSmokeParticle", InitSmokeParticle}};
