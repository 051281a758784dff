// Small things drawn over a level: the pointer of a walkthrough, the dots of a ball's flight, rain.
#include "art/Brushes.h"
#include "art/Clip.h"

namespace {

using namespace Brushes;

constexpr int clickFrames = 14, spikeFrames = 3, rainFrames = 3;

// Its tip is the origin.
void DrawPointer(Canvas& canvas, int) {
    Shape(canvas, {{0, 0}, {20, 18}, {12, 19}, {17, 30}, {11, 32}, {6, 22}, {0, 27}}, Palette::paper, 2.5);
    Shape(canvas, {{0, 0}, {20, 18}, {12, 19}, {17, 30}, {14, 31}}, Palette::gold);
}

// A ring that spreads and grows thin.
void DrawClick(Canvas& canvas, int frame) {
    const double left = 1 - double(frame) / clickFrames;
    canvas.Circle(0, 0, 28 - 22 * left * left);
    canvas.SetColour(Palette::ink);
    canvas.StrokeKeep(9 * left);
    canvas.SetColour(Palette::gold);
    canvas.Stroke(5 * left);
}

void DrawBallDot(Canvas& canvas, int) {
    Disc(canvas, 0, 0, 3, Palette::paper, 1.5);
}

void DrawSpike(Canvas& canvas, int frame) {
    constexpr Point tips[spikeFrames] = {{0, -14}, {1.5, -11}, {-1, -12.5}};
    Shape(canvas, {{-4, 0}, tips[frame], {4, 0}}, Palette::steel, 1.2);
    Shape(canvas, {{-4, 0}, tips[frame], {-0.5, 0}}, Palette::Mix(Palette::steel, Palette::paper, 0.7));
}

// A streak that thickens toward its head. The later frames are nearer: longer and brighter.
void DrawRain(Canvas& canvas, int frame) {
    const double length = 26 + 14 * frame, head = 0.9 + 0.35 * frame;
    Shape(canvas, {{0.3 * length, -length}, {head, 0}, {-0.3 * head, head}, {-head, -0.6 * head}},
          Palette::Mix(Palette::skyBlue, Palette::paper, 0.75), 0, 0.5 + 0.15 * frame);
}

constexpr Clip clips[] = {
    {"Cursor_Walkthrough_Pointer", 1, DrawPointer},
    {"Walkthrough_click", clickFrames, DrawClick},
    {"ball_line_sprite", 1, DrawBallDot},
    {"rain", rainFrames, DrawRain},
    {"spikes", spikeFrames, DrawSpike},
};

}  // namespace

std::span<const Clip> AidClips() {
    return clips;
}
