// What the side-view game's menus show in place of the road: title, stage cards, pause and results.
#pragma once
#include <numbers>
#include <string_view>
#include <vector>

class Canvas;

namespace SideMenus {

constexpr double degree = std::numbers::pi / 180;

// One frame of any drawing of the game, as a part of a larger picture.
struct Thing {
    std::string_view clip;
    double x, y, scale = 1, degrees = 0;
    int frame = 0;
};
void DrawThings(Canvas& canvas, const std::vector<Thing>& things);
// The ground of a land across a whole poster, the wheels running at that height.
void DrawSoil(Canvas& canvas, int land, double ground);

// Placed as StageCards::DrawCard, Posters::DrawTitle and the first of Posters::DrawRider are.
void DrawCard(Canvas& canvas, int stage);
void DrawTitle(Canvas& canvas);
void DrawTitleRider(Canvas& canvas);

void DrawStageChoice(Canvas& canvas);
void DrawPause(Canvas& canvas, int frame);
void DrawTouchLayout(Canvas& canvas, int frame);

// The results' posters, and what stands on them after a ride or after a parking lot.
void DrawResult(Canvas& canvas);
void DrawDefeat(Canvas& canvas);
void DrawWinner(Canvas& canvas);
void DrawBeaten(Canvas& canvas);
void DrawParked(Canvas& canvas);
void DrawWrecked(Canvas& canvas);

}  // namespace SideMenus
