/*
 * Gathers keys, touch areas, a gamepad and the tilt sensor into one set of wishes for a tick. Each
 * button is on if any of its sources is. The lean instead comes from the first source that isn't
 * at rest: keys, then stick, then sensor.
 */
#include "road_racing/player/PlayerControls.h"

#include <algorithm>
#include <cmath>

#include "MobileSpecificPackage/MobileSpecific.h"
#include "game/GameVars.h"
#include "shell/Game.h"
#include "shell/Gamepad.h"
#include "shell/KeyReader.h"
#include "shell/MultiTouchHandler.h"

namespace {

constexpr double deadZone = 0.2;

bool AnyDown(std::initializer_list<int> keys) {
    return std::ranges::any_of(keys, KeyReader::Down);
}

// Small values become 0, but larger ones aren't shifted, so the lean jumps from 0 to just above
// 0.2.
double WithoutDeadZone(double value) {
    return std::abs(value) <= deadZone ? 0 : std::clamp(value, -1.0, 1.0);
}

// Whoever steers by keys or by a stick doesn't want the sensor to join in.
double ReadLean() {
    constexpr double leanPerG = 4;
    // Left and right together cancel out to 0, and then the stick and the sensor get their turn.
    const int keys = int(AnyDown({KeyReader::KEY_RIGHT, KeyReader::KEY_D})) -
                     int(AnyDown({KeyReader::KEY_LEFT, KeyReader::KEY_A}));
    if (keys != 0) return keys;
    if (const double lean = WithoutDeadZone(Gamepad::GetStick()); lean != 0) return lean;
    // A reading of 0.25 already gives a full lean to the left, while one of 0.05 comes to 0.2 and
    // is still ignored.
    return WithoutDeadZone(-MobileSpecific::accelX * leanPerG);
}

}  // namespace

PlayerControls PlayerControls::Read() {
    using Keys = KeyReader;
    PlayerControls controls;
    controls.accelerate =
        AnyDown({Keys::KEY_UP, Keys::KEY_W}) || MultiTouchHandler::TestAreaDown(GameVars::touchRect_Accel);
    controls.brake =
        AnyDown({Keys::KEY_DOWN, Keys::KEY_S}) || MultiTouchHandler::TestAreaDown(GameVars::touchRect_Decel);
    controls.nitro =
        AnyDown({Keys::KEY_X, Keys::KEY_N, Keys::KEY_CONTROL, Keys::KEY_SHIFT}) ||
        (Keys::Down(Keys::KEY_SPACE) && !Game::usedebug) ||  // for developers it is the editor's key
        MultiTouchHandler::TestAreaDown(GameVars::touchRect_Nitro);
    controls.handsUp = AnyDown({Keys::KEY_Z, Keys::KEY_M});
    // With the hands up there is no lean from any source.
    controls.lean = controls.handsUp ? 0 : ReadLean();
    return controls;
}
