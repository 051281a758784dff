#include "EditorPackage/RoadEditor/RoadRender_BitmapLine_3D_Gpu.h"

#include <algorithm>
#include <cmath>

#include "EditorPackage/RoadEditor/RoadData.h"
#include "EditorPackage/RoadEditor/RoadSeg.h"
#include "core/Numbers.h"
#include "game/GameVars.h"
#include "render/TexturePackage/GraphicObjects.h"
#include "render/gpu.h"

namespace {

constexpr int textureRows = 512;
constexpr double backdropTurn = 2048;         // pixels for a full turn of the camera
constexpr double backdropPitch = 512 / 45.0;  // pixels a degree
constexpr int undrawnSegments = 3;            // at the far end, too small to see
constexpr double nearest = 1;                 // world units before the camera at which the road begins

struct StripEnd {
    double x, u;
};

// Only what is on the screen: one strip that the driver has to clip slows down all that are drawn with it.
void RenderStrip(gpuTex* texture, int y, int height, StripEnd left, StripEnd right, double v) {
    const double x0 = std::max(left.x, 0.0), x1 = std::min(right.x, double(Defs::displayarea_w));
    if (!texture || x0 >= x1) return;
    const auto uAt = [&](double x) { return std::lerp(left.u, right.u, (x - left.x) / (right.x - left.x)); };
    gpu::RenderHorizLine(texture, x0, y, x1, uAt(x0), v, uAt(x1), v,
                         std::min(height, Defs::displayarea_h - y));
}

// The verge beside a row of the road: one texture for 800/512 of the road's width, over and over.
void RenderVerges(const RoadSeg& segment, int y, double left, double right, double v) {
    constexpr double screenEnd = Defs::displayarea_w;
    const double textureWidth = (right - left) * screenEnd / 512;
    if (textureWidth <= 0) return;
    if (const RoadEdgeDef* edge = RoadData::GetEdgeDefByIndex(segment.edgeIndexL))
        RenderStrip(edge->GetGpuTexture(), y, 1, {0, 1 - left / textureWidth}, {left, 1}, v);
    if (const RoadEdgeDef* edge = RoadData::GetEdgeDefByIndex(segment.edgeIndexR))
        RenderStrip(edge->GetGpuTexture(), y, 1, {right, 0}, {screenEnd, (screenEnd - right) / textureWidth},
                    v);
}

bool HasGround(const RoadSeg& segment) {
    const RoadEdgeDef *left = RoadData::GetEdgeDefByIndex(segment.edgeIndexL),
                      *right = RoadData::GetEdgeDefByIndex(segment.edgeIndexR);
    const RoadSurfaceDef* surface = RoadData::GetRoadSurfaceDefByIndex(segment.surfaceIndex);
    return left && left->GetGpuTexture() && right && right->GetGpuTexture() && surface &&
           surface->GetGpuTexture();
}

// The picture with its corner at x, y, as far as it lies above that row.
void RenderDownTo(int bottom, const DisplayObjFrame& picture, double x, double y) {
    if (!picture.HasPicture()) return;
    const double left = x + picture.xoffset, top = y + picture.yoffset;
    const Rectangle& size = picture.sourceRect;
    const double height = std::min(size.height, bottom - top);
    if (height > 0)
        gpu::RenderRectangle(picture.gpuTexture, left, top, size.width, height, picture.u0, picture.v0,
                             picture.u1, std::lerp(picture.v0, picture.v1, height / size.height));
}

// A cliff is projected farther off the screen than whole numbers reach.
int ToRow(double screenY) {
    constexpr double farthest = 1e8;
    return ToInt(std::clamp(screenY, -farthest, farthest));
}

bool IsInSight(const RoadDrawSegNew& record) {
    const double halfWidth = record.rs->GetRenderHalfWidth() * record.perspectiveTransformScale;
    return std::abs(record.perspectiveTransformedPos.x - Defs::displayarea_w2) <
           Defs::displayarea_w2 + halfWidth;
}

}  // namespace

void RoadRender_BitmapLine_3D_Gpu::Render() {
    FindRows();
    RenderBackground();
    RenderScans();
    SortAndRenderObjects(RoadData::numSegsToRender - undrawnSegments);
}

