/*
 * Lists the pictures of everything that stands on the road and draws them on demand. A model is
 * built anew for each picture and printed at one scale and from one viewpoint, so sizes compare
 * between obstacles. Builder and shadow are template arguments, which gives every drawing function
 * the same plain signature for the table.
 */
#include "art/Clip.h"
#include "art/Strokes.h"
#include "art/bikes/Posterizer.h"
#include "art/obstacles/Obstacles.h"
#include "art/places/Animals.h"

namespace {

using Builder = Model (*)();

constexpr double unitsAMetre = 100;  // so the objects' data draws them at scale 3
constexpr int burstSteps = 10;       // the whole thing, then one picture a tick

void PrintObstacle(Canvas& canvas, const Model& model) {
    PrintModel(canvas, model, {.scale = unitsAMetre, .distance = 9, .height = 2.1},
               {.grain = 0.5, .line = 1.5});
}

// Its shadow reaches that many centimetres to either side.
template <Builder build, int shadow = 0>
void DrawStanding(Canvas& canvas, int) {
    // Drawn first, to lie beneath the model. A width of nought means none, as for the hump and the
    // ramps.
    if (shadow > 0) Strokes::Contact(canvas, shadow * unitsAMetre / 100);
    PrintObstacle(canvas, build());
}

template <Builder build, int shadow>
void DrawBreaking(Canvas& canvas, int step) {
    if (step == 0) return DrawStanding<build, shadow>(canvas, 0);
    // Steps 1 to 9 give ages 0.1 to 0.9, so the burst never quite ends. The cast matters: whole
    // numbers would divide to 0. No shadow is drawn once the pieces fly.
    PrintObstacle(canvas, Obstacles::Burst(build(), double(step) / burstSteps));
}

void DrawCow(Canvas& canvas, int) {
    Animals::Cow(canvas);
}

constexpr Clip clips[] = {
    {"cone", 1, DrawStanding<Obstacles::Cone, 50>, {}, 2},
    {"obj_roadworks", 1, DrawStanding<Obstacles::RoadWorks, 125>, {}, 2},
    {"obj_boulder", 1, DrawStanding<Obstacles::Boulder, 130>, {}, 2},
    {"obj_cow", 1, DrawCow, {}, 2},
    {"obj_hump", 1, DrawStanding<Obstacles::Hump>, {}, 2},
    {"obj_ramp", 1, DrawStanding<Obstacles::Ramp>, {}, 2},
    {"obj_bigramp", 1, DrawStanding<Obstacles::BigRamp>, {}, 2},
    {"obj_apexjump", 1, DrawStanding<Obstacles::ApexJump>, {}, 2},
    {"obj_fruit", burstSteps, DrawBreaking<Obstacles::FruitStall, 115>},
    {"obj_trestle", burstSteps, DrawBreaking<Obstacles::Trestle, 110>},
    {"obj_haybale", burstSteps, DrawBreaking<Obstacles::HayBales, 120>},
    {"obj_snowman", burstSteps, DrawBreaking<Obstacles::Snowman, 75>},
};

}  // namespace

std::span<const Clip> ObstacleClips() {
    // The table lives as long as the program, so the span stays valid.
    return clips;
}
