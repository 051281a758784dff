#include "art/places/Roadside.h"

#include <cmath>

#include "art/places/People.h"
#include "art/places/Strokes.h"

using Brushes::Disc;
using Brushes::Shape;
using Palette::gold;
using Palette::ink;
using Palette::Mix;
using Palette::paper;
using Palette::skyBlue;
using People::DrawPerson;
using Strokes::Curve;
using Strokes::Points;

namespace {

constexpr uint32_t steel = 0xb9b2cf, steelDark = 0x6f6789, skin = 0xf2b48a, tan = 0xb8734f, brown = 0x7a4a3a;

void Post(Canvas& canvas, double x, double top, double width = 14) {
    Strokes::Contact(canvas, width * 1.6, x);
    Strokes::TwoTone(
        canvas, {{x - width / 2, 2}, {x - width / 2, top}, {x + width / 2, top}, {x + width / 2, 2}},
        {{x + 1, 4}, {x + 1, top - 4}, {x + width, top - 4}, {x + width, 4}}, steel, steelDark, 4);
}

// Three arrows that point out of the bend.
void DrawBendArrows(Canvas& canvas) {
    for (const double x : {-96.0, 96.0}) Post(canvas, x, -80);
    const Points board{{-158, -66}, {-158, -176}, {158, -176}, {158, -66}};
    Shape(canvas, board, ink, 5);
    Strokes::Inside(canvas, board, [&] {
        for (const double x : {-134.0, -34.0, 66.0})
            Shape(canvas,
                  {{x, -176}, {x + 38, -176}, {x + 76, -121}, {x + 38, -66}, {x, -66}, {x + 38, -121}}, gold);
        Shape(canvas, {{-170, -66}, {-170, -78}, {170, -78}, {170, -66}}, ink, 0, 0.35);
    });
}

void DrawTyres(Canvas& canvas) {
    Strokes::Contact(canvas, 150);
    constexpr double width = 56, height = 27;
    for (int row = 0; row < 4; ++row)
        for (int i = 0; i < 5 - (row == 3 ? 2 : 0); ++i) {
            const double x = -112 + i * width + (row == 3 ? width : 0), y = -row * height;
            const uint32_t colour = (i + row / 3) % 2 ? paper : skyBlue;
            const Points tyre{{x - 27, y - 5},  {x - 27, y - 21}, {x - 20, y - 26}, {x + 20, y - 26},
                              {x + 27, y - 21}, {x + 27, y - 5},  {x + 20, y},      {x - 20, y}};
            Strokes::TwoTone(canvas, tyre,
                             {{x - 40, y + 2}, {x - 40, y - 10}, {x + 40, y - 10}, {x + 40, y + 2}}, colour,
                             Mix(colour, ink, 0.4), 4);
        }
}

void DrawMarshal(Canvas& canvas) {
    Strokes::Contact(canvas, 44);
    DrawPerson(canvas, {.shirt = 0xff9a2e,
                        .trousers = paper,
                        .skin = tan,
                        .hair = ink,
                        .leftHand = {-40, -86},
                        .rightHand = {46, -196},
                        .cap = paper});
    Shape(canvas, {{-22, -102}, {22, -102}, {22, -92}, {-22, -92}}, paper);
    Shape(canvas, {{41, -170}, {55, -268}, {62, -267}, {50, -170}}, paper, 4);
    const Points flag{{54, -264},   {-4, -276},  {-60, -256}, {-112, -264},
                      {-100, -186}, {-52, -180}, {4, -198},   {46, -190}};
    Curve(canvas, flag, gold, 5);
    Strokes::InsideCurve(canvas, flag, [&] {
        Curve(canvas, {{-70, -290}, {-46, -262}, {-42, -170}, {-76, -170}, {-80, -250}}, 0xd9922a);
        Curve(canvas, {{16, -290}, {34, -270}, {30, -180}, {10, -180}}, 0xd9922a);
    });
}

void DrawSpectators(Canvas& canvas) {
    Strokes::Contact(canvas, 220);
    struct Fan {
        double x, rise;
        People::Person person;
    };
    const Fan fans[]{{-168,
                      20,
                      {.shirt = skyBlue,
                       .trousers = ink,
                       .skin = skin,
                       .hair = 0xc98a3a,
                       .leftHand = {-40, -190},
                       .rightHand = {36, -186}}},
                     {-58,
                      26,
                      {.shirt = paper,
                       .trousers = ink,
                       .skin = brown,
                       .hair = ink,
                       .leftHand = {-34, -200},
                       .rightHand = {40, -110},
                       .cap = gold}},
                     {58,
                      22,
                      {.shirt = 0x7ed348,
                       .trousers = ink,
                       .skin = tan,
                       .hair = 0x4a2f4e,
                       .leftHand = {-38, -176},
                       .rightHand = {38, -200}}},
                     {166,
                      18,
                      {.shirt = gold,
                       .trousers = ink,
                       .skin = skin,
                       .hair = 0x8a4b3a,
                       .leftHand = {-44, -120},
                       .rightHand = {36, -204},
                       .cap = skyBlue}},
                     {-112,
                      0,
                      {.shirt = 0xb68cff,
                       .trousers = ink,
                       .skin = tan,
                       .hair = ink,
                       .leftHand = {-38, -180},
                       .rightHand = {40, -190}}},
                     {0,
                      0,
                      {.shirt = 0xff9a2e,
                       .trousers = ink,
                       .skin = skin,
                       .hair = 0xf2c14e,
                       .leftHand = {-44, -196},
                       .rightHand = {44, -196}}},
                     {112,
                      0,
                      {.shirt = paper,
                       .trousers = ink,
                       .skin = brown,
                       .hair = ink,
                       .leftHand = {-40, -130},
                       .rightHand = {42, -186},
                       .cap = 0x3f8fe0}}};
    for (const auto& [x, rise, person] : fans) {
        canvas.Save();
        canvas.Translate(x, -rise);
        DrawPerson(canvas, person);
        canvas.Restore();
    }
    // The banner that they hold over the rail.
    Strokes::TwoTone(canvas, {{-214, 2}, {-214, -78}, {214, -78}, {214, 2}},
                     {{-220, 6}, {-220, -14}, {220, -14}, {220, 6}}, 0x3a2f66, 0x251c48);
    for (int i = 0; i < 8; ++i)
        Shape(
            canvas,
            {{-196.0 + i * 52, -22}, {-172.0 + i * 52, -62}, {-152.0 + i * 52, -62}, {-176.0 + i * 52, -22}},
            i % 2 ? skyBlue : gold);
}

void DrawHoarding(Canvas& canvas) {
    for (const double x : {-150.0, 150.0}) Post(canvas, x, -130, 16);
    const Points board{{-250, -100}, {-226, -236}, {250, -236}, {226, -100}};
    Shape(canvas, {{-240, -90}, {-216, -226}, {260, -226}, {236, -90}}, ink, 4);
    Shape(canvas, board, gold, 5);
    Strokes::Inside(canvas, board, [&] {
        Brushes::Halftone(canvas, {-260, -170, 520, 80}, 0xff9a2e, {.pitch = 18, .start = 0.1, .end = 1});
        Shape(canvas, {{-260, -236}, {260, -236}, {260, -226}, {-260, -226}}, paper);
    });
    Brushes::Write(canvas, Brushes::DisplayFont(), "RIDGEBURN", -4, -143,
                   {.size = 74, .colour = ink, .align = Brushes::Align::Centre});
}

void DrawFlags(Canvas& canvas) {
    constexpr uint32_t colours[]{skyBlue, gold, 0x8a6be0};
    for (int i = 0; i < 3; ++i) {
        const double x = -120.0 + i * 112;
        Post(canvas, x, -384, 9);
        const Points cloth{{x + 4, -384},  {x + 46, -372}, {x + 68, -330}, {x + 58, -250},
                           {x + 66, -170}, {x + 48, -92},  {x + 4, -84}};
        Curve(canvas, cloth, colours[i], 5);
        Strokes::InsideCurve(canvas, cloth, [&] {
            for (double y = -360; y < -80; y += 86)
                Shape(canvas, {{x, y + 30}, {x + 80, y}, {x + 80, y + 30}, {x, y + 60}}, paper);
            Curve(canvas,
                  {{x + 50, -390},
                   {x + 90, -390},
                   {x + 90, -70},
                   {x + 40, -70},
                   {x + 46, -170},
                   {x + 38, -250},
                   {x + 52, -330}},
                  ink, 0, 0.3);
        });
    }
}

// He has never seen a race, but he is for it.
void DrawAirDancer(Canvas& canvas) {
    Strokes::Contact(canvas, 52);
    Shape(canvas, {{-40, 2}, {-34, -34}, {34, -34}, {40, 2}}, 0x3a2f66, 5);
    Brushes::Pipe(canvas,
                  std::array<Point, 5>{{{-14, -252}, {-60, -270}, {-92, -320}, {-96, -372}, {-120, -410}}},
                  26, gold, 0xd9822a, 5);
    Brushes::Pipe(canvas,
                  std::array<Point, 5>{{{20, -250}, {66, -240}, {100, -276}, {134, -270}, {152, -236}}}, 26,
                  gold, 0xd9822a, 5);
    const Points body{{-26, -34},  {-38, -90}, {-14, -150}, {-34, -210}, {-30, -262}, {-6, -306},
                      {-16, -350}, {-2, -384}, {34, -388},  {56, -364},  {48, -320},  {36, -270},
                      {30, -210},  {50, -150}, {20, -90},   {26, -34}};
    Curve(canvas, body, gold, 5);
    Strokes::InsideCurve(canvas, body, [&] {
        Curve(canvas,
              {{4, -30},
               {-6, -90},
               {26, -150},
               {8, -210},
               {12, -262},
               {26, -310},
               {36, -390},
               {90, -390},
               {90, -30}},
              0xd9822a);
        for (const double y : {-106.0, -186.0})
            Shape(canvas, {{-60, y}, {70, y + 14}, {70, y + 34}, {-60, y + 20}}, skyBlue);
    });
    for (const double x : {6.0, 32.0}) {
        Disc(canvas, x, -356, 9, paper, 3);
        Disc(canvas, x + 1, -355, 4.5, ink);
    }
    Curve(canvas, {{2, -334}, {20, -328}, {38, -336}, {30, -316}, {12, -314}}, ink);
    for (const auto& [x, y, way] : {std::tuple{-122.0, -412.0, -1.0}, {153.0, -234.0, 1.0}})
        Shape(canvas,
              {{x - 8, y + 4}, {x - 14, y - 22 * -way}, {x, y + 2}, {x + 4, y - 26 * -way}, {x + 10, y + 2}},
              skyBlue, 4);
}

// A cameraman on his scaffold.
void DrawCamera(Canvas& canvas) {
    for (const double x : {-58.0, 58.0}) Post(canvas, x, -238, 10);
    for (const auto& [from, to] : {std::pair{-10.0, -116.0}, {-122.0, -228.0}}) {
        Shape(canvas, {{-56, from}, {-48, from}, {56, to}, {48, to}}, steel, 3);
        Shape(canvas, {{56, from}, {48, from}, {-56, to}, {-48, to}}, steel, 3);
    }
    canvas.Save();
    canvas.Translate(22, -222);
    DrawPerson(canvas, {.shirt = 0x3f8fe0,
                        .trousers = 0x3a2f66,
                        .skin = skin,
                        .hair = 0x8a4b3a,
                        .leftHand = {-40, -128},
                        .rightHand = {22, -84},
                        .cap = ink});
    canvas.Restore();
    Shape(canvas, {{-34, -226}, {-28, -330}, {-20, -330}, {-14, -226}}, steelDark, 4);
    Strokes::TwoTone(canvas, {{-54, -332}, {-54, -384}, {14, -384}, {14, -332}},
                     {{-60, -330}, {-60, -348}, {20, -348}, {20, -330}}, 0x5a5290, 0x352c5d);
    Shape(canvas, {{-54, -344}, {-84, -336}, {-84, -382}, {-54, -372}}, ink, 4);
    Disc(canvas, -4, -372, 5, gold);
    Strokes::TwoTone(canvas, {{-80, -186}, {-80, -230}, {80, -230}, {80, -186}},
                     {{-90, -180}, {-90, -198}, {90, -198}, {90, -180}}, skyBlue, 0x157f94);
    for (int i = 0; i < 3; ++i)
        Shape(
            canvas,
            {{-58.0 + i * 46, -194}, {-42.0 + i * 46, -222}, {-26.0 + i * 46, -222}, {-42.0 + i * 46, -194}},
            paper);
}

constexpr Picture pictures[]{DrawBendArrows, DrawTyres, DrawMarshal,   DrawSpectators,
                             DrawHoarding,   DrawFlags, DrawAirDancer, DrawCamera};

}  // namespace

std::span<const Picture> Roadside::Pictures() {
    return pictures;
}
