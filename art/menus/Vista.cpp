#include "art/menus/Vista.h"

#include <algorithm>
#include <cmath>

#include "art/Brushes.h"

namespace {

// A place on the road: `near` is 1 at the reader's feet and 0 on the horizon, `across` -1 and 1 at its edges.
Point OnRoad(const Vista::Course& course, double near, double across) {
    const double bend = course.swing * 4 * near * (1 - near) * (1 - near);
    const double middle = course.end + (course.foot - course.end) * near + bend;
    return {middle + across * course.width / 2 * near, course.bottom * near};
}

// A stretch of the road between two distances, in steps small enough for the bend.
void Stretch(Canvas& canvas, const Vista::Course& course, double from, double to, double left, double right,
             uint32_t colour) {
    constexpr int steps = 32;
    std::vector<Point> outline;
    for (int i = 0; i <= steps; ++i) outline.push_back(OnRoad(course, from + (to - from) * i / steps, left));
    for (int i = steps; i >= 0; --i) outline.push_back(OnRoad(course, from + (to - from) * i / steps, right));
    Brushes::Shape(canvas, outline, colour);
}

}  // namespace

void Vista::DrawRoad(Canvas& canvas, const Place& place, const Course& course) {
    constexpr double most = 1.12, least = 0.012;  // beyond the picture's edge, and before all melts together
    Stretch(canvas, course, most, 0, -1.14, 1.14, place.kerbLight);
    // Kerb stones are equally long on the ground, so their ends stand at 1 / distance.
    for (double far = 1 / most; far < 1 / least; far += 0.5) {
        const double near = 1 / far, end = 1 / (far + 0.25);
        for (const double side : {-1, 1}) Stretch(canvas, course, near, end, side, side * 1.14, place.kerb);
    }
    Stretch(canvas, course, most, 0, -1, 1, place.road);
    for (const auto& [left, right] : {std::pair{-0.78, -0.62}, {-0.2, -0.12}, {0.16, 0.2}, {0.5, 0.68}})
        Stretch(canvas, course, most, 0.05, left, right, place.roadBand);
    for (const double side : {-1, 1}) {
        Stretch(canvas, course, most, 0, side * 0.97, side * 0.91, place.line);
        for (double far = 1 / most; far < 1 / 0.05; far += 1)
            Stretch(canvas, course, 1 / far, 1 / (far + course.dash / 2), side * 0.35, side * 0.31,
                    place.line);
    }
}

void Vista::DrawBackdrop(Canvas& canvas, const Stage& stage, double heading, double zoom) {
    canvas.Save();
    canvas.Scale(zoom, zoom);
    canvas.Translate(-heading, 0);
    stage.backdrop(canvas, stage.place);
    canvas.Restore();
}

void Vista::DrawProps(Canvas& canvas, std::span<const Prop> props) {
    for (const Prop& prop : props) {
        canvas.Save();
        canvas.Translate(prop.x, prop.y);
        canvas.Scale(prop.mirrored ? -prop.scale : prop.scale, prop.scale);
        prop.picture(canvas);
        canvas.Restore();
    }
}
