/*
 * Draws the things that can stand beside any road and lists them as pictures. Each stands on y 0
 * around x 0, with up as negative y, and is painted from back to front: posts first, then the
 * boards or cloth that cover their tops, then whatever is printed on those. Patterns are drawn
 * larger than their board and cut to its outline by `Strokes::Inside`. The two lists at the end
 * only hold function pointers; things that move have their standing step in the first and the
 * other steps in the second.
 */
#include "art/places/Roadside.h"

#include <cmath>

#include "art/Figures.h"
#include "art/Strokes.h"
#include "art/places/Crowd.h"
#include "art/places/People.h"

using Brushes::Disc;
using Brushes::Shape;
using Crowd::DrawAirDancer;
using Crowd::DrawMarshal;
using Crowd::DrawSpectators;
using Figures::Box;
using Palette::gold;
using Palette::ink;
using Palette::Mix;
using Palette::paper;
using Palette::skyBlue;
using People::DrawPerson;
using Strokes::Curve;
using Strokes::Points;

namespace {

constexpr uint32_t steel = 0xb9b2cf, steelDark = 0x6f6789, skin = 0xf2b48a;

// `top` is a y and so negative: the post runs from there to 2 below the ground. With x 0 and width
// 14 it spans -7 to 7, and its darker side begins at 1.
void Post(Canvas& canvas, double x, double top, double width = 14) {
    Strokes::Contact(canvas, width * 1.6, x);
    Strokes::TwoTone(
        canvas, {{x - width / 2, 2}, {x - width / 2, top}, {x + width / 2, top}, {x + width / 2, 2}},
        {{x + 1, 4}, {x + 1, top - 4}, {x + width, top - 4}, {x + width, 4}}, steel, steelDark, 4);
}

// Three arrows that point out of the bend.
void DrawBendArrows(Canvas& canvas) {
    // The posts reach up to -80 and the board down to -66, so the board, drawn later, hides their
    // ends.
    for (const double x : {-96.0, 96.0}) Post(canvas, x, -80);
    const Points board{{-158, -66}, {-158, -176}, {158, -176}, {158, -66}};
    Shape(canvas, board, ink, 5);
    Strokes::Inside(canvas, board, [&] {
        // Each arrow is 76 wide and the starts lie 100 apart, which leaves gaps of 24 and puts the
        // last tip at 142, short of the board's edge at 158.
        for (const double x : {-134.0, -34.0, 66.0})
            Shape(canvas,
                  {{x, -176}, {x + 38, -176}, {x + 76, -121}, {x + 38, -66}, {x, -66}, {x + 38, -121}}, gold);
        Shape(canvas, {{-170, -66}, {-170, -78}, {170, -78}, {170, -66}}, ink, 0, 0.35);
    });
}

void DrawTyres(Canvas& canvas) {
    Strokes::Contact(canvas, 150);
    constexpr double width = 56, height = 27;
    // Three rows of five and a top row of three. The top row starts one tyre further in, at -56
    // instead of -112, so it sits centred on the others.
    for (int row = 0; row < 4; ++row)
        for (int i = 0; i < 5 - (row == 3 ? 2 : 0); ++i) {
            const double x = -112 + i * width + (row == 3 ? width : 0), y = -row * height;
            // `row / 3` is a whole-number division: 0 for the lower rows, 1 for the top one. It
            // makes up for the top row's shift, so the first tyre there, above column 1, gets
            // paper as that column does and the upright stripes run through.
            const uint32_t colour = (i + row / 3) % 2 ? paper : skyBlue;
            const Points tyre{{x - 27, y - 5},  {x - 27, y - 21}, {x - 20, y - 26}, {x + 20, y - 26},
                              {x + 27, y - 21}, {x + 27, y - 5},  {x + 20, y},      {x - 20, y}};
            Strokes::TwoTone(canvas, tyre,
                             {{x - 40, y + 2}, {x - 40, y - 10}, {x + 40, y - 10}, {x + 40, y + 2}}, colour,
                             Mix(colour, ink, 0.4), 4);
        }
}

void DrawHoarding(Canvas& canvas) {
    for (const double x : {-150.0, 150.0}) Post(canvas, x, -130, 16);
    const Points board{{-250, -100}, {-226, -236}, {250, -236}, {226, -100}};
    // The same outline as the board, moved 10 right and 10 down. Drawn before it, it shows as a
    // dark edge on those two sides.
    Shape(canvas, {{-240, -90}, {-216, -226}, {260, -226}, {236, -90}}, ink, 4);
    Shape(canvas, board, gold, 5);
    Strokes::Inside(canvas, board, [&] {
        Brushes::FadeIn(canvas, {-260, -100, 520, 10}, 0xff9a2e, 70, {.pitch = 18, .start = 0.1, .end = 1});
        Shape(canvas, {{-260, -236}, {260, -236}, {260, -226}, {-260, -226}}, paper);
    });
    Brushes::Write(canvas, Brushes::DisplayFont(), "RIDGEBURN", -4, -143,
                   {.size = 74, .colour = ink, .align = Brushes::Align::Centre});
}

// Each has a sleeve for its mast, and the squares of the finish line below.
void DrawFlags(Canvas& canvas) {
    constexpr uint32_t colours[]{skyBlue, gold, 0x8a6be0};
    // Below `top` the cloth is chequered. Seven rows of 18 reach from -208 to -82, just past the
    // lowest point of the mast side at -92, so the pattern has no gap there.
    constexpr double square = 18, top = -208;
    for (int i = 0; i < 3; ++i) {
        const double x = -120.0 + i * 112, sleeve = x - 6, cloth = x + 3;
        Post(canvas, x, top, 9);
        const Points outline{{sleeve, -92},  {sleeve, -340}, {x - 1, -364},  {x + 11, -382},
                             {x + 28, -390}, {x + 45, -386}, {x + 59, -372}, {x + 68, -346},
                             {x + 73, -300}, {x + 74, -250}, {x + 71, -190}, {x + 62, -128}};
        Shape(canvas, outline, colours[i], 5);
        Strokes::Inside(canvas, outline, [&] {
            Box(canvas, sleeve, top, 90, -top, paper);
            // Even rows fill columns 0, 2 and 4, odd rows 1 and 3. Five columns reach 93 to the
            // right of x, beyond the cloth's widest point at 74; the clip trims the rest.
            for (int row = 0; row < 7; ++row)
                for (int column = row % 2; column < 5; column += 2)
                    Box(canvas, cloth + column * square, top + row * square, square, square, ink);
            Shape(canvas, {{x + 56, -400}, {x + 90, -400}, {x + 90, 0}, {x + 30, 0}, {x + 58, -240}}, ink, 0,
                  0.3);
            Shape(canvas, {{sleeve, -400}, {cloth, -400}, {cloth, 0}, {sleeve, 0}}, ink, 0, 0.25);
        });
    }
}

// A cameraman on his scaffold.
void DrawCamera(Canvas& canvas) {
    for (const double x : {-58.0, 58.0}) Post(canvas, x, -238, 10);
    // Two storeys of crossed braces, from -10 to -116 and from -122 to -228. Only the first entry
    // spells out `std::pair`; the list takes its type from that one.
    for (const auto& [from, to] : {std::pair{-10.0, -116.0}, {-122.0, -228.0}}) {
        Shape(canvas, {{-56, from}, {-48, from}, {56, to}, {48, to}}, steel, 3);
        Shape(canvas, {{56, from}, {48, from}, {-56, to}, {-48, to}}, steel, 3);
    }
    // Moves the man's feet up to (22, -222), where the platform drawn later hides them. His left
    // hand lands at (-18, -350), behind the camera body that follows. Without the restore, the
    // rest of the scaffold would be shifted too.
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

// The place in this array is the frame number, and this list comes first in objects_gen: a picture
// added here moves the frames of all lists behind it.
constexpr Picture pictures[]{Large<DrawBendArrows, 140>,
                             Large<DrawTyres, 140>,
                             Step<DrawMarshal, 0>,
                             Step<DrawSpectators, 0>,
                             DrawHoarding,
                             DrawFlags,
                             Step<DrawAirDancer, 0>,
                             DrawCamera};

}  // namespace

std::span<const Picture> Roadside::Pictures() {
    return pictures;
}

std::span<const Picture> Roadside::MovingPictures() {
    // Three steps in a row for each thing, in the order in which the things stand in `pictures`.
    // Step 0 is left out because that list already holds it.
    static constexpr Picture moving[]{
        Step<DrawMarshal, 1>,    Step<DrawMarshal, 2>,    Step<DrawMarshal, 3>,
        Step<DrawSpectators, 1>, Step<DrawSpectators, 2>, Step<DrawSpectators, 3>,
        Step<DrawAirDancer, 1>,  Step<DrawAirDancer, 2>,  Step<DrawAirDancer, 3>};
    return moving;
}
