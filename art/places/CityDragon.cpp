/*
 * Draws a dragon as dark shapes edged with bright tubes. One curve, Along, gives the body its
 * course; Beside steps off that curve to find back and belly, and the legs and head are hung on it
 * too. Reshaping the curve therefore moves nearly everything, but not the two fixed outer points
 * of the tail fin. Legs go first, then body, then head, so that each join is covered.
 */
#include <cmath>
#include <numbers>

#include "art/places/CityHorizon.h"
#include "art/places/CityLights.h"

using namespace Brushes;
using namespace CityLights;
using namespace Figures;
using std::numbers::pi;
using Strokes::Points;

namespace {

constexpr uint32_t hide = 0x123f58;

// The way the body winds: 0 is the neck, 1 the tail.
Point Along(double t) {
    // The swing shrinks from 46 at the neck to 28 at the tail, while the whole course climbs by
    // 16.
    return {40 + t * 430, -std::sin(t * pi * 3.3 + 0.5) * (46 - t * 18) - t * 16};
}

// A point beside that way, `off` units to its upper side.
Point Beside(double t, double off) {
    // The direction comes from a point slightly further on. That also works at the tail, as Along
    // goes on past 1, and the length cannot be zero because x grows with t.
    const Point here = Along(t), next = Along(t + 0.01);
    const double length = std::hypot(next.x - here.x, next.y - here.y);
    return {here.x + (next.y - here.y) / length * off, here.y - (next.x - here.x) / length * off};
}

void DrawBody(Canvas& canvas) {
    constexpr int joints = 60;
    // Half the body's thickness: 19 at the neck, 14.5 halfway along and 1 at the tail.
    const auto half = [](double t) { return 18 * (1 - t * t) + 1; };
    Points back, belly;
    for (int i = 0; i <= joints; ++i) {
        const double t = double(i) / joints;
        back.push_back(Beside(t, half(t))), belly.push_back(Beside(t, -half(t)));
    }
    Points body = back;
    body.insert(body.end(), belly.rbegin(), belly.rend());
    Shape(canvas, body, hide);
    // A spine spans two joints and peaks over the one between them. Its height over the back falls
    // from about 14 near the neck to under 4 at the tail.
    for (int i = 2; i + 3 < joints; i += 3) {
        const double t = double(i) / joints, middle = double(i + 1) / joints;
        Tube(canvas, {back[size_t(i)], Beside(middle, half(middle) + 15 - 12 * middle), back[size_t(i) + 2]},
             pink, 2.6);
        Tube(canvas, {belly[size_t(i)], Beside(t, -half(t) * 0.3)}, amber, 2.4);
    }
    Tube(canvas, back, lime, 4);
    Tube(canvas, belly, lime, 4);
    Tube(canvas, {back.back(), {492, -30}, {480, 2}, belly.back()}, pink, 3.4);
}

void DrawLeg(Canvas& canvas, Point hip) {
    const Point heel{hip.x + 10, hip.y + 40};
    Tube(canvas, Smooth({hip, {hip.x - 8, hip.y + 28}, heel}), lime, 4);
    for (const double claw : {-8.0, 2.0, 12.0}) Tube(canvas, {heel, {heel.x + claw, heel.y + 10}}, amber, 3);
}

// It looks back over its city; a pearl floats before it.
void DrawHead(Canvas& canvas) {
    for (const auto& [root, tip] : {std::pair{Point{-2, -26}, Point{26, -52}},
                                    {{6, -14}, {46, -30}},
                                    {{8, 4}, {50, 4}},
                                    {{0, 20}, {36, 40}}})
        Tube(canvas, Smooth({root, {(root.x + tip.x) / 2, tip.y + 2}, tip}), pink, 4);
    Tube(canvas, Smooth({{-26, -40}, {-14, -64}, {12, -74}, {34, -70}}), amber, 4.4);
    Tube(canvas, Smooth({{-6, -70}, {-4, -84}, {10, -92}}), amber, 3.6);
    const Points head{{4, -18},   {-8, -36},  {-30, -44}, {-46, -32}, {-64, -28}, {-86, -38},
                      {-98, -26}, {-94, -12}, {-70, -10}, {-34, -4},  {-66, 6},   {-90, 4},
                      {-82, 16},  {-52, 24},  {-18, 24},  {4, 18}};
    Shape(canvas, head, hide);
    for (const double tooth : {-88.0, -76.0, -64.0, -52.0})
        Shape(canvas, {{tooth, -12}, {tooth + 8, -11}, {tooth + 4, -2}}, Palette::paper);
    // The list does not return to its first point, so the tube leaves the neck side open where the
    // body joins.
    Tube(canvas, head, lime, 4.4);
    Disc(canvas, -38, -24, 8, amber), Disc(canvas, -41, -24, 3.4, hide);
    Tube(canvas, {{-52, -34}, {-30, -34}}, pink, 3.4);
    Tube(canvas, Smooth({{-92, -22}, {-114, -38}, {-122, -20}, {-142, -30}}), cyan, 3.2);
    Tube(canvas, Smooth({{-84, 14}, {-104, 26}, {-116, 16}, {-130, 26}}), cyan, 3.2);
    Tube(canvas, Smooth({{-46, 26}, {-54, 40}, {-42, 52}}), cyan, 3.2);
    Ring(canvas, {-150, 2}, 12, amber, 4.4);
    Disc(canvas, -150, 2, 6, Palette::paper);
}

}  // namespace

void CityHorizon::DrawDragon(Canvas& canvas, double x, double y) {
    canvas.Save();
    canvas.Translate(x, y);
    for (const double t : {0.22, 0.62}) DrawLeg(canvas, Along(t));
    DrawBody(canvas);
    // This adds to the first shift, putting the head's origin on the neck. The one Restore undoes
    // both.
    canvas.Translate(Along(0).x, Along(0).y);
    DrawHead(canvas);
    canvas.Restore();
}
