#include <array>

#include "art/Brushes.h"
#include "art/Clip.h"
#include "art/icon/GameIcon.h"
#include "art/menus/Badges.h"
#include "art/menus/Buttons.h"
#include "art/menus/Logo.h"
#include "art/menus/Logos.h"
#include "art/menus/Panels.h"
#include "art/menus/Posters.h"
#include "art/menus/StageCards.h"
#include "art/menus/StageMap.h"
#include "art/menus/TouchLayouts.h"
#include "art/menus/options/Choices.h"
#include "art/menus/options/Flags.h"
#include "art/menus/options/Gifts.h"
#include "art/menus/options/HelpPages.h"
#include "art/menus/options/Matches.h"
#include "art/menus/options/Rivals.h"

namespace {

// For large pictures with pages of their own.
constexpr Clip Sharp(std::string_view name, int frames, void (*draw)(Canvas&, int)) {
    return {name, frames, draw, {}, 2};
}

void DrawLogoFrame(Canvas& canvas, int) {
    DrawLogo(canvas, 112);
}

void DrawNewItem(Canvas& canvas, int) {
    Badges::Burst(canvas, "NEW", 19);
}

void DrawNewStage(Canvas& canvas, int) {
    Badges::Go(canvas, "RACE");
}

void DrawScorePanel(Canvas& canvas, int) {
    Badges::ScorePanel(canvas);
}

void DrawSmallStar(Canvas& canvas, int frame) {
    Badges::Star(canvas, 9, frame == 1);
}

void DrawLargeStar(Canvas& canvas, int frame) {
    Badges::Star(canvas, 34, frame == 1);
}

void DrawPadlock(Canvas& canvas, int) {
    Badges::Padlock(canvas, 15);
}

}  // namespace

std::span<const Clip> MenuClips() {
    static const std::array clips{
        Sharp("Component_MenuBackground", Posters::Count(), Posters::Draw),
        Sharp("Component_TitlePlayers", Posters::CountRiders(), Posters::DrawRider),
        Clip{"icon", GameIcon::frames, GameIcon::Draw},
        Clip{"Menu_Logo", 1, DrawLogoFrame},
        Clip{"Menu_Buttons", Buttons::Count(), Buttons::DrawFrame},
        Clip{"Menu_StageCard", 12, StageCards::DrawCard},
        Clip{"Menu_StageLock", 1, StageCards::DrawLock},
        Clip{"Menu_NewStage", 1, DrawNewStage},
        Clip{"Menu_NewItem", 1, DrawNewItem},
        Clip{"Menu_ScorePanel", 1, DrawScorePanel},
        Clip{"Menu_SmallStar", 2, DrawSmallStar},
        Clip{"Menu_LargeStar", 2, DrawLargeStar},
        Sharp("Component_LevelStatsContainer", 1, Panels::DrawResult),
        Sharp("Component_UpgradeItem", 3, Panels::DrawUpgrade),
        Clip{"Menu_UpgradeMark", 2, Panels::DrawUpgradeMark},
        Clip{"Menu_Buy", 1, Panels::DrawBuy},
        Clip{"Menu_Award", 1, Panels::DrawAward},
        Clip{"Menu_AwardMark", 2, Panels::DrawAwardMark},
        Sharp("Component_Screen_MobileVersion", 4, Panels::DrawTouchLayout),
        Clip{"Menu_ChosenLayout", TouchLayouts::count, TouchLayouts::DrawChosen},
        Sharp("Component_Credits_Gristow", 1, Logos::DrawGristow),
        Sharp("Component_Credits_Duskwin", 1, Logos::DrawDuskwin),
        Sharp("Component_Credits_Corlette", 1, Logos::DrawCorlette),
        Clip{"Menu_BestScore", 1, Panels::DrawBestScore},
        Clip{"Menu_Trophy", 1, Panels::DrawTrophy},
        Clip{"Menu_RouteMarker", 2, StageMap::DrawMarker},
        Clip{"Menu_RoutePin", 1, StageMap::DrawPin},
        Clip{"Menu_RouteEnd", 4, StageMap::DrawZone},
        Clip{"Menu_RouteNext", 2, StageMap::DrawNext},
        Sharp("Component_HelpScreen", HelpPages::count, HelpPages::Draw),
        Sharp("Menu_Difficulty", 3, Choices::DrawDifficulty),
        Clip{"Menu_Flag", Flags::count, Flags::Draw},
        Clip{"Menu_Gift", 8, Gifts::DrawCard},
        Clip{"Menu_GiftLock", 1, Gifts::DrawLock},
        Clip{"Menu_Tick", 1, Gifts::DrawTick},
        Clip{"Menu_Padlock", 1, DrawPadlock},
        Clip{"Menu_BikeStand", 4, Choices::DrawBikeStand},
        Clip{"Menu_Bike", 16, Choices::DrawBikeForSale},
        Clip{"Menu_Rival", 20, Rivals::DrawHelmet},
        Clip{"Menu_RivalLock", 1, Rivals::DrawLock},
        Sharp("Menu_Match", 6, Matches::DrawBox),
        Clip{"Menu_MatchLevel", 4, Matches::DrawLevel},
        Clip{"Menu_MatchLock", 1, Matches::DrawLock},
        Clip{"Menu_MatchTrophy", 6, Matches::DrawTrophy},
        Clip{"Menu_Cup", 3, Matches::DrawCup},
        Clip{"Menu_PageArrow", 2, Matches::DrawArrow},
    };
    return clips;
}
