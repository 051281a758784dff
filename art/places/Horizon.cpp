/*
 * Paints the layers of a landscape that closes on itself: x runs from 0 to turn, and both ends
 * have to match. Shapes placed at one spot go through Around, which repeats them one turn to
 * either side, while long outlines use whole numbers of sine waves and so meet by themselves.
 * Randomness comes from seeded Dice, arranged so that repeated copies agree. Layers are painted
 * from far to near: Sky fills the full height and must come first, and Ground, from y = 0 down,
 * hides the feet of hills that reach to y = 4.
 */
#include "art/places/Horizon.h"

#include <cmath>
#include <numbers>

#include "art/Dice.h"

using std::numbers::pi;

namespace {

void Band(Canvas& canvas, double from, double to, uint32_t colour) {
    canvas.Rect(0, from, Horizon::turn, to - from);
    canvas.SetColour(colour);
    canvas.Fill();
}

}  // namespace

// Calls draw three times, so a shape that sticks out past one end comes back in at the other. The
// callback has to paint the same thing each time, which means no Dice may run on from one call to
// the next. It may move the canvas freely, as Restore undoes that.
void Horizon::Around(Canvas& canvas, const std::function<void()>& draw) {
    for (const double shift : {-turn, 0.0, turn}) {
        canvas.Save();
        canvas.Translate(shift, 0);
        draw();
        canvas.Restore();
    }
}

void Horizon::Sky(Canvas& canvas, const Place& place, std::array<double, 3> edges) {
    Band(canvas, top, bottom, place.sky[0]);
    // Each colour fades in at its edge and then covers everything down to the bottom, so the edges
    // must go from high to low. The three edges use sky[1] to sky[3], on top of the band in
    // sky[0].
    for (size_t i = 0; i < edges.size(); ++i) {
        Brushes::FadeIn(canvas, {0, edges[i], turn, bottom - edges[i]}, place.sky[i + 1], 40,
                        {.pitch = 16, .start = 0.12, .end = 0.92});
    }
}

void Horizon::Sun(Canvas& canvas, const Place& place, Point centre, double radius) {
    const uint32_t glow = Palette::Mix(place.sky[2], place.sun, 0.35);
    // The halo goes from large and faint to small and strong, with the disc last: a radius of 50
    // gives 81, 64 and 50. There is no Around here, so the centre needs 1.62 radii of room on both
    // sides.
    Brushes::Disc(canvas, centre.x, centre.y, radius * 1.62, glow, 0, 0.30);
    Brushes::Disc(canvas, centre.x, centre.y, radius * 1.28, glow, 0, 0.55);
    Brushes::Disc(canvas, centre.x, centre.y, radius, place.sun);
}

void Horizon::Rays(Canvas& canvas, Point centre, double inner, double outer, int count, uint32_t colour,
                   double alpha) {
    const double step = 2 * pi / count;
    Around(canvas, [&] {
        for (int i = 0; i < count; ++i) {
            const auto at = [&](double angle, double radius) {
                return Point{centre.x + std::cos(angle) * radius, centre.y + std::sin(angle) * radius};
            };
            // A ray fills half of its step: 12 rays are 30 degrees apart and 15 wide. It widens up
            // to 0.6 of outer and then closes to a point, so inner should be smaller than that.
            const double from = i * step, to = from + step * 0.5;
            canvas.Polygon(std::array{at(from, inner), at(from, outer * 0.6), at((from + to) / 2, outer),
                                      at(to, outer * 0.6), at(to, inner)});
        }
        canvas.SetColour(colour, alpha);
        canvas.Fill();
    });
}

void Horizon::Stars(Canvas& canvas, int count, double lowest, int seed) {
    Dice dice(seed);
    for (int i = 0; i < count; ++i) {
        // The margin of 4 exceeds the largest radius of 2.1, so no star is cut at an end and
        // Around isn't needed.
        const double x = dice.Between(4, turn - 4), y = lowest + (top - lowest) * dice.Next();
        canvas.Circle(x, y, dice.Chance(0.25) ? 2.1 : 1.2);
    }
    canvas.SetColour(Palette::paper, 0.85);
    canvas.Fill();
}

