#include "EditorPackage/RoadEditor/RoadRender.h"

#include <algorithm>
#include <cmath>
#include <numbers>

#include "EditorPackage/RoadEditor/Road.h"
#include "EditorPackage/RoadEditor/RoadData.h"
#include "core/Defs.h"
#include "core/Numbers.h"
#include "core/Utils.h"

namespace {

constexpr int beyondView = 10;  // segments drawn on behind the last one that counts

// The eye stands a little behind the camera's place, so that what is close doesn't grow without end.
constexpr double eyeDistance = 0.4;
constexpr double fieldOfView = 30;  // degrees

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
        roadDrawSegments[size_t(i)].objs.clear();
    }
    numDrawSegs = 0;
}

void RoadRender::SetupRender() {
    const int last = int(road.roadSegs.size()) - 1;
    if (last < 1) return;
    camera.z = std::clamp(camera.z, 0.0, std::nextafter(double(last), 0.0));
    previews.clear();
    AimCamera();
    BuildDrawSegs(ToInt(camera.z), RoadData::numSegsToRender + beyondView);
    FindPeaks();
    AddBillboards();
    AddGameObjects(ToInt(camera.z));
}

// The world place of the road's middle at that distance. Where it is off the road, `world` stays as it was.
bool RoadRender::GetWorldPos(const Vector3& roadPos, Vector3& world) const {
    if (roadPos.z < 0 || roadPos.z + 1 >= double(road.roadSegs.size())) return false;
    const auto segment = size_t(roadPos.z);
    const double part = roadPos.z - double(segment);
    const RoadSeg &here = road.roadSegs[segment], &next = road.roadSegs[segment + 1];
    world = {Utils::ScaleBetween(here.xpos, next.xpos, part), roadPos.y,
             Utils::ScaleBetween(here.zpos, next.zpos, part)};
    return true;
}

void RoadRender::AimCamera() {
    constexpr double slide = 0.1;  // world units sideways for each unit that the target is off the middle
    Vector3 middle;
    GetWorldPos(target, targetWorld);
    GetWorldPos(camera, middle);
    const Point across = road.roadSegs[size_t(camera.z)].tangentXZ;
    camPos = {middle.x + across.x * target.x * slide, middle.y, middle.z + across.y * target.x * slide};

    const double yaw = std::atan2(targetWorld.z - middle.z, targetWorld.x - middle.x) - std::numbers::pi / 2 +
                       Utils::DegToRad(camRotAdditionalOffset.y);
    const double pitch = std::atan2(target.y - camera.y, (target.z - camera.z) * RoadData::realZStep) +
                         Utils::DegToRad(camRotAdditionalOffset.x);
    cameraYaw = Utils::RadToDeg(yaw), cameraPitch = Utils::RadToDeg(pitch);
    sinYaw = std::sin(yaw), cosYaw = std::cos(yaw);
    sinPitch = std::sin(pitch), cosPitch = std::cos(pitch);
    cameraRoll += camRotAdditionalOffset.z;
    sinRoll = std::sin(Utils::DegToRad(cameraRoll));
    cosRoll = std::cos(Utils::DegToRad(cameraRoll));
}

// Turned by the roll, the yaw, then the pitch: z is the depth ahead of the camera.
RoadRender::Vector3 RoadRender::ToCameraSpace(const Vector3& world) const {
    const double dx = world.x - camPos.x, dy = world.y - camPos.y, z = world.z - camPos.z;
    const double x = dx * cosRoll - dy * sinRoll, y = dx * sinRoll + dy * cosRoll;
    const double ahead = -x * sinYaw + z * cosYaw;
    return {x * cosYaw + z * sinYaw, y * cosPitch - ahead * sinPitch, y * sinPitch + ahead * cosPitch};
}

RoadRender::Projected RoadRender::Project(const Vector3& point) {
    static const double perUnit = eyeDistance * Defs::displayarea_w / std::tan(Utils::DegToRad(fieldOfView));
    const double scale = perUnit / (eyeDistance + point.z);
    return {Defs::displayarea_w2 + point.x * scale, Defs::displayarea_h2 + point.y * scale, point.z, scale};
}

// One record a segment, from the camera's own on; the road's last segment only ends the one before it.
void RoadRender::BuildDrawSegs(int first, int count) {
    const int end = std::min(first + count, int(road.roadSegs.size()) - 1);
    numDrawSegs = std::max(end - first, 0);
    MakeRecords(numDrawSegs);
    for (int i = 0; i < numDrawSegs; ++i) {
        RoadDrawSegNew& record = roadDrawSegments[size_t(i)];
        record.rs = &road.roadSegs[size_t(first + i)];
        const Projected centre = Project(ToCameraSpace({record.rs->xpos, record.rs->ypos, record.rs->zpos}));
        record.screenX = centre.x, record.screenY = centre.y, record.depth = centre.depth;
        record.perspectiveTransformScale = centre.scale;
        record.objs.clear();
    }
}

// Gives each record the row of the last crest before it, since what stands behind a crest is hidden below
// that.
void RoadRender::FindPeaks() {
    double line = noCrest, highest = noCrest;
    for (int i = 0; i < numDrawSegs; ++i) {
        RoadDrawSegNew& record = roadDrawSegments[size_t(i)];
        record.highestY = line;
        if (i == 0 || i + 1 >= numDrawSegs) continue;
        const RoadDrawSegNew &before = roadDrawSegments[size_t(i - 1)],
                             &after = roadDrawSegments[size_t(i + 1)];
        const bool isCrest = before.depth > 0.1 && before.screenY >= record.screenY &&
                             after.screenY >= record.screenY && record.screenY < highest;
        if (isCrest) line = highest = record.screenY;
    }
}

void RoadRender::AddBillboards() {
    const int count = std::min(numDrawSegs, RoadData::numSegsToRender);
    for (int i = 0; i < count; ++i) {
        RoadDrawSegNew& record = roadDrawSegments[size_t(i)];
        if (record.depth <= 0) continue;
        for (RoadObj& obj : road.roadSegs[size_t(ToInt(camera.z) + i)].objs) {
            const double limit = RoadData::numSegsToRender * obj.zmaxmod * 0.01 * RoadData::realZStep;
            if (obj.billboard && record.depth <= limit) record.objs.push_back(&obj);
        }
    }
}
