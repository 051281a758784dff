#include "physics/ShapeMaker.h"

#include <utility>

#include "core/Triangulate.h"
#include "level/Polyline.h"
#include "physics/PhysObj_Material.h"
#include "physics/PhysicsBase.h"
#include "shell/Game.h"

ShapeMaker::ShapeMaker(std::string_view materialName, ShapeFilter meets)
    : material(Game::GetPhysMaterialByName(materialName).MakeEngineMaterial()), filter(meets) {
    if (filter.fluidGroup != 0) fluid = PhysicsBase::fluidProperties;
}

RigidShape ShapeMaker::Circle(Point centre, double radius) const {
    RigidShape shape = RigidShape::Circle(centre, radius, material, filter);
    shape.fluid = fluid;
    return shape;
}

RigidShape ShapeMaker::Convex(std::vector<Point> corners) const {
    RigidShape shape = RigidShape::Polygon(std::move(corners), material, filter);
    shape.fluid = fluid;
    return shape;
}

bool ShapeMaker::AddTriangles(const std::vector<Point>& outline, std::vector<RigidShape>& shapes) const {
    const auto corners = Triangulate::process(Polyline::GetCorners(outline));
    if (!corners) return false;
    for (auto first = corners->begin(); first != corners->end(); first += 3)
        shapes.push_back(Convex({first, first + 3}));
    return true;
}
