/*
 * Keeps the pieces picked for placing and finds guides through the corners of objects already in
 * the level. Editor_GetNearbyGuidelines refills the shared guideLines by comparing corners in
 * pairs, and SnapToObjects then takes the nearest vertical and the nearest horizontal guide as the
 * place to snap to.
 */
#include "EditorPackage/shell/EditorPieces.h"

#include <cmath>

#include "EditorPackage/shell/EditorLevel.h"
#include "core/Placement.h"
#include "objects/PhysObjs.h"

namespace {

constexpr int horizontal = 0, vertical = 1;
constexpr double tolerance = 3, guideReach = 100, snapRange = 20;

// The corners of an object's polygon shapes in the world, at scale 1.
std::vector<Point> GetCorners(const EdObj& obj) {
    const PhysObj* definition = obj.GetDefinition();
    if (!definition) return {};
    const Placement placement = Placement::InLevel({obj.x, obj.y}, obj.rot, 1, obj.isXFlipped);
    std::vector<Point> corners;
    for (const PhysObj_Body& body : definition->bodies)
        for (const PhysObj_Shape& shape : body.shapes)
            for (Point corner : shape.poly_points) corners.push_back(placement.Apply(corner) + body.pos);
    return corners;
}

// The guide runs through the other object's corner, not the reference. Corner (100, 50) and
// reference (130, 52) with range 50 differ by 2 in y and 30 in x: that gives a horizontal guide at
// y 50 from x 0 to 200, not level since 50 and 52 differ, and no vertical one.
void AddGuides(Point corner, Point reference, double range) {
    const double dx = std::abs(corner.x - reference.x), dy = std::abs(corner.y - reference.y);
    if (dy < tolerance && dx < range)
        EditorPieces::guideLines.emplace_back(corner.x - guideReach, corner.x + guideReach, corner.y,
                                              horizontal, std::floor(corner.y) == std::floor(reference.y));
    if (dx < tolerance && dy < range)
        EditorPieces::guideLines.emplace_back(corner.y - guideReach, corner.y + guideReach, corner.x,
                                              vertical, std::floor(corner.x) == std::floor(reference.x));
}

std::optional<double> FindNearestGuide(int type, double wanted) {
    std::optional<double> nearest;
    for (const PhysEd_GuideLine& guide : EditorPieces::guideLines) {
        const double at = type == horizontal ? guide.y0 : guide.x0;
        // On a tie the guide that was found first stays.
        if (guide.type == type && (!nearest || std::abs(at - wanted) < std::abs(*nearest - wanted)))
            nearest = at;
    }
    return nearest;
}

}  // namespace

PhysEd_GuideLine::PhysEd_GuideLine(double from, double to, double at, int guideType, bool isLevel)
    : x0(from), x1(to), y0(at), y1(at), type(guideType), level(isLevel) {
    // The values are set as for a horizontal guide, and a vertical one swaps the axes: from 0, to
    // 200, at 50 becomes x 50 with y from 0 to 200.
    if (type == horizontal) return;
    std::swap(x0, y0);
    std::swap(x1, y1);
}

const PhysObj* EditorPieces::Piece::GetDefinition() const {
    return id >= 0 && id < PhysObjs::objectDefs.GetNum() ? PhysObjs::objectDefs.GetByIndex(id) : nullptr;
}

void EditorPieces::AddCurrentPiece(int id, double rot, double xoff, double yoff, double origx, double origy,
                                   const std::string& initParams) {
    currentPieceList.push_back({id, rot, xoff, yoff, origx, origy, 1, initParams});
}

void EditorPieces::Editor_GetNearbyGuidelines(const EdObj* obj, double x, double y, double range) {
    const std::vector<Point> references = obj ? GetCorners(*obj) : std::vector<Point>{{x, y}};
    // The list is shared, so each call, also one made by SnapToObjects, replaces the guides of the
    // last.
    guideLines.clear();
    for (const auto& other : EditorLevel::GetCurrentLevelInstances()) {
        // An object would always line up with its own corners. Without an object nothing is left
        // out.
        if (other.get() == obj) continue;
        for (Point corner : GetCorners(*other))
            for (Point reference : references) AddGuides(corner, reference, range);
    }
}

std::optional<Point> EditorPieces::SnapToObjects(double x, double y) {
    if (currentPieceList.size() != 1 || !currentPieceList[0].GetDefinition()) return std::nullopt;
    Editor_GetNearbyGuidelines(nullptr, x, y, snapRange);
    const auto snapX = FindNearestGuide(vertical, x), snapY = FindNearestGuide(horizontal, y);
    if (!snapX || !snapY) return std::nullopt;
    // The two guides may come from different corners: for the place (101, 49), corner (100, 60)
    // gives x 100 and corner (115, 50) gives y 50, so the piece snaps to (100, 50).
    return Point{*snapX, *snapY};
}
