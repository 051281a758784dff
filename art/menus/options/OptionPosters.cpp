// Behind the pages on which a player chooses something.
#include "art/menus/PosterBrushes.h"
#include "art/menus/Posters.h"
#include "art/menus/Vista.h"

using namespace PosterBrushes;

// The page writes its name itself, in the middle.
void Posters::DrawDifficulty(Canvas& canvas) {
    // Backdrop and road must come from the same stage, or they wouldn't belong together.
    const Place& place = stages[7].place;
    canvas.Save();
    canvas.Translate(width / 2, 270);
    Vista::DrawBackdrop(canvas, stages[7], 520, 1.1);
    // The canvas has been moved down by 270, so taking 270 from the height puts the road's end on
    // the poster's lower edge.
    Vista::DrawRoad(canvas, place, {.width = 1100, .bottom = height - 270});
    canvas.Restore();
    for (const double x : {168, 466}) Brushes::Shape(canvas, Brushes::Slab(x, 436, 114, 29), Palette::ink);
    Brushes::Shape(canvas, Brushes::Slab(160, 42, 462, 76), Palette::signal);
    // Covers the slab beneath but for its lowest 9 units (76 - 67), which stay in view as a
    // coloured edge.
    Brushes::Shape(canvas, Brushes::Slab(162, 42, 462, 67), Palette::ink);
}

void Posters::DrawLanguages(Canvas& canvas) {
    // Painted from back to front: the ground first, then the road, the riders and the heading,
    // each over what came before.
    Quiet(canvas, 0x1590a8);
    FootRoad(canvas, stages[2].place);
    PassingPack(canvas, 500);
    Heading(canvas, "", 380);
}

void Posters::DrawGifts(Canvas& canvas) {
    Quiet(canvas, 0xd8508f);
    Confetti(canvas, {0, 60, width, 440}, 90, 7);
    Heading(canvas, "GIFT SHOP", 370);
}

void Posters::DrawBikeChoice(Canvas& canvas) {
    Quiet(canvas, 0x1590a8);
    Brushes::Disc(canvas, 716, 176, 74, Palette::gold);
    // The smaller disc leaves a golden rim of 74 - 62 = 12 units. The bike is set at y = 252, just
    // under the disc's lower edge at 176 + 74 = 250.
    Brushes::Disc(canvas, 716, 176, 62, 0xffdf7a);
    BikeAt(canvas, {716, 252},
           {.mood = RiderMood::Cheering, .turn = 207, .pivot = 0.7, .scale = 80, .line = 1.1});
    Heading(canvas);
}

void Posters::DrawUnlocked(Canvas& canvas) {
    Quiet(canvas, 0x7a4ad0);
    Confetti(canvas, {0, 270, width, 240}, 36, 11);
    Heading(canvas, "", width + 20);
}

void Posters::DrawMatchChoice(Canvas& canvas) {
    Quiet(canvas, Palette::signal);
    FootRoad(canvas, stages[0].place);
    PassingPack(canvas, 720);
    Heading(canvas, "SELECT MATCH");
}

void Posters::DrawHelp(Canvas& canvas) {
    Quiet(canvas, 0x1590a8);
    Heading(canvas, "HOW TO RIDE", 420);
    Brushes::Shape(canvas, Brushes::Slab(84, 455, 128, 38), Palette::ink);
}
