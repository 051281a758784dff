/*
 * Paints the page on which a stage is chosen, and the small signs that go with it. The ways
 * between the cards are worked out from a grid that has to agree with the menu's layout, as the
 * cards themselves aren't painted here. One colour stands for the left way and another for the
 * right, and the map, the legend and the small finish line share them.
 */
#include "art/menus/StageMap.h"

#include <string>

#include "art/Figures.h"
#include "art/menus/Badges.h"
#include "art/menus/Buttons.h"
#include "art/menus/Icons.h"
#include "art/menus/PosterBrushes.h"
#include "art/menus/Posters.h"
#include "art/places/Stages.h"

using namespace PosterBrushes;
using Brushes::Align;
using Figures::Beam;

namespace {

constexpr uint32_t leftWay = Palette::skyBlue, rightWay = Palette::gold;

// Where data/UIXLayout.xml puts the cards: four columns, each with one card more than the one before.
constexpr int columns = 4;
// These must change together with the layout file, or the ways will miss the cards.
constexpr double firstX = 86, columnPitch = 182, middleY = 248, rowPitch = 96, lean = 0.06;
constexpr double halfCard = 70;  // with its frame

// A column of n cards is centred about middleY, and a card above the middle moves right with the
// lean. Column 3, row 0 lies 144 above it, at about 640.6, 104.
Point CardAt(int column, int row) {
    const double down = (row - column / 2.0) * rowPitch;
    return {firstX + column * columnPitch - down * lean, middleY + down};
}

// A way bends between its ends, and has an arrow at the last.
void DrawWay(Canvas& canvas, Point from, Point to, uint32_t colour) {
    constexpr double stub = 10, tip = 9;
    // A short level piece at both ends makes the way leave and arrive straight. With the tip they
    // take 29 units, and the gaps between the columns are about 39 and 45, so little is left for
    // the bend.
    Beam(canvas, {from, {from.x + stub, from.y}, {to.x - tip - stub, to.y}, {to.x - tip, to.y}}, 4.4, colour,
         2.6);
    Brushes::Shape(canvas, {{to.x - tip - 2, to.y - 7}, {to.x + 2, to.y}, {to.x - tip - 2, to.y + 7}}, colour,
                   2.2);
}

void DrawWays(Canvas& canvas) {
    const auto edge = [](int column, int row, double side) {
        const Point card = CardAt(column, row);
        return Point{card.x + side * halfCard, card.y};
    };
    // In the next column the card with the same row lies 48 units higher and the one after it 48
    // lower, so the left way leads up and the right way down. The last column has no next one and
    // is left out.
    for (int column = 0; column + 1 < columns; ++column) {
        for (int row = 0; row <= column; ++row) {
            DrawWay(canvas, edge(column, row, 1), edge(column + 1, row, -1), leftWay);
            DrawWay(canvas, edge(column, row, 1), edge(column + 1, row + 1, -1), rightWay);
        }
    }
    constexpr double toTheFlag = 38;
    for (int row = 0; row < columns; ++row) {
        const Point last = edge(columns - 1, row, 1);
        DrawWay(canvas, last, {last.x + toTheFlag, last.y}, Palette::paper);
    }
}

// A finish line as the rider sees it, with a way over each half.
void DrawFinish(Canvas& canvas) {
    constexpr double square = 6;
    Brushes::Shape(canvas, {{-26, -27}, {26, -27}, {44, 27}, {-44, 27}}, stages[4].place.road);
    for (int row = 0; row < 2; ++row)
        for (int i = row; i < 10; i += 2)
            Figures::Box(canvas, (i - 5) * square, -14 + row * square, square, square, Palette::paper);
    for (const auto& [side, colour] : {std::pair{-1, leftWay}, {1, rightWay}}) {
        Beam(canvas, {{side * 19.0, 21}, {side * 15.5, -6}}, 6, colour, 2.4);
        Brushes::Shape(canvas, {{side * 15.5 - 9, -5}, {side * 14.0, -21}, {side * 15.5 + 9, -5}}, colour,
                       2.4);
    }
}

// What the two colours mean.
void DrawLegend(Canvas& canvas) {
    constexpr double top = 82, height = 66, middle = top + height / 2;
    Brushes::Shape(canvas, Brushes::Slab(14, top, 356, height, 0.12), Palette::ink, 0, 0.7);
    canvas.Save();
    canvas.Translate(63, middle);
    DrawFinish(canvas);
    canvas.Restore();
    for (const auto& [words, colour, down] : {std::tuple{"CROSS THE LINE ON THE LEFT", leftWay, -1},
                                              {"CROSS THE LINE ON THE RIGHT", rightWay, 1}}) {
        // The upper line stands a little further right, to follow the plate's lean. Its arrow
        // rises and the lower one falls, as the ways do on the map.
        const double y = middle + down * 14, x = -down * 2, turn = down * 5;
        Brushes::Write(canvas, Brushes::LabelFont(), words, 111 + x, y + 7.5,
                       {.size = 21, .colour = colour, .spacing = 0.3});
        DrawWay(canvas, {321 + x, y - turn}, {357 + x, y + turn}, colour);
    }
}

// The last two stages are no part of a run.
void DrawSiding(Canvas& canvas) {
    Brushes::Shape(canvas, Brushes::Slab(6, 347, 360, 98, 0.06), Palette::ink, 0, 0.5);
    // The x goes back as y grows, so that the words keep to the slant of the plate.
    for (const auto& [word, y] : {std::pair{"OFF", 388.0}, {"THE", 406.0}, {"ROUTE", 424.0}})
        Brushes::Write(
            canvas, Brushes::LabelFont(), word, 320 - (y - 400) * 0.06, y,
            {.size = 18, .colour = Palette::Mix(Palette::steel, Palette::paper, 0.4), .spacing = 0.5});
}

}  // namespace

