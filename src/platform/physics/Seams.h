// Where the polygons of one body adjoin. Box2D sees each by itself, and would let what rolls or slides over
// them strike edges and corners that lie inside the body's outline.
#pragma once
#include <span>
#include <vector>

#include "platform/physics/RigidShape.h"

class Seams {
public:
    // Shapes adjoin where they have a corner in common, and the same filter.
    explicit Seams(std::span<const RigidShape> shapes);

    // True when the part of the shape that faces in this direction, a unit vector of the body's frame, has
    // more of the body in front of it.
    bool Hide(size_t shape, Point direction) const;

private:
    struct Corner {
        Point place;
        Point edgeNormal;            // of the edge that begins here
        bool edgeIsShared = false;   // with a neighbour
        std::vector<Point> onwards;  // unit vectors along the neighbours' edges that meet here
    };
    std::vector<std::vector<Corner>> corners;  // for each shape; none for a circle
};
