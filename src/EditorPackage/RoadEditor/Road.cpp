/*
 * Turns a layout's blocks into a flat row of segments, lap after lap, and answers questions about
 * them by distance. A build first lets the blocks write their segments, and then runs the steps
 * that need the whole road, such as LayOut and LiftBillboards. The lookups go through GetRoadSeg,
 * which keeps distances within the road.
 */
#include "EditorPackage/RoadEditor/Road.h"

#include <algorithm>
#include <cmath>

#include "EditorPackage/RoadEditor/RoadData.h"
#include "EditorPackage/RoadEditor/RoadLayout.h"
#include "EditorPackage/RoadEditor/RoadRender_BitmapLine_3D_Gpu.h"
#include "core/Numbers.h"
#include "core/Utils.h"
#include "level/Levels.h"

Road::Road() = default;
Road::~Road() = default;

void Road::InitOnce() {
    renderer = std::make_unique<RoadRender_BitmapLine_3D_Gpu>(*this);
    renderer->InitOnce();
}

void Road::InitForLevel(int laps) {
    infoZones.clear();
    Level* level = Levels::GetCurrent();
    RoadLayout none;
    // A missing level or layout is replaced by an empty one, so the previous road is still cleared
    // away.
    CreateRoadFromBlocks(level && level->roadLayout ? *level->roadLayout : none, laps);
}

void Road::CreateRoadFromBlocks(RoadLayout& layout, int laps) {
    // Restarts the random numbers, so that blocks which draw on them give the same road at each
    // build.
    Utils::RandSetSeed(layout.randSeed);
    lapLength = std::min(layout.GetHighestZ(), longestLap);
    // Laps lie one behind the other: 2 laps of 3000 make 6000 segments.
    roadSegs.assign(size_t(lapLength) * size_t(laps), RoadSeg());
    absHeightHelpers.clear();
    lastAlternateBillboardSide = false;
    if (renderer) renderer->ForgetRoad();

    for (int lap = 0; lap < laps; ++lap) {
        for (const auto& block : layout.GetBlocks()) {
            if (!block->active) continue;
            const int offset = lap * lapLength;
            // The block is moved to the present lap and back again. With laps of 1000, one from
            // 100 to 200 fills 1100 to 1200 in the second lap, and the layout ends up unchanged.
            block->z0 += offset;
            block->z1 += offset;
            block->CreateRoadSegment(*this);
            block->z0 -= offset;
            block->z1 -= offset;
        }
    }
    // Every block is reset, inactive ones too, before the first one does its final step.
    for (const auto& block : layout.GetBlocks()) block->ResetFullColumnPostCreate(*this);
    for (const auto& block : layout.GetBlocks())
        if (block->active) block->FullColumnPostCreate(*this);

    const auto isBend = [](const auto& block) { return block->active && block->type == "bend"; };
    // Bend blocks ask for this step themselves. Without an active one the segments would get no
    // places.
    if (std::ranges::none_of(layout.GetBlocks(), isBend)) LayOut();  // it runs straight
}

void Road::LayOut() {
    const double step = RoadData::realZStep;
    double heading = 0, x = 0, z = 0;
    for (size_t i = 0; i < roadSegs.size(); ++i) {
        RoadSeg& segment = roadSegs[i];
        // The bends add up in degrees: 90 segments with a change of 0.5 turn the road by 45.
        // Heading 0 runs along z.
        heading += segment.changeX;
        const double angle = Utils::DegToRad(heading), sine = std::sin(angle), cosine = std::cos(angle);
        segment.absrot = heading;
        segment.normalXZ = {step * sine, step * cosine};
        segment.tangentXZ = {cosine, -sine};
        // The step comes before the place is stored, so the first segment already lies one step
        // from the origin.
        x += segment.normalXZ.x;
        z += segment.normalXZ.y;
        segment.xpos = x;
        segment.zpos = z;
        segment.absoluteLinearZ = double(i);
    }
}

// Adds to the present height, so a second call would lift the billboards twice.
void Road::LiftBillboards() {
    for (RoadSeg& segment : roadSegs)
        for (RoadObj& obj : segment.objs)
            if (!obj.useAbsoluteYpos) obj.ypos += segment.ypos;
}

void Road::RemoveWalls() {
    for (RoadSeg& segment : roadSegs) {
        segment.solidedge = 0;
        // Goes from the back, so that a removal doesn't shift the objects still to be looked at.
        for (size_t i = segment.objs.size(); i > 0; --i) {
            const RoadObj& obj = segment.objs[i - 1];
            if (obj.billboard && obj.billboard->isWall) segment.RemoveObj(obj);
        }
    }
}

RoadSeg& Road::GetRoadSeg(double z) {
    // An empty road answers with one shared segment, so callers get a valid reference even then.
    if (roadSegs.empty()) return emptyRoad;
    return roadSegs[size_t(std::clamp(ToInt(z), 0, int(roadSegs.size()) - 1))];
}

const RoadSurfaceDef* Road::GetRoadSurfaceDef(double z) {
    return RoadData::GetRoadSurfaceDefByIndex(GetRoadSurfaceIndex(z));
}

const Road_InfoZone_Weather* Road::GetWeatherZone(double z) const {
    // The inner max keeps the upper bound from falling to -1 on an empty road, as clamp needs
    // bounds in order. Where zones overlap, the first in the list wins.
    const int segment = std::clamp(ToInt(z), 0, std::max(int(roadSegs.size()) - 1, 0));
    const auto zone = std::ranges::find_if(
        infoZones, [segment](const Road_InfoZone_Weather& w) { return w.Contains(segment); });
    return zone == infoZones.end() ? nullptr : &*zone;
}

double Road::Blend(double z, double RoadSeg::*field) {
    const double here = GetRoadSeg(z).*field, next = GetRoadSeg(z + 1).*field;
    // Between heights 4 and 8, z 10.25 gives 4 + 4 * 0.25 = 5. Past the last segment both values
    // are the same, so the result stays level.
    return here + (next - here) * (z - std::floor(z));
}
