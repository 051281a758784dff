#include "UIPackage/screens/small/UI_Achievements.h"

#include "AchievementPackage/Achievements.h"
#include "UIPackage/UIX.h"
#include "UIPackage/screens/small/ListText.h"
#include "core/Defs.h"
#include "core/Utils.h"
#include "game/Stats.h"

namespace {

constexpr int numPerPage = 10, numPages = 3;
constexpr double firstY = 100, rowPitch = 40;

constexpr struct {
    const char *name, *element;
    double belowRow;
} rowParts[] = {
    {"ach", R"(<instance component="Component_UI_Award_Box" pos="50,0,0" scale="1,1" alpha="1"/>)", 0},
    {"achtext",
     R"(<instance component="Component_Text" params="uix_textscale=0.38,uix_textalign=right" pos="260,0,-10"
                  scale="1,1" alpha="1"/>)",
     0},
    {"achdesc",
     R"(<instance component="Component_Text" params="uix_textscale=0.38,uix_textalign=left" pos="300,0,-10"
                  scale="1,1" alpha="1"/>)",
     0},
    {"achtick",
     R"(<instance component="Component_ButtonInner_TickCross" pos="66,0,-20" scale="1,1" alpha="1"/>)", 20},
};

void RenderStats(const ColorTransform& tint) {
    constexpr double linePitch = 30, gap = 20, middle = Defs::displayarea_w2;
    for (int i = 0; i < Stats::GetCount(); ++i) {
        const double y = firstY + linePitch * i;
        RenderListText(middle - gap, y, Stats::GetNameString(i), TextRenderer::JUSTIFY_RIGHT, tint);
        RenderListText(middle + gap, y, Stats::GetValueString(i), TextRenderer::JUSTIFY_LEFT, tint);
    }
}

}  // namespace

void UI_Achievements::InitScreen() {
    PlayMenuMusic();
    StartPage();
    AddScreenButton("btn_back", "levelcomplete");
    AddButton("buttonAwards", [this] { mode = Mode::Awards; });
    AddButton("buttonStats", [this] { mode = Mode::Stats; });
    AddButton("prev", [this] { TurnPage(-1); });
    AddButton("next", [this] { TurnPage(1); });
    AddRows();
    if (UIX_Instance* background = Child("bg"))
        background->renderFunction = [this](UIX_Instance& node, int, const Matrix3D& matrix,
                                            const ColorTransform& tint) { RenderBG(node, matrix, tint); };
}

void UI_Achievements::AddRows() {
    for (int row = 0; row < numPerPage; ++row) {
        for (const auto& [name, element, belowRow] : rowParts) {
            UIX_Instance& part = pageInst->AddDynamicInstanceFromXML(element, Numbered(name, row));
            part.y = firstY + rowPitch * row + belowRow;
            achInstances.push_back(&part);
        }
    }
    FillRows();
}

void UI_Achievements::TurnPage(int step) {
    currentPage = Utils::AddIntAndLoop(0, numPages - 1, currentPage, step);
}

// The background is drawn first, so what is set here shows in the same picture.
void UI_Achievements::RenderBG(UIX_Instance& node, const Matrix3D& matrix, const ColorTransform& tint) {
    const bool showsAwards = mode == Mode::Awards;
    node.frame = showsAwards ? 0 : 1;
    node.RenderPicture(matrix, tint);
    for (UIX_Instance* part : achInstances) part->visible = showsAwards;
    for (const char* name : {"prev", "next"}) {
        if (UIX_Instance* arrow = Child(name)) arrow->blackout = !showsAwards;
        UIX::SetButtonCanPress(Child(name), showsAwards);
    }
    if (showsAwards)
        FillRows();
    else
        RenderStats(tint);
}

void UI_Achievements::FillRows() {
    constexpr int tick = 0, cross = 1;
    for (int row = 0; row < numPerPage; ++row) {
        const Achievement* award = Achievements::GetAchievementByIndex(row + numPerPage * currentPage);
        Write(Numbered("achtext", row), award ? award->name + " :" : "");
        Write(Numbered("achdesc", row), award ? award->toUnlockText : "");
        SetFrame(Numbered("achtick", row), award && award->complete ? tick : cross);
    }
}
