#include <cmath>
#include <numbers>

#include "art/Dice.h"
#include "art/Figures.h"
#include "art/side/terrain/Ground.h"
#include "art/side/terrain/Lands.h"

using Brushes::Shape;
using Figures::Box;
using Palette::Mix;
using Palette::paper;

namespace {

constexpr double size = 512, fullTurn = 2 * std::numbers::pi;

// Draws a motif about the origin once in each cell of a grid, a little out of line, and again beyond the
// edges.
void Scatter(Canvas& canvas, int cells, int seed, const std::function<void(Dice&)>& draw) {
    const double pitch = size / cells;
    for (int row = -1; row <= cells; ++row) {
        for (int column = -1; column <= cells; ++column) {
            const int ownRow = (row + cells) % cells;
            Dice dice(seed * 1000 + ownRow * 37 + (column + cells) % cells * 101);
            dice.Next();
            const double x = column + ownRow % 2 * 0.5 + dice.Between(0, 0.5),
                         y = row + dice.Between(0.2, 0.8);
            canvas.Save();
            canvas.Translate(x * pitch, y * pitch);
            draw(dice);
            canvas.Restore();
        }
    }
}

// Wavy bands from side to side.
void Bands(Canvas& canvas, int count, double share, double swing, uint32_t colour) {
    for (int band = -1; band <= count; ++band) {
        const int own = (band + count) % count;
        const auto edge = [&](double x, double phase) {
            return band * size / count +
                   swing * std::sin(fullTurn * x / size * (1 + own % 2) + own * 2.1 + phase);
        };
        Strokes::Points outline;
        for (double x = 0; x <= size; x += 8) outline.push_back({x, edge(x, 0)});
        for (double x = size; x >= 0; x -= 8) outline.push_back({x, edge(x, 0.9) + size / count * share});
        Shape(canvas, outline, colour);
    }
}

void Stone(Canvas& canvas, Dice& dice, double radius, uint32_t lit, uint32_t dark) {
    Strokes::Points outline;
    for (int corner = 0; corner < 6; ++corner) {
        const double angle = fullTurn * (corner + dice.Between(0, 0.6)) / 6;
        outline.push_back({radius * std::cos(angle), radius * 0.68 * std::sin(angle)});
    }
    Shape(canvas, outline, lit);
    Strokes::Inside(canvas, outline, [&] {
        Shape(canvas, {{-radius, radius * 0.4}, {radius, -radius * 0.1}, {radius, radius}, {-radius, radius}},
              dark);
    });
}

void Bricks(Canvas& canvas, double height, uint32_t mortar, uint32_t brick, uint32_t odd) {
    const int rows = int(size / height), columns = rows / 2;
    const double joint = height / 16;
    Box(canvas, 0, 0, size, size, mortar);
    for (int row = 0; row < rows; ++row) {
        for (int column = -1; column < columns; ++column) {
            const bool isOdd = (row * 5 + (column + columns) % columns * 3) % 7 == 0;
            Box(canvas, (column * 2 + row % 2) * height + joint, row * height + joint, 2 * (height - joint),
                height - 2 * joint, isOdd ? odd : brick);
        }
    }
}

void DrawSoil(Canvas& canvas, const Land& land) {
    if (land.soil == Land::Soil::Bricks)
        return Bricks(canvas, 32, land.soilShade, land.soilColour, land.stone);
    const bool layered = land.soil == Land::Soil::Layers;
    const uint32_t stoneShade = Mix(land.stone, land.soilShade, 0.55);
    Box(canvas, 0, 0, size, size, land.soilColour);
    Bands(canvas, layered ? 8 : 4, 0.42, layered ? 7 : 18, land.soilShade);
    if (layered) Bands(canvas, 4, 0.06, 4, stoneShade);
    Scatter(canvas, 10, 1,
            [&](Dice& dice) { Brushes::Disc(canvas, 0, 0, dice.Between(1.5, 3), stoneShade); });
    Scatter(canvas, layered ? 2 : 4, 2,
            [&](Dice& dice) { Stone(canvas, dice, dice.Between(9, 22), land.stone, stoneShade); });
}

// The fills from here on are shown at a third of their size.

void DrawWater(Canvas& canvas) {
    Box(canvas, 0, 0, size, size, 0x0aa4f4, 0, 0.62);
    Scatter(canvas, 4, 3, [&](Dice& dice) {
        Shape(canvas, Brushes::Slab(-40, 0, dice.Between(40, 100), 9, 1), paper, 0, 0.55);
    });
}

void DrawMud(Canvas& canvas) {
    Box(canvas, 0, 0, size, size, 0x9a6a2c);
    Bands(canvas, 4, 0.4, 16, 0x7c4f24);
    Scatter(canvas, 4, 4, [&](Dice& dice) {
        const double radius = dice.Between(10, 22);
        Brushes::Disc(canvas, 0, 0, radius, 0xbf8c3c);
        Brushes::Disc(canvas, -radius / 3, -radius / 3, radius / 3, 0xf0cf84);
    });
}

void DrawIce(Canvas& canvas) {
    Box(canvas, 0, 0, size, size, 0x8fe3f0);
    for (double x = -size; x < size; x += size / 2) {
        Shape(canvas, Brushes::Slab(x, 0, 70, size, 1), 0xd4f8f8);
        Shape(canvas, Brushes::Slab(x + 96, 0, 18, size, 1), paper);
    }
}

void DrawCave(Canvas& canvas) {
    Box(canvas, 0, 0, size, size, 0x75689f);
    Scatter(canvas, 2, 5,
            [&](Dice& dice) { Stone(canvas, dice, dice.Between(80, 130), 0x8174aa, 0x685b93); });
}

void DrawWall(Canvas& canvas) {
    Bricks(canvas, 64, 0x8f7fa4, 0x9d8db0, 0xa999b8);
}

void DrawWash(Canvas& canvas) {
    Box(canvas, 0, 0, size, size, Palette::ink, 0, 0.5);
}

}  // namespace

void Ground::DrawFill(Canvas& canvas, int frame) {
    constexpr Picture others[] = {DrawWater, DrawMud, DrawIce, DrawCave, DrawWall, DrawWash};
    canvas.Save();
    canvas.Rect(0, 0, size, size);
    canvas.Clip();
    if (frame < int(lands.size()))
        DrawSoil(canvas, lands[frame]);
    else
        others[frame - lands.size()](canvas);
    canvas.Restore();
}
