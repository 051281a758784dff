// The bike leaves a ramp and bursts through a crate, before the setting sun.
#include "art/menus/PosterBrushes.h"
#include "art/menus/Posters.h"
#include "art/places/CanyonHorizon.h"
#include "art/places/Stages.h"
#include "art/side/Props.h"
#include "art/side/bikes/SideBikes.h"
#include "art/side/menus/SideMenus.h"

void SideMenus::DrawTitle(Canvas& canvas) {
    constexpr double ground = 440;
    constexpr int canyon = 1;
    constexpr Point sun{570, 270};
    const Place& place = stages[7].place;
    PosterBrushes::Sky(canvas, place, {120, 240, 350});
    PosterBrushes::Rays(canvas, sun, place.sun, 24, 0.16);
    Brushes::Disc(canvas, sun.x, sun.y, 222, place.sun, 0, 0.28);
    Brushes::Disc(canvas, sun.x, sun.y, 182, place.sun);
    Props::At(canvas, {-150, ground - 8}, 0, 1.1, [&] { CanyonHorizon::DrawSkyline(canvas, place); });
    DrawThings(canvas, {{"deco_saguaro", 760, ground + 4, 0.6}, {"deco_agave", 690, ground + 3, 0.8}});
    DrawSoil(canvas, canyon, ground);
    DrawThings(canvas, {{"ramp_small", 250, ground, 1.2}, {"scenerycar2", 560, ground - 20, 0.62}});
}

void SideMenus::DrawTitleRider(Canvas& canvas) {
    constexpr double zoom = 2.7;
    DrawThings(canvas, {{"flameParticle", -226, 66, 1.1, 0, 1},
                        {"flameParticle", -196, 52, 1.7, 20},
                        {"flameParticle", -156, 34, 2.4, 50}});
    Props::At(canvas, {-8, -24}, -19 * degree, zoom, [&] { SideBikes::DrawWhole(canvas, 0, 0, zoom); });
    DrawThings(canvas, {{"woodenCrate1_part1", 150, -130, 2, -30},
                        {"woodenCrate1_part2", 204, -96, 2, 40},
                        {"woodenCrate1_part4", 186, -28, 2, 15},
                        {"woodenCrate1_part6", 216, 22, 2, 70},
                        {"woodenCrate1_part8", 170, 50, 2, -50}});
}
