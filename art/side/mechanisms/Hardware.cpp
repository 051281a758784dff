#include "art/side/mechanisms/Hardware.h"

#include <numbers>

#include "core/PointMath.h"

#include "art/side/Props.h"

using Brushes::Disc, Brushes::Shape, Figures::Box, Strokes::Points;

namespace {

constexpr double turn = 2 * std::numbers::pi;

}  // namespace

Points Hardware::Chamfered(const Rectangle& box, double cut) {
    const double left = box.x, top = box.y, right = box.Right(), bottom = box.Bottom();
    return {{left + cut, top},     {right - cut, top},   {right, top + cut},   {right, bottom - cut},
            {right - cut, bottom}, {left + cut, bottom}, {left, bottom - cut}, {left, top + cut}};
}

void Hardware::Block(Canvas& canvas, const Rectangle& box, uint32_t colour, double cut, double ink) {
    const Points outline = Chamfered(box, cut);
    const double edge = std::min(box.height * 0.22, 6.0);
    Shape(canvas, outline, colour, ink);
    Strokes::Inside(canvas, outline, [&] {
        Box(canvas, box.x, box.y, box.width, edge * 0.6, Shine(colour));
        Box(canvas, box.x, box.Bottom() - edge, box.width, edge, Shade(colour));
    });
}

void Hardware::Ball(Canvas& canvas, Point centre, double radius, uint32_t colour, double ink) {
    Disc(canvas, centre.x, centre.y, radius, Shade(colour), ink);
    Disc(canvas, centre.x - radius * 0.11, centre.y - radius * 0.11, radius * 0.84, colour);
    Disc(canvas, centre.x - radius * 0.36, centre.y - radius * 0.38, radius * 0.2, Shine(colour));
}

void Hardware::Bolt(Canvas& canvas, Point centre, double radius) {
    Disc(canvas, centre.x, centre.y, radius, lightSteel, 1.2);
    Box(canvas, centre.x - radius * 0.7, centre.y - 0.5, radius * 1.4, 1, darkSteel);
}

void Hardware::Warning(Canvas& canvas, const Rectangle& box, uint32_t colour, double pitch) {
    Shape(canvas, Chamfered(box, 0), colour, 1.2);
    Strokes::Inside(canvas, Chamfered(box, 0), [&] {
        for (double x = box.x - box.height; x < box.Right(); x += pitch)
            Shape(canvas, Brushes::Slab(x, box.y, pitch / 2, box.height, 0.7), Palette::ink);
    });
}

Points Hardware::Toothed(const Teeth& teeth) {
    Points outline;
    for (int i = 0; i < teeth.count; ++i) {
        const auto add = [&](double share, double radius) {
            outline.push_back(Rotated({radius, 0}, (i + share) * turn / teeth.count));
        };
        add(0, teeth.root);
        add(teeth.riseEnds, teeth.tip);
        add(teeth.fallBegins, teeth.tip);
        add(teeth.fallEnds, teeth.root);
    }
    return outline;
}

void Hardware::Around(Canvas& canvas, int times, const std::function<void(int)>& draw) {
    for (int i = 0; i < times; ++i) {
        canvas.Save();
        canvas.Rotate(i * turn / times);
        draw(i);
        canvas.Restore();
    }
}

void Hardware::Slice(Canvas& canvas, Point centre, double radius, double from, double to, uint32_t colour) {
    canvas.MoveTo(centre.x, centre.y);
    canvas.Arc(centre.x, centre.y, radius, (from - 0.25) * turn, (to - 0.25) * turn);
    canvas.ClosePath();
    Brushes::Fill(canvas, colour);
}

void Hardware::Silhouette(Canvas& canvas, const std::function<void(Canvas&)>& draw) {
    Canvas figure;
    draw(figure);
    Props::Tinted(canvas, figure, Palette::ink, 1, 0.4);
}
