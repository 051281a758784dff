// These hide the road game's drawings of the same names.
#include <array>
#include <mutex>

#include "art/Library.h"
#include "art/hud/Digits.h"
#include "art/menus/Badges.h"
#include "art/menus/Panels.h"
#include "art/menus/Posters.h"
#include "art/menus/TouchLayouts.h"
#include "art/side/Props.h"
#include "art/side/menus/SideMenus.h"

namespace {

constexpr int sharp = 2;

void DrawSideControls(Canvas& canvas) {
    Posters::DrawControlsWith(canvas, "LEAN, STEER", {"X", "JUMP, SLAM"}, {"Z", "TURN BARRIER"});
}

// As the backgrounds of data/2d/UIXLayout.xml count them.
constexpr std::array sidePosters{SideMenus::DrawTitle,  SideMenus::DrawStageChoice, SideMenus::DrawResult,
                                 Posters::DrawPractice, Posters::DrawCredits,       DrawSideControls,
                                 Posters::DrawQuestion, Posters::DrawHighScores,    Posters::DrawRunExplorer,
                                 SideMenus::DrawDefeat};

void DrawPoster(Canvas& canvas, int frame) {
    canvas.Rect(0, 0, Posters::width, Posters::height);
    canvas.Clip();
    sidePosters[size_t(frame)](canvas);
}

// Cash buys nothing here, so neither of these has room for it.
void DrawScoreAlone(Canvas& canvas, int) {
    Badges::CountPlate(canvas, 0, Palette::signal);
}

void DrawPlaceAlone(Canvas& canvas, int) {
    Panels::DrawResultDownTo(canvas, 63);
}

// It stands in the soil, below the help texts.
void DrawSmallCountdown(Canvas& canvas, int frame) {
    Props::At(canvas, {}, 0, 0.55, [&] { Digits::DrawCountdown(canvas, frame); });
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
    // The tool that measures a table of drawings starts with the road game's library, and draws in parallel.
    static std::once_flag isSideViewIn;
    std::call_once(isSideViewIn, [] {
        if (!Library::FindClip("endflag")) Library::UseSideView();
    });
    for (const Thing& thing : things) {
        Props::At(canvas, {thing.x, thing.y}, thing.degrees * degree, thing.scale,
                  [&] { Library::FindClip(thing.clip)->draw(canvas, thing.frame); });
    }
}

std::span<const Clip> SideMenuClips() {
    static const std::array clips{
        Clip{"Component_MenuBackground", int(sidePosters.size()), DrawPoster, {}, sharp},
        Clip{"Component_TitlePlayers", Posters::CountRiders() + int(resultCars.size()), DrawRider, {}, sharp},
        Clip{"Menu_StageCard", 12, SideMenus::DrawCard},
        Clip{"Component_Screen_MobileVersion", TouchLayouts::count, SideMenus::DrawTouchLayout, {}, sharp},
        Clip{"Menu_ScorePanel", 1, DrawScoreAlone},
        Clip{"Component_LevelStatsContainer", 1, DrawPlaceAlone, {}, sharp},
        Clip{"Component_Hud_Countdown", Digits::countdownSteps, DrawSmallCountdown, {}, sharp},
        Clip{"bg", 1, SideMenus::DrawPause},
    };
    return clips;
}
