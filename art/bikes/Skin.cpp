/*
 * Builds triangle skins by stretching them over rings of points. The shape functions differ in how
 * they place their rings, and all end in Loft, which joins neighbouring rings and gives the
 * corners their addresses: u round the ring, v from the first ring to the last. The rings of one
 * skin therefore need equally many points, in matching order. Points and rest places are stored
 * side by side and start out equal, so one index serves both.
 */
#include "art/bikes/Skin.h"

#include <algorithm>

namespace {

void AddTriangle(Skin& skin, Skin::Corner a, Skin::Corner b, Skin::Corner c) {
    skin.triangles.push_back({a, b, c});
}

int AddPoint(Skin& skin, Vector3 point) {
    skin.points.push_back(point);
    skin.rest.push_back(point);
    return int(skin.points.size()) - 1;
}

// Closes an end with a fan; its own points keep the rim sharp.
void AddLid(Skin& skin, const Ring& ring, double v, bool flipped) {
    // The sum relies on a new Vector3 being zero.
    Vector3 centre;
    for (Vector3 point : ring) centre = centre + point * (1.0 / double(ring.size()));
    const int hub = AddPoint(skin, centre), first = hub + 1, count = int(ring.size());
    for (Vector3 point : ring) AddPoint(skin, point);
    for (int i = 0; i < count; ++i) {
        const int j = (i + 1) % count;
        const double u = double(i) / count;
        // The hub belongs to no single u, so a wedge keeps one u at all three corners. The lid at
        // the start is flipped, since it faces the other way.
        const Skin::Corner a{first + i, u, v}, b{first + j, u, v}, c{hub, u, v};
        flipped ? AddTriangle(skin, c, b, a) : AddTriangle(skin, c, a, b);
    }
}

// The smooth curve through four values, between the second and the third.
double Between(double before, double a, double b, double after, double t) {
    // The slope at `a` and `b` comes from their neighbours, so adjoining stretches meet without a
    // kink. The curve may overshoot: 0, 1, 1, 0 gives 1.125 halfway.
    const double start = (b - before) / 2, end = (after - a) / 2;
    return a + t * (start + t * (3 * (b - a) - 2 * start - end + t * (2 * (a - b) + start + end)));
}

Ring Outline(const Skins::Section& section) {
    Ring ring;
    const auto add = [&](double x, double y) {
        // Tilt shears the section about height 0.6: with tilt 0.5 a point at y 1.0 moves 0.2 along
        // z.
        ring.push_back({x, y, section.z + section.tilt * (y - 0.6)});
    };
    for (auto [x, y] : section.half) add(x, y);
    // The mirrored half runs backward, so the ring goes round without crossing itself. A point
    // with x 0 comes twice.
    for (size_t i = section.half.size(); i-- > 0;) add(-section.half[i][0], section.half[i][1]);
    return ring;
}

}  // namespace

Skin Skins::Loft(std::span<const Ring> rings, bool creased, bool closed) {
    Skin skin;
    const int rows = int(rings.size()), count = int(rings[0].size());
    const int spans = closed ? rows : rows - 1;
    if (!creased)
        for (const Ring& ring : rings)
            for (Vector3 point : ring) AddPoint(skin, point);
    for (int i = 0; i < count; ++i) {
        const int j = (i + 1) % count, strip = int(skin.points.size());
        // A creased skin gets two fresh points per ring for each strip. Neighbouring strips share
        // none, so the edges along the skin stay sharp.
        if (creased) {
            for (const Ring& ring : rings) {
                AddPoint(skin, ring[size_t(i)]);
                AddPoint(skin, ring[size_t(j)]);
            }
        }
        const auto corner = [&](int row, bool next) {
            // The index wraps but the address doesn't. In a smooth ring of 32, the last strip ends
            // at point 0 with u 1, not 0; otherwise the whole design would be squeezed backward
            // into that strip. Rows of a closed skin do the same with v.
            const int point = creased ? strip + row % rows * 2 + next : row % rows * count + (next ? j : i);
            return Skin::Corner{point, double(i + next) / count, double(row) / spans};
        };
        for (int row = 0; row < spans; ++row) {
            AddTriangle(skin, corner(row, false), corner(row, true), corner(row + 1, true));
            AddTriangle(skin, corner(row, false), corner(row + 1, true), corner(row + 1, false));
        }
    }
    // A closed skin joins its last ring to the first and has no ends to cover.
    if (!closed) {
        AddLid(skin, rings.front(), 0, true);
        AddLid(skin, rings.back(), 1, false);
    }
    return skin;
}

