// The riders on the menu pages.
#include <cmath>
#include <iterator>
#include <numbers>
#include <vector>

#include "art/Dice.h"
#include "art/Strokes.h"
#include "art/bikes/BikePicture.h"
#include "art/menus/PosterBrushes.h"
#include "art/menus/Posters.h"

namespace {

// Sparks fly from a point to the left, about a direction in radians.
void Sparks(Canvas& canvas, Point from, double up, int count) {
    // A spark is drawn along the negative x axis and then turned, so a larger angle lifts it. It
    // starts 6 to 90 units from the point and ends in a tip at most 134 away.
    Dice dice(4);
    for (int i = 0; i < count; ++i) {
        const double angle = up + dice.Between(-0.45, 0.45), start = dice.Between(6, 90),
                     length = dice.Between(10, 44);
        canvas.Save();
        canvas.Translate(from.x, from.y);
        canvas.Rotate(angle);
        Brushes::Shape(canvas, {{-start, -2.2}, {-start - length, 0}, {-start, 2.2}},
                       i % 3 ? Palette::gold : Palette::paper);
        canvas.Restore();
    }
}

void Shadow(Canvas& canvas, Point middle, double reach, double turn = 0) {
    canvas.Save();
    canvas.Translate(middle.x, middle.y);
    canvas.Rotate(turn);
    Strokes::Contact(canvas, reach);
    canvas.Restore();
}

// A lamp that shines at the viewer.
void Glint(Canvas& canvas, Point at, double reach) {
    constexpr int rays = 4;
    std::vector<Point> star;
    for (int i = 0; i < rays * 2; ++i) {
        // Long and short corners take turns, 45 degrees apart, which gives a star of four points,
        // turned a little by the 0.2.
        const double angle = std::numbers::pi * i / rays + 0.2, length = i % 2 ? reach * 0.2 : reach;
        star.push_back({at.x + std::cos(angle) * length, at.y + std::sin(angle) * length});
    }
    Brushes::Shape(canvas, star, Palette::paper);
}

void AtFullLean(Canvas& canvas) {
    // The origin is the title's horizon point, so the difference brings the bike to 596, 414 on
    // the poster.
    canvas.Translate(596 - Posters::horizonX, 414 - Posters::horizonY);
    Shadow(canvas, {-30, 6}, 196, 0.137);
    Sparks(canvas, {-186, -14}, 0.12, 44);
    DrawBike(canvas, PosterBrushes::oncomingBike);
    // The lamps are looked up with the same picture that was drawn, so they stay in place when the
    // bike's pose changes. They must come after the bike to lie on it.
    Glint(canvas, FindOnBike(PosterBrushes::oncomingBike, {-0.15, 0.87, 1.52}), 34);
    Glint(canvas, FindOnBike(PosterBrushes::oncomingBike, {0.15, 0.87, 1.52}), 46);
}

void Winner(Canvas& canvas) {
    Shadow(canvas, {-10, 0}, 130);
    DrawBike(canvas, {.mood = RiderMood::Cheering,
                      .look = 50,
                      .wheelie = 33,
                      .turn = 74,
                      .scale = 178,
                      .light = {-0.3, 0.6, -0.7}});
}

// The shadow isn't worked out from the bike: if its turn or scale changes, the shadow's numbers
// must be set anew.
void Champion(Canvas& canvas) {
    Shadow(canvas, {0, 26}, 108, -0.36);
    DrawBike(canvas, {.mood = RiderMood::Cheering, .turn = 207, .pivot = 0.7, .scale = 172});
}

void Sad(Canvas& canvas) {
    Shadow(canvas, {2, 26}, 122, -0.34);
    DrawBike(canvas, {.mood = RiderMood::Sad, .turn = 212, .pivot = 0.7, .scale = 190});
}

void Cruiser(Canvas& canvas) {
    Shadow(canvas, {0, 0}, 170);
    DrawBike(canvas, {.tuck = 0.2, .turn = 82, .pivot = 0.7, .scale = 150});
}

// Stands where the winner would.
void Beaten(Canvas& canvas) {
    canvas.Translate(30, -30);
    Sad(canvas);
}

// The place in this list is the frame that DrawRider takes, 0 to 5, so a new rider goes at the
// end.
constexpr void (*riders[])(Canvas&){AtFullLean, Winner, Beaten, Champion, Sad, Cruiser};

}  // namespace

int Posters::CountRiders() {
    return int(std::size(riders));
}

void Posters::DrawRider(Canvas& canvas, int frame) {
    riders[frame](canvas);
}
