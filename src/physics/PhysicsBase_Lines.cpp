// The bodies of a level's lines: solid polygons, ground and ceilings.
#include <optional>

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

constexpr double groundThickness = 20;

// Shapes about the centre of the points that they were made from.
struct Solid {
    Point centre;
    std::vector<RigidShape> shapes;
};

Points GetPoints(const EdLine& line) {
    const Points curve = line.IsSpline() ? EdLine::GetCatmullRomPointsList(line.points) : Points{};
    return curve.empty() ? line.points : curve;
}

// Moves the points so that their mean lies at the origin, and tells where it lay.
Point Centre(Points& points) {
    Point sum;
    for (Point point : points) sum = sum + point;
    const Point centre = sum / double(points.size());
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
    Solid solid{Centre(points), {}};
    if (!maker.AddTriangles(points, solid.shapes))
        Utils::traceerror("object failed triangulating: ", double(points.size()));
    return solid;
}

// Quads between the starts of the segments that run to the right: so the last segment has none.
std::optional<Solid> MakeStrip(const Points& points, double depth, const ShapeMaker& maker) {
    Points starts;
    for (size_t i = 0; i + 1 < points.size(); ++i)
        if (points[i + 1].x > points[i].x) starts.push_back(points[i]);
    if (starts.empty()) return std::nullopt;

    Solid solid{Centre(starts), {}};
    const Point down{0, depth};
    for (size_t i = 0; i + 1 < starts.size(); ++i)
        solid.shapes.push_back(
            maker.Convex({starts[i], starts[i + 1], starts[i + 1] + down, starts[i] + down}));
    return solid;
}

std::optional<Solid> MakeSolid(const EdLine& line, const PolyMaterial& material) {
    const std::string& kind = material.initType;
    if (kind == "poly") return MakePolygon(GetPoints(line), ShapeMaker(material));
    if (kind == "surface") return MakeStrip(GetPoints(line), groundThickness, ShapeMaker(material));
    if (kind == "ceiling") return MakeStrip(GetPoints(line), -groundThickness, ShapeMaker(material));
    return std::nullopt;
}

void AddLine(EdLine& line, const PolyMaterial& material, bool makeObject) {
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
