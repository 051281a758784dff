// The border between the system's input events and the game's: keys become virtual-key numbers, places become
// pixels of the drawable, and everything goes out through the signals of Stage.
#pragma once
#include <SDL.h>

class StageInput {
public:
    // Starts the sensors and the gamepads that are there. Call once the window is open.
    static void InitOnce();
    static void Exit();

    static void Handle(const SDL_Event& event);
};
