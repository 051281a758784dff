/*
 * Paints the same coast in two lights and lists the pictures that stand beside its road. DrawDay
 * and DrawSunset both work from back to front: sky, sun and clouds, then the sea, then Shore with
 * the land and everything on the water. Later shapes cover earlier ones, so the order of the calls
 * is the depth of the scene. Shore serves both lights. It takes its colours from the Place and the
 * Tones, and its dusk flag recolours the sails, adds the whale and lights the lighthouse.
 */
#include "art/places/Coast.h"

#include "art/Figures.h"
#include "art/places/CoastBeach.h"
#include "art/places/CoastBuildings.h"
#include "art/places/CoastHorizon.h"
#include "art/places/CoastNature.h"

using namespace CoastHorizon;
using Horizon::Around;
using Palette::Mix;

namespace {

// Day and sunset share this list, so a cloud keeps its position in both lights.
void Clouds(Canvas& canvas, const Place& place) {
    Horizon::Clouds(canvas, place,
                    {{90, -290, 250, 1},
                     {430, -222, 210, 2},
                     {800, -300, 300, 3},
                     {1190, -246, 240, 4},
                     {1560, -310, 280, 5},
                     {1850, -238, 220, 6},
                     {560, -430, 320, 7},
                     {1400, -440, 320, 8}});
}

// Everything on the sea and over it, from the last island to the promenade.
void Shore(Canvas& canvas, const Place& place, const Tones& tones, bool dusk) {
    // The village's cliff begins left of zero, where the sea box starts, so the landmarks go
    // through Around rather than straight to the canvas. The random pieces seed their own dice,
    // which lets the lambda run again without changing the scene.
    Around(canvas, [&] {
        DrawIsland(canvas, 520, 190, 34, place.far, place.farShade);
        DrawIsland(canvas, 860, 250, 78, place.far, place.farShade);
        DrawIsland(canvas, 1230, 170, 40, place.far, place.farShade);
        DrawIsland(canvas, 1620, 420, 150, place.far, place.farShade);
        DrawIsland(canvas, 1900, 460, 118, place.far, place.farShade);
        // At dusk the sails take the palette's dark near and far tones, in place of their bright
        // day colours.
        const uint32_t sail = dusk ? place.near : tones.wall;
        DrawSail(canvas, 478, 30, sail, dusk ? place.far : Palette::gold, tones.rockShade);
        DrawSail(canvas, 566, 54, sail, dusk ? place.far : 0x19b3b8, tones.rockShade);
        DrawSail(canvas, 736, 76, sail, dusk ? place.far : Palette::gold, tones.rockShade);
        DrawSail(canvas, 790, 34, sail, dusk ? place.far : 0xff9fc4, tones.rockShade);
        // The whale's 650 is also the x of the sunset sun and its glitter; move all three
        // together.
        if (dusk) DrawWhale(canvas, 650, place.far, place.near);
        DrawLiner(canvas, 1290, tones);
        DrawSeaGate(canvas, 1470, tones);
        DrawViaduct(canvas, 1760, tones);
        DrawVillage(canvas, 220, tones);
        DrawMills(canvas, 2010, tones);
        DrawLighthouse(canvas, 1040, tones, dusk);
        DrawPalms(canvas, 400, 3, tones.turfShade, 2);
        DrawPalms(canvas, 830, 4, tones.turfShade, 3);
        DrawPalms(canvas, 1180, 3, tones.turfShade, 5);
        DrawPalms(canvas, 1580, 4, tones.turfShade, 7);
    });
    // The near land comes after the landmarks, whose feet reach a little below zero.
    Horizon::RoundTrees(canvas, tones.turfShade, 0, 9, 5);
    Horizon::Hills(canvas, Mix(place.ground, place.haze, 0.35), {0, 8, 6, 21});
    Horizon::Ground(canvas, place);
}

}  // namespace

void Coast::DrawDay(Canvas& canvas, const Place& place) {
    Horizon::Sky(canvas, place, {-220, -140, -82});
    Horizon::Sun(canvas, place, {650, -196}, 40);
    Clouds(canvas, place);
    // The first entry fixes the element type and the other braces convert to it, so its numbers
    // need their decimal points.
    for (const auto& [x, y, span] : {std::tuple{560.0, -120.0, 30.0},
                                     {612.0, -138.0, 24.0},
                                     {752.0, -112.0, 34.0},
                                     {1180.0, -150.0, 30.0},
                                     {1420.0, -160.0, 36.0},
                                     {1468.0, -178.0, 26.0}})
        Figures::Glider(canvas, {x, y}, span, Palette::paper);
    DrawSea(canvas, {0x1288bc, 0x22aac8, 0x62d2c8, Palette::paper});
    Shore(
        canvas, place,
        {place.near, place.nearShade, place.stone, place.stoneShade, 0xfff6e4, 0xb4bce2, 0x2f7fd6, 0x37407e},
        false);
}

void Coast::DrawSunset(Canvas& canvas, const Place& place) {
    Horizon::Sky(canvas, place, {-230, -150, -88});
    // The centre lies 22 above the sea line, less than the sun's size, so the sea drawn afterwards
    // cuts off its lower part.
    Horizon::Sun(canvas, place, {650, seaLine - 22}, 92);
    Clouds(canvas, place);
    DrawSea(canvas, {0x7d3f92, 0xa04e92, 0xd37a86, 0xffd98a});
    // The glitter has to follow the sea it lies on and precede Shore, so that ships and whale
    // stand in front of it.
    DrawGlitter(canvas, 650, 190, place.sun);
    Shore(canvas, place,
          {place.near, place.nearShade, Mix(place.far, place.near, 0.4), place.nearShade, 0xe58a9a, 0x8a4a92,
           0x4a2f86, 0xffe07a},
          true);
}

// Two DrawLighthouse functions are visible here. The element type picks the one that takes just a
// canvas.
std::span<const Picture> Coast::Pictures() {
    using namespace CoastNature;
    using namespace CoastBuildings;
    using namespace CoastBeach;
    // Static storage keeps the returned span valid after the call. A new picture in the middle
    // shifts the frames of those after it.
    static constexpr Picture pictures[]{DrawLighthouse,
                                        Large<DrawCliff, 130>,
                                        Large<DrawWhiteHouse, 130>,
                                        DrawWindmill,
                                        Large<DrawTallPalm, 130>,
                                        Large<DrawPine, 130>,
                                        DrawBoat,
                                        DrawParasol,
                                        DrawGulls,
                                        DrawCamper,
                                        Large<DrawOleander, 130>,
                                        Large<DrawShoreRocks, 130>,
                                        DrawOctopusBar,
                                        DrawLifeguard};
    return pictures;
}
