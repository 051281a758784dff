#include "UIPackage/screens/UI_GameCompleteScreen.h"

#include <cmath>

#include "UIPackage/UIX.h"
#include "core/Numbers.h"
#include "game/GameVars.h"
#include "level/Levels.h"

namespace {

// The route ends behind the stages, in one of four zones.
char ZoneLetter() {
    switch (Levels::currentIndex) {
        case 11:
            return 'B';
        case 12:
            return 'C';
        case 13:
            return 'D';
        default:
            return 'A';
    }
}

}  // namespace

void UI_GameCompleteScreen::InitScreen() {
    PlayMenuMusic();
    StartPage();
    AddScreenButton("buttonPlay", "title");
    Write("text1", std::string("You finished in zone ") + ZoneLetter());
    Write("text2", "You Scored " + NumberToText(std::trunc(GameVars::raceScore)));
    Write("text3", "Best Score " + std::to_string(GameVars::highScore));
    pageInst->gameObjects.AddInstance(Child("win")).InitScaleWobble();
    pageInst->gameObjects.Update();
}
