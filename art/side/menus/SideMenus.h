// What the side-view game's menus show in place of the road: its title and its stage cards.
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

// Placed as StageCards::DrawCard, Posters::DrawTitle and the first of Posters::DrawRider are.
void DrawCard(Canvas& canvas, int stage);
void DrawTitle(Canvas& canvas);
void DrawTitleRider(Canvas& canvas);

}  // namespace SideMenus
