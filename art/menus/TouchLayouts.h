// The pictures of where the thumbs go, for any game that has three touch plates.
#pragma once
#include "art/menus/Icons.h"

namespace TouchLayouts {

constexpr int count = 4;

struct Game {
    void (*drawScene)(Canvas& canvas, int layout);  // on the race's 800 x 512 units
    Icon brake, nitro;                              // what the plates in these places do
    bool isOneRow = false;                          // no plate stands above another
};
void Draw(Canvas& canvas, int frame, const Game& game);
// Lies over the name of the one in use.
void DrawChosen(Canvas& canvas, int frame);

}  // namespace TouchLayouts
