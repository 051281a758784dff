/*
 * Draws the three icons, chosen by frame: a racer on the road, a stunt rider on a hill, and the
 * road racer again with a wrench on a blue disc. Both scenes begin with DrawSun, which fills the
 * whole square, and then set their ground and bike before it. Rounded corners are clipped first
 * and hold for whatever follows.
 */
#include "art/icon/GameIcon.h"

#include <array>

#include "art/Brushes.h"
#include "art/bikes/BikePicture.h"
#include "art/menus/Icons.h"
#include "art/menus/PosterBrushes.h"

namespace {

using GameIcon::size;

void ClipCorners(Canvas& canvas) {
    constexpr double corner = 46;
    canvas.MoveTo(corner, 0);
    // Each entry is the middle of a corner's arc and its first quarter turn, going clockwise from
    // the upper right. For -1 the arc runs from straight up to the right; the path joins the arcs
    // with straight sides.
    for (const auto& [x, y, turn] : {std::array{size - corner, corner, -1.0},
                                     {size - corner, size - corner, 0.0},
                                     {corner, size - corner, 1.0},
                                     {corner, corner, 2.0}})
        canvas.Arc(x, y, corner, turn * 1.5708, (turn + 1) * 1.5708);
    canvas.ClosePath();
    canvas.Clip();
}

void DrawSun(Canvas& canvas, Point middle, uint32_t sky, uint32_t rays) {
    canvas.SetColour(sky);
    canvas.Rect(0, 0, size, size);
    canvas.Fill();
    PosterBrushes::Rays(canvas, middle, rays, 16);
    Brushes::Disc(canvas, middle.x, middle.y, 96, Palette::gold);
    Brushes::Disc(canvas, middle.x, middle.y, 80, 0xffe9a0);
}

void DrawRoadRacer(Canvas& canvas) {
    DrawSun(canvas, {138, 110}, 0x5a2686, 0x7a3398);
    Brushes::Shape(canvas, {{0, 178}, {size, 158}, {size, size}, {0, size}}, 0x413164);
    Brushes::Shape(canvas, {{0, 172}, {size, 152}, {size, 160}, {0, 180}}, Palette::paper);
    canvas.Translate(146, 204);
    // A copy, so that the scale and line for this icon don't change the shared bike.
    BikePicture bike = PosterBrushes::oncomingBike;
    bike.scale = 116, bike.line = 1.2;
    DrawBike(canvas, bike);
}

// Up a hill on one wheel.
void DrawStuntRider(Canvas& canvas) {
    DrawSun(canvas, {132, 104}, 0x0f6f86, 0x15879c);
    Brushes::Shape(canvas, {{0, 232}, {size, 150}, {size, size}, {0, size}}, 0x1d5a3a);
    Brushes::Shape(canvas, {{0, 222}, {size, 140}, {size, 154}, {0, 236}}, 0x7ed348);
    canvas.Translate(92, 198);
    // The hill climbs 82 over a width of 256, which is an angle of 0.31, so the bike stands along
    // the slope.
    canvas.Rotate(-0.31);
    DrawBike(canvas, {.wheelie = 16, .turn = 90, .scale = 94, .line = 1.2});
}

}  // namespace

// A few large shapes: it is still to be known at 32 pixels.
void GameIcon::Draw(Canvas& canvas, int frame) {
    // The clip is not undone here and stays on the canvas after the return.
    ClipCorners(canvas);
    if (frame == 1) return DrawStuntRider(canvas);
    // DrawRoadRacer moves the origin to its bike. Without the restore, the disc and wrench of
    // frame 2 would be placed from there.
    canvas.Save();
    DrawRoadRacer(canvas);
    canvas.Restore();
    if (frame == 0) return;
    Brushes::Disc(canvas, 178, 178, 70, Palette::skyBlue, 8);
    canvas.Translate(178, 178);
    canvas.Scale(40, 40);
    Icons::Wrench(canvas, Palette::paper);
}
