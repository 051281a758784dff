// What shows a recorded walkthrough at work: its pointer, and a mark wherever it clicks.
#pragma once

class GameObj;

void InitPlaybackCursor(GameObj& go);
void InitPlaybackClick(GameObj& go);  // plays once and goes
