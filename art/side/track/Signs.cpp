/*
 * Draws the signs around the bike and the side view's part of the HUD, with the frame number
 * choosing the place, step, kind or vehicle. Small helpers share the tag shape, the centred words
 * and the scaled keys. The place marker, time bar and tutorial move the canvas up and don't
 * restore it, so a caller that goes on drawing on that canvas has to save it first.
 */
#include "art/side/track/Signs.h"

#include <numbers>
#include <string>

#include "art/Figures.h"
#include "art/hud/Keys.h"
#include "art/hud/Plates.h"
#include "art/hud/RaceButtons.h"

using Brushes::Align, Brushes::DisplayFont, Brushes::LabelFont, Brushes::Shape, Brushes::Write;
using Keys::Arrow;
using Palette::gold, Palette::ink, Palette::paper, Palette::signal, Palette::skyBlue;

namespace {

constexpr double pi = std::numbers::pi;
constexpr double headroom = 28;  // the signs over the bike stand this much higher, clear of an upright rider

// A plate with a point below it.
void DrawTag(Canvas& canvas, double reach, uint32_t colour) {
    // The upper edge is moved 3 right and the lower 3 left, which gives the slant, while the point
    // stays at x = 0.
    Shape(canvas,
          {{3 - reach, -13}, {reach + 3, -13}, {reach - 3, 11}, {6, 11}, {0, 19}, {-6, 11}, {-reach - 3, 11}},
          colour, 2.5);
}

// Moving before scaling keeps the position in the sign's own units: a key at x = -88 with scale
// 0.72 is still centred on -88. The restore lets the next key start from the sign's origin again.
void DrawKeyAt(Canvas& canvas, Point at, double scale, const std::function<void()>& draw) {
    canvas.Save();
    canvas.Translate(at.x, at.y);
    canvas.Scale(scale, scale);
    draw();
    canvas.Restore();
}

void DrawArrowKey(Canvas& canvas, Point at, Arrow arrow, double scale = 0.9) {
    DrawKeyAt(canvas, at, scale, [&] { Keys::DrawArrow(canvas, arrow); });
}

void DrawLetterKey(Canvas& canvas, Point at, std::string_view letters, double scale = 0.9) {
    DrawKeyAt(canvas, at, scale, [&] { Keys::DrawLettered(canvas, letters); });
}

// The baseline lies 0.35 of the size below the origin, 7.7 for size 22, so that capitals sit about
// centred on it.
void DrawWord(Canvas& canvas, std::string_view text, double size, uint32_t colour) {
    Write(canvas, DisplayFont(), text, 0, size * 0.35,
          {.size = size, .colour = colour, .align = Align::Centre, .ink = 3, .drop = 3});
}

}  // namespace

void Signs::DrawPosMarker(Canvas& canvas, int place) {
    canvas.Translate(0, -headroom);
    // The frame after the last place, 8, must be caught here, or it would be drawn as "9TH".
    if (place == places) {
        DrawTag(canvas, 84, signal);
        Write(canvas, LabelFont(), "JUMP AND HOLD A LEAN!", 0, 6, {.size = 21, .align = Align::Centre});
        return;
    }
    if (place == 0) {  // no number, because it also marks a bike that has no rivals
        Shape(canvas, {{-12, 4}, {12, 4}, {0, 18}}, gold, 2);
        Shape(canvas, {{0, 4}, {12, 4}, {0, 18}}, Palette::Mix(gold, signal, 0.35));
        return;
    }
    // Indexed by the place counted from 0: place 1 gives "2ND", and places 3 to 7 all end in "TH".
    // "ST" keeps the indices in line, though place 0 has already returned.
    constexpr const char* endings[] = {"ST", "ND", "RD", "TH"};
    DrawTag(canvas, 21, paper);
    Write(canvas, DisplayFont(), std::to_string(place + 1), -3, 7,
          {.size = 24, .colour = ink, .align = Align::Right});
    Write(canvas, DisplayFont(), endings[std::min(place, 3)], -1, 2, {.size = 13, .colour = ink});
}

void Signs::DrawTimeBar(Canvas& canvas, int step) {
    // One fewer than the steps, because step 0 is the empty bar: step 3 lights cells 0 to 2, and
    // step 10 lights all ten.
    constexpr int cells = barSteps - 1;
    canvas.Translate(3, -headroom - 49);  // the game draws it below the place, where the rider is
    Shape(canvas, Brushes::Slab(-31, -8, 60, 8), ink, 2);
    for (int i = 0; i < cells; ++i)
        Shape(canvas, Brushes::Slab(-30.5 + 6 * i, -7.5, 5, 7), i < step ? gold : 0x4b3a66);
}