void RoadRender_BitmapLine_3D_Gpu::RenderBackground() {
    gpu::SetCurrentBlendMode(gpu::BLENDMODE_SOLID);
    gpu::SetCurrentShader("normal");
    GameVars::playerRot = std::fmod(std::fmod(camRot.y, 360) + 360, 360);
    GameVars::playeryBackgroundYpos = -camRot.x * backdropPitch;

    DisplayObj* backdrop = GraphicObjects::GetDisplayObjByName("roller_bg");
    const int frame = GameVars::currentBackgroundFrame - 1;
    if (!backdrop || !backdrop->DoesFrameExist(frame)) return;
    const int x = ToInt(GameVars::playerRot / 360 * backdropTurn), width = backdrop->GetWidth(frame);
    const double y = GameVars::playeryBackgroundYpos + RoadData::horizonY;
    const int bottom = FindGroundTop() + 1;  // so that no gap shows between them
    for (int left : {x, x - width, x - 2 * width, x + width})
        if (left < Defs::displayarea_w && left + width > 0)
            RenderDownTo(bottom, backdrop->frames[size_t(frame)], left, y);
}

// From this row on, the ground covers all of the picture.
int RoadRender_BitmapLine_3D_Gpu::FindGroundTop() const {
    std::bitset<Defs::displayarea_h> covered;
    for (const Row& row : rows) covered.set(size_t(row.y), HasGround(*row.segment) && row.left < row.right);
    int top = Defs::displayarea_h;
    while (top > 0 && covered.test(size_t(top) - 1)) --top;
    return top;
}

void RoadRender_BitmapLine_3D_Gpu::RenderScans() {
    gpu::SetCurrentBlendMode(gpu::BLENDMODE_SOLID);
    gpu::SetCurrentShader("normal");
    for (const Row& row : rows) RenderVerges(*row.segment, row.y, row.left, row.right, row.textureV);
    for (const Row& row : rows)
        if (const RoadSurfaceDef* surface = RoadData::GetRoadSurfaceDefByIndex(row.segment->surfaceIndex))
            RenderStrip(surface->GetGpuTexture(), row.y, 2, {row.left, 0}, {row.right, 1}, row.textureV);
}

// All rows on which the road shows, with the nearest road there.
//
// Verges are as wide as the screen. Those of a road that climbs out of sight, beside the view, would raise
// the ground before the viewer and even fill the sky, so only what is in sight counts. Where the road comes
// back into sight, what was passed over fills the rows below it: else that stretch would float in the air.
void RoadRender_BitmapLine_3D_Gpu::FindRows() {
    rows.clear();
    takenRows.reset();
    const int pairs = std::min(RoadData::numSegsToRender - undrawnSegments, numDrawSegs - 1);
    int passedOver = 0;  // the first pair that isn't drawn yet
    for (int i = 0; i < pairs && !takenRows.all(); ++i) {
        const RoadDrawSegNew &near = roadDrawSegments[size_t(i)], &far = roadDrawSegments[size_t(i) + 1];
        const RoadVector& start = near.perspectiveTransformedPos;
        if (start.z <= nearest || (!IsInSight(near) && !IsInSight(far))) continue;
        for (; passedOver < i; ++passedOver) FindRowsOfPair(passedOver, ToRow(start.y) + 1);
        FindRowsOfPair(passedOver++, 0);
    }
}

void RoadRender_BitmapLine_3D_Gpu::FindRowsOfPair(int pair, int topRow) {
    const RoadDrawSegNew &near = roadDrawSegments[size_t(pair)], &far = roadDrawSegments[size_t(pair) + 1];
    const RoadVector &nearPos = near.perspectiveTransformedPos, &farPos = far.perspectiveTransformedPos;
    if (nearPos.z <= nearest) return;
    const int from = ToRow(nearPos.y), to = ToRow(farPos.y);
    const int direction = to < from ? -1 : 1, count = std::max(std::abs(to - from), 1);
    // The steps at which the walk is on the screen.
    const int lastRow = Defs::displayarea_h - 1;
    const int first = std::max(direction < 0 ? from - lastRow : -from, 0);
    const int end = std::min(count, (direction < 0 ? from : lastRow - from) + 1);
    if (first >= end) return;

    const double nearHalf = near.rs->GetRenderHalfWidth() * near.perspectiveTransformScale;
    const double farHalf = far.rs->GetRenderHalfWidth() * far.perspectiveTransformScale;
    const double height = std::abs(farPos.y - nearPos.y), perRow = height > 0 ? 1 / height : 0;
    for (int step = first; step < end; ++step) {
        const int y = from + step * direction;
        if (y < topRow || takenRows.test(size_t(y))) continue;
        takenRows.set(size_t(y));
        const double part = step * perRow;
        const double middle = nearPos.x + (farPos.x - nearPos.x) * part;
        const double half = nearHalf + (farHalf - nearHalf) * part;
        const double z =
            near.rs->absoluteLinearZ + (far.rs->absoluteLinearZ - near.rs->absoluteLinearZ) * part;
        const int row = textureRows - 1 - (ToInt(z * RoadData::textureZScale) & (textureRows - 1));
        rows.push_back({near.rs, y, middle - half, middle + half, row / double(textureRows)});
    }
}
