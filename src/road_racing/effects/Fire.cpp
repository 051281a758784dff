// Balls of fire, and the smoke of wrecks.
#include <algorithm>
#include <limits>

#include "EditorPackage/RoadEditor/RoadRender.h"
#include "core/Utils.h"
#include "objects/GameObj.h"
#include "road_racing/effects/Effects.h"

namespace {

// It grows up to `scale1` and is gone after ten ticks.
void UpdateCarExplosion(GameObj& fire) {
    constexpr double step = 0.1;
    fire.zpos += fire.zvel;
    // InitCarExplosion sets scale1 one above the first scale, so ten steps of 0.1 just reach it:
    // 1.4 grows to 2.4.
    fire.scale = std::min(fire.scale + step, fire.scale1);
    fire.alpha -= step;
    // From an alpha of 1, ten subtractions of 0.1 leave a rounding remnant of about 1e-16, not 0.
    // Testing against half a step still ends the fire on the tenth tick.
    if (fire.alpha > step / 2) return;
    fire.alpha = 0;
    fire.RemoveObject();
}

void RenderCarExplosion(GameObj& fire, const RoadDrawSegNew& record, RoadRender& renderer) {
    fire.ct.alphaMultiplier = fire.alpha;
    renderer.RenderBlockColorTransformNew(record, fire.dobj, 0, fire.xpos, fire.ypos, fire.zpos,
                                          {.scale = fire.scale, .colour = &fire.ct});
}

void UpdateWreckSmoke(GameObj& smoke) {
    if (smoke.PlayAnimation()) smoke.RemoveObject();
    // Up is negative. A yvel of -4 becomes -5 before it is first applied, so the smoke climbs 5,
    // then 6, then 7 units.
    smoke.yvel -= 1;
    smoke.ypos += smoke.yvel;
    smoke.xpos += smoke.xvel;
}

}  // namespace

void InitCarExplosion(GameObj& effect) {
    ShowSprite(effect, "explosion");
    effect.scale = Utils::RandBetweenFloat(1, 2);
    effect.scale1 = effect.scale + 1;
    effect.xpos += Utils::RandBetweenFloat(-10, 10);
    effect.ypos -= 30;
    // The function refers to the object that stores it, so the object must keep its address for as
    // long as this can run.
    effect.updateFunction = [&effect] { UpdateCarExplosion(effect); };
    effect.roadRenderFunction = [&effect](RoadObj&, const RoadDrawSegNew& record, RoadRender& renderer) {
        RenderCarExplosion(effect, record, renderer);
    };
}

void InitBigCarExplosion(GameObj& effect) {
    ShowSprite(effect, "explosion");
    // Takes the cap off the std::min in UpdateCarExplosion, so this fire grows until its alpha
    // runs out.
    effect.scale1 = std::numeric_limits<double>::infinity();
    effect.updateFunction = [&effect] { UpdateCarExplosion(effect); };
}

void InitWreckSmoke(GameObj& effect) {
    ShowSprite(effect, "fx_smoke");
    effect.frameVel = Utils::RandBetweenFloat(0.6, 1);
    effect.scale = Utils::RandBetweenFloat(1, 2);
    effect.xvel = Utils::RandBetweenFloat(-1, 1);
    effect.yvel = -Utils::RandBetweenFloat(3, 6);
    effect.xpos += Utils::RandBetweenFloat(-50, 50);
    effect.ypos -= Utils::RandBetweenFloat(30, 50);
    effect.zpos -= 0.1;  // before the wreck
    effect.updateFunction = [&effect] { UpdateWreckSmoke(effect); };
}
