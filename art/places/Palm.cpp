#include "art/places/Palm.h"

#include <cmath>
#include <numbers>

#include "art/Dice.h"
#include "art/Figures.h"

namespace {

Point Curve(Point from, Point bend, Point to, double t) {
    const double a = (1 - t) * (1 - t), b = 2 * t * (1 - t), c = t * t;
    return {from.x * a + bend.x * b + to.x * c, from.y * a + bend.y * b + to.y * c};
}

// A leaf along a bent rib: its upper edge is smooth, from the lower one the blades hang.
void Leaf(Canvas& canvas, Point root, double angle, double reach, Nature::Tones tones) {
    const Point tip{root.x + std::cos(angle) * reach, root.y + std::sin(angle) * reach * 0.8 + reach * 0.34};
    const Point bend{root.x + std::cos(angle) * reach * 0.62,
                     root.y + std::sin(angle) * reach * 0.95 - reach * 0.2};
    constexpr int blades = 7;
    Strokes::Points rib, hem, vein;
    for (int i = 0; i <= blades * 2; ++i) {
        const double t = i / (blades * 2.0),
                     depth = reach * 0.3 * std::sin(std::numbers::pi * (0.12 + 0.88 * t));
        const Point at = Curve(root, bend, tip, t);
        rib.push_back(at);
        hem.push_back({at.x - std::cos(angle) * depth * 0.25, at.y + depth * (i % 2 ? 1 : 0.45)});
        vein.push_back({at.x, at.y + depth * 0.3});
    }
    Strokes::Points outline = rib, light = rib;
    outline.insert(outline.end(), hem.rbegin(), hem.rend());
    light.insert(light.end(), vein.rbegin(), vein.rend());
    Brushes::Shape(canvas, outline, tones.dark, 4.5);
    Brushes::Shape(canvas, light, tones.lit);
}

}  // namespace

void DrawPalm(Canvas& canvas, double height, double bow, Nature::Tones leaf, Nature::Tones wood, int seed) {
    Dice dice(seed);
    const double reach = height * 0.36;
    const Point foot{0, 0}, crown{bow, -height + reach * 0.62}, bend{bow * 0.1, -height * 0.55};
    Strokes::Contact(canvas, height * 0.12);

    Strokes::Points left, right, middle;
    for (int i = 0; i <= 12; ++i) {
        const Point at = Curve(foot, bend, crown, i / 12.0);
        const double half = height * (i ? 0.024 - 0.0007 * i : 0.04);
        left.push_back({at.x - half, at.y}), right.push_back({at.x + half, at.y});
        middle.push_back({at.x + half * 0.1, at.y});
    }
    Strokes::Points trunk = left, shade = middle;
    trunk.insert(trunk.end(), right.rbegin(), right.rend());
    shade.insert(shade.end(), right.rbegin(), right.rend());
    Brushes::Shape(canvas, trunk, wood.lit, 5);
    Brushes::Shape(canvas, shade, wood.dark);
    for (size_t i = 2; i < 12; i += 2)
        Figures::Beam(canvas, {left[i], {middle[i].x, middle[i].y + 5}}, 4, wood.dark);

    const Nature::Tones behind{leaf.dark, Palette::Mix(leaf.dark, Palette::ink, 0.3)};
    const auto leaves = [&](std::initializer_list<double> angles, double size, Nature::Tones tones) {
        for (const double angle : angles)
            Leaf(canvas, crown, -std::numbers::pi * angle, reach * size * dice.Between(0.92, 1.08), tones);
    };
    leaves({0.37, 0.63}, 0.95, behind);
    leaves({-0.08, 1.08, 0.08, 0.92}, 1, leaf);
    leaves({0.24, 0.76}, 1.06, leaf);
    for (const double x : {-9.0, 9.0, 0.0})
        Brushes::Disc(canvas, crown.x + x, crown.y + (x == 0 ? 14 : 7), 8, wood.dark, 4);
}
