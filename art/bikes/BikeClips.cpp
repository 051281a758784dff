// The vehicles' layers as the game lays them on each other: shadow, base in its own colours, body in the
// vehicle's paint and, for the player, the rolling wheel.
#include "art/Clip.h"
#include "art/bikes/BikePicture.h"
#include "art/bikes/CarModel.h"
#include "art/bikes/GroundShadow.h"

namespace {

// Rivals and cars are also shown mirrored: their light comes from above.
constexpr Vector3 fromAbove{0, 0.86, -0.50};
constexpr double turnStep = 7;  // degrees from one view to the next, the left side coming into sight

// Frames 0 to 14 are the player, leaning from fully right to fully left.
BikePicture PlayerFrame(int frame) {
    return {.lean = (7 - frame) / 7.0, .tuck = 0.3};
}

// From frame 15 on: eight views with nine leans each, from fully right to fully left.
BikePicture RivalFrame(int frame) {
    const int view = (frame - 15) / 9, lean = (frame - 15) % 9 - 4;
    return {.lean = -lean / 4.0,
            .turn = -turnStep * view,
            .scale = 75,
            .line = 1.25,
            .grain = 0.33,
            .distance = 6.5,
            .height = 2.0,
            .light = fromAbove};
}

View CarView(int frame) {
    return {.scale = 92, .distance = 7, .height = 2.0, .turn = -turnStep * frame, .light = fromAbove};
}

template <Layer layer>
void DrawPlayerLayer(Canvas& canvas, int frame) {
    BikePicture picture = PlayerFrame(frame);
    picture.layer = layer;
    DrawBike(canvas, picture);
}

template <int phase>
void DrawWheel(Canvas& canvas, int frame) {
    BikePicture picture = PlayerFrame(frame);
    picture.layer = Layer::Wheel;
    picture.spin = phase / 3.0;
    DrawBike(canvas, picture);
}

template <Layer layer>
void DrawRivalLayer(Canvas& canvas, int frame) {
    if (frame < 15) {  // never seen
        canvas.Rect(-1, -2, 2, 2);
        canvas.SetColour(Palette::ink);
        return canvas.Fill();
    }
    BikePicture picture = RivalFrame(frame);
    picture.layer = layer;
    DrawBike(canvas, picture);
}

void DrawBikeShadow(Canvas& canvas, int frame) {
    const BikePicture picture = frame < 15 ? PlayerFrame(frame) : RivalFrame(frame);
    const View view{picture.scale, picture.distance, picture.height, picture.turn, picture.light};
    const double aside = std::abs(picture.lean);
    DrawGroundPatch(canvas, view, {0.45 * picture.lean, 0.55, 0.62 + 0.25 * aside, 1.25, 0.62});
    DrawGroundPatch(canvas, view, {0.03 * picture.lean, 0.02, 0.34, 0.55, 0.75});
}

template <Layer layer>
void DrawCarLayer(Canvas& canvas, int frame) {
    PrintModel(canvas, CarModel::Build(), CarView(frame), {.layer = layer, .grain = 0.33, .line = 1.3});
}

void DrawCarShadow(Canvas& canvas, int frame) {
    DrawGroundPatch(canvas, CarView(frame), {0, 1.6, 1.25, 2.6, 0.8});
    DrawGroundPatch(canvas, CarView(frame), {0, 0.5, 1.05, 0.9, 0.6});
}

constexpr Clip clips[] = {
    {"player_base", 15, DrawPlayerLayer<Layer::Own>},
    {"player_body", 15, DrawPlayerLayer<Layer::Tinted>},
    {"wheel", 15, DrawWheel<1>},
    {"wheel2", 15, DrawWheel<2>},
    {"shadow", 87, DrawBikeShadow},
    {"base", 87, DrawRivalLayer<Layer::Own>},
    {"body", 87, DrawRivalLayer<Layer::Tinted>},
    {"car_base", 9, DrawCarLayer<Layer::Own>},
    {"car_body", 9, DrawCarLayer<Layer::Tinted>},
    {"car_shadow", 9, DrawCarShadow},
};

}  // namespace

std::span<const Clip> BikeClips() {
    return clips;
}
