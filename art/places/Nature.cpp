#include "art/places/Nature.h"

#include <algorithm>
#include <cmath>
#include <numbers>

#include "art/Dice.h"

using Palette::Mix;
using std::numbers::pi;
using Strokes::Points;

namespace {

// A round shape whose edge is torn into leaves.
Points Ragged(const Nature::Lump& lump, Dice& dice) {
    Points points;
    const int teeth = std::clamp(int(lump.radius / 4.5), 9, 22);
    for (int i = 0; i < teeth; ++i) {
        const double angle = 2 * pi * i / teeth;
        const double outer = lump.radius * dice.Between(0.98, 1.1),
                     inner = lump.radius * dice.Between(0.88, 0.94);
        points.push_back({lump.x + std::cos(angle) * outer, lump.y + std::sin(angle) * outer * 0.94});
        points.push_back({lump.x + std::cos(angle + pi / teeth) * inner,
                          lump.y + std::sin(angle + pi / teeth) * inner * 0.94});
    }
    return points;
}

}  // namespace

void Nature::Foliage(Canvas& canvas, std::vector<Lump> lumps, Tones leaf, int seed) {
    std::ranges::sort(lumps, std::greater{}, &Lump::y);
    Dice dice(seed);
    std::vector<Points> outlines;
    for (const Lump& lump : lumps) outlines.push_back(Ragged(lump, dice));
    for (const Points& outline : outlines) Strokes::Curve(canvas, outline, Palette::ink, 5.5);
    const double top = lumps.back().y - lumps.back().radius, bottom = lumps.front().y + lumps.front().radius;
    for (size_t i = 0; i < lumps.size(); ++i) {
        const auto [x, y, r] = lumps[i];
        const double depth = (y - top) / (bottom - top);  // 0 at the tree's top, 1 at its lowest leaves
        const uint32_t dark = Mix(leaf.dark, Palette::ink, 0.28 * depth),
                       lit = Mix(leaf.lit, leaf.dark, std::max(0.0, depth * 1.3 - 0.55)),
                       tip = Mix(lit, Palette::paper, 0.3);
        Strokes::InsideCurve(canvas, outlines[i], [&] {
            Strokes::Curve(canvas, outlines[i], dark);
            Strokes::Curve(canvas, Ragged({x, y - r * 0.38, r * 0.94}, dice), lit);
            if (depth < 0.6) Strokes::Curve(canvas, Ragged({x, y - r * 0.95, r * 0.72}, dice), tip);
        });
        for (int dab = 0; dab < int(r / 14); ++dab) {  // single leaves that catch the light
            const double angle = dice.Between(0.1, 0.9) * pi, reach = r * dice.Between(0.1, 0.62);
            Brushes::Disc(canvas, x + std::cos(angle) * reach, y + std::sin(angle) * reach, r * 0.07, lit);
        }
    }
}

void Nature::Trunk(Canvas& canvas, double height, double width, Tones wood, double lean) {
    const double w = width / 2;
    const Points outline{{-w * 2.1, 2},
                         {-w * 1.15, -height * 0.1},
                         {-w * 0.85 + lean * 0.4, -height * 0.5},
                         {-w * 0.7 + lean, -height},
                         {w * 0.7 + lean, -height},
                         {w * 0.85 + lean * 0.4, -height * 0.5},
                         {w * 1.15, -height * 0.1},
                         {w * 2.1, 2}};
    Strokes::TwoTone(canvas, outline,
                     {{w * 0.3, 2},
                      {w * 0.15, -height * 0.1},
                      {w * 0.1 + lean * 0.4, -height * 0.5},
                      {w * 0.1 + lean, -height},
                      {w * 4 + lean, -height},
                      {w * 4, 2}},
                     wood.lit, wood.dark);
}

void Nature::Branch(Canvas& canvas, Point from, Point to, double width, uint32_t colour) {
    const double length = std::hypot(to.x - from.x, to.y - from.y), w = width / 2;
    const Point across{-(to.y - from.y) / length * w, (to.x - from.x) / length * w};
    Brushes::Shape(canvas,
                   {{from.x - across.x, from.y - across.y},
                    {to.x - across.x * 0.35, to.y - across.y * 0.35},
                    {to.x + across.x * 0.35, to.y + across.y * 0.35},
                    {from.x + across.x, from.y + across.y}},
                   colour, 4);
}

