// The first thing on the stage: fits the game to the screen, waits for the adverts and their screen, and then
// creates the main object.
#pragma once

class Preloader {
public:
    // Call once the stage is open. The game begins in one of the display frames that follow: see Game::main.
    static void Start();
};
