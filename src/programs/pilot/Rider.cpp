#include "programs/pilot/Rider.h"

#include "game/GameVars.h"
#include "platform/ScriptedInput.h"
#include "programs/riders/ScriptedRider.h"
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
    ScriptedInput::Tilt(-controls.lean / leanPerG);
}

}  // namespace

void Rider::TakeOver(bool on) {
    if (rides && !on) Press({});
    rides = on;
}

void Rider::Act() {
    if (rides && Game::gameState == Game::gameState_Play) Press(ScriptedRider::Ride(*GameVars::playerGO));
}
