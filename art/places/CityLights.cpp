/*
 * Paints neon and lit walls for the city's other drawings. Ring turns a circle into points and
 * hands them to Tube, which lays three strokes over one another. DrawWindows stands apart: it
 * centres a grid on a wall and rolls for the lights from the caller's seed.
 */
#include "art/places/CityLights.h"

#include <array>
#include <cmath>
#include <numbers>

#include "art/Dice.h"

void CityLights::Tube(Canvas& canvas, const Strokes::Points& points, uint32_t colour, double width) {
    // Widest first: at width 8 the strokes measure 15.2, 8 and 2.88, and any other order would
    // bury a thinner one.
    Figures::Beam(canvas, points, width * 1.9, Palette::Mix(colour, 0x1b1145, 0.62));
    Figures::Beam(canvas, points, width, colour);
    Figures::Beam(canvas, points, width * 0.36, Palette::Mix(colour, Palette::paper, 0.75));
}

void CityLights::Ring(Canvas& canvas, Point centre, double radius, uint32_t colour, double width) {
    Strokes::Points points;
    // Point 28 falls on point 0 again, which closes the circle.
    for (int i = 0; i <= 28; ++i) {
        const double angle = 2 * std::numbers::pi * i / 28;
        points.push_back({centre.x + std::cos(angle) * radius, centre.y + std::sin(angle) * radius});
    }
    Tube(canvas, points, colour, width);
}

void CityLights::DrawWindows(Canvas& canvas, const Rectangle& wall, const Windows& windows) {
    constexpr std::array<uint32_t, 6> lights{0xffd25e, 0xffd25e, 0xffe9a8, 0xff9e57, 0xffd25e, 0x4fd8e6};
    Dice dice(windows.seed);
    // The last window needs no gap after it, so one gap is added: a wall 138 wide with windows of
    // 18 every 29 holds int(149 / 29) = 5.
    const int columns = int((wall.width + windows.across - windows.width) / windows.across),
              rows = int((wall.height + windows.down - windows.height) / windows.down);
    // Half of what remains goes to the left: 138 - 4 * 29 - 18 = 4, so the first window starts 2
    // in.
    const double left = wall.x + (wall.width - (columns - 1) * windows.across - windows.width) / 2;
    for (int row = 0; row < rows; ++row)
        for (int column = 0; column < columns; ++column) {
            const bool lit = dice.Chance(windows.lit);
            const uint32_t light = lights[size_t(dice.Below(int(lights.size())))];
            Figures::Box(canvas, left + column * windows.across, wall.y + row * windows.down, windows.width,
                         windows.height, lit ? light : windows.dark);
        }
}
