// The road comes straight out of the setting sun.
#include "art/menus/PosterBrushes.h"
#include "art/menus/Posters.h"
#include "art/menus/Vista.h"
#include "art/places/CanyonHorizon.h"
#include "art/places/CanyonNature.h"

using namespace PosterBrushes;

void Posters::DrawTitle(Canvas& canvas) {
    const Place& place = stages[7].place;
    constexpr Point sun{horizonX + 20, 200};
    Sky(canvas, place, {70, 158, 250});
    Rays(canvas, sun, place.sun, 24, 0.16);
    Brushes::Disc(canvas, sun.x, sun.y, 222, place.sun, 0, 0.28);
    Brushes::Disc(canvas, sun.x, sun.y, 182, place.sun);
    canvas.Translate(horizonX, horizonY);
    canvas.Save();
    canvas.Scale(1.5, 1.5);
    canvas.Translate(-475, 0);
    CanyonHorizon::DrawSkyline(canvas, place);
    canvas.Restore();
    Vista::DrawRoad(canvas, place, {.foot = 40, .swing = -60, .width = 760, .bottom = height - horizonY});
    Vista::DrawProps(canvas, std::array<Vista::Prop, 7>{{{CanyonNature::DrawSaguaro, -176, 22, 0.2},
                                                         {CanyonNature::DrawSaguaro, 150, 20, 0.16},
                                                         {CanyonNature::DrawJoshuaTree, -276, 64, 0.46},
                                                         {CanyonNature::DrawAgave, 222, 62, 0.56},
                                                         {CanyonNature::DrawBoulders, -490, 150, 0.5},
                                                         {CanyonNature::DrawPricklyPear, -396, 146, 0.42},
                                                         {CanyonNature::DrawAgave, -340, 112, 0.2}}});
}
