/*
 * Turns the bends of the level into marks and keeps one arrow for each mark. InitBendArrows works
 * out the marks of ten laps first and then makes the arrows from them in the same order. During
 * the race Game_Tollander's update only counts the marks reached, while
 * HudController::RenderBendArrows finds the arrow for the player's zpos, updates the arrows and
 * draws the visible ones.
 */
#include "road_racing/hud/BendArrows.h"

#include <algorithm>
#include <array>
#include <cmath>

#include "EditorPackage/RoadEditor/RoadLayout.h"
#include "core/Defs.h"
#include "game/GameVars.h"
#include "game/Game_Tollander.h"
#include "game/hud/HudController.h"
#include "objects/GameObj.h"
#include "render/TexturePackage/GraphicObjects.h"
#include "road_racing/GameRoad.h"

namespace {

constexpr int gentleLeft = 1, gentleRight = 4, straight = 7;

// A bend of -30 degrees over 60 segments has a sharpness of 0.5, which is firm but not sharp, so
// its kind is 1 + 1 = 2. To the right it would be 5.
int GetKind(const RoadBlockBase& bend) {
    constexpr double gentle = 0.2, firm = 0.4, sharp = 0.6;  // degrees a segment
    constexpr double rounding = 1e-9;                        // 48 degrees over 80 segments are 0.6, too
    const double curve = bend.objParameters.GetValueNumber("bend_curve");
    const double sharpness = std::abs(curve / (bend.z1 - bend.z0)) + rounding;
    // Written as a negation so that NaN, from a block with neither length nor curve, counts as
    // straight.
    if (!(sharpness >= gentle)) return straight;
    return (curve < 0 ? gentleLeft : gentleRight) + int(sharpness >= firm) + int(sharpness >= sharp);
}

// Neighbours of one kind share a mark, whatever lies between them.
void AddMark(std::vector<BendArrowMark>& marks, const RoadBlockBase& bend, int lapStart) {
    constexpr int ahead = 100;
    const BendArrowMark mark{GetKind(bend), lapStart + bend.z0 - ahead, lapStart + bend.z1 - ahead};
    // Right bends of one kind at 500 to 580 and 700 to 760 become a single mark from 400 to 660.
    // The last bend of a lap can join the first of the next in the same way.
    if (!marks.empty() && marks.back().frame == mark.frame)
        marks.back().position1 = mark.position1;
    else
        marks.push_back(mark);
}

}  // namespace

std::vector<BendArrowMark> Game_Tollander::bendArrowPositions;
std::vector<BendArrow> Game_Tollander::bendArrowGOs;

void Game_Tollander::InitBendArrows() {
    constexpr int laps = 10;
    bendArrowNext = 0;
    bendArrowPositions.clear();
    bendArrowGOs.clear();
    for (int lap = 0; lap < laps; ++lap)
        for (const auto& block : RoadLayout::OfCurrentLevel().GetBlocks())
            if (block->active && block->type == "bend")
                AddMark(bendArrowPositions, *block, lap * GameRoad::road.GetLapLength());

    bendArrowGOs.reserve(bendArrowPositions.size());
    for (const BendArrowMark& mark : bendArrowPositions) bendArrowGOs.emplace_back().InitBendArrow(mark);
}

void Game_Tollander::UpdateBendArrows() {
    if (!GameVars::playerGO || bendArrowNext >= int(bendArrowPositions.size())) return;
    if (GameVars::playerGO->zpos >= bendArrowPositions[size_t(bendArrowNext)].position) ++bendArrowNext;
}

void HudController::UpdateBendArrows() {
    struct Place {
        double y, scale;
    };
    constexpr std::array<Place, 3> stack{{{140, 1}, {110, 0.8}, {90, 0.6}}};
    std::vector<BendArrow>& arrows = Game_Tollander::bendArrowGOs;
    const double z = GameVars::playerGO->zpos;
    for (BendArrow& arrow : arrows)
        if (z > arrow.zpos1 && arrow.state == BendArrow::shown) arrow.BendArrow_MoveOff();

    // Between two marks nothing is found, and the loop below does not run.
    auto next = std::ranges::find_if(arrows, [z](const BendArrow& a) { return a.zpos <= z && z < a.zpos1; });
    for (size_t i = 0; i < stack.size() && next != arrows.end(); ++i, ++next) {
        next->BendArrow_MoveDown(stack[i].y, stack[i].scale);
        // Has to follow BendArrow_MoveDown, which sets visible to true.
        next->visible = i == 0 && next->IsWorthAWarning();
    }
    for (BendArrow& arrow : arrows) arrow.UpdateBendArrow();
}

void HudController::RenderBendArrows() {
    if (!GameVars::playerGO) return;
    UpdateBendArrows();
    const std::vector<BendArrow>& arrows = Game_Tollander::bendArrowGOs;
    // Backwards, so that a nearer arrow is drawn over those farther on.
    std::for_each(arrows.rbegin(), arrows.rend(), [](const BendArrow& arrow) { arrow.RenderBendArrow(); });
}

void BendArrow::InitBendArrow(const BendArrowMark& mark) {
    Init(mark.frame);
    dobj = GraphicObjects::GetDisplayObjByName("Component_Hud_BendArrows");
    // Kinds count from 1, frames from 0.
    frame = mark.frame - 1;
    xpos = Defs::displayarea_w2;
    ypos = -60;
    zpos = mark.position;
    zpos1 = mark.position1;
    visible = false;
}

bool BendArrow::IsWorthAWarning() const {
    return type != gentleLeft && type != gentleRight && type != straight;
}

void BendArrow::BendArrow_MoveDown(double y, double newScale) {
    ypos = toPosY = y;
    toScale = newScale;
    state = shown;
    visible = true;
}

void BendArrow::BendArrow_MoveOff() {
    // With no distance left to the target, UpdateBendArrow hides the arrow in the same pass.
    toPosY = ypos;
    state = leaving;
}

void BendArrow::UpdateBendArrow() {
    constexpr double share = 0.2;
    if (state == waiting) return;
    ypos += (toPosY - ypos) * share;
    if (state == shown) {
        // Covers a fifth of the gap each time: from 0.8 to 1 the scale goes to 0.84, then 0.872.
        scale += (toScale - scale) * share;
        return;
    }
    alpha = std::max(alpha - 0.1, 0.0);
    if (std::abs(toPosY - ypos) <= 1) visible = false;
}

void BendArrow::RenderBendArrow() const {
    if (visible) RenderDispObjNormally(false);
}
