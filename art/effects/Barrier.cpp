#include "art/effects/Barrier.h"

#include "art/Strokes.h"

using Brushes::Shape;
using Palette::gold;
using Palette::ink;
using Palette::paper;
using Strokes::Points;

namespace {

// One block, its foot at x.
void DrawBlock(Canvas& canvas, double x, uint32_t lit, uint32_t dark) {
    const Points block{{x - 42, 0},   {x - 42, -20}, {x - 30, -34}, {x - 26, -78},
                       {x + 26, -78}, {x + 30, -34}, {x + 42, -20}, {x + 42, 0}};
    Strokes::TwoTone(canvas, block, {{x - 50, 2}, {x - 50, -20}, {x + 50, -20}, {x + 50, 2}}, lit, dark, 5);
    Strokes::Inside(canvas, block, [&] {
        Shape(canvas, {{x - 30, -78}, {x + 30, -78}, {x + 30, -70}, {x - 30, -70}}, paper, 0, 0.6);
        for (const double slot : {-14.0, 14.0})
            Shape(canvas, {{x + slot - 7, -10}, {x + slot - 7, -2}, {x + slot + 7, -2}, {x + slot + 7, -10}},
                  ink);
    });
}

}  // namespace

void Barrier::Draw(Canvas& canvas, int) {
    Strokes::Contact(canvas, 142);
    for (const double x : {-43.0, 43.0}) {  // warning lamps
        Shape(canvas, {{x - 4, -92}, {x + 4, -92}, {x + 4, -10}, {x - 4, -10}}, 0x7d7399, 3);
        Brushes::Disc(canvas, x, -99, 11, 0xffa21f, 4);
        Brushes::Disc(canvas, x - 3, -102, 4, paper);
    }
    DrawBlock(canvas, -86, gold, 0xd98a1c);
    DrawBlock(canvas, 86, gold, 0xd98a1c);
    DrawBlock(canvas, 0, paper, 0xbfae9f);
}