void Horizon::Aurora(Canvas& canvas, uint32_t colour, double y, double height, double alpha, int seed) {
    Dice dice(seed);
    const double first = dice.Between(0, 2 * pi), second = dice.Between(0, 2 * pi);
    // Two and five whole waves per turn bring the hem back to its starting height. It strays from
    // y by at most 34 + 15 = 49.
    const auto hem = [&](double x) {
        const double angle = 2 * pi * x / turn;
        return y + 34 * std::sin(angle * 2 + first) + 15 * std::sin(angle * 5 + second);
    };
    Strokes::Points curtain;
    for (double x = 0; x <= turn; x += 16) curtain.push_back({x, hem(x)});
    // Walks back from right to left, adding three points per ray with the tip in the middle. For a
    // height of 100 a ray is between about 34 and 106 tall.
    for (double x = turn; x > 0; x -= 32) {  // rays of uneven height
        const double fold = 0.5 + 0.5 * std::sin(2 * pi * x / turn * 6 + second);
        const double tall = height * (0.4 + 0.6 * fold) * dice.Between(0.86, 1.06);
        curtain.push_back({x, hem(x) - tall * 0.72});
        curtain.push_back({x - 10, hem(x) - tall});
        curtain.push_back({x - 20, hem(x) - tall * 0.76});
    }
    // Closes the left end at the height where the right end began. Counting back three points for
    // each of the turn / 32 rays finds that first point, which holds when turn is a multiple of
    // 32.
    curtain.push_back({0, curtain[curtain.size() - 3 * size_t(turn / 32)].y});
    Brushes::Shape(canvas, curtain, colour, 0, alpha);
}

void Horizon::Clouds(Canvas& canvas, const Place& place, std::initializer_list<Cloud> clouds) {
    constexpr struct { double share, y, height; } slabs[] = {{0.46, 0, 13}, {1.0, 13, 15}, {0.66, 28, 10}};
    for (const auto& [x, y, width, seed] : clouds) {
        Around(canvas, [&] {
            // Made anew for each of the three copies, so that they are alike.
            Dice dice(seed);
            for (const auto& slab : slabs) {
                // A narrower slab slides within the room it leaves: at a width of 100 the top one,
                // 46 wide, starts 18.9 to 40.5 from the cloud's left end. The full-width slab has
                // no room and stays put.
                const double left = x - width / 2 + width * (1 - slab.share) * dice.Between(0.35, 0.75);
                Brushes::Shape(canvas, Brushes::Slab(left, y + slab.y, width * slab.share, slab.height, 1.6),
                               slab.y > 20 ? place.cloudShade : place.cloud);
            }
        });
    }
}

