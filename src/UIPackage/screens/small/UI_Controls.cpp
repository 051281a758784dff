#include "UIPackage/screens/small/UI_Controls.h"

#include "UIPackage/UI.h"
#include "UIPackage/UIX.h"
#include "game/GameVars.h"
#include "game/SaveData.h"

void UI_Controls::InitScreen() {
    PlayMenuMusic();
    StartPage();
    AddScreenButton("btn_back", "title");
    for (int layout = 0; layout < GameVars::NumCurrentControlLayouts; ++layout) {
        const std::string card = Numbered("layout", layout + 1);
        AddButton(card, [layout] {
            GameVars::CurrentControlLayoutIndex = layout;
            SaveData::Save();
            UI::StartTransition("title");
        });
        SetFrame(card + ".chosen", layout);
        Show(card + ".chosen", layout == GameVars::CurrentControlLayoutIndex);
    }
    Appear("btn_back", UIX_GameObj::EDGE_TOP, 0);
    StartAnimations();
}
