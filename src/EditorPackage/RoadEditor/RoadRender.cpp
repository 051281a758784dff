#include "EditorPackage/RoadEditor/RoadRender.h"

#include <algorithm>
#include <cmath>

#include "EditorPackage/RoadEditor/Road.h"
#include "EditorPackage/RoadEditor/RoadData.h"
#include "core/Defs.h"
#include "core/Numbers.h"
#include "core/Utils.h"

namespace {

constexpr int beyondView = 10;  // segments drawn on behind the last one that counts

// The eye stands a little behind the camera's place, so that what is close doesn't grow without end.
constexpr double g_fl = 0.4;
constexpr double g_fovdeg = 30;
const double g_fov = Defs::displayarea_w / std::tan(Utils::DegToRad(g_fovdeg));

constexpr double noCrest = 99999;

}  // namespace

void RoadRender::InitOnce() {
    MakeRecords(RoadData::numSegsToRender + beyondView);
}

void RoadRender::MakeRecords(int count) {
    for (int i = int(roadDrawSegments.size()); i < count; ++i) roadDrawSegments.emplace_back().listIndex = i;
}

void RoadRender::ForgetRoad() {
    for (int i = 0; i < numDrawSegs; ++i) {
        roadDrawSegments[size_t(i)].rs = nullptr;
        roadDrawSegments[size_t(i)].ClearObjs();
    }
    numDrawSegs = 0;
}

void RoadRender::SetCameraPos(double x, double y, double z) {
    renderXPos = x;
    renderYPos = y;
    renderZPos = z;
}

void RoadRender::SetTargetPos(double x, double y, double z) {
    targetXPos = x;
    targetYPos = y;
    targetZPos = z;
}

void RoadRender::SetRotAdditionalOffset(double pitch, double yaw, double roll) {
    camRotAdditionalOffsetX = pitch;
    camRotAdditionalOffsetY = yaw;
    camRotAdditionalOffsetZ = roll;
}

// The records of the frame before can't simply be drawn again: the objects on them may be gone.
void RoadRender::SetupRender() {
    const int last = int(road.roadSegs.size()) - 1;
    if (last < 1) return;
    renderZPos = renderZPos > 0 ? std::min(renderZPos, std::nextafter(double(last), 0.0)) : 0;
    previews.clear();
    SetupRoad3D();
}

void RoadRender::SetupRoad3D() {
    AimCamera();
    render_z0 = ToInt(renderZPos);
    render_z1 = render_z0 + RoadData::numSegsToRender;
    BuildDrawSegs3D(render_z0, RoadData::numSegsToRender + beyondView);
}

// The world place of the road's middle at distance z. Where that is off the road, `out` stays as it was.
bool RoadRender::TransformLinearToWorldPos(double y, double z, RoadVector& out) const {
    const bool isOnRoad = z >= 0 && z < double(road.roadSegs.size()) - 1;
    if (!isOnRoad) return false;
    const auto segment = size_t(z);
    const double part = z - double(segment);
    const RoadSeg &here = road.roadSegs[segment], &next = road.roadSegs[segment + 1];
    out = {Utils::ScaleBetween(here.xpos, next.xpos, part), y,
           Utils::ScaleBetween(here.zpos, next.zpos, part)};
    return true;
}

void RoadRender::AimCamera() {
    constexpr double slide = 0.1;  // world units sideways for each unit that the target is off the middle
    RoadVector middle;
    TransformLinearToWorldPos(targetYPos, targetZPos, targetWorld);
    TransformLinearToWorldPos(renderYPos, renderZPos, middle);
    const Point across = road.roadSegs[size_t(renderZPos)].tangentXZ;
    camPos = {middle.x + across.x * targetXPos * slide, middle.y, middle.z + across.y * targetXPos * slide};

    const double rise = std::atan2(targetYPos - renderYPos, (targetZPos - renderZPos) * RoadData::realZStep);
    const double heading = std::atan2(targetWorld.z - middle.z, targetWorld.x - middle.x);
    camRot.x = Utils::RadToDeg(rise) + camRotAdditionalOffsetX;
    camRot.y = Utils::RadToDeg(heading) - 90 + camRotAdditionalOffsetY;
    camRot.z += camRotAdditionalOffsetZ;

    const auto turnBy = [](double degrees) {
        return Turn{std::sin(Utils::DegToRad(degrees)), std::cos(Utils::DegToRad(degrees))};
    };
    pitchTurn = turnBy(camRot.x);
    yawTurn = turnBy(camRot.y);
    rollTurn = turnBy(camRot.z);
}

// Turned by the roll, the yaw, then the pitch: z is the depth ahead of the camera.
RoadVector RoadRender::ToCameraSpace(const RoadVector& world) const {
    const double dx = world.x - camPos.x, dy = world.y - camPos.y, z = world.z - camPos.z;
    const double x = dx * rollTurn.cosine - dy * rollTurn.sine;
    const double y = dx * rollTurn.sine + dy * rollTurn.cosine;
    const double ahead = -x * yawTurn.sine + z * yawTurn.cosine;
    return {x * yawTurn.cosine + z * yawTurn.sine, y * pitchTurn.cosine - ahead * pitchTurn.sine,
            y * pitchTurn.sine + ahead * pitchTurn.cosine};
}

void RoadRender::PerspectiveTransformInPlaceNumbersInput(const RoadVector& point, Projected& out) {
    out.scale = g_fl * g_fov / (g_fl + point.z);
    out.pos = {Defs::displayarea_w2 + point.x * out.scale, Defs::displayarea_h2 + point.y * out.scale,
               point.z};
}

// One record a segment, from the camera's own on; the road's last segment only ends the one before it.
void RoadRender::BuildDrawSegs3D(int first, int count) {
    const int end = std::min(first + count, int(road.roadSegs.size()) - 1);
    numDrawSegs = std::max(end - first, 0);
    MakeRecords(numDrawSegs);
    for (int i = 0; i < numDrawSegs; ++i) {
        const RoadSeg& segment = road.roadSegs[size_t(first + i)];
        Projected centre;
        PerspectiveTransformInPlaceNumbersInput(ToCameraSpace({segment.xpos, segment.ypos, segment.zpos}),
                                                centre);
        RoadDrawSegNew& record = roadDrawSegments[size_t(i)];
        record.rs = &segment;
        record.perspectiveTransformedPos = centre.pos;
        record.perspectiveTransformScale = centre.scale;
        record.ClearObjs();
    }
    FindPeaks();
    AddBillboards(first);
    AddGameObjects3D(first, first + RoadData::objectMaxZ);
}

// Gives each record the row of the last crest before it, since what stands behind a crest is hidden below
// that.
void RoadRender::FindPeaks() {
    const auto centre = [this](int i) { return roadDrawSegments[size_t(i)].perspectiveTransformedPos; };
    double line = noCrest;
    for (int i = 0; i < numDrawSegs; ++i) {
        roadDrawSegments[size_t(i)].highestY = line;
        if (i == 0 || i + 1 >= numDrawSegs) continue;
        const RoadVector before = centre(i - 1), here = centre(i), after = centre(i + 1);
        if (before.z > 0.1 && before.y >= here.y && after.y >= here.y && here.y < line) line = here.y;
    }
}
