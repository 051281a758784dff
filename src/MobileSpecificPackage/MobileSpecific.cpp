/*
 * Ties the device's events to the game. Init subscribes to the stage's events and starts the rate
 * prompt and the adverts. On deactivation the main loop and the rendering are paused by two
 * separate flags, and the sound with them; activation undoes this, runs onActivateEvents and
 * reloads the adverts in the game. If the window changes in between, rendering alone is let
 * through for one frame.
 */
#include "MobileSpecificPackage/MobileSpecific.h"

#include <utility>
#include <vector>

#include "AudioPackage/Audio.h"
#include "LicPackage/adverts/AdHolder.h"
#include "MobileSpecificPackage/MobileSpecificData.h"
#include "platform/Stage.h"
#include "platform/services/Extensions.h"
#include "render/gpu.h"
#include "shell/Game.h"
#include "shell/KeyReader.h"
#include "shell/Main.h"

namespace {

std::function<void()> backButtonCB;
std::vector<void (*)()> onActivateEvents;
bool hasRateBox = false;
int sensor = 0;  // its listener

void InitInternalEvents() {
    onActivateEvents.clear();
}

void NativeBackButtonPressed(int key) {
    // Calling an empty std::function throws, so the key is ignored until SetBackCB has set one.
    if ((key == KeyReader::KEY_MOBILE_BACK || key == KeyReader::KEY_ESCAPE) && backButtonCB) backButtonCB();
}

void InitRateBox() {
    RatePrompt& prompt = *Extensions::ratePrompt;
    // Remembered so that RateBoxIncrementEvent leaves the prompt alone where it isn't supported
    // and was never created.
    hasRateBox = prompt.IsSupported();
    if (!hasRateBox) return;
    prompt.Create("",
                  {MobileSpecificData::RATEBOX_TITLE, MobileSpecificData::RATEBOX_TEXT, "Rate Now", "Not now",
                   "Don't ask again"},
                  {0, 1, 0});
    if (MobileSpecificData::RATEBOX_USETESTMODE) prompt.UseTestMode();
}

void InitAppSponsor() {
    // Asks for a fresh interstitial at each return to the game, besides the one requested now.
    onActivateEvents.push_back(MobileSpecific::ReloadAppSponsor);
    MobileSpecific::ReloadAppSponsor();
}

void HoldStill(bool still) {
    // The game's main object may not exist when the focus changes; rendering is paused even then.
    if (Game::main) Game::main->pauseMainLoop = still;
    gpu::pauseRender = still;
}

void handleDeactivate() {
    HoldStill(true);
    Audio::PauseEverything();
}

void handleActivate() {
    HoldStill(false);
    Audio::UnPauseEverything();
    for (const auto event : onActivateEvents) event();
    AdHolder::ReloadIngameAds();
}

// Once, while the game holds still: nothing has moved. Pages draw themselves in every frame.
void ShowLastState() {
    if (!gpu::pauseRender) return;
    gpu::pauseRender = false;
    static int endOfFrame = 0;
    // The listener removes itself after one frame and needs its own number for that, hence the
    // static variable. It copies pauseMainLoop instead of setting true, so that a return to the
    // game in the meantime isn't undone. A second window change before then stops at the test
    // above, so no second listener is added.
    endOfFrame = Stage::frame.Add([] {
        Stage::frame.Remove(endOfFrame);
        gpu::pauseRender = Game::main && Game::main->pauseMainLoop;
    });
    if (!Game::doWalkthrough) Game::Render();
}

void InitActivateDeactivate() {
    Stage::windowChanged.Add(ShowLastState);
    Stage::deactivated.Add(handleDeactivate);
    Stage::activated.Add(handleActivate);
}

}  // namespace

void MobileSpecific::Init() {
    // Has to come before InitAppSponsor, whose entry in onActivateEvents it would otherwise erase.
    InitInternalEvents();
    Stage::keyDown.Add(NativeBackButtonPressed);
    InitAccelerometer();
    InitRateBox();
    InitAppSponsor();
    InitHeyzap();
    InitAdBuddiz();
    InitActivateDeactivate();
}

void MobileSpecific::SetBackCB(std::function<void()> callback) {
    backButtonCB = std::move(callback);
}

void MobileSpecific::RateBoxIncrementEvent() {
    if (hasRateBox) Extensions::ratePrompt->IncrementEvent();
}

void MobileSpecific::InitAccelerometer() {
    if (!MobileSpecificData::useAccelerometer) return;
    accelX = accelY = accelZ = 0;
    // Drops the listener of an earlier call, so that calling again doesn't leave two of them
    // writing the readings.
    Stage::tilted.Remove(sensor);
    sensor = Stage::tilted.Add([](double x, double y, double z) {
        accelX = x;
        accelY = y;
        accelZ = z;
    });
}
