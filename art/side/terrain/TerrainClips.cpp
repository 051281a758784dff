#include "art/Clip.h"
#include "art/side/terrain/Backdrops.h"
#include "art/side/terrain/Ground.h"
#include "art/side/terrain/Lands.h"

namespace {

constexpr Clip clips[] = {
    {"backdrops", Backdrops::count, Backdrops::Draw},
    {"SurfaceTextures", std::tuple_size_v<decltype(lands)>, Ground::DrawStrip, {}, 2},
    {"Fill", Ground::fills, Ground::DrawFill},
    {"terrainSpikes", Ground::spikes, Ground::DrawSpike},
};

}  // namespace

std::span<const Clip> TerrainClips() {
    return clips;
}
