// Quads that reach far beyond the picture, for a driver that paints in software.
//
// Mesa's paints an upright quad row by row. One that reaches further out than half of the picture it cuts
// itself, but then has triangles; and where these meet the edge of a tile, all that is painted there takes up
// to four times as long.
#pragma once
#include <cstdint>
#include <span>

#include "platform/GpuVertex.h"

// Cuts the upright quads among the triangles to the picture, with the texture on them. A quad's six indices
// name its corners 0, 1, 2 and 1, 3, 2; no other triangle may share them, since they move.
void CutQuadsToPicture(std::span<GpuVertex> vertices, std::span<const uint16_t> indices);
