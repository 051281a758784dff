/*
 * Draws short weather effects without keeping anything between calls: each picture follows from
 * its number alone. Splash, gust and spray turn the frame into an age between 0 and 1 and place
 * their parts by it, while the flakes use it as a phase. Dice starts from a fixed seed in flakes
 * and spray, so the same pieces come back in every frame and only time moves them; dirt and dust
 * seed it with the picture's number to get variants. The order of the rolls is therefore part of
 * the drawing.
 */
#include "art/effects/Weather.h"

#include <cmath>
#include <numbers>

#include "art/Dice.h"
#include "art/Strokes.h"

using Brushes::Disc;
using Brushes::Shape;
using Palette::paper;
using Strokes::Points;

namespace {

constexpr double turn = 2 * std::numbers::pi;
constexpr uint32_t snow = 0xf7fbff;
constexpr uint32_t water = 0xc9f0f2, waterDark = 0x6fb8cf, earth = 0x8a5a44, earthDark = 0x5c3a44;

// Takes the middle of the frame, so the age never quite meets 0 or 1: with 10 steps it runs from
// 0.05 to 0.95.
double Age(int frame, int steps) {
    return (frame + 0.5) / steps;
}

// A low blob on the ground, about twice `reach` wide.
Points Patch(Dice& dice, double reach, double height) {
    Points points;
    for (int i = 0; i < 12; ++i) {
        // Each corner is drawn in by its own share, the same for both axes, so the rim is uneven
        // but the corners keep their order and the outline cannot cross itself.
        const double angle = turn * i / 12, far = dice.Between(0.72, 1);
        points.push_back({reach * far * std::cos(angle), height * far * std::sin(angle)});
    }
    return points;
}

// Slanted like the streaks on the screen.
void DrawDrop(Canvas& canvas, double x, double share) {
    constexpr double slant = 0.15, length = 150;
    // `share` runs from 0 to 1 as the head comes down from -130 to 0. The head starts 19.5 to the
    // left and moves along the drop's own slant, landing exactly at `x`.
    const double y = -130 * (1 - share);
    const Point head{x + slant * y, y};
    Shape(canvas, {{head.x - slant * length, y - length}, {head.x + 6, y - 12}, head, {head.x - 8, y - 10}},
          water);
}

void DrawCrown(Canvas& canvas, double x, double age) {
    canvas.Save();
    canvas.Translate(x, -10);
    canvas.Scale(2.4, 2.4);
    canvas.Save();
    // Flattens the ring alone, so that it seems to lie on the road; the inner Restore must come
    // before the upright jets.
    canvas.Scale(1, 0.3);
    canvas.Circle(0, 0, 8 + 22 * age);
    canvas.SetColour(water);
    canvas.Stroke(6 * (1 - age) + 1);
    canvas.Restore();
    for (int i = -2; i <= 2; ++i) {
        // The jets spread while the sine lifts them and lets them sink again. At half the age the
        // middle one stands at 26 and the outer two at 16.
        const double at = i * (3 + 9 * age), rise = (26 - 5 * std::abs(i)) * std::sin(age * turn / 2);
        Shape(canvas, {{at - 3, -rise}, {at, -rise - 9}, {at + 3, -rise}, {at, -rise + 4}}, water);
    }
    canvas.Restore();
}

// A six-pointed star that tumbles.
void DrawCrystal(Canvas& canvas, Point at, double size, double angle) {
    canvas.Save();
    canvas.Translate(at.x, at.y);
    // The squeeze comes before the rotation, so it stays level however the star is turned. One
    // whole turn of `angle` rotates the star by 120 degrees, which lays its six equal spikes on
    // each other again.
    canvas.Scale(0.6 + 0.4 * std::abs(std::cos(angle)), 1);
    canvas.Rotate(angle / 3);
    Points star;
    for (int i = 0; i < 12; ++i) {
        const double reach = i % 2 ? 0.4 * size : size;
        star.push_back({reach * std::cos(turn * i / 12), reach * std::sin(turn * i / 12)});
    }
    Shape(canvas, star, snow);
    canvas.Restore();
}

}  // namespace

// Three drops side by side, one a little after the other.
void Weather::DrawSplash(Canvas& canvas, int frame) {
    // The longest delay of 0.2 fills up the rest, so the last crown ends with the clip. In frame 5
    // the age is 0.55: the middle crown is half done, the left one at 0.3 and the right one at
    // 0.1.
    constexpr double fall = 0.3, splash = 0.5;  // shares of its time
    for (const auto& [x, delay] : {std::pair{-230.0, 0.1}, {0.0, 0.0}, {210.0, 0.2}}) {
        const double age = Age(frame, splashSteps) - delay;
        if (age > 0 && age < fall) DrawDrop(canvas, x, age / fall);
        if (age >= fall && age < fall + splash) DrawCrown(canvas, x, (age - fall) / splash);
    }
}

