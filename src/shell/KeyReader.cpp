/*
 * Turns the stage's key signals into a set of held keys and two latches of fresh presses, one for
 * logic ticks and one for pages. A press enters both latches, and each hands it out at its own
 * look, so neither reader uses up the other's. Keys that are cleared, or held when the reader is
 * disabled, move to sets of their own, which a release empties too.
 */
#include "shell/KeyReader.h"

#include <bitset>
#include <utility>

#include "platform/Stage.h"
#include "platform/display/Display.h"

namespace {

constexpr int keyCount = 256;
using Keys = std::bitset<keyCount>;

// Reports each press to one reader, at its next look.
struct Latch {
    Keys fresh, keysPressed;

    void Look() {
        keysPressed = fresh;
        fresh.reset();
    }
    void Forget(int key) { fresh[key] = keysPressed[key] = false; }
};

bool active = false;
Keys keysDown;
Keys keysCleared;  // held, but reads as up until it is released
Keys keysWaiting;  // held since before the reader was disabled
Latch tickLatch, pageLatch;

bool IsKey(int key) {
    return key >= 0 && key < keyCount;
}

void OnKeyDown(int key) {
    // A held key may report down again; that is no new press.
    if (!active || !IsKey(key) || keysDown[key] || keysCleared[key]) return;
    keysDown[key] = tickLatch.fresh[key] = pageLatch.fresh[key] = true;
}

void OnKeyUp(int key) {
    if (!IsKey(key)) return;
    keysDown[key] = keysCleared[key] = keysWaiting[key] = false;
    // Only the fresh marks go: a press already handed out stays readable until the next look.
    tickLatch.fresh[key] = pageLatch.fresh[key] = false;
}

int ConsoleKey(int key) {
    return key == KeyReader::KEY_ESCAPE ? KeyReader::KEY_MOBILE_BACK : key;
}

void ListenToKeysOnce() {
    static bool listening = false;
    if (listening) return;
    listening = true;
    Stage::keyDown.Add(OnKeyDown);
    Stage::keyUp.Add(OnKeyUp);
    Stage::frame.Add([] { pageLatch.Look(); });  // before any page listens, so first in every frame
}

}  // namespace

void KeyReader::InitOnce() {
    ListenToKeysOnce();
    Reset();
}

void KeyReader::Reset() {
    keysDown = keysCleared = keysWaiting = {};
    ForgetPresses();
    active = true;
}

void KeyReader::ForgetPresses() {
    tickLatch = pageLatch = {};
}

void KeyReader::Disable() {
    // A second call would find keysDown empty and overwrite the waiting keys with that.
    if (!active) return;
    const Keys held = keysDown;
    Reset();
    active = false;
    keysWaiting = held;
}

void KeyReader::Enable() {
    // Only the held set is restored, not the latches, so a returning key is down without being
    // pressed.
    if (!std::exchange(active, true)) keysDown = std::exchange(keysWaiting, {});
}

void KeyReader::TakeHeldKeys() {
    for (int key = 0; key < keyCount; ++key) keysDown[key] = Display::IsKeyHeld(key);
}

void KeyReader::UpdateOncePerFrame() {
    tickLatch.Look();
}

bool KeyReader::Down(int key) {
    return IsKey(key) && keysDown[key];
}
bool KeyReader::Pressed(int key) {
    return IsKey(key) && tickLatch.keysPressed[key];
}
bool KeyReader::PressedOnPage(int key) {
    return IsKey(key) && pageLatch.keysPressed[key];
}

void KeyReader::ClearKey(int key) {
    if (!IsKey(key)) return;
    // A key that is up is not blocked, so its next press counts.
    keysCleared[key] = keysCleared[key] || keysDown[key];
    keysDown[key] = false;
    tickLatch.Forget(key);
    pageLatch.Forget(key);
}

bool KeyReader::keyDownListener_Console(int key) {
    OnKeyDown(ConsoleKey(key));
    return ConsoleKey(key) == KEY_MOBILE_BACK;
}

bool KeyReader::keyUpListener_Console(int key) {
    OnKeyUp(ConsoleKey(key));
    return ConsoleKey(key) == KEY_MOBILE_BACK;
}
