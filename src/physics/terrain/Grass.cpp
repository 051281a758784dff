/*
 * Finds the bounding box of the points in the current level's lines, and can scatter tufts along a
 * segment into one shared list. InitForLevel empties that list, so it has to run before AddLine. A
 * tuft looks up its prepared frame by sprite name and number when it is made. The object set up by
 * InitGrass draws nothing.
 */
#include "physics/terrain/Grass.h"

#include <algorithm>
#include <cmath>

#include "core/Utils.h"
#include "level/GameLayers.h"
#include "level/Levels.h"
#include "objects/InitFunctions.h"
#include "render/TexturePackage/GraphicObjects.h"

namespace {

void InitGrass(GameObj& go) {
    go.NeverClip();
    go.renderFunction = [] {};
    go.zpos = GameLayers::GetZPosByName("Grass");
}

}  // namespace

void GrassFrame::AddDof(DisplayObjFrame* dof, double scale, int rot) {
    dofs.push_back(dof);
    scales.push_back(scale);
    rots.push_back(rot);
}

int GrassFrame::GetNearestScaleFrame(double scale) const {
    const auto distance = [scale](double other) { return std::abs(other - scale); };
    // A tie goes to the earlier entry: of the scales 1 and 2, a wish for 1.5 gets number 0.
    return int(std::ranges::min_element(scales, {}, distance) - scales.begin());
}

GrassItem GrassItem::Clone() const {
    GrassItem copy(xpos, ypos, gf, frameIndex);
    copy.visible = visible;
    return copy;
}

void Grass::InitForLevel() {
    list.clear();
    // Reset first, so that without a level or points the extent is 0 and not that of the level
    // before.
    minX = maxX = minY = maxY = 0;
    const Level* level = Levels::GetCurrent();
    if (!level) return;
    std::vector<Point> points;
    for (const auto& line : level->lines)
        points.insert(points.end(), line->points.begin(), line->points.end());
    if (points.empty()) return;
    minX = std::ranges::min(points, {}, &Point::x).x;
    maxX = std::ranges::max(points, {}, &Point::x).x;
    minY = std::ranges::min(points, {}, &Point::y).y;
    maxY = std::ranges::max(points, {}, &Point::y).y;
}

void Grass::AddLine(Point from, Point to, std::string_view graphicName) {
    constexpr double spacing = 6, steepest = 0.7;
    const DisplayObj* sprite = GraphicObjects::GetDisplayObjByName(graphicName);
    if (!sprite || to.x <= from.x) return;
    const double slope = (to.y - from.y) / (to.x - from.x);
    if (std::abs(slope) >= steepest) return;
    // Steps are measured along x, not along the slope: a segment 20 wide gets tufts at 0, 6, 12
    // and 18.
    for (double way = 0; way < to.x - from.x; way += spacing) {
        const int frame = Utils::RandBetweenInt(0, sprite->GetNumFrames() - 1);
        const int jitter = Utils::RandBetweenInt(-1, 1);
        list.emplace_back(from.x + way + jitter, from.y + way * slope + 1, GetGrassFrame(graphicName, frame),
                          frame);
    }
}

Point Grass::GetRandomPoint() {
    if (list.empty()) return {};
    const GrassItem& tuft = Utils::RandElement(list);
    return {tuft.xpos, tuft.ypos};
}

// The result points into `frames`, so it holds only as long as that vector isn't changed.
const GrassFrame* Grass::GetGrassFrame(std::string_view graphicName, int frameIndex) {
    for (const GrassFrame& frame : frames)
        if (frame.frameIndex == frameIndex && frame.clipName == graphicName) return &frame;
    return nullptr;
}

const InitFunctions grassFunctions{{"InitGrass", InitGrass}};
