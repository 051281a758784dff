#include "render/QuadCutting.h"

#include <algorithm>
#include <array>

#include "core/Defs.h"

namespace {

// Top left, top right, bottom left, bottom right.
using Corners = std::array<GpuVertex*, 4>;

bool IsUpright(const Corners& quad) {
    const auto& [a, b, c, d] = quad;
    return a->x == c->x && b->x == d->x && a->y == b->y && c->y == d->y;
}

// Moves the corners in along one of its sides, which goes from the first corner to that one.
void CutAlong(const Corners& quad, size_t side, float GpuVertex::*place, float end) {
    const GpuVertex from = *quad[0], to = *quad[side];
    const float length = to.*place - from.*place;
    if (length == 0) return;
    for (GpuVertex* corner : quad) {
        const float inside = std::clamp(corner->*place, 0.0f, end);
        const float share = (inside - corner->*place) / length;
        corner->*place = inside;
        corner->u += share * (to.u - from.u);
        corner->v += share * (to.v - from.v);
    }
}

}  // namespace

void CutQuadsToPicture(std::span<GpuVertex> vertices, std::span<const uint16_t> indices) {
    for (; indices.size() >= 6; indices = indices.subspan(6)) {
        const Corners quad{&vertices[indices[0]], &vertices[indices[1]], &vertices[indices[2]],
                           &vertices[indices[4]]};
        const bool isQuad = indices[3] == indices[1] && indices[5] == indices[2];
        if (!isQuad || !IsUpright(quad)) continue;
        CutAlong(quad, 1, &GpuVertex::x, Defs::displayarea_w);
        CutAlong(quad, 2, &GpuVertex::y, Defs::displayarea_h);
    }
}