// A whole flurry: few of them are about at a time, and they keep close to the road.
void Weather::DrawFlake(Canvas& canvas, int frame) {
    constexpr int flakes = 14;
    constexpr double reach = 420, height = 110;
    Dice dice(7);
    for (int i = 0; i < flakes; ++i) {
        const double angle = turn * (double(frame) / flakeSteps + dice.Next());
        // Each flake keeps to its own strip, 60 units wide, so they cannot bunch together. Only
        // `angle` depends on the frame; height and size stay as rolled, and the flake sways by 8
        // units.
        const double x = reach * (2 * (i + dice.Next()) / flakes - 1) + 8 * std::sin(angle);
        const double y = -dice.Between(10, height), size = dice.Between(5, 10);
        if (i % 4 == 1)
            DrawCrystal(canvas, {x, y}, 1.7 * size, angle);
        else
            Disc(canvas, x, y, 0.8 * size, snow);
    }
}

// Head and tail are shares of the path, the tail 0.8 behind. The head arrives at an age of about
// 0.56, and the last frame still shows the piece from 0.925 to 1.
void Weather::DrawGust(Canvas& canvas, int frame) {
    // The streak runs along its path, head first, until its tail has followed.
    const double age = Age(frame, gustSteps), head = std::min(age * 1.8, 1.0),
                 tail = std::max(age * 1.8 - 0.8, 0.0);
    const auto path = [](double t) {
        if (t < 0.6) return Point{-70 + t * 170, 6 * std::sin(t * 6)};
        // The curl starts at a quarter turn, where its x is 32, just where the wavy part ends.
        const double angle = (t - 0.6) / 0.4 * turn * 0.8 + turn / 4;  // the curl
        return Point{32 - 13 * std::cos(angle), -14 + 13 * std::sin(angle)};
    };
    Points left, right;
    constexpr int steps = 24;
    for (int i = 0; i <= steps; ++i) {
        const double t = tail + (head - tail) * i / steps,
                     width = 3.2 * std::sin(turn / 2 * (i + 0.5) / (steps + 1));
        const Point at = path(t), next = path(t + 0.01);
        // The tiny addend keeps the division below from failing if both points coincide.
        const double length = std::hypot(next.x - at.x, next.y - at.y) + 1e-9;
        // The direction with its axes swapped gives the offset across the path, one sign for each
        // side.
        const double x = (next.y - at.y) / length * width, y = (next.x - at.x) / length * width;
        left.push_back({at.x + x, at.y - y});
        right.push_back({at.x - x, at.y + y});
    }
    // The right side is added backwards, so the outline runs up one edge and returns along the
    // other.
    left.insert(left.end(), right.rbegin(), right.rend());
    canvas.Save();
    canvas.Scale(3, 2.2);
    Shape(canvas, left, paper, 0, 0.85);
    canvas.Restore();
}

void Weather::DrawSpray(Canvas& canvas, int frame) {
    const double age = Age(frame, spraySteps);
    Dice dice(3);
    for (int i = 0; i < 22; ++i) {
        const double angle = -turn * dice.Between(0.08, 0.42), speed = dice.Between(50, 170);
        // The squared term pulls the drops down again: one thrown straight up at a speed of 100 is
        // 25 above the start at half the age.
        const double x = std::cos(angle) * speed * age, y = std::sin(angle) * speed * age + 100 * age * age;
        const double size = dice.Between(9, 20) * (1 - 0.7 * age);
        Disc(canvas, x, y, size + 3, waterDark);
        Disc(canvas, x - size * 0.2, y - size * 0.2, size * 0.8, water);
    }
}

void Weather::DrawDirt(Canvas& canvas, int picture) {
    Dice dice(picture + 11);
    canvas.Save();
    canvas.Scale(2, 2);
    // Both patches roll from the same dice, so their edges differ, and the larger, darker one is
    // left showing around the other.
    Strokes::Curve(canvas, Patch(dice, 96, 12), earthDark, 0, 0.85);
    Strokes::Curve(canvas, Patch(dice, 70, 8), earth);
    for (int i = 0; i < 9; ++i) {
        const double x = dice.Between(-105, 105), y = dice.Between(-8, 8), size = dice.Between(3, 6);
        Shape(canvas,
              {{x - size, y}, {x - size * 0.4, y - size}, {x + size * 0.6, y - size * 0.9}, {x + size, y}},
              i % 2 ? earth : 0xb98460, 1.5);
    }
    canvas.Restore();
}

void Weather::DrawDust(Canvas& canvas, int picture) {
    Dice dice(picture + 5);
    // The shaded puffs go first and the light ones 1.2 higher, which leaves a darker underside.
    // Radii fall from 3.1 in the middle to 1.9 at the ends.
    for (const auto& [colour, lift] : {std::pair{dustShade, 0.0}, std::pair{dustLight, -1.2}})
        for (int i = -2; i <= 2; ++i)
            Disc(canvas, i * 3.4 + dice.Between(-0.6, 0.6), lift - dice.Between(1.5, 3.4),
                 3.1 - 0.6 * std::abs(i), colour);
}
