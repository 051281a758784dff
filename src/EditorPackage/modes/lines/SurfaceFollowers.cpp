/*
 * Moves and turns objects along when a point of a "surface" line is dragged. It pairs the one or
 * two edges that meet at the point, as they are now, with what they will become, finds for each
 * object the edge that carries it, and applies the difference to the object. The line itself is
 * only read, so the caller moves the point afterwards. Objects that no edge carries stay
 * untouched.
 */
#include "EditorPackage/modes/lines/SurfaceFollowers.h"

#include <algorithm>
#include <cmath>
#include <vector>

#include "EditorPackage/view/PhysObjView.h"
#include "core/Utils.h"
#include "level/PolyMaterials.h"

namespace {

constexpr double reach = 20;  // world units above an edge's higher end and below its lower one

// Where its picture ends: the origin of a crate is its middle.
double GetFoot(const EdObj& obj) {
    // Without a definition the origin has to do as the foot.
    const PhysObj* definition = obj.GetDefinition();
    return definition ? obj.y + obj.scale * PhysObjView::GetBottom(*definition) : obj.y;
}

struct Edge {
    double GetAngle() const { return std::atan2(b.y - a.y, b.x - a.x); }
    double GetHeightAt(double t) const { return a.y + t * (b.y - a.y); }
    bool IsNear(double y) const { return y >= std::min(a.y, b.y) - reach && y <= std::max(a.y, b.y) + reach; }
    // Demanding a.x < b.x also keeps the width above 0, by which Follow divides.
    bool Carries(const EdObj& obj) const {
        return a.x < b.x && obj.x >= a.x && obj.x <= b.x && (IsNear(obj.y) || IsNear(GetFoot(obj)));
    }

    Point a, b;
};

struct ReshapedEdge {
    Edge before, after;
};

void Follow(EdObj& obj, const Edge& before, const Edge& after) {
    if (obj.objParameters.GetValueBoolean("take_surface_pos")) {
        // Take an edge from (0, 0) to (100, 0) whose end goes to (200, 40). An object at (25, -10)
        // has t = 0.25 and lands at x = 50, where the edge is at y = 10, so its y becomes 0.
        const double t = (obj.x - before.a.x) / (before.b.x - before.a.x);
        obj.x = std::min(after.a.x, after.b.x) + t * std::abs(after.b.x - after.a.x);
        obj.y = after.GetHeightAt(t) + (obj.y - before.GetHeightAt(t));
    }
    if (obj.objParameters.GetValueBoolean("take_surface_dir"))
        obj.TurnBy(Utils::RadToDeg(after.GetAngle() - before.GetAngle()));
}

}  // namespace

void UpdateObjectsWhichSnapToLines(const EdObjList& objects, const EdLine& line, int pointIndex,
                                   Point target) {
    const PolyMaterial* material = line.GetCurrentPolyMaterial();
    if (!material || material->initType != "surface") return;
    const Point point = line.GetPoint(pointIndex);
    std::vector<ReshapedEdge> edges;
    // An end of the line has just one edge. None is made between the last point and the first.
    if (pointIndex + 1 < line.GetNumPoints()) {
        const Point next = line.GetPoint(pointIndex + 1);
        edges.push_back({{point, next}, {target, next}});
    }
    if (pointIndex > 0) {
        const Point previous = line.GetPoint(pointIndex - 1);
        edges.push_back({{previous, point}, {previous, target}});
    }
    // Each goes with the edge on which it stood: a long drag can take it to where the other was.
    for (const auto& obj : objects) {
        // An object exactly at the point's x can fit both edges; the one to the next point is
        // listed first and takes it.
        const auto edge =
            std::ranges::find_if(edges, [&](const ReshapedEdge& e) { return e.before.Carries(*obj); });
        if (edge != edges.end()) Follow(*obj, edge->before, edge->after);
    }
}
