// The traffic in its three layers, and the pictures of vehicles that stand or cross.
#include "art/Clip.h"
#include "art/Palette.h"
#include "art/bikes/GroundShadow.h"
#include "art/bikes/Posterizer.h"
#include "art/bikes/Solids.h"
#include "art/effects/Fire.h"
#include "art/traffic/Vehicles.h"

namespace {

using Builder = Model (*)();

constexpr int views = 9;
constexpr double viewStep = 4;       // degrees from one view to the next, the left side coming into sight
constexpr double unitsAMetre = 110;  // the road data's scales count on it

// Vehicles and shadows share this view, which makes their separate pictures fit when laid over
// each other. Scale, distance and height must therefore stay the same for all layers.
View ViewFrom(double turn) {
    return {.scale = unitsAMetre, .distance = 8, .height = 2.1, .turn = turn, .light = View::fromAbove};
}

// The point of the road that lies `ahead` of the rear end comes to the origin.
void PrintVehicle(Canvas& canvas, Model model, double ahead, const View& view, Layer layer) {
    model.Move([=](Vector3 p) { return p - Solids::forward * ahead; });
    PrintModel(canvas, model, view, {.paint = Palette::paper, .layer = layer, .grain = 0.5, .line = 1.3});
}

// Builder and layer are template parameters, so each pairing becomes a plain function of canvas
// and view that the table can hold. The model is built anew for every picture.
template <Builder build, Layer layer>
void DrawLayer(Canvas& canvas, int view) {
    constexpr double rearAxle = 0.6;
    // View 0 looks from straight behind; view 8, the last of nine, is turned by -32 degrees.
    PrintVehicle(canvas, build(), rearAxle, ViewFrom(-viewStep * view), layer);
}

template <int metres>
void DrawShadow(Canvas& canvas, int view) {
    // Whatever its length, the box starts at -0.7: for 3 metres its middle is at 0.8 and half its
    // length is 1.5. The vehicle's rear end is at -0.6 after its own shift. Dividing by 2.0
    // matters, as whole numbers would turn 1.5 into 1.
    DrawGroundBox(canvas, ViewFrom(-viewStep * view), {0, metres / 2.0 - 0.7, 0.92, metres / 2.0, 0.45});
}

template <Builder build>
void DrawBurntOut(Canvas& canvas, int) {
    // A single fixed view, turned a little beyond the last of the driving views, so the view
    // number is ignored.
    const View view = ViewFrom(-38);
    DrawGroundBox(canvas, view, {0, 0, 1.0, 1.9, 0.45});
    // 1.7 is about half the length of a car, which puts its middle on the origin, where the shadow
    // is centred.
    PrintVehicle(canvas, Vehicles::BurntOut(build()), 1.7, view, Layer::All);
}

// The flames show it at night, when its soot and smoke can't be seen.
void DrawBurningCar(Canvas& canvas, int) {
    // Saving and restoring keeps one flame's place and size from carrying over to the next. The
    // shift comes before the scaling, so x and y are not enlarged with the flame.
    const auto flame = [&](double x, double y, double size) {
        canvas.Save();
        canvas.Translate(x, y);
        canvas.Scale(size, size);
        Fire::DrawFlame(canvas, 0);
        canvas.Restore();
    };
    // The order is the depth: three large flames behind the wreck, then the wreck over them, then
    // two small ones in front.
    flame(-95, -95, 1.7);
    flame(105, -100, 1.9);
    flame(5, -110, 3);
    DrawBurntOut<Vehicles::EmptyCar>(canvas, 0);
    flame(-120, -70, 0.8);
    flame(70, -85, 1);
}

// From left to right, too fast to be hit.
void DrawCrossingCar(Canvas& canvas, int) {
    // Turned the other way from the driving views, it shows the right flank with the nose to the
    // right.
    const View view = ViewFrom(90);
    DrawGroundBox(canvas, view, {0, 0, 0.95, 1.8, 0.45});
    PrintVehicle(canvas, Vehicles::Rally(), 1.7, view, Layer::All);
}

// A vehicle's base and body are the same model printed once for its own colours and once for the
// tinted ones, with the shadow as a third picture. All three need the same number of views, or a
// layer would lack its counterpart at some angle. The template number of a shadow is its length in
// metres and has to be chosen to suit the vehicle.
constexpr Clip clips[] = {
    {"car_base", views, DrawLayer<Vehicles::Car, Layer::Own>, {}, 2},
    {"car_body", views, DrawLayer<Vehicles::Car, Layer::Tinted>, {}, 2},
    {"car_shadow", views, DrawShadow<3>},
    {"van_base", views, DrawLayer<Vehicles::Van, Layer::Own>},
    {"van_body", views, DrawLayer<Vehicles::Van, Layer::Tinted>},
    {"van_shadow", views, DrawShadow<4>},
    {"camper_base", views, DrawLayer<Vehicles::Camper, Layer::Own>},
    {"camper_body", views, DrawLayer<Vehicles::Camper, Layer::Tinted>},
    {"camper_shadow", views, DrawShadow<3>},
    {"bus_base", views, DrawLayer<Vehicles::Bus, Layer::Own>},
    {"bus_body", views, DrawLayer<Vehicles::Bus, Layer::Tinted>},
    {"bus_shadow", views, DrawShadow<5>},
    {"tractor_base", views, DrawLayer<Vehicles::Tractor, Layer::Own>},
    {"tractor_body", views, DrawLayer<Vehicles::Tractor, Layer::Tinted>},
    {"tractor_shadow", views, DrawShadow<3>},
    {"tanker_base", views, DrawLayer<Vehicles::Tanker, Layer::Own>},
    {"tanker_body", views, DrawLayer<Vehicles::Tanker, Layer::Tinted>},
    {"tanker_shadow", views, DrawShadow<5>},
    {"logger_base", views, DrawLayer<Vehicles::Logger, Layer::Own>},
    {"logger_body", views, DrawLayer<Vehicles::Logger, Layer::Tinted>},
    {"logger_shadow", views, DrawShadow<5>},
    {"plough_base", views, DrawLayer<Vehicles::Plough, Layer::Own>},
    {"plough_body", views, DrawLayer<Vehicles::Plough, Layer::Tinted>},
    {"plough_shadow", views, DrawShadow<5>},
    {"rally_base", views, DrawLayer<Vehicles::Rally, Layer::Own>},
    {"rally_body", views, DrawLayer<Vehicles::Rally, Layer::Tinted>},
    {"rally_shadow", views, DrawShadow<3>},
    {"car_a_broken", 1, DrawBurntOut<Vehicles::EmptyCar>},
    {"car_b_broken", 1, DrawBurntOut<Vehicles::Van>},
    {"car_c_broken", 1, DrawBurntOut<Vehicles::Camper>},
    {"car_d_broken", 1, DrawBurntOut<Vehicles::Rally>},
    {"obj_wreck", 1, DrawBurningCar},
    {"obj_crossing_car", 1, DrawCrossingCar},
};

}  // namespace

std::span<const Clip> TrafficClips() {
    // The table lasts for the whole run, so the span stays valid wherever it is kept.
    return clips;
}
