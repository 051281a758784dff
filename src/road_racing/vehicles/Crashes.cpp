// What happens to a rider who hits something: a spin, or a ball of fire and another try from the middle of
// the road.
#include <algorithm>

#include "AudioPackage/Audio.h"
#include "EditorPackage/RoadEditor/RoadRender.h"
#include "core/Defs.h"
#include "core/Numbers.h"
#include "core/Utils.h"
#include "core/Vars.h"
#include "game/Stats.h"
#include "objects/GameObjects.h"
#include "render/TexturePackage/GraphicObjects.h"
#include "road_racing/CarCollision.h"
#include "road_racing/GameRoad.h"
#include "road_racing/player/PlayerStates.h"

// Running into somebody costs speed, once a second at most; being hit from behind costs nothing.
void GameObj_Road::OnHitRoadPlayer(const GameObj* other) {
    constexpr double keptSpeed = 0.4;
    if (!other) return;
    GameRoad::StartShake();
    Audio::OneShot("sfx_hit_car" + std::to_string(Utils::RandBetweenInt(1, 11)),
                   Utils::RandBetweenFloat(-0.5, 0.5), Utils::RandBetweenFloat(0.1, 0.2));
    if (other->zpos < zpos || hitOtherCarSlowDownTimer > 0) return;
    zvel *= keptSpeed;
    hitOtherCarSlowDownTimer = int(Defs::fps);
}

void GameObj_Road::HitWhatStandsBesideTheRoad() {
    const SimpleCollision* hit = CarCollision::CarBillboardCollision(static_cast<GameObj&>(*this));
    if (!hit) return;
    if (hit->type == "1")
        InitPlayerExplode();
    else
        InitPlayerSpin();
}

void GameObj_Road::InitPlayerSpin() {
    if (IsTurboActive()) ResetTurbo();
    isGainingTurboFromKnees = false;
    state = playerState_Spin;
    timer = ToInt(Vars::GetVarAsNumber("spinoff_time") * Defs::fps);
    Stats::Add("Total Spins", 1);
}

void GameObj_Road::UpdatePlayerSpin() {
    zpos += zvel;
    zvel = std::max(zvel + Vars::GetVarAsNumber("spinoff_zvel"), 0.0);
    SlideTowardMiddle();
    if (--timer <= 0 || zvel == 0) state = playerState_Ride;
    UpdatePlayerNormalCamera();
}

void GameObj_Road::InitPlayerExplode() {
    Stats::Add("Total Crashes", 1);
    Audio::OneShot("sfx_explode_01");
    isGainingTurboFromKnees = false;
    state = playerState_Explode;
    timer = timerMax = 60;
}

void GameObj_Road::UpdatePlayerExplode() {
    constexpr int ticksPerBurst = 4;
    constexpr double drag = 0.1;
    zpos += zvel;
    zvel = std::max(zvel - 0.02, 0.0);
    SlideTowardMiddle();
    if (int(timerMax - timer) % ticksPerBurst == 0) {
        // It stays with the wreck, or the camera would ride through it. Its first move comes in this tick.
        GameObj& fire = GameObjects::AddObj(xpos, ypos, zpos - zvel);
        fire.InitCarExplosion();
        fire.zvel = zvel - drag;
    }
    if (--timer > 0) return;
    state = playerState_Respawn;
    xvel = 0;
    xpos = 0;
}

void GameObj_Road::UpdatePlayerWaitingToRespawn() {
    state = playerState_Ride;
    visible = true;
    UpdatePlayerNormalCamera();
}

// In steps of ten, until less than one is missing.
void GameObj_Road::SlideTowardMiddle() {
    constexpr double step = 10;
    if (xpos > 0) xpos -= step;
    if (xpos < 0) xpos += step;
}

void GameObj_Road::InitCarExplosion() {
    is3DObject = true;
    dobj = GraphicObjects::GetDisplayObjByName("explosion");
    scale = Utils::RandBetweenFloat(1, 2);
    scale1 = scale + 1;
    xpos += Utils::RandBetweenFloat(-10, 10);
    ypos -= 30;
    alpha = 1;
    updateFunction = [this] { UpdateCarExplosion(); };
    roadRenderFunction = [this](RoadObj&, const RoadDrawSegNew& record, RoadRender& renderer) {
        ct.alphaMultiplier = alpha;
        renderer.RenderBlockColorTransformNew(record, dobj, 0, xpos, ypos, zpos,
                                              {.scale = scale, .colour = &ct});
    };
}

void GameObj_Road::UpdateCarExplosion() {
    zpos += zvel;
    scale = std::min(scale + 0.1, scale1);
    alpha -= 0.1;
    if (alpha <= 0.001) RemoveObject();
}
