// The bikes' layers as the game lays them on each other: shadow, base in its own colours, body in the
// bike's paint and, for the player, the rolling wheel.
#include "art/Clip.h"
#include "art/bikes/BikeMarkers.h"
#include "art/bikes/BikeModel.h"
#include "art/bikes/BikePicture.h"
#include "art/bikes/GroundShadow.h"

namespace {

// Degrees from one view to the next, the left side coming into sight.
constexpr double bikeStep = 7;
constexpr int uprightRival = 19;  // his frame from straight behind

// Frames 0 to 14 are the player, leaning from fully right to fully left. Then come the rivals: eight views
// with nine leans each.
BikePicture BikeFrame(int frame) {
    // On the straight he lies low behind the screen, in a bend he looks out.
    const auto tuck = [](double lean) { return 0.85 - 0.6 * std::abs(lean); };
    if (frame < 15) {
        const double lean = (7 - frame) / 7.0;
        return {.lean = lean, .tuck = tuck(lean), .scale = 157, .rim = 2};
    }
    const int view = (frame - 15) / 9;
    const double lean = (4 - (frame - 15) % 9) / 4.0;
    return {.lean = lean,
            .tuck = tuck(lean),
            .turn = -bikeStep * view,
            .scale = 78,
            .line = 1.25,
            .grain = 0.33,
            .distance = 6.5,
            .height = 2.0,
            .light = View::fromAbove};
}

template <Layer layer>
void DrawPlayerLayer(Canvas& canvas, int frame) {
    BikePicture picture = BikeFrame(frame);
    picture.layer = layer;
    DrawBike(canvas, picture);
}

template <int phase>
void DrawWheel(Canvas& canvas, int frame) {
    BikePicture picture = BikeFrame(frame);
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
    BikePicture picture = BikeFrame(frame);
    picture.layer = layer;
    DrawBike(canvas, picture);
}

void DrawBikeShadow(Canvas& canvas, int frame) {
    const BikePicture picture = BikeFrame(frame);
    const double aside = std::abs(picture.lean);
    DrawGroundPatch(canvas, picture.Camera(), {0.45 * picture.lean, 0.55, 0.62 + 0.25 * aside, 1.25, 0.62});
    DrawGroundPatch(canvas, picture.Camera(), {0.03 * picture.lean, 0.02, 0.34, 0.55, 0.75});
}

// The rival from straight behind as one small picture in two layers: own colours, then paint.
void DrawPlainBike(Canvas& canvas, int layer) {
    BikePicture picture = BikeFrame(uprightRival);
    picture.layer = layer == 0 ? Layer::Own : Layer::Tinted;
    DrawBike(canvas, picture);
}

// The turning tyre of that rival, for one of three classes of racing.
template <int season, int phase>
void DrawRivalWheel(Canvas& canvas, int) {
    BikePicture picture = BikeFrame(uprightRival);
    picture.layer = Layer::Wheel;
    picture.spin = phase / 3.0 + season / 9.0;
    DrawBike(canvas, picture);
}

constexpr Clip clips[] = {
    {"player_base", 15, DrawPlayerLayer<Layer::Own>},
    {"player_body", 15, DrawPlayerLayer<Layer::Tinted>},
    {"wheel", 15, DrawWheel<1>},
    {"wheel2", 15, DrawWheel<2>},
    {"shadow", 87, DrawBikeShadow},
    {"base", 87, DrawRivalLayer<Layer::Own>, {}, 2},
    {"body", 87, DrawRivalLayer<Layer::Tinted>, {}, 2},
    {"bike", 2, DrawPlainBike},
    {"f1_wheelAnim1", 1, DrawRivalWheel<1, 1>},
    {"f1_wheelAnim2", 1, DrawRivalWheel<1, 2>},
    {"f2_wheelAnim1", 1, DrawRivalWheel<2, 1>},
    {"f2_wheelAnim2", 1, DrawRivalWheel<2, 2>},
    {"f3_wheelAnim1", 1, DrawRivalWheel<3, 1>},
    {"f3_wheelAnim2", 1, DrawRivalWheel<3, 2>},
};

}  // namespace

std::span<const Clip> BikeClips() {
    return clips;
}

std::vector<Point> FindMarkers(std::string_view name, int frame) {
    if (name == "markers_lights") return {FindOnBike(BikeFrame(frame), BikeModel::tailLamp)};
    if (name == "markers_rightexhaust") return {FindOnBike(BikeFrame(frame), BikeModel::exhaustMouth)};
    return {};
}
