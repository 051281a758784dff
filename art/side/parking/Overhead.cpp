/*
 * Paints shadows, foliage and people as flat layers from the ground up, with see-through ink
 * shifted to the lower right beneath them. No state is kept between calls, so the caller's order
 * decides what covers what. CastShadow has to come before the thing that throws the shadow,
 * because it also darkens half of that thing's own box.
 */
#include "art/side/parking/Overhead.h"

#include "art/side/Props.h"
#include "core/PointMath.h"

using namespace Hardware;
using Brushes::Disc, Brushes::Shape, Figures::Oval;
using Palette::ink;

void Overhead::CastShadow(Canvas& canvas, const Rectangle& box, double height) {
    Shape(canvas,
          {{box.x, box.Bottom()},
           {box.Right(), box.y},
           {box.Right() + height, box.y + height},
           {box.Right() + height, box.Bottom() + height},
           {box.x + height, box.Bottom() + height}},
          ink, 0, 0.4);
}

void Overhead::Crown(Canvas& canvas, Point centre, double radius, uint32_t colour, uint32_t top) {
    // Shift and share are parts of the radius: at 50, the shadow lies 11 to the lower right and
    // the bright top 10 to the upper left.
    const auto layer = [&](double shift, double share, uint32_t paint, double outline, double alpha) {
        Strokes::Points edge = Toothed({.count = 9,
                                        .root = radius * share * 0.85,
                                        .tip = radius * share,
                                        .riseEnds = 0.25,
                                        .fallBegins = 0.5,
                                        .fallEnds = 0.75});
        for (Point& point : edge) point = point + centre + Point{shift, shift} * radius;
        Strokes::Curve(canvas, edge, paint, outline, alpha);
    };
    layer(0.22, 1, ink, 0, 0.4);
    layer(0, 1, Shade(colour), radius > 25 ? line : 1.5, 1);
    layer(-0.08, 0.76, colour, 0, 1);
    layer(-0.2, 0.4, top, 0, 1);
}

void Overhead::Walker(Canvas& canvas, Point at, double facing, uint32_t coat, uint32_t hair) {
    // Drawn before the figure is turned, so the shadow falls the same way whatever the facing.
    Disc(canvas, at.x + 5, at.y + 5, 9, ink, 0, 0.3);
    Props::At(canvas, at, facing, 1, [&] {
        for (double side : {-1.0, 1.0}) Oval(canvas, {side * 9, side * 4}, 6, 10, Shade(coat), 1.2);
        Oval(canvas, {}, 22, 11, coat, 1.5);
        // The hair sits 2 further back, which leaves a rim of face in front.
        Disc(canvas, 0, -2.5, 4.5, 0xf0b890, 1.2);
        Disc(canvas, 0, -0.5, 4.8, hair, 1.2);
    });
}
