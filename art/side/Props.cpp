/*
 * Builds the shared shapes from a few layered fills. Solid, Ball and Stripes first lay the whole
 * outline in the dark or ground colour with its ink, then paint the lighter part clipped to that
 * outline, so the later fill cannot spill over the edge. Billow gets its lobes from MakeLump, and
 * both depend on a seed giving the same throws again. Where a helper moves, clips or blends by
 * itself, it does so between Save and Restore, so the caller's canvas comes back as it was.
 */
#include "art/side/Props.h"

#include <numbers>

#include "art/Dice.h"
#include "core/PointMath.h"

using Brushes::Disc, Brushes::Shape;
using std::numbers::pi;
using Strokes::Points;

void Props::At(Canvas& canvas, Point place, double turn, double scale, const std::function<void()>& draw) {
    canvas.Save();
    canvas.Translate(place.x, place.y);
    canvas.Rotate(turn);
    canvas.Scale(scale, scale);
    // The callback is handed no canvas, so it must draw on this same one, and must pair its own
    // Saves and Restores, or the Restore below would undo the wrong state.
    draw();
    canvas.Restore();
}

void Props::Tinted(Canvas& canvas, const Canvas& figure, uint32_t colour, double share, double alpha) {
    const Rectangle inked = figure.Bounds();
    canvas.Save();
    canvas.Rect(inked.x, inked.y, inked.width, inked.height);
    canvas.Clip();  // without it, the blend gives the drawing no bounds
    canvas.PushGroup();
    canvas.Append(figure);
    // The Atop blend lets the colour land just where the figure has already left ink in the group.
    // It is undone before PopGroup, so that the finished group is laid down with the blend the
    // caller had.
    canvas.Save();
    canvas.SetBlend(Canvas::Blend::Atop);
    Figures::Box(canvas, inked.x, inked.y, inked.width, inked.height, colour, 0, share);
    canvas.Restore();
    canvas.PopGroup(alpha);
    canvas.Restore();
}

void Props::Solid(Canvas& canvas, const Points& outline, Tones tones, double depth, double ink) {
    Shape(canvas, outline, tones.dark, ink);
    Strokes::Inside(canvas, outline, [&] {
        // The lit copy moves up and left, and what it leaves bare stays dark. A block from 0 to 20
        // with a depth of 3 is lit up to 17 and dark from 17 to 20, on the right and below.
        canvas.Translate(-depth, -depth);
        Shape(canvas, outline, tones.lit);
    });
}

void Props::Block(Canvas& canvas, double x, double y, double width, double height, Tones tones,
                  double depth) {
    Solid(canvas, {{x, y}, {x + width, y}, {x + width, y + height}, {x, y + height}}, tones, depth);
}

void Props::Ball(Canvas& canvas, Point centre, double radius, Tones tones) {
    Disc(canvas, centre.x, centre.y, radius, tones.dark, line);
    canvas.Save();
    canvas.Circle(centre.x, centre.y, radius);
    canvas.Clip();
    // The lit disc is shifted by about 0.34 of the radius. It would stick out at the upper left
    // without the clip, and at the lower right it leaves a dark crescent up to 0.39 of the radius
    // wide.
    Disc(canvas, centre.x - radius * 0.22, centre.y - radius * 0.26, radius * 0.95, tones.lit);
    canvas.Restore();
}

void Props::Stripes(Canvas& canvas, const Rectangle& box, uint32_t ground, uint32_t stripe, double width) {
    const double top = box.y, bottom = box.y + box.height, right = box.x + box.width, lean = box.height * 0.7;
    const Points outline{{box.x, top}, {right, top}, {right, bottom}, {box.x, bottom}};
    Shape(canvas, outline, ground, line);
    Strokes::Inside(canvas, outline, [&] {
        // Starts one lean to the left, so that the first stripe's top begins at the box's corner.
        // With a height of 10, a width of 5 and a box from 0 to 30, x runs -7, 3, 13, 23. The
        // width must be above 0, as the loop advances by it.
        for (double x = box.x - lean; x < right; x += 2 * width)
            Shape(canvas, {{x, bottom}, {x + lean, top}, {x + lean + width, top}, {x + width, bottom}},
                  stripe);
    });
}

Points Props::MakeLump(int seed, int corners, double radius, double waist) {
    Dice dice(seed);
    Points outline;
    for (int i = 0; i < corners; ++i) {
        const double reach = radius * dice.Between(0.82, 1.1) * (i % 2 ? waist : 1);
        // The seed also turns the whole lump, as an angle in radians. A corner strays at most a
        // fifth of a step, so neighbours keep at least 0.6 of a step between them and the outline
        // never crosses itself. With a waist, use an even number of corners, or the first and last
        // both lie far out, side by side.
        outline.push_back(Rotated({reach, 0}, seed + 2 * pi * (i + dice.Between(-0.2, 0.2)) / corners));
    }
    return outline;
}

void Props::Billow(Canvas& canvas, int seed, double radius, uint32_t colour, double ink) {
    // Both passes start the dice afresh from the seed, so the coloured lobes fall exactly on the
    // inked ones. Inking the discs one by one would leave lines between the lobes; a larger cloud
    // underneath shows just as a rim.
    const auto lay = [&](uint32_t fill, double more) {
        Dice dice(seed);
        Disc(canvas, 0, 0, radius * 0.7 + more, fill);
        for (const Point at : MakeLump(seed, 8, radius * 0.66))
            Disc(canvas, at.x, at.y, radius * dice.Between(0.27, 0.4) + more, fill);
    };
    if (ink > 0) lay(Palette::ink, ink);
    lay(colour, 0);
}

// The outline shuts the insides of the letters. In a thinner one specks would remain of them.
void Props::Shout(Canvas& canvas, std::string_view text, Point centre, double size, uint32_t colour) {
    Brushes::Write(canvas, Brushes::DisplayFont(), text, centre.x, centre.y + size * 0.35,
                   {.size = size,
                    .colour = colour,
                    .align = Brushes::Align::Centre,
                    .ink = size / 8.5,
                    .drop = size / 14});
}