void Nature::Fir(Canvas& canvas, const FirShape& shape, Tones leaf, Tones wood, int seed) {
    const auto [height, width, tiers, snow] = shape;
    Dice dice(seed);
    Strokes::Contact(canvas, width * 0.44);
    Trunk(canvas, height * 0.2, height * 0.055, wood);
    const double first = height * 0.09, rise = (height - first) / (tiers + 0.7);
    for (int i = 0; i < tiers; ++i) {
        const double share = 1 - std::pow(double(i) / tiers, 1.15);
        const double low = -first - rise * i, reach = width / 2 * share + height * 0.012;
        const double high = i == tiers - 1 ? -height : low - rise * 1.75;
        // Slopes that sag toward drooping tips, and a hem of hanging branches.
        Points outline{
            {0, high}, {reach * 0.38, high + (low - high) * 0.52}, {reach * dice.Between(0.95, 1.08), low}};
        constexpr int hem = 3;
        for (int j = hem; j > -hem; --j) {
            const double x = reach * (j - 0.5) / hem;
            outline.push_back({x + reach * 0.08, low - rise * 0.14 + std::abs(x) * 0.03});
            outline.push_back({x - reach * 0.1, low + rise * dice.Between(0.1, 0.24) - std::abs(x) * 0.1});
        }
        outline.push_back({-reach * dice.Between(0.95, 1.08), low});
        outline.push_back({-reach * 0.38, high + (low - high) * 0.52});
        const double deep = (low - high);
        Strokes::TwoTone(canvas, outline,
                         {{-reach * 1.2, low + 40},
                          {-reach * 1.2, low - deep * 0.1},
                          {-reach * 0.5, low - deep * 0.26},
                          {-reach * 0.25, low - deep * 0.12},
                          {reach * 0.06, low - deep * 0.34},
                          {reach * 0.34, low - deep * 0.14},
                          {reach * 0.56, low - deep * 0.28},
                          {reach * 1.2, low - deep * 0.08},
                          {reach * 1.2, low + 40}},
                         leaf.lit, leaf.dark);
        const double lies = snow ? 0.72 : 0.5;  // how far down the tier its light upper side reaches
        Strokes::Inside(canvas, outline, [&] {
            Brushes::Shape(canvas,
                           {{-reach, high},
                            {reach, high},
                            {reach, low - deep * (1 - lies) * 0.6},
                            {reach * 0.52, high + deep * (lies + 0.1)},
                            {reach * 0.36, high + deep * (lies - 0.16)},
                            {reach * 0.16, high + deep * (lies + 0.06)},
                            {0, high + deep * (lies - 0.2)},
                            {-reach * 0.2, high + deep * (lies + 0.1)},
                            {-reach * 0.34, high + deep * (lies - 0.14)},
                            {-reach * 0.54, high + deep * (lies + 0.08)},
                            {-reach, low - deep * (1 - lies) * 0.6}},
                           snow ? snow : Mix(leaf.lit, Palette::paper, 0.22));
        });
    }
}

void Nature::Rock(Canvas& canvas, double width, double height, Tones stone, int seed, uint32_t cap) {
    Dice dice(seed);
    const auto at = [&](double x, double y) {
        return Point{(x + dice.Between(-0.04, 0.04)) * width, -(y + dice.Between(-0.04, 0.04)) * height};
    };
    const Point left = at(-0.46, 0.4), shoulder = at(-0.36, 0.7), topLeft = at(-0.17, 0.95),
                topRight = at(0.14, 1), ledge = at(0.31, 0.72), right = at(0.46, 0.42);
    const Point ridgeLeft = at(-0.2, 0.52), ridge = at(0.02, 0.62), ridgeRight = at(0.2, 0.5),
                crack = at(0.0, 0.22);
    const Point footLeft{-width / 2, 2}, footRight{width / 2, 2};
    const Points outline{footLeft, left, shoulder, topLeft, topRight, ledge, right, footRight};
    const uint32_t light = cap ? cap : Mix(stone.lit, Palette::paper, 0.38);
    Strokes::Contact(canvas, width * 0.56);
    Brushes::Shape(canvas, outline, stone.lit, 5);
    Strokes::Inside(canvas, outline, [&] {
        Brushes::Shape(canvas, {ridge, ridgeRight, right, footRight, {width * 0.1, 4}, crack}, stone.dark);
        Brushes::Shape(canvas, {footLeft, left, {-width * 0.3, -height * 0.22}, {-width * 0.16, 4}},
                       stone.dark);
        Brushes::Shape(canvas,
                       {{-width, -height * 0.62},
                        left,
                        ridgeLeft,
                        ridge,
                        ridgeRight,
                        right,
                        {width, -height * 0.6},
                        {width, -height * 1.2},
                        {-width, -height * 1.2}},
                       light);
        Brushes::Shape(canvas, {ridge, topRight, ledge, right, ridgeRight},
                       Mix(light, stone.lit, cap ? 0.25 : 0.5));
    });
}

void Nature::Tuft(Canvas& canvas, double width, double height, Tones leaf, int seed) {
    Dice dice(seed);
    Points outline{{-width * 0.2, 0}};
    constexpr int blades = 7;
    for (int i = 0; i < blades; ++i) {
        const double angle = pi * (0.1 + 0.8 * i / (blades - 1)), reach = dice.Between(0.7, 1);
        outline.push_back({-std::cos(angle) * width / 2 * reach, -std::sin(angle) * height * reach});
        if (i + 1 < blades)
            outline.push_back(
                {-std::cos(angle + 0.22) * width * 0.16, -std::sin(angle + 0.22) * height * 0.36});
    }
    outline.push_back({width * 0.2, 0});
    Strokes::Contact(canvas, width * 0.4);
    Strokes::TwoTone(canvas, outline,
                     {{-width, 2},
                      {-width * 0.3, -height * 0.3},
                      {0, -height * 0.45},
                      {width * 0.3, -height * 0.3},
                      {width, 2}},
                     leaf.lit, leaf.dark);
}

void Nature::Bush(Canvas& canvas, double width, double height, Tones leaf, int seed) {
    Strokes::Contact(canvas, width * 0.52);
    canvas.Save();
    canvas.Rect(-width, -height * 2, width * 2, height * 2 + 3);
    canvas.Clip();
    const double r = height * 0.5;
    Foliage(canvas,
            {{-width * 0.5 + r * 0.72, -r * 0.5, r * 0.72},
             {width * 0.5 - r * 0.76, -r * 0.52, r * 0.76},
             {-width * 0.16, -height + r, r},
             {width * 0.17, -height * 0.92 + r, r * 0.9}},
            leaf, seed);
    canvas.Restore();
}
