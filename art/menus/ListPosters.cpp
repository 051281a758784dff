// Pages that are mostly lists and cards: rays and print dots in quiet colours.
#include <numbers>

#include "art/Strokes.h"
#include "art/bikes/BikePicture.h"
#include "art/menus/Icons.h"
#include "art/menus/Panels.h"
#include "art/menus/PosterBrushes.h"
#include "art/menus/Posters.h"
#include "art/menus/Vista.h"

using namespace PosterBrushes;

namespace {

void Quiet(Canvas& canvas, uint32_t dots) {
    Ground(canvas, 0x2a1a4e);
    Rays(canvas, {120, -60}, 0x33215c, 26);
    Brushes::Halftone(canvas, {0, 330, Posters::width, 190}, dots,
                      {.pitch = 15, .start = 0, .end = 0.85, .alpha = 0.55});
}

// The pack races past below the cards, the player ahead.
void PassingPack(Canvas& canvas, const Place& place) {
    constexpr double top = 452, foot = 503, kerb = 34;
    const auto band = [&](double from, double to, uint32_t colour) {
        Brushes::Shape(canvas, {{0, from}, {Posters::width, from}, {Posters::width, to}, {0, to}}, colour);
    };
    band(top, Posters::height, place.road);
    band(top, top + 7, place.kerbLight);
    for (double x = 0; x < Posters::width; x += kerb * 2)
        Brushes::Shape(canvas, {{x + 5, top}, {x + kerb + 5, top}, {x + kerb, top + 7}, {x, top + 7}},
                       place.kerb);
    band(top + 10, top + 12, place.line);
    for (size_t i = 5; i-- > 0;) {
        constexpr double ahead[]{580, 496, 402, 312, 226};
        canvas.Save();
        canvas.Translate(ahead[i], foot - double(i % 2) * 9);
        Strokes::Contact(canvas, 36);
        for (const double height : {16, 30, 42})  // the wind behind it
            Brushes::Shape(canvas, {{-34, -height}, {-62 - height * 0.4, 1 - height}, {-34, 2 - height}},
                           Palette::paper, 0, 0.6);
        DrawBike(canvas, {.tuck = 0.8,
                          .turn = 84,
                          .pivot = 0.7,
                          .paint = Palette::bikePaints[i],
                          .scale = 36,
                          .line = 1.25,
                          .grain = 0.1,
                          .height = 1,
                          .light = {-0.3, 0.6, -0.7}});
        canvas.Restore();
    }
}

struct Key {
    double x, y, width;
    std::string_view word;  // or an arrow, by its direction in quarter turns
    int arrow = -1;
};

constexpr Key keys[]{{118, 150, 46, "", 0}, {174, 150, 46, "", 2},    {292, 150, 46, "", 1},
                     {348, 150, 46, "", 3}, {500, 150, 140, "SPACE"}, {656, 150, 46, "P"}};

void DrawKey(Canvas& canvas, const Key& key) {
    constexpr double height = 42;
    canvas.Save();
    canvas.Translate(key.x, key.y);
    Brushes::Shape(canvas, Brushes::Slab(-key.width / 2 - 3, -height / 2 + 7, key.width, height, 0.12),
                   Palette::steel, 2);
    Brushes::Shape(canvas, Brushes::Slab(-key.width / 2 - 2, -height / 2, key.width, height, 0.12),
                   Palette::paper, 2);
    if (key.arrow >= 0) {
        canvas.Rotate(key.arrow * std::numbers::pi / 2);
        canvas.Scale(12, 12);
        Icons::Back(canvas, Palette::ink);
    } else {
        Brushes::Write(canvas, Brushes::LabelFont(), key.word, 0, 10,
                       {.size = 29, .colour = Palette::ink, .align = Brushes::Align::Centre, .spacing = 1});
    }
    canvas.Restore();
}

}  // namespace

