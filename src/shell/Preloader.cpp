/*
 * Readies the data, the screen size and the frame rate, then passes control along callbacks: the
 * advert holder's asks for an advert, whose own callback puts the main clip on the display root
 * and starts the main object.
 */
#include "shell/Preloader.h"

#include "LicPackage/LicDef.h"
#include "LicPackage/Tracking.h"
#include "LicPackage/adverts/AdHolder.h"
#include "LicPackage/adverts/LicAds.h"
#include "core/DataFiles.h"
#include "core/Defs.h"
#include "core/ScreenSize.h"
#include "platform/Stage.h"
#include "platform/display/Display.h"
#include "shell/Game.h"
#include "shell/Main.h"

namespace {

void startup() {
    // Static, since the callbacks that Main registers keep pointing to it.
    static Main mainObject;
    Display::Root()->AddChild(Main::clip);
    mainObject.added_to_stage();
}

void AdHolderInitOnceCB() {
    LicAds::ShowAd(startup);
}

}  // namespace

void Preloader::Start() {
    DataFiles::NeedAll();
    ScreenSize::Calculate(Stage::Width(), Stage::Height());
    Game::using30fps = true;
    Defs::update_fps = 30;
    Tracking::InitOnce();
    LicDef::InitFromPreloader(Display::Root());
    AdHolder::InitOnce(AdHolderInitOnceCB);
}
