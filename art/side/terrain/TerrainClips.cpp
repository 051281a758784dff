/*
 * Lists the terrain drawings by name, with their frame counts and draw functions, and hands the
 * table out through TerrainClips.
 */
#include "art/Clip.h"
#include "art/Figures.h"
#include "art/side/terrain/Backdrops.h"
#include "art/side/terrain/Ground.h"
#include "art/side/terrain/Lands.h"

namespace {

// For ropes and other lines, which stretch and tint it.
void DrawWhiteRect(Canvas& canvas, int) {
    Figures::Box(canvas, 0, 0, 16, 16, 0xffffff);
}

// The strip takes its frame count from the lands array, because DrawStrip uses the frame as an
// index into it.
constexpr Clip clips[] = {
    {"backdrops", Backdrops::count, Backdrops::Draw},
    {"SurfaceTextures", std::tuple_size_v<decltype(lands)>, Ground::DrawStrip, {}, 2},
    {"Fill", Ground::fills, Ground::DrawFill},
    {"terrainSpikes", Ground::spikes, Ground::DrawSpike},
    {"grass_rough", 1, Ground::DrawTuft},
    {"FillEdge", 1, Ground::DrawTurfEdge},
    {"FillSoilEdge", 1, Ground::DrawSoilEdge},
    {"whiteRect", 1, DrawWhiteRect},
};

}  // namespace

std::span<const Clip> TerrainClips() {
    return clips;
}
