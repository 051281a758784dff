/*
 * Turns the decisions of an automatic rider into scripted key presses and tilt. While the flag set
 * by TakeOver is on, Act asks the rider for the current road or side view and applies its answer.
 * Outside play, or without a player's bike, Act leaves the keys as they are.
 */
#include "programs/pilot/Rider.h"

#include "game/GameVars.h"
#include "platform/ScriptedInput.h"
#include "programs/riders/ScriptedRider.h"
#include "programs/riders/SideRider.h"
#include "shell/Game.h"
#include "shell/KeyReader.h"

namespace {

bool rides = false;

void Press(const PlayerControls& controls) {
    constexpr double leanPerG = 4;
    ScriptedInput::Key(KeyReader::KEY_UP, controls.accelerate);
    ScriptedInput::Key(KeyReader::KEY_DOWN, controls.brake);
    ScriptedInput::Key(KeyReader::KEY_Z, controls.handsUp);
    ScriptedInput::Key(KeyReader::KEY_X, controls.nitro);
    // The sign turns round and the lean is scaled down: a lean of 2 becomes a tilt of -0.5.
    ScriptedInput::Tilt(-controls.lean / leanPerG);
}

// Jumps are left to the script.
void PressInSideView(const PlayerControls& controls) {
    ScriptedInput::Key(KeyReader::KEY_UP, controls.accelerate);
    ScriptedInput::Key(KeyReader::KEY_LEFT, controls.lean < 0);
    ScriptedInput::Key(KeyReader::KEY_RIGHT, controls.lean > 0);
}

}  // namespace

void Rider::TakeOver(bool on) {
    // Default controls replace the last ones pressed, since Act stops updating the keys once the
    // flag is off.
    if (rides && !on) (Game::isRoadGame ? Press : PressInSideView)({});
    rides = on;
}

void Rider::Act() {
    if (!rides || Game::gameState != Game::gameState_Play || !GameVars::playerGO) return;
    if (Game::isRoadGame)
        Press(ScriptedRider::Ride(*GameVars::playerGO));
    else
        PressInSideView(SideRider::Ride(*GameVars::playerGO));
}
