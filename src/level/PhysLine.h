// An outline that can be edited point by point. The editor traces the shapes of objects with it.
#pragma once
#include <cstdint>
#include <string>
#include <utility>
#include <vector>

#include "core/CatmullRom.h"
#include "core/Point.h"
#include "core/Rectangle.h"
#include "level/ObjParameters.h"
#include "platform/Bitmap.h"

class PhysLine {
public:
    static constexpr const char* PRIMITIVE_LINE = "line";
    static constexpr const char* PRIMITIVE_RECTANGLE = "rectangle";
    static constexpr const char* PRIMITIVE_CIRCLE = "circle";

    std::string id;  // as the user typed it
    int type = 0;
    std::vector<Point> points;
    int fill = 0;
    double fillScaleX = 1, fillScaleY = 1;
    double centrex = 0, centrey = 0;
    bool fixed = true;
    std::string primitiveType = PRIMITIVE_LINE;
    ObjParameters objParameters;

    void AddPoint(double x, double y) { points.push_back({x, y}); }
    void SetPointArray(std::vector<Point> list) { points = std::move(list); }
    Point& GetPoint(int i) { return points.at(size_t(i)); }
    int GetNumPoints() const { return int(points.size()); }

    // Dormant: nothing in the game calls these.
    //
    // A copy of its own: moving its points leaves this one's where they are.
    PhysLine Clone() const { return *this; }

    // Grows a rectangle until the point lies in it or on its right or bottom edge.
    static void inflateRectByPoint(Rectangle& rectangle, Point point);

    // One unit at the first point, grown by all the others.
    void CalcBoundingRectangle();
    Rectangle boundingRectangle;

    // In an outline of two points: within 2 units of the line between them.
    bool PointInPoly(double px, double py);
    bool PointInConvexPoly(double px, double py) const;
    // Nearer than the tolerance to any edge, the closing one too.
    bool PointOnLine(double px, double py, double tolerance = 1) const;

    // The whole length, and the length and the share of each edge.
    double CalculateLength(bool closed = false);
    std::vector<double> segmentLengths, segmentRatios;

    // The point at t, from 0 to 1: by length along the edges; or with the same share of t for each edge,
    // straight or on a smooth curve.
    Point GetInterpolatedPoint1(double t, bool closed);
    Point GetInterpolatedPoint(double t, bool closed, bool spline = false) const;

    // The smooth curve needs four points.
    Point GetPointOnCatmullRom(double t, bool closed) const;
    static constexpr auto PointOnCurve = CatmullRom::PointOnCurve;
    double CalculateCatmullRomLength();
    double catmullRomLength = 0;
    void DrawCatmullRom(Bitmap& bitmap, uint32_t argb, double offsetX, double offsetY) const;
};