void Horizon::Peak(Canvas& canvas, const Mountain& mountain) {
    const double w = mountain.width / 2, h = mountain.height, top = mountain.lean * w, c = mountain.capShare;
    Dice dice(mountain.seed);
    // Both slopes sag below the straight line and are torn a little.
    const auto slope = [&](double side) {
        Strokes::Points points;
        for (const double t : {0.0, 0.22, 0.4, 0.56, 0.7, 0.84}) {
            // Here t climbs from the foot at 0 toward the summit at 1. With h = 200 and t = 0.4
            // the sag lowers the point from 80 to about 61 before the jitter. The foot itself gets
            // no jitter and sits at y = 4.
            const double foot = side * w * (1 - t) + top * t, sag = 0.1 * std::sin(pi * t);
            points.push_back({foot + side * w * dice.Between(-0.02, 0.05) * (t > 0),
                              t > 0 ? -h * (t - sag + dice.Between(-0.03, 0.04)) : 4});
        }
        return points;
    };
    const Strokes::Points left = slope(-1), right = slope(1);
    // Goes up the left slope, over the summit and down the right one. Both slopes were built from
    // the foot up, hence the reversed iterators.
    Strokes::Points outline = left;
    outline.push_back({top, -h});
    outline.insert(outline.end(), right.rbegin(), right.rend());

    // The main ridge runs down toward the viewer in a zigzag; what lies to its right is dark.
    Strokes::Points shadow{{top, -h}};
    // The parity of the point count swings the ridge to the right and then slightly to the left,
    // further out the lower it gets. The last t is below 0 to carry the line under the ground.
    for (const double t : {0.86, 0.72, 0.56, 0.4, 0.2, -0.02})
        shadow.push_back(
            {top * t + w * (1 - t) * (shadow.size() % 2 ? 0.2 : -0.06) * dice.Between(0.7, 1.3), -h * t});
    shadow.insert(shadow.end(), {{w * 1.3, 4}, {w * 1.3, -h}});

    // Snow reaches down the gullies.
    Strokes::Points cap{{-w * 1.3, -h * 1.1}, {-w * 1.3, -h * (1 - c)}};
    // Nine teeth, with the odd ones hanging low. For h = 200 and c = 0.4 the snow line is at 120;
    // odd teeth reach down to between 80 and 108, even ones stop between 136 and 164.
    for (int i = -4; i <= 4; ++i)
        cap.push_back({top + i * w * c * 0.26,
                       -h * (1 - c * (i % 2 ? dice.Between(1.15, 1.5) : dice.Between(0.45, 0.8)))});
    cap.insert(cap.end(), {{w * 1.3, -h * (1 - c)}, {w * 1.3, -h * 1.1}});

    // Lesser ridges: dark gullies on the lit side, lit ledges on the dark one.
    const auto gully = [&](double side, uint32_t colour) {
        const double t = dice.Between(0.3, 0.72), x = top * t + side * w * (1 - t) * dice.Between(0.3, 0.6);
        const double down = h * dice.Between(0.2, 0.32);
        Brushes::Shape(canvas,
                       {{x, -h * t},
                        {x + w * 0.05, -h * t + down * 0.5},
                        {x + w * 0.02, -h * t + down * 0.6},
                        {x + w * 0.13, -h * t + down},
                        {x - w * 0.05, -h * t + down * 0.7}},
                       colour);
    };
    // The gullies throw dice while painting, so the state is put back before each copy; otherwise
    // a mountain across the seam would not match itself.
    const Dice before = dice;
    Around(canvas, [&] {
        dice = before;
        canvas.Translate(mountain.x, 0);
        Strokes::Inside(canvas, outline, [&] {
            Brushes::Shape(canvas, outline, mountain.lit);
            if (c > 0) Brushes::Shape(canvas, cap, mountain.cap);
            for (int i = 0; i < 3; ++i) gully(-1, mountain.dark);
            // Nested in the outline's clip, since the shadow area runs out to 1.3 half-widths. The
            // dark side is painted over the lit one, then gets its own snow and ledges.
            Strokes::Inside(canvas, shadow, [&] {
                Brushes::Shape(canvas, outline, mountain.dark);
                if (c > 0) Brushes::Shape(canvas, cap, Palette::Mix(mountain.cap, mountain.dark, 0.5));
                for (int i = 0; i < 3; ++i) gully(1, Palette::Mix(mountain.dark, mountain.lit, 0.55));
            });
        });
    });
}

void Horizon::Range(Canvas& canvas, std::initializer_list<Summit> summits, uint32_t lit, uint32_t dark,
                    uint32_t cap, int seed) {
    // Each summit takes the next seed and so its own shape. Later entries stand in front of
    // earlier ones.
    for (const auto& [x, width, height, share] : summits)
        Peak(canvas, {.x = x,
                      .width = width,
                      .height = height,
                      .lit = lit,
                      .dark = dark,
                      .cap = cap,
                      .capShare = share,
                      .seed = seed++});
}

// Makes its Dice from the seed on each call, so the same x gives the same height and Hills and
// Grove agree on one ridge. The swings of 0.32 and 0.18 add up to 0.5, which keeps the result
// between low and high. The ends meet when waves is a whole number.
double Horizon::Ridge::Height(double x) const {
    Dice dice(seed);
    const double first = dice.Between(0, 2 * pi), second = dice.Between(0, 2 * pi), angle = 2 * pi * x / turn;
    return low + (high - low) * (0.5 + 0.32 * std::sin(angle * waves + first) +
                                 0.18 * std::sin(angle * (waves * 2 + 1) + second));
}

void Horizon::Hills(Canvas& canvas, uint32_t colour, const Ridge& ridge) {
    Strokes::Points points{{turn, 4}, {0, 4}};
    for (double x = 0; x <= turn; x += 8) points.push_back({x, -ridge.Height(x)});
    Brushes::Shape(canvas, points, colour);
}

