#include "art/places/Crowd.h"

#include <cmath>
#include <numbers>

#include "art/Strokes.h"
#include "art/places/People.h"
#include "art/places/Place.h"

using Brushes::Disc;
using Brushes::Shape;
using Palette::gold;
using Palette::ink;
using Palette::paper;
using Palette::skyBlue;
using People::DrawPerson;
using Strokes::Curve;
using Strokes::Points;

namespace {

constexpr uint32_t skin = 0xf2b48a, tanned = 0xb8734f, brown = 0x7a4a3a, goldDark = 0xd9822a;

// From -1 to 1 in the course of a round; 0 for who stands still.
double Wave(int step, double lag) {
    return step == 0 ? 0 : std::sin(2 * std::numbers::pi * (double(step) / steps) + lag);
}

// The one behind which they stand.
void DrawBoard(Canvas& canvas, uint32_t odd, uint32_t even) {
    Strokes::TwoTone(canvas, {{-214, 2}, {-214, -78}, {214, -78}, {214, 2}},
                     {{-220, 6}, {-220, -14}, {220, -14}, {220, 6}}, 0x3a2f66, 0x251c48);
    for (int i = 0; i < 8; ++i) {
        const double x = -196 + i * 52;
        Shape(canvas, {{x, -22}, {x + 24, -62}, {x + 44, -62}, {x + 20, -22}}, i % 2 ? odd : even);
    }
}

void DrawUmbrella(Canvas& canvas, uint32_t colour, Point hand) {
    constexpr double reach = 58, rise = 74;
    const double top = hand.y - rise;
    Shape(canvas, {{hand.x - 2, hand.y + 6}, {hand.x + 2, hand.y + 6}, {hand.x + 2, top}, {hand.x - 2, top}},
          paper, 3);
    const auto rim = [&](double share) { return Point{hand.x + reach * share, top + 18}; };
    const Points dome{rim(-1),
                      {hand.x - reach * 0.72, top - 14},
                      {hand.x, top - 32},
                      {hand.x + reach * 0.72, top - 14},
                      rim(1),
                      rim(0.66),
                      {hand.x + reach * 0.34, top + 10},
                      rim(0),
                      {hand.x - reach * 0.34, top + 10},
                      rim(-0.66)};
    Curve(canvas, dome, colour, 4);
    Strokes::InsideCurve(canvas, dome, [&] {
        Shape(canvas,
              {{hand.x, top - 40},
               {hand.x + reach * 1.2, top - 40},
               {hand.x + reach * 1.2, top + 30},
               {hand.x + reach * 0.3, top + 30}},
              Palette::Mix(colour, ink, 0.28));
    });
}

}  // namespace

void Crowd::DrawMarshal(Canvas& canvas, int step) {
    Strokes::Contact(canvas, 44);
    DrawPerson(canvas, {.shirt = 0xff9a2e,
                        .trousers = paper,
                        .skin = tanned,
                        .hair = ink,
                        .leftHand = {-40, -86},
                        .rightHand = {46, -196},
                        .cap = paper});
    Shape(canvas, {{-22, -102}, {22, -102}, {22, -92}, {-22, -92}}, paper);
    Shape(canvas, {{41, -170}, {55, -268}, {62, -267}, {50, -170}}, paper, 4);
    // The cloth flutters more the further it is from its pole.
    const auto flutter = [&](Points points) {
        for (Point& point : points) point.y += 16 * Wave(step, point.x / 30) * (54 - point.x) / 166;
        return points;
    };
    const Points flag = flutter({{54, -264},
                                 {-4, -276},
                                 {-60, -256},
                                 {-112, -264},
                                 {-100, -186},
                                 {-52, -180},
                                 {4, -198},
                                 {46, -190}});
    Curve(canvas, flag, gold, 5);
    Strokes::InsideCurve(canvas, flag, [&] {
        Curve(canvas, {{-70, -296}, {-46, -262}, {-42, -164}, {-76, -164}, {-80, -250}}, goldDark);
        Curve(canvas, {{16, -296}, {34, -270}, {30, -174}, {10, -174}}, goldDark);
    });
}

