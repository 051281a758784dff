// What the player wants of the side-view bike: from keys, gamepad, fingers and the way the device is held.
#include <algorithm>
#include <cmath>

#include "MobileSpecificPackage/MobileSpecific.h"
#include "core/Utils.h"
#include "game/GameVars.h"
#include "game/hud/HudController.h"
#include "modes2d/bike/SidePlayer.h"
#include "objects/GameObj.h"
#include "shell/Game.h"
#include "shell/Gamepad.h"
#include "shell/KeyReader.h"
#include "shell/MultiTouchHandler.h"

namespace {

constexpr double deadZone = 0.1, fullTilt = 0.5, weakestLean = 0.5;

// Past the dead zone the lean starts at half strength and grows to full at a tilt of 0.5. A tilt
// of 0.3 is halfway, so it gives 0.75, and -0.3 gives -0.75.
double TiltToLean(double tilt) {
    if (std::abs(tilt) <= deadZone) return 0;
    return std::copysign(Utils::ScaleToPreLimit(weakestLean, 1, deadZone, fullTilt, std::abs(tilt)), tilt);
}

}  // namespace

void SidePlayer::ReadControls() {
    using Keys = KeyReader;
    accelDown = Keys::Down(Keys::KEY_UP) || Keys::Down(Keys::KEY_W) ||
                MultiTouchHandler::TestAreaDown(GameVars::touchRect_Accel);
    decelDown = Keys::Down(Keys::KEY_DOWN) || Keys::Down(Keys::KEY_S);
    leftDown = Keys::Down(Keys::KEY_LEFT) || Keys::Down(Keys::KEY_A);
    rightDown = Keys::Down(Keys::KEY_RIGHT) || Keys::Down(Keys::KEY_D);
    jumpPressed = MultiTouchHandler::TestAreaPressed(GameVars::touchRect_Jump) ||
                  Keys::Pressed(Keys::KEY_X) || Keys::Pressed(Keys::KEY_M) ||
                  (Keys::Pressed(Keys::KEY_SPACE) && !Game::usedebug);  // developers open the editor with it
    ReadTilt();

    // Has to follow the reading above, which would overwrite it. Clearing boostPressed here also
    // keeps FireBoost, which comes next in the tick, from spending a tank.
    if (go->state != state_Finished) return;
    accelDown = leftDown = rightDown = boostPressed = false;
    decelDown = true;
}

void SidePlayer::ReadTilt() {
    const Rectangle& area = GameVars::touchRect_Tilt;
    if (Game::usingTiltAccelerometer) {
        go->tilt = -MobileSpecific::accelX;
    } else if (MultiTouchHandler::TestAreaDown(area)) {
        const double x = MultiTouchHandler::lastTouchPointScreenX;
        // The left edge of the area gives -1, its middle 0 and its right edge 1.
        go->tilt = Utils::ScaleToPreLimit(-1, 1, area.x, area.Right(), x);
        Game::hudController.SetTiltControlMarkerPos(x);
    } else {
        // Once released, the tilt halves each tick instead of dropping at once: from 0.8 it goes
        // to 0.4, 0.2 and 0.1, where the dead zone ends the lean.
        go->tilt *= 0.5;
        Game::hudController.SetTiltControlMarkerPos(Utils::ScaleTo(area.x, area.Right(), -1, 1, go->tilt));
    }
}

// Keys go before the stick, and that before a finger or the sensor.
double SidePlayer::GetLeanInput() const {
    // With both keys held, left wins.
    if (leftDown) return -1;
    if (rightDown) return 1;
    // Scaled so that a reading of 1 meets fullTilt and leans fully. Readings up to 0.2 fall in the
    // dead zone, give 0 and let the tilt decide.
    if (const double stick = TiltToLean(Gamepad::GetStick() * fullTilt); stick != 0) return stick;
    return Game::usingTilt ? TiltToLean(go->tilt) : 0;
}
