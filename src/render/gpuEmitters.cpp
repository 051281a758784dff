// The draws that join the pending triangles.
#include <algorithm>
#include <array>
#include <bit>
#include <cmath>
#include <numbers>

#include "core/Numbers.h"
#include "render/gpu.h"

namespace {

// Differs from both untinted colours, so IsTinted takes it for a tint.
constexpr uint32_t fullColour = 0xFFFFFFFF;

// A multiplier of 1 becomes 128 and 0.5 becomes 64. The clamp keeps 2, which would be 256, from
// spilling into the next byte, and turns negative values into 0. Alpha takes the top byte and red
// the lowest; the offsets of the tint are not used.
uint32_t ColourWord(const ColorTransform* tint) {
    const auto byte = [](double multiplier) { return uint32_t(std::clamp(ToInt(128 * multiplier), 0, 255)); };
    if (!tint) return gpuBatch::neutralColour;
    return byte(tint->alphaMultiplier) << 24 | byte(tint->blueMultiplier) << 16 |
           byte(tint->greenMultiplier) << 8 | byte(tint->redMultiplier);
}

// Top left, top right, bottom left, bottom right.
using Quad = std::array<GpuVertex, 4>;

GpuVertex Vertex(double x, double y, double u, double v, uint32_t colour = fullColour) {
    return {float(x), float(y), float(u), float(v), colour};
}

// Both kinds of vertex wait in the same list, which works because they have the same size: z lies
// where u would be, and v where the colour would be. The device reads them rightly only if the
// pending state has the depth format.
GpuVertex DepthVertex(double x, double y, double z, double u, double v) {
    return std::bit_cast<GpuVertex>(GpuDepthVertex{float(x), float(y), float(z), float(u), float(v)});
}

Quad MakeQuad(const std::array<Point, 4>& corners, double u0, double v0, double u1, double v1,
              uint32_t colour) {
    Quad quad;
    // Odd corners are on the right and the last two at the bottom: corner 2 gets u0 and v1.
    for (size_t i = 0; i < 4; ++i)
        quad[i] = Vertex(corners[i].x, corners[i].y, i % 2 ? u1 : u0, i / 2 ? v1 : v0, colour);
    return quad;
}

// Adds the vertices that `make` gives for 0 to count - 1, and returns the place of the first.
template <class Make>
size_t AddVertices(size_t count, const Make& make) {
    std::vector<GpuVertex>& pending = gpuBatch::verticesBA;
    const size_t first = pending.size();
    if (gpuBatch::useFastMem) {
        pending.resize(first + count);
        for (size_t i = 0; i < count; ++i) pending[first + i] = make(i);
    } else {
        for (size_t i = 0; i < count; ++i) pending.push_back(make(i));
    }
    return first;
}

void Append(const Quad& quad) {
    const size_t first = AddVertices(quad.size(), [&](size_t i) { return quad[i]; });
    // Two triangles that share the edge from top right to bottom left and turn the same way. With
    // 8 vertices already pending, the indices are 8, 9, 10 and 9, 11, 10.
    for (size_t corner : {0, 1, 2, 1, 3, 2}) gpuBatch::indicesBA.push_back(uint16_t(first + corner));
}

void AddQuad(gpuTex* texture, const Quad& quad) {
    // The check may flush and so empty the lists, which is why Append looks up its first place
    // only afterwards.
    if (gpuBatch::TestDumpCurrentList(texture, 4, 6)) Append(quad);
}

void AddQuad(gpuTex* texture, const std::array<Point, 4>& corners, double u0, double v0, double u1, double v1,
             uint32_t colour) {
    AddQuad(texture, MakeQuad(corners, u0, v0, u1, v1, colour));
}

std::array<Point, 4> Upright(double x, double y, double width, double height) {
    return {{{x, y}, {x + width, y}, {x, y + height}, {x + width, y + height}}};
}

}  // namespace

void gpu::RenderTriangleList(const Matrix3D& matrix, gpuTex* texture, std::span<const unsigned> indices,
                             std::span<const double> positions, std::span<const double> extras,
                             const ColorTransform* tint) {
    const uint32_t colour = ColourWord(tint);
    // Vertex 2 takes positions 6 to 8 and extras 10 and 11. Nothing checks the ranges, so extras
    // needs five numbers for each vertex even though two are read.
    const auto vertexAt = [&](size_t i) {
        const Point p = matrix.Apply(positions[i * 3], positions[i * 3 + 1], positions[i * 3 + 2]);
        return Vertex(p.x, p.y, extras[i * 5], extras[i * 5 + 1], colour);
    };

    const size_t count = positions.size() / 3;
    if (count <= gpuBatch::vertexBufferSize && indices.size() <= gpuBatch::indexBufferSize) {
        if (!gpuBatch::TestDumpCurrentList(texture, count, indices.size())) return;
        const size_t first = AddVertices(count, vertexAt);
        // The indices count from this mesh's own first vertex; behind 100 pending ones, index 2
        // becomes 102. They must stay below the vertex count, or they reach into another draw's
        // vertices.
        for (unsigned index : indices) gpuBatch::indicesBA.push_back(uint16_t(first + index));
        return;
    }
    // Corners are no longer shared here: each triangle brings three vertices of its own, so a draw
    // call holds up to 5461 triangles. One or two indices left over at the end are ignored.
    for (size_t i = 0; i + 2 < indices.size(); i += 3) {  // too large for one draw call: triangle by triangle
        if (!gpuBatch::TestDumpCurrentList(texture, 3, 3)) return;
        const size_t first = AddVertices(3, [&](size_t corner) { return vertexAt(indices[i + corner]); });
        for (size_t corner = 0; corner < 3; ++corner) gpuBatch::indicesBA.push_back(uint16_t(first + corner));
    }
}

