// Texts and pictures in a level that tell the player what to do. They wait out their delay, or a switch and
// then their delay, and stand in front of everything.
#pragma once
#include <string>

class GameObj;

constexpr double helpDepth = -10000;

// The kind's state of a help text.
struct HelpText {
    std::string textMessage;
};

// Counts the delay down, then types twelve characters a second: `timer` is the last one shown.
void GameObj_UpdateHelpText(GameObj& go);
void GameObj_RenderHelpText(GameObj& go);

// Dormant: nothing in the game calls these.
//
// An update for a sprite: after the delay it sounds and springs open within two seconds.
void GameObj_UpdateHelpText_SpringIn(GameObj& go);
