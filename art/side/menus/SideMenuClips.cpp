// These hide the road game's drawings of the same names.
#include <array>

#include "art/Library.h"
#include "art/menus/Posters.h"
#include "art/menus/TouchLayouts.h"
#include "art/side/Props.h"
#include "art/side/menus/SideMenus.h"

namespace {

constexpr int titleFrame = 0, resultFrame = 2, controlsFrame = 8, sharp = 2;

void DrawPoster(Canvas& canvas, int frame) {
    canvas.Rect(0, 0, Posters::width, Posters::height);
    canvas.Clip();
    if (frame == titleFrame) return SideMenus::DrawTitle(canvas);
    if (frame == resultFrame) return SideMenus::DrawResult(canvas);
    if (frame == controlsFrame) return Posters::DrawControlsWith(canvas, "LEAN", "JUMP, SLAM");
    Posters::Draw(canvas, frame);
}

// The first riders are replaced, and the cars follow the last.
constexpr std::array ownRiders{SideMenus::DrawTitleRider, SideMenus::DrawWinner, SideMenus::DrawBeaten};
constexpr std::array resultCars{SideMenus::DrawParked, SideMenus::DrawWrecked};

void DrawRider(Canvas& canvas, int frame) {
    if (frame < std::ssize(ownRiders)) return ownRiders[size_t(frame)](canvas);
    if (frame < Posters::CountRiders()) return Posters::DrawRider(canvas, frame);
    resultCars[size_t(frame - Posters::CountRiders())](canvas);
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
        Clip{"Component_TitlePlayers", Posters::CountRiders() + int(resultCars.size()), DrawRider, {}, sharp},
        Clip{"Menu_StageCard", 12, SideMenus::DrawCard},
        Clip{"Component_Screen_MobileVersion", TouchLayouts::count, SideMenus::DrawTouchLayout, {}, sharp},
        Clip{"bg", 1, SideMenus::DrawPause},
    };
    return clips;
}
