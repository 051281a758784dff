// The road game's trees, houses and onlookers, as they stand behind a side-view track.
#include "art/Clip.h"
#include "art/places/Animals.h"
#include "art/places/CanyonBuildings.h"
#include "art/places/CanyonNature.h"
#include "art/places/CityMachines.h"
#include "art/places/CityStreet.h"
#include "art/places/CityTowers.h"
#include "art/places/CoastBeach.h"
#include "art/places/CoastBuildings.h"
#include "art/places/CoastNature.h"
#include "art/places/Crowd.h"
#include "art/places/ForestBuildings.h"
#include "art/places/ForestNature.h"
#include "art/places/MeadowFarm.h"
#include "art/places/MeadowNature.h"
#include "art/places/Place.h"
#include "art/places/SnowNature.h"
#include "art/places/SnowVillage.h"
#include "art/side/Props.h"

namespace {

// Brought to a height, and paler than on the road: in the side view full ink means that a thing can be hit.
void Stand(Canvas& canvas, const Canvas& picture, double scale) {
    constexpr uint32_t haze = 0xb8b4dc;
    Props::At(canvas, {}, 0, scale, [&] { Props::Tinted(canvas, picture, haze, 0.25); });
}

template <Picture draw, int height>
void Standing(Canvas& canvas, int) {
    Canvas picture;
    draw(picture);
    Stand(canvas, picture, height / -picture.Bounds().y);
}

// A cycle shows one frame a tick, so each step is held for some frames.
constexpr int held = 6, movingFrames = steps * held;

template <void (*draw)(Canvas&, int), int height>
void Moving(Canvas& canvas, int frame) {
    Canvas still, picture;
    draw(still, 0);
    draw(picture, 1 + frame / held);
    Stand(canvas, picture, height / -still.Bounds().y);
}

constexpr Clip clips[] = {
    {"deco_linden", 1, Standing<MeadowNature::DrawLinden, 220>},
    {"deco_poplar", 1, Standing<MeadowNature::DrawPoplar, 240>},
    {"deco_fir", 1, Standing<MeadowNature::DrawFir, 210>},
    {"deco_birches", 1, Standing<MeadowNature::DrawBirches, 200>},
    {"deco_bush", 1, Standing<MeadowNature::DrawBush, 50>},
    {"deco_flowers", 1, Standing<MeadowNature::DrawFlowers, 36>},
    {"deco_rock", 1, Standing<MeadowNature::DrawRock, 50>},
    {"deco_fence", 1, Standing<MeadowFarm::DrawFence, 48>},
    {"deco_cow", 1, Standing<Animals::Cow, 76>},
    {"deco_sheep", 1, Standing<Animals::Sheep, 48>},
    {"deco_windmill", 1, Standing<Step<MeadowFarm::DrawWindmill, 0>, 330>},
    {"deco_chalet", 1, Standing<MeadowFarm::DrawChalet, 210>},
    {"deco_haycart", 1, Standing<MeadowFarm::DrawHayCart, 110>},
    {"deco_well", 1, Standing<MeadowFarm::DrawWell, 110>},
    {"deco_signpost", 1, Standing<MeadowFarm::DrawSignpost, 100>},

    {"deco_saguaro", 1, Standing<CanyonNature::DrawSaguaro, 170>},
    {"deco_agave", 1, Standing<CanyonNature::DrawAgave, 50>},
    {"deco_pear", 1, Standing<CanyonNature::DrawPricklyPear, 64>},
    {"deco_joshua", 1, Standing<CanyonNature::DrawJoshuaTree, 160>},
    {"deco_hoodoos", 1, Standing<CanyonNature::DrawHoodoos, 200>},
    {"deco_boulders", 1, Standing<CanyonNature::DrawBoulders, 80>},
    {"deco_mitten", 1, Standing<CanyonNature::DrawMitten, 280>},
    {"deco_watertower", 1, Standing<CanyonBuildings::DrawWaterTower, 240>},
    {"deco_diner", 1, Standing<CanyonBuildings::DrawDiner, 220>},
    {"deco_skull", 1, Standing<CanyonBuildings::DrawSkull, 36>},

    {"deco_palm", 1, Standing<CoastNature::DrawTallPalm, 240>},
    {"deco_pine", 1, Standing<CoastNature::DrawPine, 180>},
    {"deco_oleander", 1, Standing<CoastNature::DrawOleander, 64>},
    {"deco_shorerocks", 1, Standing<CoastNature::DrawShoreRocks, 70>},
    {"deco_parasol", 1, Standing<CoastBeach::DrawParasol, 110>},
    {"deco_boat", 1, Standing<CoastBeach::DrawBoat, 110>},
    {"deco_lifeguard", 1, Standing<CoastBuildings::DrawLifeguard, 180>},
    {"deco_lighthouse", 1, Standing<CoastBuildings::DrawLighthouse, 300>},
    {"deco_whitehouse", 1, Standing<CoastBuildings::DrawWhiteHouse, 190>},
    {"deco_octopusbar", 1, Standing<CoastBuildings::DrawOctopusBar, 220>},

    {"deco_maple", 1, Standing<ForestNature::DrawMaple, 220>},
    {"deco_ginkgo", 1, Standing<ForestNature::DrawGinkgo, 230>},
    {"deco_oak", 1, Standing<ForestNature::DrawOak, 230>},
    {"deco_cedar", 1, Standing<ForestNature::DrawCedar, 260>},
    {"deco_fern", 1, Standing<ForestNature::DrawFern, 44>},
    {"deco_pumpkins", 1, Standing<ForestNature::DrawPumpkins, 42>},
    {"deco_log", 1, Standing<ForestNature::DrawLog, 50>},
    {"deco_stag", 1, Standing<Animals::Stag, 120>},
    {"deco_gate", 1, Standing<ForestBuildings::DrawGate, 220>},
    {"deco_stonelantern", 1, Standing<ForestBuildings::DrawStoneLantern, 90>},
    {"deco_paperlanterns", 1, Standing<ForestBuildings::DrawPaperLanterns, 160>},

    {"deco_snowfir", 1, Standing<SnowNature::DrawFir, 220>},
    {"deco_slimfir", 1, Standing<SnowNature::DrawSlimFir, 230>},
    {"deco_larch", 1, Standing<SnowNature::DrawBareTree, 190>},
    {"deco_snowrock", 1, Standing<SnowNature::DrawRock, 64>},
    {"deco_snowbush", 1, Standing<SnowNature::DrawBush, 44>},
    {"deco_iceblocks", 1, Standing<SnowNature::DrawIceBlocks, 70>},
    {"deco_frozenfall", 1, Standing<SnowNature::DrawFrozenFall, 240>},
    {"deco_hut", 1, Standing<SnowVillage::DrawHut, 180>},
    {"deco_cablecar", 1, Standing<SnowVillage::DrawCableCar, 290>},
    {"deco_snowman", 1, Standing<SnowVillage::DrawSnowman, 90>},
    {"deco_skis", 1, Standing<SnowVillage::DrawSkis, 80>},

    {"deco_lamp", 1, Standing<CityStreet::DrawLamp, 210>},
    {"deco_citypalm", 1, Standing<CityStreet::DrawBoulevardPalm, 220>},
    {"deco_noodlecart", 1, Standing<CityStreet::DrawNoodleCart, 120>},
    {"deco_neon", 1, Standing<CityStreet::DrawFlamingoSign, 200>},
    {"deco_noodlesign", 1, Standing<CityStreet::DrawNoodleSign, 190>},
    {"deco_vending", 1, Standing<CityStreet::DrawVendingMachines, 90>},
    {"deco_planter", 1, Standing<CityStreet::DrawPlanter, 56>},
    {"deco_glasstower", 1, Standing<CityTowers::DrawGlassTower, 400>},
    {"deco_decotower", 1, Standing<CityTowers::DrawDecoTower, 420>},
    {"deco_screentower", 1, Standing<CityTowers::DrawScreenTower, 380>},
    {"deco_robot", 1, Standing<CityMachines::DrawRobot, 320>},

    {"deco_fans", movingFrames, Moving<Crowd::DrawSpectators, 96>},
    {"deco_marshal", movingFrames, Moving<Crowd::DrawMarshal, 110>},
    {"deco_airdancer", movingFrames, Moving<Crowd::DrawAirDancer, 170>},
};

}  // namespace

std::span<const Clip> DecorClips() {
    return clips;
}
