#include "art/Clip.h"
#include "art/effects/Airstream.h"
#include "art/effects/Barrier.h"
#include "art/effects/Bird.h"
#include "art/effects/Debris.h"
#include "art/effects/Fire.h"
#include "art/effects/Gantry.h"
#include "art/effects/Pickups.h"
#include "art/effects/Weather.h"

namespace {

// The start banner, the tower of both, the finish banner.
void DrawGantry(Canvas& canvas, int frame) {
    constexpr void (*drawings[])(Canvas&) = {Gantry::DrawStartBanner, Gantry::DrawTower,
                                             Gantry::DrawFinishBanner};
    drawings[frame](canvas);
}

constexpr FrameLabel gantryLabels[] = {{"start", 0}, {"tower", 1}, {"finish", 2}};

constexpr Clip clips[] = {
    {"objects_game", 3, DrawGantry, gantryLabels, 2},
    {"obj_inroad_barrier", 1, Barrier::Draw},
    {"obj_bird_fly", Bird::wingBeat, Bird::Draw, {}, 2},
    {"Pickups", Pickups::kinds, Pickups::Draw, {}, 2},
    {"Popup_Cash1", 1, Pickups::DrawOneCash},
    {"Popup_Cash2", 1, Pickups::DrawTwoCash},
    {"explosion", 1, Fire::DrawExplosion, {}, 2},
    {"flames", 1, Fire::DrawFlame},
    {"fx_smoke", Fire::smokeSteps, Fire::DrawSmoke},
    {"fx_spark", Fire::sparkPictures, Fire::DrawSparks, {}, 2},
    {"fx_raindrop", Weather::splashSteps, Weather::DrawSplash},
    {"fx_snowfall", Weather::flakeSteps, Weather::DrawFlake},
    {"fx_winddust", Weather::gustSteps, Weather::DrawGust},
    {"fx_spray", Weather::spraySteps, Weather::DrawSpray},
    {"DirtPatches", Weather::dirtPictures, Weather::DrawDirt},
    {"fx_rally_surface_1", Weather::dustPictures, Weather::DrawDust, {}, 12},
    {"fx_dust", Debris::puffs, Debris::DrawPuff},
    {"debris", Debris::pieces, Debris::DrawPiece},
    {"overlay_turbo", 1, Airstream::DrawNitro},
    {"overlay_drafting", 1, Airstream::DrawSlipstream},
};

}  // namespace

std::span<const Clip> EffectClips() {
    return clips;
}
