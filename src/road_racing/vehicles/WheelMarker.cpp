/*
 * Collects the marked points of a vehicle's pictures, such as lights and exhausts, as one
 * WheelMarker for each frame of a sprite. Each point is stored twice, plain and mirrored, so a
 * reader only picks the list that fits how the sprite is drawn.
 */
#include "road_racing/vehicles/WheelMarker.h"

#include <initializer_list>

#include "core/Utils.h"
#include "game/GameVars.h"
#include "render/TexturePackage/DisplayObj.h"

namespace {

std::vector<WheelMarker> GetMarkers(const DisplayObj* sprite, std::initializer_list<const char*> clipNames) {
    // Frames without marks keep an empty entry, so the index stays the frame number. No sprite
    // means no entries.
    std::vector<WheelMarker> markers(sprite ? size_t(sprite->GetNumFrames()) : 0);
    for (size_t frame = 0; frame < markers.size(); ++frame)
        for (const char* clipName : clipNames)
            for (const Point& point : GameVars::GetExternalOffsetsByName(clipName, int(frame)))
                markers[frame].AddPoint(point.x, point.y);
    return markers;
}

}  // namespace

void WheelMarker::AddPoint(double x, double y) {
    constexpr double toMiddle = 4;  // a mark is exported by its corner
    points.push_back({x + toMiddle, y + toMiddle});
    // Mirrors the corrected point: a mark at 10, 20 becomes 14, 24 here and -14, 24 mirrored. Both
    // lists grow together, so one index means the same mark in either.
    points_xflip.push_back({-x - toMiddle, y + toMiddle});
}

Point WheelMarker::GetPoint(int index, bool mirrored) const {
    if (index < 0 || index >= int(points.size())) return {};
    return (mirrored ? points_xflip : points)[size_t(index)];
}

Point WheelMarker::GetRandomPoint(bool mirrored) const {
    // With no points, whatever index is drawn fails the range test in GetPoint, and a default
    // Point comes back.
    return GetPoint(Utils::RandBetweenInt(0, int(points.size()) - 1), mirrored);
}

std::vector<WheelMarker> GetCarDustMarkers(const DisplayObj* sprite) {
    return GetMarkers(sprite, {"markers_lights"});
}

std::vector<WheelMarker> GetCarExhaustMarkers(const DisplayObj* sprite) {
    return GetMarkers(sprite, {"markers_rightexhaust", "markers_leftexhaust"});
}

std::vector<WheelMarker> GetCarBrakeMarkers(const DisplayObj* sprite) {
    return GetMarkers(sprite, {"markers_lights"});
}

std::vector<WheelMarker> GetCarWheelMarkers(const DisplayObj* sprite) {
    return GetMarkers(sprite, {"markers_lights"});
}
