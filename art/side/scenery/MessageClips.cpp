// Words that appear over a level.
#include <string>

#include "art/Clip.h"
#include "art/hud/Plates.h"
#include "art/side/Props.h"

using namespace Brushes;
using namespace Props;
using Palette::gold, Palette::ink, Palette::paper, Palette::skyBlue;

namespace {

void DrawPlusSeconds(Canvas& canvas, int frame) {
    Shout(canvas, "+" + std::to_string(frame + 1), {-14, 0}, 38, gold);
    Shout(canvas, "SEC", {32, 6}, 18, paper);
}

// A word over ten wedges, of which one more is lit in each frame.
constexpr int strengths = 10;
void DrawSlamStrength(Canvas& canvas, int frame) {
    constexpr std::string_view words[] = {"BUMP!", "SMASH!", "CRUNCH!", "WRECKED!"};
    Shout(canvas, words[frame / 3], {0, -16}, 22 + frame, frame < 6 ? paper : gold);
    for (int i = 0; i < strengths; ++i) {
        const uint32_t lit = i < 4 ? skyBlue : i < 8 ? gold : Palette::signal;
        Shape(canvas, Slab(-50 + i * 10, 4, 7, 10), i <= frame ? lit : iron.dark, line);
    }
}

void DrawOutOfTime(Canvas& canvas, int) {
    Plates::Draw(canvas, -170, -30, 328, 60, gold, Palette::signal);
    Shout(canvas, "OUT OF TIME", {}, 42, paper);
}

void DrawStartText(Canvas& canvas, int frame) {
    constexpr std::string_view words[] = {"READY", "SET", "GO!"};
    Shout(canvas, words[frame], {}, 56, frame == 2 ? gold : paper);
}

void DrawScore(Canvas& canvas, int frame) {
    constexpr std::string_view amounts[] = {"10", "50", "100", "500"};
    Shout(canvas, amounts[frame], {}, 30, gold);
}

// The plate under two lines that the game writes. Its edge runs down as its time does.
constexpr int scorePlateFrames = 30;
void DrawScorePlate(Canvas& canvas, int frame) {
    Shape(canvas, Slab(-55, -26, 100, 52), ink);
    Shape(canvas, Slab(-55, 23, 100.0 * (scorePlateFrames - frame) / scorePlateFrames, 3), gold);
}

// The origin rides in the middle of the screen, so the plate stands well above it.
void DrawHint(Canvas& canvas, int frame) {
    constexpr std::string_view hints[][2] = {{"JUMP", "PRESS X"},
                                             {"SLAM", "JUMP HIGH, THEN X AGAIN"},
                                             {"ROLL", "LEFT OR RIGHT IN THE AIR"},
                                             {"DANGER", "JUMP OVER MINES AND BULLETS"}};
    Plates::Draw(canvas, -125, -210, 236, 60, gold);
    Shout(canvas, hints[frame][0], {2, -191}, 26, gold);
    Write(canvas, LabelFont(), hints[frame][1], -3, -158, {.size = 19, .align = Align::Centre});
}

constexpr Clip clips[] = {
    {"PlusSeconds", 3, DrawPlusSeconds}, {"BoostStrengthPopup", strengths, DrawSlamStrength},
    {"OutOfTime", 1, DrawOutOfTime},     {"StartRaceText", 3, DrawStartText},
    {"ScoreText", 4, DrawScore},         {"scoreText", scorePlateFrames, DrawScorePlate},
    {"help_sign", 4, DrawHint},
};

}  // namespace

std::span<const Clip> MessageClips() {
    return clips;
}