void Horizon::Grove(Canvas& canvas, uint32_t colour, const Ridge& ridge, double size, double share, int seed,
                    bool firs) {
    Dice dice(seed);
    for (double x = 0; x < turn;) {
        const double end = x + dice.Between(2, 10) * size;  // a group, then a clearing
        for (; x < end && x < turn; x += size * dice.Between(0.35, 0.8)) {
            // Thrown outside Around so that the three copies of a tree are equal. The foot is sunk
            // 0.2 of size into the hill, which hides gaps on a slope.
            const double radius = size * dice.Between(0.3, 0.6), foot = -ridge.Height(x) + size * 0.2;
            Around(canvas, [&] {
                if (firs)
                    Brushes::Shape(
                        canvas, {{x - radius * 0.7, foot}, {x, foot - radius * 3}, {x + radius * 0.7, foot}},
                        colour);
                else
                    Brushes::Disc(canvas, x, foot - radius * 0.8, radius, colour);
            });
        }
        // Stretches the clearing to suit the share: 0.5 makes it like a group, 0.25 three times as
        // long, 1 leaves none. The share must be above 0, and size too, or x would not advance.
        x += dice.Between(2, 10) * size * (1 - share) / share;
    }
}

// Two cosine slopes with a level top between them; flat is the top's share of the width. A width
// of 200 with flat at 0.5 rises over 50, stays level for 100 and falls over 50.
void Horizon::Mound(Canvas& canvas, double x, double width, double height, uint32_t colour, double flat) {
    Strokes::Points points{{-width / 2, 4}};
    for (int i = 0; i <= 10; ++i)
        points.push_back(
            {-width / 2 + width * (1 - flat) / 2 * i / 10, -height * (0.5 - 0.5 * std::cos(pi * i / 10))});
    for (int i = 10; i >= 0; --i)
        points.push_back(
            {width / 2 - width * (1 - flat) / 2 * i / 10, -height * (0.5 - 0.5 * std::cos(pi * i / 10))});
    points.push_back({width / 2, 4});
    Around(canvas, [&] {
        canvas.Translate(x, 0);
        Brushes::Shape(canvas, points, colour);
    });
}

void Horizon::RoundTrees(Canvas& canvas, uint32_t colour, double foot, double size, int seed) {
    Around(canvas, [&] {
        // Restarted inside Around so that the overlapping rows match across the seam. A step of at
        // most 1.9 radii keeps the crowns close; size must be above 0 for the loop to end.
        Dice dice(seed);
        for (double x = 0; x < turn;) {
            const double radius = size * dice.Between(0.5, 1);
            Brushes::Disc(canvas, x, foot - radius * 0.5, radius, colour);
            x += radius * dice.Between(0.9, 1.9);
        }
    });
}

void Horizon::Firs(Canvas& canvas, uint32_t colour, double foot, double size, int seed) {
    Around(canvas, [&] {
        Dice dice(seed);
        for (double x = 0; x < turn;) {
            const double high = size * dice.Between(0.5, 1), wide = high * 0.27;
            // Two tiers in one outline: just under half height the edge steps from 0.5 out to 0.62
            // of the half-width, which leaves the upper tier overhanging the lower.
            Brushes::Shape(canvas,
                           {{x - wide, foot + 3},
                            {x - wide * 0.5, foot - high * 0.45},
                            {x - wide * 0.62, foot - high * 0.42},
                            {x, foot - high},
                            {x + wide * 0.62, foot - high * 0.42},
                            {x + wide * 0.5, foot - high * 0.45},
                            {x + wide, foot + 3}},
                           colour);
            x += wide * dice.Between(0.8, 2.1);
        }
    });
}

// Reaches down to y = 4, as deep as the feet of the hills, so from has to lie above that.
void Horizon::Mist(Canvas& canvas, uint32_t colour, double from, double height) {
    Brushes::FadeIn(canvas, {0, from, turn, 4 - from}, colour, height,
                    {.pitch = 16, .start = 0, .end = 0.95});
}

void Horizon::Ground(Canvas& canvas, const Place& place) {
    Band(canvas, 0, bottom, place.ground);
}