void Crowd::DrawSpectators(Canvas& canvas, int step) {
    Strokes::Contact(canvas, 220);
    struct Fan {
        double x, rise;
        People::Person person;
    };
    constexpr uint32_t dark = ink;
    const Fan fans[]{
        {-168, 20, {skyBlue, dark, skin, 0xc98a3a, {-40, -190}, {36, -186}}},
        {-58, 26, {paper, dark, brown, ink, {-34, -200}, {40, -110}, gold}},
        {58, 22, {0x7ed348, dark, tanned, 0x4a2f4e, {-38, -176}, {38, -200}}},
        {166, 18, {gold, dark, skin, 0x8a4b3a, {-44, -120}, {36, -204}, skyBlue}},
        {-112, 0, {0xb68cff, dark, tanned, ink, {-38, -180}, {40, -190}}},
        {0, 0, {0xff9a2e, dark, skin, 0xf2c14e, {-44, -196}, {44, -196}}},
        {112, 0, {paper, dark, brown, ink, {-40, -130}, {42, -186}, 0x3f8fe0}},
    };
    double lag = 0;
    for (auto [x, rise, person] : fans) {
        const double jump = Wave(step, lag += 2.4);
        person.leftHand.x -= 8 * jump;
        person.rightHand.x += 8 * jump;
        canvas.Save();
        canvas.Translate(x, -rise - 9 - 9 * jump);
        DrawPerson(canvas, person);
        canvas.Restore();
    }
    DrawBoard(canvas, skyBlue, gold);
}

void Crowd::DrawSoakedSpectators(Canvas& canvas) {
    Strokes::Contact(canvas, 220);
    const struct {
        double x;
        People::Person person;
        uint32_t umbrella;  // 0 for who has none
    } fans[]{
        {-150, {0x6f8fb8, ink, skin, 0xc98a3a, {-30, -70}, {31, -126}, 0, true}, 0xd9a64a},
        {-56, {0x8d7fb8, ink, brown, ink, {-30, -66}, {31, -68}, 0xb89a5a, true}, 0},
        {64, {0xb89a5a, ink, tanned, 0x4a2f4e, {-20, -150}, {20, -150}, 0, true}, 0},
        {156, {0x5f9a86, ink, skin, 0x8a4b3a, {-31, -126}, {31, -70}, 0, true}, 0x4f9fb8},
    };
    for (const auto& [x, person, umbrella] : fans) {
        canvas.Save();
        canvas.Translate(x, -14);
        DrawPerson(canvas, person);
        if (umbrella)
            DrawUmbrella(canvas, umbrella,
                         person.leftHand.y < person.rightHand.y ? person.leftHand : person.rightHand);
        canvas.Restore();
    }
    DrawBoard(canvas, 0x5f7fa8, 0x9a8a6a);
}

void Crowd::DrawAirDancer(Canvas& canvas, int step) {
    Strokes::Contact(canvas, 52);
    Shape(canvas, {{-40, 2}, {-34, -34}, {34, -34}, {40, 2}}, 0x3a2f66, 5);
    // The air runs up through him: he bends more toward the top.
    const auto sway = [&](Points points) {
        for (Point& point : points)
            point.x += 24 * Wave(step, point.y / 80) * std::min(1.0, -(point.y + 34) / 200);
        return points;
    };
    Brushes::Pipe(canvas, sway({{-14, -252}, {-60, -270}, {-92, -320}, {-96, -372}, {-120, -410}}), 26, gold,
                  goldDark, 5);
    Brushes::Pipe(canvas, sway({{20, -250}, {66, -240}, {100, -276}, {134, -270}, {152, -236}}), 26, gold,
                  goldDark, 5);
    for (const Point hand : sway({{-122, -412}, {153, -234}})) {
        const double up = hand.x < 0 ? -1 : 1;
        Shape(canvas,
              {{hand.x - 8, hand.y + 4},
               {hand.x - 14, hand.y + 22 * up},
               {hand.x, hand.y + 2},
               {hand.x + 4, hand.y + 26 * up},
               {hand.x + 10, hand.y + 2}},
              skyBlue, 4);
    }
    const Points body = sway({{-26, -34},
                              {-38, -90},
                              {-14, -150},
                              {-34, -210},
                              {-30, -262},
                              {-6, -306},
                              {-16, -350},
                              {-2, -384},
                              {34, -388},
                              {56, -364},
                              {48, -320},
                              {36, -270},
                              {30, -210},
                              {50, -150},
                              {20, -90},
                              {26, -34}});
    Curve(canvas, body, gold, 5);
    Strokes::InsideCurve(canvas, body, [&] {
        Curve(canvas,
              sway({{4, -30},
                    {-6, -90},
                    {26, -150},
                    {8, -210},
                    {12, -262},
                    {26, -310},
                    {36, -390},
                    {90, -390},
                    {90, -30}}),
              goldDark);
        for (const double y : {-106.0, -186.0})
            Shape(canvas, {{-80, y}, {90, y + 14}, {90, y + 34}, {-80, y + 20}}, skyBlue);
    });
    for (const Point eye : sway({{6, -356}, {32, -356}})) {
        Disc(canvas, eye.x, eye.y, 9, paper, 3);
        Disc(canvas, eye.x + 1, eye.y + 1, 4.5, ink);
    }
    Curve(canvas, sway({{2, -334}, {20, -328}, {38, -336}, {30, -316}, {12, -314}}), ink);
}
