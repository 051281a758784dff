#include "art/effects/Bird.h"

#include <cmath>
#include <numbers>

#include "art/Brushes.h"

using Brushes::Shape;
using Palette::paper;

void Bird::Draw(Canvas& canvas, int frame) {
    const double beat = std::cos(2 * std::numbers::pi * frame / wingBeat);  // 1 with the wings up
    canvas.Save();
    canvas.Scale(2.4, 2.4);         // they keep far from the road
    canvas.Translate(0, 2 * beat);  // the body sinks as the wings rise
    for (const double side : {-1.0, 1.0}) {
        // The hand follows the arm a little later.
        const double hand = std::cos(2 * std::numbers::pi * (frame - 1) / wingBeat);
        const Point elbow{side * 9, -1 - 6 * beat}, tip{side * (18 - 2 * std::abs(hand)), -1 - 12 * hand};
        Shape(canvas,
              {{side * 1.5, -2}, {elbow.x, elbow.y - 1.5}, tip, {elbow.x, elbow.y + 3.5}, {side * 1.5, 3}},
              paper, 1.2);
        Shape(canvas,
              {{elbow.x + side * 3, elbow.y + (tip.y - elbow.y) * 0.35 - 1},
               tip,
               {elbow.x + side * 3, elbow.y + (tip.y - elbow.y) * 0.35 + 2}},
              0x5a4a80);
    }
    Shape(canvas, {{0, -4}, {3, 0}, {2, 5}, {4, 8}, {-4, 8}, {-2, 5}, {-3, 0}}, paper, 1.2);
    canvas.Restore();
}
