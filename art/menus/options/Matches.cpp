/*
 * Paints the separate pieces of a page for choosing matches and cups, each chosen by a number that
 * counts from nought. Those numbers index small tables without a range check, so callers must keep
 * within them. Several pieces move or scale the canvas and leave it so on return, which means that
 * each needs a fresh transform from its caller.
 */
#include "art/menus/options/Matches.h"

#include <string>

#include "art/Figures.h"
#include "art/menus/Badges.h"
#include "art/menus/Panels.h"
#include "art/menus/Postcards.h"
#include "art/menus/PosterBrushes.h"

using namespace PosterBrushes;

namespace {

constexpr double levelWidth = 104, levelHeight = 92;

constexpr struct {
    uint32_t metal, shade;
} metals[]{{0xd98544, 0xa4552c}, {0xd9dcea, 0x9a9cbc}, {Palette::gold, 0xf08a1c}};

}  // namespace

void Matches::DrawBox(Canvas& canvas, int match) {
    // Which postcard each of the six matches shows: match 3, written as MATCH 4, takes postcard 7.
    constexpr int pictures[]{0, 4, 8, 7, 6, 3};
    // The place runs from -205 to 335, so its middle is (-205 + 335) / 2 = 65. Everything below is
    // placed from there, the title too.
    canvas.Translate(65, 0);
    Window(canvas, 510, 320, [&] {
        canvas.Save();
        canvas.Translate(0, 8);
        canvas.Scale(1.6, 1.6);
        Postcards::Draw(canvas, pictures[match]);
        canvas.Restore();
        BikeAt(canvas, {-130, 142},
               {.lean = match % 2 ? -0.3 : 0.45,
                .turn = 16,
                .paint = Palette::bikePaints[size_t(match)],
                .scale = 112});
    });
    Brushes::Write(canvas, Brushes::DisplayFont(), "MATCH " + std::to_string(match + 1), -220, -108,
                   {.size = 44, .ink = 5, .drop = 4});
}

void Matches::DrawLevel(Canvas& canvas, int slot) {
    Window(canvas, levelWidth, levelHeight, [&] { Spotlight(canvas, 0x3b2a63); });
    Brushes::Write(canvas, Brushes::DisplayFont(), std::to_string(slot + 1), -6, 18,
                   {.size = 60, .align = Brushes::Align::Centre, .ink = 3, .drop = 3});
}

void Matches::DrawLock(Canvas& canvas, int) {
    // Shares its size with DrawLevel, so the veil fits that window; change both through the
    // constants.
    Veil(canvas, levelWidth, levelHeight);
    canvas.Translate(26, 20);
    Badges::Padlock(canvas, 12);
}

void Matches::DrawTrophy(Canvas& canvas, int frame) {
    constexpr int pennants = 3;
    // Frames 0 to 2 are pennants in paints 3 to 5. Frames 3 to 5 become metals 0 to 2, so frame 5
    // is gold.
    if (frame >= pennants) {
        canvas.Scale(0.27, 0.27);
        return Panels::DrawCup(canvas, metals[frame - pennants].metal, metals[frame - pennants].shade);
    }
    Figures::Beam(canvas, {{-8, -20}, {-12, 22}}, 3, Palette::paper, 2);
    Brushes::Shape(canvas, {{-7, -20}, {20, -8}, {-9, 2}}, Palette::bikePaints[size_t(frame + 3)], 2);
}

void Matches::DrawCup(Canvas& canvas, int metal) {
    canvas.Scale(0.55, 0.55);
    Panels::DrawCup(canvas, metals[metal].metal, metals[metal].shade);
}

void Matches::DrawArrow(Canvas& canvas, int frame) {
    constexpr double width = 28, height = 64, lean = 0.06;
    Brushes::Shape(canvas, Brushes::Slab(3, -height / 2 + 4, width, height, lean), Palette::ink, 2.5);
    Brushes::Shape(canvas, Brushes::Slab(0, -height / 2, width, height, lean), Palette::paper, 2.5);
    canvas.Translate(16, 0);
    // Mirrors about x = 16, where the canvas has just been moved. Done before the move, it would
    // throw the left arrow off its slab.
    canvas.Scale(frame == 0 ? -1 : 1, 1);
    Brushes::Shape(canvas, {{-7, -15}, {9, 0}, {-7, 15}}, Palette::ink);
}
