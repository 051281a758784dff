/*
 * Paints the small landscape that stands for a stage. A table built at first use holds the view of
 * the backdrop, the bend of the road and the props of each card, and Draw takes the card and the
 * stage's own data by the same number, so the table must keep the order of the stages. Backdrop,
 * road and props go over one another in that order, inside a clip that keeps them within the card.
 */
#include "art/menus/Postcards.h"

#include <vector>

#include "art/menus/Vista.h"
#include "art/places/Animals.h"
#include "art/places/CanyonBuildings.h"
#include "art/places/CanyonNature.h"
#include "art/places/CityMachines.h"
#include "art/places/CityStreet.h"
#include "art/places/CityTowers.h"
#include "art/places/CoastBeach.h"
#include "art/places/CoastBuildings.h"
#include "art/places/CoastNature.h"
#include "art/places/ForestBuildings.h"
#include "art/places/ForestNature.h"
#include "art/places/MeadowFarm.h"
#include "art/places/MeadowNature.h"
#include "art/places/SnowNature.h"
#include "art/places/SnowVillage.h"

namespace {

// The settings of one card, in the units of Postcards.h. They are filled in by position, so a new
// field belongs at the end, or the whole table must change with it.
struct Card {
    double heading, zoom;  // of the backdrop; no lone row of its dots shows at the upper edge
    // Where end isn't 0, swing has the other sign, as in 20 and -24, so the road swings out
    // against the side on which it ends.
    double end, swing;     // of the road
    // A vector, because the cards have from three to five props. Their places run from -172 to 176
    // across and from 18 to 74 down, which is below the horizon and inside the clip.
    std::vector<Vista::Prop> props;
};

// A landmark on the horizon, a big thing in front on one side and a small one on the other.
const std::vector<Card>& Cards() {
    // Built once, at the first call, and kept until the program ends, so the reference that Cards
    // returns stays good. An entry put in between would give the later stages the wrong cards.
    static const std::vector<Card> cards{
        {430,
         0.61,
         20,
         -24,
         {{MeadowFarm::DrawChalet, 122, 22, 0.24},
          {MeadowNature::DrawFir, 176, 34, 0.30},
          {Animals::Cow, 150, 72, 0.34},
          {MeadowNature::DrawLinden, -160, 50, 0.50}}},
        {360,
         0.62,
         -14,
         26,
         {{CanyonBuildings::DrawDiner, 118, 26, 0.24},
          {CanyonNature::DrawBoulders, -130, 40, 0.34},
          {CanyonNature::DrawSaguaro, 172, 66, 0.52}}},
        {400,
         0.60,
         14,
         -26,
         {{CoastBuildings::DrawWhiteHouse, -128, 30, 0.3},
          {CoastBuildings::DrawLighthouse, 130, 26, 0.26},
          {CoastBeach::DrawParasol, 168, 70, 0.4},
          {CoastNature::DrawTallPalm, -172, 66, 0.46}}},
        {430,
         0.60,
         0,
         20,
         {{ForestNature::DrawGinkgo, 104, 20, 0.26},
          {ForestBuildings::DrawGate, -4, 18, 0.22},
          {ForestNature::DrawMaple, 166, 52, 0.46},
          {ForestNature::DrawOak, -170, 44, 0.44},
          {ForestBuildings::DrawStoneLantern, -128, 62, 0.34}}},
        {400,
         0.58,
         -20,
         26,
         {{CityTowers::DrawDecoTower, 112, 20, 0.30},
          {CityTowers::DrawScreenTower, 172, 34, 0.40},
          {CityStreet::DrawBoulevardPalm, -150, 50, 0.40}}},
        {430,
         0.60,
         20,
         -26,
         {{MeadowNature::DrawPoplar, 130, 24, 0.34},
          {MeadowNature::DrawPoplar, 172, 44, 0.46},
          {MeadowFarm::DrawHayCart, -150, 58, 0.42}}},
        {420,
         0.58,
         0,
         26,
         {{SnowVillage::DrawCableCar, 96, 20, 0.24},
          {SnowNature::DrawFir, 172, 54, 0.46},
          {SnowNature::DrawFir, -134, 30, 0.30},
          {SnowVillage::DrawSnowman, -160, 74, 0.46}}},
        {360,
         0.65,
         0,
         -26,
         {{CanyonNature::DrawSpire, 120, 20, 0.22},
          {CanyonNature::DrawJoshuaTree, -170, 60, 0.44},
          {CanyonBuildings::DrawTruck, 162, 62, 0.40}}},
        {690,
         0.65,
         -14,
         26,
         {{CoastBuildings::DrawWindmill, 116, 26, 0.30},
          {CoastNature::DrawTallPalm, 168, 60, 0.48},
          {CoastBeach::DrawCamper, -150, 60, 0.40}}},
        {400,
         0.60,
         14,
         -24,
         {{ForestNature::DrawCedar, -110, 22, 0.28},
          {ForestNature::DrawCedar, -168, 50, 0.50},
          {ForestBuildings::DrawPaperLanterns, 124, 36, 0.32},
          {Animals::Stag, 160, 74, 0.42}}},
        {930,
         0.65,
         0,
         26,
         {{CityMachines::DrawRobot, 128, 26, 0.22},
          {CityTowers::DrawDecoTower, -120, 22, 0.30},
          {CityStreet::DrawFlamingoSign, -164, 62, 0.44}}},
        {560,
         0.56,
         6,
         -26,
         {{SnowVillage::DrawHut, 124, 34, 0.34},
          {SnowNature::DrawSlimFir, -120, 26, 0.36},
          {SnowNature::DrawFir, -172, 54, 0.46},
          {SnowNature::DrawIceBlocks, 168, 74, 0.36}}},
    };
    return cards;
}

}  // namespace

void Postcards::Draw(Canvas& canvas, int stage) {
    // The stage counts from 0 and must be below 12, as the vector's lookup doesn't check it.
    const Card& card = Cards()[size_t(stage)];
    canvas.Save();
    // A box of 400 x 220 units, from 104 above the horizon to 116 below it. It must become the
    // clip before anything is painted.
    canvas.Rect(-width / 2, -above, width, above + below);
    canvas.Clip();
    Vista::DrawBackdrop(canvas, stages[size_t(stage)], card.heading, card.zoom);
    Vista::DrawRoad(canvas, stages[size_t(stage)].place,
                    {.end = card.end, .swing = card.swing, .width = 300, .bottom = below});
    // The props come last, so that they stand in front of the road and the skyline.
    Vista::DrawProps(canvas, card.props);
    canvas.Restore();
}
