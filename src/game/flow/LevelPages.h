// The texture pages of a level. Unpacking one takes longer than a frame, so all that the level can show are
// made ready before it starts; those of other levels and of the menus make room for them.
#pragma once

namespace LevelPages {

// For the level that has just been built.
void MakeReady();

}  // namespace LevelPages
