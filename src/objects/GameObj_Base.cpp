#include "objects/GameObj_Base.h"

#include <algorithm>
#include <utility>

#include "objects/InitFunctions.h"
#include "render/TexturePackage/DisplayObj.h"

namespace {

int CountFrames(const DisplayObj* sprite) {
    return sprite ? sprite->GetNumFrames() : 0;
}

}  // namespace

void GameObj_Base::Init(int newType) {
    updateFunction = removeFunction = {};
    roadRenderFunction = {};
    road_preRenderCallback = {};
    onHitFunction = {};

    id.clear(), name.clear(), initParams.clear();
    physobj = nullptr;
    type = newType;
    state = 0;

    xvel = yvel = zvel = 0;
    xpos1 = 0;
    dir = 0;
    timer = 0;

    dobj = nullptr;
    frame = 0, frameVel = 1;
    scale = alpha = 1;
    xflip = false;
    ct = {};

    collisionData.clear();
    colFlag_isPlayer = colFlag_canHitPlayer = false;
    killed = isRacer = isStaticObject = false;
    visible = true;
}

void GameObj_Base::Update() {
    // A behaviour may put another function into the slot while it runs.
    if (const Slot update = updateFunction) update();
}

void GameObj_Base::RemoveObject(Slot onRemove) {
    if (onRemove) removeFunction = std::move(onRemove);
    killed = true;
}

void GameObj_Base::CycleAnimation() {
    const int frames = CountFrames(dobj);
    frame += frameVel;
    if (frame >= frames) frame -= frames;
    if (frame < 0) frame += frames;
}

bool GameObj_Base::PlayAnimation() {
    const double wanted = frame + frameVel;
    frame = std::clamp(wanted, 0.0, std::max(CountFrames(dobj) - 1.0, 0.0));
    return frame != wanted;
}

void GameObj_Base::GameObj_InitInvisible() {
    visible = false;
}

void GameObj_Base::GameObj_InitCycleAnim() {
    updateFunction = [this] { CycleAnimation(); };
}

const InitFunctions commonFunctions{
    {"GameObj_InitCycleAnim", &GameObj::GameObj_InitCycleAnim},
    {"GameObj_InitInvisible", &GameObj::GameObj_InitInvisible},
};
