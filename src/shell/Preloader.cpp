#include "shell/Preloader.h"

#include "core/Defs.h"
#include "platform/Stage.h"
#include "shell/Game.h"
#include "shell/Main.h"
#include "shell/ScreenSize.h"

void Preloader::Start() {
    ScreenSize::Calculate(Stage::Width(), Stage::Height());
    Game::using30fps = true;
    Defs::update_fps = 30;

    static Main mainObject;
    mainObject.Start();
}
