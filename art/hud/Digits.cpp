/*
 * Draws the digits of the clock and the steps of the countdown. Both clock versions share one
 * routine and differ only in colour. The countdown writes its numbers in two passes, while its
 * last step sets a word on a jagged burst.
 */
#include "art/hud/Digits.h"

#include <string>

#include "art/Brushes.h"

using Brushes::Align;
using Palette::gold;
using Palette::ink;
using Palette::paper;
using Palette::signal;

namespace {

void DrawDigit(Canvas& canvas, int frame, uint32_t colour) {
    // Frame 10, the one after the digits, becomes the colon.
    const std::string text = frame < 10 ? std::to_string(frame) : ":";
    Brushes::Write(canvas, Brushes::LabelFont(), text, 2, 28,
                   {.size = 80, .colour = colour, .align = Align::Centre, .ink = 5, .drop = 3});
}

// Wedges behind a word, as if it had just hit the picture.
void DrawBurst(Canvas& canvas, double width, double height, uint32_t colour) {
    // The corners are shares of the half width and half height, and a few spikes go slightly
    // beyond: a width of 118 reaches about 123 to the right.
    Brushes::Shape(canvas,
                   {{-width, -height * 0.1},
                    {-width * 0.5, -height * 0.42},
                    {-width * 0.62, -height},
                    {-width * 0.1, -height * 0.62},
                    {width * 0.28, -height * 1.08},
                    {width * 0.42, -height * 0.5},
                    {width * 1.04, -height * 0.62},
                    {width * 0.74, height * 0.04},
                    {width, height * 0.66},
                    {width * 0.4, height * 0.5},
                    {width * 0.16, height},
                    {-width * 0.2, height * 0.58},
                    {-width * 0.74, height * 0.9},
                    {-width * 0.6, height * 0.34}},
                   colour, 6);
}

}  // namespace

void Digits::DrawClock(Canvas& canvas, int frame) {
    DrawDigit(canvas, frame, paper);
}

void Digits::DrawClockRunningOut(Canvas& canvas, int frame) {
    DrawDigit(canvas, frame, signal);
}

void Digits::DrawCountdown(Canvas& canvas, int step) {
    // The last step has to return here, because the table below holds only three numbers.
    if (step == 3) {
        DrawBurst(canvas, 118, 70, signal);
        Brushes::Write(canvas, Brushes::DisplayFont(), "GO!", -3, 33,
                       {.size = 90, .colour = gold, .align = Align::Centre, .ink = 6, .drop = 6});
        return;
    }
    constexpr const char* numbers[]{"3", "2", "1"};
    // The ink runs around number and shadow together.
    Brushes::Write(canvas, Brushes::DisplayFont(), numbers[step], -4, 46,
                   {.size = 128, .align = Align::Centre, .ink = 7, .drop = 8});
    // The second pass has no ink and lies exactly on the first, so it covers all but the outer rim
    // and brings in the coloured shadow.
    Brushes::Write(canvas, Brushes::DisplayFont(), numbers[step], -4, 46,
                   {.size = 128, .align = Align::Centre, .drop = 8, .dropColour = signal});
}