Ring Skins::Oval(Vector3 centre, Vector3 across, Vector3 up, double halfWidth, double halfHeight,
                 double square) {
    constexpr int count = 32;
    const auto soften = [&](double value) {
        // A `square` of 2 gives a true oval, more makes it boxier: at 45 degrees, 4 turns 0.71
        // into 0.84. The sign is put back afterwards, because a negative number has no real power
        // of this kind.
        return std::copysign(std::pow(std::abs(value), 2 / square), value);
    };
    Ring ring;
    for (int i = 0; i < count; ++i) {
        const double angle = 2 * std::numbers::pi * i / count;
        // Starts at `up` and turns toward `across`, so u 0 is the top and u 0.25 the `across`
        // side. Liveries count on this.
        ring.push_back(centre + across * (soften(std::sin(angle)) * halfWidth) +
                       up * (soften(std::cos(angle)) * halfHeight));
    }
    return ring;
}

Skin Skins::Tube(std::span<const Station> stations, Vector3 across, double square, bool roundEnds) {
    std::vector<Ring> rings;
    const int last = int(stations.size()) - 1;
    for (int i = 0; i <= last; ++i) {
        const Station& station = stations[size_t(i)];
        // The direction runs from the station before to the one after, or to the station itself at
        // an end. At least two stations are needed, and `across` must not lie along the tube.
        const Vector3 along = Unit(stations[size_t(std::min(i + 1, last))].centre -
                                   stations[size_t(std::max(i - 1, 0))].centre);
        const Vector3 up = Unit(Cross(along, across)), side = Cross(up, along);
        const double reach = std::min(station.halfWidth, station.halfHeight);
        const auto add = [&](double ahead) {
            // Rings on a round end shrink like slices of a ball: 0.8 ahead leaves 0.6 of the size.
            // Stopping at 0.98 leaves a small ring for the lid.
            const double size = std::sqrt(1 - ahead * ahead);
            rings.push_back(Oval(station.centre + along * (reach * ahead), side, up, station.halfWidth * size,
                                 station.halfHeight * size, square));
        };
        // Rounding comes before the first station's ring and after the last one's, to keep the
        // rings in order along the tube.
        if (i == 0 && roundEnds)
            for (double ahead : {-0.98, -0.8, -0.45}) add(ahead);
        add(0);
        if (i == last && roundEnds)
            for (double ahead : {0.45, 0.8, 0.98}) add(ahead);
    }
    return Loft(rings);
}

Skin Skins::Tube(std::initializer_list<Station> stations, Vector3 across, double square, bool roundEnds) {
    return Tube(std::span(stations.begin(), stations.size()), across, square, roundEnds);
}

Skin Skins::Limb(Vector3 first, Vector3 middle, Vector3 last, Vector3 outside,
                 std::span<const Girth> girths) {
    constexpr int steps = 40;
    constexpr double curve = 0.22;  // how much of each bone takes part in the bend
    // Square to the plane of the bend, and the same for the whole limb, so the rings don't twist.
    // `outside` must not be zero or parallel to the line between the ends.
    const Vector3 across = Unit(Cross(last - first, outside));
    const auto centre = [&](double at) {
        if (at < 1 - curve) return Mix(first, middle, at);
        if (at > 1 + curve) return Mix(middle, last, at - 1);
        // Between 0.78 and 1.22 a curve replaces the corner, and it leaves both straight parts in
        // their own direction. The middle joint itself is only approached.
        const double t = (at - 1 + curve) / (2 * curve);
        const Vector3 a = Mix(first, middle, 1 - curve), b = Mix(middle, last, curve);
        return Mix(Mix(a, middle, t), Mix(middle, b, t), t);
    };
    std::vector<Ring> rings;
    for (int i = 0; i <= steps; ++i) {
        const double at = 2.0 * i / steps;
        const Vector3 along = Unit(centre(at + 0.01) - centre(at - 0.01));
        size_t k = 1;
        while (k + 1 < girths.size() && girths[k].at < at) ++k;
        const Girth &a = girths[k - 1], &b = girths[k];
        // Easing flattens the change of girth at each entry, so no ridge shows there. Clamping
        // holds the last girth beyond the table.
        const double t = std::clamp((at - a.at) / (b.at - a.at), 0.0, 1.0), s = t * t * (3 - 2 * t);
        // This second axis points to the outer side of the bend, so u 0 runs along the elbow or
        // the kneecap.
        rings.push_back(Oval(centre(at), across, Cross(across, along), a.wide + (b.wide - a.wide) * s,
                             a.thick + (b.thick - a.thick) * s));
    }
    return Loft(rings);
}

