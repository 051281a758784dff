// The road game's cars and clouds as a side-view track shows them, and a ball to kick about.
#include <algorithm>
#include <cmath>

#include "art/Clip.h"
#include "art/bikes/Dyes.h"
#include "art/bikes/Posterizer.h"
#include "art/places/Clouds.h"
#include "art/side/Props.h"
#include "art/traffic/Vehicles.h"

using namespace Props;

namespace {

// Moves the middle of its length to the origin.
Model Centred(Model car) {
    double nose = 0;
    for (const Part& part : car.parts)
        for (const Vector3 point : part.skin.points) nose = std::max(nose, point.z);
    car.Move([=](Vector3 p) { return Vector3{p.x, p.y, p.z - nose / 2}; });
    return car;
}

// Something has come down on the middle of its roof: the sides are creased, the windows gone.
Model Crushed(Model car) {
    constexpr double sill = 0.55;
    car.Move([](Vector3 p) {
        const double above = std::max(p.y - sill, 0.0), dent = std::exp(-p.z * p.z);
        p.y -= above * (0.35 + 0.4 * dent + 0.07 * std::sin(p.z * 7));
        p.z += above * 0.12 * p.z;
        return p;
    });
    for (Part& part : car.parts) {
        part.livery = [was = part.livery](const Spot& spot) {
            const Dye dye = was(spot);
            const bool isCrease = std::sin(spot.rest.z * 6 + std::abs(spot.rest.y - 0.6) * 7) > 0.97;
            return isCrease || dye == Dyes::window || dye == Dyes::glass ? Dyes::ink : dye;
        };
    }
    return car;
}

// Whole, and wrecked. The origin is 32 above the ground; the paints are those of the sets of "car_debris".
template <Model (*build)(), uint32_t paint>
void DrawCar(Canvas& canvas, int frame) {
    const Model car = frame == 0 ? Centred(build()) : Crushed(Centred(build()));
    canvas.Translate(0, 32);
    PrintModel(canvas, car, {.scale = 44, .distance = 60, .height = 0.8, .turn = 90},
               {.paint = paint, .grain = 0.2, .line = 1.3});
}

void DrawCloud(Canvas& canvas, int frame) {
    constexpr int balloon = 3;
    Canvas picture;
    Clouds::Pictures()[size_t(frame)](picture);
    At(canvas, {}, 0, 0.6, [&] { Tinted(canvas, picture, 0xf8fcff, frame == balloon ? 0.25 : 0.7); });
}

// The pattern comes round after a third of a turn.
constexpr int ballFrames = 12;
void DrawBeachBall(Canvas& canvas, int frame) {
    constexpr double radius = 18, slice = 1.0472;
    Brushes::Disc(canvas, 0, 0, radius, Palette::paper, line);
    for (int i = 0; i < 3; ++i) {
        const double from = 2 * slice * (i + double(frame) / ballFrames);
        canvas.MoveTo(0, 0);
        canvas.Arc(0, 0, radius, from, from + slice);
        Brushes::Fill(canvas, teal.lit);
    }
    Ball(canvas, {}, 4, orange);
}

constexpr Clip clips[] = {
    {"scenerycar1", 2, DrawCar<Vehicles::EmptyCar, orange.lit>},
    {"scenerycar2", 2, DrawCar<Vehicles::Camper, teal.lit>},
    {"scenerycar3", 2, DrawCar<Vehicles::Van, yellow.lit>},
    {"scenerycar4", 2, DrawCar<Vehicles::Car, 0x7ed348>},
    {"side_cloud", 4, DrawCloud},
    {"beach_ball", ballFrames, DrawBeachBall},
};

}  // namespace

std::span<const Clip> SceneryClips() {
    return clips;
}
