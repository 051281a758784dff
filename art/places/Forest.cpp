#include "art/places/Forest.h"

#include "art/places/Animals.h"
#include "art/places/ForestBuildings.h"
#include "art/places/ForestNature.h"
#include "art/places/Horizon.h"
#include "art/places/Landmarks.h"

using Horizon::Around;
using Horizon::Range;
using Horizon::Ridge;
using Palette::Mix;
using Palette::paper;

namespace {

// Woods in three colours along one ridge.
void MixedWoods(Canvas& canvas, const Ridge& ridge, double size, std::array<uint32_t, 3> colours, int seed) {
    for (const uint32_t colour : colours) Horizon::Grove(canvas, colour, ridge, size, 0.62, seed++);
}

// The volcano: long even slopes under a torn white cap.
void Volcano(Canvas& canvas, double x, double width, double height, uint32_t lit, uint32_t dark,
             uint32_t snow) {
    const double w = width / 2, h = height;
    const Strokes::Points cone{{-w, 4},
                               {-w * 0.62, -h * 0.2},
                               {-w * 0.34, -h * 0.5},
                               {-w * 0.13, -h * 0.9},
                               {-w * 0.09, -h},
                               {-w * 0.02, -h * 0.97},
                               {w * 0.04, -h * 0.99},
                               {w * 0.1, -h * 0.98},
                               {w * 0.14, -h * 0.9},
                               {w * 0.35, -h * 0.5},
                               {w * 0.64, -h * 0.2},
                               {w, 4}};
    Around(canvas, [&] {
        canvas.Translate(x, 0);
        Strokes::Inside(canvas, cone, [&] {
            Brushes::Shape(canvas, cone, lit);
            Brushes::Shape(canvas,
                           {{w * 0.02, -h * 1.1},
                            {w * 0.05, -h * 0.8},
                            {w * 0.12, -h * 0.62},
                            {w * 0.1, -h * 0.4},
                            {w * 0.26, 4},
                            {w * 2, 4},
                            {w * 2, -h * 1.1}},
                           dark);
            const Strokes::Points cap{{-w, -h * 1.1},       {-w, -h * 0.62},        {-w * 0.28, -h * 0.58},
                                      {-w * 0.2, -h * 0.7}, {-w * 0.13, -h * 0.52}, {-w * 0.07, -h * 0.72},
                                      {0, -h * 0.44},       {w * 0.07, -h * 0.68},  {w * 0.14, -h * 0.54},
                                      {w * 0.2, -h * 0.7},  {w * 0.28, -h * 0.56},  {w, -h * 0.62},
                                      {w, -h * 1.1}};
            Brushes::Shape(canvas, cap, snow);
            Strokes::Inside(canvas, cap, [&] {
                Brushes::Shape(canvas,
                               {{w * 0.02, -h * 1.1},
                                {w * 0.05, -h * 0.8},
                                {w * 0.12, -h * 0.62},
                                {w * 0.1, -h * 0.4},
                                {w * 2, -h * 0.4},
                                {w * 2, -h * 1.1}},
                               Mix(snow, dark, 0.42));
            });
        });
    });
}

}  // namespace

void Forest::DrawAfternoon(Canvas& canvas, const Place& place) {
    const uint32_t distant = Mix(place.far, place.sky[2], 0.5),
                   distantShade = Mix(place.farShade, place.sky[2], 0.42);
    Horizon::Sky(canvas, place, {-270, -176, -90});
    Horizon::Rays(canvas, {590, -190}, 90, 1000, 24, place.sun, 0.12);
    Horizon::Sun(canvas, place, {590, -190}, 50);
    Horizon::Clouds(canvas, place,
                    {{80, -236, 240, 31},
                     {420, -330, 280, 32},
                     {950, -250, 300, 33},
                     {1330, -310, 260, 34},
                     {1640, -232, 280, 35}});
    Range(canvas,
          {{560, 420, 96, 0},
           {820, 460, 124, 0},
           {1180, 520, 140, 0.3},
           {1560, 460, 118, 0},
           {1880, 440, 130, 0.3}},
          distant, distantShade, paper, 30);
    Volcano(canvas, 250, 700, 226, place.far, place.farShade, paper);
    Range(canvas, {{1010, 380, 158, 0}, {1420, 420, 150, 0}, {1740, 360, 132, 0}}, place.far, place.farShade,
          paper, 50);
    Horizon::Mist(canvas, place.haze, -40, 40);

    const Ridge back{30, 84, 5, 33}, middle{10, 54, 7, 35};
    const uint32_t rust = Mix(place.near, place.haze, 0.42), wine = Mix(place.nearShade, place.haze, 0.34);
    Horizon::Hills(canvas, rust, back);
    MixedWoods(canvas, back, 17, {wine, Mix(0xf7b93a, place.haze, 0.3), rust}, 60);
    Around(canvas, [&] {
        Landmarks::Waterfall(canvas, {1120, -8}, 1.12, Mix(place.stone, place.haze, 0.25),
                             Mix(place.stoneShade, place.haze, 0.2), paper);
    });
    Horizon::Mound(canvas, 690, 280, 84, place.nearShade, 0.22);
    Around(canvas, [&] {
        Landmarks::Pagoda(canvas, {690, -80}, 1.05, {0xf3d6a8, 0xc98f7c, 0x3f4f78, 0x2c365c, 0});
    });
    Horizon::Mound(canvas, 1590, 300, 70, place.nearShade, 0.34);
    Around(canvas, [&] { Landmarks::ShrineGate(canvas, {1590, -68}, 1.15, 0xf0783a, 0x9c3a4a); });
    Around(canvas, [&] { Landmarks::Birds(canvas, {1330, -200}, 1.1, 9, place.farShade); });
    Horizon::Hills(canvas, Mix(place.near, place.nearShade, 0.35), middle);
    MixedWoods(canvas, middle, 22, {place.nearShade, place.near, 0xf7b93a}, 70);
    Horizon::Firs(canvas, 0x3f5a5c, 2, 44, 16);
    Horizon::RoundTrees(canvas, place.nearShade, 2, 13, 17);
    Horizon::Ground(canvas, place);
}

