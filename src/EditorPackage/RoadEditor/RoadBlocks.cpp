/*
 * Holds the kinds of block that need little code. Each constructor adds the parameters of its
 * kind. Width, surface, edge and solid edge write straight into the segments they cover, so where
 * two such blocks overlap, the one applied later wins. Weather adds a zone to the road instead,
 * and the level info sets global game values after the road is built. The remaining kinds only
 * carry their parameters and leave the road alone.
 */
#include "EditorPackage/RoadEditor/RoadBlocks.h"

#include <algorithm>
#include <cmath>

#include "EditorPackage/RoadEditor/Road.h"
#include "EditorPackage/RoadEditor/RoadData.h"
#include "core/Defs.h"
#include "core/Numbers.h"
#include "game/GameVars.h"

RoadBlock_Width::RoadBlock_Width() : RoadBlockBase("width") {
    objParameters.Add("width_width");
    objParameters.Add("width_changeDist");
}

// The block gets its full width first, then the segments before it are blended from the width they
// already have. That makes the result depend on what earlier blocks have set.
void RoadBlock_Width::CreateRoadSegment(Road& road) {
    const double width = objParameters.GetValueNumber("width_width");
    const double ramp = objParameters.GetValueNumber("width_changeDist");
    if (!std::isfinite(width) || !std::isfinite(ramp)) return;
    const auto [first, end] = GetRange(road);
    for (int z = first; z < end; ++z) road.roadSegs[size_t(z)].width = width;

    const int start = std::max(ToInt(z0 - ramp), 0);
    // There is no ramp if its length is zero or less, or if the block starts at or before segment
    // 0. These tests also keep the division below from dividing by zero and both indices on the
    // road.
    if (start >= z0 || z0 >= int(road.roadSegs.size())) return;
    double running = road.roadSegs[size_t(start)].width;
    // From 1000 to 1500 over 100 segments before z0 = 500 the step is 5: segment 400 keeps 1000,
    // segment 499 gets 1495 and the block goes on with 1500.
    const double step = (road.roadSegs[size_t(z0)].width - running) / (z0 - start);
    for (int z = start; z < z0; ++z, running += step) road.roadSegs[size_t(z)].width = running;
}

RoadBlock_Surface::RoadBlock_Surface() : RoadBlockBase("surface") {
    objParameters.Add("surface_type");
}

void RoadBlock_Surface::CreateRoadSegment(Road& road) {
    const RoadSurfaceDef* surface =
        RoadData::GetRoadSurfaceByName(objParameters.GetValueString("surface_type"));
    // An unknown surface leaves the segments as they were.
    if (!surface) return;
    const std::vector<int>& pattern = surface->pattern;
    const auto [first, end] = GetRange(road);
    // The place in the pattern follows from the number of the segment on the road, not in the
    // block, so two adjoining blocks of one surface join without a seam.
    for (int z = first; z < end; ++z)
        road.roadSegs[size_t(z)].surfaceIndex = pattern.empty() ? 0 : pattern[size_t(z) % pattern.size()];
}

RoadBlock_Edge::RoadBlock_Edge() : RoadBlockBase("edge") {
    objParameters.Add("edge_side");
    objParameters.Add("edge_type");
}

void RoadBlock_Edge::CreateRoadSegment(Road& road) {
    const std::string name = objParameters.GetValueString("edge_type"),
                      side = objParameters.GetValueString("edge_side");
    // The name has to be checked first, because the index of an unknown name is 0, which is also
    // that of the first edge.
    if (!RoadData::GetEdgeDefByName(name)) return;
    const int index = RoadData::GetEdgeDefIndexByName(name);
    const auto [first, end] = GetRange(road);
    for (int z = first; z < end; ++z) {
        // Each side is skipped only when the other one is named, so any text but "left" and
        // "right" sets both.
        if (side != "right") road.roadSegs[size_t(z)].edgeIndexL = index;
        if (side != "left") road.roadSegs[size_t(z)].edgeIndexR = index;
    }
}

RoadBlock_SolidEdge::RoadBlock_SolidEdge() : RoadBlockBase("solidedge") {
    objParameters.Add("solidedge_side");
}

void RoadBlock_SolidEdge::CreateRoadSegment(Road& road) {
    const std::string side = objParameters.GetValueString("solidedge_side");
    // "none" gives 0 and is written like the rest, so such a block opens a stretch that an earlier
    // one had closed.
    const int solid = side == "left" ? -1 : side == "right" ? 1 : side == "both" ? 2 : 0;
    const auto [first, end] = GetRange(road);
    for (int z = first; z < end; ++z) road.roadSegs[size_t(z)].solidedge = solid;
}

RoadBlock_Weather::RoadBlock_Weather() : RoadBlockBase("weather") {
    objParameters.Add("weather_type");
    objParameters.Add("weather_strength");
}

void RoadBlock_Weather::CreateRoadSegment(Road& road) {
    // The zone keeps the bounds of the block as they are, and they may reach beyond the road.
    road.infoZones.push_back({{z0, z1},
                              objParameters.GetValueString("weather_type"),
                              objParameters.GetValueNumber("weather_strength")});
}

RoadBlock_LevelInfo::RoadBlock_LevelInfo() : RoadBlockBase("levelinfo") {
    for (const char* name : {"levelinfo_background", "levelinfo_bendmultiplier", "levelinfo_aimodifier",
                             "level_time_1", "level_time_2"})
        objParameters.Add(name);
}

void RoadBlock_LevelInfo::FullColumnPostCreate(Road&) {
    GameVars::currentBackgroundFrame = objParameters.GetValueInt("levelinfo_background");
    GameVars::bendMultiplier = objParameters.GetValueNumber("levelinfo_bendmultiplier");
    GameVars::aiRacerModifier = objParameters.GetValueNumber("levelinfo_aimodifier");
    // Times are given in seconds and kept in frames: at 30 frames a second, 90 would become 2700.
    GameVars::raceTimerMin = ToInt(objParameters.GetValueNumber("level_time_1") * Defs::fps);
    GameVars::raceTimerMax = ToInt(objParameters.GetValueNumber("level_time_2") * Defs::fps);
}

RoadBlock_Aizone::RoadBlock_Aizone() : RoadBlockBase("aizone") {
    for (const char* name : {"ai_max", "ai_group", "ai_density", "ai_xpos"}) objParameters.Add(name);
}

RoadBlock_Label::RoadBlock_Label() : RoadBlockBase("label") {
    objParameters.Add("label_text");
}

RoadBlock_Rotation::RoadBlock_Rotation() : RoadBlockBase("rotation") {
    objParameters.Add("rotation_r0");
    objParameters.Add("rotation_r1");
}
