#include <array>

#include "art/Clip.h"
#include "art/menus/Badges.h"
#include "art/menus/Buttons.h"
#include "art/menus/Logo.h"
#include "art/menus/Posters.h"
#include "art/menus/StageCards.h"

namespace {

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
        Clip{"Component_TitlePlayers", 1, Posters::DrawTitleBike},
        Clip{"Menu_Logo", 1, DrawLogoFrame},
        Clip{"Menu_Buttons", Buttons::Count(), Buttons::DrawFrame},
        Clip{"Menu_StageCard", 12, StageCards::DrawCard},
        Clip{"Menu_StageLock", 1, StageCards::DrawLock},
        Clip{"Menu_NewStage", 1, DrawNewStage},
        Clip{"Menu_NewItem", 1, DrawNewItem},
        Clip{"Menu_ScorePanel", 1, DrawScorePanel},
        Clip{"Menu_SmallStar", 2, DrawSmallStar},
        Clip{"Menu_LargeStar", 2, DrawLargeStar},
    };
    return clips;
}
