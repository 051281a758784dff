#include "shell/Preloader.h"

#include "LicPackage/LicDef.h"
#include "core/Defs.h"
#include "core/ScreenSize.h"
#include "platform/Stage.h"
#include "shell/Game.h"
#include "shell/Main.h"

void Preloader::Start() {
    ScreenSize::Calculate(Stage::Width(), Stage::Height());
    Game::using30fps = true;
    Defs::update_fps = 30;
    LicDef::InitSkus();

    static Main mainObject;
    mainObject.Start();
}
