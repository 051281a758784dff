// A piece of a body: a convex polygon or a circle, what it is made of, and what it meets.
#pragma once
#include <optional>
#include <span>
#include <vector>

#include "core/Point.h"

// Where two shapes touch, their frictions count by the geometric mean, their elasticities by the arithmetic
// one.
struct ShapeMaterial {
    static constexpr double areaOfDensity = 1000;  // square pixels

    double density = 1;  // the mass of that area
    double dynamicFriction = 1, staticFriction = 1;
    double rollingFriction = 0;  // of a circle: the lever, in pixels, on which its load holds it back
    double elasticity = 0;
};

// Sensors only tell that they overlap, fluids carry and slow what is in them, solids collide.
enum class Interaction { Sensor, Fluid, Collision };

struct ShapeFilter {
    int collisionGroup = 1, collisionMask = -1;
    int sensorGroup = 0, sensorMask = 0;
    int fluidGroup = 0, fluidMask = 0;

    // The first way in which each one's group shares a bit with the other's mask; none when there is none.
    std::optional<Interaction> Meets(const ShapeFilter& other) const;

    bool operator==(const ShapeFilter&) const = default;
};

struct FluidProperties {
    double density = 1;
    double viscosity = 1;  // the higher, the sooner it stops what moves through it
};

// How an area is spread.
struct AreaMoments {
    double area = 0;
    Point centre;
    double inertia = 0;  // about its centre

    static AreaMoments OfPolygon(std::span<const Point> corners);
};

struct RigidShape {
    // At most 8 corners, either way round.
    static RigidShape Polygon(std::vector<Point> points, ShapeMaterial madeOf = {}, ShapeFilter meets = {});
    static RigidShape Circle(Point at, double ofRadius, ShapeMaterial madeOf = {}, ShapeFilter meets = {});

    bool IsCircle() const { return corners.empty(); }
    bool IsSensor() const { return filter.sensorGroup != 0; }
    // False for slivers and specks: they weigh and touch nothing.
    bool HasExtent() const;
    AreaMoments GetMoments() const;
    // Of the polygon's edge that begins at that corner: a unit vector that points outward.
    Point GetEdgeNormal(size_t corner) const;

    // In the body's frame: a polygon's corners, clockwise as seen, or a circle.
    std::vector<Point> corners;
    Point centre;
    double radius = 0;

    ShapeMaterial material;
    ShapeFilter filter;
    std::optional<FluidProperties> fluid;  // what it does to those that meet it as a fluid
};
