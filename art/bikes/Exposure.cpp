/*
 * Draws triangles into a grid with a nearness test, but stores in each grain which place it shows
 * instead of a colour. The constructor projects all points, fits the grid around them and then
 * exposes part by part. Callers take a grain from At and let PlaceOf, SpotOf or NormalOf blend the
 * triangle's corners by the stored shares. The model is held by reference, so it must outlive this
 * object and stay unchanged.
 */
#include "art/bikes/Exposure.h"

#include <algorithm>

namespace {

std::vector<Vector3> NormalsOf(const Skin& skin) {
    std::vector<Vector3> normals(skin.points.size());
    for (const auto& triangle : skin.triangles) {
        const Vector3 a = skin.points[size_t(triangle[0].point)];
        // The cross product keeps its length, twice the triangle's area, so large triangles weigh
        // more in the normal of a shared point.
        const Vector3 normal =
            Cross(skin.points[size_t(triangle[1].point)] - a, skin.points[size_t(triangle[2].point)] - a);
        for (const Skin::Corner& corner : triangle)
            normals[size_t(corner.point)] = normals[size_t(corner.point)] + normal;
    }
    for (Vector3& normal : normals) normal = Unit(normal);
    return normals;
}

}  // namespace

Exposure::Exposure(const std::vector<Part>& model, const std::function<Projected(Vector3)>& project,
                   double grainSize, int margin)
    : size(grainSize), parts(model) {
    std::vector<std::vector<Projected>> pictures;
    double right = -1e9, bottom = -1e9;
    left = top = 1e9;
    for (const Part& part : parts) {
        auto& picture = pictures.emplace_back();
        for (Vector3 point : part.skin.points) {
            const Projected& p = picture.emplace_back(project(point));
            left = std::min(left, p.x), top = std::min(top, p.y);
            right = std::max(right, p.x), bottom = std::max(bottom, p.y);
        }
        normals.push_back(NormalsOf(part.skin));
    }
    left -= margin * size, top -= margin * size;
    // `left` has already moved out, so the division counts one margin and the sum adds the other.
    // A model 10 wide, with grains of 0.25 and a margin of 3, gets 43 + 3 + 2 = 48 columns.
    width = int((right - left) / size) + margin + 2, height = int((bottom - top) / size) + margin + 2;
    grains.resize(size_t(width) * size_t(height));
    for (size_t part = 0; part < parts.size(); ++part) Expose(int(part), pictures[part]);
}

void Exposure::Expose(int part, const std::vector<Projected>& points) {
    const auto& triangles = parts[size_t(part)].skin.triangles;
    for (size_t k = 0; k < triangles.size(); ++k) {
        Projected p[3];
        for (size_t i = 0; i < 3; ++i) {
            p[i] = points[size_t(triangles[k][i].point)];
            // Taking off a half puts whole numbers on the middles of the grains.
            p[i].x = (p[i].x - left) / size - 0.5, p[i].y = (p[i].y - top) / size - 0.5;
        }
        // The sign depends on which way round the corners run and cancels out in the shares, so
        // both sides of a triangle are drawn. Seen edge-on, it has no area to divide by and is
        // skipped.
        const double area = (p[1].x - p[0].x) * (p[2].y - p[0].y) - (p[2].x - p[0].x) * (p[1].y - p[0].y);
        if (std::abs(area) < 1e-9) continue;
        // How the shares of the second and third corner grow to the right and downward.
        const double bx = (p[2].y - p[0].y) / area, by = (p[0].x - p[2].x) / area;
        const double cx = (p[0].y - p[1].y) / area, cy = (p[1].x - p[0].x) / area;
        const double toSecond = p[1].nearness - p[0].nearness, toThird = p[2].nearness - p[0].nearness;
        const auto [minX, maxX] = std::minmax({p[0].x, p[1].x, p[2].x});
        const auto [minY, maxY] = std::minmax({p[0].y, p[1].y, p[2].y});
        for (int y = int(std::ceil(minY)); y <= int(maxY); ++y) {
            for (int x = int(std::ceil(minX)); x <= int(maxX); ++x) {
                const double b = (x - p[0].x) * bx + (y - p[0].y) * by,
                             c = (x - p[0].x) * cx + (y - p[0].y) * cy;
                if (b < 0 || c < 0 || b + c > 1) continue;
                const double nearness = p[0].nearness + b * toSecond + c * toThird;
                Grain& grain = grains[size_t(y) * size_t(width) + size_t(x)];
                // At equal nearness the earlier triangle stays. An empty grain holds minus
                // infinity and gives way.
                if (nearness <= grain.nearness) continue;
                // What is shown larger fills more of the picture.
                const double scale = p[0].scale * (1 - b - c) + p[1].scale * b + p[2].scale * c;
                // Halfway in the picture between a first corner of scale 1 and a second of scale
                // 3, b turns from 0.5 into 0.5 * 3 / 2 = 0.75.
                grain = {nearness, part, int(k), b * p[1].scale / scale, c * p[2].scale / scale};
            }
        }
    }
}

bool Exposure::Hides(Projected point) const {
    const double x = (point.x - left) / size - 0.5, y = (point.y - top) / size - 0.5;
    const int column = int(x), row = int(y);
    if (x < 0 || y < 0 || column + 1 >= width || row + 1 >= height) return false;
    // Weighing the four grains around the point keeps the edge of a shadow straight.
    const double right = x - column, low = y - row;
    // Empty grains hide nothing. If only the two left grains are nearer, `right` 0.3 gives a
    // weight of 0.7 and the point is hidden; 0.6 gives 0.4 and it isn't.
    const auto hidden = [&](int dx, int dy) { return At(column + dx, row + dy).nearness > point.nearness; };
    return (hidden(0, 0) * (1 - right) + hidden(1, 0) * right) * (1 - low) +
               (hidden(0, 1) * (1 - right) + hidden(1, 1) * right) * low >
           0.5;
}

// Needs a grain that shows something: an empty one has part -1, which lies outside the list. The
// same holds for SpotOf and NormalOf.
Vector3 Exposure::PlaceOf(const Grain& grain) const {
    const Skin& skin = parts[size_t(grain.part)].skin;
    const auto& [a, b, c] = skin.triangles[size_t(grain.triangle)];
    return skin.points[size_t(a.point)] * (1 - grain.b - grain.c) + skin.points[size_t(b.point)] * grain.b +
           skin.points[size_t(c.point)] * grain.c;
}

Spot Exposure::SpotOf(const Grain& grain) const {
    const Skin& skin = parts[size_t(grain.part)].skin;
    const auto& [a, b, c] = skin.triangles[size_t(grain.triangle)];
    const double first = 1 - grain.b - grain.c;
    return {a.u * first + b.u * grain.b + c.u * grain.c, a.v * first + b.v * grain.b + c.v * grain.c,
            skin.rest[size_t(a.point)] * first + skin.rest[size_t(b.point)] * grain.b +
                skin.rest[size_t(c.point)] * grain.c};
}

Vector3 Exposure::NormalOf(const Grain& grain) const {
    const auto& [a, b, c] = parts[size_t(grain.part)].skin.triangles[size_t(grain.triangle)];
    const auto& own = normals[size_t(grain.part)];
    // A blend of unit vectors that differ is shorter than 1, hence the second Unit.
    return Unit(own[size_t(a.point)] * (1 - grain.b - grain.c) + own[size_t(b.point)] * grain.b +
                own[size_t(c.point)] * grain.c);
}
