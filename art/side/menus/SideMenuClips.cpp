// These hide the road game's drawings of the same names.
#include <array>

#include "art/Library.h"
#include "art/menus/Posters.h"
#include "art/side/Props.h"
#include "art/side/menus/SideMenus.h"

namespace {

constexpr int titleFrame = 0, controlsFrame = 8, sharp = 2;

void DrawPoster(Canvas& canvas, int frame) {
    if (frame != titleFrame && frame != controlsFrame) return Posters::Draw(canvas, frame);
    canvas.Rect(0, 0, Posters::width, Posters::height);
    canvas.Clip();
    if (frame == titleFrame) return SideMenus::DrawTitle(canvas);
    Posters::DrawControlsWith(canvas, "LEAN", "JUMP, SLAM");
}

void DrawRider(Canvas& canvas, int frame) {
    if (frame == titleFrame) return SideMenus::DrawTitleRider(canvas);
    Posters::DrawRider(canvas, frame);
}

}  // namespace

void SideMenus::DrawThings(Canvas& canvas, const std::vector<Thing>& things) {
    // The tool that measures a table of drawings starts with the road game's library.
    if (!Library::FindClip("endflag")) Library::UseSideView();
    for (const Thing& thing : things) {
        Props::At(canvas, {thing.x, thing.y}, thing.degrees * degree, thing.scale,
                  [&] { Library::FindClip(thing.clip)->draw(canvas, thing.frame); });
    }
}

std::span<const Clip> SideMenuClips() {
    static const std::array clips{
        Clip{"Component_MenuBackground", Posters::Count(), DrawPoster, {}, sharp},
        Clip{"Component_TitlePlayers", Posters::CountRiders(), DrawRider, {}, sharp},
        Clip{"Menu_StageCard", 12, SideMenus::DrawCard},
    };
    return clips;
}