Skin Skins::Hull(std::span<const Section> sections) {
    constexpr int steps = 5;
    std::vector<Ring> rings;
    const int last = int(sections.size()) - 1;
    // Between needs a neighbour on both sides; past either end the end section stands in for it.
    const auto at = [&](int i) -> const Section& { return sections[size_t(std::clamp(i, 0, last))]; };
    for (int i = 0; i < last; ++i) {
        for (int step = 0; step < steps; ++step) {
            const double t = double(step) / steps;
            Section section{at(i).z + (at(i + 1).z - at(i).z) * t, at(i).half,
                            at(i).tilt + (at(i + 1).tilt - at(i).tilt) * t};
            for (size_t k = 0; k < section.half.size(); ++k)
                for (size_t c : {0, 1})
                    section.half[k][c] = Between(at(i - 1).half[k][c], at(i).half[k][c], at(i + 1).half[k][c],
                                                 at(i + 2).half[k][c], t);
            rings.push_back(Outline(section));
        }
    }
    // The steps stop short of t 1, so the last section is added here: four sections make 16 rings.
    rings.push_back(Outline(at(last)));
    return Loft(rings, true);
}

Skin Skins::Hull(std::initializer_list<Section> sections) {
    return Hull(std::span(sections.begin(), sections.size()));
}

Skin Skins::Ball(Vector3 centre, Vector3 radii) {
    constexpr int rows = 20;
    std::vector<Ring> rings;
    for (int i = 0; i <= rows; ++i) {
        // Stays one percent away from the poles, where a ring would shrink to a point; the lids
        // close what is left. The poles lie on the x axis.
        const double angle = std::numbers::pi * (0.01 + 0.98 * i / rows), size = std::sin(angle);
        rings.push_back(Oval(centre - Vector3{radii.x * std::cos(angle), 0, 0}, {0, 0, -1}, {0, 1, 0},
                             radii.z * size, radii.y * size));
    }
    return Loft(rings);
}

Skin Skins::Wheel(Vector3 axle, std::span<const std::array<double, 2>> profile) {
    constexpr int steps = 56;
    std::vector<Ring> rings;
    for (int i = 0; i < steps; ++i) {
        const double angle = 2 * std::numbers::pi * i / steps;
        Ring ring;
        for (auto [x, radius] : profile)
            ring.push_back(axle + Vector3{x, radius * std::cos(angle), radius * std::sin(angle)});
        rings.push_back(ring);
    }
    // Here v runs round the wheel and u across the profile. The profile closes too: its last point
    // is joined to its first.
    return Loft(rings, false, true);
}

Skin Skins::Panel(std::span<const Vector3> corners, Vector3 thickness) {
    std::vector<Ring> rings(2);
    for (Vector3 corner : corners) {
        rings[0].push_back(corner);
        rings[1].push_back(corner + thickness);
    }
    // The two lids are the faces of the panel and the creased strips its edges. A face is a fan
    // from the centre of its corners, so an outline that bends in too far would fold over.
    return Loft(rings, true);
}

Skin Skins::Panel(std::initializer_list<Vector3> corners, Vector3 thickness) {
    return Panel(std::span(corners.begin(), corners.size()), thickness);
}
