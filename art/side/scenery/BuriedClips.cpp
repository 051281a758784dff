// What lies in the soil under a track. All of it is see-through and without ink, so that it takes the colour
// of any land and nobody expects to hit it. The origin is the middle, but for the roots.
#include <cmath>

#include "art/Clip.h"
#include "art/Dice.h"
#include "art/places/Place.h"
#include "art/side/Props.h"

using Brushes::Disc;
using Brushes::Shape;
using Figures::Beam;
using Figures::Box;
using Figures::Oval;
using Figures::Smooth;
using Palette::gold;
using Palette::ink;
using Palette::paper;

namespace {

// The colour of holes and cavities: eyes, tunnels and the ground behind a scene.
constexpr uint32_t hollow = 0x24142f;

// With a hard shadow, as if it stood a little out of the soil.
template <Picture draw, int percent = 60>
void Buried(Canvas& canvas, int) {
    // The figure is drawn once on a canvas of its own and laid down twice: moved and wholly in ink
    // as the shadow, then in its own colours.
    Canvas figure;
    draw(figure);
    Props::At(canvas, {2, 3}, 0, 1, [&] { Props::Tinted(canvas, figure, ink, 1, 0.3); });
    // percent is a whole number; dividing by 100.0 keeps the fraction that 100 would cut to 0.
    Props::Tinted(canvas, figure, ink, 0, percent / 100.0);
}

void DrawSkeleton(Canvas& canvas) {
    // A wave that dies out at x = 10, where its factor is 0, plus a parabola. The back there lies
    // near -20, while the tail's end at -140 hangs down to about 14.
    const auto spine = [](double x) {
        return -20 + 11 * std::sin((x + 95) / 27) * (x - 10) / 130 + x * x / 900;
    };
    // The bones get higher toward the head, from about 4.5 at the tail to 14.
    for (double x = -140; x < 80; x += 10) Oval(canvas, {x, spine(x)}, 8, 4 + (x + 150) / 22, paper);
    for (int rib = 0; rib < 6; ++rib) {
        // The fourth rib is the longest at 42; each step away from it takes off 5, down to 27 for
        // the first.
        const double x = -10 + rib * 12, length = 42 - std::abs(rib - 3) * 5;
        Beam(canvas, Smooth({{x, -18}, {x - 7, -18 + length / 2}, {x - 1, -18 + length}}), 4, paper);
    }
    Beam(canvas, {{-36, -14}, {-22, 14}, {-48, 30}, {-40, 44}, {-22, 46}}, 7, paper);
    Beam(canvas, {{62, -8}, {68, 12}, {80, 10}}, 4, paper);
    Shape(canvas, {{78, -28}, {94, -44}, {140, -40}, {148, -26}, {100, -14}, {82, -12}}, paper);
    Shape(canvas, {{84, -12}, {138, 0}, {134, 8}, {88, 0}}, paper);
    for (int tooth = 0; tooth < 5; ++tooth) {
        // Each tooth starts 2 higher than the last over 8 units, the slope of the jaw's lower
        // edge. The roots lie a little above that edge, so no gap shows.
        const Point root{106 + tooth * 8.0, -17 - tooth * 2.0};
        Shape(canvas, {root, {root.x + 7, root.y - 2}, {root.x + 5, root.y + 8}}, paper);
    }
    Disc(canvas, 98, -31, 6, hollow);
    Oval(canvas, {120, -31}, 16, 7, hollow);
}

void DrawAmmonite(Canvas& canvas) {
    for (int chamber = 0; chamber < 30; ++chamber) {
        // Fifteen steps of 0.42 make about one turn, so the thirty chambers wind round twice. The
        // reach grows by the same factor with each step, about 3.3 times per turn.
        const double angle = chamber * 0.42, reach = 2.4 * std::exp(angle * 0.19);
        // Turned to point outward and scaled with the reach, so the chambers keep their
        // proportions along the spiral.
        Props::At(canvas, {reach * std::cos(angle), reach * std::sin(angle)}, angle, reach / 10, [&] {
            Shape(canvas, {{-4.5, -0.8}, {4.5, -2.6}, {5.5, 0}, {5, 2.6}, {-4.5, 0.8}}, paper);
        });
    }
}

void DrawFish(Canvas& canvas) {
    Beam(canvas, {{-40, 0}, {30, 0}}, 4, paper);
    for (int rib = 0; rib < 5; ++rib) {
        // The reach grows to 19 at the last rib, half the height of the skull where it begins.
        const double x = -24 + rib * 11, reach = 9 + rib * 2.5;
        Beam(canvas, {{x - 6, -reach}, {x, 0}, {x - 6, reach}}, 3, paper);
    }
    Shape(canvas, {{-36, 0}, {-56, -16}, {-50, 0}, {-56, 16}}, paper);
    Shape(canvas, {{27, -19}, {46, -13}, {58, -2}, {44, 2}, {54, 9}, {27, 19}}, paper);
    Disc(canvas, 39, -6, 3.5, hollow);
}

// Draws one piece and then calls itself for what grows from its end. The dice are shared by
// reference: with a copy, branches would repeat each other's turns, and any added roll changes
// everything drawn after it.
void Root(Canvas& canvas, Dice& dice, Point from, double angle, double width) {
    const double length = 12 + width * 2.4;
    // Angle 0 points straight down, hence the sine for x and the cosine for y.
    const Point to{from.x + length * std::sin(angle), from.y + length * std::cos(angle)};
    Beam(canvas, {from, to}, width, Props::wood.lit);
    // Ends the recursion, since both calls below pass on a smaller width. The test follows the
    // drawing, so thin tips still appear: the main line from 9 goes through 6.1, 4.2 and 2.8 and
    // stops after 1.9.
    if (width < 2.5) return;
    Root(canvas, dice, to, angle + dice.Between(-0.5, 0.5), width * 0.68);
    // The main line is finished before this roll, so a side root depends on how that one went.
    if (dice.Chance(0.7)) Root(canvas, dice, to, angle + (dice.Chance(0.5) ? 0.8 : -0.8), width * 0.45);
}

// They hang from the origin.
void DrawRoots(Canvas& canvas) {
    Dice dice(4);
    // The angle also shifts the start, from -12 to 11.4, so the roots fan outward from a short
    // stretch.
    for (const double angle : {-1.0, -0.35, 0.3, 0.95}) Root(canvas, dice, {angle * 12, 0}, angle, 9);
}

void DrawBurrow(Canvas& canvas) {
    constexpr uint32_t fur = 0xe8c8a8;
    // The tunnel ends inside the den drawn next; both have the same colour and merge into one
    // hole.
    Beam(canvas, Smooth({{-150, -44}, {-110, -36}, {-84, 2}, {-30, 10}}), 22, hollow);
    Strokes::Curve(canvas, {{-56, 26}, {-44, -22}, {10, -36}, {62, -16}, {70, 26}, {8, 32}}, hollow);
    Oval(canvas, {-4, 13}, 52, 32, fur);
    Disc(canvas, -31, 12, 7, paper);
    Disc(canvas, 21, 14, 13, fur);
    // Both bars start at one point on the head; the second ends further right and higher.
    for (const double lean : {0.0, 9.0}) Beam(canvas, {{18, 5}, {-2 + lean, -12 - lean * 0.7}}, 7, fur);
    Beam(canvas, {{21, 13}, {24, 15}, {28, 13}}, 1.5, hollow);
    Shape(canvas, {{40, 27}, {60, 17}, {63, 26}}, Props::orange.lit);
    Brushes::Write(canvas, Brushes::DisplayFont(), "zZ", 28, -6, {.size = 15});
}

void DrawAnchor(Canvas& canvas) {
    constexpr uint32_t iron = Props::metal.lit;
    // Links 14 wide at steps of 11 overlap by 3, and alternate between broad and narrow as a chain
    // does.
    for (int link = 0; link < 8; ++link)
        Oval(canvas, {-40 - link * 11.0, -26 + 8 * std::sin(link * 0.7)}, 14, link % 2 ? 4 : 10, iron);
    canvas.Save();
    // Affects the anchor alone, as the chain is already drawn. The turn brings the ring from (0,
    // -40) to about (-29, -28), where the first link meets it.
    canvas.Rotate(-0.8);
    Beam(canvas, {{0, -34}, {0, 38}}, 8, iron);
    Beam(canvas, {{-18, -22}, {18, -22}}, 6, iron);
    Beam(canvas, Smooth({{-32, 14}, {-22, 32}, {0, 39}, {22, 32}, {32, 14}}), 7, iron);
    for (const double side : {-1.0, 1.0})
        Shape(canvas, {{side * 36, 2}, {side * 41, 22}, {side * 22, 18}}, iron);
    Disc(canvas, 0, -40, 10, iron);
    // The ring is a full disc with a hollow one on top, so it has to follow the shaft.
    Disc(canvas, 0, -40, 5, hollow);
    canvas.Restore();
}

void DrawCrystals(Canvas& canvas) {
    Shape(canvas, Props::MakeLump(3, 8, 44), hollow);
    // From the outside in, so the upright crystal comes last and stands in front. Leaning ones are
    // smaller: 0.64 at -0.9 against 1 in the middle.
    for (const double angle : {-0.9, 0.85, -0.42, 0.4, 0.0}) {
        Props::At(canvas, {angle * 12, 28}, angle, 1 - std::abs(angle) * 0.4, [&] {
            Shape(canvas, {{-5, 0}, {-9, -42}, {0, -56}, {9, -42}, {5, 0}}, 0x8ff0f0);
            Shape(canvas, {{0, 0}, {0, -56}, {9, -42}, {5, 0}}, 0x2a9fd0);
        });
    }
}

void DrawGallery(Canvas& canvas) {
    Shape(canvas, {{-170, 40}, {-158, -20}, {-120, -42}, {124, -42}, {160, -12}, {172, 40}}, hollow);
    // The lamp's light, laid over the hollow before the posts so that it does not tint them.
    Shape(canvas, {{-62, -22}, {-104, 38}, {-20, 38}}, gold, 0, 0.25);
    Beam(canvas, {{-62, -38}, {-62, -26}}, 2, Palette::steel);
    Disc(canvas, -62, -22, 6, gold);
    for (const double x : {-118.0, -4.0, 110.0}) Box(canvas, x, -40, 9, 80, Props::wood.dark);
    // Overhangs the outer posts by 8 at both ends.
    Box(canvas, -126, -44, 253, 9, Props::wood.lit);
    Box(canvas, -168, 36, 338, 4, Palette::steel);
    // Before the cart, whose side hides the lower part of the heap.
    for (int lump = 0; lump < 5; ++lump) Disc(canvas, 34 + lump * 11, -2 - lump % 2 * 6, 9, gold);
    Shape(canvas, {{20, 0}, {92, 0}, {84, 28}, {28, 28}}, Props::metal.dark);
    // The wheels end at 29 + 7 = 36, the top of the rail.
    for (const double x : {38.0, 74.0}) Disc(canvas, x, 29, 7, Props::metal.lit);
}

void DrawSubway(Canvas& canvas) {
    Shape(canvas, Brushes::Slab(-230, -44, 440, 88), hollow);
    Box(canvas, -228, 37, 440, 4, Palette::steel);
    // Two cars of 186 with a gap of 6 between them.
    for (const double x : {-196.0, -4.0}) {
        // Wheels come first, so the body covers their tops down to 27; they touch the rail at 37.
        for (const double wheel : {22.0, 42.0, 140.0, 160.0}) Disc(canvas, x + wheel, 30, 7, Palette::steel);
        Shape(canvas, {{x, 27}, {x, -24}, {x + 8, -32}, {x + 172, -32}, {x + 186, -12}, {x + 186, 27}},
              Props::metal.lit);
        Box(canvas, x, 10, 186, 7, Palette::skyBlue);
        for (int window = 0; window < 5; ++window) {
            const double left = x + 12 + window * 33;
            Box(canvas, left, -21, 25, 24, gold);
            // Windows 1 and 4 stay empty, the others get a head and shoulders.
            if (window % 3 == 1) continue;
            Disc(canvas, left + 12, -9, 5, hollow);
            Box(canvas, left + 5, -3, 14, 6, hollow);
        }
    }
}

void DrawPipes(Canvas& canvas) {
    const Strokes::Points way{{-130, 22}, {-50, 22}, {-50, -16}, {60, -16}, {60, 12}, {130, 12}};
    Brushes::Pipe(canvas, way, 16, Props::teal.lit, Props::teal.dark, 0);
    // Sleeves centred on straight runs of the pipe and 4 wider on either side. The outer two begin
    // exactly where the pipe ends.
    for (const Point joint : {Point{-134, 22}, {-84, 22}, {30, -16}, {134, 12}})
        Box(canvas, joint.x - 4, joint.y - 12, 8, 24, Props::metal.lit);
    Disc(canvas, -8, -16, 16, gold);
    Disc(canvas, -8, -16, 11, hollow);
    // The spokes reach 12 from the hub, one unit into the ring around the hole of 11.
    Beam(canvas, {{-20, -16}, {4, -16}}, 3, gold);
    Beam(canvas, {{-8, -28}, {-8, -4}}, 3, gold);
}

void DrawMammoth(Canvas& canvas) {
    constexpr uint32_t fur = 0x7a5a78;
    // Kept as one list because it is both the block and the limit for the gleam drawn at the end.
    const Strokes::Points ice{{-84, -30}, {-50, -56}, {70, -52}, {98, -10}, {84, 50}, {-74, 52}};
    Shape(canvas, ice, 0x9fe4f4);
    Strokes::Curve(canvas, {{-54, 14}, {-44, -20}, {6, -38}, {34, -42}, {52, -22}, {40, 10}, {0, 22}}, fur);
    // Same colour as the body, so the legs merge with it without a seam.
    for (const double x : {-50.0, -28.0, 2.0, 22.0}) Box(canvas, x, 4, 16, 36, fur);
    Beam(canvas, Smooth({{44, -18}, {55, 6}, {50, 30}, {62, 36}}), 10, fur);
    Beam(canvas, Smooth({{42, -4}, {58, 12}, {78, 6}, {82, -14}}), 5, paper);
    Disc(canvas, 38, -22, 3, paper);
    Strokes::Inside(canvas, ice,
                    [&] { Shape(canvas, Brushes::Slab(-90, -60, 22, 120, 0.6), paper, 0, 0.4); });
}

void DrawJar(Canvas& canvas) {
    // coin * 5 % 3 runs 0, 2, 1 and again, so the coins lie 0, 12 or 6 lower and look spilled
    // rather than lined up.
    for (int coin = 0; coin < 7; ++coin)
        Oval(canvas, {44 + coin * 7.0, 12 + coin * 5 % 3 * 6.0}, 11, 7, gold);
    canvas.Save();
    // Tips the jar to the right by a little more than a quarter turn. The mouth lands near (37,
    // 9), just where the coins begin.
    canvas.Rotate(1.8);
    Strokes::Curve(canvas, {{-8, -24}, {-24, -6}, {-18, 22}, {0, 36}, {18, 22}, {24, -6}, {8, -24}},
                   0xf0a060);
    Shape(canvas, {{-8, -20}, {-14, -38}, {14, -38}, {8, -20}}, 0xf0a060);
    Beam(canvas, {{-20, 0}, {-12, 8}, {-4, 0}, {4, 8}, {12, 0}, {19, 8}}, 3, hollow);
    canvas.Restore();
}

// Buried turns a picture that takes a canvas alone into one that also accepts the frame. Without a
// second argument the opacity is 60 percent.
constexpr Clip clips[] = {
    {"buried_skeleton", 1, Buried<DrawSkeleton>},     {"buried_ammonite", 1, Buried<DrawAmmonite, 50>},
    {"buried_fish", 1, Buried<DrawFish, 50>},         {"buried_roots", 1, Buried<DrawRoots, 35>},
    {"buried_burrow", 1, Buried<DrawBurrow, 70>},     {"buried_anchor", 1, Buried<DrawAnchor>},
    {"buried_crystals", 1, Buried<DrawCrystals, 70>}, {"buried_gallery", 1, Buried<DrawGallery, 75>},
    {"buried_subway", 1, Buried<DrawSubway, 75>},     {"buried_pipes", 1, Buried<DrawPipes>},
    {"buried_mammoth", 1, Buried<DrawMammoth, 65>},   {"buried_jar", 1, Buried<DrawJar>},
};

}  // namespace

std::span<const Clip> BuriedClips() {
    return clips;
}