void gpu::RenderRectangle_Color(gpuTex* texture, double x, double y, double width, double height, double u0,
                                double v0, double u1, double v1, const ColorTransform* tint) {
    AddQuad(texture, Upright(x, y, width, height), u0, v0, u1, v1, ColourWord(tint));
}

void gpu::RenderRectangle(gpuTex* texture, double x, double y, double width, double height, double u0,
                          double v0, double u1, double v1) {
    AddQuad(texture, Upright(x, y, width, height), u0, v0, u1, v1, gpuBatch::neutralColour);
}

void gpu::RenderQuad_Color(gpuTex* texture, Point topLeft, Point topRight, Point bottomLeft,
                           Point bottomRight, double u0, double v0, double u1, double v1,
                           const ColorTransform* tint) {
    AddQuad(texture, {topLeft, topRight, bottomLeft, bottomRight}, u0, v0, u1, v1, ColourWord(tint));
}

void gpu::RenderHorizLine(gpuTex* texture, double x0, double y, double x1, double u0, double v0, double u1,
                          double v1, int height) {
    // The road gives both ends, while Upright wants a width. The colour stays fullColour, as no
    // tint can be passed.
    AddQuad(texture, Upright(x0, y, x1 - x0, height), u0, v0, u1, v1, fullColour);
}

void gpu::RenderHorizLine_NoTxTest(double x0, double y, double x1, double u0, double v0, double u1, double v1,
                                   int height) {
    // Draws nothing if no texture is pending, as at the start of a frame or right after a prebuilt
    // list.
    if (ContinueCurrentList(4, 6))
        Append(MakeQuad(Upright(x0, y, x1 - x0, height), u0, v0, u1, v1, fullColour));
}

void gpu::RenderTrapezium(gpuTex* texture, double xTopLeft, double xBottomLeft, double xTopRight,
                          double xBottomRight, double yTop, double yBottom, double uTopLeft, double uTopRight,
                          double uBottomLeft, double uBottomRight, double vTop, double vBottom) {
    // Each corner has its own u, since the upper and lower edge may show different parts of the
    // texture; MakeQuad knows only one pair for both.
    AddQuad(texture, {Vertex(xTopLeft, yTop, uTopLeft, vTop), Vertex(xTopRight, yTop, uTopRight, vTop),
                      Vertex(xBottomLeft, yBottom, uBottomLeft, vBottom),
                      Vertex(xBottomRight, yBottom, uBottomRight, vBottom)});
}

void gpu::RenderTrapeziumWithZ(gpuTex* texture, double xTopLeft, double xBottomLeft, double xTopRight,
                               double xBottomRight, double yTop, double yBottom, double zTop, double zBottom,
                               double uTopLeft, double uTopRight, double uBottomLeft, double uBottomRight,
                               double vTop, double vBottom) {
    // Has to precede AddQuad, which copies the selected format into the pending state.
    SetVertexFormat(1);
    AddQuad(texture, {DepthVertex(xTopLeft, yTop, zTop, uTopLeft, vTop),
                      DepthVertex(xTopRight, yTop, zTop, uTopRight, vTop),
                      DepthVertex(xBottomLeft, yBottom, zBottom, uBottomLeft, vBottom),
                      DepthVertex(xBottomRight, yBottom, zBottom, uBottomRight, vBottom)});
    // Only the selection goes back; the quad just added keeps the depth format until it is drawn.
    // Without this, later coloured vertices would be taken for ones with depth.
    SetVertexFormat(0);
}

void gpu::RenderLine(gpuTex* texture, double x0, double y0, double x1, double y1, double u0, double v0,
                     double u1, double v1) {
    // Measured straight down, not across the line, so the band gets thinner the steeper the line
    // is.
    constexpr double height = 2;
    AddQuad(texture, {{{x0, y0}, {x1, y1}, {x0, y0 + height}, {x1, y1 + height}}}, u0, v0, u1, v1,
            fullColour);
}

void gpu::RenderLineA(gpuTex* texture, double x0, double y0, double x1, double y1, double u0, double v0,
                      double u1, double v1) {
    constexpr double halfWidth = 2;
    // The line's direction turned by a quarter. From 0, 0 to 10, 0 this gives dx 0 and dy -2: v0
    // lies along y = 2 and v1 along y = -2. For equal end points atan2 returns 0, so the quad
    // merely has no area and no division can fail.
    const double across = std::atan2(y1 - y0, x1 - x0) - std::numbers::pi / 2;
    const double dx = halfWidth * std::cos(across), dy = halfWidth * std::sin(across);
    AddQuad(texture, {{{x0 - dx, y0 - dy}, {x1 - dx, y1 - dy}, {x0 + dx, y0 + dy}, {x1 + dx, y1 + dy}}}, u0,
            v0, u1, v1, fullColour);
}