void Posters::DrawStageChoice(Canvas& canvas) {
    Quiet(canvas, Palette::signal);
    PassingPack(canvas, stages[4].place);
    Heading(canvas, "SELECT STAGE");
}

void Posters::DrawPractice(Canvas& canvas) {
    Quiet(canvas, 0x1590a8);
    PassingPack(canvas, stages[10].place);
    Heading(canvas, "PRACTICE", 360);
}

void Posters::DrawAwards(Canvas& canvas) {
    Quiet(canvas, 0x8a5a2a);
    Heading(canvas, "", width + 20);
}

void Posters::DrawControls(Canvas& canvas) {
    Quiet(canvas, 0x1590a8);
    Heading(canvas, "CONTROLS", 370);
    Card(canvas, {34, 98, 716, 134});
    for (const Key& key : keys) DrawKey(canvas, key);
    for (const auto& [x, word] :
         {std::pair{140.0, "STEER"}, {314.0, "GO AND BRAKE"}, {495.0, "NITRO"}, {650.0, "PAUSE"}})
        Brushes::Write(canvas, Brushes::LabelFont(), word, x, 212,
                       {.size = 23, .align = Brushes::Align::Centre, .spacing = 1});
    Brushes::Write(canvas, Brushes::DisplayFont(), "ON A TOUCH SCREEN", 30, 284, {.size = 25});
}

// Twenty places, one below the other, and a cup for the first.
void Posters::DrawHighScores(Canvas& canvas) {
    Quiet(canvas, 0x8a5a2a);
    Rays(canvas, {674, 250}, Palette::gold, 16, 0.12);
    Brushes::Shape(canvas, {{268, 0}, {560, 0}, {532, height}, {240, height}}, Palette::signal);
    Brushes::Shape(canvas, {{276, 0}, {552, 0}, {524, height}, {248, height}}, Palette::ink);
    for (const auto& [word, y] : {std::pair{"HIGH", 62.0}, {"SCORES", 106.0}})
        Brushes::Write(canvas, Brushes::DisplayFont(), word, 26, y, {.size = 46, .drop = 3});
    canvas.Translate(674, 256);
    canvas.Scale(1.2, 1.2);
    Panels::DrawTrophy(canvas, 0);
}

void Posters::DrawCredits(Canvas& canvas) {
    canvas.Save();
    canvas.Translate(430, 350);
    Vista::DrawBackdrop(canvas, stages[8], 700, 1.45);
    canvas.Restore();
    const Place& place = stages[8].place;
    Brushes::Shape(canvas, {{0, 404}, {width, 404}, {width, height}, {0, height}}, place.road);
    Brushes::Shape(canvas, {{0, 404}, {width, 404}, {width, 411}, {0, 411}}, place.line);
    for (int i = 0; i < 8; ++i)
        Brushes::Shape(canvas, Brushes::Slab(i * 116.0 - 30, 474, 60, 7, 1.2), place.line);
    Heading(canvas, "CREDITS", 330);
    const auto write = [&](const Font& font, std::string_view text, double y, double size) {
        Brushes::Write(canvas, font, text, 26, y, {.size = size, .ink = 2.5});
    };
    write(Brushes::DisplayFont(), "A GAME BY QUORVEL", 450, 28);
    write(Brushes::LabelFont(), "LETTERING: LEAGUE SPARTAN, BEBAS NEUE", 494, 20);
}

void Posters::DrawQuestion(Canvas& canvas) {
    canvas.Save();
    canvas.Translate(570, 372);
    Vista::DrawBackdrop(canvas, stages[11], 660, 1.35);
    canvas.Restore();
    Card(canvas, {36, 110, 396, 150});
    for (const auto& [word, y] : {std::pair{"WIPE ALL YOUR", 172.0}, {"PROGRESS?", 222.0}})
        Brushes::Write(canvas, Brushes::DisplayFont(), word, 234, y,
                       {.size = 42, .align = Brushes::Align::Centre});
}
