// The surface of a body: triangles between points. The builders below make all shapes of bikes, riders and
// cars out of rings of points that follow each other.
//
// Every place on a skin has two addresses, by which liveries are painted on it: (u, v), where u runs around
// the rings and v along them, both from 0 to 1; and `rest`, the point of space where the part was built.
#pragma once
#include <array>
#include <span>
#include <vector>

#include "art/bikes/Vector3.h"

struct Skin {
    struct Corner {
        int point = 0;
        double u = 0, v = 0;
    };
    std::vector<Vector3> points, rest;
    std::vector<std::array<Corner, 3>> triangles;

    // Moves every point; `rest` stays.
    template <class Function>
    void Move(Function&& function) {
        for (Vector3& point : points) point = function(point);
    }
};

using Ring = std::vector<Vector3>;

namespace Skins {

// A skin through rings of equally many points. `creased` keeps the edges along the rings' points sharp;
// `closed` joins the last ring to the first, else both ends get a lid.
Skin Loft(std::span<const Ring> rings, bool creased = false, bool closed = false);

// One ring: an oval about a centre; `square` 2 is round, 4 a soft box. u = 0 lies in the direction of `up`.
Ring Oval(Vector3 centre, Vector3 across, Vector3 up, double halfWidth, double halfHeight, double square = 2);

// A tube through places with a half width and half height each, with round ends.
struct Station {
    Vector3 centre;
    double halfWidth, halfHeight;
};
Skin Tube(std::span<const Station> stations, Vector3 across, double square = 2, bool roundEnds = true);
Skin Tube(std::initializer_list<Station> stations, Vector3 across, double square = 2, bool roundEnds = true);

// Arm or leg as one skin from the first joint over the bent one to the last, so that it bends without a seam.
// `at` runs from 0 (first joint) over 1 (the bend) to 2 (last joint). u = 0 is the outside of the bend.
struct Girth {
    double at, thick, wide;
};
Skin Limb(Vector3 first, Vector3 middle, Vector3 last, Vector3 outside, std::span<const Girth> girths);

// Bodywork, the same on both sides: cross sections from back to front, each the right half of an outline from
// top to bottom; z counts at 0.6 metres' height. Edges along the bike are sharp, the way from section to
// section is smooth.
struct Section {
    double z;
    std::vector<std::array<double, 2>> half;  // x, y
    double tilt = 0;                          // how far the section moves forward for a metre of height
};
Skin Hull(std::span<const Section> sections);
Skin Hull(std::initializer_list<Section> sections);

// A ball with three radii. v runs from left to right.
Skin Ball(Vector3 centre, Vector3 radii);

// A ring about an axle that lies along x: the profile gives (x, distance from the axle). v runs around it.
Skin Wheel(Vector3 axle, std::span<const std::array<double, 2>> profile);

// A flat panel with a little thickness, its corners in order.
Skin Panel(std::span<const Vector3> corners, Vector3 thickness);
Skin Panel(std::initializer_list<Vector3> corners, Vector3 thickness);

}  // namespace Skins
