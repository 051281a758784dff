// What the bike picks up, about the origin.
#include "art/Clip.h"
#include "art/effects/Pickups.h"
#include "art/side/Props.h"

using namespace Brushes;
using namespace Figures;
using namespace Props;
using Palette::gold, Palette::ink, Palette::paper;

namespace {

void DrawBottle(Canvas& canvas, int) {
    At(canvas, {0, 10}, 0, 0.22, [&] { Pickups::DrawNitro(canvas); });
}

void DrawCoin(Canvas& canvas, int) {
    At(canvas, {}, 0, 0.3, [&] { Pickups::DrawCash(canvas); });
}

void DrawStopwatch(Canvas& canvas, int) {
    At(canvas, {}, 0, 0.3, [&] { Pickups::DrawTime(canvas); });
}

void DrawChest(Canvas& canvas, int) {
    Block(canvas, -28, -4, 56, 26, oldWood, 4);
    Box(canvas, -28, 8, 56, 1, ink);
    Solid(canvas, {{-29, -4}, {-27, -15}, {-19, -22}, {19, -22}, {27, -15}, {29, -4}}, wood, 3);
    for (const double x : {-22.0, 16.0}) Block(canvas, x, -21, 6, 43, yellow, 1.5);
    At(canvas, {0, 1}, 0, 0.62, [&] { DrawStopwatch(canvas, 0); });
}

void DrawBoostBomb(Canvas& canvas, int) {
    Block(canvas, -3, -16, 6, 6, yellow, 1.5);
    Ball(canvas, {}, 12, teal);
    Shape(canvas, {{3, -8}, {-5, 1.5}, {-0.5, 1.5}, {-3, 8}, {5.5, -2}, {1, -2}}, gold, 1);
}

void DrawSpeedArrows(Canvas& canvas, int) {
    for (const double x : {-16.0, -2.0})
        Solid(canvas, {{x, -13}, {x + 9, -13}, {x + 19, 0}, {x + 9, 13}, {x, 13}, {x + 10, 0}}, teal, 2);
}

void DrawStar(Canvas& canvas, int) {
    Star(canvas, {}, 18, yellow.dark, line);
    Star(canvas, {-1, -1}, 14, gold);
}

void DrawSparkle(Canvas& canvas, int) {
    Shape(canvas, {{0, -9}, {2, -2}, {9, 0}, {2, 2}, {0, 9}, {-2, 2}, {-9, 0}, {-2, -2}}, gold, 1);
}

// Only developers see these.
void DrawBadge(Canvas& canvas, int frame) {
    constexpr std::string_view captions[] = {"HINT", "LEVEL", "TURN", "TEXT"};
    Shape(canvas, Slab(-36, -14, 66, 28), teal.dark, line);
    Shout(canvas, captions[frame], {}, 17, paper);
}

constexpr Clip clips[] = {
    {"pickup_boost", 1, DrawBottle},   {"pickup_cash", 1, DrawCoin},
    {"pickup_time", 1, DrawStopwatch}, {"pickup_chest", 1, DrawChest},
    {"boostbomb", 1, DrawBoostBomb},   {"pickup_speed", 1, DrawSpeedArrows},
    {"pickup_bonus", 1, DrawStar},     {"fx_sparkles_gold", 1, DrawSparkle},
    {"level_badge", 4, DrawBadge},
};

}  // namespace

std::span<const Clip> SidePickupClips() {
    return clips;
}
