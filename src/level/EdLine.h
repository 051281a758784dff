// A line or polygon of a level: ground, scenery, a path, an area. Its parameters name its material.
//
// Nothing that is worked out follows a later change of the points: who changes them asks again.
#pragma once
#include <optional>
#include <string>
#include <vector>

#include "core/Rectangle.h"
#include "level/EditableObjectBase.h"

class EdLine : public EditableObjectBase {
public:
    using Points = std::vector<Point>;

    static constexpr const char* PRIMITIVE_LINE = "line";
    static constexpr const char* PRIMITIVE_RECTANGLE = "rectangle";  // four points that the editor keeps so
    static constexpr double standardTextureScale = 0.006;            // texture units for one of the world

    EdLine();  // with the parameters of PolyDefs

    void AddPoint(double x, double y) { points.push_back({x, y}); }
    void SetPointArray(Points list) { points = std::move(list); }
    Point& GetPoint(int i) { return points.at(size_t(i)); }
    const Point& GetPoint(int i) const { return points.at(size_t(i)); }
    int GetNumPoints() const { return int(points.size()); }
    // As its material says. One without a material is nothing yet, and so no polygon.
    bool IsOpen() const;
    bool IsPath() const;
    double DistBetweenPoints(int i, int j) const;  // 0 when one of them isn't there

    // Its points, or the smooth curve through them if it is a spline of at least four. Round an area, a point
    // that repeats counts once.
    Points GetCurve(bool closed) const;
    // The shape by which it is drawn, hit and solid: as a polygon, and as the surface of ground or a ceiling.
    // Where that turns back to the left it rises or falls upright.
    Points GetOutline() const { return GetCurve(true); }
    Points GetGround() const;
    // The other side of the earth that is solid along the surface, point by point: below ground, and above a
    // ceiling. GetEarth goes round it all, or round the polygon.
    Points GetFarSide() const;
    Points GetEarth() const;

    // Fills triangleList and uvList with the area; the texture is fixed to the world.
    void DoTriangulation(double textureScale = standardTextureScale);
    // Fills lineTriangleList and lineUvList with a strip along every edge: above one that runs to the right.
    void MakeLineTriangleList(double width);

    // The smooth curve through the points, at t from 0 to 1. It needs four: a line with fewer stays straight.
    Point GetPointOnCatmullRom(double t, bool closed) const;
    static constexpr size_t samplesPerPoint = 4;  // where the curve becomes a row of points

    // The whole length. Fills segmentLengths and segmentRatios.
    double CalculateLength(bool closed = false);

    // The point at t, from 0 to 1: by length, or with the same share of t for every segment.
    Point GetInterpolatedPoint_SegmentRatio(double t, bool closed, bool spline = false);
    Point GetInterpolatedPoint_EqualSpacing(double t, bool closed, bool spline = false) const;

    Point CalculateCentre() const;  // the mean of the points
    void CalcBoundingRectangle();

    // Of a line of two points: nearer to it than 2. Refreshes boundingRectangle.
    bool PointInPoly(double x, double y);
    // Nearer than the tolerance to an edge, the closing one too.
    bool PointOnLine(double x, double y, double tolerance = 1) const;

    std::string GetParameterListForExport() const;

    // A copy with the same id, without what has been worked out but the bounds.
    std::shared_ptr<EdLine> Clone() const;
    std::shared_ptr<EditableObjectBase> Duplicate() const override { return CopyBaseToDuplicate(Clone()); }

    void MoveBy(double dx, double dy) override;
    void XFlip(double w) override;  // keeps the way round in which the points run
    Point GetCentreHandle() const override { return CalculateCentre(); }
    std::string GetEditorHoverName() const override { return "LINE: " + id; }

    int index = 0;  // its place in the level's list, while the editor draws
    int type = 0;   // only those of type 0 get bodies
    Points points;
    std::string primitiveType = PRIMITIVE_LINE;
    double centrex = 0, centrey = 0;  // the origin of its body

    Points triangleList, uvList;  // three points a triangle, and their places in the texture
    Points lineTriangleList, lineUvList;
    std::optional<Rectangle> boundingRectangle;
    std::vector<double> segmentLengths, segmentRatios;

    // Dormant: nothing in the game calls these.
    void SetPoint(int i, double x, double y) { GetPoint(i) = {x, y}; }
    void SetPointX(int i, double x) { GetPoint(i).x = x; }
    void SetPointY(int i, double y) { GetPoint(i).y = y; }

    // The smooth curve through any points; (0, 0) for fewer than four.
    static Point GetPointOnCatmullRom_Points(const Points& list, double t, bool closed);
    // The closed curve as a polygon; empty for fewer than four points. Rounding can add a last corner that
    // lies on the first.
    static Points GetCatmullRomPointsList(const Points& list);

    // Grows a rectangle until the point lies in it or on its right or bottom edge.
    static void inflateRectByPoint(Rectangle& rectangle, Point point);
};
