// A polygon or an open line of segments, with a name and a kind.
//
// Dormant: nothing in the game calls this.
#pragma once
#include <cstdint>
#include <optional>
#include <string>
#include <string_view>
#include <vector>

#include "core/CatmullRom.h"
#include "core/Line.h"
#include "core/Point.h"
#include "core/Rectangle.h"
#include "platform/Bitmap.h"

class Poly {
public:
    static constexpr int polytype_PATH = 0, polytype_WALL = 1, polytype_TRIGGER = 2, polytype_ZONE = 3,
                         polytype_OVERLAY = 4, polytype_FLOOR = 5, polytype_CEILING = 6;

    // Begins at a point; AddLine goes on from there and Finish closes it or leaves it open.
    Poly(std::string newName, int newType, double x, double y);
    void AddLine(double x0, double y0, double x1, double y1);
    void Finish(bool close);

    // An open line through the points.
    static Poly MakeSplineFromPointList(const std::vector<Point>& points);

    static std::vector<const Poly*> FindAllByType(int type, const std::vector<Poly>& list);
    // None, or -1, when there isn't one.
    static const Poly* FindByName(std::string_view name, const std::vector<Poly>& list);
    static int FindIndexByName(std::string_view name, const std::vector<Poly>& list);

    // Moves everything so that the first point lies at 0, 0. Directions stay right, rectangles become stale.
    void OffsetFromStartPoint();

    int GetNumPoints() const { return int(pointList.size()); }
    int GetNumLines() const { return int(lineList.size()); }
    Point GetPoint(int i) const { return pointList.at(size_t(i)); }
    Line& GetLine(int i) { return lineList.at(size_t(i)); }
    Point GetPointNormal(int line) const;

    // The smooth curve through the points, at t from 0 to 1. It needs four points.
    Point GetPointOnCatmullRom(double t) const;
    static constexpr auto PointOnCurve = CatmullRom::PointOnCurve;
    double CalculateCatmullRomLength();
    double GetCatmullRomLength() const { return catmullRomLength; }  // as last calculated
    void DrawCatmullRom(Bitmap& bitmap, uint32_t argb, double offsetX, double offsetY) const;

    std::string name;
    int type;
    bool active = true;
    bool closed = false;
    std::vector<Point> pointList;
    std::vector<Line> lineList;
    std::optional<Rectangle> boundingRectangle;  // none before the first line

private:
    double catmullRomLength = 0;
};