void Forest::DrawDawn(Canvas& canvas, const Place& place) {
    const auto faint = [&](uint32_t colour, double share) { return Mix(colour, place.haze, share); };
    const Point sun{430, -96};
    Horizon::Sky(canvas, place, {-300, -190, -86});
    Horizon::Sun(canvas, place, sun, 66);
    Horizon::Clouds(canvas, place,
                    {{190, -216, 300, 41},
                     {640, -164, 240, 42},
                     {980, -280, 320, 43},
                     {1400, -210, 260, 44},
                     {1760, -270, 300, 45}});
    // Ridge after ridge, each paler than the one before it, with mist in the valleys.
    Range(canvas, {{70, 460, 150, 0}, {700, 520, 168, 0}, {1100, 420, 134, 0}, {1800, 460, 156, 0}},
          faint(place.far, 0.45), faint(place.farShade, 0.5), paper, 90);
    Volcano(canvas, 1400, 720, 222, faint(place.far, 0.12), faint(place.farShade, 0.12), 0xffe6e4);
    Horizon::Mist(canvas, faint(place.haze, 0), -64, 36);
    const Ridge back{44, 104, 4, 51}, middle{22, 66, 6, 52}, front{4, 34, 7, 53};
    Horizon::Hills(canvas, faint(place.far, 0.18), back);
    Horizon::Grove(canvas, faint(place.far, 0.08), back, 15, 0.6, 81, true);
    Horizon::Mound(canvas, 250, 260, 104, faint(place.near, 0.35), 0.2);
    Around(canvas, [&] {
        Landmarks::Pagoda(canvas, {250, -100}, 1.05,
                          {faint(place.near, 0.2), place.near, place.nearShade,
                           Mix(place.nearShade, Palette::ink, 0.3), 0xffe08a});
    });
    Horizon::Mist(canvas, place.haze, -34, 34);
    Horizon::Hills(canvas, faint(place.near, 0.3), middle);
    Horizon::Grove(canvas, faint(place.near, 0.15), middle, 20, 0.6, 82, true);
    Horizon::Mist(canvas, place.haze, -10, 26);
    // The gate that stands in the lake.
    Around(canvas, [&] {
        Landmarks::Lake(canvas, {900, -16}, 420, 0xd8c4ee, paper);
        Landmarks::ShrineGate(canvas, {900, -18}, 1.5, 0xe4607a, 0x96407c);
        Landmarks::Birds(canvas, {1010, -168}, 1.1, 7, place.farShade);
        Landmarks::Waterfall(canvas, {1790, -20}, 1.1, faint(place.near, 0.2), place.near, 0xffeef0);
    });
    Horizon::Hills(canvas, place.near, front);
    Horizon::Grove(canvas, place.nearShade, front, 22, 0.5, 83, true);
    Horizon::RoundTrees(canvas, place.nearShade, 2, 12, 18);
    Horizon::Ground(canvas, place);
}

std::span<const Picture> Forest::Pictures() {
    using namespace ForestBuildings;
    using namespace ForestNature;
    static constexpr Picture pictures[]{Large<DrawMaple, 130>,
                                        Large<DrawGinkgo, 130>,
                                        Large<DrawOak, 130>,
                                        Large<DrawCedar, 130>,
                                        Large<DrawBirches, 130>,
                                        DrawCoveredBridge,
                                        DrawGate,
                                        DrawStoneLantern,
                                        DrawPaperLanterns,
                                        DrawLog,
                                        DrawRock,
                                        Large<DrawBush, 130>,
                                        Large<DrawFern, 130>,
                                        DrawPumpkins,
                                        Animals::Stag};
    return pictures;
}
