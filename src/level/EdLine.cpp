/*
 * Works out what a line looks like and where it is hit: the filled triangles, the strip along its
 * edges, the bounds and the hit tests. These start from GetOutline, so a spline counts as its
 * smooth curve, while the centre, moves and flips work on the points themselves. The results of
 * drawing go into the line's own lists, and both makers of triangles begin by emptying theirs.
 */
#include "level/EdLine.h"

#include <algorithm>
#include <cmath>
#include <numbers>

#include "core/Triangulate.h"
#include "core/Utils.h"
#include "level/PolyDefs.h"
#include "level/PolyMaterials.h"
#include "level/Polyline.h"

namespace {

EdLine::Points Scaled(EdLine::Points points, double factor) {
    for (Point& point : points) point = {point.x * factor, point.y * factor};
    return points;
}

// The angle in which an edge faces: upward for one that runs to the right.
double GetFacing(Point from, Point to) {
    // Since y grows downward, an edge from (0, 0) to (10, 0) has the angle 0 and faces at -pi/2,
    // which Stepped turns into a smaller y.
    return std::atan2(to.y - from.y, to.x - from.x) - std::numbers::pi / 2;
}

Point Stepped(Point from, double angle, double distance) {
    return {from.x + std::cos(angle) * distance, from.y + std::sin(angle) * distance};
}

}  // namespace

EdLine::EdLine() : EditableObjectBase("line") {
    // The two lists of PolyDefs run in parallel, so every name needs a default at the same index.
    for (size_t i = 0; i < PolyDefs::instanceParams.size(); ++i)
        objParameters.Add(PolyDefs::instanceParams[i], PolyDefs::instanceParamsDefaults[i]);
}

bool EdLine::IsOpen() const {
    const PolyMaterial* material = GetCurrentPolyMaterial();
    return !material || material->IsOpen();
}

bool EdLine::IsPath() const {
    const PolyMaterial* material = GetCurrentPolyMaterial();
    return material && material->IsPath();
}

double EdLine::DistBetweenPoints(int i, int j) const {
    // GetPoint throws for an index out of range, a negative one too, so both ends are checked
    // first.
    if (std::min(i, j) < 0 || std::max(i, j) >= GetNumPoints()) return 0;
    return Utils::DistBetweenPoints(GetPoint(i).x, GetPoint(i).y, GetPoint(j).x, GetPoint(j).y);
}

void EdLine::DoTriangulation(double textureScale) {
    triangleList.clear();
    if (points.size() < 3) return;
    const Points outline = GetOutline();
    const auto triangles = Triangulate::process(Polyline::GetCorners(outline));
    if (!triangles) Utils::traceerror("object failed triangulating: ", double(outline.size()));
    // When triangulating fails, the outline itself stands in, read three points at a time. The cut
    // to a multiple of three then drops what makes no whole triangle: 8 points leave 6.
    triangleList = triangles.value_or(outline);
    triangleList.resize(triangleList.size() / 3 * 3);
    uvList = Scaled(triangleList, textureScale);
}

void EdLine::MakeLineTriangleList(double width) {
    lineTriangleList.clear();
    if (points.size() < 3) return;

    const Points outline = GetOutline();
    for (size_t i = 0; i < outline.size(); ++i) {
        const Point from = outline[i], to = outline[(i + 1) % outline.size()];
        const double facing = GetFacing(from, to);
        const double nextFacing = GetFacing(to, outline[(i + 2) % outline.size()]);
        const Point outerFrom = Stepped(from, facing, width), outerTo = Stepped(to, facing, width);
        lineTriangleList.insert(lineTriangleList.end(), {from, outerFrom, outerTo, from, outerTo, to});
        // Where the next edge faces at a greater angle, the two strips part at the corner and a
        // wedge fills the gap. With a width of 5, (0, 0) to (10, 0) to (10, 10) turns from -pi/2
        // to 0, and the wedge is (10, 0), (15, 0), (10, -5).
        if (nextFacing > facing)
            lineTriangleList.insert(lineTriangleList.end(), {to, Stepped(to, nextFacing, width), outerTo});
    }
    lineUvList = Scaled(lineTriangleList, standardTextureScale);
}

Point EdLine::CalculateCentre() const {
    // Without points the mean would divide by zero.
    if (points.empty()) return {};
    Point sum;
    for (const Point& point : points) sum = {sum.x + point.x, sum.y + point.y};
    return {sum.x / GetNumPoints(), sum.y / GetNumPoints()};
}

void EdLine::CalcBoundingRectangle() {
    boundingRectangle = Polyline::GetBounds(GetOutline());
}

void EdLine::inflateRectByPoint(Rectangle& rectangle, Point point) {
    Polyline::Inflate(rectangle, point);
}

bool EdLine::PointInPoly(double x, double y) {
    if (points.size() == 2) return PointOnLine(x, y, 2);
    // The bounds are a by-product here: Contains is given the outline alone, and a line of two
    // points returns before they are refreshed.
    CalcBoundingRectangle();
    return Polyline::Contains(GetOutline(), {x, y});
}

bool EdLine::PointOnLine(double x, double y, double tolerance) const {
    return Polyline::IsNear(GetOutline(), {x, y}, tolerance);
}

std::string EdLine::GetParameterListForExport() const {
    return JoinParameters(PolyDefs::instanceParams);
}

std::shared_ptr<EdLine> EdLine::Clone() const {
    // What isn't named here keeps the default of a new line, so a new field has to be added to
    // last through a copy. The offsets and the switch name follow in CopyBaseToDuplicate.
    auto copy = std::make_shared<EdLine>();
    copy->id = id;
    copy->objParameters = objParameters;
    copy->type = type;
    copy->points = points;
    copy->primitiveType = primitiveType;
    copy->centrex = centrex;
    copy->centrey = centrey;
    copy->boundingRectangle = boundingRectangle;
    return copy;
}

void EdLine::MoveBy(double dx, double dy) {
    for (Point& point : points) point = {point.x + dx, point.y + dy};
}

void EdLine::XFlip(double w) {
    // Mirroring alone would make a line that runs to the right run to the left, and its strip
    // would change sides. With w = 100, x of 10 and 30 become 70 and 90, in that order.
    std::ranges::reverse(points);
    for (Point& point : points) point.x = w - point.x;
}
