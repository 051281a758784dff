// Sparks from the player's bike where it scrapes along a wall. The tuning variables shape them.
#include "EditorPackage/RoadEditor/RoadRender.h"
#include "core/Numbers.h"
#include "core/Utils.h"
#include "core/Vars.h"
#include "game/GameVars.h"
#include "objects/GameObj.h"
#include "road_racing/effects/Effects.h"

namespace {

double Between(const char* least, const char* most) {
    return Utils::RandBetweenFloat(Vars::GetVarAsNumber(least), Vars::GetVarAsNumber(most));
}

void UpdateSpark(GameObj& spark) {
    // Read in each tick, so a changed variable also reaches sparks in flight.
    const double drag = Vars::GetVarAsNumber("sparkdv");
    // Drag is a factor, not a difference: with a sparkdv of 0.9 an xvel of 10 becomes 9, then 8.1.
    // yvel gets gravity but no drag.
    spark.xvel *= drag;
    spark.zvel *= drag;
    spark.yvel += Vars::GetVarAsNumber("sparkgrav");
    spark.xpos += spark.xvel;
    spark.ypos += spark.yvel;
    spark.zpos += spark.zvel;
    // A timer of n lasts n updates; 0 and 1 both end on the first.
    if (--spark.timer <= 0) spark.RemoveObject();
}

void RenderSpark(const GameObj& spark, const RoadDrawSegNew& record, RoadRender& renderer) {
    renderer.RenderBlockColorTransformNew(
        record, spark.dobj, ToInt(spark.frame), spark.xpos, spark.ypos, spark.zpos,
        {.scale = 2 * spark.scale, .xflip = spark.xflip, .letsBikeThrough = false});  // too small to hide it
}

}  // namespace

void InitSpark(GameObj& effect, int side) {
    const GameObj& player = *GameVars::playerGO;
    ShowRandomFrameOf(effect, "fx_spark");
    // The place is worked out from the player and replaces the one the object came with. side sets
    // the direction of the sparkxside offset.
    effect.xpos = player.xpos + Between("sparkx0", "sparkx1") + side * Vars::GetVarAsNumber("sparkxside");
    effect.ypos = player.ypos + Between("sparky0", "sparky1");
    effect.zpos = player.zpos + Between("sparkz0", "sparkz1");
    effect.scale = Between("sparkscale0", "sparkscale1");
    effect.timer = Utils::RandBetweenInt(Vars::GetVarAsInt("sparktime0"), Vars::GetVarAsInt("sparktime1"));
    effect.xvel = Between("sparkxv0", "sparkxv1");
    effect.yvel = player.yvel + Between("sparkyv0", "sparkyv1");
    // The player's own speed is added, here and in yvel, so the sparks start out moving with the
    // bike.
    effect.zvel = player.GetSpeed() + Between("sparkzv0", "sparkzv1");
    effect.updateFunction = [&effect] { UpdateSpark(effect); };
    effect.roadRenderFunction = [&effect](RoadObj&, const RoadDrawSegNew& record, RoadRender& renderer) {
        RenderSpark(effect, record, renderer);
    };
}

void AddSparks(const GameObj& vehicle, int side) {
    InitSpark(AddEffectAt(vehicle), side);
}
