#include "art/menus/options/Choices.h"

#include "art/Figures.h"
#include "art/menus/Postcards.h"
#include "art/menus/PosterBrushes.h"

using namespace PosterBrushes;

namespace {

struct Difficulty {
    std::string_view name;
    int stage;
    Point foot;
    BikePicture bike;
};

constexpr Vector3 frontLight{-0.3, 0.6, -0.7};

constexpr Difficulty difficulties[]{
    {"EASY", 0, {0, 26}, {.turn = 84, .pivot = 0.7, .scale = 52, .line = 1.1, .light = frontLight}},
    {"MEDIUM", 1, {-18, 30}, {.lean = 0.6, .tuck = 0.5, .turn = 20, .scale = 58, .line = 1.1}},
    {"HARD",
     10,
     {16, 16},
     {.lean = 0.82,
      .tuck = 0.3,
      .turn = 142,
      .pivot = 0.7,
      .scale = 58,
      .line = 1.1,
      .distance = 2.6,
      .height = 0.55,
      .light = frontLight}},
};

}  // namespace

void Choices::DrawDifficulty(Canvas& canvas, int difficulty) {
    constexpr double width = 270, height = 140, caption = 34;
    const Difficulty& look = difficulties[difficulty];
    Window(canvas, width, height, [&] {
        canvas.Save();
        canvas.Translate(0, -12);
        canvas.Scale(0.72, 0.72);
        Postcards::Draw(canvas, look.stage);
        canvas.Restore();
        BikeAt(canvas, look.foot, look.bike);
        Caption(canvas, look.name, height / 2 - 5 - caption, caption,
                difficulty == 0 ? Palette::signal : Palette::ink);
    });
}

void Choices::DrawBikeStand(Canvas& canvas, int row) {
    constexpr uint32_t grounds[]{0x35b08a, 0x1590a8, 0x7a4ad0, 0xf08a1c};
    Window(canvas, 132, 80, [&] {
        Spotlight(canvas, grounds[row], {0, 10});
        Figures::Box(canvas, -80, 25, 160, 20, Palette::Mix(grounds[row], Palette::ink, 0.55));
    });
}

void Choices::DrawBikeForSale(Canvas& canvas, int bike) {
    constexpr uint32_t paints[]{0xff3b2f, 0xffc928, 0xf2f2f2, 0xb65cff, 0xff7a1c, 0x7ed348,
                                0xff5ca8, 0xf2f2f2, 0x19c3d6, 0xffc928, 0xff7a1c, 0x7ed348,
                                0x3f7bff, 0xb65cff, 0x19c3d6, 0x4a3a66};
    constexpr double tucks[]{0, 1, 0.5, 0.8}, wheelies[]{0, 0, 10, 18};
    const int row = bike / 4;
    BikeAt(canvas, {-2, 31},
           {.tuck = tucks[row],
            .wheelie = wheelies[row],
            .turn = 72.0 + bike % 4 * 8,
            .pivot = 0.7,
            .paint = paints[bike],
            .scale = 40,
            .line = 1.25,
            .grain = 0.1,
            .height = 1,
            .light = frontLight});
}
