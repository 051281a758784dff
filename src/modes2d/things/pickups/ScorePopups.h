// What tells the player of a gain. Each function takes an object fresh from the pool.
#pragma once
#include <string>

class GameObj;

// "+1" to "+3" at a place on the screen: it shrinks to its size and flies off over the top.
void InitPlusSeconds(GameObj& go, int seconds);

// Dormant: nothing in the game calls these.

// A plate in the level with a text and a number of points, for as long as its animation plays.
void InitScoreText(GameObj& go, const std::string& text, int points);
struct ScoreText {
    std::string text1, text2;
};

void AddScore(int points);
