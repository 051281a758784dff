/*
 * Finds the box, in shares of the picture, in which two lists of draw calls differ.
 * ForEachDifference serves twice: first it pairs up whole calls, then the triangles within a pair
 * of calls that differ. The differing triangles gather in an Outline, still in mesh places, and
 * OnPicture carries that box through the call's constants to the picture. It all works on the
 * fillings kept in memory, so the GPU isn't asked.
 */
#include "platform/DrawCalls.h"

#include <algorithm>
#include <array>
#include <limits>

#include "core/Matrix.h"
#include "platform/display/Boxes.h"

namespace {

using Triangle = std::array<GpuVertex, 3>;

// Gives the corners by value, so two meshes that number their vertices differently can still have
// equal triangles. With firstIndex 6, triangle 2 is read from indices 12, 13 and 14. The filling
// must be there and long enough: nothing is checked here.
Triangle TriangleOf(const DrawCall& call, size_t number) {
    const uint16_t* corners = &call.filling->indices[size_t(call.firstIndex) + number * 3];
    const std::vector<GpuVertex>& vertices = call.filling->vertices;
    return {vertices[corners[0]], vertices[corners[1]], vertices[corners[2]]};
}

// Grows by the triangles that are added, in the places of their mesh.
struct Outline {
    // Starts inside out, so that the first corner sets all four sides.
    double left = std::numeric_limits<double>::infinity(), top = left, right = -left, bottom = -left;

    void Add(const Triangle& triangle) {
        for (const GpuVertex& corner : triangle) {
            left = std::min(left, double(corner.x)), right = std::max(right, double(corner.x));
            top = std::min(top, double(corner.y)), bottom = std::max(bottom, double(corner.y));
        }
    }
};

// Calls `visit(i, inFirst, inSecond)` for what two lists don't share. What ends both alike is left out, and
// the rest is compared number by number.
template <class IsSame, class Visit>
void ForEachDifference(size_t first, size_t second, const IsSame& isSame, const Visit& visit) {
    while (first > 0 && second > 0 && isSame(first - 1, second - 1)) --first, --second;
    // An insertion costs one visit when the rest is equal: of A B C and A X B C, the ends C and B
    // are dropped, A equals A, and only X is visited, as (1, false, true).
    for (size_t i = 0; i < std::max(first, second); ++i)
        if (i >= first || i >= second || !isSame(i, i)) visit(i, i < first, i < second);
}

// Leaves out the mesh and its triangles, which the callers compare by themselves.
bool DrawAlike(const DrawCall& a, const DrawCall& b) {
    return a.program == b.program && a.texture == b.texture && a.secondTexture == b.secondTexture &&
           a.alphaBlending == b.alphaBlending && a.format == b.format && a.constants == b.constants;
}

bool IsSameCall(const DrawCall& a, const DrawCall& b) {
    if (a.triangles != b.triangles || !DrawAlike(a, b)) return false;
    // The quick way: the same filling read from the same index needs no look at its corners.
    if (a.filling == b.filling && a.firstIndex == b.firstIndex) return true;
    for (size_t i = 0; i < size_t(a.triangles); ++i)
        if (TriangleOf(a, i) != TriangleOf(b, i)) return false;
    return true;
}

// What the matrix does in the plane of the picture.
Matrix Flat(const GpuDevice::Constants::Floats16& m) {
    // Column after column, 0 and 1 are the first column, 4 and 5 the second, 12 and 13 the shift.
    return {m[0], m[1], m[4], m[5], m[12], m[13]};
}

// In shares of the picture, and a hair more: the GPU has its own rounding.
Rectangle OnPicture(const Outline& outline, const DrawCall& call) {
    constexpr double hair = 1e-5;
    // The flat part of the matrices can't tell where a vertex with depth lands.
    if (call.format == VertexFormat::WithDepth) return GpuDevice::wholePicture;
    const GpuDevice::Constants& constants = call.constants;
    Matrix place;
    place.Translate(constants.positionVector[0], constants.positionVector[1]);
    const Matrix clipSpace =
        place.Then(Flat(constants.RotScaleMatrix)).Then(Flat(constants.orthoCameraMatrix));
    // The last matrix leads from clip space, -1 to 1 with y upward, to shares with y downward:
    // (-1, 1) becomes (0, 0) and (1, -1) becomes (1, 1).
    const Rectangle box =
        Boxes::Through(Boxes::Between(outline.left, outline.top, outline.right, outline.bottom),
                       clipSpace.Then({0.5, 0, 0, -0.5, 0.5, 0.5}));
    // An empty box isn't widened, or no difference would become a small one.
    return Boxes::IsEmpty(box)
               ? box
               : Boxes::Between(box.x - hair, box.y - hair, box.Right() + hair, box.Bottom() + hair);
}

Rectangle BoxOf(const DrawCall& call) {
    Outline outline;
    for (size_t i = 0; i < size_t(call.triangles); ++i) outline.Add(TriangleOf(call, i));
    return OnPicture(outline, call);
}

Rectangle DifferenceOf(const DrawCall& now, const DrawCall& before) {
    // Another texture or constant can change every triangle, so both calls count whole.
    if (!DrawAlike(now, before)) return Boxes::Union(BoxOf(now), BoxOf(before));
    Outline outline;
    ForEachDifference(
        size_t(now.triangles), size_t(before.triangles),
        [&](size_t i, size_t k) { return TriangleOf(now, i) == TriangleOf(before, k); },
        [&](size_t i, bool isNow, bool wasBefore) {
            // The old place counts as well as the new one, since what was painted there has to go.
            if (isNow) outline.Add(TriangleOf(now, i));
            if (wasBefore) outline.Add(TriangleOf(before, i));
        });
    // DrawAlike has held, so one set of constants places the triangles of both calls.
    return OnPicture(outline, now);
}

}  // namespace

Rectangle DifferenceOf(std::span<const DrawCall> now, std::span<const DrawCall> before) {
    Rectangle changed;
    ForEachDifference(
        now.size(), before.size(), [&](size_t i, size_t k) { return IsSameCall(now[i], before[k]); },
        [&](size_t i, bool isNow, bool wasBefore) {
            // The box can't grow beyond the whole picture, so the remaining calls needn't be
            // measured.
            if (changed == GpuDevice::wholePicture) return;
            const Rectangle box =
                isNow && wasBefore ? DifferenceOf(now[i], before[i]) : BoxOf(isNow ? now[i] : before[i]);
            // Triangles may reach past the edges. Cut to the picture, a box from -0.2 to 1.3
            // becomes 0 to 1, which also lets the test above match exactly.
            changed = Boxes::Overlap(Boxes::Union(changed, box), GpuDevice::wholePicture);
        });
    return changed;
}
