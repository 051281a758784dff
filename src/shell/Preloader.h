// The first thing on the stage: fits the game to the screen and then creates the main object.
#pragma once

class Preloader {
public:
    // Call once the stage is open.
    static void Start();
};