void Signs::DrawTutorial(Canvas& canvas, int) {
    canvas.Translate(0, -headroom - 10);
    Plates::Draw(canvas, -128, -46, 240, 82, gold);
    Write(canvas, DisplayFont(), "SLAM!", -92, -19, {.size = 24, .colour = gold});
    DrawLetterKey(canvas, {-88, 0}, "X", 0.72);
    Write(canvas, LabelFont(), "JUMPS. HIGH ABOVE A TARGET,", -72, 6, {.size = 18});
    DrawLetterKey(canvas, {-93, 22}, "X", 0.72);
    Write(canvas, LabelFont(), "AGAIN COMES DOWN ON IT.", -77, 28, {.size = 18});
}

void Signs::DrawSlamTarget(Canvas& canvas, int) {
    // The turns add up, so after four quarters the canvas is back where it began.
    for (int quarter = 0; quarter < 4; ++quarter) {
        canvas.Rotate(pi / 2);
        for (const auto& [width, colour] : {std::pair{9.0, ink}, {4.5, paper}}) {
            // The wider ink stroke comes first, as a border for the paper one. width / 46 is half
            // the stroke's width as an angle at radius 23, so the ink runs 2.25 past the paper at
            // the ends, as much as it shows along the sides.
            canvas.Arc(0, 0, 23, 0.42 - width / 46, pi / 2 - 0.42 + width / 46);
            canvas.SetColour(colour);
            canvas.Stroke(width);
        }
        Shape(canvas, {{-6, -31}, {6, -31}, {0, -14}}, signal, 2.2);
    }
    Brushes::Disc(canvas, 0, 0, 4.5, signal, 2.2);
}

void Signs::DrawPopup(Canvas& canvas, int kind) {
    struct Popup {
        const char* text;
        double size;
        uint32_t colour;
    };
    // In the order of the kind that the caller passes. The extra word below hangs on the last
    // entry, so a popup added at the end would take it over.
    constexpr Popup all[popups] = {{"+10", 22, paper},     {"+30", 26, gold},    {"+60", 32, gold},
                                   {"NITRO", 24, skyBlue}, {"SLAM", 26, signal}, {"WHEELIE", 22, paper},
                                   {"+50", 30, gold}};
    DrawWord(canvas, all[kind].text, all[kind].size, all[kind].colour);
    if (kind == popups - 1)
        Write(canvas, DisplayFont(), "ROLL!", 2, -17, {.size = 16, .align = Align::Centre, .ink = 2.5});
}

void Signs::DrawTouchButton(Canvas& canvas, int kind) {
    constexpr double faint = 0.55, keysY = RaceButtons::touchRadius - 9;
    // Kind 0 is left to the shared race button, kind 1 is the lean pair, and what remains is drawn
    // as the jump button.
    if (kind == 0) return RaceButtons::DrawTouchButton(canvas, kind);
    if (kind == 1) {
        RaceButtons::DrawTouchPlate(canvas, 60);
        Shape(canvas, Brushes::Slab(-34, -14, 68, 4), paper, 0, faint);
        for (double side : {-1.0, 1.0}) {
            // side mirrors the arrowheads, so that both point outwards.
            Shape(canvas, {{side * 37, -24}, {side * 52, -12}, {side * 37, 0}}, paper, 0, faint);
            DrawArrowKey(canvas, {side * 16 - 6, keysY}, side < 0 ? Arrow::Left : Arrow::Right);
        }
        return;
    }
    RaceButtons::DrawTouchPlate(canvas);
    Shape(canvas, {{2, -34}, {20, -14}, {8, -14}, {6, 2}, {-8, 2}, {-6, -14}, {-18, -14}}, gold, 0, 0.75);
    Shape(canvas, Brushes::Slab(-22, 7, 40, 5), paper, 0, faint);
    DrawLetterKey(canvas, {-6, keysY}, "X");
}

// It rides on the rail, which the page lays on its side: up here is ahead there.
void Signs::DrawProgressMarker(Canvas& canvas, int) {
    Shape(canvas, {{0, -14}, {12, 10}, {0, 5}, {-12, 10}}, signal, 3);
}

void Signs::DrawInstruction(Canvas& canvas, int isCar) {
    Plates::Draw(canvas, -176, -16, 346, 32, gold);
    const char* const words[2][3] = {{"GO, BRAKE", "LEAN", "JUMP"}, {"DRIVE, REVERSE", "STEER", ""}};
    // The car has no third group, so its row starts further right. isCar also indexes the words
    // and must be 0 or 1.
    double x = isCar ? -136 : -148;
    for (int group = 0; group < 2; ++group) {
        DrawArrowKey(canvas, {x, 0}, group == 0 ? Arrow::Up : Arrow::Left, 0.8);
        DrawArrowKey(canvas, {x + 24, 0}, group == 0 ? Arrow::Down : Arrow::Right, 0.8);
        // Adds what Write returns for the word, so the next keys follow however long the word is.
        x += 62 + Write(canvas, LabelFont(), words[isCar][group], x + 39, 8, {.size = 22});
    }
    if (isCar) return;
    DrawLetterKey(canvas, {x, 0}, "X", 0.8);
    Write(canvas, LabelFont(), words[isCar][2], x + 15, 8, {.size = 22, .colour = gold});
}
