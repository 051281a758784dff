// The shop: the player's bike on its stand, and room for three panels beside it.
#include "art/Strokes.h"
#include "art/bikes/BikeModel.h"
#include "art/bikes/BikePicture.h"
#include "art/menus/PosterBrushes.h"
#include "art/menus/Posters.h"

using namespace PosterBrushes;

namespace {

void DrawTools(Canvas& canvas) {
    const uint32_t steel = Palette::steel;
    // Five spanners in a row, 26 apart and each 8 shorter than the one before, from 62 down to 30.
    // The ring at the top is a disc with a smaller one in ink on it.
    for (int i = 0; i < 5; ++i) {
        const double x = 28 + i * 26, long_ = 62 - i * 8;
        Brushes::Shape(canvas, {{x - 3, 112}, {x + 3, 112}, {x + 3, 112 + long_}, {x - 3, 112 + long_}},
                       steel, 2);
        Brushes::Disc(canvas, x, 112, 7, steel, 2);
        Brushes::Disc(canvas, x, 112, 3, Palette::ink);
        Brushes::Disc(canvas, x, 112 + long_, 6, steel, 2);
    }
}

void DrawBikeAlone(Canvas& canvas) {
    // Serves only for its camera and paint: the model is built and printed here directly instead
    // of through DrawBike.
    const BikePicture look{.turn = 118, .scale = 116};
    Model bike = BikeModel::Build(0);
    // Shifts the model along its own z axis before the camera turns it, so this is no shift on the
    // poster.
    bike.Move([](Vector3 p) { return p - Vector3{0, 0, 0.7}; });
    PrintModel(canvas, bike, look.Camera(), {.paint = look.paint});
}

}  // namespace

void Posters::DrawGarage(Canvas& canvas) {
    Ground(canvas, 0x2a1a4e);
    Rays(canvas, {150, 290}, 0x33215c, 24);
    Brushes::Halftone(canvas, {0, 250, width, 190}, Palette::gold,
                      {.pitch = 15, .start = 0, .end = 0.8, .alpha = 0.5});
    // The disc's lowest point is 282 + 122 = 404, just where the floor begins.
    Brushes::Disc(canvas, 150, 282, 122, Palette::gold);
    Brushes::Disc(canvas, 150, 282, 104, 0xffdf7a);
    DrawTools(canvas);
    // Has to follow the dots, which reach down to 440, so that the floor covers their lower part.
    Brushes::Shape(canvas, {{0, 404}, {width, 404}, {width, height}, {0, height}}, 0x3b2a63);
    Brushes::Shape(canvas, {{0, 404}, {width, 404}, {width, 410}, {0, 410}}, Palette::ink);
    canvas.Save();
    canvas.Translate(138, 380);
    Brushes::Shape(canvas, {{-112, 0}, {112, 0}, {130, 38}, {-130, 38}}, 0x5b4a8a, 3);
    Brushes::Shape(canvas, {{-130, 38}, {130, 38}, {130, 50}, {-130, 50}}, Palette::gold, 3);
    // Brings the origin to 396, on the upper face of the stand, which runs from 380 to 418. The
    // contact shadow and the bike both take it as their ground, the shadow first so that it lies
    // underneath.
    canvas.Translate(0, 16);
    Strokes::Contact(canvas, 110);
    DrawBikeAlone(canvas);
    // The heading is placed from the poster's corner again.
    canvas.Restore();
    Heading(canvas, "SHOP", 300);
}
