// Animates one clip of a display of results: it stays as it is until it is told to fade away or to spring up
// to one and a half times its size. Only the first of these counts.
//
// Dormant: nothing in the game calls this.
#pragma once
#include <memory>

class DisplayClip;
class GameObj;

void InitLevelCompleteItem(GameObj& item, std::shared_ptr<DisplayClip> renderClip);
void LevelCompleteItem_InitFadeOff(GameObj& item);
void LevelCompleteItem_InitFinal(GameObj& item);
