// The bodies of a level's lines: solid polygons, ground and ceilings.
#include <optional>
#include <span>

#include "core/PointMath.h"
#include "core/Utils.h"
#include "level/Levels.h"
#include "level/PolyMaterials.h"
#include "objects/GameObjects.h"
#include "physics/LineObject.h"
#include "physics/Outline.h"
#include "physics/PhysObj_BodyUserData.h"
#include "physics/PhysObj_Material.h"
#include "physics/PhysicsBase.h"
#include "physics/ShapeMaker.h"
#include "shell/Game.h"

namespace {

using Points = std::vector<Point>;

// Shapes about the centre of the points that they were made from.
struct Solid {
    Point centre;
    std::vector<RigidShape> shapes;
};

// Moves the points so that the mean of the first ones lies at the origin, and tells where it lay.
Point Centre(Points& points, size_t count) {
    Point sum;
    for (Point point : std::span(points).first(count)) sum = sum + point;
    const Point centre = sum / double(count);
    for (Point& point : points) point = point - centre;
    return centre;
}

void ReportPolygon(std::string_view fault, const Points& p) {
    Utils::traceerror("ERROR poly isn't ", fault);
    Utils::traceerror("points ", p[0].x, " ", p[0].y, "  ", p[1].x, " ", p[1].y, "  ", p[2].x, " ", p[2].y);
}

std::optional<Solid> MakePolygon(Points points, const ShapeMaker& maker) {
    if (points.size() < 3) return std::nullopt;
    if (!Outline::IsClockwise(points) || !Outline::IsSimple(points)) {
        ReportPolygon(Outline::IsClockwise(points) ? "Simple" : "clockwise", points);
        return std::nullopt;
    }
    Solid solid{Centre(points, points.size()), {}};
    if (!maker.AddTriangles(points, solid.shapes))
        Utils::traceerror("object failed triangulating: ", double(points.size()));
    return solid;
}

// A quad for each segment of a line that runs to the right.
std::optional<Solid> MakeStrip(const EdLine& line, const ShapeMaker& maker) {
    Points points = line.GetGround(), farSide = line.GetFarSide();
    if (points.empty() || points.front().x == points.back().x) return std::nullopt;
    Solid solid{Centre(points, points.size() - 1), {}};
    for (Point& point : farSide) point = point - solid.centre;
    for (size_t i = 0; i + 1 < points.size(); ++i)
        if (points[i].x < points[i + 1].x)
            solid.shapes.push_back(maker.Convex({points[i], points[i + 1], farSide[i + 1], farSide[i]}));
    return solid;
}

std::optional<Solid> MakeSolid(const EdLine& line, const PolyMaterial& material) {
    const std::string& kind = material.initType;
    if (kind == "poly") return MakePolygon(line.GetOutline(), ShapeMaker(material));
    if (kind == "surface" || kind == "ceiling") return MakeStrip(line, ShapeMaker(material));
    return std::nullopt;
}

void AddLine(EdLine& line, const PolyMaterial& material, bool makeObject) {
    line.centrex = line.centrey = 0;
    if (material.initType == "nophysics" && makeObject)
        InitPhysicsLineObject(GameObjects::AddObj(0, 0, 0), line);
    std::optional<Solid> solid = MakeSolid(line, material);
    if (!solid) return;

    line.centrex = solid->centre.x;
    line.centrey = solid->centre.y;
    const BodyType type = material.fixed ? BodyType::Static : BodyType::Dynamic;
    const auto body = std::make_shared<RigidBody>(type, solid->centre, 0, std::move(solid->shapes));
    body->callbackType = PhysicsBase::phys_cbtype_default;
    PhysicsBase::GetPhysicsSpace()->Add(body);
    if (!makeObject) {
        body->userData = Game::GetPhysMaterialByName(material.materialName);
        return;
    }
    GameObj& go = GameObjects::AddObj(line.centrex, line.centrey, 0);
    body->userData = PhysObj_BodyUserData{"", "wall", go.listIndex, &go, nullptr};
    InitPhysicsLineObject_Engine(go, line, body);
}

}  // namespace

void PhysicsBase::InitLines(bool makeObjects) {
    const Level* level = Levels::GetCurrent();
    if (!level) return;
    for (const auto& line : level->lines) {
        if (line->type != 0) continue;
        if (const PolyMaterial* material = line->GetCurrentPolyMaterial())
            AddLine(*line, *material, makeObjects);
        else
            Utils::traceerror("ERROR, missing line material: ",
                              line->objParameters.GetValueString("line_material"));
    }
}
