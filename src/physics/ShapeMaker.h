// Makes the shapes of one part of a body, all of the same stuff.
#pragma once
#include <string_view>
#include <vector>

#include "platform/physics/RigidShape.h"

class ShapeMaker {
public:
    // From a shape of an object definition, or from the material of a line.
    template <class Description>
    explicit ShapeMaker(const Description& of)
        : ShapeMaker(of.materialName, {of.collisionCategory, of.collisionMask, of.sensorCategory,
                                       of.sensorMask, of.fluidCategory, of.fluidMask}) {}

    RigidShape Circle(Point centre, double radius) const;
    RigidShape Convex(std::vector<Point> corners) const;
    // Cuts an outline into triangles and appends them. False when it can't be cut.
    bool AddTriangles(const std::vector<Point>& outline, std::vector<RigidShape>& shapes) const;

private:
    ShapeMaker(std::string_view materialName, ShapeFilter meets);

    ShapeMaterial material;
    ShapeFilter filter;
    std::optional<FluidProperties> fluid;
};
