#include "core/Poly.h"

#include <algorithm>
#include <utility>

#include "core/Numbers.h"

namespace {

Rectangle Union(const Rectangle& a, const Rectangle& b) {
    const double x = std::min(a.x, b.x), y = std::min(a.y, b.y);
    return {x, y, std::max(a.Right(), b.Right()) - x, std::max(a.Bottom(), b.Bottom()) - y};
}

}  // namespace

Poly::Poly(std::string newName, int newType, double x, double y)
    : name(std::move(newName)), type(newType), pointList{{x, y}} {}

void Poly::AddLine(double x0, double y0, double x1, double y1) {
    const Line& line = lineList.emplace_back(x0, y0, x1, y1);
    pointList.push_back({x1, y1});
    boundingRectangle = boundingRectangle ? Union(*boundingRectangle, line.boundingRect) : line.boundingRect;
}

void Poly::Finish(bool close) {
    closed = close && !lineList.empty();
    if (!closed) return;
    const Line& first = lineList.front();
    const Line& last = lineList.back();
    const Line closing(last.x1, last.y1, first.x0, first.y0);
    boundingRectangle = Union(*boundingRectangle, closing.boundingRect);
    lineList.push_back(closing);
}

Poly Poly::MakeSplineFromPointList(const std::vector<Point>& points) {
    const Point start = points.empty() ? Point{} : points.front();
    Poly poly("", polytype_PATH, start.x, start.y);
    for (size_t i = 1; i < points.size(); ++i)
        poly.AddLine(points[i - 1].x, points[i - 1].y, points[i].x, points[i].y);
    poly.CalculateCatmullRomLength();
    return poly;
}

std::vector<const Poly*> Poly::FindAllByType(int type, const std::vector<Poly>& list) {
    std::vector<const Poly*> found;
    for (const Poly& poly : list)
        if (poly.type == type) found.push_back(&poly);
    return found;
}

const Poly* Poly::FindByName(std::string_view name, const std::vector<Poly>& list) {
    const int index = FindIndexByName(name, list);
    return index < 0 ? nullptr : &list[size_t(index)];
}

int Poly::FindIndexByName(std::string_view name, const std::vector<Poly>& list) {
    const auto found = std::ranges::find(list, name, &Poly::name);
    return found == list.end() ? -1 : int(found - list.begin());
}

void Poly::OffsetFromStartPoint() {
    const Point start = pointList.front();
    for (Point& point : pointList) point = {point.x - start.x, point.y - start.y};
    for (Line& line : lineList)
        line.x0 -= start.x, line.y0 -= start.y, line.x1 -= start.x, line.y1 -= start.y;
}

Point Poly::GetPointNormal(int line) const {
    const Line& found = lineList.at(size_t(line));
    return {found.nx, found.ny};
}

Point Poly::GetPointOnCatmullRom(double t) const {
    if (pointList.size() < 4) return {};
    const int last = int(pointList.size()) - 1;
    const int stretch = std::clamp(ToInt(last * t), 0, last);
    const auto at = [&](int offset) { return pointList[size_t(std::clamp(stretch + offset, 0, last))]; };
    return PointOnCurve(last * t - stretch, at(-1), at(0), at(1), at(2));
}

double Poly::CalculateCatmullRomLength() {
    catmullRomLength = CatmullRom::Length([this](double t) { return GetPointOnCatmullRom(t); });
    return catmullRomLength;
}

void Poly::DrawCatmullRom(Bitmap& bitmap, uint32_t argb, double offsetX, double offsetY) const {
    if (pointList.size() < 4) return;
    CatmullRom::Draw([this](double t) { return GetPointOnCatmullRom(t); }, bitmap, argb, offsetX, offsetY);
}
