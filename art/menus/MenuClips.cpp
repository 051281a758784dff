#include <array>

#include "art/Clip.h"
#include "art/icon/GameIcon.h"
#include "art/menus/Badges.h"
#include "art/menus/Buttons.h"
#include "art/menus/Loading.h"
#include "art/menus/Logo.h"
#include "art/menus/Logos.h"
#include "art/menus/Panels.h"
#include "art/menus/Posters.h"
#include "art/menus/StageCards.h"
#include "platform/Canvas.h"

namespace {

// For pictures with pages of their own: they are shown at half their size, so that large windows stay sharp.
template <void (*draw)(Canvas&, int)>
void Doubled(Canvas& canvas, int frame) {
    canvas.Scale(Posters::detail, Posters::detail);
    draw(canvas, frame);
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

}  // namespace

std::span<const Clip> MenuClips() {
    static const std::array clips{
        Clip{"Component_MenuBackground", Posters::Count(), Posters::Draw},
        Clip{"Component_TitlePlayers", Posters::CountRiders(), Posters::DrawRider},
        Clip{"icon", 1, GameIcon::Draw},
        Clip{"preloader", 1, Loading::DrawPage},
        Clip{"loaderBar", Loading::steps, Loading::DrawBar},
        Clip{"Menu_Logo", 1, DrawLogoFrame},
        Clip{"Menu_Buttons", Buttons::Count(), Buttons::DrawFrame},
        Clip{"Menu_StageCard", 12, StageCards::DrawCard},
        Clip{"Menu_StageLock", 1, StageCards::DrawLock},
        Clip{"Menu_NewStage", 1, DrawNewStage},
        Clip{"Menu_NewItem", 1, DrawNewItem},
        Clip{"Menu_ScorePanel", 1, DrawScorePanel},
        Clip{"Menu_SmallStar", 2, DrawSmallStar},
        Clip{"Menu_LargeStar", 2, DrawLargeStar},
        Clip{"Component_LevelStatsContainer", 1, Doubled<Panels::DrawResult>},
        Clip{"Component_UpgradeItem", 3, Doubled<Panels::DrawUpgrade>},
        Clip{"Menu_UpgradeMark", 2, Panels::DrawUpgradeMark},
        Clip{"Menu_Buy", 1, Panels::DrawBuy},
        Clip{"Menu_Award", 1, Panels::DrawAward},
        Clip{"Menu_AwardMark", 2, Panels::DrawAwardMark},
        Clip{"Component_Screen_MobileVersion", 4, Doubled<Panels::DrawTouchLayout>},
        Clip{"Menu_MakerLogo", 2, Logos::DrawMaker},
        Clip{"Component_Credits_Gristow", 1, Doubled<Logos::DrawGristow>},
        Clip{"Component_Credits_Duskwin", 1, Doubled<Logos::DrawDuskwin>},
        Clip{"Component_Credits_Corlette", 1, Doubled<Logos::DrawCorlette>},
        Clip{"Menu_BestScore", 1, Panels::DrawBestScore},
        Clip{"Menu_Trophy", 1, Panels::DrawTrophy},
    };
    return clips;
}