// The grounds come first, and the ways lie over the siding's plate. The heading is last.
void Posters::DrawStageChoice(Canvas& canvas) {
    Quiet(canvas, Palette::signal);
    FootRoad(canvas, stages[4].place);
    DrawSiding(canvas);
    DrawWays(canvas);
    DrawLegend(canvas);
    StageMap::DrawKeyToTheLocks(canvas, {10, 152}, "A TOP 3 PLACE OPENS", "THE NEXT NUMBER");
    Heading(canvas, "SELECT STAGE");
}

void StageMap::DrawKeyToTheLocks(Canvas& canvas, Point corner, std::string_view line1,
                                 std::string_view line2) {
    constexpr double height = 40, textX = 43, size = 17, spacing = 0.3;
    // Measured by the first line alone, so that should be the longer one. Size and spacing have to
    // be those with which it is written below.
    const double width = textX + 11 + Brushes::LabelFont().Width(line1, size, spacing);
    canvas.Save();
    canvas.Translate(corner.x, corner.y);
    Brushes::Shape(canvas, Brushes::Slab(0, 0, width, height, 0.12), Palette::ink, 0, 0.7);
    for (const auto& [words, y] : {std::pair{line1, 17.5}, {line2, 34.0}})
        Brushes::Write(canvas, Brushes::LabelFont(), words, textX - (y - 17.5) * 0.12, y,
                       {.size = size, .colour = Palette::paper, .spacing = spacing});
    canvas.Translate(22, height / 2 + 3);
    Badges::Padlock(canvas, 10);
    canvas.Restore();
}

void StageMap::DrawPin(Canvas& canvas, int) {
    constexpr double middle = -33, radius = 20;
    Brushes::Disc(canvas, 0, middle, radius, Palette::signal, 3);
    Brushes::Shape(canvas, {{-16, middle + 10}, {16, middle + 10}, {0, 0}}, Palette::signal, 3);
    // Once more without an outline, to hide the line that the triangle's upper edge drew across
    // the head. The pin's tip is the origin.
    Brushes::Disc(canvas, 0, middle, radius, Palette::signal);
    Brushes::Disc(canvas, 0, middle, 8, Palette::paper);
}

void StageMap::DrawZone(Canvas& canvas, int frame) {
    Figures::Box(canvas, -1.5, -40, 3, 40, Palette::paper, 2);
    Brushes::Shape(canvas, {{1.5, -40}, {34, -40}, {28, -28}, {34, -16}, {1.5, -16}}, Palette::paper, 2.2);
    // Frame 0 is A, frame 1 is B and so on, which gives letters up to frame 25.
    Brushes::Write(canvas, Brushes::DisplayFont(), std::string(1, char('A' + frame)), 14, -22,
                   {.size = 17, .colour = Palette::ink, .align = Align::Centre});
}

void StageMap::DrawNext(Canvas& canvas, int frame) {
    constexpr double width = 356, height = 46, word = 122;
    const bool goesOn = frame == 0;
    // The button gets no words of its own, because NEXT stands at its left and the dark field
    // takes up the rest.
    Buttons::Draw(canvas, {"", width, height, goesOn ? Buttons::Tone::Main : Buttons::Tone::Plain});
    const uint32_t colour = goesOn ? Palette::paper : Palette::ink;
    const double left = -width / 2;
    Brushes::Write(canvas, Brushes::LabelFont(), "NEXT", left + 12, 12,
                   {.size = 34, .colour = colour, .spacing = 1});
    canvas.Save();
    canvas.Translate(left + 92, -1);
    // Leans the arrow like the lettering: what lies above the middle moves right.
    canvas.Transform({1, 0, -Brushes::slant, 1, 0, 0});
    canvas.Scale(12, 12);
    Icons::Forward(canvas, colour);
    canvas.Restore();
    Brushes::Shape(canvas, Brushes::Slab(left + word - 3, -height / 2 + 6, width - word - 4, height - 12),
                   Palette::ink, 0, goesOn ? 0.8 : 1);
}

void StageMap::DrawMarker(Canvas& canvas, int frame) {
    // The other frames stay empty, so a marker can be there without being seen.
    if (frame == 1) Brushes::Disc(canvas, 0, 0, 3.4, Palette::paper, 1.4);
}
