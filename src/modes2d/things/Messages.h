// Short-lived words over a side-view level. Each Init takes an object fresh from the pool, which removes
// itself.
//
// Dormant: nothing in the game calls this.
#pragma once
#include <string>

class GameObj;

// A text that rises for 50 ticks. It isn't drawn.
void InitTextMessage(GameObj& go, const std::string& text);
struct TextMessage {
    std::string textMessage;
};

// A frame of "ScoreText" that springs open and drifts upward, for 45 ticks.
void InitScoreOverlay(GameObj& go, int frame);

// A frame of "StartRaceText" that stands on the screen for 48 ticks.
void InitMessage(GameObj& go, int frame);

// Starts the second for which an object's health is due to be shown.
void ShowHealthBar(GameObj& go);

// Shows a marker and gives it a place to head for. One that was hidden is there at once.
void SetMarkerPos(GameObj& marker, double x, double y);
