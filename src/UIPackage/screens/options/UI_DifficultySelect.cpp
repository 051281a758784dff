#include "UIPackage/screens/options/UI_DifficultySelect.h"

#include "UIPackage/UI.h"
#include "UIPackage/UIX.h"
#include "game/GameVars.h"
#include "game/SaveData.h"

namespace {

constexpr int numDifficulties = 3;

void Choose(int difficulty) {
    GameVars::currentDifficulty = difficulty;
    SaveData::Save();
    UI::StartTransition("levelselect");
}

}  // namespace

void UI_DifficultySelect::InitScreen() {
    PlayMenuMusic();
    StartPage();
    AddButton("buttonNext", [] { Choose(0); });
    AddScreenButton("btn_back", "title");
    UIX::SetHardwareBackButton(Child("btn_back"));
    for (int difficulty = 0; difficulty < numDifficulties; ++difficulty) {
        const std::string button = Numbered("difficulty", difficulty + 1);
        SetFrame(button, difficulty);
        Show(button + ".lock", false);
        AddButton(button, [difficulty] { Choose(difficulty); });
    }
}
