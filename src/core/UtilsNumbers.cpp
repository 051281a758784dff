// Mapping and limiting of numbers, distances and angles.
#include <algorithm>
#include <cmath>
#include <numbers>

#include "core/Utils.h"

namespace {

constexpr double fullTurn = 2 * std::numbers::pi;

// What is no number comes last.
bool IsSmaller(double a, double b) {
    return a < b || (std::isnan(b) && !std::isnan(a));
}

}  // namespace

double Utils::ScaleTo(double outA, double outB, double inA, double inB, double v) {
    const double fraction = (1 / (inB - inA)) * (v - inA);
    return (outB - outA) * fraction + outA;
}

double Utils::ScaleToPreLimit(double outA, double outB, double inA, double inB, double v) {
    return inB == inA ? outA : ScaleTo(outA, outB, inA, inB, LimitNumber(inA, inB, v));
}

double Utils::ScaleToAndLimit(double outA, double outB, double inA, double inB, double v) {
    return LimitNumber(outA, outB, ScaleTo(outA, outB, inA, inB, v));
}

// Not std::clamp: some callers give the ends in the wrong order, and then the upper one holds.
double Utils::LimitNumber(double min, double max, double v) {
    if (v < min) v = min;
    return v > max ? max : v;
}

double Utils::MoveNumberAtoB(double v, double target, double step) {
    return v < target ? std::min(v + step, target) : std::max(v - step, target);
}

int Utils::AddIntAndLoop(int min, int max, int v, int add) {
    const int size = max - min + 1;
    v += add;
    if (v > max) v -= size;
    return v < min ? v + size : v;
}

double Utils::LoopNumber(double min, double max, double v) {
    const double size = std::trunc(max - min + 1);
    if (v > max) v -= size;
    return v < min ? v + size : v;
}

double Utils::DistBetweenPoints(double x1, double y1, double x2, double y2) {
    return std::sqrt(Dist2BetweenPoints(x1, y1, x2, y2));
}

double Utils::Dist2BetweenPoints(double x1, double y1, double x2, double y2) {
    return (x2 - x1) * (x2 - x1) + (y2 - y1) * (y2 - y1);
}

double Utils::LineLength(double x1, double y1, double x2, double y2) {
    return DistBetweenPoints(x1, y1, x2, y2);
}

double Utils::DotProductAng(double angle1, double angle2) {
    return DotProduct(std::cos(angle1), std::sin(angle1), std::cos(angle2), std::sin(angle2));
}

double Utils::CrossProductAng(double angle1, double angle2) {
    return CrossProduct(std::cos(angle1), std::sin(angle1), std::cos(angle2), std::sin(angle2));
}

bool Utils::SideOfLine(double x1, double y1, double x2, double y2, double x, double y) {
    return CrossProduct(x2 - x1, y2 - y1, x - x1, y - y1) >= 0;
}

double Utils::DegToRad(double degrees) {
    return fullTurn / 360 * degrees;
}

double Utils::RadToDeg(double radians) {
    return 360 / fullTurn * radians;
}

double Utils::NormalizeRot(double angle) {
    if (!std::isfinite(angle)) return 0;
    if (std::abs(angle) > 100 * fullTurn) angle = std::fmod(angle, fullTurn);
    while (angle < 0) angle += fullTurn;
    while (angle > fullTurn) angle -= fullTurn;
    return angle;
}

double Utils::NormalizeRot180(double angle) {
    angle = NormalizeRot(angle);
    return angle > std::numbers::pi ? angle - fullTurn : angle;
}

Point& Utils::RotatePoint(Point& point, double angle) {
    const double sine = std::sin(angle), cosine = std::cos(angle);
    return point = {point.x * cosine - point.y * sine, point.x * sine + point.y * cosine};
}

Rectangle Utils::RectangleFromCoords(double x1, double y1, double x2, double y2) {
    return {std::min(x1, x2), std::min(y1, y2), std::abs(x2 - x1) + 1, std::abs(y2 - y1) + 1};
}

int Utils::NearestSuperiorPow2(int n) {
    int power = 2;
    while (power < n && power < 8192) power *= 2;
    return power;
}

double Utils::DP1(double value) {
    return std::ceil(value * 10) / 10;
}

double Utils::DP2(double value) {
    return std::ceil(value * 100) / 100;
}

int Utils::bsearch(std::vector<double>& list, double value) {
    std::ranges::sort(list, IsSmaller);
    const auto found = std::ranges::lower_bound(list, value, IsSmaller);
    return found != list.end() && *found == value ? int(found - list.begin()) : -1;
}

void Utils::qsort(std::vector<double>& list, int first, int last) {
    first = std::max(first, 0);
    last = std::min(last, int(list.size()) - 1);
    if (first < last) std::sort(list.begin() + first, list.begin() + last + 1, IsSmaller);
}

Matrix Utils::Matrix3DToMatrix(const Matrix3D& matrix) {
    const auto& m = matrix.m;
    return {m[0], m[1], m[4], m[5], m[12], m[13]};
}

Point Utils::Matrix3DTransformPoint(const Matrix3D& matrix, Point point) {
    return matrix.Apply(point.x, point.y);
}

Rectangle Utils::Matrix3DTransformRectangle(const Matrix3D& matrix, const Rectangle& rectangle) {
    const Point first = Matrix3DTransformPoint(matrix, {rectangle.x, rectangle.y});
    const Point last = Matrix3DTransformPoint(matrix, {rectangle.Right(), rectangle.Bottom()});
    return {first.x, first.y, last.x - first.x, last.y - first.y};
}

double Utils::GetScaleFromMatrix(const Matrix& matrix) {
    return std::hypot(matrix.a, matrix.b);
}

double Utils::GetRotFromMatrix(const Matrix& matrix) {
    return std::atan2(matrix.b, matrix.a);
}
